import type { MapSprite } from '../../../core/avatar/mapSprite';
import { Dictionary } from '../../../core/framework/collections/dictionary';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { Sprite } from '../../../engine/display/sprite';
import { timers } from '../../../engine/display/timers';
import type { MapToftConfig } from './mapToftConfig';

/** Makes the unit of a placed item. */
export type RenderUnit = (toft: MapToftConfig) => MapSprite;

/** Puts the units into their order of drawing. Nothing is touched while they are in it already. */
function putInOrder(container: Sprite, units: readonly MapSprite[]): void {
  const { children } = container;
  const first = children.length - units.length;
  const isInOrder = units.every((unit, index) => children[first + index] === unit.getViewer());
  if (!isInOrder) for (const unit of units) container.addChild(unit.getViewer());
}

const byDepth = (a: MapSprite, b: MapSprite) => a.getDepth() - b.getDepth();

/** One layer of the map, whose units are known by their ids: background, floor or buildings. */
export class MapLayer {
  readonly container = new Sprite();
  protected readonly elements = new Dictionary<MapSprite>();

  constructor(
    readonly type: string,
    readonly index: number,
    protected readonly create: RenderUnit,
  ) {
    this.container.name = type;
    // Its drawing is kept apart: what happens on one layer doesn't touch the others.
    this.container.cacheAsBitmap = true;
  }

  /** Makes the unit of a placed item, once. */
  renderTile(toft: MapToftConfig): MapSprite | null {
    if (this.isDrawn(toft.id)) return null;
    const unit = this.create(toft);
    const { x, y } = tileToPixel.convert(toft.mapX, toft.mapY);
    this.container.addChild(unit.getViewer().pos(x + toft.offsetX, y + toft.offsetY));
    this.keep(toft.id, unit);
    return unit;
  }

  protected isDrawn(id: string): boolean {
    return this.elements.hasKey(id);
  }

  protected keep(id: string, unit: MapSprite): void {
    this.elements.set(id, unit);
  }

  /** Takes a unit that stands on the layer already. */
  addChild(unit: MapSprite): void {
    const id = unit.getUnitId();
    if (!this.elements.hasKey(id)) this.elements.set(id, unit);
  }

  getChild(id: string | number): MapSprite | null {
    return this.elements.getValue(id) ?? null;
  }

  /** Forgets the unit; what it shows stays. */
  removeChild(id: string | number): MapSprite | null {
    const unit = this.getChild(id);
    this.elements.remove(id);
    return unit;
  }

  removeSelf(_unit: MapSprite): MapSprite | null {
    return null;
  }

  getElements(): MapSprite[] {
    return this.elements.getValues();
  }

  /** Those further down are drawn later; of two at one depth, the one with the lower id is drawn first. */
  sort(): void {
    putInOrder(this.container, this.getElements().sort(byDepth));
  }

  dispose(): void {
    this.container.removeChildren();
    for (const unit of this.getElements()) unit.dispose();
    this.container.removeSelf();
  }
}

/** The layer on which characters walk. */
export class UnitLayer extends MapLayer {
  private units: MapSprite[] = [];
  private readonly drawn = new Set<string>();

  protected override isDrawn(id: string): boolean {
    return this.drawn.has(id);
  }

  protected override keep(id: string, unit: MapSprite): void {
    this.drawn.add(id);
    this.units.push(unit);
    this.sortSoon();
  }

  /** The unit is shown with the next sort. */
  override addChild(unit: MapSprite): void {
    if (this.drawn.has(String(unit.getUnitId())) || this.units.includes(unit)) return;
    this.units.push(unit);
    const { x, y } = tileToPixel.convert(unit.getMapX(), unit.getMapY());
    unit.getViewer().pos(x, y);
    this.sortSoon();
  }

  override getChild(id: string | number): MapSprite | null {
    return this.units.find((unit) => String(unit.getUnitId()) === String(id)) ?? null;
  }

  override removeChild(id: string | number): MapSprite | null {
    const unit = this.getChild(id);
    return unit && this.removeSelf(unit);
  }

  override removeSelf(unit: MapSprite): MapSprite {
    const index = this.units.indexOf(unit);
    if (index >= 0) {
      unit.getViewer().removeSelf();
      this.units.splice(index, 1);
    }
    return unit;
  }

  override getElements(): MapSprite[] {
    return this.units;
  }

  /** Once before the next frame is drawn, however many ask for it. */
  private sortSoon(): void {
    timers.later(this.sort, this);
  }
}
