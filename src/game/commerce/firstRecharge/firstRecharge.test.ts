import { expect, it } from 'vitest';
import { differences } from '../../../../test/agreement';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { getIconUrl } from '../../../widgets/render/itemIcons';
import { FlowerAbout } from '../offers/flowerAbout';
import { purchaseFixed } from '../purchases';
import { FIRST_OFFERS } from './rules';

const { FirstRechargeModule, MainModule } = ModuleId;
const { Gold, Diamond } = FixedItemId;
const { First_Recharge } = ActAndFunType;
const HOUR = 3_600_000;

const { play, told, view, count, change, tap, icon, open, enter, loseAnswer } = inGarden({ level: 8 });

it('sells an offer, and gives its rewards day by day', async () => {
  Mgr.data.User.addBind('wx', 1);
  await tap(icon(First_Recharge));
  const ui = view(FirstRechargeModule);
  const state = () => [
    ui.btn_do.wx_num.text,
    ui.btn_do.grayed,
    ui.tabList.visible,
    icon(First_Recharge).redPoint.visible,
  ];
  expect(state()).toEqual(['￥6', false, false, false]);
  const [diamonds, gold] = [count(Diamond), count(Gold)];
  await tap(ui.btn_do.btnTab, 8000);
  expect([count(Diamond) - diamonds, ...state()]).toEqual([60, '领取', false, false, true]);

  // The line is cut before the answer comes: the page asks by itself what became of it.
  play.onSend = (name) => {
    if (name === 'C_FLOWER_ABOUT_REWARD') queueMicrotask(() => play.cut());
  };
  await tap(ui.btn_do.btnTab);
  play.onSend = null;
  await play.pass(10_000);
  expect([count(Gold) - gold, ...state()]).toEqual([10_000, '已领取', true, true, false]);
  const [first] = Mgr.cfg.rows('TargetRecharge');
  // Asked once more, the server gives the answer that was lost, and then nothing.
  for (const _ of [1, 2]) {
    controllers.offers.getFlowerActReward(FlowerAbout.offerDay, first.id);
    await play.pass(1000);
  }
  expect([count(Gold) - gold, told.at(-1)]).toEqual([10_000, '已经领取过了']);

  // The second day begins at midnight, not a day after the purchase.
  Mgr.module.closeModuleAll([MainModule, FirstRechargeModule]);
  await play.pass(1000);
  await tap(ui.tab2);
  expect([state()[0], ui.priceLab.text]).toEqual(['还没到时间', expect.stringMatching(/^11:\d\d:\d\d后可以领取$/)]);
  await play.pass(12 * HOUR, 60_000);
  await play.pass(3000);
  expect(state()).toEqual(['领取', false, true, true]);
  await tap(ui.btn_do.btnTab, 2000);
  expect(state()).toEqual(['已领取', true, true, false]);
});

it('knows what was bought also when the line breaks as the page opens', async () => {
  const [, second] = FIRST_OFFERS;
  purchaseFixed(second, RechargePage.FIRST_RECHARGE);
  await play.pass(8000);
  await enter();
  play.lag = 300;
  await loseAnswer('C_SURPRISE_PACKAGE', () => open(FirstRechargeModule, second));
  play.lag = 0;
  const ui = view(FirstRechargeModule);
  expect([ui.titleLab.text, ui.btn_do.wx_num.text, ui.tabList.numItems]).toEqual(['二充好礼', '领取', 3]);
  // Whoever has its flower sees and gets something else.
  change(({ bag }) => bag.give(Mgr.cfg.lastRow('SurprisePackage', { goodId: second, day: 1 })!.seniorRewards));
  await play.pass(700);
  await tap(ui.tab1);
  const [icon, diamonds] = [ui.reward.iconLoader.url, count(Diamond)];
  await tap(ui.btn_do.btnTab, 2000);
  expect([icon, count(Diamond) - diamonds, differences(play)]).toEqual([getIconUrl(Diamond), 150, []]);
});
