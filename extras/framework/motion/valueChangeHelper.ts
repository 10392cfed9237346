/** A value that moves toward another at a steady speed. */
export class ValueChangeHelper {
  constructor(
    public curValue = 0,
    public targetValue = 0,
    public speed = 1,
  ) {}

  get changed(): boolean {
    return this.curValue !== this.targetValue;
  }

  tick(amount: number): void {
    const way = this.targetValue - this.curValue;
    const step = amount * this.speed;
    this.curValue = Math.abs(way) <= step ? this.targetValue : this.curValue + Math.sign(way) * step;
  }
}
