import { readdirSync, readFileSync } from 'node:fs';
import { MapLayerBaseType } from '../../src/core/framework/map/mapConstants';
import { features } from '../../src/core/session/features';
import { Mgr } from '../../src/core/session/locator/mgr';
import { StartModule } from '../../src/core/session/start/startModule';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import type { Screen } from '../../src/core/ui/screen/screen';
import { InputField } from '../../src/engine/display/inputField';
import { stage } from '../../src/engine/display/stage';
import { Touch } from '../../src/engine/display/touch';
import type { GObject } from '../../src/engine/toolkit/object';
import { ROOT } from '../../tools/files';
import { buttonsOf, isWithinReach, middleOf } from '../gardener';
import { saidWords, shownParts } from '../shown';
import type { ChancePlayer } from './chancePlayer';
import { happenings } from './happenings';
import { FLEETING, screenOf } from './rules';

export type Dice = (limit: number) => number;
const oneOf = <T>(dice: Dice, list: readonly T[]): T => list[dice(list.length)];

type Choose = (dice: Dice, me: ChancePlayer) => readonly (string | number)[] | undefined;
/** How often it is taken, compared with the others, what it is taken with, if it can be taken now, and what it does. */
type Step = readonly [often: number, choose: Choose, take: (me: ChancePlayer, ...values: any[]) => unknown];

const TRIES = 12;
const HOUR = 3_600_000;
const isButton = ({ displayObject }: GObject) => displayObject.touchEnabled && displayObject.hasListener(Touch.CLICK);

/** What others are opened with, their tests tell. */
const given = readdirSync(`${ROOT}src`, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('screens.test.ts'))
  .flatMap((file) => readFileSync(`${ROOT}src/${file}`, 'utf8').match(/(?<=\b(M|ModuleId)\.)\w+/g) ?? [])
  .map((name) => ModuleId[name as keyof typeof ModuleId] as number);
/** What opens with the game or before it, on another host, for developers, or when its owner has been met. */
const NOWHERE = /^(loading|idAuth|technolog)| (tt|gm|main$)/;
const YES = /(sure|ok|yes|buy|cost)$/i;
/** A screen has come or gone, and nobody looks at it meanwhile (ms). */
const [MOVED, FRAME] = [700, 175];

/** What comes by itself once nothing else is open, as the greetings do: the end of a challenge, and the offer of another one. */
const LATER: readonly number[] = [ModuleId.SuperOrderRewardModule, ModuleId.SuperOrderTipModule];

/** What a screen asks as it opens. */
const ASKS: readonly number[] = [ModuleId.AlertModule, ModuleId.CAlertModule];

/** What has a price comes first, then what does something or is only looked at, and last what leads away. */
const [DOES, LEADS_AWAY] = [
  /^\d+\..*(btn|Btn|house|box)\w*$/,
  /(close|back|cancel|canel|exit|help|left|right|hide|tab|select)\w*$/i,
];

/** Rows of a list are all alike, but not the icons of the main screen. */
export const sortOf = (path: string) => (path.startsWith('103.') ? path : path.replace(/\.\d+/g, ''));

const SLACK = 24;
const isLong = ({ scrollPane: pane }: any) =>
  pane?.touchEffect && (pane.contentHeight > pane.viewHeight + SLACK || pane.contentWidth > pane.viewWidth + SLACK);

/** Something that takes taps, rather what hardly ever got one, and numbers below the limits. */
const button =
  (...limits: number[]): Choose =>
  (dice, { touched }) => {
    const shown = [...shownParts()];
    const parts = shown.filter(([, part]) => isButton(part));
    // What pops up on the map goes away with the next tap beside it.
    const popUps = parts.filter(([path]) => !/^\d/.test(path));
    const all = popUps.length ? popUps : parts;
    const prices = shown.filter(([, { text }]) => /^[\d,]+\D{0,2}$/.test(text ?? '')).map(([path]) => path);
    const isPriced = (path: string) => prices.some((one) => one.startsWith(path));
    const rank = (path: string) => (LEADS_AWAY.test(path) ? 3 : isPriced(path) ? -3 : DOES.test(path) ? 0 : 1);
    const times = (path: string) => touched.get(sortOf(path)) ?? rank(path);
    const [first] = Array.from({ length: all.length && TRIES }, () => oneOf(dice, all))
      .filter(([, { displayObject }]) => isWithinReach(displayObject))
      .sort(([a], [b]) => times(a) - times(b));
    if (!first) return undefined;
    // Where nothing is new, he soon goes on.
    touched.set(sortOf(first[0]), times(first[0]) + (LEADS_AWAY.test(first[0]) ? 0.2 : 1));
    return [first[0], ...limits.map(dice)];
  };
/** Where a part is now. A second question looks like the first, on another screen. Without it the finger touches nothing. */
function at(path: string): [x: number, y: number] {
  const parts = shownParts();
  const name = path.replace(/^\d+/, '');
  const part = parts.get(path) ?? [...parts].find(([one]) => one.replace(/^\d+/, '') === name)?.[1];
  const { x, y } = part ? middleOf(part.displayObject) : { x: -1, y: -1 };
  return [x, y];
}
const screens = () => Mgr.module.getOpenModules().length;

/** A screen is open, and no news of the day will come over it. */
const isQuiet = () => screens() > 0 && StartModule.me.isOpenComplete;

/** The screens that need nothing to be opened with. */
const places = () =>
  Mgr.module.all().filter((one) => !given.includes(one.id) && !NOWHERE.test(`${one.package} ${one.component}`));

/**
 * Lets all come that is on its way. Then a screen says what it says when it is opened anew. From the `start` on he has touched
 * nothing; otherwise it may say what he has chosen there.
 */
async function compareAnew(me: ChancePlayer, start?: Map<string, string>): Promise<void> {
  const { play, rules } = me;
  // The news of the day wait until he has closed what he has begun.
  const { isOpenComplete: isGreeted } = StartModule.me;
  // A tap may open again what has rightly closed, a question comes with what others do, and some news once nothing is open.
  const isOther = (path: string) => [...me.closed, ...gone, ...ASKS, ...awaited].includes(Number(screenOf(path)));
  const isKnown = (path: string) => (isGreeted && me.isNear && !isOther(path)) || start?.has(screenOf(path));
  // What he opens for the first time today may take a red dot from the main screen, or from the page below.
  const isTold = (path: string) =>
    (start && !/^103.*redPoint/.test(path)) ||
    (me.isUntouched && !/^103\.|redPoint/i.test(path)) ||
    path === screenOf(path);
  const said = () => new Map([...saidWords()].filter(([path]) => isKnown(path) && isTold(path)));
  const openAnew = async (words: Map<string, string>) => {
    const { deeds } = rules;
    const { nextEnd } = me;
    if ((await me.openAnew(words)) === words) return words;
    // Some only show after a while what there is to do.
    await play.pass(7000, 400);
    // What a page fetches for him as it opens, he didn't have before.
    return rules.deeds > deeds || me.nextEnd !== nextEnd ? words : said();
  };
  play.game.live = () => {};
  await play.pass(12_000, 400);
  play.lag = 0;
  // Lost pieces are asked for again, after a while.
  await play.until('the code of all screens', () => !Mgr.module.askForMore, 300_000);
  await play.pass(3000, 200);
  const { gone } = me;
  const greetings = features.flatMap((feature) => feature.greetings ?? []).map(({ module }) => module);
  const awaited = [...greetings, ...LATER].filter((id) => !Mgr.module.isOpen(id));
  const left = said();
  const open = Mgr.module.getOpenModules().filter((id) => !ASKS.includes(id) && !FLEETING.test(`${id}`));
  // What a time has run out for comes at once.
  const news = open.filter((id) => !isGreeted && greetings.includes(id) && !isKnown(`${id}`));
  if (news.length > 0 && news.length < open.length)
    rules.faults.push(`screen ${news} opens over what he has begun: ${open}`);
  // Under the celebration of a level everything rests.
  if (!Mgr.module.isOpen(ModuleId.LevelUpModule)) {
    const anew = await openAnew(left);
    if (!rules.isSame(left, anew)) rules.compare(left, anew, await openAnew(anew), start);
  }
  Reflect.deleteProperty(play.game, 'live');
  me.closeAll();
  if (!isGreeted) await me.readAllNews();
}

/** All that a player can do, and what can happen to him. */
export const steps: Readonly<Record<string, Step>> = {
  // Sometimes twice, at once. Where a text is asked for, he types a number.
  tap: [
    40,
    button(10_000, 3000),
    async ({ play }, path, text, gap) => {
      const [field, place] = [shownParts().get(path)?.displayObject, at(path)];
      stage.tap(...place);
      if (field instanceof InputField) field.type(`${text}`);
      if (gap < 400) await play.pass(gap).then(() => stage.tap(...place));
    },
  ],
  // Buys something, says yes to what is asked, and buys it again, or the next one, before the answer has come.
  buy: [
    120,
    button(2),
    async ({ play }, path, isNext) => {
      const nameOf = (one: string) => one.replace(/\d+/g, '');
      const alike = [...shownParts().keys()].filter((one) => nameOf(one) === nameOf(path));
      const isYes = ([one, part]: [string, GObject]) =>
        YES.test(one) &&
        !one.startsWith(`${path.split('.')[0]}.`) &&
        isButton(part) &&
        isWithinReach(part.displayObject);
      const findYes = () => [...shownParts()].find(isYes)?.[0];
      for (let bought = 0; bought < 3; bought++) {
        stage.tap(...at(alike[(alike.indexOf(path) + bought * isNext) % alike.length] ?? path));
        await play.pass(MOVED, FRAME);
        // Some ask twice, or lead to one another.
        const said = new Set<string>();
        for (let next = findYes(); next && !said.has(next); next = findYes()) {
          said.add(next);
          stage.tap(...at(next));
          await play.pass(MOVED, FRAME);
        }
      }
    },
  ],
  // The finger rests, and goes elsewhere; sometimes the device takes it away there.
  slip: [
    9,
    button(1000, stage.width, stage.height),
    async ({ play }, path, ms, toX, toY) => {
      const [x, y] = at(path);
      stage.touch('down', x, y);
      for (const share of [0, 0.4, 0.7, ms % 3]) {
        await play.pass(ms >> 2);
        stage.touch('move', x + (toX - x) * share, y + (toY - y) * share);
      }
      if (ms % 8) stage.touch('up', stage.mouseX, stage.mouseY);
      else stage.touch('up', -1, -1);
    },
  ],
  // Moves a list that is longer than its place. Its page may close under the finger, and open anew.
  swipe: [
    20,
    (dice) => {
      const lists = [...shownParts()].filter(([, part]) => isLong(part) && isWithinReach(part.displayObject));
      return lists.length ? [oneOf(dice, lists)[0], dice(4)] : undefined;
    },
    async (me, path, kind) => {
      for (const isClosing of kind ? [false] : [true, false]) {
        const list: any = shownParts().get(path);
        if (!list || !isLong(list) || !isWithinReach(list.displayObject)) return;
        const [x, y] = at(path);
        const { place, contentHeight, viewHeight } = list.scrollPane;
        const isUpright = contentHeight > viewHeight + SLACK;
        const way = (isUpright ? place.y : place.x) > 0 ? 40 : -40;
        const move = (far: number) =>
          stage.touch('move', x + (isUpright ? 0 : far * way), y + (isUpright ? far * way : 0));
        stage.touch('down', x, y);
        for (let far = 1; far < 5; far++) await me.play.pass(50).then(() => move(far));
        // A finger that is too quick for a new page moves nothing there.
        const { isIgnored } = stage as any;
        if (!isIgnored && place.x === list.scrollPane.place.x && place.y === list.scrollPane.place.y)
          throw new Error(`${sortOf(path)} doesn't follow the finger`);
        const release = async () => {
          move(5);
          stage.touch('up', stage.mouseX, stage.mouseY);
        };
        if (isClosing) await me.openAnew(undefined, release).then(() => me.wait(MOVED));
        else await release();
      }
    },
  ],
  // Goes to somebody or something on the map.
  visit: [
    60,
    (dice) => {
      const { npcs, tabelRenders, farmArray, dressRenderArray, buildingLocks } = Mgr.sceneView;
      const units = [npcs.getValues(), buildingLocks.getValues(), tabelRenders, dressRenderArray, farmArray.slice(-24)];
      const unit: any = oneOf(dice, [...units, Mgr.actor.actors].flat());
      return unit && screens() < 1 ? [unit.mapX, unit.mapY, dice(3) * 25] : undefined;
    },
    (_, mapX, mapY, rise) => {
      Mgr.scene.setMapPosition(mapX, mapY);
      const { x, y } = Mgr.scene.mapToStage(mapX, mapY);
      stage.tap(x, y - rise);
    },
  ],
  // Touches what is there on the map, as it lies now.
  poke: [
    20,
    (dice) => (screens() > 0 ? undefined : [dice(1000)]),
    (_, i) => {
      // The first screens may be there before the garden is.
      const layer = Mgr.scene.getMapLayerContainer(MapLayerBaseType.INDEX_BUILDING);
      const units = layer ? buttonsOf(layer).filter(isWithinReach) : [];
      const places = units.map(middleOf).filter(({ x, y }) => x > 0 && x < stage.width && y > 0 && y < stage.height);
      if (places.length) stage.tap(places[i % places.length].x, places[i % places.length].y);
    },
  ],
  // Whatever is open ends.
  leave: [30, () => (screens() > 0 ? [] : undefined), (me) => me.closeScreens()],
  // Goes to a screen, if need be by another one of its kind that a way leads to. There the line may be slow.
  way: [
    400,
    (dice, { liked }) => {
      const all = places().map(({ id }) => id);
      const again = all.filter((id) => liked.includes(id));
      return screens() < 1 ? [oneOf(dice, dice(2) && again.length ? again : all), dice(3) && dice(3000)] : undefined;
    },
    async ({ play, rules }, id, lag) => {
      const ways = new Map(Mgr.cfg.rows('GetWay').map((way) => [way.openModuleId, way.id]));
      const kind = Mgr.module.all().find((one) => one.id === id)!.package;
      const isHub = (one: Screen) => one.package === kind && kind !== 'main' && ways.has(one.id);
      const hub = ways.has(id) ? id : places().find(isHub)?.id;
      play.lag = hub === id ? lag : 0;
      if (hub) Mgr.way.goto(ways.get(hub)!);
      await play.pass(MOVED, FRAME);
      if (hub !== id && (!hub || Mgr.module.isOpen(hub))) {
        // Nobody has looked whether he may go there.
        rules.isLineGood = false;
        play.lag = lag;
        Mgr.module.openNamed(id);
      }
    },
  ],
  // What can happen to him at any time.
  happen: [
    8,
    (dice) => [oneOf(dice, Object.keys(happenings)), dice(1000)],
    (me, what, chance) => happenings[what](me, chance),
  ],
  // What he will answer his device, which asks for payments, videos and shares.
  decide: [1, (dice) => [dice(4)], (me, choice) => void (me.choice = choice)],
  // Nobody touches the game, which goes on, also over midnight. When the device sleeps, nothing does.
  wait: [
    5,
    (dice) => (dice(5) ? [dice(dice(9) ? 20_000 : HOUR), 0] : [oneOf(dice, [0.1, 1, 9]) * HOUR, 1]),
    async ({ play }, ms, isAsleep) => {
      if (isAsleep) stage.event('visible', false);
      await play.pass(ms, isAsleep ? ms : 50 + (ms >> 7));
      if (isAsleep) stage.event('visible', true);
    },
  ],
  // Leaves open what is open while something happens, and looks whether it has followed.
  stay: [
    40,
    (dice, { hasTyped }) =>
      isQuiet() && !hasTyped ? [oneOf(dice, Object.keys(happenings)), oneOf(dice, [0, 3000]), dice(1000)] : undefined,
    async (me, what, lag, chance) => {
      const { play } = me;
      play.game.live = () => {};
      // A new day may be about to begin, and what he opens first then takes its red dot.
      await play.pass(3000, 200);
      await me.openAnew();
      await play.pass(2000, 200);
      let start = saidWords();
      play.lag = lag;
      await happenings[what](me, chance);
      // What was on its way then still comes.
      if (chance % 2 || what === 'login') {
        await me.openAnew();
        await play.pass(MOVED, FRAME);
        // Others may have come by themselves, and a tab may be closed by now.
        const now = saidWords();
        start = new Map([...start].map(([path, words]) => [path, now.get(path) ?? words]));
      }
      await compareAnew(me, start);
    },
  ],
  // Looks whether what is open is what opens anew.
  look: [40, (_, { isNear }) => (isQuiet() && isNear ? [] : undefined), (me) => compareAnew(me)],
  // The line dies for so long; the game hears of it at once, or at the end.
  lose: [
    2,
    (dice) => [dice(20_000), dice(2)],
    async ({ play }, ms, isTold) => {
      play.isOnline = false;
      if (isTold) play.cut();
      await play.pass(ms, 100);
      play.isOnline = true;
      play.cut();
    },
  ],
};
