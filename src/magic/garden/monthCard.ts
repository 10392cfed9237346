/*
 * Runs the month card's page on the magic garden's screen: a ladder of tiers, each with a common
 * and a senior reward, and a list of tasks. The constructor sets up lists and buttons once, show
 * requests the data on the first visit, and the two update methods redraw. Points, ownership and
 * taken rewards are read from the session whenever they are needed and not kept here, so a redraw
 * can't show an old copy. A click on a reward runs through the checks in take before a request
 * goes out.
 */
import type { magicItem5, magicItem6, magicTaskItem } from '../../../interface/magic';
import type { Cfg } from '../../config/tables';
import type { CfgItem } from '../../config/tables/cells';
import { clientText } from '../../framework/text/clientTexts';
import { HtmlUtil } from '../../framework/text/htmlUtil';
import { TimeUtil } from '../../framework/time/timeUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { claimOf, showClaim } from '../../hud/widgets/claims';
import { countDown } from '../../hud/widgets/countDown';
import { showReward } from '../../hud/widgets/rewards';
import { Msg } from '../../platform/prompt/msg';
import { Mgr } from '../../session/locator/mgr';
import type { TaskInfo } from '../../session/records/taskInfo';
import type { Bound } from '../../toolkit/bound';
import type { ItemListRender } from '../../ui/list/itemListRender';
import { ModuleId } from '../../ui/screen/moduleId';
import { cardRequests, tiersOf } from '../card';
import type { MagicMediator } from './magicGarden';

type Tier = Cfg<'ContractReward'>;
type RewardCell = Bound<typeof magicItem5>;

/**
 * These numbers go into the reward request and into the lookup of taken rewards, so changing one
 * changes what is claimed, not just a label.
 */
const Track = { common: 1, senior: 2 } as const;
/** What the screen of the card's points sells here. */
const MAGIC_POINTS = 2;

/** The rewards of the month card, and the tasks that bring its points. */
export class MonthCard {
  private readonly tiers: Tier[];
  private readonly ladder: ItemListRender<Tier>;
  private readonly tasks: ItemListRender<TaskInfo>;
  private hasAsked = false;

  constructor(
    private readonly screen: MagicMediator,
    private readonly activity: Cfg<'Activity'>,
  ) {
    const { ui } = screen;
    // The tiers are read once; what changes about them, such as being reached or taken, is worked
    // out while drawing.
    this.tiers = tiersOf(activity.activityId);
    this.ladder = screen.list(ui.list4, (cell: Bound<typeof magicItem6>, tier: Tier) => this.drawTier(cell, tier));
    this.tasks = screen.list(ui.list5, (cell: Bound<typeof magicTaskItem>, task: TaskInfo) =>
      this.drawTask(cell, task),
    );
    // offerCard reads this.activity, so the card itself is passed as the receiver in place of the
    // screen.
    screen.addClickEvent(ui.btn_unlock, this.offerCard, true, this);
    screen.addClickEvent(ui.btn_add, () => Mgr.module.openModule(ModuleId.BigMonthCardExpModule, MAGIC_POINTS));
    countDown(screen, ui.timeLab, activity.endTime * 1000, TimeUtil.SecondsToWordDHM);
  }

  /** The page was chosen. */
  show(): void {
    // The page can be chosen many times, but the requests go out once in the life of this object.
    // Later changes are drawn by the update methods.
    if (this.hasAsked) return;
    this.hasAsked = true;
    // The controller and the method may both be absent by their types; the call is then skipped
    // and the tasks are still requested.
    cardRequests()?.GetBMCInfo?.(this.activity.activityId);
    this.screen.controller.GetTaskInfo(this.activity.activityId);
  }

  onCardUpdate(): void {
    const { ui } = this.screen;
    ui.countLab3.text = String(this.points);
    ui.btn_unlock.visible = !this.isOwned;
    // Points and ownership affect the locks and claims of all tiers, so the whole ladder is drawn
    // again.
    this.ladder.render(this.tiers);
  }

  onTaskUpdate(): void {
    this.tasks.render(Mgr.task.GetTasks(this.activity.activityId));
  }

  private get data() {
    return Mgr.data.CommonActivity.BigMonthCard;
  }

  private get points(): number {
    return this.data.GetPoint(this.activity.activityId);
  }

  private get isOwned(): boolean {
    return this.data.GetState(this.activity.activityId);
  }

  private isTaken(track: number, tier: Tier): boolean {
    return this.data.IsGettedReward(this.activity.activityId, track, tier.id);
  }

  private drawTier(cell: Bound<typeof magicItem6>, tier: Tier): void {
    const isReached = this.points >= tier.target;
    // A replacement is considered only while the senior reward is untaken; once taken, the tier
    // shows its seniorReward again.
    const isReplaced = !this.isTaken(Track.senior, tier) && CommonUtil.IsReplace(tier.seniorReward);
    cell.levelLab.text = String(tier.target);
    CommonUtil.renderLoader(this.screen.textureMgr, cell.iconLoader, tier.itemId, false);
    // The last tier has no lock picture even when it is out of reach. It is recognised by
    // identity, which works because the ladder is rendered from this same array.
    cell.lockImg.visible = !isReached && tier !== this.tiers.at(-1);
    this.drawReward(cell.reward1, Track.common, tier, tier.commonReward);
    this.drawReward(cell.reward2, Track.senior, tier, isReplaced ? tier.replaceRewards : tier.seniorReward);
  }

  /**
   * Only the first reward of the list is unpacked and shown.
   */
  private drawReward(cell: RewardCell, track: number, tier: Tier, [reward]: readonly CfgItem[]): void {
    const { screen } = this;
    const isFree = track === Track.common || this.isOwned;
    const isReached = this.points >= tier.target;
    cell.lock.selectedIndex = isFree ? 1 : 0;
    // Points alone don't open a senior reward: with 120 points, a target of 100 and no card, the
    // first argument is false.
    showClaim(screen, cell, claimOf(isReached && isFree, isReached && this.isTaken(track, tier)));
    showReward(screen, cell, reward);
    screen.addClickEvent(cell, () => this.take(track, tier), false);
  }

  private take(track: number, tier: Tier): void {
    // The order decides which answer a click gets. Without the card, a senior reward leads to the
    // card's offer even if points are short too; next come missing points, then a reward already
    // taken. Only a click that passes all three sends the request.
    if (track === Track.senior && !this.isOwned) this.offerCard();
    else if (this.points < tier.target) Msg.prompLang('CN_103');
    else if (this.isTaken(track, tier)) Msg.prompLang('CN_140');
    else cardRequests()?.GetBMCReward?.(this.activity.activityId, track, tier.id);
  }

  private offerCard(): void {
    Mgr.module.openModule(ModuleId.MagicUnlockModule, this.activity);
  }

  private drawTask(cell: Bound<typeof magicTaskItem>, { Id, FinishCount, Count }: TaskInfo): void {
    const row = Mgr.cfg.getBigMonthCardTaskCfg(Id);
    if (!row) return;
    cell.desLab.text = clientText(row.desId, HtmlUtil.getNumText(FinishCount, Count));
    const { iconLoader, countLab } = cell;
    // showReward is handed just the picture and the count label, so the row's description stays
    // out of its reach.
    showReward(this.screen, { iconLoader, countLab }, row.rewardItems[0]);
  }
}
