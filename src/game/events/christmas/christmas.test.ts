import { expect, it } from 'vitest';
import { BareClient } from '../../../../test/bareClient';
import { inGarden } from '../../../../test/inGarden';
import { Rpc } from '../../../core/net/rpc';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { christmasPlan, Thing } from './plan';
import { mayPick, periodsSince } from './rules';

const { open, tap, view, count, player, change, play, enter, told, loseAnswer } = inGarden({
  level: 12,
  scenario: 'next',
});
/** A hand reaches into the tree. */
const REACHED = 2500;
const HOUR = 3_600_000;
const GIFTS = [Thing.bell, Thing.cane, Thing.sock, Thing.ball, Thing.cookie];
/** One of each is enough for a star. */
const giveGifts = () => change(({ bag }) => bag.give(Object.fromEntries(GIFTS.map((id) => [id, 1]))));

it('lets each friend take so much, and gifts grow while nobody looks', () => {
  const limits = { limitPick: 2, limitPicked: 2 };
  const cases: [counts: [number, number][], userId: number, may: boolean][] = [
    [[], 1, true],
    [[[1, 1]], 1, true],
    [[[1, 2]], 1, false],
    [[[2, 2]], 1, true],
    [
      [
        [2, 1],
        [3, 1],
      ],
      1,
      false,
    ],
    [
      [
        [2, 1],
        [3, 1],
      ],
      2,
      true,
    ],
  ];
  for (const [counts, userId, may] of cases)
    expect([userId, mayPick(new Map(counts), userId, limits)]).toEqual([userId, may]);
  expect([periodsSince(0, HOUR, 600), periodsSince(1, HOUR, 0), periodsSince(1, HOUR, 600)]).toEqual([0, 0, 5]);
});

it('gives what hangs on the tree once, also when the answer is lost, and makes a star of it', async () => {
  const ui = await open(ModuleId.ChrisModule);
  const gifts = () => GIFTS.map(count);
  expect(gifts()).toEqual([0, 0, 0, 0, 0]);
  const onTree = () => Mgr.data.Activity.Chris.times;
  const ready = onTree();
  expect(ready).toBeGreaterThan(0);
  await loseAnswer('C_GAME_CHRISTMAS_TREE_REWARD', () => tap(ui.middle.reward0, REACHED));
  const sum = (counts: number[]) => counts.reduce((all, one) => all + one, 0);
  expect([sum(gifts()), sum(GIFTS.map((id) => player().bag.count(id)))]).toEqual([ready, ready]);

  giveGifts();
  await play.pass(2000);
  const compose = await open(ModuleId.ChrisComposeModule);
  await tap(compose.btn_compose, REACHED);
  expect([count(Thing.star), player().bag.count(Thing.star)]).toEqual([1, 1]);
});

it('makes nothing when its page closes before the gifts have met', async () => {
  giveGifts();
  await play.pass(2000);
  const stars = count(Thing.star);
  await tap((await open(ModuleId.ChrisComposeModule)).btn_compose);
  Mgr.module.closeModule(ModuleId.ChrisComposeModule);
  await play.pass(REACHED);
  expect([(await open(ModuleId.ChrisComposeModule)).touchable, count(Thing.star)]).toEqual([true, stars]);
});

it('tells at the login that somebody was at the tree, and asks for the tree once', async () => {
  const guest = { id: 'visit', userId: 1, time: play.now, isTaken: false };
  change((host) => host.part('christmas', () => ({ guests: [] as object[] })).guests.push(guest));
  const asked: string[] = [];
  play.onSend = (name) => name === 'C_GAME_CHRISTMAS' && asked.push(name);
  await enter();
  await play.pass(15_000);
  play.onSend = null;
  expect([isRed(RedPointType.CHRIS_RECORD), asked.length]).toEqual([true, 1]);
  // At the tree of another Christmas it is no news.
  change((host) => (host.part('christmas', () => ({ activityId: 0 })).activityId = 1));
  await enter();
  expect(isRed(RedPointType.CHRIS_RECORD)).toBe(false);
});

it('lets nobody be called home from a friend by a slow line, or a cut one', async () => {
  play.lag = 2000;
  const { middle } = await open(ModuleId.ChrisModule);
  const { Chris } = Mgr.data.Activity;
  Chris.inHome = false;
  play.lag = 0;
  await play.pass(3000);
  expect(Chris.inHome).toBe(false);
  play.cut();
  await play.until('the line', () => Rpc.me.isConnected);
  await play.pass(3000);
  expect(Chris.inHome).toBe(false);
  await tap(middle.btn_visit, 1000);
  expect(Chris.inHome).toBe(true);
});

it('ends in front of the player, and the next one begins with nothing', async () => {
  await open(ModuleId.ChrisModule);
  await open(ModuleId.ChrisRewardModule);
  // He has spent enough for a reward, and not taken it.
  Mgr.data.Main.RedPoint.setRedPoint(RedPointType.CHRIS_REWARD, true);
  await play.pass(130_000, 1000);
  expect(isRed(RedPointType.CHRIS_REWARD)).toBe(false);
  expect([view(ModuleId.ChrisModule), view(ModuleId.ChrisRewardModule)]).toEqual([undefined, undefined]);
  expect([count(Thing.star), player().bag.count(Thing.star)]).toEqual([0, 0]);
  expect(await open(ModuleId.ChrisModule)).toBeDefined();
});

it('lets the player pick from the same tree again the next day', async () => {
  const { id } = new BareClient({ server: play.game }, 7001);
  change((host) => host.part('friends', () => ({ ids: [] as number[] })).ids.push(id));
  const canPick = async () => {
    await open(ModuleId.ChrisVisitModule);
    return Mgr.data.Activity.Chris.getFriendTree(id)?.canSteal;
  };
  const activityId = Mgr.way.firstActivity(christmasPlan.functionId)!.activityId;
  const states = [await canPick()];
  for (let i = 0; i < 2; i++) {
    controllers.events.chrisStealFriend(activityId, id);
    await play.pass(500);
  }
  states.push(await canPick());
  // He stays at the tree meanwhile.
  await open(ModuleId.ChrisModule);
  await tap((await open(ModuleId.ChrisVisitModule)).list.getChildAt(0).btn_get);
  await play.midnight();
  expect([...states, Mgr.data.Activity.Chris.getFriendTree(id)?.canSteal]).toEqual([true, false, true]);
});

it('says of a tree that its owner has just emptied that nothing hangs there, not that it is done for today', async () => {
  const { middle } = await open(ModuleId.ChrisModule);
  await tap((await open(ModuleId.ChrisVisitModule)).list.getChildAt(0).btn_get);
  const friend = new BareClient({ server: play.game }, 7001);
  friend.ask('C_GAME_INFO');
  const { activityId } = Mgr.way.firstActivity(christmasPlan.functionId)!;
  friend.ask('C_GAME_CHRISTMAS_TREE_REWARD', { activityId });
  for (let i = 0; i < 2; i++) await tap(middle.reward0, REACHED);
  expect(told).toEqual(['树上还没有礼物']);
});

it('shows what has grown while the device slept, also when other news comes first', async () => {
  const { reward0, reward1, reward2, reward3, reward4 } = (await open(ModuleId.ChrisModule)).middle;
  const hanging = () => [reward0, reward1, reward2, reward3, reward4].filter(({ countLab }) => countLab.text).length;
  await tap(reward0, REACHED);
  const left = hanging();
  Edispatch.me.dispatch(ActivityCmd.CHRIS_UPDATE);
  await play.pass(HOUR, HOUR);
  await play.pass(2000);
  expect([left, hanging() > 0]).toEqual([0, true]);
});
