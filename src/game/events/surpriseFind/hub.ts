import type { surpriseFindIcon, surpriseFindItem, surpriseFindView } from '../../../../interface/surprisefind';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { S_TREASURE_OPEN } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { isNewToday } from '../../../core/session/dots';
import { hasRung } from '../../../core/session/events/eventFeature';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Ease } from '../../../engine/display/ease';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { coverWindow } from '../../../widgets/render/fit';
import { ICONS, renderLoader, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { middleOf, TopEffectPlay } from '../../../widgets/topEffectPlay';
import { timeLeft } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';
import { FLOORS, isBoxOrKey } from './rules';
import { canEmpty } from './states';

type Cell = Bound<typeof surpriseFindItem>;
type Sign = Bound<typeof surpriseFindIcon>;

const Face = { closed: 0, item: 1, rare: 2, way: 3, empty: 4 } as const;
const Mark = { none: 0, red: 1, count: 2 } as const;
/** What was dug up stays in its cell for so long (ms). */
const SHOWN = 5000;
const JUMP = 420;

/** Something that still lies in its cell. */
interface Lying {
  itemId: number;
  count: number;
  timer: number;
}

/** The bed of the floor on which the player is. */
export class SurpriseFindMediator extends EventPage<Bound<typeof surpriseFindView>> {
  protected readonly functionId = ActAndFunType.Surprise_Find;
  private row!: Cfg<'Treasure'>;
  private cells!: ItemListRender<number, Cell>;
  private readonly lying = new Map<number, Lying>();

  private get data() {
    return Mgr.data.Activity.SurpriseFind;
  }
  private get bed(): Cfg<'TreasureCell'> | undefined {
    return Mgr.cfg.lastRow('TreasureCell', { activityId: this.activityId, floor: this.data.floor });
  }

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const row = Mgr.cfg.row('Treasure', activityId);
    if (!row) {
      this.end();
      return;
    }
    this.row = row;
    Mgr.data.Activity.setPointId(activityId, row.itemId);
    coverWindow(ui.bgLoader, ui);
    textureMgr.addPanelBg(ui.bgLoader, 'surprisefindbg.jpg');
    renderLoader(textureMgr, ui.iconImg, row.pointId, false);
    this.cells = this.list(ui.list, this.drawCell, (_cell: Cell, cell: number) => this.touch(cell));
    ui.list.scrollItemToViewOnClick = true;
    const { module } = Mgr;
    const signs: [Sign, string, string, () => void][] = [
      [ui.btn_shop, 'icon_sfshop', 'icon_hunt_01a', this.openShop],
      [ui.btn_order, 'icon_sforder', 'icon_hunt_02a', module.opener(ModuleId.SurpriseFindOrderModule)],
      [ui.btn_send, 'icon_sfsendgift', 'icon_hunt_03a', module.opener(ModuleId.SurpriseFindSendGiftModule)],
      [ui.btn_gift, 'icon_sfgift', 'icon_hunt_04a', module.opener(ModuleId.SurpriseFindGetGiftModule)],
    ];
    for (const [sign, icon, name, open] of signs) {
      renderLoaderByAtlas(sign.iconLoader, ICONS, icon);
      renderLoaderByAtlas(sign.nameLoader, TITLES, name);
      this.addClickEvent(sign, open);
    }
    this.onRelease(() => this.forget());
    this.listen(ActivityCmd.SURPRISE_FIND_INFO, this.drawFloor);
    this.listen(ActivityCmd.SURPRISE_FIND_LEVEL_UPDATE, this.drawFloor);
    this.listen(ActivityCmd.SURPRISE_FIND_UPDATE, this.drawCounts);
    this.listen(ActivityCmd.SURPRISE_FIND_OPEN, this.show);
    for (const told of ['ORDER', 'GIFT', 'SHOP', 'SEND'] as const) {
      this.listen(ActivityCmd[`SURPRISE_FIND_${told}_UPDATE`], this.drawMarks);
    }
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, this.drawShopMark);
    controllers.events.surpriseFindInfo(activityId);
    this.showTime(ui.timeLab, timeLeft);
    this.welcome();
  }

  private openShop(): void {
    this.drawShopMark();
    Mgr.module.openModule(ModuleId.SurpriseFindShopModule);
  }

  // The bed

  private drawFloor(): void {
    const { bed, ui } = this;
    // What still lies on the floor that he leaves comes with him.
    for (const cell of this.lying.keys()) this.collect(cell);
    const count = bed?.cellNum ?? 0;
    // The way in lies at the foot of the bed, and one digs upwards.
    const cells = Array.from({ length: count }, (_, i) => count - i);
    this.cells.render(cells, true, false, count - (bed?.start ?? count));
    this.drawCounts();
    this.drawMarks();
    ui.levelLab.text = clientText(Words.diggingLayer, this.data.floor);
  }

  /** What still lies in its cell was counted when it was found. */
  private forget(): void {
    for (const { timer } of this.lying.values()) TimeMgr.me.clearTimeOut(timer);
    this.lying.clear();
  }

  private drawCounts(): void {
    const { ui, data, bed } = this;
    const count = bed?.cellNum ?? 0;
    ui.countLab.text = String(data.stamina);
    ui.restLab.text = `${count - data.usedCells(data.floor)}/${count}`;
  }

  private drawCell(cell: Cell, number: number): void {
    const { data, lying } = this;
    const way = data.wayAt(data.floor, number);
    const thing = lying.get(number);
    if (way !== undefined) this.fill(cell, this.isWay(way) ? Face.way : Face.rare, way);
    else if (thing) this.fill(cell, this.faceOf(thing.itemId), thing.itemId, thing.count);
    else cell.status.selectedIndex = data.isDug(data.floor, number) ? Face.empty : Face.closed;
  }

  private fill(cell: Cell, face: number, itemId: number, count = 0): void {
    cell.status.selectedIndex = face;
    renderLoader(this.textureMgr, cell.iconImg, itemId, false);
    cell.nameLab.text = Mgr.cfg.getItemName(itemId);
    cell.countLab.text = count > 0 ? `x${count}` : '';
  }

  private isWay(itemId: number): boolean {
    const { startId, upId, downId } = this.row;
    return [startId, upId, downId].includes(itemId);
  }
  private faceOf(itemId: number): number {
    if (itemId === this.row.downId) return Face.way;
    return isBoxOrKey(this.row, itemId) ? Face.rare : Face.item;
  }

  private touch(cell: number): void {
    const { data, activityId, row } = this;
    const { floor } = data;
    const way = data.wayAt(floor, cell);
    // Each of them has taken its share of the strength.
    const dug = Busy.sent('C_TREASURE_OPEN');
    if (way !== undefined) {
      const next = floor + (way === row.upId ? -1 : way === row.downId ? 1 : 0);
      if (next !== floor && data.isOpen(next)) controllers.events.surpriseFindLevelChange(activityId, next);
      return;
    }
    if (this.lying.has(cell)) this.collect(cell);
    else if (data.isDug(floor, cell)) return;
    else if (data.stamina <= dug.length) {
      CoreFunction.alert({ content: clientText(Words.askGetShovels), okFunc: this.openShop, callThis: this });
    } else if (dug.some((one) => one.floor === floor && one.cell === cell)) Msg.promptText(Words.alreadyDiggingHere);
    else controllers.events.surpriseFindOpen(activityId, floor, cell);
  }

  /** The cell has been dug: what was in it lies there for a while. */
  private show({ floor, cell, rewardItems }: S_TREASURE_OPEN): void {
    const [itemId, count] = [...rewardItems].sort(([a], [b]) => a - b).at(-1) ?? [0, 0];
    const isThing = itemId > 0 && itemId !== this.row.downId;
    // On a slow line it was dug up while the player was taking the stairs already.
    if (floor !== this.data.floor) {
      if (isThing) this.bring(itemId, count);
      return;
    }
    if (isThing) {
      const timer = TimeMgr.me.setTimeOut(() => this.collect(cell), this, SHOWN);
      this.lying.set(cell, { itemId, count, timer });
    }
    this.cells.fresh();
    this.bringUp(cell, itemId);
  }

  /** Earth flies, and what was found jumps out of it. A box or a key shines. */
  private bringUp(cell: number, itemId: number): void {
    const { list } = this.ui;
    const face = list.getChildAt(list.itemIndexToChildIndex((this.bed?.cellNum ?? 0) - cell)) as Cell | null;
    if (!face) return;
    TopEffectPlay.me.playOn(face, 'hunt_dig');
    if (itemId && isBoxOrKey(this.row, itemId)) TopEffectPlay.me.playOn(face, 'hunt_find');
    const { iconImg } = face;
    TweenUtil.clearTarget(iconImg);
    iconImg.setScale(0.2);
    TweenUtil.get(iconImg).to({ scaleX: 1, scaleY: 1 }, JUMP, Ease.backOut);
    this.onRelease(() => TweenUtil.clearTarget(iconImg));
  }

  /** Where it is counted from now on. */
  private placeOf(itemId: number): GObject | undefined {
    const { row, ui } = this;
    if (isBoxOrKey(row, itemId) || itemId === row.itemId) return ui.btn_shop;
    if (itemId === row.orderId) return ui.btn_order;
    if (itemId === row.giftId || itemId === row.giftBoxId) return ui.btn_send;
    return itemId === row.pointId ? ui.iconImg : undefined;
  }

  private collect(cell: number): void {
    const thing = this.lying.get(cell);
    if (!thing) return;
    TimeMgr.me.clearTimeOut(thing.timer);
    this.lying.delete(cell);
    this.cells.fresh();
    this.bring(thing.itemId, thing.count);
  }

  /** It goes where it is counted; without such a place, where all rewards go. */
  private bring(itemId: number, count: number): void {
    const place = this.placeOf(itemId);
    if (!place) {
      Mgr.ani.showItemGet(itemId, count);
      return;
    }
    Mgr.ani.showItemTo(itemId, count, middleOf(this.ui), middleOf(place));
    this.drawMarks();
  }

  // The signs below

  private drawMarks(): void {
    const { ui, data } = this;
    const counts: [Sign, number][] = [
      [ui.btn_order, data.orderCount],
      [ui.btn_send, data.giftCount],
      [ui.btn_gift, data.newGiftCount],
    ];
    for (const [sign, count] of counts) {
      sign.status.selectedIndex = count > 0 ? Mark.count : Mark.none;
      sign.countLab.text = String(count);
    }
    this.drawShopMark();
  }

  /** Something can be taken in the shop. Once a day it calls by itself. */
  private drawShopMark(): void {
    const { activityId, row } = this;
    const isNew = isNewToday(TodayOpenType.FS_SHOP);
    if (isNew) Mgr.local.addTodayOpen(TodayOpenType.FS_SHOP);
    const isDue = hasRung(activityId) || FLOORS.some((floor) => canEmpty(row, floor));
    this.ui.btn_shop.status.selectedIndex = isNew || isDue ? Mark.red : Mark.none;
  }
}
