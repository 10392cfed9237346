import { expect, it } from 'vitest';
import { cardOf } from '../../../content/tables/flowers';
import { ordersToday } from '../../../server/game/areas/orders/orders';
import type { Player } from '../../../server/game/player';
import { privileges } from '../../../server/game/privileges';
import { Building, Gardener } from '../../../test/gardener';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId, ProfileType } from '../../core/config/ids';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import { ActorType } from '../../core/session/records/kinds';
import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { Point } from '../../engine/display/geometry';
import type { Sprite } from '../../engine/display/sprite';
import { stage } from '../../engine/display/stage';
import { findTouched } from '../../engine/display/touch';
import { mapState } from '../scene/garden';

const { Gold, Exp, Diamond, SpeedUp } = FixedItemId;
const { OrderModule, OrderNPCModule, OrderShopModule, AlertModule, FlowerAlertModule, VaseAlertModule } = ModuleId;
const { SuperOrderModule, SuperOrderRewardModule, SuperOrderTipModule, CollectModule, FlowerMakerModule } = ModuleId;
const Station = { building: 6, tile: [104, 83] } as const;
const LEVEL = 12;
const SECOND = 1000;
const MINUTE = 60 * SECOND;

const { play, told, count, player, enter, change: act } = inGarden();
const hand = new Gardener(play);

const order = () => Mgr.data.Main.Order;
/** What the player sees is what the server has written down. */
const agree = (...ids: number[]) => expect(ids.map(count)).toEqual(ids.map((id) => player().bag.count(id)));
const challengers = () => Mgr.actor.getActorsByType(ActorType.super_order).length;
const isOpen = (id: number) => Mgr.module.isOpen(id);

async function change(work: (player: Player) => void): Promise<void> {
  act(work);
  await hand.wait(1.5 * SECOND);
}
const give = (items: readonly { id: number; count: number }[]) =>
  change(({ bag }) => {
    for (const { id, count: amount } of items) bag.add(id, amount);
  });

/** Who stays in one place takes no taps on the way there. */
const STAYING: number[] = [ActorType.order, ActorType.customer, ActorType.train];

/** Whether the bars and icons of the main screen lie over a point of the map. */
function isCovered({ x, y }: Point): boolean {
  const main = hand.screen(ModuleId.MainModule).displayObject;
  let touched = findTouched(stage, x, y);
  while (touched && touched !== main) touched = touched.parent as Sprite | null;
  return touched === main;
}

/** Taps a character. Answers the screen that opens. */
async function meet(kind: number, screen: number): Promise<any> {
  const one = () =>
    Mgr.actor.getActorsByType(kind).find(({ orderInfo }) => orderInfo.status === 1 || !STAYING.includes(kind))!;
  await play.until('somebody to meet', one);
  // Somebody may walk into the way: then it takes another tap.
  for (let taps = 0; taps < 5 && !hand.screen(screen); taps++) {
    Mgr.scene.setMapPosition(one().mapX, one().mapY);
    const place = () => one().localToGlobal(new Point(0, -40));
    // The ground has to be there, and taps may rest while a building opens.
    await play.until('the map', () => findTouched(stage, place().x, place().y) !== stage && !mapState.isStoryShowing);
    await play.until('a free view', () => !isCovered(place()));
    const { x, y } = place();
    stage.tap(x, y);
    await hand.wait(SECOND);
  }
  return hand.screen(screen);
}

it('opens the order house, and the first customer is served', async () => {
  await hand.openBuilding(Building.orders);
  const ui = await meet(ActorType.order, OrderModule);
  const [{ target, reward }] = order().orderInfos;
  const [wanted] = target;
  expect([ui.costList.numItems, ui.costList.getChildAt(0).checkImg.visible]).toEqual([target.length, false]);
  await hand.tap(ui.sureBtn);
  expect([told.length, isOpen(OrderModule)]).toEqual([1, true]);
  await give(target);
  const [gold, flower] = [count(Gold) + reward[0].count, wanted.id];
  await hand.tap(ui.sureBtn);
  expect([count(Gold), count(flower), order().orderCount, isOpen(OrderModule)]).toEqual([gold, 0, 1, false]);
  agree(Gold, Exp);
  // He walks out of the garden, and the queue has moved up.
  const queue = () => Mgr.actor.getActorsByType(ActorType.order).map(({ orderInfo }) => orderInfo.orderIndex);
  expect(queue()).toEqual([0, 1]);
  await play.until('another customer', () => queue().length === 3, 3 * MINUTE);
});

it('shows and gives what a VIP and a viewer get more', async () => {
  await change((player) => {
    player.bag.add(Exp, play.game.tables.row('UserLevel', LEVEL)!.exp);
    const until = play.now + 60 * MINUTE;
    Object.assign(privileges(player), { vip: until, videoBonus: until });
  });
  // Nobody walks from the last garden into the next one.
  for (const walker of Mgr.actor.actors) walker.stop();
  await enter();
  await hand.closeScreens();
  const ui = await meet(ActorType.order, OrderModule);
  const [{ target, reward }] = order().orderInfos;
  const [gold, exp] = reward.map(({ count: amount }) => amount);
  const cells = [0, 1].map((i) => ui.rewardList.getChildAt(i));
  expect(cells.map(({ rewardLab, addLab }) => `${rewardLab.text} ${addLab.text}`)).toEqual([
    `${gold * 2} (${gold}x2)`,
    `${Math.floor(exp * 1.2)} (${exp}x1.2)`,
  ]);
  await give(target);
  const before = [Gold, Exp].map(count);
  await hand.tap(ui.sureBtn);
  expect([Gold, Exp].map(count)).toEqual([before[0] + gold * 2, before[1] + Math.floor(exp * 1.2)]);
  agree(Gold, Exp);

  // Who has the next order open when the doubled income ends isn't promised more than he gets.
  const { rewardList } = await meet(ActorType.order, OrderModule);
  const { User } = Mgr.data;
  const end = User.videoRewardTime;
  const isDoubled = () => rewardList.getChildAt(0).upImg.visible;
  const atFirst = isDoubled();
  User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(play.now));
  await hand.wait(2 * SECOND);
  expect([atFirst, isDoubled()]).toEqual([true, false]);
  User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(end));
  await hand.closeScreens();
});

it('takes bunches to a customer, and sends another one away', async () => {
  await hand.openBuilding(Building.shop);
  let ui = await meet(ActorType.customer, OrderNPCModule);
  const { indexId: index, taskId, num: amount } = order().npcOrderInfos[0];
  expect([ui.countLab.text.endsWith(`/${amount}`), ui.sureBtn.grayed]).toEqual([true, true]);
  await hand.tap(ui.sureBtn);
  expect([told.length, isOpen(OrderNPCModule)]).toEqual([1, true]);
  await hand.tap(ui.btn_close);

  await change(({ bag }) => bag.addArrangements(taskId, amount));
  Mgr.data.Main.Bag.addBagData(BagType.FlowerMede, taskId, amount);
  ui = await meet(ActorType.customer, OrderNPCModule);
  const [gold, exp] = [0, 1].map((i) => Number(ui.rewardList.getChildAt(i).rewardLab.text));
  const before = [Gold, Exp].map(count);
  await hand.tap(ui.sureBtn);
  expect([Gold, Exp].map(count)).toEqual([before[0] + gold, before[1] + exp]);
  expect([Mgr.data.Main.Bag.getFlowerMade(taskId), isOpen(OrderNPCModule)]).toEqual([undefined, false]);
  agree(Gold, Exp);

  // The next one for the same place comes after a while.
  expect(order().getOrderNpcInfo(index)!.showTime).toBeGreaterThan(play.now);
  await hand.closeScreens();
  await hand.tap((await meet(ActorType.customer, OrderNPCModule)).cancelBtn);
  expect([count(Gold), isOpen(OrderNPCModule)]).toEqual([before[0] + gold, false]);
  const [last, ...gone] = order().npcOrderInfos.toSorted((a, b) => a.showTime - b.showTime);
  expect([last.showTime <= play.now, gone.every(({ showTime }) => showTime > play.now)]).toEqual([true, true]);
  // A late answer about another customer leaves this one waiting.
  Mgr.module.openModule(OrderNPCModule, [last, '']);
  Edispatch.me.dispatch(MainCmd.ORDER_NPC_DEAL, gone[0].indexId);
  await hand.wait(SECOND);
  expect(isOpen(OrderNPCModule)).toBe(true);

  // Who is sent away on a slow line doesn't wait for the flowers that are arranged meanwhile.
  play.lag = 1500;
  await hand.tap(hand.screen(OrderNPCModule).cancelBtn, 300);
  await hand.tap(hand.screen(OrderNPCModule).btn_goto, 2 * SECOND);
  play.lag = 0;
  const isArranging = isOpen(FlowerMakerModule);
  await hand.tap(hand.screen(FlowerMakerModule).btn_close);
  expect([isArranging, isOpen(OrderNPCModule)]).toEqual([true, false]);
});

it('serves the train, and waits for the next one', async () => {
  await hand.openBuilding(Station.building);
  let ui = await meet(ActorType.train, OrderShopModule);
  expect([ui.freshBtn.btn.text, ui.showTime.selectedIndex]).toEqual(['免费刷新', 0]);
  const diamonds = count(Diamond);
  for (const price of [0, 5]) {
    await hand.tap(ui.freshBtn);
    expect([count(Diamond), ui.freshBtn.costLab.text]).toEqual([diamonds - price, '5刷新']);
  }
  const { target, reward } = order().orderShop!;
  await hand.tap(ui.sureBtn);
  expect([told.length, isOpen(OrderShopModule)]).toEqual([1, true]);
  await give(target);
  const gold = count(Gold) + 2 * reward[0].count;
  await hand.tap(ui.sureBtn);
  expect([count(Gold), isOpen(OrderShopModule), order().orderShop!.status]).toEqual([gold, false, 1]);
  agree(Gold, Exp);

  await hand.tapTile(...Station.tile);
  ui = hand.screen(OrderShopModule);
  expect([ui.sureBtn.grayed, ui.freshBtn.visible, ui.timeLab2.text.slice(0, 5)]).toEqual([true, false, '00:04']);
  await hand.wait(5 * MINUTE);
  expect([ui.sureBtn.text, ui.freshBtn.visible, ui.showTime.selectedIndex]).toEqual(['提交', true, 0]);
});

it('plays a challenge, takes its reward and tries again', async () => {
  await change((player) => {
    ordersToday(player).count = order().orderCount = 4;
  });
  await give(order().orderInfos[0].target);
  await hand.deliver();
  let ui = await meet(ActorType.super_order, SuperOrderModule);
  await hand.tap(ui.btn_complete);
  expect([ui.timeLab.text.slice(0, 2), ui.countsLab.text, told.length]).toEqual(['09', '0/10', 1]);
  await give([order().challenge.target]);
  await hand.tap(ui.btn_complete);
  await hand.tap(ui.btn_fresh);
  expect([ui.timesLab.text, ui.countsLab.text]).toEqual(['x1', '2/10']);
  // Some is added for whoever has delivered little, and all is doubled. Experience is rounded after that.
  const [gold, exp] = [2 * (Number(ui.rewardLab1.text) + 100), 59];

  await hand.wait(10 * MINUTE + SECOND);
  const reward = hand.screen(SuperOrderRewardModule);
  expect([reward.rewardLab1.text, reward.rewardLab2.text]).toEqual([`${gold}`, `${exp}`]);
  const before = [Gold, Exp].map(count);
  // On a slow line the page comes once more before the answer, which closes it.
  play.lag = 4 * SECOND;
  await hand.tap(reward.closeBtn);
  await hand.wait(5 * SECOND);
  play.lag = 0;
  expect(isOpen(SuperOrderRewardModule)).toBe(false);
  expect([Gold, Exp].map(count)).toEqual([before[0] + gold, before[1] + exp]);
  agree(Gold, Exp);

  // A new level may put the offer away; the customer repeats it.
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await hand.wait(SECOND);
  const again = await meet(ActorType.super_order, SuperOrderTipModule);
  const diamonds = count(Diamond);
  // On a slow line he asks for the offer once more before the challenge begins, and refuses it.
  play.lag = 4 * SECOND;
  await hand.tap(again.btn_cost);
  await hand.tap((await meet(ActorType.super_order, SuperOrderTipModule)).btn_cancel);
  Mgr.module.openModule(SuperOrderTipModule);
  await hand.wait(5 * SECOND);
  play.lag = 0;
  ui = hand.screen(SuperOrderModule);
  expect([count(Diamond), ui.timesLab.text, order().challenge.isSecond]).toEqual([diamonds - 30, 'x0', true]);
  expect([Mgr.module.getOpenModules(), challengers()]).toEqual([[SuperOrderModule], 1]);
  // Without a delivery there is no reward, and no third try.
  await hand.wait(10 * MINUTE + SECOND);
  expect([Mgr.module.getOpenModules(), challengers(), order().challenge.superOrderNpcIds]).toEqual([[], 0, []]);
});

it('exchanges what the collector has', async () => {
  await change(({ bag }) => bag.add(Diamond, 1000));
  const ui = await meet(ActorType.collect, CollectModule);
  const cells = () => Array.from({ length: ui.itemList.numChildren }, (_, i) => ui.itemList.getChildAt(i));
  const offer = (name: string) => cells().find(({ txt_name }) => txt_name.text === name);
  const diamonds = count(Diamond);
  const exchange = async (name: string) => {
    await hand.tap(offer(name).btn_exhange);
    await hand.tap(hand.screen(AlertModule).btn_sure);
  };
  expect([0, 1].map((i) => cells()[i].newSign.visible)).toEqual([true, false]);
  await exchange('速效花肥');
  expect([ui.txt_count.text, offer('速效花肥').btn_exhange.text]).toEqual([`${diamonds - 10}`, '兑换']);

  // What is owned can't be had again.
  await exchange('晚霞花卡');
  await hand.tap(hand.screen(FlowerAlertModule).btn_go);
  expect([offer('晚霞花卡').btn_exhange.text, ui.txt_count.text]).toEqual(['已兑换', `${diamonds - 510}`]);
  await hand.tap(offer('晚霞花卡').btn_exhange);
  expect(Mgr.module.getOpenModules()).toEqual([CollectModule]);

  await hand.tap(ui.tab_1);
  const [vase] = cells();
  // A vase is for those who have flowers for it.
  await hand.tap(vase.btn_exhange);
  expect([told.at(-1), isOpen(AlertModule)]).toEqual(['需要先拥有夜曲花卡', false]);
  await give(['夜曲', '星语', '星河'].map((name) => ({ id: cardOf(name), count: 1 })));
  const price = Number(vase.txt_count.text);
  await exchange(vase.txt_name.text);
  await hand.tap(hand.screen(VaseAlertModule).btn_go);
  expect(count(Diamond)).toBe(diamonds - 510 - price);
  agree(Diamond, SpeedUp);

  await hand.tap(ui.btn_select);
  await hand.tap(ui.filterBox2.cb_have);
  const owned = cells().map(({ btn_exhange }) => btn_exhange.text);
  expect([owned.length > 0, new Set(owned)]).toEqual([true, new Set(['已兑换'])]);
});

it('offers no second try that midnight would cut', async () => {
  const { challenge } = order();
  await play.pass(new Date(play.now).setHours(23, 49, 0, 0) - play.now, 10 * MINUTE);
  Object.assign(challenge, { state: 'running', isSecond: false, count: 0, endTime: play.now });
  await hand.wait(5 * SECOND);
  expect(isOpen(SuperOrderTipModule)).toBe(true);
  await hand.wait(MINUTE);
  expect([isOpen(SuperOrderTipModule), challenge.state]).toEqual([false, 'none']);
});

it('sends who still waits with a challenge home at midnight', async () => {
  await change((player) => {
    ordersToday(player).count = order().orderCount = 14;
  });
  await give(order().orderInfos[0].target);
  await hand.deliver();
  await play.until('the second challenge', challengers);
  await play.midnight();
  // Otherwise the first challenge of the new day would use up both.
  expect([challengers(), order().challenge.completeChallengeOrders]).toEqual([0, []]);
});
