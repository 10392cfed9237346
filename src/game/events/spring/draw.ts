import type { springCardView } from '../../../../interface/spring';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { StoryOf } from '../cards/pools';
import { PoolView } from '../cards/poolView';
import { EventPage } from '../pages/eventPage';
import { markNew } from '../pages/hub';
import { nameEntry, news } from './hub';

/** Kites are let go, and the wind brings something for each. */
export class SpringCardMediator extends EventPage<Bound<typeof springCardView>> {
  protected readonly functionId = ActAndFunType.SPRING;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui } = this;
    const { activityId, endTime } = activity;
    const pool = Mgr.cfg.row('Lottery', activityId);
    if (!pool) {
      this.end();
      return;
    }
    const openGifts = () => Mgr.module.openModule(ModuleId.SpringGiftModule);
    ui.btn_add1.visible = false;
    this.addClickEvent(ui.btn_add2, () => {
      this.closeMe();
      openGifts();
    });
    this.addClickEvent(ui.btn_gift, openGifts);
    this.addClickEvent(ui.btn_shop, () => Mgr.module.openModule(ModuleId.SpringShopModule));
    ui.btn_shop.status.selectedIndex = 1;
    nameEntry(this, ui.btn_gift, 1);
    nameEntry(this, ui.btn_shop, 3);
    markNew(this, ui, news);
    const look = { guarantee: Words.legendaryPrizeWithin, isInDraws: true, story: StoryOf.event } as const;
    new PoolView(this, ui, look).show(pool, endTime * 1000, () => this.end());
  }
}
