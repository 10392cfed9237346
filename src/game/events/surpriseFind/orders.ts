import type {
  sfBoxItem,
  sfBoxView,
  sfOrderNeedItem,
  sfOrderRewardItem,
  sfOrderView,
} from '../../../../interface/surprisefind';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { ascending } from '../../../core/config/tableStore';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { OrderInfo } from '../../../core/session/records/orderInfo';
import { setting } from '../../../core/session/records/setting';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrows } from '../../../widgets/arrows';
import { playBurst } from '../../../widgets/burst';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import { forPlayer } from './replies';
import { floorOf } from './rules';
import { canEmpty } from './states';

const asNeed = ({ id, count }: ItemInfo) => ({ entityID: id, value: count });

/** Orders that were dug up: what they ask for, and what they bring. */
export class SurpriseFindOrderMediator extends EventPage<Bound<typeof sfOrderView>> {
  protected readonly functionId = ActAndFunType.Surprise_Find;
  private index = -1;
  private needs!: ItemListRender<ItemInfo>;
  private rewards!: ItemListRender<ItemInfo>;

  private get data() {
    return Mgr.data.Activity.SurpriseFind;
  }
  private get order(): OrderInfo | undefined {
    return this.data.orders.getValues()[this.index];
  }

  protected begin(): void {
    const { ui, textureMgr } = this;
    this.index = -1;
    this.needs = this.list(ui.list1, this.drawNeed);
    this.rewards = this.list(ui.list2, this.drawReward);
    textureMgr.addPanelBg(ui.lineLoader, 'line_bg.png');
    ui.infoBox.visible = ui.noBox.visible = false;
    this.addClickEvent(ui.btn_left, () => this.turn(-1));
    this.addClickEvent(ui.btn_right, () => this.turn(1));
    this.addClickEvent(ui.btn_get, this.deliver);
    this.listen(ActivityCmd.SURPRISE_FIND_ORDER_UPDATE, () => this.turn(0));
    this.listen(MainCmd.AMOUNT_UPDATE, () => this.order && this.draw());
    controllers.events.surpriseOrderInfo(this.activityId);
  }

  private turn(by: number): void {
    this.index = Math.min(Math.max(0, this.index + by), this.data.orderCount - 1);
    this.draw();
  }

  private draw(): void {
    const { ui, index, order } = this;
    const count = this.data.orderCount;
    ui.noBox.visible = !order;
    ui.infoBox.visible = !!order;
    fitDialog(ui, ui.list2, order ? ui.height : 0, 0);
    if (!order) return;
    showArrows(ui, index, count);
    ui.pageLab.text = `${index + 1}/${count}`;
    this.needs.render(order.target);
    this.rewards.render(order.reward);
    ui.btn_get.grayed = !order.target.every((item) => Mgr.data.isEnough(asNeed(item)));
  }

  private drawNeed(cell: Bound<typeof sfOrderNeedItem>, item: ItemInfo): void {
    showReward(this, { iconImg: cell.iconImg }, item);
    cell.countLab.text = HtmlUtil.getNumText(Mgr.data.getItemCount(item.id), item.count);
  }

  private drawReward(cell: Bound<typeof sfOrderRewardItem>, { id, count }: ItemInfo): void {
    const isMore = id === FixedItemId.Exp && Mgr.data.User.isVip;
    showReward(this, { iconImg: cell.iconImg }, { id, count });
    cell.countLab.text = `x${forPlayer(id, count)}`;
    cell.upImg.visible = cell.addLab.visible = isMore;
    cell.addLab.text = `(${count}*${1 + setting('VipExp') / 100})`;
  }

  private deliver(): void {
    const { order } = this;
    if (order && canPay(order.target.map(asNeed)))
      controllers.events.surpriseFindOrderReward(this.activityId, order.name);
  }
}

/** A box for each floor. It opens once it was found, and its key. */
export class SurpriseFindBoxMediator extends EventPage<Bound<typeof sfBoxView>> {
  protected readonly functionId = ActAndFunType.Surprise_Find;
  /** The floor whose box the player is opening. */
  private asked = 0;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const rows = this.list(this.ui.list, this.drawBox);
    const draw = () =>
      rows.render(Mgr.cfg.rowsBy('TreasureCell', 'activityId', activityId).toSorted(ascending('floor')));
    this.listen(ActivityCmd.SURPRISE_FIND_BOX_UPDATE, () => {
      draw();
      if (!Mgr.data.Activity.SurpriseFind.isEmptied(this.asked)) return;
      playBurst(this, this.ui.chest, `hunt_chest${this.asked}`);
      this.playSoundEffect('Sound_Congratulation_01');
      this.asked = 0;
    });
    draw();
  }

  private drawBox(cell: Bound<typeof sfBoxItem>, { floor }: Cfg<'TreasureCell'>): void {
    const { activityId, textureMgr } = this;
    const { SurpriseFind } = Mgr.data.Activity;
    const row = Mgr.cfg.row('Treasure', activityId)!;
    const { box, key, boxFrom, keyFrom, reward } = floorOf(row, floor);
    renderLoader(textureMgr, cell.iconImg1, box, false);
    renderLoader(textureMgr, cell.iconImg2, key, false);
    cell.nameLab1.text = clientText(boxFrom);
    cell.nameLab2.text = clientText(keyFrom);
    cell.getImg1.visible = SurpriseFind.isFound(box);
    cell.getImg2.visible = SurpriseFind.isFound(key);
    showReward(this, { iconImg: cell.iconImg3, countLab: cell.countLab }, reward[0]);
    const isTaken = SurpriseFind.isEmptied(floor);
    renderBtn(
      cell.btn_get,
      clientText(isTaken ? Words.claimed : Words.claim),
      canEmpty(row, floor) ? ButtonStyle.green : ButtonStyle.grey,
    );
    this.addClickEvent(cell.btn_get, () => {
      if (!canEmpty(row, floor)) return;
      this.asked = floor;
      controllers.events.surpriseFindBoxReward(activityId, floor);
    });
  }
}
