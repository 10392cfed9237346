import type { eternalFlowerRewardListItem } from '../../../../interface/eternalflower';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ActivityCmd, CommonActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { screensIn } from '../../../core/ui/screen/screen';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { type Label, type Purse, purse } from '../pages/dresses';
import { type Dress, exchangePage, giftPage, spendingPage, taskPage } from '../pages/lists';
import { EternalFlowerMediator } from './hub';
import { EternalFlowerTipMediator } from './invitation';
import { EternalFlowerDrawMediator } from './paper';
import { EternalItem } from './plan';

const F = ActAndFunType;

/** The hall counts anew what the player has when one of its pages closes. */
const telling: Dress<unknown> = (page) => page.onRelease(() => page.dispatch(ActivityCmd.ETERNAL_FLOWER_VIEWUPDATE));

/** A page that sells, before a wall of its own. */
const stall =
  (wall: string, itemId: number, flag: string): Dress<Purse & { bgLoader: GLoader }> =>
  (page, ui, activity) => {
    page.textureMgr.addPanelBg(ui.bgLoader, wall);
    purse(itemId, flag, 'REDPOINT_EF')(page, ui, activity);
    telling(page, ui, activity);
  };

/** Whoever comes for something, and not from the hall, finds it at the end. */
class EternalFlowerShopMediator extends exchangePage(
  F.ETERNAL_FLOWER,
  stall('bg_ef2.png', EternalItem.bloom, TodayOpenType.EF_SHOP),
) {
  /** The activity, when he comes from the hall. */
  declare openData: number | undefined;

  override awake(): void {
    super.awake();
    const { list } = this.ui;
    if (!this.openData && list.numItems > 0) list.scrollToView(list.numItems - 1);
  }
}

/** No gaps between label, sign and amount. */
const CLOSE = [0, 0];

/** How much a step takes, and beside it how far it is. */
function laySteps({ desLab, rpImg, countLab }: Bound<typeof eternalFlowerRewardListItem>, { num }: Cfg<'Cumulative'>) {
  desLab.text = clientText(Words.rechargeGoal) + num;
  renderImgOrLab([desLab, rpImg, countLab], CLOSE);
}

/** What was spent meanwhile, in the middle below the list. */
const spent: Dress<Record<'desLab' | 'rpImg' | 'countLab', Label> & GObject> = (
  page,
  { width, desLab, rpImg, countLab },
  { activityId },
) => {
  const parts = [desLab, rpImg, countLab];
  const draw = () => {
    countLab.text = String(Math.floor(Mgr.data.Main.Spending.activityMoney(activityId)));
    desLab.x = (width - parts.reduce((sum, part) => sum + part.width, 0)) / 2;
    renderImgOrLab(parts, CLOSE);
  };
  page.listen(CommonActivityCmd.ACTIVITY_MONEY_UPDATE, draw);
  draw();
};

const screen = screensIn({ package: 'eternalflower', autoDispose: true });

const screens = [
  screen(ModuleId.EternalFlowerModule, 'eternalFlowerView', EternalFlowerMediator),
  screen(ModuleId.EternalFlowerDrawModule, 'eternalFlowerDrawView', EternalFlowerDrawMediator),
  screen(
    ModuleId.EternalFlowerGiftModule,
    'eternalFlowerGiftView',
    giftPage(
      F.ETERNAL_FLOWER,
      RechargePage.ETERNAL_FLOWER,
      stall('bg_ef1.png', EternalItem.brush, TodayOpenType.EF_GIFT),
    ),
    { title: 'title_ef1' },
  ),
  screen(ModuleId.EternalFlowerShopModule, 'eternalFlowerShopView', EternalFlowerShopMediator, {
    title: 'title_cultiveShop',
  }),
  screen(ModuleId.EternalFlowerTaskModule, 'eternalFlowerTaskView', taskPage(F.ETERNAL_FLOWER, telling), {
    title: 'title_suit',
  }),
  screen(ModuleId.EternalFlowerRewardModule, 'eternalFlowerRewardView', spendingPage(F.ACT_Reward, spent, laySteps), {
    title: 'title_chris3',
  }),
  screen(ModuleId.EternalFlowerTipModule, 'eternalFlowerTipView', EternalFlowerTipMediator, {
    onClosed: () => Mgr.startModule.checkNext(),
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
