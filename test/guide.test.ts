import { expect, it, vi } from 'vitest';
import { ProfileType, WayId } from '../src/core/config/ids';
import { Rpc } from '../src/core/net/rpc';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { controllers } from '../src/core/session/controller/controllers';
import { Mgr } from '../src/core/session/locator/mgr';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { resizeStage } from '../src/engine/display/stage';
import type { FarmInfo } from '../src/game/farm/farmInfo';
import { mapState } from '../src/game/scene/garden';
import { differences } from './agreement';
import { Play } from './harness';
import { Learner } from './learner';

const HOUR = 3_600_000;
/** The last line of the last lesson. */
const END = '19_5';
/** Whoever has tapped in vain so often thinks that the game hangs. */
const MOST_TAPS = 20;
const LONGEST = 60_000;
// Both ends report what is lost with a connection.
for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});

const play = new Play({ hasGuide: true });
const me = new Learner(play);

/** What the current step teaches; nothing while the garden is free. */
const lesson = () => {
  const { guideId, currentCfg } = Mgr.data.guide;
  return me.step && currentCfg?.teaches ? `${guideId}_${currentCfg.backStep} ${currentCfg.teaches}` : '';
};

/** The last step that the server knows to be done. */
function learnt(): string {
  const { profileInfoList } = play.game.snapshot(play.game.player(GlobalConfig.userId)!);
  const record = profileInfoList!.find((one) => one?.infoType === ProfileType.USER_INFO_TYPE_GUIDE);
  return JSON.parse(record!.info!).at(-1) ?? '';
}

const garden = () => controllers.garden;
const plots = (holds: (plot: FarmInfo) => boolean) =>
  Mgr.data.Scene.farms.filter((plot) => !plot.isTechnology && holds(plot));

/** What is taught, done by another way than the finger's, or at least begun. */
const otherWays: Record<string, (id: number) => unknown> = {
  sow() {
    const [flower] = Mgr.data.Main.Bag.getHarvestedFlowers(false);
    garden().plantFarm(flower.id, [plots(({ canSow }) => canSow).at(-1)!.farmId]);
  },
  water: () => garden().waterFarm(plots(({ canWater }) => canWater)),
  harvest: () => garden().harvestFarm(plots(({ canReap }) => canReap).map(({ farmId }) => farmId)),
  order: () => controllers.main.completeOrder(),
  async breed() {
    const { Cultivate, Bag } = Mgr.data.Main;
    // A way leads into the house past its padlock.
    Mgr.way.goto(WayId.Breeding);
    await me.wait(300);
    if (!Cultivate.flowerId) controllers.main.cultivatePlant(Bag.getSeeds()[0].id);
    await me.wait(300);
    controllers.main.cultivateSpeedUp();
    await me.wait(300);
    controllers.main.cultivateHarvest();
  },
  arrange: () => Mgr.module.openModule(ModuleId.FlowerMakerModule),
  sell: () => Mgr.module.openModule(ModuleId.FlowerSoldModule),
  meet: () => controllers.main.unlockNPC('npc_10'),
  place: (id) => controllers.main.buildingUnlock(id),
  reward: (id) => controllers.main.getMainTaskReward(id),
  look: (id) => Mgr.module.openModule(id),
  ask: (id) => Mgr.module.openNamed(id, [Mgr.data.Main.Order.getOrderNpcInfo(0), 'npc_01']),
  close: (id) => Mgr.module.closeModule(id),
};
async function goOtherWay(): Promise<void> {
  const { teaches, teachesId } = Mgr.data.guide.currentCfg!;
  await otherWays[teaches](teachesId);
  // A building opens.
  await play.until('a garden at rest', () => !mapState.isStoryShowing);
}

async function turnAway(): Promise<void> {
  // A new level is celebrated to its end.
  if (!Mgr.data.User.isRising) Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await me.wait(300);
  Mgr.module.openModule(ModuleId.BagModule);
  await me.wait(1000);
  await me.closeScreens();
}

async function loseTheLine(): Promise<void> {
  play.isOnline = false;
  play.cut();
  // He goes on tapping.
  for (let taps = 0; taps < 3; taps++) await me.obey();
  play.isOnline = true;
  await play.until('a connection', () => Rpc.me.isConnected);
}

type Detour = () => Promise<void>;
it.each<[what: string, before: Detour | null, inTheMiddle: Detour | null]>([
  ['nothing else', null, null],
  ['what they teach, by another way', goOtherWay, null],
  ['that when he has begun to follow', null, goOtherWay],
  ['something else', turnAway, turnAway],
  ['the same on a lost line', loseTheLine, loseTheLine],
  ['nothing until tomorrow', null, () => me.enter()],
])(
  'leads through the first hour a player who does %s',
  async (_what, before, inTheMiddle) => {
    await me.enter(true);
    const detours = new Set<string>();
    let [last, taps, since] = ['', 0, play.now];
    for (const end = play.now + HOUR; learnt() !== END && play.now < end; ) {
      const now = lesson();
      const isSame = now === last;
      if (!isSame) [last, taps, since] = [now, 0, play.now];
      if (now && (taps > MOST_TAPS || play.now - since > LONGEST))
        throw new Error(`${now} holds the player in ${me.step}`);
      const when = now && `${now}${isSame && Mgr.guide.pointer.isPointing}`;
      const detour = isSame ? inTheMiddle : before;
      if (when && detour && !detours.has(when)) {
        detours.add(when);
        await detour();
      } else if (!me.step) await me.followTask();
      else if (await me.obey()) taps++;
    }
    expect([learnt(), differences(play)]).toEqual([END, []]);
  },
  120_000,
);

it('has taught watering with the first plot, however many are thirsty', async () => {
  await me.enter(true);
  while (!lesson().endsWith('sow')) await me.obey();
  // A seed that is drawn over the field sows all of it.
  const [flower] = Mgr.data.Main.Bag.getHarvestedFlowers(false);
  const free = plots(({ canSow }) => canSow).map(({ farmId }) => farmId);
  garden().plantFarm(flower.id, free);
  while (!lesson().endsWith('water') || !(await me.obey())) await me.wait(100);
  await me.wait(2000);
  expect([lesson(), plots(({ canWater }) => canWater).length]).toEqual(['302_1 harvest', free.length - 1]);
});

it('has the new flower sown, though there is no more of the old ones', async () => {
  await me.enter(true);
  while (lesson() !== '4_2 sow') await (me.step ? me.obey() : me.followTask());
  for (const { id } of Mgr.data.Main.Bag.getHarvestedFlowers(false)) Mgr.data.setItem(id, 0);
  const free = () => plots(({ canSow }) => canSow).length;
  const before = free();
  while (lesson().endsWith('sow')) await me.obey();
  expect([lesson(), free()]).toEqual(['4_4 water', before - 1]);
});

it.each([
  ['arrange', () => Mgr.data.setItem(Number(Mgr.cfg.rows('Ikebana')[0].flowerCombinationId[0].entityID), 0)],
  ['sell', () => Object.assign(Mgr.data.Scene.getTabel(1)!, { itemId: 1 })],
])('leaves the player free while he lacks what the finger would lead him to: %s', async (what, lose) => {
  await me.enter(true);
  while (!lesson().endsWith(what)) await (me.step ? me.obey() : me.followTask());
  lose();
  await me.wait(500);
  expect(Mgr.guide.isRunning).toBe(false);
});

it('takes the first taps on what it points at', async () => {
  // On a long phone the exits of whole pages stand lower.
  resizeStage(750, 1624);
  await me.enter(true);
  const taps = new Map<string, number>();
  for (const end = play.now + HOUR; learnt() !== END && play.now < end; ) {
    const { step } = me;
    if (!step) await me.followTask();
    else if (await me.obey()) taps.set(step, (taps.get(step) ?? 0) + 1);
  }
  // What is on its way meanwhile takes one or two more.
  expect([learnt(), [...taps].filter(([, count]) => count > 3)]).toEqual([END, []]);
});
