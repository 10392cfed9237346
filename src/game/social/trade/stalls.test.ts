import { beforeAll, expect, it } from 'vitest';
import { BareClient, type TestGame } from '../../../../test/bareClient';
import { Gardener } from '../../../../test/gardener';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId, ProfileType } from '../../../core/config/ids';
import { MapUnit, ToftType } from '../../../core/config/mapIds';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { Gold } = FixedItemId;
const SNOW = 40011001;
const LEVEL = 10;

const { play, view, open, tap, count, player, told, change, loseAnswer } = inGarden({
  level: LEVEL,
  prepare: ({ bag }) => bag.add(SNOW, 30),
});
const me = new Gardener(play);
let friend: BareClient;

/** Somebody at another device, who is a friend. */
beforeAll(async () => {
  friend = new BareClient({ server: play.game } as TestGame, 5001);
  friend.ask('C_GAME_INFO');
  friend.change(({ bag }) => {
    bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', LEVEL)!.exp);
    bag.add(SNOW, 30);
    bag.add(Gold, 5000);
  });
  friend.ask('C_FRIEND_APPLY', { friendIds: [player().id] });
  controllers.main.dealFriendApply([friend.id], true);
  await play.pass(1000);
});

/** What client and server count. */
const amounts = () => [SNOW, Gold].map((id) => [count(id), player().bag.count(id)]);

it('puts flowers up behind a password, is bought from, and reads about it', async () => {
  const [[flowers], [gold]] = amounts();
  await me.openBuilding(ToftType.BUILDING_TRADE);
  const { mapX, mapY } = Mgr.sceneView.getNpc(MapUnit.Stall)!;
  await me.tapTile(mapX, mapY);
  const stall = view(ModuleId.TradeModule);
  await tap(stall.flowerList.getChildAt(0));
  const dialog = view(ModuleId.TradeFlowerInfoModule);
  expect([dialog.countInput.countInput.text, dialog.priceInput.text, dialog.priceLab.text]).toEqual([
    '20',
    '18',
    '360',
  ]);
  await tap(dialog.btn_min);
  await tap(dialog.btn_sub);
  await tap(dialog.checkBox);
  const password = view(ModuleId.TradeInputPassModule);
  for (const wrong of ['0000', '12']) {
    password.input.text = wrong;
    await tap(password.sureBtn);
  }
  expect(told).toHaveLength(2);
  password.input.text = '0427';
  await tap(password.sureBtn);
  await tap(dialog.sureBtn);
  await tap(view(ModuleId.AlertModule).btn_sure, 3000);
  expect([view(ModuleId.TradeFlowerInfoModule), amounts()[0]]).toEqual([undefined, [flowers - 19, flowers - 19]]);
  const place = stall.shopList.getChildAt(0);
  expect([place.countLab.text, place.icon_pass.visible, stall.touchable]).toEqual(['X19', true, true]);

  friend.ask('C_TRADEITE_FRIEND_SHOP');
  friend.ask('C_TRADEITE_TRANSACTION', { friendId: player().id, pos: 1, password: 427 });
  await play.pass(1000);
  // The stall tells of it at once.
  expect([place.flower.selectedIndex, place.priceLab.text, amounts()[1]]).toEqual([0, '4/5', [gold + 171, gold + 171]]);
  await tap(stall.btn_record, 1500);
  const { recordList } = view(ModuleId.TradeRecordModule);
  expect([recordList.numItems, recordList.getChildAt(0).desLab.text]).toEqual([1, expect.stringContaining('x19')]);
});

it('buys from a friend once, also when the answer is lost', async () => {
  friend.ask('C_TRADEITE_ONSHELF', { pos: 1, itemId: SNOW, num: 5, price: 10, password: 1234 });
  const [[flowers], [gold]] = amounts();
  const bought = [
    [flowers + 5, flowers + 5],
    [gold - 50, gold - 50],
  ];
  const friends = await open(ModuleId.TradeFriendShopMdoule);
  await tap(friends.shopList.getChildAt(0).sureBtn);
  await tap(view(ModuleId.TradeShopInfoModule).shopList.getChildAt(0));
  const { input, btn_buy } = view(ModuleId.TradeFlowerBuyModule);
  input.text = '4321';
  await tap(btn_buy, 1500);
  expect([told.at(-1), amounts()]).toEqual([
    '密码不对',
    [
      [flowers, flowers],
      [gold, gold],
    ],
  ]);
  input.text = '1234';
  await loseAnswer('C_TRADEITE_TRANSACTION', () => tap(btn_buy));
  await tap(btn_buy, 3000);
  expect(amounts()).toEqual(bought);
  // The friend has nothing more to sell.
  expect([ModuleId.TradeFlowerBuyModule, ModuleId.TradeShopInfoModule].map(view)).toEqual([undefined, undefined]);
  expect(friends.shopList.numItems).toBe(0);
});

it('takes an offer back once, also when the answer is lost', async () => {
  const stall = await open(ModuleId.TradeModule);
  const [[flowers]] = amounts();
  await tap(stall.flowerList.getChildAt(0));
  await tap(view(ModuleId.TradeFlowerInfoModule).sureBtn, 3000);
  const takeBack = async () => {
    await tap(stall.shopList.getChildAt(0));
    await tap(view(ModuleId.AlertModule).btn_sure, 1500);
  };
  await loseAnswer('C_TRADEITE_OFFSHELF', takeBack);
  expect([amounts()[0], stall.shopList.getChildAt(0).flower.selectedIndex]).toEqual([[flowers, flowers], 0]);
});

it('sells what the buyer sees, or shows him what lies there now', async () => {
  const offer = (num: number, price: number) =>
    friend.ask('C_TRADEITE_ONSHELF', { pos: 1, itemId: SNOW, num, price, password: 0 });
  offer(2, 10);
  const [[flowers], [gold]] = amounts();
  const friends = await open(ModuleId.TradeFriendShopMdoule);
  await tap(friends.shopList.getChildAt(0).sureBtn);
  await tap(view(ModuleId.TradeShopInfoModule).shopList.getChildAt(0));
  const { btn_buy, flowerImg } = view(ModuleId.TradeFlowerBuyModule);
  friend.ask('C_TRADEITE_OFFSHELF', { pos: 1 });
  offer(3, 20);
  // He taps again when he has read this, but hasn't seen the new offer yet.
  play.lag = 1500;
  for (const ms of [2100, 3000]) await tap(btn_buy, ms);
  play.lag = 0;
  await play.pass(500);
  expect([told[0], flowerImg.countLab.text, count(Gold)]).toEqual(['这些花已经卖掉了', 'x3', gold]);
  await tap(btn_buy, 3000);
  expect(amounts()).toEqual([
    [flowers + 3, flowers + 3],
    [gold - 60, gold - 60],
  ]);
});

it('promises for a lot of one flower what it brings now, not while the income was doubled', async () => {
  change(({ bag }) => bag.add(SNOW, 10_000));
  Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(play.now + 5000));
  const { sellList } = await open(ModuleId.TradeSellModule);
  await tap(sellList.getChildAt(0));
  const { priceLab, upImg, sureBtn } = view(ModuleId.TradeSellInfoModule);
  expect([priceLab.text, upImg.visible]).toEqual(['36000', true]);
  await play.pass(5000);
  expect([priceLab.text, upImg.visible]).toEqual(['18000', false]);
  const gold = count(Gold);
  await tap(sureBtn);
  expect(count(Gold)).toBe(gold + 18_000);
});
