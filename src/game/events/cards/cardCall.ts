import type { cardCallItem, cardCallView } from '../../../../interface/card';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { showAmount } from '../../../widgets/amounts';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderCostBtn } from '../../../widgets/render/prices';
import { showStar } from './cardBook';
import { CardItem } from './plan';
import { hasFlower, type Pool, PoolInfo } from './pools';

type Tile = Bound<typeof cardCallItem>;

const COLUMNS = 3;
const NAME = 130;
const CELL = { width: 210, height: 304 };
const { recall } = CardItem;
const PRICE = { entityID: recall, value: 1 };

/** Pools of the past, which a ticket brings back for a while. */
export class CardCallMediator extends BaseRender<Bound<typeof cardCallView>> {
  private readonly tiles = new Map<number, Tile>();

  override awake(): void {
    super.awake();
    const { ui } = this;
    renderLoader(this.textureMgr, ui.iconLoader, recall, false);
    showAmount(this, ui.countLab, recall);
    this.addClickEvent(ui.btn_add, () => Mgr.module.openModule(ModuleId.CardGiftModule, -recall));
    this.addClickEvent(ui.closeBtn, () => {
      this.closeMe();
      Mgr.module.openModule(ModuleId.CardModule);
    });
    this.onRelease(() => {
      for (const tile of this.tiles.values()) tile.dispose();
      this.tiles.clear();
    });
    this.showWith(ActivityCmd.CARD_CALL_UPDATE, ui.panel);
    this.listen(ActivityCmd.CARD_CALL_UPDATE, this.draw);
    this.draw();
    // The book leads here, too, and nobody may have asked yet.
    controllers.events.getCardCall();
  }

  private draw(): void {
    for (const tile of this.tiles.values()) tile.visible = false;
    for (const [i, pool] of Mgr.cfg.getCalls().entries()) {
      const tile = this.tiles.get(pool.activityId) ?? this.add(pool);
      tile.visible = true;
      tile.setXY((i % COLUMNS) * CELL.width, Math.floor(i / COLUMNS) * CELL.height);
      tile.desLab.visible = tile.desBg.visible = hasFlower(pool);
      this.showTime(tile, pool);
    }
  }

  private add(pool: Pool): Tile {
    const tile = UIPackage.createObject('card', 'cardCallItem') as Tile;
    this.tiles.set(pool.activityId, tile);
    this.ui.panel.addChild(tile);
    showStar(this, tile, pool, NAME);
    renderLoader(this.textureMgr, tile.btn_cost.costIcon, recall, false);
    renderCostBtn(tile.btn_cost, `X1${clientText(Words.callBackConstellation)}`);
    this.addClickEvent(tile.btn_cost, () => this.recall(pool));
    for (const part of [tile.rect, tile.btn_do]) this.addClickEvent(part, () => this.enter(pool));
    this.addClickEvent(tile.btn_info, () =>
      Mgr.module.openModule(ModuleId.CardInfoModule, [pool.activityId, PoolInfo.alone]),
    );
    return tile;
  }

  private endOf = ({ activityId }: Pool): number => Mgr.data.Main.CardDraws.getCallTime(activityId);
  private isHere = (pool: Pool): boolean => serverTime() < this.endOf(pool);

  /** How long it is still here, or what it costs to bring it back. */
  private showTime(tile: Tile, pool: Pool): void {
    const isHere = this.isHere(pool);
    tile.btn_do.visible = isHere;
    tile.btn_cost.visible = !isHere;
    if (isHere) countDown(this, tile.btn_do, this.endOf(pool), TimeUtil.secondsToHMS, () => this.showTime(tile, pool));
    else stopCountDown(this, tile.btn_do);
  }

  private recall(pool: Pool): void {
    if (this.isHere(pool) || !Mgr.data.isEnough(PRICE, true)) return;
    CoreFunction.alert({
      content: clientText(Words.askCallBackConstellation),
      okFunc: () => controllers.events.cardCall(pool.activityId),
    });
  }

  private enter(pool: Pool): void {
    if (!this.isHere(pool)) {
      Mgr.module.openModule(ModuleId.ShowFlowerModule, pool.showFlowers);
      return;
    }
    Mgr.module.openModule(ModuleId.Card2Module, pool);
    this.closeMe();
  }
}
