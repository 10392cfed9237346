import { requiredRows } from '../src/core/config/constants';
import type { GameData } from '../src/core/config/gameData';
import { TaskType } from '../src/core/config/ids';
import { type TableName, tables } from '../src/core/config/tables';
import type { Cell, CfgItem } from '../src/core/config/tables/cells';

type Raw = Record<string, unknown>;

/** Features that read a settings row when they are used; the game starts without it. */
const LATER_SETTINGS: TableName[] = ['Monster', 'Halloween', 'Pk'];

/** Tables that the first screens are made of. */
const FIRST_SCREENS: TableName[] = [
  'ClientCn',
  'Item',
  'FunOpen',
  'FunBtn',
  'GetWay',
  'Flower',
  'FlowerQuality',
  'FarmUnlock',
  'Toft',
  'Buildding',
  'Npc',
  'Route',
  'CodeCfg',
  'UserLevel',
  'FlowerOrderName',
];

/** Tasks of these tables count only what is done after they have begun. */
const FRESH_TASKS: TableName[] = ['Training', 'DailyTask', 'LimitTask', 'TreeTask', 'GuildCompetitionTask'];
/** Of this there is only so much: who has it all could never do such a task. */
const RUNS_OUT: readonly unknown[] = [
  TaskType.bred,
  TaskType.unlocked,
  TaskType.levelled,
  TaskType.decorated,
  TaskType.bedUnlocked,
];
/** The first new flower is bred with the guide, before there is anything else to breed. */
const GUIDED_TASK = 4;

/** Everything that is wrong with the tables, a line each. Without `screens` those that rows name aren't looked for. */
export function checkTables(data: GameData, usedTexts: Iterable<string> = [], screens?: readonly number[]): string[] {
  const faults: string[] = [];
  const names = Object.keys(tables) as TableName[];
  const keys = new Map(names.map((name) => [name as string, new Set<string>()]));

  if (screens) keys.set('Screen', new Set(screens.map(String)));

  for (const name of Object.keys(data)) if (!keys.has(name)) faults.push(`${name}: there is no such table`);
  for (const name of names) {
    const { key } = tables[name];
    for (const row of rowsOf(data, name)) {
      const value = row[key];
      if (value === undefined || value === null || value === '') faults.push(`${name}: a row has no ${key}`);
      else if (keys.get(name)!.has(String(value))) faults.push(`${name} ${value}: stands there twice`);
      keys.get(name)!.add(String(value));
    }
  }

  const need = (name: TableName, key: string | number) => {
    if (!keys.get(name)!.has(String(key))) faults.push(`${name} ${key}: missing`);
  };
  for (const id of requiredRows.commonConfig) need('CommonConfig', id);
  for (const name of [...requiredRows.settings, ...LATER_SETTINGS]) need(name, 1);
  for (const key of new Set([...requiredRows.texts, ...usedTexts])) need('ClientCn', key);
  need('ErrorWord', 'cn');
  for (const name of FIRST_SCREENS) if (keys.get(name)!.size === 0) faults.push(`${name}: empty`);
  for (const name of ['UserLevel', 'FlowerOrderName'] as const) {
    const first = name === 'UserLevel' ? 1 : 0;
    for (let i = 0; i < keys.get(name)!.size; i++) need(name, first + i);
  }

  for (const name of FRESH_TASKS)
    for (const { taskType, [tables[name].key]: id } of rowsOf(data, name))
      if (RUNS_OUT.includes(taskType) && !(name === 'Training' && id === GUIDED_TASK))
        faults.push(`${name} ${id}: asks for what a player may have already`);

  faults.push(...falseDiscounts(data));

  /** Whoever gets them sooner can't plant them. */
  const withLevels = new Set(
    rowsOf(data, 'Flower').flatMap(({ cardId, unlockLv }) => (Number(unlockLv) > 0 ? String(cardId) : [])),
  );
  for (const name of names) {
    const columns: Record<string, Cell<unknown>> = tables[name].columns;
    for (const row of rowsOf(data, name)) {
      const at = `${name} ${row[tables[name].key]}`;
      for (const [column, value] of Object.entries(row)) {
        const cell = columns[column];
        if (!cell) faults.push(`${at}: there is no column ${column}`);
        else if (!fits(cell, value)) faults.push(`${at}: ${column} can't hold ${JSON.stringify(value)}`);
        else if (cell.of && (cell.of !== 'Screen' || screens)) {
          const known = keys.get(cell.of);
          for (const key of references(cell, value)) {
            if (!known?.has(key)) faults.push(`${at}: ${column} names ${cell.of} ${key}, which is missing`);
            if (/reward/i.test(column) && withLevels.has(key))
              faults.push(`${at}: gives ${key}, the card of a flower that comes with a level`);
          }
        }
      }
    }
  }
  return faults;
}

/** What bears a discount, in a text or by the picture of a seal, whose price was never higher by so much. */
function falseDiscounts(data: GameData): string[] {
  const texts = new Map(rowsOf(data, 'ClientCn').map(({ id, value }) => [id, String(value)]));
  const prices = new Map(rowsOf(data, 'PaymentPrice').map((row) => [row.id, row]));
  return Object.keys(data).flatMap((name) =>
    rowsOf(data, name).flatMap(({ goodId, rechargeId, zkShow, show }) => {
      const seal = zkShow || show;
      const told = /^([\d.]+)折$/.exec(texts.get(seal) ?? '')?.[1] ?? /^img_zk(\d)$/.exec(String(seal))?.[1];
      const { priceRMB, originalRMB } = prices.get(rechargeId) ?? {};
      const isTrue = Math.abs((10 * Number(priceRMB)) / Number(originalRMB) - Number(told)) < 0.05;
      return told && !isTrue ? `${name} ${goodId}: costs ${priceRMB} instead of ${originalRMB}, not ${told}折` : [];
    }),
  );
}

function rowsOf(data: GameData, name: string): readonly Raw[] {
  return (data[name]?.data ?? []) as readonly Raw[];
}

function fits(cell: Cell<unknown>, value: unknown): boolean {
  switch (cell.form) {
    case 'number':
      return typeof value === 'number' && Number.isFinite(value);
    case 'numbers':
      return /^-?\d+(,-?\d+)*$/.test(String(value));
    case 'mixed':
      return typeof value === 'string' || Number.isFinite(value);
    case 'text':
      return typeof value === 'string';
    case 'json':
      return value === '' || isJson(value);
    case 'itemMap': // a few cells hold a plain number instead
      return value === '' || isJson(value);
    case 'list':
      return Array.isArray(value);
    case 'items':
      return Array.isArray(value) && value.every((item) => Number(item?.entityID) >= 0 && Number.isFinite(item?.value));
  }
}

/** The keys of another table in a cell; 0, -1 and the empty text name none. */
function references(cell: Cell<unknown>, value: unknown): string[] {
  const keys =
    cell.form === 'items'
      ? (value as CfgItem[]).map(({ entityID }) => entityID)
      : cell.form === 'itemMap'
        ? Object.keys(JSON.parse(String(value) || '{}'))
        : [value].flat();
  return keys.map(String).filter((key) => key !== '' && key !== '0' && key !== '-1');
}

function isJson(value: unknown): boolean {
  try {
    JSON.parse(String(value));
    return typeof value === 'string';
  } catch {
    return false;
  }
}
