import { beforeAll, expect, it } from 'vitest';
import { identity } from '../server/game/areas/account';
import { FixedItemId } from '../src/core/config/ids';
import { ItemInfo } from '../src/core/config/itemInfo';
import { GlobalConfig } from '../src/core/platform/globalConfig';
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

beforeAll(async () => {
  growGarden(play.game, GlobalConfig.userId, 40);
  change((player) => {
    player.bag.give({ [Gold]: 9_000_000, [Diamond]: 90_000 });
    identity(player).isRenamed = true;
  });
  await enter();
  // The platform has a question at the first tap.
  await tap({ x: 0, y: 0 });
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

/** What one tap asks for. What it opens may have a price just there, and so may the same button afterwards. */
it.each([
  [M.OrderShopModule, 'freshBtn', ['C_FLOWER_MARKET_REFRESH']],
  [M.TechnologModule, 'btn_start', ['C_CULTIVATE_RESEARCH_CLEAR_CD']],
  [M.GuildShopModule, 'btn_free', ['C_GUILD_SHOP_REFRESH']],
  [M.GuildApplyModule, 'list.0.btn_2', ['C_GUILD_DEAL']],
  [M.FarmFightInfoModule, 'infoBox1.btn_cost', ['C_FLOWER_WAR_UPGRADE']],
  [M.CultivateModule, 'btn_shop', ['C_CULTIVATE_SHOP']],
  [M.FarmFightFreshModule, 'btn_cost', []],
  [M.ActGameModule2, 'btn_add', []],
])('takes two quick taps for one: screen %i, %s', async (id, path, asked) => {
  for (const pause of PAUSES) {
    const ui = await open(id);
    const button = path.split('.').reduce((part, name) => part[name] ?? part.getChildAt(Number(name)), ui);
    expect([pause, await tap(middleOf(button.displayObject), pause)]).toEqual([pause, asked]);
    Mgr.module.closeModuleAll([M.MainModule]);
    await play.pass(CALM, 100);
  }
});

it('buys nothing that a slow line has brought below the finger', async () => {
  const ui = await open(M.CultivateModule);
  expect(await tap(middleOf(ui.btn_shop.displayObject), 650, 600)).toEqual(['C_CULTIVATE_SHOP']);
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
