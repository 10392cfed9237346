/** The carriages of the gift train that were taken. */
export class TrainGiftData {
  private readonly takenId: number[] = [];

  addTaken(id: number): void {
    if (!this.isTaken(id)) this.takenId.push(id);
  }

  isTaken(id: number): boolean {
    return this.takenId.includes(id);
  }

  get maxTrain(): number {
    return Math.max(-1, ...this.takenId);
  }
}
