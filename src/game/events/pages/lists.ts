import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { RechargePage } from '../../../core/session/records/kinds';
import { ActivityCmd, CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GList } from '../../../engine/toolkit/list';
import type { GObject } from '../../../engine/toolkit/object';
import { type ClaimRow, claimOf, drawClaim } from '../../../widgets/claims';
import type { GoodsCell } from '../../../widgets/goods';
import { type RankRow, rankList } from '../../../widgets/ranks';
import { partOf } from '../../../widgets/rewards';
import { taskList } from '../../../widgets/tasks';
import { sellExchanges, sellGifts } from '../../commerce/shops/eventShops';
import { EventPage } from './eventPage';

// The pages that most events have. A screen of an event is a class from one of these, made with its function:
//
//   screen(ModuleId.SpringShopModule, 'springShopView', exchangePage(F.SPRING))
//
// Each fills the `list` of its component, whose rows have the usual names (see interface/kit/rewards.ts). What else a page
// shows is filled by `dress`. Words that never change stand in the component.

/** A page with a list of such rows. */
type ListOf<Row> = GComponent & { list: GList<Row & GObject> };
export type Dress<UI> = (page: EventPage<any>, ui: UI, activity: Cfg<'Activity'>) => void;

/** A page that has one list. */
const listPage = <View extends GComponent, More>(functionId: number, fill: Dress<View>, dress?: Dress<More>) =>
  class extends EventPage<View & NoInfer<More>> {
    protected readonly functionId = functionId;
    protected begin(activity: Cfg<'Activity'>): void {
      dress?.(this, this.ui, activity);
      fill(this, this.ui, activity);
    }
  };

/** What the event sells for money. */
export const giftPage = <More>(functionId: number, page: RechargePage, dress?: Dress<More>) =>
  listPage(
    functionId,
    (screen, { list }: ListOf<GoodsCell>, { activityId }) => sellGifts(screen, list, activityId, page),
    dress,
  );

/** What it exchanges for its own things. */
export const exchangePage = <More>(functionId: number, dress?: Dress<More>) =>
  listPage(
    functionId,
    (screen, { list }: ListOf<GoodsCell>, { activityId }) => sellExchanges(screen, list, activityId),
    dress,
  );

export const taskPage = <More>(functionId: number, dress?: Dress<More>) =>
  listPage(
    functionId,
    (screen, { list }: ListOf<ClaimRow>, { activityId }) => {
      const tasks = taskList(
        screen,
        list,
        // None of them leads to where it is done.
        (id) => ({ ...Mgr.cfg.row('Task', id)!, wayId: 0 }),
        ({ id }) => controllers.main.getTaskReward(activityId, id),
      );
      const draw = () => tasks.show(Mgr.task.getTasks(activityId));
      screen.listen(MainCmd.TASK_UPDATE, draw);
      draw();
      controllers.main.getTaskInfo(activityId);
    },
    dress,
  );

/**
 * Rewards for the money that was spent meanwhile. `moneyLab`, or else `desLab`, tells how much that is. A page can `lay`
 * out the words of its rows itself.
 */
export const spendingPage = <More, Row extends ClaimRow = ClaimRow>(
  functionId: number,
  dress?: Dress<More>,
  lay?: (row: Row, step: Cfg<'Cumulative'>) => void,
) =>
  listPage(
    functionId,
    (screen, ui: ListOf<Row>, { activityId }) => {
      const { Spending } = Mgr.data.Main;
      // A page that has a `countLab` lays out the amount itself.
      const total = 'countLab' in ui ? undefined : partOf<GObject>(ui, 'moneyLab', 'desLab');
      const spent = () => Spending.activityMoney(activityId);
      const isTaken = ({ id }: Cfg<'Cumulative'>) => Spending.activityReward(activityId, id);
      const steps = screen.list(ui.list, (row: Row & GObject, step: Cfg<'Cumulative'>) => {
        drawClaim(screen, row, {
          words: clientText(Words.rechargeGoal),
          progress: HtmlUtil.getNumText(spent(), step.num),
          rewards: step.rewardItems,
          claim: claimOf(spent() >= step.num, isTaken(step)),
          take: () => controllers.offers.getActivityReward?.(activityId, step.id),
          refuse: () => Msg.promptText(Words.rechargeTooLow),
        });
        lay?.(row, step);
      });
      const draw = () => {
        if (total) total.text = `${clientText(Words.rechargeTotal)}${Math.round(spent())}`;
        const rows = Mgr.cfg.rowsBy('Cumulative', 'activityId', activityId);
        steps.render(rows.toSorted((a, b) => Number(isTaken(a)) - Number(isTaken(b))));
      };
      screen.listen(CommonActivityCmd.ACTIVITY_MONEY_UPDATE, draw);
      draw();
      controllers.offers.getActivityMoneyInfo?.(activityId);
    },
    dress,
  );

/** Who has gained most. `myInfo` is the player's own row, and `btn_info` leads to what each place is rewarded with. */
export const rankPage = <More>(functionId: number, dress?: Dress<More>) =>
  listPage(
    functionId,
    (screen, ui: ListOf<RankRow> & { myInfo?: RankRow & GObject; btn_info?: GObject }, activity) => {
      const { activityId } = activity;
      const { Activity } = Mgr.data;
      const ranks = rankList(screen, ui.list, ui.myInfo);
      const draw = () => ranks.show(Activity.getRank(activityId), Activity.pointAll(activityId));
      if (ui.btn_info) {
        screen.addClickEvent(ui.btn_info, () => void Mgr.module.openModule(ModuleId.RankRewardModule, activity));
      }
      if (ui.myInfo) screen.showWith(ActivityCmd.RANK_ACTIVITY_UPDATE, ui.myInfo);
      screen.listen(ActivityCmd.RANK_ACTIVITY_UPDATE, draw);
      draw();
      controllers.events.getRankActivity?.(activityId);
    },
    dress,
  );
