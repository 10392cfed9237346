import type { dailyRechargeItem1, dailyRechargeItem2, dailyRechargeView } from '../../../../interface/activity';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { givenBy, rewardCount, rewardId, showReward, times } from '../../../widgets/rewards';
import { dailyRechargePlan, isPlain } from './plan';

type Row = Cfg<'DailyRecharge'>;
type PlainSlot = Bound<typeof dailyRechargeItem1>;
type FlowerSlot = Bound<typeof dailyRechargeItem2>;
type Slot = PlainSlot | FlowerSlot;

const SLOTS = 14;
/** The page of the recharge screen that it leads to. */
const DIAMONDS = 2;
const FIRST_FLOWER = 7;
const MARGIN = 40;

const rewardsOf = (row: Row) => givenBy(row, Mgr.data.Activity.DailyRecharge.isTaken(row.activityId, row.id));

/** A reward for each day on which the player has paid something. */
export class DailyRechargeMediator extends BaseRender<Bound<typeof dailyRechargeView>> {
  private rows: readonly Row[] = [];

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const activity = Mgr.way.firstActivity(dailyRechargePlan.functionId);
    if (!activity) {
      this.closeMe();
      return;
    }
    textureMgr.addPanelBg(ui.bgLoader, 'bg_dailyR.png');
    textureMgr.addGLoader(ui.wordLoader, Paths.getWordImg('chonzhi1'));
    this.rows = Mgr.cfg.rowsBy('DailyRecharge', 'activityId', activity.activityId).slice(0, SLOTS);
    this.addClickEvent(ui.btn_goto, () => {
      this.closeMe();
      Mgr.module.openModule(ModuleId.RechargeModule, DIAMONDS);
    });
    countDown(this, ui.timeLab, activity.endTime * 1000, TimeUtil.secondsToWordDHM, () => this.closeMe());
    this.listen(ActivityCmd.DAILY_RECHARGE_UPDATE, () => this.draw(activity.activityId));
    // What was paid for just before may only come now.
    this.listen(MainCmd.RECHARGE_UPDATE, () => controllers.events.getDailyRecharge(activity.activityId));
    // Until the answer comes, the login has told of it.
    this.draw(activity.activityId);
    controllers.events.getDailyRecharge(activity.activityId);
  }

  private get slots(): Slot[] {
    return Array.from({ length: SLOTS }, (_, i) => this.ui[`item${i}` as 'item0']);
  }

  private draw(activityId: number): void {
    const { ui, textureMgr } = this;
    const { DailyRecharge } = Mgr.data.Activity;
    const best = this.rows.at(-1);
    if (best) renderLoader(textureMgr, ui.flowerLoader, rewardId(rewardsOf(best)[0]));
    for (const [i, slot] of this.slots.entries()) {
      const row = this.rows[i];
      slot.visible = !!row;
      if (row) this.drawSlot(slot, row);
    }
    ui.desLab.text = clientText(
      Words.rechargedDaysAndSum,
      DailyRecharge.day(activityId),
      DailyRecharge.money(activityId),
    );
    ui.desBg.width = ui.desLab.textWidth + MARGIN;
  }

  private drawSlot(slot: Slot, row: Row): void {
    const { DailyRecharge } = Mgr.data.Activity;
    const { activityId, id, day, rewardItems, flowerId } = row;
    const rewards = rewardsOf(row);
    const words = clientText(Words.dayNumber, day);
    if ('dayLab' in slot) slot.dayLab.text = words;
    else {
      slot.dayLabP.text = words;
      slot.dayLabR.text = words;
      slot.color.selectedIndex = day === FIRST_FLOWER ? 0 : 1;
    }
    const isFlower = !isPlain(row) && rewards === rewardItems;
    const shown = isFlower ? DailyRecharge.selectId(activityId, id) || flowerId : rewardId(rewards[0]);
    const { iconLoader, countLab } = slot;
    if ('qualityImg' in slot) showReward(this, { iconLoader, qualityImg: slot.qualityImg, countLab }, rewards[0]);
    else {
      renderLoader(this.textureMgr, iconLoader, shown, false);
      countLab.text = isFlower ? '' : times(rewardCount(rewards[0]));
    }

    const isTaken = DailyRecharge.isTaken(activityId, id);
    const canTake = DailyRecharge.canTake(row);
    slot.isGetted.selectedIndex = isTaken ? 1 : 0;
    this.textureMgr.addGLoader(slot.img_get, Paths.getWordImg('word_ylq'));
    slot.img_lock.visible = !canTake;
    slot.btn_do.visible = canTake;
    this.removeTip(slot);
    if (!isTaken && !canTake) this.addHint(slot, Mgr.cfg.getItemName(shown));
    this.addClickEvent(slot, () => canTake && controllers.events.getDailyRechargeReward(activityId, id), false);
  }
}
