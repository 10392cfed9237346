import { beforeAll, expect, it } from 'vitest';
import { magicFlower } from '../server/game/areas/magic/flowers';
import { identity } from '../server/game/areas/player/account';
import { addApplicant, guildOf } from '../server/game/guild/membership';
import { FixedItemId, ItemKind } from '../src/core/config/ids';
import { ItemInfo } from '../src/core/config/itemInfo';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { controllers } from '../src/core/session/controller/controllers';
import { Mgr } from '../src/core/session/locator/mgr';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { ViewMgr } from '../src/core/ui/screen/viewMgr';
import { stage } from '../src/engine/display/stage';
import { growGarden } from './gallery/garden';
import { middleOf } from './gardener';
import { inGarden } from './inGarden';

/** An answer takes so long (ms), and one impatient finger taps twice with these pauses. */
const LAG = 200;
const PAUSES = [0, 120, 250];
/** Long enough for an answer, and for what it brings. */
const CALM = 1500;
const { Gold, Diamond } = FixedItemId;

const { play, open, enter, change, count, view } = inGarden({ scenario: 'all', hasTown: true });
const MAGIC_FLOWER = 31;
let flowerId = 0;

beforeAll(async () => {
  growGarden(play.game, GlobalConfig.userId, 40);
  change((player) => {
    player.bag.give({ [Gold]: 9_000_000, [Diamond]: 90_000 });
    identity(player).isRenamed = true;
    Object.assign(magicFlower(player, MAGIC_FLOWER), { status: 1, seed: 5000 });
    [{ flowerId }] = play.game.tables.rows('Flower');
    player.bag.flower(flowerId)!.level = 30;
    for (const { itemId, type } of play.game.tables.rows('Item'))
      if (type === ItemKind.Item) player.bag.add(itemId, 500);
  });
  await enter();
  // The platform has a question at the first tap, unless somebody walks by just there.
  for (let asked: string[] = []; !asked.includes('C_WX_SUBSCRIBE'); ) asked = await tap({ x: 0, y: 0 });
  controllers.main.activeFlowerStar(flowerId, 1);
  await play.pass(CALM);
});

/** Taps a place, and taps it again when there is a pause. Answers what was asked of the server. */
async function tap({ x, y }: { x: number; y: number }, pause?: number, lag = LAG): Promise<string[]> {
  const sent: string[] = [];
  play.onSend = (name) => sent.push(name);
  play.lag = lag;
  stage.tap(x, y);
  if (pause !== undefined) {
    await play.pass(pause, 20);
    stage.tap(x, y);
  }
  await play.pass(CALM, 50);
  play.lag = 0;
  play.onSend = null;
  await play.pass(100);
  return sent.filter((name) => name !== 'C_WS_BASE');
}

const partOf = (ui: any, path: string) =>
  path.split('.').reduce((part, name) => part[name] ?? part.getChildAt(Number(name)), ui);
const magicPage = () => {
  const flower = Mgr.cfg.row('GildingVariationFlower', MAGIC_FLOWER);
  return [flower, [flower]];
};

/** What one tap asks for. What it opens may have a price just there, and so may the same button afterwards. */
it.each<[id: number, path: string, asked: string[], data?: () => unknown]>([
  [M.OrderShopModule, 'freshBtn', ['C_FLOWER_MARKET_REFRESH']],
  [M.TechnologModule, 'btn_start', ['C_CULTIVATE_RESEARCH_CLEAR_CD']],
  [M.GuildShopModule, 'btn_free', ['C_GUILD_SHOP_REFRESH']],
  [M.GuildApplyModule, 'list.0.btn_2', ['C_GUILD_DEAL']],
  [M.FarmFightInfoModule, 'infoBox1.btn_cost', ['C_FLOWER_WAR_UPGRADE']],
  [M.CultivateModule, 'btn_shop', ['C_CULTIVATE_SHOP']],
  [M.FarmFightFreshModule, 'btn_cost', []],
  [M.ActGameModule2, 'btn_add', []],
  [M.VaseStarInfoModule, 'btn_right', ['C_FLOWER_STAR_REFRESH'], () => [flowerId, 0]],
  [M.MagicBookInfoModule, 'btn_uplevel', ['C_GILDING_VARIATION_UPGRADE'], magicPage],
])('takes two quick taps for one: screen %i, %s', async (id, path, asked, data) => {
  for (const pause of PAUSES) {
    // The guild's officers admit people as well, so somebody new waits there.
    change((player) => addApplicant(guildOf(player)!, 101));
    const ui = await open(id, data?.());
    expect([pause, await tap(middleOf(partOf(ui, path).displayObject), pause)]).toEqual([pause, asked]);
    Mgr.module.closeModuleAll([M.MainModule]);
    await play.pass(CALM, 100);
  }
});

it.each<[what: string, id: number, path: string, lag: number, asked: string]>([
  ['a slow line', M.CultivateModule, 'btn_shop', 600, 'C_CULTIVATE_SHOP'],
  ['a very slow line', M.GuildShopModule, 'btn_free', 1500, 'C_GUILD_SHOP_REFRESH'],
])('buys nothing that %s has brought below the finger', async (_what, id, path, lag, asked) => {
  const ui = await open(id);
  expect(await tap(middleOf(ui[path].displayObject), lag + 50, lag)).toEqual([asked]);
});

it('sells two different goods at once, and lets the player say the same twice', async () => {
  const { list } = await open(M.CultivateShopModule);
  await play.pass(CALM);
  const sent: string[] = [];
  play.onSend = (name) => sent.push(name);
  play.lag = 1500;
  for (const i of [0, 1]) play.tap(list.getChildAt(i).btn_bug);
  await play.pass(2 * CALM);
  const ui = await open(M.ChatModule);
  for (const _ of [1, 2]) {
    ui.input.text = '666';
    play.tap(ui.btn_send);
    await play.pass(1000);
  }
  await play.pass(2 * CALM);
  play.lag = 0;
  play.onSend = null;
  const counts = ['C_CULTIVATE_SHOP_BUY', 'C_CHAT'].map((name) => sent.filter((one) => one === name).length);
  expect(counts).toEqual([2, 2]);
});

it.each<[what: string, id: number, button: (ui: any) => any]>([
  ['shovels', M.SurpriseFindShopModule, ({ buyList }) => buyList.getChildAt(0).btn_cost],
  ['carts', M.FarmFightFreshModule, ({ btn_cost }) => btn_cost],
  ['strength', M.FarmFightInfoModule, ({ resBox3 }) => resBox3.btn_add],
])('tells what the next %s cost while the last are on their way', async (_what, id, button) => {
  await open(M.FarmFightModule);
  await play.pass(CALM);
  const before = count(Diamond);
  let told = 0;
  play.lag = 1500;
  for (const _ of [1, 2]) {
    play.tap(button(await open(id)));
    await play.pass(CALM);
    const { btn_sure, txt_tip, desLab } = view(M.AlertModule) ?? view(M.FarmFightTipModule);
    told += Number((txt_tip ?? desLab).text.replace(/<.*?>/g, '').match(/\d+(?=钻石)/));
    play.tap(btn_sure);
  }
  await play.pass(2 * CALM);
  play.lag = 0;
  expect(before - count(Diamond)).toBe(told);
  Mgr.module.closeModuleAll([M.MainModule]);
});

it.each<[what: string, id: number, replace: string, use: string]>([
  ["the train's flowers", M.OrderShopModule, 'freshBtn', 'sureBtn'],
  ['a task', M.AmazingBoxModule, 'btn_fresh', 'btn_speed'],
  ['a child', M.HalloweenModule, 'orderList.0.btn_change', 'btn_order'],
  ["the challenge's flowers", M.SuperOrderModule, 'btn_fresh', 'btn_complete'],
])('takes nothing for %s while another is on its way', async (_what, id, replace, use) => {
  const ui = await open(id);
  await play.pass(CALM);
  const sent: string[] = [];
  play.onSend = (name) => sent.push(name);
  play.lag = 1500;
  play.tap(partOf(ui, replace));
  await play.pass(700);
  if (view(M.AlertModule)) play.tap(view(M.AlertModule).btn_sure);
  await play.pass(500);
  play.tap(partOf(ui, use));
  await play.pass(2 * CALM);
  play.lag = 0;
  play.onSend = null;
  expect(sent.filter((name) => /REFRESH|COMMIT|COMPLETE/.test(name))).toEqual([expect.stringContaining('REFRESH')]);
  Mgr.module.closeModuleAll([M.MainModule]);
});

it('takes quick taps while the garden begins', async () => {
  play.lag = 60;
  await enter();
  let taps = 0;
  stage.on('touch', (kind: string) => void (taps += Number(kind === 'down')));
  for (let i = 0; i < 20; i++) {
    const place = 200 + 60 * Math.floor(i / 2);
    stage.tap(place, place);
    await play.pass(i % 2 ? 150 : 400, 20);
  }
  play.lag = 0;
  expect(taps).toBe(20);
});

it('pays once for a new name', async () => {
  for (const pause of PAUSES) {
    const ui = await open(M.RenameModule);
    const diamonds = count(Diamond);
    ui.input.text = `花园${pause}`;
    await tap(middleOf(ui.btn_sure.displayObject), pause);
    expect([pause, diamonds - count(Diamond)]).toEqual([pause, 100]);
  }
});

it('shows each reward, however impatient the player is', async () => {
  for (const amount of [1, 2, 3]) Mgr.ani.showAlert([ItemInfo.create(Gold, amount)]);
  await play.pass(CALM);
  const seen: number[] = [];
  while (view(M.RewardAlertModule)) {
    seen.push((ViewMgr.me.getView(M.RewardAlertModule)!.viewData as [ItemInfo[]])[0][0].count);
    await tap(middleOf(view(M.RewardAlertModule).btn_ok.displayObject), 200);
  }
  expect(seen).toEqual([1, 2, 3]);
});
