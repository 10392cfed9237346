import type { bigMonthCardTaskItem, bigMonthCardView } from '../../../../interface/bigmonthcard';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { reportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { Claim, claimOf } from '../../../widgets/claims';
import { countDown } from '../../../widgets/countDown';
import { turnLight } from '../../../widgets/lights';
import { coverWindow } from '../../../widgets/render/fit';
import { showReward, showRewards } from '../../../widgets/rewards';
import { type Dot, Tabs } from '../../../widgets/tabs';
import { PosType } from '../../hud/rewards/flights';
import { CardLadder } from './cardLadder';
import { flowerTiers, isTaken, seniorReward, type Tier, tiersOf } from './monthCards';
import { Track } from './tracks';

const Page = { rewards: 0, tasks: 1 } as const;
/** What the screen of the card's points sells here. */
const GARDEN_POINTS = 1;
/** Points fly to where they are counted. */
const COUNTER = { x: 290, y: 378 };

/** The month card of the garden: its tiers, and the tasks that bring its points. */
export class BigMonthCardMediator extends BaseRender<Bound<typeof bigMonthCardView>> {
  private activity: Cfg<'Activity'> | undefined;
  private ladder!: CardLadder;
  private final: Tier | undefined;
  private tasks!: ItemListRender<TaskInfo>;
  private effect: BaseAnimation | null = null;
  private hasAsked = { rewards: false, tasks: false };
  private isShown = false;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.activity = Mgr.way.firstActivity(ActAndFunType.Big_MonthCard);
    if (!this.activity) {
      this.closeMe();
      return;
    }
    const { activityId } = this.activity;
    coverWindow(ui.rect, ui);
    Mgr.ani.setPosition(PosType.BMC, COUNTER.x + (StageUtil.stageWidth - ui.width) / 2, COUNTER.y);
    this.showPictures();
    this.final = tiersOf(activityId).at(-1);
    this.ladder = new CardLadder(this, ui.rewardList, activityId, this.sell, true);
    this.tasks = this.list(ui.taskList, this.drawTask);
    this.hasAsked = { rewards: false, tasks: false };
    this.isShown = false;

    this.addClickEvent(ui.btn_buy, this.sell);
    this.addClickEvent(ui.btn_exp, () => Mgr.module.openModule(ModuleId.BigMonthCardExpModule, GARDEN_POINTS));
    const flowers = flowerTiers(activityId);
    ui.btn_flower.visible = flowers.length > 0;
    this.addClickEvent(ui.btn_flower, () => Mgr.module.openModule(ModuleId.BigMonthCardFlowerModule, flowers));
    this.addClickEvent(ui.getRect, () => this.final && this.ladder.take(Track.senior, this.final), false);
    this.tellMidnight();

    const rewardDot: Dot = [ui.redPoint1, () => isRed(RedPointType.BMC_REWARD)];
    const tabs = new Tabs(this, [ui.tab1, ui.tab2], (page) => this.showPage(page, activityId), [rewardDot, null]);
    this.showWith(CommonActivityCmd.BIG_MONTH_CARD_UPDATE, ui.ylqImg, ui.img_light);
    this.listen(CommonActivityCmd.BIG_MONTH_CARD_UPDATE, () => {
      this.showRewards();
      tabs.showDots();
    });
    this.listen(MainCmd.TASK_UPDATE, () => this.tasks.render(Mgr.task.getTasks(activityId)));
    tabs.select(Page.rewards);
    reportEvent('Activity', { daily_activity_click: ActAndFunType.Big_MonthCard });
  }

  override sleep(): void {
    this.effect?.recover();
    this.effect = null;
    super.sleep();
  }

  /** The tasks begin anew each day. */
  private tellMidnight(): void {
    const words = (seconds: number) => clientText(Words.refreshesIn, TimeUtil.secondsToHMS(seconds));
    countDown(this, this.ui.taskDes, TimeUtil.dayZeroTime(0), words, () => this.tellMidnight());
  }

  private readonly sell = () => void Mgr.module.openModule(ModuleId.BigMonthCardBuyModule);

  private showPictures(): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.topLoader, 'bg_bmc.png');
    for (const [loader, words] of [
      [ui.img_buy, 'bmc_buy_desc'],
      [ui.img_normal, 'bmc_normal'],
      [ui.img_high, 'bmc_high'],
      [ui.img_final, 'bmc_get'],
      [ui.btn_buy.nameLoader, 'bmc_buy'],
    ] as const) {
      textureMgr.addGLoader(loader, Paths.getWordImg(words));
    }
    this.effect = ui.buyLoader.addSprite(BaseAnimation.create('skel'));
    this.effect.play('animation', -1);
    this.effect.load('xianhuaheyue');
  }

  private showPage(page: number, activityId: number): void {
    this.ui.status.selectedIndex = page;
    if (page === Page.tasks) {
      if (!this.hasAsked.tasks) controllers.main.getTaskInfo(activityId);
      this.hasAsked.tasks = true;
    } else if (this.hasAsked.rewards) this.showRewards();
    else {
      this.hasAsked.rewards = true;
      controllers.offers.getBMCInfo(activityId);
    }
  }

  private showRewards(): void {
    const { ui, ladder, activity } = this;
    if (!activity) return;
    ui.levelLab.text = String(ladder.points);
    ui.btn_exp.visible = ladder.needsPoints;
    if (this.final) this.showFinal(this.final);
    ladder.show(!this.isShown);
    if (this.isShown) return;
    this.isShown = true;
    const end = Mgr.data.CommonActivity.BigMonthCard.getEndTime(activity.activityId) || activity.endTime * 1000;
    countDown(this, ui.timeLab, end, TimeUtil.secondsToWordDHM, () => {
      this.closeMe();
      Mgr.way.updateActivity();
    });
  }

  /** The highest tier stands by itself, and has a reward only for the owner of the card. */
  private showFinal(tier: Tier): void {
    const { ui, ladder } = this;
    const isReached = ladder.points >= tier.target;
    const points = HtmlUtil.getColorText(ladder.points, isReached ? TextColor.Green : TextColor.Red);
    ui.desLab.text = clientText(Words.pointsTarget, `${points}/${tier.target}`);
    const claim = claimOf(isReached && ladder.isOwned, isReached && isTaken(tier, Track.senior));
    ui.ylqImg.visible = claim === Claim.taken;
    ui.img_light.visible = claim === Claim.ready;
    turnLight(this, ui.img_light);
    const { iconImg, countLab } = ui;
    const reward = seniorReward(tier);
    showReward(this, { iconImg, countLab }, reward[0]);
    countLab.visible = reward !== tier.seniorReward;
  }

  private drawTask(
    cell: Bound<typeof bigMonthCardTaskItem>,
    { id, count, finishCount, isComplete, isFinish }: TaskInfo,
  ) {
    const row = Mgr.cfg.row('ContractTask', id);
    if (!row) return;
    this.textureMgr.addGLoader(cell.iconLoader, Paths.getTaskIcon(row.iconId));
    cell.nameLab.text = clientText(row.nameId);
    cell.desLab.text = clientText(row.desId, count);
    cell.desLab1.text = `${clientText(Words.rewards)}:`;
    cell.countLab.text = HtmlUtil.getNumText(finishCount, count, true);
    showRewards(this, cell, row.rewardItems);
    cell.countBox.visible = !isFinish;
    cell.ylqImg.visible = isFinish;
    cell.btn_go.visible = !isFinish && !isComplete;
    this.addClickEvent(cell.btn_go, () => {
      if (row.wayId <= 0) return;
      Mgr.way.goto(row.wayId);
      this.closeMe();
    });
  }
}
