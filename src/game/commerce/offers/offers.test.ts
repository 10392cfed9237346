import { expect, it } from 'vitest';
import { countPayment } from '../../../../server/game/areas/commerce/dailyRecharge';
import { spending } from '../../../../server/game/spending';
import { differences } from '../../../../test/agreement';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { MapUnit } from '../../../core/config/mapIds';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { getIconUrl } from '../../../widgets/render/itemIcons';
import { buyFund } from '../fund/fundGoods';
import { buyTrainGift } from '../giftTrain/buyCarriage';
import { SPIN_GOOD } from '../luck/wheel';
import { purchaseFixed } from '../purchases';

const { ChrisRewardModule, DailyWaterModule, FlowerActModule, DailyRechargeModule, MainModule } = ModuleId;
const { Diamond, Water, SpeedUp } = FixedItemId;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const { play, told, count, change, open, tap } = inGarden({ level: 12, scenario: 'all' });
const hub = () => Mgr.data.CommonActivity;
const activity = (functionId: number) => Mgr.way.firstActivity(functionId)!.activityId;
/** A request, or a purchase that is paid. */
async function ask(work: () => unknown, ms = 700): Promise<void> {
  Mgr.data.User.addBind('wx', 1);
  work();
  await play.pass(ms);
  Mgr.module.closeModuleAll([MainModule, DailyRechargeModule, ChrisRewardModule]);
  await play.pass(700);
}
const PAID = 8000;

it('gives water from the well a few times a day', async () => {
  const ui = await open(DailyWaterModule);
  const state = () => [ui.txt_time.text.replace(/<.*?>/g, ''), ui.btn_get.text, ui.btn_get.grayed, ui.txt_tip.visible];
  expect(state()).toEqual(['今天还能领4/4次', '领取', false, false]);
  const water = count(Water);
  for (let i = 0; i < 2; i++) await tap(ui.btn_get);
  expect([count(Water) - water, ...state(), told]).toEqual([10, '今天还能领3/4次', '领取', true, true, ['还没到时间']]);
  // The server refuses as well.
  controllers.offers.getDailyWater();
  await play.pass(700);
  expect([count(Water) - water, told.length]).toEqual([10, 2]);
  // The well in the garden shows a drop when there is some.
  const hasDrop = () => (Mgr.sceneView.getNpc(MapUnit.WaterKeeper) as any).ball.visible;
  for (let i = 0; i < 3; i++) {
    await play.pass(4 * HOUR - 5000, 60_000);
    expect(hasDrop()).toBe(false);
    await play.pass(6000);
    expect([i, ui.btn_get.grayed, hasDrop()]).toEqual([i, false, true]);
    if (i < 2) await tap(ui.btn_get);
  }
  // A new day has begun.
  expect(new Date(play.now).getHours()).toBe(0);
  await tap(ui.btn_get);
  expect(state()).toEqual(['今天还能领3/4次', '领取', true, true]);
  expect(differences(play)).toEqual([]);
});

it('rewards the sum of all purchases, also when it arrives a little short', async () => {
  change((player) => (spending(player).points = 29.99));
  const ui = await open(FlowerActModule);
  const state = () => [ui.valueLab.text.replace(/<.*?>/g, ''), ui.btn_do.text, ui.btn_do.grayed];
  expect(state()).toEqual(['29.99/6', '领取', false]);
  const feed = count(SpeedUp);
  await tap(ui.btn_do, 2000);
  expect([count(SpeedUp) - feed, ...state()]).toEqual([5, '29.99/30', '领取', true]);
  Mgr.module.closeModuleAll([MainModule, FlowerActModule]);
  await play.pass(1000);
  await tap(ui.btn_do);
  controllers.offers.getFlowerActReward(2, 1);
  await play.pass(700);
  expect([count(SpeedUp) - feed, told]).toEqual([5, ['已经领取过了']]);
  await tap(ui.btn_left);
  expect([ui.btn_do.text, ui.btn_left.visible, ui.btn_right.visible]).toEqual(['已领取', false, true]);
  // Whoever has the flower of the third tier gets something else.
  change((player) => {
    spending(player).points = 98;
    player.bag.give(Mgr.cfg.rows('PaymentCumulative')[2].seniorRewards);
  });
  controllers.offers.getFlowerActInfo(2);
  await play.pass(700);
  await tap(ui.btn_right);
  const [icon, hasFlower, diamonds] = [ui.iconLoader.url, ui.btn_flower.visible, count(Diamond)];
  await tap(ui.btn_do, 2000);
  expect([icon, hasFlower, count(Diamond) - diamonds]).toEqual([getIconUrl(Diamond), false, 150 + 100]);
  expect(differences(play)).toEqual([]);
});

it('counts a day for each on which something was paid, and the sum for the event', async () => {
  const diamonds = count(Diamond);
  const { moneyLab } = await open(ChrisRewardModule);
  const ui = await open(DailyRechargeModule);
  await ask(() => purchaseFixed(10001, RechargePage.FUND), PAID);
  expect(moneyLab.text).toBe('累计充值：18');
  Mgr.module.closeModule(ChrisRewardModule);
  const feed = count(SpeedUp);
  expect([ui.desLab.text, ui.item0.btn_do.visible, ui.item1.btn_do.visible]).toEqual([
    '已经充值1天，一共18元',
    true,
    false,
  ]);
  for (const slot of [ui.item0, ui.item0, ui.item1]) await tap(slot);
  expect([count(SpeedUp) - feed, ui.item0.isGetted.selectedIndex, count(Diamond)]).toEqual([3, 1, diamonds]);
  // Whoever has the flower of the seventh day gets something else.
  const [flower] = Mgr.cfg.rowsBy('DailyRecharge', 'activityId', activity(197))[6].rewardItems;
  change((player) => {
    for (let day = 1; day < 7; day++) countPayment(player, 6, play.now + day * DAY);
    player.bag.give([flower]);
  });
  await ask(() => controllers.events.getDailyRecharge(activity(197)));
  const icon = ui.item6.iconLoader.url;
  await tap(ui.item6);
  expect([count(Diamond) - diamonds, icon]).toEqual([200, getIconUrl(Diamond)]);
  expect(differences(play)).toEqual([]);
});

it('pays the fund back by levels', async () => {
  await ask(() => buyFund(2), PAID);
  expect([1, 2, 3].map((tier) => hub().PlantingMoney.isBuy(tier))).toEqual([true, true, false]);
  const diamonds = count(Diamond);
  for (const tier of [1, 1, 3]) await ask(() => controllers.offers.getPMReward(tier));
  expect([count(Diamond) - diamonds, told.length]).toEqual([30 + 50 + 70, 2]);
  expect([hub().PlantingMoney.hasReward, hub().PlantingMoney.isComplete]).toEqual([true, false]);
});

it('lets one carriage of gifts follow the other', async () => {
  const train = activity(160);
  const diamonds = count(Diamond);
  await ask(() => controllers.offers.getTrainGiftReward(train, 3));
  expect(told).toEqual(['还没有解锁']);
  const [first, second, third] = Mgr.cfg.rowsBy('PropGift', 'activityId', train);
  await ask(() => controllers.offers.getTrainGiftReward(train, first.indexId), 2000);
  await ask(() => buyTrainGift(second.indexId), PAID);
  expect([first, second, third].map(({ indexId }) => hub().TrainGift.isTaken(indexId))).toEqual([true, true, false]);
  expect(count(Diamond) - diamonds).toBe(10);
});

it('rewards the days of the first week that have come', async () => {
  const { isTaken } = hub().SevenDay;
  const taken = () => [1, 2, 3].map((day) => isTaken.call(hub().SevenDay, day));
  expect(taken()).toEqual([false, false, false]);
  await ask(() => controllers.offers.loginDay(3));
  await ask(() => controllers.offers.login(), 2000);
  expect([taken(), told]).toEqual([[true, true, false], ['时间还没到']]);
});

it('turns the wheel once a day, and draws each prize once', async () => {
  await ask(() => purchaseFixed(SPIN_GOOD, RechargePage.LUCK_TURN), PAID);
  const won = Mgr.cfg.row('Turntable', hub().LuckTurn.id)!;
  const last = won.rewardItems.at(-1)!;
  await ask(() => controllers.offers.getLuckTurnReward(Number(last.entityID)));
  await ask(() => controllers.offers.getLuckTurnLog());
  // The town has been lucky, too.
  expect(hub().LuckTurn.logs[0].userId).toBe(Mgr.data.User.userId);

  change((player) => player.bag.add(Diamond, 1000));
  await play.pass(1500);
  const draw = activity(188);
  for (let i = 0; i < 11; i++) await ask(() => controllers.offers.luckDraw(draw));
  expect([[...hub().LuckTurn.takenId].sort((a, b) => a - b), told.length]).toEqual([
    [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    won.type === 2 ? 1 : 2,
  ]);
  await play.pass(2000);
  expect(differences(play)).toEqual([]);
});
