import type { sevenDayView } from '../../../../interface/sevenday';
import { ActAndFunType } from '../../../core/config/ids';
import { reportEvent } from '../../../core/platform/reports';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { closeAt } from '../../../widgets/closeAt';
import { Tabs } from '../../../widgets/tabs';
import { DayRewards } from './dayRewards';
import { DayTargets } from './dayTargets';

/** The screen can be opened with the page that shows first. */
export const Page = { targets: 0, days: 1 } as const;

/** A new player's first week: targets for each day, and a reward for every day that comes. */
export class SevenDayMediator extends BaseRender<Bound<typeof sevenDayView>, number | undefined> {
  private tabs!: Tabs;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const week = Mgr.way.firstActivity(ActAndFunType.Seven_Day_Task);
    // The second day's flower leads here also when it is over.
    if (week) closeAt(this, week.endTime * 1000);
    const targets = new DayTargets(this);
    const days = new DayRewards(this);
    const hasTarget = () => isRed(RedPointType.SEVENDAY_TASK);
    const show = (page: number) => (page === Page.days ? days : targets).open();
    this.tabs = new Tabs(this, [ui.tab_1, ui.tab_2], show, [
      [ui.redPoint1, hasTarget],
      [ui.redPoint2, () => Mgr.data.CommonActivity.SevenDay.hasReward],
    ]);
    this.listen(MainCmd.TASK_UPDATE, () => {
      targets.update();
      this.tabs.showDots();
    });
    this.listen(CommonActivityCmd.SEVEN_DAY_UPDATE, () => {
      days.draw();
      this.tabs.showDots();
    });
    // Another day may have begun.
    this.listen(MainCmd.UPDATE_ACTIVITY, () => this.tabs.select(this.tabs.page));
    reportEvent('Activity', { newbie_activity_click: ActAndFunType.Seven_Day_Task });
    this.tabs.select(this.openData === Page.days ? Page.days : Page.targets);
  }
}
