import { expect, it, vi } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Rpc } from '../../../core/net/rpc';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { COIN, DICE, dragonBoatPlan } from './plan';

const DAY = 86_400_000;
const { AlertModule, DragonBoatMapModule, DragonBoatRollModule, DragonBoatGameModule } = ModuleId;
const { DragonBoatChatModule, DragonBoatLoginModule, DragonBoatShopModule } = ModuleId;
const garden = inGarden({
  level: 12,
  scenario: 'one:DRAGON_BOAT',
  prepare: ({ bag }) => bag.give({ [DICE]: 200, [COIN]: 100 }),
});
const { play, view, open, tap, count, change, breakLine, loseAnswer, player, enter } = garden;
const id = () => Mgr.way.firstActivity(dragonBoatPlan.functionId)!.activityId;
const events = () => controllers.events;
const boat = () => player().part('dragonBoat', () => ({})) as any;
/** The server's dice show this; the client's side of chance goes on as it was. */
const dice = (face: number) => Object.assign(play.game, { random: () => face - 1 });
const agrees = () => {
  change(({ bag }) => expect([count(DICE), count(COIN)]).toEqual([bag.count(DICE), bag.count(COIN)]));
};

/** Throws once, and skips the light that runs over the die. */
async function row(face: number, ms = 4000) {
  dice(face);
  const { btn_main } = view(DragonBoatMapModule).btn_do;
  await tap(btn_main, 900);
  // Other things are drawn as well.
  dice(1);
  const { rect } = view(DragonBoatRollModule);
  await tap(rect, 1000);
  await tap(rect, ms);
}

it('has a guest in the garden, who leaves with it', async () => {
  const activity = Mgr.way.firstActivity(dragonBoatPlan.functionId)!;
  const guests: number[] = [];
  for (const endTime of [0, activity.endTime]) {
    Object.assign(activity, { endTime });
    Mgr.way.updateActivity();
    await play.pass(3000);
    guests.push(Mgr.actor.getActorsByType(ActorType.loogn).length);
  }
  expect(guests).toEqual([0, 1]);
});

it('rows where the dice say, and takes one for each throw', async () => {
  const ui = await open(DragonBoatMapModule, id());
  const [before, coins] = [count(DICE), count(COIN)];
  await row(2);
  expect([boat().cell, Mgr.data.Activity.DragonBoat.index, before - count(DICE)]).toEqual([103, 103, 1]);
  await tap(ui.btn_do.btn_change);
  await row(1);
  // Coins, five times as many.
  expect([boat().cell, before - count(DICE), count(COIN) - coins]).toEqual([104, 6, 40]);
  agrees();
});

it('neither loses nor doubles a throw whose answer is lost', async () => {
  const ui = await open(DragonBoatMapModule, id());
  const before = count(DICE);
  dice(1);
  await loseAnswer('C_MONOPOLY_PLAY', () => tap(ui.btn_do.btn_main));
  expect(before - player().bag.count(DICE)).toBe(1);
  const { rect } = view(DragonBoatRollModule);
  await tap(rect, 1000);
  await tap(rect, 4000);
  agrees();
  // It has led to a game.
  await tap(view(DragonBoatGameModule).btn_left);
  await tap(ui.btn_close);
  expect(view(DragonBoatMapModule)).toBeUndefined();
});

it('asks at the end of a round: the boat stays, or swims on to the lake', async () => {
  change(() => Object.assign(boat(), { cell: 115, choice: null }));
  await open(DragonBoatMapModule, id());
  await row(4);
  const ask = view(AlertModule);
  expect([boat().choice?.stop, boat().cell]).toEqual([103, 115]);
  await tap(ask.btn_canel, 4000);
  expect([boat().choice, boat().map, boat().cell]).toEqual([null, 1, 103]);
  await tap(view(DragonBoatMapModule).btn_close);

  change(() => Object.assign(boat(), { cell: 116 }));
  await open(DragonBoatMapModule, id());
  const dicesBefore = count(DICE);
  await row(1);
  // Nobody decides for him while the line is cut, nor is the choice lost that he makes then.
  await breakLine();
  await breakLine(() => tap(view(AlertModule).btn_sure));
  expect([boat().map, boat().cell, Mgr.data.Activity.DragonBoat.type]).toEqual([2, 201, 2]);
  expect(count(DICE)).toBe(dicesBefore);
  agrees();
});

it.each([
  [102, DragonBoatGameModule],
  [105, DragonBoatChatModule],
  [114, AlertModule],
])('comes from cell %i to screen %i, whatever becomes of the line on the way', async (cell, screen) => {
  for (const meanwhile of [undefined, () => play.pass(5000)]) {
    change(() => Object.assign(boat(), { map: 1, cell, choice: null }));
    await open(DragonBoatMapModule, id());
    await row(3, 300);
    await breakLine(meanwhile);
    expect(Mgr.module.isOpen(screen)).toBe(true);
    Mgr.module.closeModuleAll([ModuleId.MainModule]);
    await play.pass(1000);
  }
});

it('gives a game and a story their reward once, and only where the boat is', async () => {
  const claim = async (indexId: number) => {
    const before = count(COIN);
    events().dbMapReward(id(), indexId);
    await play.pass(500);
    return count(COIN) - before;
  };
  expect(await claim(0)).toBe(0);
  change(() => Object.assign(boat(), { prize: { storyId: 0 } }));
  expect([await claim(0), await claim(0)]).toEqual([30, 0]);
  change(() => Object.assign(boat(), { prize: { storyId: 1 } }));
  // Without an answer there is nothing yet, and only an answer counts.
  expect([await claim(0), await claim(101), await claim(105), await claim(106)]).toEqual([0, 0, 10, 0]);
  // Nobody is asked in this one, and nobody has won a race.
  change(() => Object.assign(boat(), { prize: { storyId: 2 } }));
  expect([await claim(0), TopEffectPlay.me.isPlaying('boat_won')]).toEqual([10, false]);
});

it('takes no time from whoever rows while the game waits for its line', async () => {
  const ui = await open(ModuleId.DragonBoatGame1Module, id());
  await play.pass(6000);
  const left = () => Number(ui.countLab.text.match(/(\d+)\)$/)[1]);
  const before = left();
  await breakLine(() => {
    Rpc.me.sendHeartCmd();
    return play.pass(20_000);
  });
  expect(left()).toBeGreaterThan(before - 8);
});

it('counts on for whoever holds the drum while others follow', async () => {
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0);
  const ui = await open(ModuleId.DragonBoatGame1Module, id());
  await play.until('the drum', () => ui.btn_long.visible);
  const { x, y } = ui.localToGlobal(ui.btn_long.x, ui.btn_long.y);
  stage.touch('down', x, y);
  await play.pass(8000);
  const before = Number(ui.valueLab.text);
  await play.pass(1000);
  stage.touch('up', x, y);
  chance.mockRestore();
  expect(Number(ui.valueLab.text)).toBeGreaterThan(before);
});

it('rewards a game that was won, also when the line is down at its end', async () => {
  change(() => Object.assign(boat(), { prize: { storyId: 0 } }));
  const before = count(COIN);
  const ui = await open(ModuleId.DragonBoatGame2Module, id());
  const buttons = Array.from({ length: 10 }, (_, i) => ui[`item${i}`]);
  const isOpen = () => view(ModuleId.DragonBoatGame2Module) !== undefined;
  await play.pass(4000);
  // Back from another program: its own music goes on.
  SDKMgr.me.onAppPauseHandler();
  SDKMgr.me.onAppResumeHandler();
  expect(SoundMgr.me).toMatchObject({ isMusicOn: true, music: 'sgamebgm2' });
  play.isOnline = false;
  play.cut();
  for (let picks = 0; picks < 40 && isOpen(); picks++) {
    const next = Array.from({ length: ui.list.numChildren }, (_, i) => ui.list.getChildAt(i)).find(
      ({ img_do }) => !img_do.visible,
    );
    await tap(
      buttons.find(({ iconLoader }) => iconLoader.url === next.iconLoader.url),
      100,
    );
  }
  expect([isOpen(), TopEffectPlay.me.isPlaying('boat_won'), count(COIN) - before]).toEqual([false, true, 0]);
  play.isOnline = true;
  await play.until('the reward', () => count(COIN) > before);
  await play.pass(1500);
  expect(count(COIN) - before).toBe(30);
  agrees();
});

it('signs the day, and missed days for a price that rises', async () => {
  change(({ bag }) => bag.add(FixedItemId.Diamond, 100));
  let ui = await open(DragonBoatLoginModule, id());
  const dicesBefore = count(DICE);
  await tap(ui.item1);
  await tap(ui.item1);
  await tap(ui.item2);
  expect([ui.item1, ui.item2].map(({ show }) => show.selectedIndex)).toEqual([2, 0]);
  expect(count(DICE) - dicesBefore).toBe(5);
  play.now += 3 * DAY;
  await enter();
  const diamonds = count(FixedItemId.Diamond);
  ui = await open(DragonBoatLoginModule, id());
  // Nobody knows yet what a missed day costs, nor which ones are signed.
  await tap(ui.item2);
  expect([view(AlertModule), ui.item1.show.selectedIndex]).toEqual([undefined, 1]);
  events().getDBInfo(id());
  await play.pass(700);
  expect(ui.item1.show.selectedIndex).toBe(2);
  // The second one is asked about before the first one's answer.
  play.lag = 2000;
  for (const [day, price] of [
    [ui.item2, 10],
    [ui.item3, 20],
  ]) {
    await tap(day);
    expect(view(AlertModule).txt_tip.text).toContain(`${price}`);
    await tap(view(AlertModule).btn_sure);
  }
  play.lag = 0;
  await play.pass(2500);
  expect([diamonds - count(FixedItemId.Diamond), ui.item3.show.selectedIndex]).toEqual([30, 2]);
  await tap(ui.item4);
  expect([Mgr.data.Activity.loginCount(id()), ui.box0.status.selectedIndex]).toEqual([4, 1]);
  const before = count(DICE);
  await tap(ui.box0, 3000);
  expect([count(DICE) - before, ui.box0.status.selectedIndex]).toEqual([3, 2]);
});

it('counts the song once a day, and its first reward once', async () => {
  const before = count(DICE);
  for (let i = 0; i < 2; i++) {
    events().dbMusicPlay(id());
    events().dbMusicPlayReward(id());
    events().dbMusicShare(id());
    await play.pass(500);
  }
  const { DragonBoat } = Mgr.data.Activity;
  expect([DragonBoat.playCount, DragonBoat.shareCount, count(DICE) - before]).toEqual([1, 1, 5]);
  // Whoever leaves the song open hears it, and shares it, for the new day as well.
  await open(ModuleId.DragonBoatModule);
  const ui = await open(ModuleId.DragonBoatMusicModule);
  const shared = ui.showShareReward.selectedIndex;
  play.now = new Date(play.now).setHours(24, 0, 0, 0) - 5000;
  await play.pass(10_000);
  expect([shared, ui.showShareReward.selectedIndex]).toEqual([0, 1]);
  await tap(ui.btn_play);
  expect(DragonBoat.playCount).toBe(2);
  agrees();
});

it('sells for coins and for ingredients, and anew each day', async () => {
  const ui = await open(DragonBoatShopModule);
  await tap(ui.tab2);
  const cells = Array.from({ length: ui.panel.numChildren }, (_, i) => ui.panel.getChildAt(i)).filter(
    (one) => one.btn_cost,
  );
  expect(cells.length).toBe(10);
  const featured = cells.filter(({ btn_do }) => btn_do.visible);
  await tap(featured[2].btn_do);
  const { btn_exchange, list } = view(ModuleId.DragonBoatExchangeModule);
  const before = count(FixedItemId.SpeedUp);
  change(({ bag }) => bag.give({ 20030071: 1, 20030072: 1 }));
  await play.pass(1500);
  expect(list.getChildAt(1).countLab.text).toContain('>1<');
  await tap(btn_exchange, 1500);
  expect(count(FixedItemId.SpeedUp) - before).toBe(3);
  expect(featured[2].sold.selectedIndex).toBe(1);
  play.now = new Date(play.now).setHours(24, 0, 0, 0) - 5000;
  await play.pass(10_000);
  expect(featured[2].sold.selectedIndex).toBe(0);
});
