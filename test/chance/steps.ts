import { countWork } from '../../server/game/areas/tasks';
import { ItemKind, TaskType } from '../../src/core/config/ids';
import { MapLayerBaseType } from '../../src/core/framework/map/mapConstants';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { InputField } from '../../src/engine/display/inputField';
import { stage } from '../../src/engine/display/stage';
import { Touch } from '../../src/engine/display/touch';
import type { GObject } from '../../src/engine/toolkit/object';
import { buttonsOf, isWithinReach, middleOf } from '../gardener';
import { shownParts } from '../shown';
import type { ChancePlayer } from './chancePlayer';

export type Dice = (limit: number) => number;
const oneOf = <T>(dice: Dice, list: readonly T[]): T => list[dice(list.length)];

type Choose = (dice: Dice, touched: Map<string, number>) => readonly (string | number)[] | undefined;
/** How often it is taken, compared with the others, what it is taken with, if it can be taken now, and what it does. */
type Step = readonly [often: number, choose: Choose, take: (me: ChancePlayer, ...values: any[]) => unknown];

const TRIES = 12;
const HOUR = 3_600_000;
const GIFTS: readonly number[] = [ItemKind.Currency, ItemKind.Item, ItemKind.PlantItem, ItemKind.Flower];
const isButton = ({ displayObject }: GObject) => displayObject.touchEnabled && displayObject.hasListener(Touch.CLICK);

/** Something that takes taps, rather what hardly ever got one, and numbers below the limits. */
const button =
  (...limits: number[]): Choose =>
  (dice, touched) => {
    const parts = [...shownParts()].filter(([, part]) => isButton(part));
    // What pops up on the map goes away with the next tap beside it.
    const popUps = parts.filter(([path]) => !/^\d/.test(path));
    const all = popUps.length ? popUps : parts;
    // Rows of a list are all alike, but not the icons of the main screen.
    const kindOf = (path: string) => (path.startsWith('103.') ? path : path.replace(/\.\d+/g, ''));
    const times = (path: string) => touched.get(kindOf(path)) ?? 0;
    const [first] = Array.from({ length: all.length && TRIES }, () => oneOf(dice, all))
      .filter(([, { displayObject }]) => isWithinReach(displayObject))
      .sort(([a], [b]) => times(a) - times(b));
    if (!first) return undefined;
    touched.set(kindOf(first[0]), times(first[0]) + 1);
    return [first[0], ...limits.map(dice)];
  };
/** Where a part is now. Without it the finger touches nothing. */
function at(path: string): [x: number, y: number] {
  const part = shownParts().get(path);
  const { x, y } = part ? middleOf(part.displayObject) : { x: -1, y: -1 };
  return [x, y];
}
const screens = () => Mgr.module.getOpenModules().length;

/** All that a player can do, and what can happen to him. */
export const steps: Readonly<Record<string, Step>> = {
  // Sometimes twice, at once. Where a text is asked for, he types a number.
  tap: [
    68,
    button(10_000, 3000),
    async ({ play }, path, text, gap) => {
      const [field, place] = [shownParts().get(path)?.displayObject, at(path)];
      stage.tap(...place);
      if (field instanceof InputField) field.type(`${text}`);
      if (gap < 400) await play.pass(gap).then(() => stage.tap(...place));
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
  // Goes to somebody or something on the map.
  visit: [
    40,
    (dice) => {
      const { npcs, tabelRenders, farmArray, dressRenderArray, buildingLocks } = Mgr.sceneView;
      const units = [npcs.getValues(), buildingLocks.getValues(), tabelRenders, dressRenderArray, farmArray.slice(-24)];
      const { mapX, mapY }: any = oneOf(dice, [...units, Mgr.actor.actors].flat());
      return screens() > 0 ? undefined : [mapX, mapY, dice(3) * 25];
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
      const units = buttonsOf(Mgr.scene.getMapLayerContainer(MapLayerBaseType.INDEX_BUILDING)!).filter(isWithinReach);
      const places = units.map(middleOf).filter(({ x, y }) => x > 0 && x < stage.width && y > 0 && y < stage.height);
      if (places.length) stage.tap(places[i % places.length].x, places[i % places.length].y);
    },
  ],
  // Whatever is open ends.
  leave: [6, () => (screens() > 0 ? [] : undefined), (me) => me.closeScreens()],
  way: [
    15,
    (dice) => (screens() < 1 ? [oneOf(dice, Mgr.cfg.rows('GetWay')).id] : undefined),
    (_, id) => void Mgr.way.goto(id),
  ],
  // Somebody gives him all things of a kind.
  get: [
    3,
    (dice) => [oneOf(dice, GIFTS), 1 + dice(2000)],
    ({ play: { game } }, kind, count) =>
      game.act(GlobalConfig.userId, ({ bag }) => {
        const gifts = Mgr.cfg.rows('Item').filter(({ type, itemId }) => type === kind && !game.specials[itemId]);
        for (const { itemId } of gifts) bag.add(itemId, count);
      }),
  ],
  // Work that tasks count. Without a good line both ends would count it at different times.
  work: [
    3,
    (dice) => [oneOf(dice, Object.values(TaskType)), 1 + dice(20)],
    ({ play, rules }, counter, count) => {
      if (!rules.isLineGood || counter < 0) return;
      Mgr.task.addTaskValue(counter, count);
      play.game.act(GlobalConfig.userId, (player) => countWork(player, counter, count));
    },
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
  slow: [3, (dice) => [oneOf(dice, [0, 100, 600, 1500])], ({ play }, ms) => void (play.lag = ms)],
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
