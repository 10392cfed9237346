import { GImage } from '../../../core/avatar/gImage';
import { MapSprite } from '../../../core/avatar/mapSprite';
import { Paths } from '../../../core/framework/assets/paths';
import { Touch } from '../../../engine/display/touch';
import type { MapToftConfig } from '../map/mapToftConfig';

const nothing = () => {};

/** One placed item of the map with its picture. The base of all units that stand in their place. */
export class MapTileRender extends MapSprite {
  readonly tileImage = GImage.create();
  /** The tiles that it covers, as "x_y". */
  private readonly area = new Set<string>();

  constructor(readonly toft: MapToftConfig) {
    super();
    this.addChild(this.tileImage);
    this.setUnitId(toft.id);
  }

  getToft(): MapToftConfig {
    return this.toft;
  }

  /** Draws the item. Called once, when its tile is set. */
  renderTile(): void {
    this.updateArea();
    this.placeTile();
    this.loadTile(Paths.getMapTilePath(this.toft.resCfg!.resourcePath));
    this.takeTouches();
  }

  /** Puts the picture where the resource pack says. */
  protected placeTile(): void {
    const { offsetX, offsetY, scaleX, scaleY } = this.toft.resCfg!;
    this.tileImage.pos(offsetX, offsetY).scaleTo(scaleX, scaleY);
  }

  protected loadTile(path: string): void {
    this.tileImage.load(path, () => this.onTileLoadComplete());
  }

  /** Touches of the picture belong to the unit, and reach the map through it. */
  protected takeTouches(): void {
    this.on(Touch.CLICK, nothing);
  }

  onTileLoadComplete(): void {
    const { x, y, width, height, scaleX, scaleY } = this.tileImage;
    this.size(width, height);
    Object.assign(this.getViewRect(), { x, y, width: width * scaleX, height: height * scaleY });
    this.event('resize');
  }

  updateArea(): void {
    const clips = this.toft.resCfg?.clips;
    if (!clips) return;
    this.area.clear();
    for (const clip of clips) this.area.add(`${this.mapX + clip.x}_${this.mapY + clip.y}`);
  }

  /** Whether it covers a tile. Units with a tap area of their own take a point of the stage instead. */
  isMouseIn(x: number, y: number): boolean {
    return this.area.has(`${x}_${y}`);
  }

  override dispose(): void {
    this.removeSelf();
    this.tileImage.recover();
  }
}

/** The diamond in which a plot is tapped, in pixels. */
export const FarmSize = { farm_width: 142, farm_height: 74 } as const;
