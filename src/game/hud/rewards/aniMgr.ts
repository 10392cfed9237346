import type { ItemInfo } from '../../../core/config/itemInfo';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import type { TaskInfo } from '../../../core/session/records/taskInfo';
import { payWatch } from '../payWatch';
import { type Flight, Flights } from './flights';
import { RewardPopups } from './rewardPopups';
import { TaskBanner } from './taskBanner';

/** Shows what the player gains. Whoever calls gives it to him. */
export class AniMgr extends Flights {
  private readonly banner = new TaskBanner();
  private readonly popups = new RewardPopups();

  static get me(): AniMgr {
    return SingletonUtil.getSingleton(AniMgr);
  }

  /** `landed` is called once, when the first item has arrived. */
  showItemsGet(items: readonly ItemInfo[] | null | undefined, { landed, ...flight }: Flight = {}): void {
    for (const [i, { id, count }] of (items ?? []).entries()) {
      this.showItemGet(id, count, { ...flight, landed: i === 0 ? landed : undefined });
    }
  }

  addTask(task: TaskInfo): void {
    this.banner.addTask(task);
  }

  showAlert(...news: Parameters<RewardPopups['showAlert']>): void {
    this.popups.showAlert(...news);
  }

  /** The screens of a new level have closed. */
  showWaiting(): void {
    this.popups.goOn();
  }

  /** The amounts on the main screen wait for the diamonds of a payment. */
  override updateDiamond(): void {
    payWatch.end();
  }
}
