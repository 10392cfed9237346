/** Which characters the player knows, by the ids of their looks. */
export class AvatarUnlocks {
  private unlocked: string[] = [];
  /** They stand on the map and wait for the tap that introduces them. */
  private showing: string[] = [];
  /** They can be met since the last level, and come next. */
  private due: string[] = [];

  isUnlock(id: string): boolean {
    return this.unlocked.includes(id);
  }
  addUnlock(id: string): void {
    if (!this.isUnlock(id)) this.unlocked.push(id);
  }
  clearUnlock(): void {
    this.unlocked = [];
  }

  isShowingUnlock(id: string): boolean {
    return this.showing.includes(id);
  }
  addShowingUnlock(id: string): void {
    if (!this.isShowingUnlock(id)) this.showing.push(id);
  }
  removeShowingUnlock(id: string): void {
    this.showing = this.showing.filter((other) => other !== id);
  }

  addNeedToUnlock(id: string): void {
    if (!this.due.includes(id)) this.due.push(id);
  }
  removeNeedToUnlock(id: string): void {
    this.due = this.due.filter((other) => other !== id);
  }
  /** The first of those that are due and among the given. */
  needToUnlock(ids: readonly string[]): string | undefined {
    return this.due.find((id) => ids.includes(id));
  }
}
