import { Matrix } from '../../../engine/geometry';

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

const transformOf = ({ a = 1, b = 0, c = 0, d = 1, x = 0, y = 0 }: ItemInfo) =>
  new Matrix(a, b, c, d, Math.round(x), Math.round(y));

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

export class AppUiImageInfo extends AppUiInfo {
  name = '';
  texture = '';
  transform = new Matrix();
  x = 0;
  y = 0;
  width = 0;
  height = 0;

  protected read(item: ItemInfo): void {
    this.take(item, 'name', 'texture', 'x', 'y', 'width', 'height');
    this.transform = transformOf(item);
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
export class AppUiSymbolInfo extends AppUiInfo {
  path = '';
  name = '';
  transform = new Matrix();
  width = 0;
  height = 0;

  protected read(item: ItemInfo): void {
    this.take(item, 'path', 'name', 'width', 'height');
    this.transform = transformOf(item);
  }
}

export class AppUiTextFieldInfo extends AppUiInfo {
  name = '';
  transform = new Matrix();
  width = 0;
  height = 0;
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

  protected read(item: ItemInfo): void {
    this.take(item, 'name', 'border', 'text', 'textType', 'align', 'bold', 'italic', 'fontSize', 'face');
    this.take(item, 'stroke', 'strokeColor');
    this.fillColor = item.color ?? this.fillColor;
    this.transform = transformOf(item);
    this.width = Math.round(item.width ?? 0);
    this.height = Math.round(item.height ?? 0);
    this.filterList = (item.filters ?? []).map((filter: ItemInfo) => new AppUiFilterInfo().parse(filter));
  }
}
