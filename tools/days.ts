import { type Day, playDays, tempers } from '../test/days/days';
import type { Temper } from '../test/days/simulatedPlayer';

// `npm run days` lets somebody of each temper play for a month. With a name it tells of each of his days.

const MONTH = 30;
/** For so long a new day holds something new. */
const FRESH = 21;

const WEEK = 7;
/** What pays for flowers: for single ones the orders and the train, for bunches the beds of the shop, and the customers. */
const SALES = [['flower order commit', 'flower market commit'], ['flowerbed reward'], ['customer order deal']];

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);
const average = (numbers: number[]) => sum(numbers) / numbers.length;
const total = (gains: Record<string, number>) => sum(Object.values(gains));

/** What each source gave in all, the richest first. */
function sources(days: readonly Day[], kind: 'income' | 'diamonds'): [source: string, count: number][] {
  const all: Record<string, number> = {};
  for (const day of days)
    for (const [source, count] of Object.entries(day[kind])) all[source] = (all[source] ?? 0) + count;
  return Object.entries(all)
    .map(([name, count]): [string, number] => [name.slice(2).toLowerCase().replaceAll('_', ' '), count])
    .sort(([, a], [, b]) => b - a);
}

/** The main task that took longest, and for how many evenings it stood there. */
function slowest(days: readonly Day[]): string {
  const evenings = new Map<number, number>();
  for (const { task } of days) if (task) evenings.set(task, (evenings.get(task) ?? 0) + 1);
  const [[task, count] = [0, 0]] = [...evenings].sort(([, a], [, b]) => b - a);
  return `${task}: ${count} days`;
}

/** How much of the gold was paid for single flowers, for bunches and by customers (percent). */
function earned(days: readonly Day[]): string {
  const all = sum(days.map(({ income }) => total(income)));
  const paid = sources(days, 'income');
  return SALES.map((names) => {
    const gold = sum(paid.filter(([source]) => names.includes(source)).map(([, count]) => count));
    return Math.round((100 * gold) / all);
  }).join('+');
}

function summary(temper: Temper) {
  const days = playDays(temper, MONTH);
  const [[source, most] = ['', 0], ...others] = sources(days, 'diamonds');
  const left = Math.max(...days.map(({ gold, income }) => gold / total(income))).toFixed(1);
  return {
    level: days.at(-1)!.level,
    'main task': days.at(-1)!.task || 'all done',
    'slowest task': slowest(days),
    'days without news': days
      .slice(0, FRESH)
      .flatMap(({ news }, i) => (news.length ? [] : i + 1))
      .join(' '),
    "gold left, in days' income": left,
    '% of gold for flowers + bunches + wishes, by week': [0, 1, 2, 3]
      .map((i) => earned(days.slice(i * WEEK, (i + 1) * WEEK)))
      .join(' '),
    '% that blooms meanwhile': Math.round(average(days.flatMap(({ blooming }) => blooming))),
    'most diamonds from': `${source} ${most}, all others ${sum(others.map(([, count]) => count))}`,
  };
}

const [name] = process.argv.slice(2);
if (name && !tempers[name]) throw new Error(`Nobody is "${name}", but ${Object.keys(tempers).join('; ')}`);
if (name) {
  const days = playDays(tempers[name], MONTH);
  console.table(
    days.map(({ news, income, diamonds, blooming, ...day }, i) => ({
      day: i + 1,
      ...day,
      blooming: blooming.join(' '),
      income: total(income),
      diamonds: total(diamonds),
    })),
  );
  for (const [i, { news }] of days.entries()) console.log(`${i + 1}: ${news.join(' ')}`);
  for (const kind of ['income', 'diamonds'] as const) console.table(sources(days, kind));
} else {
  console.table(Object.fromEntries(Object.entries(tempers).map(([one, temper]) => [one, summary(temper)])));
}
