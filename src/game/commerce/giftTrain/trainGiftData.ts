/** The carriages of the gift train that were taken. */
export class TrainGiftData {
  private readonly gettedId: number[] = [];

  AddGetted(id: number): void {
    if (!this.IsGetted(id)) this.gettedId.push(id);
  }

  IsGetted(id: number): boolean {
    return this.gettedId.includes(id);
  }

  get MaxTrain(): number {
    return Math.max(-1, ...this.gettedId);
  }
}
