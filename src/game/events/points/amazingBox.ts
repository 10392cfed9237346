import type { amazingBoxItem, amazingBoxView } from '../../../../interface/activity/points';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import type { S_SURPRISE_BOX_EXCHANGE } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { showCost } from '../../../widgets/goods';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { rewardId, showReward } from '../../../widgets/rewards';
import { timeLeft } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';
import { qualityAt, refreshPrice, unlockPrice } from './prices';

type Cell = Bound<typeof amazingBoxItem>;
const PLACES = [1, 2, 3];
const MARKS = [149, 375, 601];
const QUALITIES = 5;
const GAP = 3;
/** How a lucky exchange is told (ms). */
const RISE = { time: 1000, height: 200 };

/** Three boxes, each with a task that opens it, and an exchange for the points in them. */
export class AmazingBoxMediator extends EventPage<Bound<typeof amazingBoxView>> {
  protected readonly functionId = ActAndFunType.Amazing_Box;
  private boxes!: ItemListRender<number>;
  private place = 1;
  private offers: Cfg<'SurpriseBoxExchange'>[] = [];

  private get model() {
    return Mgr.data.Activity.AmazingBox;
  }

  protected begin({ activityId, actName }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_ab.png');
    ui.titleLab.text = clientText(actName);
    ui.desLab3.text = `${clientText(Words.alreadyOwned)}:`;
    this.boxes = this.list(ui.list, this.drawBox);
    this.offers = Mgr.cfg.rowsBy('SurpriseBoxExchange', 'activityId', activityId).slice(0, PLACES.length);
    if (this.offers[0]) Mgr.data.Activity.setPointId(activityId, this.offers[0].itemId);
    renderLoader(textureMgr, ui.iconImg, Mgr.data.Activity.pointId(activityId), false);
    this.showPrice(ui.btn_fresh, refreshPrice().at(-1));
    for (const [i, offer] of this.offers.entries()) this.showOffer(i, offer);
    this.addClickEvent(ui.btn_left, () => void Mgr.module.openModule(ModuleId.NewFlowerGetModule, activityId));
    const events = controllers.events;
    this.addClickEvent(ui.btn_fresh, () => {
      if (this.isOpen && canPay(refreshPrice(), 1, true)) events.freshBox(activityId, this.place);
    });
    this.addClickEvent(ui.btn_speed, () => {
      // A task that has just been replaced has another price.
      const isReplaced = Busy.sent('C_SURPRISE_BOX_REFRESH').some(({ pos }) => pos === this.place);
      if (isReplaced) Msg.promptText(Words.stillWorking);
      else if (this.isOpen && canPay(qualityAt(this.place)?.costItems, 1, true))
        events.completeBox(activityId, this.place);
    });
    this.addClickEvent(ui.btn_finish, () => {
      if (this.model.getBoxTask(this.place)?.isComplete) events.getRewardBox(activityId, this.place);
    });
    this.showTime(ui.lastLab, timeLeft);
    this.listen(ActivityCmd.AMAZING_BOX_UPDATE, this.onUpdate);
    this.listen(MainCmd.AMOUNT_UPDATE, this.draw);
    this.draw();
    events.getBoxInfo(activityId);
    this.welcome();
  }

  /** The chosen box has a task that isn't done. */
  private get isOpen(): boolean {
    const task = this.model.getBoxTask(this.place);
    return task !== undefined && !task.isComplete;
  }

  private showPrice(button: Bound<typeof amazingBoxView>['btn_fresh'], price: CfgItem | undefined): void {
    if (!price) return;
    renderLoader(this.textureMgr, button.iconImg, rewardId(price), false);
    button.desLab2.text = String(price.value);
  }

  private slot(i: number) {
    const { ui } = this;
    return [
      { button: ui.btn_buy1, iconImg: ui.rewardIcon1, countLab: ui.countLab1 },
      { button: ui.btn_buy2, iconImg: ui.rewardIcon2, countLab: ui.countLab2 },
      { button: ui.btn_buy3, iconImg: ui.rewardIcon3, countLab: ui.countLab3 },
    ][i];
  }

  private showOffer(i: number, { indexId, costItems, rewardItems }: Cfg<'SurpriseBoxExchange'>): void {
    const { button, ...slot } = this.slot(i);
    showReward(this, slot, rewardItems[0]);
    const price = Number(costItems[0]?.value ?? 0);
    if (costItems[0]) showCost(this, button, costItems[0]);
    this.addClickEvent(button, () => {
      if (Mgr.data.Activity.pointNow(this.activityId) >= price)
        controllers.events.exchangeBox(this.activityId, indexId);
    });
  }

  /** Now and then an exchange brings several times as much. */
  private onUpdate(reply?: S_SURPRISE_BOX_EXCHANGE): void {
    const i = reply && reply.times !== 1 ? this.offers.findIndex(({ indexId }) => indexId === reply.indexId) : -1;
    if (i >= 0) {
      const { x, y } = this.slot(i).iconImg.localToGlobal();
      Mgr.ani.showImageUp(Paths.getWordImg(`txt${reply!.times}`), RISE.time, RISE.height, x, y);
    }
    // When the event comes again, all but the first are locked.
    if (!this.model.getBoxTask(this.place)) this.place = 1;
    this.draw();
  }

  private draw(): void {
    const { ui } = this;
    const points = Mgr.data.Activity.pointNow(this.activityId);
    ui.countLab.text = String(points);
    renderImgOrLab([ui.desLab3, ui.iconImg, ui.countLab], [GAP, GAP]);
    this.boxes.render(PLACES, false);
    for (const [i, { costItems }] of this.offers.entries()) {
      this.slot(i).button.grayed = points < Number(costItems[0]?.value ?? 0);
    }
    this.drawChosen();
  }

  private drawBox(cell: Cell, pos: number): void {
    const task = this.model.getBoxTask(pos);
    cell.status.selectedIndex = task ? ((task.quality - 1) % QUALITIES) + 1 : 0;
    cell.gouImg.visible = !!task?.isComplete;
    cell.img_chosen.visible = !!task && pos === this.place;
    if (task) {
      const icon = Mgr.cfg.row('SurpriseBoxTask', task.id)?.iconId ?? '';
      this.textureMgr.addGLoader(cell.iconLoader, Paths.getTaskIcon(icon));
    }
    const price = unlockPrice(pos);
    const cost = price.at(-1);
    if (cost) showCost(this, cell.btn_do, cost);
    this.addClickEvent(cell.btn_do, () => {
      if (this.model.getBoxTask(pos)) return;
      if (canPay(price)) controllers.events.unlockBox(this.activityId, pos);
    });
    this.addClickEvent(cell.rect, () => {
      if (!this.model.getBoxTask(pos)) return;
      this.place = pos;
      this.draw();
    });
  }

  private drawChosen(): void {
    const { ui, place } = this;
    const task = this.model.getBoxTask(place);
    const quality = qualityAt(place);
    const row = task && Mgr.cfg.row('SurpriseBoxTask', task.id);
    const parts: GObject[] = [
      ui.desLab,
      ui.desLab1,
      ui.rewardIcon,
      ui.rewardLab,
      ui.btn_finish,
      ui.btn_fresh,
      ui.btn_speed,
    ];
    for (const part of parts) part.visible = task !== undefined;
    ui.img_j.x = MARKS[place - 1] - ui.img_j.width / 2;
    if (!task || !quality || !row) return;
    showReward(this, { iconImg: ui.rewardIcon, countLab: ui.rewardLab }, quality.rewardItems[0]);
    this.showPrice(ui.btn_speed, quality.costItems[0]);
    ui.desLab1.text = clientText(quality.desId);
    ui.desLab.text = clientText(row.desId, HtmlUtil.getNumText(task.finishCount, task.count, true));
    ui.btn_finish.visible = task.isComplete;
    ui.btn_fresh.visible = ui.btn_speed.visible = !task.isComplete;
  }
}
