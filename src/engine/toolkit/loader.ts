import { type Align, roomBefore, type VerticalAlign } from '../display/align';
import type { Texture } from '../display/texture';
import { ClipPicture } from './clipPicture';
import { GComponent } from './component';
import { GObject } from './object';
import type { LoaderChild } from './packageData';
import { addressIn, createFromURL, itemByURL, type PackageInfo, type PackageItem } from './packageItem';
import { Reflections } from './reflections';

type Fill = NonNullable<LoaderChild['fill']>;

/** Scales that fit a content of this size into the box. */
const fills: Record<Fill, (x: number, y: number) => [number, number]> = {
  none: () => [1, 1],
  scale: (x, y) => [Math.min(x, y), Math.min(x, y)],
  scaleMatchHeight: (_x, y) => [y, y],
  scaleMatchWidth: (x) => [x, x],
  scaleFree: (x, y) => [x, y],
  scaleNoBorder: (x, y) => [Math.max(x, y), Math.max(x, y)],
  reflected: (_x, y) => [y, y],
};

/** Shows what an address names: a package's picture, clip or component, or a picture file. A failed one shows nothing. */
export class GLoader extends GObject {
  private readonly picture = new ClipPicture();
  private readonly reflections = new Reflections(this.displayObject);
  private inner: GComponent | null = null;
  private sourceWidth = 0;
  private sourceHeight = 0;
  private _url = '';
  private _autoSize = false;
  private _fill: Fill = 'none';
  private _align: Align = 'left';
  private _valign: VerticalAlign = 'top';
  private _shrinkOnly = false;
  private _color = '#ffffff';

  constructor() {
    super();
    this.displayObject.addChild(this.picture);
    this.picture.arrived = () => {
      const { texture, source } = this.picture;
      if (typeof source === 'string' && texture) this.fit(texture.width, texture.height);
    };
  }

  override setup(data: LoaderChild, owner: PackageInfo): void {
    super.setup(data, owner);
    this._fill = data.fill ?? 'none';
    this._align = data.align ?? 'left';
    this._valign = data.valign ?? 'top';
    this._shrinkOnly = data.shrinkOnly ?? false;
    this._autoSize = data.autoSize ?? false;
    if (data.color) this.color = data.color;
    if (data.url) this.url = itemByURL(addressIn(owner, data.url))?.url ?? data.url;
  }

  get url(): string {
    return this._url;
  }
  set url(value: string | null | undefined) {
    const url = value || '';
    if (url === this._url || this.isDisposed) return;
    this._url = url;
    this.clearContent();
    if (url.startsWith('ui://')) this.showItem(itemByURL(url));
    else if (url) this.picture.source = url;
  }

  override get icon(): string {
    return this._url;
  }
  override set icon(value: string) {
    this.url = value;
  }

  /** Shows a texture that the caller holds. */
  get texture(): Texture | null {
    return this.picture.texture;
  }
  set texture(value: Texture | null) {
    this._url = '';
    this.clearContent();
    this.picture.texture = value;
    if (value) this.fit(value.width, value.height);
  }

  /** The component that is shown, when the address names one. */
  get component(): GComponent | null {
    return this.inner;
  }

  get autoSize(): boolean {
    return this._autoSize;
  }
  set autoSize(value: boolean) {
    this._autoSize = value;
    this.layOut();
  }

  get fill(): Fill {
    return this._fill;
  }
  set fill(value: Fill) {
    this._fill = value;
    this.layOut();
  }

  /** Larger contents shrink into the box, smaller ones keep their size. */
  get shrinkOnly(): boolean {
    return this._shrinkOnly;
  }
  set shrinkOnly(value: boolean) {
    this._shrinkOnly = value;
    this.layOut();
  }

  get align(): Align {
    return this._align;
  }
  set align(value: Align) {
    this._align = value;
    this.layOut();
  }

  get verticalAlign(): VerticalAlign {
    return this._valign;
  }
  set verticalAlign(value: VerticalAlign) {
    this._valign = value;
    this.layOut();
  }

  get color(): string {
    return this._color;
  }
  set color(value: string) {
    this._color = value;
    this.picture.tint = value;
  }

  get playing(): boolean {
    return this.picture.playing;
  }
  set playing(value: boolean) {
    this.picture.playing = value;
  }

  get frame(): number {
    return this.picture.frame;
  }
  set frame(value: number) {
    this.picture.frame = value;
  }

  override dispose(): void {
    this.inner?.dispose();
    this.inner = null;
    super.dispose();
  }

  protected override resized(): void {
    super.resized();
    this.layOut();
  }

  private clearContent(): void {
    this.inner?.dispose();
    this.inner = null;
    this.picture.source = null;
    this.reflections.clear();
  }

  private showItem(item: PackageItem | null): void {
    if (item?.type === 'image' || item?.type === 'clip') {
      this.picture.source = item;
      this.fit(item.width, item.height);
    } else if (item?.type === 'component') {
      const made = createFromURL(item.url);
      if (!(made instanceof GComponent)) return;
      this.inner = made;
      this.displayObject.addChild(made.displayObject);
      this.fit(made.width, made.height);
    }
  }

  private fit(width: number, height: number): void {
    this.sourceWidth = width;
    this.sourceHeight = height;
    this.layOut();
  }

  private layOut(): void {
    const { sourceWidth: w, sourceHeight: h } = this;
    if (!w || !h) return;
    if (this._autoSize && (this._width !== w || this._height !== h)) {
      // Comes back here through the new size.
      this.setSize(w, h);
      return;
    }
    let [sx, sy] = this._autoSize ? [1, 1] : fills[this._fill](this._width / w, this._height / h);
    if (this._shrinkOnly) [sx, sy] = [Math.min(sx, 1), Math.min(sy, 1)];
    const x = (this._width - w * sx) * roomBefore[this._align];
    const y = (this._height - h * sy) * roomBefore[this._valign];
    if (this.inner) {
      this.inner.setScale(sx, sy);
      this.inner.setXY(x, y);
    } else {
      // A nine-slice picture stretches by its size, so that its corners keep their shape.
      this.picture.pos(x, y);
      this.picture.size(w * sx, h * sy);
      if (this._fill === 'reflected') this.reflections.show(this.picture.source, x, y, w * sx, h * sy);
    }
  }
}
