import { beforeAll, expect, it } from 'vitest';
import { store } from '../../../../server/game/guild/buying';
import { about } from '../../../../server/game/guild/guild';
import { BareClient, type TestGame } from '../../../../test/bareClient';
import { inGarden } from '../../../../test/inGarden';
import { Config } from '../../../core/config/constants';
import { FixedItemId, VideoEnum } from '../../../core/config/ids';
import { GlobalConfig } from '../../../core/platform/globalConfig';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId as M } from '../../../core/ui/screen/moduleId';
import { BoxPage } from '../rules/sharing';

const { Diamond, Gold, GuildCoin, GuildFunds, Exp } = FixedItemId;
const LEVEL = 20;
const FRIEND = 7001;
const DAY = 86_400_000;
const { play, view, open, tap, told, change, count, player, breakLine, loseAnswer } = inGarden({
  level: LEVEL,
  prepare: ({ bag }) => bag.give({ [Diamond]: 5000, [Gold]: 50_000, [GuildCoin]: 1000 }),
});
const flower = () => play.game.tables.rows('Flower')[0].flowerId;
/** What the client believes to have is what the server knows. */
const agrees = (...ids: number[]) =>
  expect(ids.map((id) => [id, count(id)])).toEqual(ids.map((id) => [id, player().bag.count(id)]));
const guildOnServer = () => play.game.guild(Mgr.data.Guild.info.id)!;

let lily: BareClient;
beforeAll(async () => {
  controllers.guild.create('晨露');
  await play.pass(2000);
  lily = new BareClient({ server: play.game } as unknown as TestGame, FRIEND);
  lily.ask('C_GAME_INFO');
  lily.ask('C_VASE_FLOWER_SPECTRUM');
  const exp = play.game.tables.row('UserLevel', LEVEL)!.exp;
  lily.change(({ bag }) => bag.give({ [Exp]: exp, [Diamond]: 1000, [Gold]: 9000, [flower()]: 100 }));
  lily.ask('C_GUILD_APPLY', { guildId: Mgr.data.Guild.info.id });
  change(({ bag }) => bag.add(flower(), 100));
  await play.pass(1000);
});

it('takes donations through its house, each once', async () => {
  const hub = await open(M.GuildBuildModule);
  expect(hub.list.numItems).toBe(4);
  await tap(hub.list.getChildAt(0), 1500);
  const { list, btn_close, countLab } = view(M.GuildDonateModule);
  const { btn_cost } = list.getChildAt(0);
  play.tap(btn_cost);
  await tap(btn_cost, 1500);
  expect([Mgr.data.Guild.donation.myDonateTimes, told.at(-1)]).toEqual([1, '别着急，正在处理']);
  await loseAnswer('C_GUILD_DONATE', () => tap(btn_cost));
  expect(Mgr.data.Guild.donation.myDonateTimes).toBe(2);
  await tap(btn_cost, 1500);
  expect([Mgr.data.Guild.donation.myDonateTimes, btn_cost.grayed, countLab.text]).toEqual([
    3,
    true,
    expect.stringContaining('0'),
  ]);
  await tap(btn_cost);
  expect(told.at(-1)).toBe('今天的次数用完了');
  agrees(Gold, GuildCoin, GuildFunds);

  await tap(btn_close, 1500);
  expect(view(M.GuildBuildModule).list.getChildAt(0).infoImg.visible).toBe(false);
});

it('fills orders with others, and pays for what is lacking', async () => {
  const { orderList, pbLab, btn_right, btn_fresh } = await open(M.GuildOrderModule);
  await play.pass(500);
  const { Guild } = Mgr.data;
  const place = (id: number) => Guild.orders.orderList.findIndex((one) => one.orderId === id);
  const cell = (id: number) => orderList.getChildAt(place(id));
  const [mine, theirs, lacking] = Guild.orders.orderList.map(({ orderId: id, itemId: flowerId, num: need }) => ({
    id,
    flowerId,
    count: need,
  }));
  change(({ bag }) => bag.take(lacking.flowerId, bag.count(lacking.flowerId)));
  change(({ bag }) => bag.add(mine.flowerId, mine.count));
  await play.pass(500);

  await loseAnswer('C_GUILD_ORDER_COMMIT', () => tap(cell(mine.id)));
  expect([cell(mine.id).maskBox.visible, Guild.orders.orderTimes]).toEqual([true, 1]);
  agrees(mine.flowerId, Gold);

  await tap(cell(lacking.id));
  lily.ask('C_GUILD_ORDER_COMMIT', { type: 1, orderId: theirs.id });
  const before = pbLab.text;
  await play.pass(500);
  expect([cell(theirs.id).maskBox.visible, pbLab.text === before]).toEqual([true, false]);
  const { flower } = view(M.GuildOrderAlertModule);
  change(({ bag }) => bag.add(lacking.flowerId, 1));
  await play.pass(1000);
  expect(flower.countLab.text).toMatch(/>1</);
  await tap(view(M.GuildOrderAlertModule).btn_right, 1500);
  expect([cell(lacking.id).maskBox.visible, Mgr.module.isOpen(M.GuildOrderAlertModule)]).toEqual([true, false]);

  await tap(btn_right, 1500);
  expect([orderList.visible, btn_right.grayed]).toEqual([false, true]);
  await tap(btn_fresh, 1500);
  expect([orderList.visible, Guild.orders.orderList.some(({ status }) => status)]).toEqual([true, false]);
  agrees(Diamond, Gold);
});

it('grows flowers in pots', async () => {
  const { list, btn_do, btn_get } = await open(M.GuildPlantingModule);
  await play.pass(500);
  expect([list.getChildAt(0).status.selectedIndex, btn_do.grayed]).toEqual([1, true]);
  await tap(list.getChildAt(0).btn_unlock);
  await tap(view(M.AlertModule).btn_sure, 1500);
  await tap(btn_do);
  const seeds = Mgr.sceneView.popups.plantView;
  expect(seeds.isShown).toBe(true);
  // The ring closes by itself, and nothing stays in the way.
  await play.pass(7000);
  expect([seeds.isShown, view(M.GuildPlantingModule).rect.visible]).toEqual([false, false]);
  await tap(btn_do);
  await tap((seeds as any).view.flowe_0, 1500);
  expect([list.getChildAt(0).status.selectedIndex, btn_get.grayed]).toEqual([3, true]);
  const { flowerId } = Mgr.data.Guild.pots.getPlantInfo(1);
  await play.pass(1_300_000, 60_000);
  const owned = count(flowerId);
  await loseAnswer('C_GUILD_PLANT_HARVEST', () => tap(btn_get));
  expect([count(flowerId) - owned, Mgr.data.Guild.pots.getPlantCount(1)]).toEqual([1, 0]);
  agrees(flowerId, GuildCoin);
  // All of the pot can be tapped, also where its name stands.
  Mgr.module.closeModule(M.RewardAlertModule);
  await play.pass(700);
  await tap(list.getChildAt(0).nameLab);
  expect(seeds.isShown).toBe(true);
});

it('shares flowers', async () => {
  change(() => void (about(guildOnServer()).money += 1000));
  const boxes = await open(M.GuildShareModule);
  await tap(boxes.box1);
  await tap(view(M.AlertModule).btn_sure, 1500);
  expect(boxes.box1.status.selectedIndex).toBe(BoxPage.empty);
  await tap(boxes.box1);
  const bag = view(M.GuildShareSettingModule).list;
  await tap(bag.getChildAt(0));
  const { countLab, btn_sure } = view(M.GuildShareInfoModule);
  change(({ bag }) => bag.add(flower(), 1));
  await play.pass(1000);
  expect(countLab.text).toBe(String(count(flower())));
  await tap(btn_sure, 2000);
  expect([boxes.box1.status.selectedIndex, Mgr.module.isOpen(M.GuildShareSettingModule)]).toEqual([
    BoxPage.onShelf,
    false,
  ]);
  expect(lily.ask('C_GUILD_SHARE_REWARD_V2', { targetId: GlobalConfig.userId, indexId: 1 }).data?.times).toBe(1);
  lily.ask('C_GUILD_SHARE_ON_SHELF', { indexId: 1, itemId: flower(), num: 2 });
  await play.pass(500);
  expect(Mgr.data.Guild.sharing.myShare.get(1)?.times).toBe(1);

  // People of the town may have joined, and share too.
  const rows = Array.from({ length: boxes.list.numItems }, (_, i) => boxes.list.getChildAt(i));
  const { flower1 } = rows.find(({ nameLab }) => nameLab.text === Mgr.data.Main.getPlayer(FRIEND)!.name);
  await loseAnswer('C_GUILD_SHARE_REWARD_V2', () => tap(flower1));
  expect(Mgr.data.Guild.sharing.shareGetTimes).toBe(0);
  await tap(flower1);
  expect(told.at(-1)).toBe('今天的次数用完了');
  agrees(flower());
  await breakLine(() => controllers.main.getRewardRequest(VideoEnum.guildBox));
  expect(Mgr.data.Guild.sharing.shareGetTimes).toBe(1);

  await play.pass(DAY, 600_000);
  await open(M.GuildShareModule);
  await play.pass(500);
  const again = view(M.GuildShareModule).box1;
  expect(again.status.selectedIndex).toBe(BoxPage.reward);
  await tap(again, 1500);
  expect(again.status.selectedIndex).toBe(BoxPage.empty);
  agrees(GuildCoin);
});

it('asks for flowers, and fills orders with them', async () => {
  expect(Config.ShowGuildStorage).toBe(false);
  Config.ShowGuildStorage = true;
  const { Guild } = Mgr.data;
  const { acquiringCommitNum: portion, acquiringCellMaxNum: most } = Config.guildOtherCfg;
  change(() => void (about(guildOnServer()).money += 1000));
  const hub = await open(M.GuildBuildModule);
  expect(hub.list.numItems).toBe(6);
  hub.list.scrollToView(4);
  await play.pass(100);
  const houses = Array.from({ length: hub.list.numChildren }, (_, i) => hub.list.getChildAt(i));
  await tap(houses.find(({ nameLab }) => nameLab.text === '收购')!, 1500);
  const board = view(M.GuildBuyModule);
  expect([board.noBox.visible, board.list.numItems]).toEqual([true, 0]);
  await tap(board.btn_setting);
  expect(Mgr.module.isOpen(M.GuildBuildModule)).toBe(false);
  const cell = () => view(M.GuildBuySettingModule).list.getChildAt(0);
  await tap(cell());
  await loseAnswer('C_GUILD_UNLOCK_CELL', () => tap(view(M.AlertModule).btn_sure));
  await tap(cell());
  const choice = view(M.GuildBuyChooseModule);
  const all = choice.list.numItems;
  choice.input.displayObject.type(`${Mgr.cfg.getItemName(flower())} `);
  expect([all > 1, choice.list.numItems]).toEqual([true, 1]);
  await tap(choice.list.getChildAt(0).btn_do);
  const { btn_max, btn_add, btn_sub, buyLab, btn_do } = view(M.GuildBuyShowModule);
  await tap(btn_max);
  await tap(btn_add);
  expect(buyLab.text).toBe(String(most));
  await tap(btn_sub);
  await loseAnswer('C_GUILD_CELL_ON_SHELF', () => tap(btn_do));
  expect([Mgr.module.isOpen(M.GuildBuyChooseModule), Guild.buying.requestIn(1)?.shelfCount]).toEqual([
    false,
    most - portion,
  ]);
  agrees(Gold, GuildFunds);

  // Back on the board, where others give too.
  await tap(view(M.GuildBuySettingModule).btn_close, 1500);
  lily.ask('C_GUILD_CELL_COMMIT', { cellId: 1 });
  await play.pass(500);
  const request = view(M.GuildBuyModule).list.getChildAt(0);
  expect(request.countLab.text).toContain(String(portion));
  await tap(request.btn_do);
  const give = view(M.GuildBuyCommitModule);
  for (const _ of [1, 2, 3]) await loseAnswer('C_GUILD_CELL_COMMIT', () => tap(give.btn_do));
  await tap(give.btn_do);
  expect([Guild.buying.requestIn(1)?.num, told.at(-1)]).toEqual([4 * portion, '今天的次数用完了']);
  agrees(flower(), GuildCoin);

  await open(M.GuildBuySettingModule);
  await tap(cell());
  await tap(view(M.GuildBuyDownModule).btn_sure, 1500);
  expect([Guild.buying.requestIn(1), Guild.storage.getFlowerCount(flower())]).toEqual([undefined, 4 * portion]);
  agrees(Gold);

  const orders = await open(M.GuildOrderModule);
  await play.pass(1000);
  await tap(view(M.GuildOrderResultModule).btn_sure);
  const order = Guild.orders.orderList.find(({ status }) => !status)!;
  const have = count(order.itemId);
  change(() => store(guildOnServer(), order.itemId, order.num));
  await tap(orders.btn_left, 1500);
  await loseAnswer('C_GUILD_ORDER_COMMIT', () =>
    tap(view(M.GuildStorageModule).list.getChildAt(Guild.orders.orderList.indexOf(order))),
  );
  const isDone = Guild.orders.orderList.find(({ orderId: id }) => id === order.orderId)?.status;
  expect([isDone, Guild.orders.orderGuildTimes, count(order.itemId)]).toEqual([1, 1, have]);
  agrees(Gold);
  const storage = await open(M.GuildStorageModule2);
  await play.pass(500);
  expect(storage.list.numItems).toBe(Guild.storage.guildFlowers.length);
  Config.ShowGuildStorage = false;
});

it('sells in its shop, once', async () => {
  const shop = await open(M.GuildShopModule);
  await play.pass(500);
  const cell = shop.list.getChildAt(0);
  await tap(cell.btn_buy);
  await loseAnswer('C_GUILD_SHOP_EXCHANGE', () => tap(view(M.GuildExchangeModule).btn_cost));
  expect([cell.sold.selectedIndex, Mgr.module.isOpen(M.GuildExchangeModule)]).toEqual([1, false]);
  await tap(shop.btn_free, 1500);
  expect([shop.btn_free.visible, shop.btn_fresh.visible]).toEqual([false, true]);
  await tap(shop.btn_fresh, 1500);
  agrees(GuildCoin, Diamond);
  // At midnight there are others.
  await play.pass(Mgr.data.Guild.shop.shopTime - play.now + 2000, 60_000);
  await play.pass(3000);
  expect([Mgr.data.Guild.shop.shopTimes, shop.btn_free.visible]).toEqual([0, true]);
});
