import type { goalItem, goalView } from '../../../../interface/activity/points';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';
import { CountBuyMediator } from '../../commerce/shops/countBuy';
import type { Shop } from '../../commerce/shops/shop';
import { PointPage } from './frame';

type Offer = Cfg<'GoalsExchange'>;

const BANNERS = ['bg_goal.png', 'bg_goal_2.png', 'bg_goal_3.png'];

/** What work in the garden brings in points is exchanged here. There are three of these events, each with its own look. */
export const goalsPage = (functionId: number, look: number) =>
  class extends PointPage<Bound<typeof goalView>> {
    protected readonly functionId = functionId;
    protected readonly banner = BANNERS[look];
    protected readonly told = ActivityCmd.GOALS_UPDATE;
    private offers!: ItemListRender<Offer>;

    protected override begin(activity: Cfg<'Activity'>): void {
      const { ui } = this;
      ui.look.selectedIndex = look;
      this.offers = this.list(ui.list, this.drawOffer);
      ui.titleLab.text = clientText(activity.actName);
      ui.desLab4.text = clientText(String(activity.param));
      super.begin(activity);
    }

    protected rowOf = (activityId: number) => Mgr.cfg.row('Goals', activityId);
    protected get packTime(): number {
      return Mgr.data.Activity.GoalTime;
    }
    protected ask = () => controllers.events.getGoalInfo(this.activityId);
    protected buyPack = () => controllers.events.goalGiftBuy(this.activityId);
    protected clearPack = () => controllers.events.goalGiftFresh(this.activityId);
    protected drawList = () =>
      this.offers.render(Mgr.cfg.rowsBy('GoalsExchange', 'activityId', this.activityId), false);

    private drawOffer(cell: Bound<typeof goalItem>, { indexId, costItems, rewardItems }: Offer): void {
      const [price] = costItems;
      const isEnough = this.points >= Number(price?.value ?? 0);
      showReward(this, { iconImg: cell.iconImg1, countLab: cell.countLab1 }, price);
      cell.countLab1.text = price ? HtmlUtil.getNumText(this.points, Number(price.value), true) : '';
      showReward(this, { iconImg: cell.iconImg2, countLab: cell.countLab2 }, rewardItems[0]);
      cell.btn_do.grayed = !isEnough;
      this.addClickEvent(cell.btn_do, () => {
        if (isEnough) Mgr.module.openModule(ModuleId.GoalExchangeModule, [this.activityId, indexId]);
      });
    }
  };

/** How often an offer of the goals is exchanged, opened with the activity and the offer. */
export class GoalExchangeMediator extends CountBuyMediator<Offer, readonly [activityId: number, indexId: number]> {
  protected readonly shop: Shop<Offer> = {
    sold: () => 0,
    buy: ({ activityId, indexId }, count) => controllers.events.goalExchange(activityId, indexId, count),
  };
  protected get offer(): Offer {
    return Mgr.cfg.row('GoalsExchange', this.openData[1])!;
  }
}
