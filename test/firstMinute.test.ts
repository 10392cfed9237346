import { beforeAll, expect, it, vi } from 'vitest';
import { gold } from '../content/tables/rows';
import { spin } from '../server/game/areas/commerce/luck';
import { activityOf, progressIn } from '../server/game/events';
import { ActAndFunType, FixedItemId } from '../src/core/config/ids';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { Mgr } from '../src/core/session/locator/mgr';
import { RechargePage } from '../src/core/session/records/kinds';
import { StartModule } from '../src/core/session/start/startModule';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { SPIN_GOOD, WheelState } from '../src/game/commerce/luck/wheel';
import { purchaseFixed } from '../src/game/commerce/purchases';
import { differences } from './agreement';
import { growGarden } from './gallery/garden';
import { Gardener } from './gardener';
import { inGarden } from './inGarden';
import { saidWords, seenUnits } from './shown';

const { play, enter, change, player, tap, view } = inGarden({ scenario: 'all', hasTown: true });
const MINUTE = 60_000;
const DELIVER = 'api/payment/deliver';
/** Whoever reaches it is offered a pack. */
const PACK_LEVEL = 35;

beforeAll(() => growGarden(play.game, GlobalConfig.userId, PACK_LEVEL - 1));

const isLoggedIn = () => GlobalConfig.isEnterGame;
const isGardenThere = () => StartModule.me.initComplete;

/** Logs in where each piece of code takes its time, and some get lost. The garden stands already, and hardly anything else. */
async function begin(meanwhile = async () => {}): Promise<void> {
  GlobalConfig.isEnterGame = false;
  play.code = { lag: 1000, lostEach: 9 };
  play.lag = 200;
  await play.restart({ platform: 'wx' });
  await meanwhile();
  await play.until('the garden', () => isLoggedIn() && isGardenThere());
}

/** What is told when all has come and been closed. */
async function told(): Promise<Map<string, string>> {
  await play.until('all code', () => !Mgr.module.askForMore);
  play.code = { lag: 0, lostEach: Number.POSITIVE_INFINITY };
  play.lag = 0;
  for (let calm = 0; calm < 3; calm++) {
    if (Mgr.module.closeModuleAll([M.MainModule]).length > 0) calm = -1;
    await play.pass(2500, 100);
  }
  expect(differences(play)).toEqual([]);
  return new Map([...saidWords(), ...seenUnits()]);
}

async function toldAtLogin(): Promise<Map<string, string>> {
  await enter();
  return told();
}

it.each([
  ['garden stands', isLoggedIn],
  ['code of all features has come', isGardenThere],
])('begins the day that begins before the %s', async (_what, holds) => {
  // Every other midnight a battle of the guilds begins.
  play.now = new Date(play.now).setHours(36);
  await play.pass(1000);
  change(spin);
  const midnight = new Date(play.now).setHours(24, 0, 0, 0);
  play.now = midnight - MINUTE;
  await begin(async () => {
    await play.until('the last moment of the day', holds);
    play.now = midnight;
  });
  const late = await told();
  const { state } = Mgr.data.CommonActivity.LuckTurn;
  expect([state, late]).toEqual([WheelState.open, await toldAtLogin()]);
});

it('counts once what the wheel brings that was paid for in the last game', async () => {
  const { routes } = play.login;
  const deliver = routes[DELIVER];
  routes[DELIVER] = () => {
    throw new Error('lost');
  };
  Mgr.data.User.addBind('wx', 1);
  purchaseFixed(SPIN_GOOD, RechargePage.LUCK_TURN);
  await play.pass(3000);
  const luck = vi.spyOn(play.game, 'random').mockImplementation((most) => Math.floor(0.7 * most));
  await begin(async () => void (routes[DELIVER] = deliver));
  await told();
  luck.mockRestore();
  const won = Mgr.cfg.row('Turntable', Mgr.data.CommonActivity.LuckTurn.id);
  expect(won?.rewardItems).toEqual([gold(20_000)]);
  // The money has counted since it was paid.
  const event = activityOf(player(), ActAndFunType.ACT_Reward)!;
  const { money } = progressIn(player(), event);
  expect([money > 0, Mgr.data.Main.Spending.activityMoney(event.activityId)]).toEqual([true, money]);
});

it('opens only what was tapped for last', async () => {
  await begin();
  const { buttom, top } = view(M.MainModule);
  const opened: number[][] = [];
  for (const button of [buttom.btn_rank, top.head, buttom.btn_friend]) await tap(button);
  for (let i = 0; i < 10; i++) {
    await play.pass(1000);
    opened.push(Mgr.module.getOpenModules().filter((id) => view(id)));
  }
  expect(new Set(opened.flat())).toEqual(new Set([M.FriendModule]));
});

it('shows what follows a new level before the player begins something else', async () => {
  await begin();
  change(({ bag }) => bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', PACK_LEVEL)!.exp - bag.exp));
  await play.until('the new level', () => view(M.LevelUpModule)?.touchable);
  await new Gardener(play).closeScreens();
  await tap(view(M.MainModule).buttom.btn_vase);
  await play.pass(10_000, 100);
  expect([Mgr.data.User.level, Mgr.module.getOpenModules()]).toEqual([PACK_LEVEL, [M.VaseBookModule]]);
});
