import type { eternalFlowerView } from '../../../../interface/eternalflower';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Words } from '../../../core/framework/text/words';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { ICONS, renderLoader, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { rewardId } from '../../../widgets/rewards';
import { PoolView } from '../cards/poolView';
import { EventPage } from '../pages/eventPage';
import { leadOn, markNew } from '../pages/hub';

const LOOK = { draw: Words.drawFlower, guarantee: Words.legendaryPrizeWithin };

/** The flower that can be won now, and all that the event has besides. */
export class EternalFlowerMediator extends EventPage<Bound<typeof eternalFlowerView>> {
  protected readonly functionId = ActAndFunType.ETERNAL_FLOWER;

  protected begin({ activityId, endTime }: Cfg<'Activity'>): void {
    const pool = Mgr.cfg.row('Lottery', activityId);
    if (!pool) {
      this.end();
      return;
    }
    const { ui } = this;
    this.showEntries(activityId);
    ui.res_1.btn_add.visible = false;
    this.addClickEvent(ui.res_2.btn_add, Mgr.module.opener(ModuleId.EternalFlowerGiftModule));
    for (const button of [ui.btn_1, ui.btn_2]) {
      renderLoader(this.textureMgr, button.costIcon, rewardId(pool.costItems[0]), false);
    }
    // A stroke of the finger comes before each draw.
    const begin = (_: unknown, count: number) =>
      void Mgr.module.openModule(ModuleId.EternalFlowerDrawModule, [activityId, count]);
    const look = { ...LOOK, begin, purses: [ui.res_2, ui.res_1] } as const;
    new PoolView(this, ui, look).show(pool, endTime * 1000, () => this.end());
  }

  private showEntries(activityId: number): void {
    const { ui } = this;
    for (const [button, icon, name] of [
      [ui.btn_gift, 'icon_huihualibao', 'txt_huihualibao'],
      [ui.btn_shop, 'icon_jifenshangdian', 'txt_jifenshangdian'],
      [ui.btn_task, 'icon_meirrwu', 'txt_meirrenwu'],
      [ui.btn_game, 'icon_xiaoyouxi', 'txt_xiaoyouxi'],
      [ui.btn_reward, 'icon_leicongfuli', 'txt_leicfuli'],
    ] as const) {
      renderLoaderByAtlas(button.iconLoader, ICONS, icon);
      renderLoaderByAtlas(button.nameLoader, TITLES, name);
    }
    leadOn(this, ui, ModuleId.ActGameModule, [
      [ui.btn_gift, ModuleId.EternalFlowerGiftModule],
      [ui.btn_task, ModuleId.EternalFlowerTaskModule],
      [ui.btn_reward, ModuleId.EternalFlowerRewardModule],
    ]);
    // Who comes from here begins at the top.
    this.addClickEvent(ui.btn_shop, Mgr.module.opener(ModuleId.EternalFlowerShopModule, activityId));
    markNew(this, ui, { gift: TodayOpenType.EF_GIFT, shop: TodayOpenType.EF_SHOP, told: MainCmd.REDPOINT_EF });
    const drawDots = () => {
      ui.btn_task.redPoint.visible = isRed(RedPointType.EF_TASK);
      ui.btn_game.redPoint.visible = isRed(RedPointType.AG_TASK);
    };
    this.listen(MainCmd.REDPOINT_EF, drawDots);
    this.listen(MainCmd.REDPOINT_AG, drawDots);
    drawDots();
  }
}
