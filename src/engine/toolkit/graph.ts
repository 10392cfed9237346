import { GObject } from './object';
import type { GraphChild } from './packageData';
import type { PackageInfo } from './packageItem';

/** A plain shape, or an empty place that can be touched. */
export class GGraph extends GObject {
  private shape: GraphChild['shape'] = 'none';
  private _color = '#ffffff';
  private fillAlpha = 1;
  private line: GraphChild['line'];
  private radius = 0;

  override setup(data: GraphChild, owner: PackageInfo): void {
    super.setup(data, owner);
    this.shape = data.shape;
    this._color = data.color ?? '#ffffff';
    this.fillAlpha = data.fillAlpha ?? 1;
    this.line = data.line;
    this.radius = data.radius ?? 0;
    this.draw();
  }

  get color(): string {
    return this._color;
  }
  set color(value: string) {
    this._color = value;
    this.draw();
  }

  protected override resized(): void {
    super.resized();
    this.draw();
  }

  private draw(): void {
    const { width, height, line } = this;
    if (this.shape === 'none') return;
    const { graphics } = this.displayObject;
    graphics.clear();
    if (!width || !height) return;
    // The line is a larger shape behind the filled one.
    if (line) this.drawShape(0, line[1], 1);
    this.drawShape(line?.[0] ?? 0, this._color, this.fillAlpha);
  }

  private drawShape(inset: number, color: string, alpha: number): void {
    const { graphics } = this.displayObject;
    const width = this.width - inset * 2;
    const height = this.height - inset * 2;
    const radius = this.radius - inset;
    if (this.shape === 'ellipse') {
      graphics.drawEllipse(this.width / 2, this.height / 2, width / 2, height / 2, color, alpha);
    } else if (radius > 0) graphics.drawRoundRect(inset, inset, width, height, radius, color, alpha);
    else graphics.drawRect(inset, inset, width, height, color, alpha);
  }
}
