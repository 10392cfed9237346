import { Matrix } from '../../../src/engine/display/geometry';

/** What the description of a library says about one item, as plain data. */
export type ItemInfo = Record<string, any>;

/** A record of a library's description, filled from its item. */
abstract class AppUiInfo {
  protected abstract read(item: ItemInfo): void;

  parse(item: ItemInfo): this {
    this.reset().read(item);
    return this;
  }

  reset(): this {
    return Object.assign(this, new (this.constructor as new () => this)());
  }

  /** Takes over the item's fields of these names; what it lacks stays as it is. */
  protected take(item: ItemInfo, ...names: (keyof this & string)[]): void {
    for (const name of names) if (item[name] !== undefined) this[name] = item[name];
  }
}

/** What has a name, a size and a place of its own. */
abstract class PlacedInfo extends AppUiInfo {
  name = '';
  transform = new Matrix();
  width = 0;
  height = 0;

  protected read(item: ItemInfo): void {
    this.take(item, 'name', 'width', 'height');
    const { a = 1, b = 0, c = 0, d = 1, x = 0, y = 0 } = item;
    this.transform.set(a, b, c, d, Math.round(x), Math.round(y));
  }
}

/** A glow around a text. */
export class AppUiFilterInfo extends AppUiInfo {
  filterName = '';
  blur = 0;
  offsetX = 0;
  offsetY = 0;
  color = '';

  protected read(item: ItemInfo): void {
    this.take(item, 'blur', 'color');
    Object.assign(this, { filterName: item.name ?? '', offsetX: item.offX ?? 0, offsetY: item.offY ?? 0 });
  }
}

export class AppUiImageInfo extends PlacedInfo {
  texture = '';
  x = 0;
  y = 0;

  protected override read(item: ItemInfo): void {
    super.read(item);
    this.take(item, 'texture', 'x', 'y');
  }
}

export class MovieClipFrameInfo extends AppUiInfo {
  frameInfo: AppUiImageInfo[] = [];
  frameRate = 24;

  protected read(item: ItemInfo): void {
    this.take(item, 'frameRate');
    this.frameInfo = item.frames.map((frame: ItemInfo) => new AppUiImageInfo().parse(frame));
  }
}

/** Another item of the library at a place of its own. */
export class AppUiSymbolInfo extends PlacedInfo {
  path = '';

  protected override read(item: ItemInfo): void {
    super.read(item);
    this.take(item, 'path');
  }
}

export class AppUiTextFieldInfo extends PlacedInfo {
  border = false;
  text = '';
  textType = '';
  align: 'left' | 'center' | 'right' = 'left';
  fillColor = '#000000';
  bold = false;
  italic = false;
  fontSize = 24;
  face = '';
  stroke = 0;
  strokeColor = '';
  filterList: AppUiFilterInfo[] = [];

  protected override read(item: ItemInfo): void {
    super.read(item);
    this.take(item, 'border', 'text', 'textType', 'align', 'bold', 'italic', 'fontSize', 'face');
    this.take(item, 'stroke', 'strokeColor');
    this.fillColor = item.color ?? this.fillColor;
    this.width = Math.round(this.width);
    this.height = Math.round(this.height);
    this.filterList = (item.filters ?? []).map((filter: ItemInfo) => new AppUiFilterInfo().parse(filter));
  }
}
