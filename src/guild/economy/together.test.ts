import { beforeAll, expect, it } from 'vitest';
import { about } from '../../../server/game/guild/guild';
import { BareClient, type TestGame } from '../../../test/bareClient';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../config/ids';
import { GlobalConfig } from '../../platform/globalConfig';
import { controllers } from '../../session/controller/controllers';
import { Mgr } from '../../session/locator/mgr';
import { ModuleId as M } from '../../ui/screen/moduleId';
import { BoxPage } from '../rules/sharing';

const { Diamond, Gold, GuildCoin, GuildFunds, Exp } = FixedItemId;
const LEVEL = 20;
const FRIEND = 7001;
const DAY = 86_400_000;
const { play, view, open, tap, told, change, count, player, loseAnswer } = inGarden({
  level: LEVEL,
  prepare: ({ bag }) => bag.give({ [Diamond]: 5000, [Gold]: 50_000, [GuildCoin]: 1000 }),
});
const flower = () => play.game.tables.rows('Flower')[0].flowerId;
/** What the client believes to have is what the server knows. */
const agrees = (...ids: number[]) =>
  expect(ids.map((id) => [id, count(id)])).toEqual(ids.map((id) => [id, player().bag.count(id)]));
const guildOnServer = () => play.game.guild(Mgr.data.Guild.Info.Id)!;

let lily: BareClient;
beforeAll(async () => {
  controllers.guild!.Create('晨露');
  await play.pass(2000);
  lily = new BareClient({ server: play.game } as unknown as TestGame, FRIEND);
  lily.ask('C_GAME_INFO');
  lily.ask('C_VASE_FLOWER_SPECTRUM');
  const exp = play.game.tables.row('UserLevel', LEVEL)!.exp;
  lily.change(({ bag }) => bag.give({ [Exp]: exp, [Diamond]: 1000, [Gold]: 9000, [flower()]: 100 }));
  lily.ask('C_GUILD_APPLY', { guildId: Mgr.data.Guild.Info.Id });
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
  expect([Mgr.data.Guild.MyDonateTimes, told.at(-1)]).toEqual([1, '别着急，正在处理']);
  await loseAnswer('C_GUILD_DONATE', () => tap(btn_cost));
  expect(Mgr.data.Guild.MyDonateTimes).toBe(2);
  await tap(btn_cost, 1500);
  expect([Mgr.data.Guild.MyDonateTimes, btn_cost.grayed, countLab.text]).toEqual([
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
  const place = (id: number) => Guild.OrderList.findIndex(({ Id }) => Id === id);
  const cell = (id: number) => orderList.getChildAt(place(id));
  const [mine, theirs, lacking] = Guild.OrderList.map(({ Id, FlowerId, Count }) => ({ Id, FlowerId, Count }));
  change(({ bag }) => bag.take(lacking.FlowerId, bag.count(lacking.FlowerId)));
  change(({ bag }) => bag.add(mine.FlowerId, mine.Count));
  await play.pass(500);

  await loseAnswer('C_GUILD_ORDER_COMMIT', () => tap(cell(mine.Id)));
  expect([cell(mine.Id).maskBox.visible, Guild.OrderTimes]).toEqual([true, 1]);
  agrees(mine.FlowerId, Gold);

  lily.ask('C_GUILD_ORDER_COMMIT', { type: 1, orderId: theirs.Id });
  const before = pbLab.text;
  await play.pass(500);
  expect([cell(theirs.Id).maskBox.visible, pbLab.text === before]).toEqual([true, false]);

  await tap(cell(lacking.Id));
  await tap(view(M.GuildOrderAlertModule).btn_right, 1500);
  expect([cell(lacking.Id).maskBox.visible, Mgr.module.isOpen(M.GuildOrderAlertModule)]).toEqual([true, false]);

  await tap(btn_right, 1500);
  expect([orderList.visible, btn_right.grayed]).toEqual([false, true]);
  await tap(btn_fresh, 1500);
  expect([orderList.visible, Guild.OrderList.some(({ Status }) => Status)]).toEqual([true, false]);
  agrees(Diamond, Gold);
});

it('grows flowers in pots', async () => {
  const { list, btn_do, btn_get } = await open(M.GuildPlantingModule);
  await play.pass(500);
  expect([list.getChildAt(0).status.selectedIndex, btn_do.grayed]).toEqual([1, true]);
  await tap(list.getChildAt(0).btn_unlock);
  await tap(view(M.AlertModule).btn_sure, 1500);
  await tap(btn_do);
  const seeds = Mgr.sceneView.plantView;
  expect(seeds._isShow).toBe(true);
  // The ring closes by itself, and nothing stays in the way.
  await play.pass(7000);
  expect([seeds._isShow, view(M.GuildPlantingModule).rect.visible]).toEqual([false, false]);
  await tap(btn_do);
  await tap((seeds as any).view.flowe_0, 1500);
  expect([list.getChildAt(0).status.selectedIndex, btn_get.grayed]).toEqual([3, true]);
  const { FlowerId } = Mgr.data.Guild.GetPlantInfo(1);
  await play.pass(1_300_000, 60_000);
  const owned = count(FlowerId);
  await loseAnswer('C_GUILD_PLANT_HARVEST', () => tap(btn_get));
  expect([count(FlowerId) - owned, Mgr.data.Guild.GetPlantCount(1)]).toEqual([1, 0]);
  agrees(FlowerId, GuildCoin);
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
  await tap(view(M.GuildShareInfoModule).btn_sure, 2000);
  expect([boxes.box1.status.selectedIndex, Mgr.module.isOpen(M.GuildShareSettingModule)]).toEqual([
    BoxPage.onShelf,
    false,
  ]);
  expect(lily.ask('C_GUILD_SHARE_REWARD_V2', { targetId: GlobalConfig.userId, indexId: 1 }).data?.times).toBe(1);
  lily.ask('C_GUILD_SHARE_ON_SHELF', { indexId: 1, itemId: flower(), num: 2 });
  await play.pass(500);
  expect(Mgr.data.Guild.MyShare.get(1)?.HaveTimes).toBe(1);

  // People of the town may have joined, and share too.
  const rows = Array.from({ length: boxes.list.numItems }, (_, i) => boxes.list.getChildAt(i));
  const { flower1 } = rows.find(({ nameLab }) => nameLab.text === Mgr.data.Main.GetPlayer(FRIEND)!.Name);
  await loseAnswer('C_GUILD_SHARE_REWARD_V2', () => tap(flower1));
  expect(Mgr.data.Guild.ShareGetTimes).toBe(0);
  await tap(flower1);
  expect(told.at(-1)).toBe('今天的次数用完了');
  agrees(flower());

  await play.pass(DAY, 600_000);
  await open(M.GuildShareModule);
  await play.pass(500);
  const again = view(M.GuildShareModule).box1;
  expect(again.status.selectedIndex).toBe(BoxPage.reward);
  await tap(again, 1500);
  expect(again.status.selectedIndex).toBe(BoxPage.empty);
  agrees(GuildCoin);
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
  await play.pass(Mgr.data.Guild.ShopTime - play.now + 2000, 60_000);
  await play.pass(3000);
  expect([Mgr.data.Guild.ShopTimes, shop.btn_free.visible]).toEqual([0, true]);
});
