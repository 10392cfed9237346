import { type Day, playDays, tempers } from '../test/days/days';
import type { Temper } from '../test/days/simulatedPlayer';

// `npm run days` lets somebody of each temper play for a month. With a name it tells of each of his days.

const MONTH = 30;
/** For so long a new day holds something new. */
const FRESH = 21;

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);

/** What each source of diamonds gave in all, the richest first. */
function sources(days: readonly Day[]): [source: string, diamonds: number][] {
  const all: Record<string, number> = {};
  for (const { diamonds } of days)
    for (const [source, count] of Object.entries(diamonds)) all[source] = (all[source] ?? 0) + count;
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

function summary(temper: Temper) {
  const days = playDays(temper, MONTH);
  const [[source, most] = ['', 0], ...others] = sources(days);
  const left = Math.max(...days.map(({ gold, income }) => gold / income)).toFixed(1);
  return {
    level: days.at(-1)!.level,
    'main task': days.at(-1)!.task || 'all done',
    'slowest task': slowest(days),
    'days without news': days
      .slice(0, FRESH)
      .flatMap(({ news }, i) => (news.length ? [] : i + 1))
      .join(' '),
    "gold left, in days' income": left,
    'most diamonds from': `${source} ${most}, all others ${sum(others.map(([, count]) => count))}`,
  };
}

const [name] = process.argv.slice(2);
if (name && !tempers[name]) throw new Error(`Nobody is "${name}", but ${Object.keys(tempers).join('; ')}`);
if (name) {
  const days = playDays(tempers[name], MONTH);
  console.table(
    days.map(({ news, diamonds, ...day }, i) => ({ day: i + 1, ...day, diamonds: sum(Object.values(diamonds)) })),
  );
  for (const [i, { news }] of days.entries()) console.log(`${i + 1}: ${news.join(' ')}`);
  console.table(sources(days));
} else {
  console.table(Object.fromEntries(Object.entries(tempers).map(([one, temper]) => [one, summary(temper)])));
}
