import type { fg_item1, flowerGodView } from '../../../../interface/flowergod';
import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Ease } from '../../../engine/display/ease';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { countDown } from '../../../widgets/countDown';
import { renderPbAndSlider, turnsPage } from '../../../widgets/render/fit';
import { renderDFlower } from '../../../widgets/render/flowers';
import { EventPage } from '../pages/eventPage';
import { FOOD, flowerGodPlan, POINT } from './plan';
import { god, isDue, percent, percentWords } from './states';

/** How a flower stands in an event. */
const IN_EVENT = 4;

/** The names of what her page leads to are pictures. */
const DOORS = {
  btn_reward: 'txt_jiangli',
  btn_task: 'txt_renwu',
  btn_shop: 'txt_shangdian',
  btn_rank: 'txt_paihang',
  btn_gift: 'txt_tongfu',
  btn_daily: 'txt_luoluodingdang',
  btn_flower: 'txt_xianhuayulang',
} as const;

/** How far she is stretched, how high her hands are then, and how long it takes (ms). */
const THANKS = [
  [1.07, 20, 260],
  [0.96, -12, 240],
  [1.04, 12, 220],
  [1, 0, 260],
] as const;

/** The flower god among her people: how far all are, what one can bring her, and the way to everything else. */
export class FlowerGodMediator extends EventPage<Bound<typeof flowerGodView>> {
  protected readonly functionId = flowerGodPlan.functionId;
  protected override readonly staysOpen = true;
  private isOpen = false;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'fg_bg2.jpg');
    this.showFlower();
    this.showFoods(false);
    turnsPage(ui.item1);
    this.addClickEvent(ui.btn_do, () => this.showFoods(!this.isOpen));
    for (const [i, slot] of this.slots.entries()) {
      slot.desLab.text = `+${Mgr.cfg.getFGExp(FOOD[i])}`;
      this.addClickEvent(slot, () => this.feed(FOOD[i]));
    }
    this.addDoors();
    this.addHint(ui.countRect, clientText(Words.goddessBlessing));

    this.listen(ActivityCmd.FLOWER_GOD_INFO, () => {
      this.showValues();
      this.showDots();
    });
    const { FLOWER_GOD_UPDATE, FLOWER_GOD_REWARD_UPDATE, FLOWER_GOD_TASK_UPDATE, ACTIVITY_GET_UPDATE } = ActivityCmd;
    const { AMOUNT_UPDATE, REDPOINT_FLOWERGOD } = MainCmd;
    const changes = [FLOWER_GOD_UPDATE, FLOWER_GOD_REWARD_UPDATE, FLOWER_GOD_TASK_UPDATE];
    for (const told of [...changes, AMOUNT_UPDATE]) this.listen(told, this.showValues);
    for (const told of [REDPOINT_FLOWERGOD, ACTIVITY_GET_UPDATE]) this.listen(told, this.showDots);
    this.listen(FLOWER_GOD_UPDATE, this.thank);
    this.onRelease(() => [ui.god, ui.aniShow].forEach(TweenUtil.clearTarget));
    this.listen(MainCmd.UPDATE_ASSETS, this.compare);
    this.follow(activity);
  }

  /** The page stays when the feast is over, and goes on with the next one. */
  private follow(activity: Cfg<'Activity'>): void {
    this.activity = activity;
    controllers.events.getFlowerGodInfo(activity.activityId);
    countDown(this, this.ui.timeLab, activity.endTime * 1000, TimeUtil.secondsToWordDHM, () => {
      Mgr.way.updateActivity();
      const next = Mgr.way.firstActivity(this.functionId);
      if (next && next.activityId !== activity.activityId) this.follow(next);
    });
  }

  /** Things are there that nothing was told of: an answer was lost with the line. */
  private compare(): void {
    if (Mgr.data.getItemCount(POINT) === god().point || this.hasEnded) this.showValues();
    else controllers.events.getFlowerGodInfo(this.activityId);
  }

  private get slots(): Bound<typeof fg_item1>[] {
    const { item1, item2, item3, item4 } = this.ui;
    return [item1, item2, item3, item4];
  }

  private showFlower(): void {
    const { aniShow } = this.ui;
    const { d_flower = 0, flowerX = 0, flowerY = 0, scaleX = 1, scaleY = 1 } = Config.FlowerGod ?? {};
    if (d_flower) renderDFlower(this, aniShow, d_flower, IN_EVENT);
    aniShow.setXY(flowerX, flowerY);
    aniShow.setScale(scaleX, scaleY);
  }

  /** She rises with the flower in her hands, and bows; light and blossoms come from behind her. */
  private thank(): void {
    playBurst(this, this.ui.blessing, 'flowergod_bless');
    const { god, aniShow } = this.ui;
    const { flowerY = 0 } = Config.FlowerGod ?? {};
    TweenUtil.clearTarget(god);
    TweenUtil.clearTarget(aniShow);
    const [way, hands] = [TweenUtil.get(god), TweenUtil.get(aniShow)];
    for (const [stretch, lift, ms] of THANKS) {
      way.to({ scaleX: 2 - stretch, scaleY: stretch }, ms, Ease.sineInOut);
      hands.to({ y: flowerY - lift }, ms, Ease.sineInOut);
    }
  }

  private addDoors(): void {
    const { ui } = this;
    for (const [button, words] of Object.entries(DOORS) as [keyof typeof DOORS, string][])
      this.textureMgr.addGLoader(ui[button].nameLoader, Paths.getWordImg(words));
    const { isOpenTask = 0, showFlowers = [] } = Config.FlowerGod ?? {};
    ui.btn_daily.visible = isOpenTask === 1;
    ui.btn_flower.visible = showFlowers.length > 0;
    const { module } = Mgr;
    this.addClickEvent(ui.btn_make, module.opener(ModuleId.FlowerGodTimesModule));
    this.addClickEvent(ui.btn_daily, module.opener(ModuleId.FlowerGodDailyModule));
    this.addClickEvent(ui.btn_flower, module.opener(ModuleId.ShowFlowerModule, showFlowers.map(Number)));
    for (const [button, id] of [
      [ui.btn_reward, ModuleId.FlowerGodRewardModule],
      [ui.btn_task, ModuleId.FlowerGodTaskModule],
      [ui.btn_shop, ModuleId.FlowerGodShopModule],
      [ui.btn_rank, ModuleId.FlowerGodRankModule],
      [ui.btn_gift, ModuleId.FlowerGodRewardAllModule],
    ] as const)
      this.addClickEvent(button, module.opener(id));
  }

  private showFoods(isOpen: boolean): void {
    this.isOpen = isOpen;
    this.ui.showList.selectedIndex = isOpen ? 1 : 0;
  }

  private feed(itemId: number): void {
    if (this.hasEnded) Msg.promptText(Words.eventIsOver);
    else if (Mgr.data.getItemCount(itemId) > 0)
      Mgr.module.openModule(ModuleId.FlowerGodUseModule, [this.activity, itemId]);
    else Msg.promptText(Words.noSuchOffering);
  }

  private showValues(): void {
    const { ui } = this;
    const most = Config.FlowerGod?.criticalStrikeNum ?? 0;
    renderPbAndSlider(ui.pb, percent(), true);
    ui.valueLab.text = percentWords() + (PlatformConfig.isOpenGM ? `(${god().allPoint})` : '');
    ui.btn_make.countLab.text = `${most - god().strikes}/${most}`;
    const counts = FOOD.map((id) => Mgr.data.getItemCount(id));
    for (const [i, slot] of this.slots.entries()) slot.countLab.text = String(counts[i]);
    ui.redPoint.visible = counts.some((count) => count > 0);
    ui.countLab.text = String(god().point);
  }

  private showDots(): void {
    const { btn_gift, btn_reward, btn_task } = this.ui;
    const { Activity } = Mgr.data;
    const { activityId } = this;
    btn_gift.redPoint.visible = Mgr.cfg.rows('FlowerGodGift').some(isDue);
    btn_reward.redPoint.visible = Mgr.cfg
      .rowsBy('ActivityProgressReward', 'activityId', activityId)
      .some(({ num, indexId }) => num <= god().point && !Activity.isTaken(activityId, indexId));
    btn_task.redPoint.visible = isRed(RedPointType.FG_TASK);
  }
}
