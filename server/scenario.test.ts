import { expect, it } from 'vitest';
import { sampleRows } from '../content/tables/all';
import type { Rows } from '../content/tables/rows';
import { ActAndFunType } from '../src/core/config/ids';
import type { Cfg, TableName } from '../src/core/config/tables';
import { checkTables } from '../tools/checkTables';
import { gameTables } from '../tools/gameData';
import { firstTurn, inScenario } from './scenario';

const DAY = 86_400_000;
const noon = new Date(2026, 4, 20, 12).getTime();
const {
  Big_MonthCard,
  Item_Gift,
  SPRING,
  WORKER,
  Halloween,
  CARD,
  ETERNAL_FLOWER,
  FLOWER_GOD,
  DRAGON_BOAT,
  Chris,
  ACT_GAME,
} = ActAndFunType;

/** Events that come with a reward each, and wait for their turn. */
const events: Rows = {
  Activity: [SPRING, WORKER, Halloween, CARD, ETERNAL_FLOWER, FLOWER_GOD, DRAGON_BOAT, Chris].map((funId) => ({
    activityId: funId * 10_000 + 1,
    funId,
    level: 5,
    timeType: 1,
  })),
  RankActivityReward: [{ indexId: 1, activityId: SPRING * 10_000 + 1, min: 1, max: 3 }],
  ActivityGame: [{ gameId: 999, activityId: SPRING * 10_000 + 1 }],
};
const isOurs = ({ funId }: { funId?: number }) => events.Activity!.some((one) => one.funId === funId);
/** Those of the sample game that wait as well would take their turns among them. */
const others = sampleRows.map(
  (rows): Rows => ({
    ...rows,
    Activity: rows.Activity?.filter((row) => (row.endTime || row.timePass) && !isOurs(row)),
  }),
);
const data = gameTables([...others, events]);

function tablesIn(scenario: string, time = noon) {
  const tables = inScenario(data, scenario, time);
  const rows = <N extends TableName>(name: N) => tables[name]!.data as readonly Cfg<N>[];
  /** The activities of our events that are open at a time. */
  const openAt = (now: number) =>
    rows('Activity').filter((row) => isOurs(row) && row.startTime * 1000 <= now && now < row.endTime * 1000);
  return { tables, rows, openAt };
}

it('opens five events at a time, each of them again and again, with rows of its own', () => {
  const seen = new Map<number, Set<number>>();
  for (let day = 0; day < 60; day++) {
    const now = noon + day * DAY;
    const { tables, rows, openAt } = tablesIn('', now);
    const open = openAt(now);
    expect(open.length, `day ${day}`).toBe(5);
    for (const { funId, activityId } of open) seen.set(funId, (seen.get(funId) ?? new Set()).add(activityId));
    const rewarded = rows('RankActivityReward').flatMap(({ activityId }) =>
      firstTurn(activityId) === SPRING * 10_000 + 1 ? activityId : [],
    );
    expect(rewarded).toEqual(rows('Activity').flatMap(({ funId, activityId }) => (funId === SPRING ? activityId : [])));
    if (day === 0) expect(checkTables(tables)).toEqual([]);
    // A page that was loaded long ago still agrees.
    expect(tablesIn('', now - 10 * DAY).openAt(now)).toEqual(open);
  }
  expect(seen.size).toBe(8);
  expect(Math.min(...[...seen.values()].map((ids) => ids.size))).toBeGreaterThan(1);
});

it('plays one small game at a time, each as long as its event takes place', () => {
  const sample = gameTables([...sampleRows]);
  const played = new Set<string>();
  for (let day = 0; day < 80; day++) {
    const now = noon + day * DAY;
    const rows = inScenario(sample, '', now).Activity!.data as readonly Cfg<'Activity'>[];
    const open = rows.filter(({ startTime, endTime }) => startTime * 1000 <= now && now < endTime * 1000);
    const games = open.filter(({ funId }) => funId === ACT_GAME);
    const hosts = open.filter(({ funId }) => [SPRING, ETERNAL_FLOWER, WORKER].some((id) => id === funId));
    expect(games.length, `day ${day}`).toBeLessThan(2);
    expect(games.map(({ param, endTime }) => [Number(param), endTime])).toEqual(
      hosts.map(({ activityId, endTime }) => [firstTurn(activityId), endTime]),
    );
    for (const { param } of games) played.add(String(param));
  }
  expect(played.size).toBe(3);
});

it('lets each turn of a month card begin with the end of the last', () => {
  const cards = Array.from({ length: 60 }, (_, day) => {
    const now = noon + day * DAY;
    const open = tablesIn('', now)
      .rows('Activity')
      .filter(
        ({ funId, startTime, endTime }) => funId === Big_MonthCard && startTime * 1000 <= now && now < endTime * 1000,
      );
    expect(open.length, `day ${day}`).toBe(1);
    return open[0].activityId;
  });
  expect(new Set(cards).size).toBe(3);
});

it('sells another pack with each turn of a gift', () => {
  const { rows } = tablesIn('');
  const turns = rows('Activity').filter(({ funId }) => funId === Item_Gift);
  const packs = turns.map(({ param }) => rows('PaymentLevel').find(({ goodId }) => goodId === param));
  const times = ({ startTime, endTime }: { startTime: number; endTime: number }) => [startTime, endTime];
  expect(packs.map((pack) => pack && times(pack))).toEqual(turns.map(times));
  expect(new Set(packs).size).toBe(2);
});

it.each([
  ['all', 8, 8, 0],
  ['one:SPRING', 1, 1, 0],
  ['ending', 8, 0, 0],
  ['ending:SPRING', 1, 0, 0],
  ['next', 8, 8, 8],
])('in %s, %i events are open, and after two minutes %i, of which %i are new', (scenario, now, later, fresh) => {
  const { tables, openAt } = tablesIn(scenario);
  const [before, after] = [noon + 119_000, noon + 120_000].map(openAt);
  expect([before.length, after.length, after.filter((one) => !before.includes(one)).length]).toEqual([
    now,
    later,
    fresh,
  ]);
  expect(before.every(({ level }) => level === 1)).toBe(true);
  expect(checkTables(tables)).toEqual([]);
});

it.each(['some', 'one', 'one:Shop', 'all:toString', 'constructor'])('knows no scenario "%s"', (scenario) => {
  expect(() => inScenario(data, scenario, noon)).toThrow('There is no scenario');
});
