import type { GameData } from '../src/core/config/gameData';
import { ActAndFunType, FixedItemId } from '../src/core/config/ids';
import { FOLD_LEVEL } from '../src/core/config/limits';
import { SettingId } from '../src/core/config/settings';
import { type Cfg, type TableName, tables } from '../src/core/config/tables';
import type { Cell } from '../src/core/config/tables/cells';
import type { Area } from './game/area';
import { dayStart } from './game/days';

type Event = Cfg<'Activity'>;
type Row = Record<string, number> & { activityId: number };

/** One time at which an event takes place (s). */
interface Opening {
  startTime: number;
  endTime: number;
  /** Each turn has rows of its own: nothing counts for it that players did in the one before. */
  turn: number;
}

const DAY = 86_400;
const SOON = 120;
const LONG = 30 * DAY;
const closed: Opening = { startTime: 0, endTime: 0, turn: 0 };

/** When events take place that are to be tried out, seen from now and from midnight (s). */
const scenarios: Record<string, (now: number, startTime: number) => Opening[]> = {
  all: (now, startTime) => [{ startTime, endTime: now + LONG, turn: 0 }],
  ending: (now, startTime) => [{ startTime, endTime: now + SOON, turn: 0 }],
  next: (now, startTime) => [
    { startTime, endTime: now + SOON, turn: 0 },
    { startTime: now + SOON, endTime: now + LONG, turn: 1 },
  ],
};
/** Goes only with the name of a function. */
scenarios.one = scenarios.all;

/**
 * As players meet them, an event begins on its day of each round and stays for fifteen. Saved gardens hold the numbers of
 * the turns: another round would begin them anew.
 */
const [ROUND, STAY] = [57, 15];
/** The server reads the calendar when it starts, and may run on for so many days. */
const AHEAD = 180;
const midnight = (day: number) => new Date(2025, 0, 6 + day).getTime() / 1000;

/** The turn that an event has or waits for, and those after it: it stays for some days of each round. */
function turnsOf(first: number, round: number, stay: number, now: number): Opening[] {
  const last = Math.floor(((now - midnight(0)) / DAY - first) / round);
  const count = 1 + Math.ceil(AHEAD / round);
  return Array.from({ length: count + 2 }, (_, i) => last - 1 + i)
    .map((turn) => {
      const begin = first + turn * round;
      return { startTime: midnight(begin), endTime: midnight(begin + stay), turn };
    })
    .filter(({ endTime }) => endTime > now)
    .slice(0, count);
}

const rowsOf = <N extends TableName>(data: GameData, name: N) => (data[name]?.data ?? []) as readonly Cfg<N>[];

const WITH_ACTIVITY = 2;

/** Activities of functions that are open only meanwhile. The others belong to the game itself and always run. */
function eventsOf(data: GameData): Event[] {
  const functions = new Map(rowsOf(data, 'FunOpen').map((row) => [row.funId, row]));
  return rowsOf(data, 'Activity').filter(({ funId }) => functions.get(funId)?.isCommon === WITH_ACTIVITY);
}

/** The gift packs that events sell, each with its event. */
function packsOf(data: GameData, events: readonly Event[]): Map<number, number> {
  const goods = new Set(rowsOf(data, 'PaymentLevel').map(({ goodId }) => goodId));
  return new Map(
    events.flatMap(({ param, activityId }) => (goods.has(Number(param)) ? [[Number(param), activityId]] : [])),
  );
}

/** Events that no other part of the game speaks of have a number alone. */
const nameOf = ({ funId }: Event): string =>
  Object.entries(ActAndFunType).find(([, id]) => id === funId)?.[0] ?? String(funId);

function openingsIn(scenario: string, events: readonly Event[], now: number, today: number): Map<number, Opening[]> {
  const [name, only] = scenario.split(':');
  const names = [...new Set(events.map(nameOf))];
  if (!Object.hasOwn(scenarios, name) || (only ? !names.includes(only) : name === 'one')) {
    const choice = [...Object.keys(scenarios).map((one) => (one === 'one' ? 'one:EVENT' : one)), QUICK_LEAGUE];
    throw new Error(`There is no scenario "${scenario}", but ${choice.join(', ')}. Events: ${names.join(', ')}`);
  }
  const openings = scenarios[name](now, today);
  return new Map(events.map((event) => [event.activityId, !only || nameOf(event) === only ? openings : [closed]]));
}

/** The day (its number in the calendar of events) on which somebody begins who begins now (ms). */
export const dayOf = (time: number): number => Math.round((dayStart(time) / 1000 - midnight(0)) / DAY);

/**
 * The turns of events that have no dates of their own. One that names another event goes with it. Where one turn follows
 * the other, the first began with the gardens, so that newcomers have a whole one before them.
 */
function turnsNow(events: readonly Event[], now: number, firstDay: number): Map<number, Opening[]> {
  const hostOf = ({ param }: Event) => events.find(({ activityId }) => activityId === Number(param));
  const turns = ({ startTime, timePass }: Event) =>
    timePass ? turnsOf(firstDay % timePass, timePass, timePass, now) : turnsOf(startTime / DAY, ROUND, STAY, now);
  return new Map(events.map((event) => [event.activityId, turns(hostOf(event) ?? event)]));
}

/** How far the numbers of one turn are from those of the next: of events, and of their other rows. */
const [NEXT_EVENT, NEXT_ROW, MOST_TURNS] = [100, 20_000_000, 99];
/** The event as it was in its first turn, and one of its rows: they tell what belongs together. */
export const firstTurn = (activityId: number): number =>
  activityId - (Math.floor(activityId / NEXT_EVENT) % NEXT_EVENT) * NEXT_EVENT;
export const firstRow = (rowId: number): number => rowId % NEXT_ROW;
/** This key says what a row is about, so there can be only one. */
const KIND = 'quality';

/** Tables whose rows have numbers of their own in each turn. */
const turning = new Set<string>(
  Object.entries(tables).flatMap(([name, { key, columns }]) =>
    'activityId' in columns && key !== 'activityId' && key !== KIND ? name : [],
  ),
);

/** Each turn sells packs of its own, and its rows name each other. */
function rowsFor(name: TableName, row: Row, openings: readonly Opening[], packs: ReadonlyMap<number, number>): Row[] {
  const { key, columns } = tables[name];
  const isKind = key === KIND;
  const named = Object.entries<Cell<unknown>>(columns).filter(([, { of = '' }]) => turning.has(of));
  return openings.slice(0, isKind ? 1 : undefined).map(({ startTime, endTime, turn }) => {
    const number = turn % MOST_TURNS;
    return {
      ...row,
      ...(key !== 'activityId' && !isKind && { [key]: row[key] + number * NEXT_ROW }),
      ...('activityId' in row && { activityId: row.activityId + number * NEXT_EVENT }),
      ...Object.fromEntries(
        named.map(([column]) => [column, row[column] > 0 ? row[column] + number * NEXT_ROW : row[column]]),
      ),
      ...(packs.has(row.param) && { param: row.param + number * NEXT_ROW }),
      // What has no time of its own goes with the event.
      ...((name === 'Activity' || row.endTime === 0) && { startTime, endTime }),
      // A vote closes earlier, so that everybody sees who has won.
      ...(name === 'PkDetail' &&
        row.endTime === 0 && { endTime: endTime - (endTime - startTime > 2 * DAY ? DAY : SOON / 3) }),
    };
  });
}

/** In this one a season of the guild league takes eight minutes instead of two days. */
const QUICK_LEAGUE = 'league';
const QUICK_HOUR = 10;

/** Whatever goes by the league's calendar gets shorter with it. */
function withQuickLeague(data: GameData): GameData {
  const hour = { id: SettingId.LeagueHour, param: String(QUICK_HOUR) };
  const shorter = (value: number) => (value * QUICK_HOUR) / 3600;
  return {
    ...data,
    CommonConfig: { data: rowsOf(data, 'CommonConfig').map((row) => (Number(row.id) === hour.id ? hour : row)) },
    GuildCompetitionOther: {
      data: rowsOf(data, 'GuildCompetitionOther').map((row) => ({
        ...row,
        giveUpTaskCd: shorter(row.giveUpTaskCd),
        delCd: shorter(row.delCd),
        bedTime: shorter(row.bedTime),
      })),
    },
  };
}

/** Whoever tries events out needn't have come as far as they ask. */
export function forEverybody(data: GameData): GameData {
  const open = rowsOf(data, 'FunOpen').map((row) => (row.isCommon === WITH_ACTIVITY ? { ...row, minLevel: 1 } : row));
  const events = new Set(eventsOf(data));
  const begun = rowsOf(data, 'Activity').map((row) => (events.has(row) ? { ...row, level: 1 } : row));
  return { ...data, FunOpen: { data: open }, Activity: { data: begun } };
}

/** The icons of events can't be seen before this level. */
export const newcomers: Area = {
  login({ bag, game }) {
    const missing = game.tables.row('UserLevel', FOLD_LEVEL)!.exp - bag.exp;
    if (missing > 0) bag.add(FixedItemId.Exp, missing);
  },
};

/**
 * The tables as they are in a scenario that begins at a time (ms): "all" events are open, all are "ending" in two minutes,
 * or the "next" turn of each then follows at once. Behind a colon stands the event that is meant alone, as in "one:MAGIC".
 * The "league" hurries alone. Without a scenario, events without dates of their own come and go in the year, each on its
 * days; one that tells how many days its turn takes always runs, counted from the `firstDay` of the gardens. Turns
 * that begin after `last` (ms) are left out, but for the first of each event.
 */
export function inScenario(data: GameData, scenario: string, time: number, firstDay = 0, last = Infinity): GameData {
  if (scenario === QUICK_LEAGUE) return withQuickLeague(inScenario(data, '', time, firstDay, last));
  const events = eventsOf(data);
  const now = Math.floor(time / 1000);
  const openings = scenario
    ? openingsIn(scenario, events, now, dayStart(time) / 1000)
    : turnsNow(
        events.filter(({ endTime }) => endTime === 0),
        now,
        firstDay,
      );
  const packs = packsOf(data, events);
  const result = { ...data };
  for (const name of Object.keys(data) as TableName[]) {
    const isPack = name === 'PaymentLevel';
    // An event is called the same in each turn, also in letters that tell of one long over.
    if (name === 'rankName' || (!isPack && !('activityId' in tables[name].columns))) continue;
    const rows = (data[name]?.data ?? []) as readonly Row[];
    result[name] = {
      data: rows.flatMap((row) => {
        const times = openings.get((isPack ? packs.get(row.goodId) : row.activityId) ?? 0);
        const near = times?.filter(({ startTime }, i) => i === 0 || startTime * 1000 <= last);
        return near ? rowsFor(name, row, near, packs) : [row];
      }),
    };
  }
  return scenario ? forEverybody(result) : result;
}
