/** Which characters the player knows, by the ids of their looks. */
export class AvatarUnlocks {
  private readonly unlocked = new Set<string>();
  /** They stand on the map and wait for the tap that introduces them. */
  private readonly showing = new Set<string>();
  /** They can be met since the last level, and come next. */
  private readonly due = new Set<string>();

  isUnlock(id: string): boolean {
    return this.unlocked.has(id);
  }
  addUnlock(id: string): void {
    this.unlocked.add(id);
  }
  clearUnlock(): void {
    this.unlocked.clear();
  }

  isShowingUnlock(id: string): boolean {
    return this.showing.has(id);
  }
  addShowingUnlock(id: string): void {
    this.showing.add(id);
  }
  removeShowingUnlock(id: string): void {
    this.showing.delete(id);
  }

  addNeedToUnlock(id: string): void {
    this.due.add(id);
  }
  removeNeedToUnlock(id: string): void {
    this.due.delete(id);
  }
  /** The first of those that are due and among the given. */
  needToUnlock(ids: readonly string[]): string | undefined {
    return [...this.due].find((id) => ids.includes(id));
  }
}
