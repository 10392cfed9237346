import type { tradeBoxItem, tradeListItem, tradeView } from '../../../../interface/trade';
import { VideoEnum } from '../../../core/config/ids';
import { cellsOf, ItemInfo } from '../../../core/config/itemInfo';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import type { S_TRADEITE_ONSHELF } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportVideo } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../core/session/records/flowerInfo';
import { settingList } from '../../../core/session/records/setting';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Point } from '../../../engine/display/geometry';
import type { Bound } from '../../../engine/toolkit/bound';
import { PagedList } from '../../../widgets/pagedList';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { itemList } from '../../../widgets/render/texts';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { isForSale } from './rules';
import type { TradeInfo } from './tradeInfo';

const PER_PAGE = 12;
/** The offer of a video that opens a place, as it is reported. */
const VIDEO = { id: VideoEnum.stall, kind: '好友交易', name: '格子解锁' };
/** From the corner of a place to its middle. */
const MIDDLE = { x: 75, y: 70 };
const Place = { locked: 0, open: 1 } as const;

const red = ({ entityID, value }: CfgItem) =>
  HtmlUtil.getColorText(value, TextColor.Red) + Mgr.cfg.getItemName(Number(entityID));
/** What opens a place; nothing when videos do. */
function priceOf(place: number): CfgItem | undefined {
  const row = Mgr.cfg.row('TradeIte', place);
  return row && isForSale(row) ? row.costItems[0] : undefined;
}
const videosFor = (place: number): number => Mgr.cfg.row('TradeIte', place)?.videoNum ?? 0;
const isFree = ({ isUnLocked, flowerId, upCount }: TradeInfo) => isUnLocked && flowerId === 0 && upCount !== 0;

/** The best come first. One that the table doesn't know stays where it is. */
function byQuality(a: FlowerInfo, b: FlowerInfo): number {
  const [one, other] = [Mgr.cfg.row('Flower', a.id), Mgr.cfg.row('Flower', b.id)];
  return one && other ? other.quality - one.quality || a.id - b.id : 0;
}

/** The player's own stall, and the flowers that can go there. */
export class TradeMediator extends BaseRender<Bound<typeof tradeView>> {
  /** Where the next flower goes. */
  private chosen: TradeInfo | null = null;
  private filter = '';
  private places!: ItemListRender<TradeInfo>;
  private flowers!: PagedList<FlowerInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.chosen = null;
    this.filter = '';
    this.textureMgr.addGLoader(ui.img_shop, Paths.getWordImg('shop'));
    this.textureMgr.addPanelBg(ui.redLoader, 'red_bg.png');
    this.places = this.list(ui.shopList, this.drawPlace, (_cell, place: TradeInfo) => this.onPlace(place));
    const parts = { list: ui.flowerList, btn_left: ui.btn_left, btn_right: ui.btn_right, pageList: ui.pageList };
    this.flowers = new PagedList(this, parts, {
      perPage: PER_PAGE,
      draw: this.drawFlower,
      tap: (flower) => this.onFlower(flower),
    });
    for (const [button, id] of [
      [ui.btn_shop, ModuleId.TradeFriendShopMdoule],
      [ui.btn_flower, ModuleId.TradeSellModule],
      [ui.btn_record, ModuleId.TradeRecordModule],
    ] as const) {
      this.addClickEvent(button, () => this.leaveFor(id));
    }
    ui.input.text = '';
    ui.input.onInput(this.onFilter, this);
    this.onRelease(() => ui.input.off('input', this.onFilter, this));
    this.listen(MainCmd.TRADE_UPDATE, this.update);
    this.listen(MainCmd.TRADE_UP_UPDATE, this.onOffered);
    this.listen(MainCmd.TRADE_DOWN_UPDATE, this.update);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showFlowers);
    controllers.main.getTradeInfo();
    this.showFlowers();
  }

  private leaveFor(id: number): void {
    Mgr.module.openModule(id);
    this.closeMe();
  }

  // The places

  private get stall(): TradeInfo[] {
    return Mgr.data.Main.Trade.places;
  }

  private update(): void {
    this.chosen = this.stall.find(isFree) ?? this.chosen;
    this.showPlaces();
    this.showFlowers();
  }

  private showPlaces(): void {
    this.places.render(this.stall, true, false);
  }

  private drawPlace(cell: Bound<typeof tradeBoxItem>, place: TradeInfo): void {
    const { isUnLocked, flowerId, flowerCount, flowerPrice, hasPassword, upCount, index } = place;
    cell.status.selectedIndex = isUnLocked ? Place.open : Place.locked;
    cell.flower.selectedIndex = isUnLocked && flowerId ? 1 : 0;
    if (!isUnLocked) this.drawLocked(cell, place);
    else if (flowerId) {
      renderLoader(this.textureMgr, cell.flowerLoader, flowerId, false);
      cell.countLab.text = `X${flowerCount}`;
      cell.priceLab.text = String(flowerPrice);
      cell.icon_pass.visible = hasPassword;
    } else {
      cell.icon_add.visible = place === this.chosen;
      cell.icon_add_com.visible = place !== this.chosen;
      cell.priceLab.text = `${upCount}/${Mgr.cfg.row('TradeIte', index)?.limit ?? 0}`;
    }
  }

  private drawLocked(cell: Bound<typeof tradeBoxItem>, { index }: TradeInfo): void {
    const cost = priceOf(index);
    cell.costIcon.visible = !!cost;
    cell.icon_video.visible = !cost;
    if (cost) {
      renderLoader(this.textureMgr, cell.costIcon, Number(cost.entityID));
      cell.costLab.text = String(cost.value);
      return;
    }
    cell.costLab.text = `${Mgr.data.Main.Trade.getVideoTimes(index)}/${videosFor(index)}`;
    reportVideo('show', VIDEO);
  }

  private onPlace(place: TradeInfo): void {
    if (!place.isUnLocked) {
      this.unlock(place);
      return;
    }
    if (place.flowerId) {
      CoreFunction.alert({
        content: clientText(Words.askTakeOfferBack),
        okFunc: () => controllers.main.tradeOff(place.index),
      });
      return;
    }
    this.chosen = place;
    if (place.upCount === 0 && !this.offerMore(place)) return;
    this.showPlaces();
  }

  /** Nothing more can be put up here today, unless that is paid for. Answers whether it can be. */
  private offerMore({ buyCount, index }: TradeInfo): boolean {
    const price = settingList<object>('TradePrices')[buyCount];
    if (!price) {
      Msg.promptText(Words.noPurchasesLeft);
      return false;
    }
    const costs = ItemInfo.createItemsI(price);
    CoreFunction.alert({
      content: clientText(Words.askBuyOfferTurn, itemList(costs, 2, false, true)),
      okFunc: () => {
        if (canPay(cellsOf(costs))) controllers.main.tradeBuyTimes(index);
      },
    });
    return true;
  }

  private unlock({ index }: TradeInfo): void {
    const cost = priceOf(index);
    if (cost) {
      CoreFunction.alert({
        content: clientText(Words.askUnlock, red(cost)),
        okFunc: () => Mgr.data.isEnough(cost, false, true) && controllers.main.tradeUnlock(index),
      });
    } else if (Mgr.data.Main.Trade.getVideoTimes(index) >= videosFor(index)) controllers.main.tradeUnlock(index);
    else {
      reportVideo('click', VIDEO);
      controllers.main.getRewardRequest(VIDEO.id, [], String(index));
    }
  }

  /** Something was put up: it is celebrated where it lies. */
  private onOffered({ data }: S_TRADEITE_ONSHELF): void {
    this.update();
    const { ui } = this;
    const layer = LayerManager.instance.get2dLayerByType('top');
    const cell = ui.shopList.getChildAt(
      ui.shopList.itemIndexToChildIndex(this.stall.findIndex(({ index }) => index === data?.pos)),
    );
    if (!cell || !layer) return;
    const { x, y } = layer.globalToLocal(cell.displayObject.localToGlobal(new Point(MIDDLE.x, MIDDLE.y)));
    ui.touchable = false;
    TopEffectPlay.me.play(
      'tx_haoyoujiaoyi_01',
      'animation',
      () => {
        ui.touchable = true;
      },
      'top',
      x,
      y,
    );
  }

  // The flowers

  private onFilter(): void {
    this.filter = this.ui.input.text;
    this.showFlowers();
  }

  private showFlowers(): void {
    const filter = this.filter.toUpperCase();
    const flowers = Mgr.data.Main.Bag.getFlowers()
      .filter(({ id, count }) => count > 0 && Mgr.cfg.getItemName(id).toUpperCase().includes(filter))
      .sort(byQuality);
    this.flowers.render(flowers);
  }

  private drawFlower = (cell: Bound<typeof tradeListItem>, { id, count }: FlowerInfo): void => {
    renderQuality(this.textureMgr, cell.qualityImg, id);
    renderLoader(this.textureMgr, cell.itemImg, id, false);
    cell.txt_count.text = String(count);
  };

  private onFlower(flower: FlowerInfo): void {
    const { chosen } = this;
    if (!this.stall.some(isFree)) Msg.promptText(Words.noEmptySlot);
    else if (!chosen || chosen.flowerId) return;
    else if (!chosen.isUnLocked) Msg.promptText(Words.slotNotOpen);
    else if (chosen.upCount === 0) Msg.promptText(Words.noTurnsLeftToday);
    else Mgr.module.openModule(ModuleId.TradeFlowerInfoModule, [flower, chosen]);
  }
}
