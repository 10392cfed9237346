import { greyTexture } from './greyTexture';
import { fanShape, gridShape, type PictureShape, tileShape } from './pictureShapes';
import { MeshGeometry, PixiTexture } from './pixi';
import { Quad } from './quad';
import type { Texture } from './texture';

/** Shows a texture: plain, stretched around its corners, repeated, or only a part of it, as a clock does. */
export class Picture extends Quad {
  private shown: Texture | null = null;
  private margins: number[] | null = null;
  private centre = '';
  private repeats = false;
  private share = 1;
  private isGrey = false;
  /** Read by the renderer where more than one rectangle is drawn. */
  _geometry: MeshGeometry | null = null;

  constructor(texture: Texture | null = null) {
    super();
    this.texture = texture;
  }

  get texture(): Texture | null {
    return this.shown;
  }

  set texture(texture: Texture | null) {
    if (texture === this.shown) return;
    this.shown = texture;
    this.reshape();
  }

  /** The margins left, top, right and bottom that keep their size when the picture is stretched. */
  get grid(): number[] | null {
    return this.margins;
  }

  set grid(margins: number[] | null) {
    this.margins = margins;
    this.reshape();
  }

  /** The same as "x,y,width,height" of the part that stretches, in pixels of the texture. */
  get scale9Grid(): string {
    return this.centre;
  }

  set scale9Grid(text: string) {
    this.centre = text;
    if (!text) this.grid = null;
    else this.reshape();
  }

  get tiled(): boolean {
    return this.repeats;
  }

  set tiled(value: boolean) {
    if (value === this.repeats) return;
    this.repeats = value;
    this.reshape();
  }

  /** Share of the picture that is seen, clockwise from its top. */
  get fillAmount(): number {
    return this.share;
  }

  set fillAmount(share: number) {
    this.share = Math.max(0, Math.min(1, share));
    this.reshape();
  }

  override get grayed(): boolean {
    return this.isGrey;
  }

  override set grayed(value: boolean) {
    if (value === this.isGrey) return;
    this.isGrey = value;
    this.reshape();
  }

  protected override measureWidth(): number {
    return this.shown?.width ?? 0;
  }

  protected override measureHeight(): number {
    return this.shown?.height ?? 0;
  }

  protected override sizeChanged(): void {
    this.reshape();
  }

  protected override updateBounds(): void {
    this._bounds.set(0, 0, this.width, this.height);
  }

  private reshape(): void {
    const { shown } = this;
    this._boundsDirty = true;
    if (!shown || shown.destroyed) {
      this._texture = shown ?? PixiTexture.EMPTY;
      this.drawWith('');
      return;
    }
    const texture = this.isGrey ? greyTexture(shown) : shown;
    this._texture = texture;
    if (this.centre) {
      const [x, y, w, h] = this.centre.split(',').map(Number);
      this.margins = [x, y, texture.width - x - w, texture.height - y - h];
    }
    const { width, height } = this;
    let shape: PictureShape | null = null;
    if (this.share < 1) shape = fanShape(texture, width, height, this.share);
    else if (this.repeats) shape = tileShape(texture, width, height);
    else if (this.margins) shape = gridShape(texture, width, height, this.margins);
    if (shape) this.showShape(shape);
    else this.showWhole(texture, width, height);
    this.onViewUpdate();
  }

  private showWhole(texture: Texture, width: number, height: number): void {
    const { trim, orig } = texture;
    if (trim) {
      const scaleX = width / orig.width;
      const scaleY = height / orig.height;
      this.placeQuad(trim.x * scaleX, trim.y * scaleY, trim.width * scaleX, trim.height * scaleY);
    } else {
      this.placeQuad(0, 0, width, height);
    }
    this.drawWith('sprite');
  }

  private showShape({ positions, uvs, indices }: PictureShape): void {
    const arrays = {
      positions: new Float32Array(positions),
      uvs: new Float32Array(uvs),
      indices: new Uint32Array(indices),
    };
    // The renderer only sees that a shape has changed when the geometry stays the same object.
    if (this._geometry) Object.assign(this._geometry, arrays);
    else this._geometry = new MeshGeometry(arrays);
    this.drawWith('mesh');
  }

  override destroy(withChildren = true): void {
    super.destroy(withChildren);
    this._geometry?.destroy();
    this._geometry = null;
    this.shown = null;
    this._texture = PixiTexture.EMPTY;
  }
}
