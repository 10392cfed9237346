import type { ItemInfo } from '../../../core/config/itemInfo';
import { SinglonUtil } from '../../../core/framework/pools/singleton';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { payWatch } from '../payWatch';
import { Flights } from './flights';
import { RewardPopups } from './rewardPopups';
import { TaskBanner } from './taskBanner';

export { PosType } from './flights';

/** Shows what the player gains. Whoever calls has added it to the player's things already. */
export class AniMgr extends Flights {
  private readonly banner = new TaskBanner();
  private readonly popups = new RewardPopups();

  static get me(): AniMgr {
    return SinglonUtil.getSinglon(AniMgr);
  }

  startup(): void {}

  /** `landed` is called once, when the first item has arrived. */
  ShowItemsGet(
    items: readonly ItemInfo[] | null | undefined,
    delay = 0,
    startX = 0,
    startY = 0,
    landed?: () => void,
  ): void {
    for (const [i, { Id, Count }] of (items ?? []).entries()) {
      this.ShowItemGet(Id, Count, delay, startX, startY, undefined, undefined, i === 0 ? landed : undefined);
    }
  }

  AddTask(task: TaskInfo): void {
    this.banner.AddTask(task);
  }

  ShowAlert(items: readonly ItemInfo[] | null | undefined, leadsOn = false, title?: string, done?: () => void): void {
    this.popups.ShowAlert(items, leadsOn, title, done);
  }

  /** The Christmas event shows its rewards in a screen of its own. */
  ShowAlertChris(data?: unknown): void {
    if (data) Mgr.module.openModule(ModuleId.ChrisRewardAlertModule, data);
  }

  /** The amounts on the main screen wait for the diamonds of a payment. */
  override updateDiamand(): void {
    payWatch.end();
  }
}
