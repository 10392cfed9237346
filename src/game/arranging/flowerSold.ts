import type { flowerSoldView, soldItem } from '../../../interface/flowermaker';
import { DressAttType } from '../../core/config/ids';
import type { ItemInfo } from '../../core/config/itemInfo';
import { Paths } from '../../core/framework/assets/paths';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { plain } from '../../core/session/items/prices';
import { Mgr } from '../../core/session/locator/mgr';
import type { TabelInfo } from '../../core/session/records/sceneRecords';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { CountPicker } from '../../widgets/countPicker';
import { follow } from '../../widgets/follow';
import { showArrangement, showSmallArrangement } from '../../widgets/render/arrangement';

/** Without any arrows the list holds so many. */
const IN_VIEW = 3;
/** The row with the price. */
const ROW = { x: 156, width: 526, gap: 8 };

const freeBed = () =>
  Mgr.cfg
    .rows('Flowerbed')
    .map(({ id }) => Mgr.data.Scene.getTabel(id))
    .find((bed) => bed && !bed.locked && bed.itemId <= 0);

/** Puts bunches of one kind on a bed, where they are sold one after the other. */
export class FlowerSoldMediator extends BaseRender<Bound<typeof flowerSoldView>, TabelInfo | undefined> {
  private bed!: TabelInfo;
  private _flowers: ItemInfo[] = [];
  private _currentFlower: ItemInfo | undefined;
  private picker!: CountPicker;
  private tableMax = 0;
  private flowerList!: ItemListRender<ItemInfo>;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    // Whoever asks the seller instead of tapping a bed gets the first free one.
    const bed = this.openData ?? freeBed();
    if (!bed) {
      Msg.prompt('花架都摆满了');
      this.closeMe();
      return;
    }
    this.bed = bed;
    const { btn_sub, btn_add, numInput } = ui;
    const number = { btn_sub, btn_add, countLab: numInput.numInput };
    this.picker = new CountPicker(
      this,
      number,
      () => this._max,
      () => this.updateSelectFlower(),
    );
    this.addClickEvent(ui.btn_left, () => ui.flowerList.scrollPane?.scrollLeft(true));
    this.addClickEvent(ui.btn_right, () => ui.flowerList.scrollPane?.scrollRight(true));
    this.addClickEvent(ui.sureBtn, this.onSellClick);
    textureMgr.addGLoader(ui.loader_img, Paths.getBgPath('bg_flowerMaker', 'png'));
    textureMgr.addGLoader(ui.loader_img2, Paths.getBgPath('bg_flowerMaker_down', 'png'));

    const places = Mgr.cfg.row('Flowerbed', bed.tabelId)?.maxNum ?? 0;
    this.tableMax = places + Mgr.data.User.getDressAttUp(DressAttType.UpCount);
    this.flowerList = this.list(ui.flowerList, this.drawFlower, (_cell, flower: ItemInfo) =>
      this.onFlowerClick(flower),
    );
    // On a slow line, what was just sold elsewhere is still here when the screen opens.
    this.listen(MainCmd.AMOUNT_UPDATE, () => bed.itemId > 0 || this.showFlowers());
    this.showFlowers();
    follow(this, () => Mgr.data.User.hadVideoReward(this.soldAt), this.updateSelectFlower);
  }

  private showFlowers(): void {
    const { ui } = this;
    this._flowers = Mgr.data.Main.Bag.getFlowerMades().sort((a, b) => b.count - a.count || a.id - b.id);
    const hasMore = this._flowers.length > IN_VIEW;
    ui.btn_left.visible = hasMore;
    ui.btn_right.visible = hasMore;
    ui.status.selectedIndex = this._flowers.length ? 0 : 1;
    const chosen = this._flowers.find(({ id }) => id === this._currentFlower?.id);
    this._currentFlower = chosen ?? this._flowers[0];
    this.picker.set(chosen ? this.picker.count : this._max);
    this.flowerList.render(this._flowers, true, false);
  }

  override sleep(): void {
    this._flowers = [];
    this._currentFlower = undefined;
    super.sleep();
  }

  /** How long (s) it takes until the last one is sold. */
  private get time(): number {
    const seconds = Mgr.cfg.row('Ikebana', this._currentFlower?.id ?? 0)?.sellTime ?? 0;
    const pace = seconds * (1 - Mgr.data.User.getDressAttUp(DressAttType.FlowerMade_GetTime) / 100);
    return Math.floor(plain(pace * this.picker.count));
  }

  /** Only what is sold before the doubling ends brings more. */
  private get soldAt(): number {
    return serverTime() + 1000 * this.time;
  }

  /** The bed and the bag both set an end. */
  private get _max(): number {
    return Math.min(this._currentFlower?.count ?? 0, this.tableMax);
  }

  private drawFlower({ txt_num, ike, status }: Bound<typeof soldItem>, { id, count }: ItemInfo): void {
    txt_num.text = String(count);
    showSmallArrangement(this.textureMgr, ike, id);
    status.selectedIndex = id === this._currentFlower?.id ? 1 : 0;
  }

  private onFlowerClick(flower: ItemInfo): void {
    this._currentFlower = flower;
    this.picker.set(this._max);
    Mgr.guide.next();
    this.flowerList.fresh();
  }

  private updateSelectFlower(): void {
    const { ui, _currentFlower: flower, soldAt } = this;
    const factor = Mgr.data.ikeFactor(soldAt);
    const hasBonus = !!flower && factor !== 1;
    const value = flower ? Mgr.data.getIkePrice(flower.id, this.picker.count, soldAt) : 0;
    const bonus = hasBonus ? `(${Math.floor(plain(value / factor))}x${factor})` : '';
    ui.txt_price.text = `${Math.floor(plain(value))}${bonus}`;
    ui.txt_time.text = TimeUtil.getTimeBySecond(this.time);
    if (!flower) ui.numInput.numInput.text = '0';
    ui.upImg.visible = hasBonus;
    showArrangement(this.textureMgr, ui, flower?.id ?? 0);
    this.centrePrice(hasBonus);
  }

  /** Icon, price and the mark of a bonus are one row. */
  private centrePrice(hasBonus: boolean): void {
    const { iconImg, txt_price, upImg } = this.ui;
    const width = iconImg.width + ROW.gap + txt_price.width + (hasBonus ? ROW.gap + upImg.width : 0);
    iconImg.x = (ROW.width - width) / 2 + ROW.x;
    txt_price.x = iconImg.x + iconImg.width + ROW.gap;
    upImg.x = txt_price.x + txt_price.width + ROW.gap;
  }

  private onSellClick(): void {
    const { bed, _currentFlower: flower } = this;
    if (!flower) {
      Msg.promptText(Words.nothingToSell);
      return;
    }
    if (!bed.locked) controllers.main.flowerBedSell(bed.tabelId, flower.id, this.picker.count);
    this.closeMe();
  }
}
