import { expect, it } from 'vitest';
import { sampleRows } from '../content/tables/all';
import type { Rows } from '../content/tables/rows';
import { ActAndFunType } from '../src/core/config/ids';
import type { Cfg, TableName } from '../src/core/config/tables';
import { checkTables } from '../tools/checkTables';
import { gameTables } from '../tools/gameData';
import { dayOf, firstTurn, inScenario } from './scenario';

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

/** Events that come with a reward each, among those of the sample game that have dates. */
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
const others = sampleRows.map(
  (rows): Rows => ({
    ...rows,
    Activity: rows.Activity?.filter((row) => (row.endTime || row.timePass) && !isOurs(row)),
  }),
);
const data = gameTables([...others, events]);
const sample = gameTables(sampleRows);

function tablesIn(scenario: string, time = noon, of = data, last?: number) {
  const tables = inScenario(of, scenario, time, 0, last);
  const rows = <N extends TableName>(name: N) => tables[name]!.data as readonly Cfg<N>[];
  /** The activities of our events that are open at a time. */
  const openAt = (now: number) =>
    rows('Activity').filter((row) => isOurs(row) && row.startTime * 1000 <= now && now < row.endTime * 1000);
  return { tables, rows, openAt };
}

/** Saved gardens hold the numbers of the turns, and players know the days. */
const inWinter: [name: keyof typeof ActAndFunType, turn: number, begins: string][] = [
  ['SHOOT', 1841201, '2026-12-12'],
  ['Personal_Goal1', 1511201, '2026-12-15'],
  ['Personal_Goal2', 1551201, '2026-12-18'],
  ['Personal_Goal3', 1561201, '2026-12-21'],
  ['Hundred_Flower', 1481201, '2026-12-24'],
  ['Amazing_Box', 1571201, '2026-12-27'],
  ['ETERNAL_FLOWER', 1721201, '2026-12-30'],
  ['WEEKEND_PK', 1861201, '2027-01-02'],
  ['Train_Gift', 1601201, '2027-01-02'],
  ['ITEM_CARD', 1921201, '2027-01-05'],
  ['DRAGON_BOAT', 1961201, '2027-01-08'],
  ['FLOWER_GOD', 1941201, '2027-01-11'],
  ['WORKER', 1951201, '2027-01-14'],
  ['DAY_RECHARGE', 1971301, '2027-01-17'],
  ['LUCK_DRAW', 1881301, '2027-01-23'],
  ['Chris', 1661301, '2027-01-26'],
  ['SPRING', 1911301, '2027-01-29'],
  ['Surprise_Find', 1591301, '2027-02-01'],
  ['Halloween', 1821301, '2027-02-04'],
];

it('gives each event its days in the year, whatever other events there are', () => {
  const time = new Date(2026, 11, 24, 12).getTime();
  const first = { activityId: 1010001, funId: ActAndFunType.TIME_CULTIVATE, level: 1, timeType: 1 };
  const { rows } = tablesIn('', time, gameTables([{ Activity: [first] }, ...sampleRows]));
  const turns = inWinter.map(([name]) => {
    const { activityId, startTime } = rows('Activity').find(({ funId }) => funId === ActAndFunType[name])!;
    return [name, activityId, new Date(startTime * 1000).toLocaleDateString('sv')];
  });
  expect(turns).toEqual(inWinter);
});

it('opens an event again and again, with rows of its own', () => {
  const seen = new Map<number, Set<number>>();
  for (let day = 0; day < 120; day += 3) {
    const now = noon + day * DAY;
    const { tables, rows, openAt } = tablesIn('', now, sample);
    const open = openAt(now);
    for (const { funId, activityId } of open) seen.set(funId, (seen.get(funId) ?? new Set()).add(activityId));
    const rewarded = rows('RankActivityReward').flatMap(({ activityId }) =>
      firstTurn(activityId) === FLOWER_GOD * 10_000 + 1 ? activityId : [],
    );
    const turns = rows('Activity').flatMap(({ funId, activityId }) => (funId === FLOWER_GOD ? activityId : []));
    expect([...new Set(rewarded)]).toEqual(turns);
    if (day === 0) expect(checkTables(tables)).toEqual([]);
    // A server that has run for months still agrees, and a page that was told no more than it needs until now.
    expect(tablesIn('', now - 170 * DAY, sample, now).openAt(now)).toEqual(open);
  }
  expect(seen.size).toBe(8);
  expect(Math.min(...[...seen.values()].map((ids) => ids.size))).toBeGreaterThan(1);
});

it('plays one small game at a time, each as long as its event takes place', () => {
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

it('gives a new garden a whole season of the month card', () => {
  for (const day of [0, 1, 28, 29, 30, 400]) {
    const now = noon + day * DAY;
    const [card] = (inScenario(sample, '', now, dayOf(now)).Activity!.data as readonly Cfg<'Activity'>[]).filter(
      ({ funId }) => funId === Big_MonthCard,
    );
    expect(card.endTime * 1000 - now, `day ${day}`).toBeGreaterThan(29 * DAY);
  }
});

it('sells another pack with each turn of a gift', () => {
  const { rows } = tablesIn('');
  const turns = rows('Activity').filter(({ funId }) => funId === Item_Gift);
  const packs = turns.map(({ param }) => rows('PaymentLevel').find(({ goodId }) => goodId === param));
  const times = ({ startTime, endTime }: { startTime: number; endTime: number }) => [startTime, endTime];
  expect(packs.map((pack) => pack && times(pack))).toEqual(turns.map(times));
  expect(new Set(packs).size).toBe(turns.length);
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
  const events = (tables.FunOpen?.data ?? []).filter((row) => 'isCommon' in row && row.isCommon === 2);
  expect(new Set(events.map((row) => 'minLevel' in row && row.minLevel))).toEqual(new Set([1]));
  expect(checkTables(tablesIn(scenario, noon, sample).tables)).toEqual([]);
});

it.each(['some', 'one', 'one:Shop', 'all:toString', 'constructor'])('knows no scenario "%s"', (scenario) => {
  expect(() => inScenario(data, scenario, noon)).toThrow('There is no scenario');
});
