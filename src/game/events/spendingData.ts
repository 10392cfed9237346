/** What the player has spent while an event runs that shows it, and which of its steps were rewarded. */
export class SpendingData {
  private readonly money = new Map<number, number>();
  private readonly rewards = new Map<number, Set<number>>();

  activityMoney(activityId: number): number {
    return this.money.get(activityId) ?? 0;
  }

  setActivityMoney(activityId: number, money: number): void {
    this.money.set(activityId, money);
  }

  activityReward(activityId: number, id: number): boolean {
    return this.rewards.get(activityId)?.has(id) ?? false;
  }

  setActivityReward(activityId: number, ids: readonly number[]): void {
    this.rewards.set(activityId, new Set(ids));
  }

  addActivityReward(activityId: number, id: number): void {
    this.rewards.set(activityId, (this.rewards.get(activityId) ?? new Set()).add(id));
  }
}
