import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import type { DressInfo } from '../../../core/session/records/sceneRecords';
import { MapTileRender } from './mapTileRender';

/** One decoration slot of the garden, in the suit that is worn or tried on. */
export class DressRender extends MapTileRender {
  private dress: DressInfo | null = null;

  setData(dress: DressInfo): void {
    this.dress = dress;
    this.updateDress();
  }

  getData(): DressInfo | null {
    return this.dress;
  }

  /** The picture comes with the record. */
  override renderTile(): void {
    this.updateArea();
    this.placeTile();
    this.setOffsetX(this.toft.resCfg!.offsetX);
    this.setOffsetY(this.toft.resCfg!.offsetY);
    this.takeTouches();
  }

  /** Every suit has the same pictures in a folder of its own. */
  updateDress(): void {
    if (!this.dress) return;
    const suit = Mgr.cfg.row('Toft', this.dress.showId)?.groupId;
    if (suit === undefined) return;
    const picture = this.toft.resCfg!.resourcePath.replace('map/1', String(Math.floor(Number(suit))));
    this.loadTile(Paths.getDressPath(picture));
  }
}
