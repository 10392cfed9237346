import type { workerCardView } from '../../../../interface/worker';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { StoryOf } from '../cards/pools';
import { PoolView } from '../cards/poolView';
import { EventPage } from '../pages/eventPage';
import { showEntries } from './hub';

/** The pool of the festival. */
export class WorkerCardMediator extends EventPage<Bound<typeof workerCardView>> {
  protected readonly functionId = ActAndFunType.WORKER;
  override ruleID = ModuleId.WorkerModule;

  protected begin({ activityId, endTime }: Cfg<'Activity'>): void {
    const { ui } = this;
    const pool = Mgr.cfg.row('Lottery', activityId);
    if (!pool) {
      this.end();
      return;
    }
    const { module } = Mgr;
    ui.btn_add1.visible = false;
    this.addClickEvent(ui.btn_gift, module.opener(ModuleId.WorkerGiftModule));
    this.addClickEvent(ui.btn_shop, module.opener(ModuleId.WorkerShopModule));
    this.addClickEvent(ui.btn_add2, () => {
      this.closeMe();
      module.opener(ModuleId.WorkerGiftModule)();
    });
    showEntries(this, ui);
    const look = {
      draw: Words.drawPrizes,
      guarantee: Words.legendaryPrizeWithin,
      isInDraws: true,
      story: StoryOf.event,
    } as const;
    new PoolView(this, ui, look).show(pool, endTime * 1000, () => this.end());
  }
}
