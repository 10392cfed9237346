import type { dBLoginView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { controllers } from '../../../core/session/controller/controllers';
import { eventDay } from '../../../core/session/events/eventDay';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import { BoxBar } from '../../../widgets/boxBar';
import { showRewards } from '../../../widgets/rewards';
import { boxStep } from '../boxStep';
import { EventPage } from '../pages/eventPage';
import { Counted, dragonBoatPlan } from './plan';
import { rungsOf } from './rungs';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15] as const;
const Show = { ahead: 0, open: 1, signed: 2 } as const;

/** Each day has a reward. One that was missed can be signed late, for more every time. */
export class DragonBoatLoginMediator extends EventPage<Bound<typeof dBLoginView>> {
  protected readonly functionId = dragonBoatPlan.functionId;
  override readonly isDaily = true;
  private days: readonly Cfg<'ActivitySignIn'>[] = [];
  private boxes!: BoxBar;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui } = this;
    this.days = Mgr.cfg.rowsBy('ActivitySignIn', 'activityId', activityId);
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_db2.png');
    this.boxes = new BoxBar(
      this,
      ui,
      [ui.box0, ui.box1, ui.box2, ui.box3],
      rungsOf(activityId, Counted.days).map(boxStep),
      Words.signInDaysNeeded,
    );
    for (const slot of SLOTS) this.addClickEvent(ui[`item${slot}`], () => this.sign(this.days[slot - 1]));
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, () => this.boxes.show());
    this.listen(ActivityCmd.ACTIVITY_LOGIN_UPDATE, this.draw);
    this.listen(ActivityCmd.DRAGON_BOAT_INFO, this.draw);
    this.draw();
  }

  /** A tap may come after midnight, on what was drawn before. */
  private get today(): number {
    return eventDay(1000 * this.activity.startTime, serverTime());
  }

  private isSigned({ indexId }: Cfg<'ActivitySignIn'>): boolean {
    return Mgr.data.Activity.isLogin(this.activityId, indexId);
  }

  private draw(): void {
    this.boxes.show(Mgr.data.Activity.loginCount(this.activityId));
    for (const slot of SLOTS) {
      const cell = this.ui[`item${slot}`];
      const row = this.days[slot - 1];
      cell.visible = !!row;
      if (!row) continue;
      const isDue = row.day <= this.today;
      this.textureMgr.addGLoader(cell.iconLoader, Paths.getHappyGame(`db_${row.day}`, 'png'));
      showRewards(this, cell, row.rewardItems);
      cell.boat.visible = row.day === this.today && !this.isSigned(row);
      cell.loginLab.text = row.day < this.today ? clientText(Words.signInLate) : '';
      cell.show.selectedIndex = this.isSigned(row) ? Show.signed : isDue ? Show.open : Show.ahead;
    }
  }

  /** What a missed day costs. One that is being signed right now raises the price already. */
  private latePrice({ itemNum }: Cfg<'ActivitySignInOther'>): number {
    const isLate = (id: number) => this.days.some(({ indexId, day }) => indexId === id && day < this.today);
    const underway = Busy.sent('C_ACTIVITY_SIGN_IN').filter(({ indexId }) => isLate(indexId)).length;
    return itemNum[Mgr.data.Activity.reLoginCount(this.activityId) + underway] ?? itemNum.at(-1) ?? 0;
  }

  private sign(row: Cfg<'ActivitySignIn'> | undefined): void {
    if (!row || this.isSigned(row) || row.day > this.today) return;
    const { activityId } = this;
    const sign = () => controllers.events.activityLogin(activityId, row.indexId);
    const late = Mgr.cfg.row('ActivitySignInOther', activityId);
    if (row.day === this.today) sign();
    // What it costs depends on the days that were signed late before.
    else if (late && Mgr.data.Activity.DragonBoat.isKnown) {
      const { itemId } = late;
      const price = this.latePrice(late);
      CoreFunction.alert({
        content: clientText(Words.askSignInLate, `${price}${Mgr.cfg.getItemName(itemId)}`),
        okFunc: () => Mgr.data.isEnough({ entityID: itemId, value: price }, true) && sign(),
      });
    }
  }
}
