import { readFileSync } from 'node:fs';
import { plantPictures } from '../content/art/plantPictures';
import { gardenPictures } from '../content/garden/pictures';
import { draw } from '../content/garden/pieces';
import { LAYERS } from '../content/garden/plan';
import { PICTURES } from '../content/pictures';
import type { GameData } from '../src/core/config/gameData';
import { ItemKind } from '../src/core/config/ids';
import type { Cfg, TableName } from '../src/core/config/tables';
import { PathCenter, PathMgr } from '../src/core/framework/assets/paths';
import { filesIn } from './files';

const paths = PathCenter.me;
const PICTURE = 1;
const WITHOUT_MODEL = ['', '0'];
/** Steps of a story that show a picture, and the portrait of a speaker. */
const SHOWS = 8;
const SPEAKS = [5, 6, 10, 11];
/** The well shows its water only. */
const EFFECTS = ['npc_water'];

/** The pictures that rows name, table by table. */
const named: { [N in TableName]?: (row: Cfg<N>) => string[] } = {
  Item: ({ type, icon }) => {
    if (type === ItemKind.FlowerCard || type === ItemKind.Dress) return [];
    if (type === ItemKind.Vase) return [paths.getVase(`${icon}fs`)];
    if (type !== ItemKind.Flower) return [paths.getItemIcon(icon)];
    const stages = [0, 1, 2, 3].map((stage) => paths.getFarmFlower(`${icon}_${stage}`));
    return [paths.getVaseFlower(`${icon}fg`), paths.getFlowerIconPath(icon), ...stages];
  },
  FlowerQuality: ({ showQuailty }) => [paths.getMainPath(`q${showQuailty}`)],
  FlowerVase: ({ vaseId }) => [paths.getFlowerMaker(vaseId)],
  Ikebana: ({ vaseId, flowerCombinationId }) => {
    const names = [`${vaseId}`, ...flowerCombinationId.map(({ entityID }) => `${entityID}_${vaseId}`)];
    return names.flatMap((name) => [paths.getFlowerMaker(name), paths.getIkeIcon(`${name}_s`)]);
  },
  Toft: ({ groupId, type }) => [paths.getDressIconPath(`${groupId}/${type}`)],
  ToftGroup: ({ icon }) => [paths.getToftSuitIcon(icon)],
  Head: ({ headSource }) => [paths.getMainPath(headSource)],
  HeadFrame: ({ headFrameType, headFrameSource }) =>
    headFrameType === PICTURE ? [paths.getMainPath(headFrameSource)] : [],
  GildingVariationFlower: ({ showType }) => [paths.getMainPath(`star_${showType}`)],
  PaymentLevel({ bg, sIcon, pShow, giftPath, giftIcon, giftName }) {
    const sign = !giftIcon || giftPath === 1 ? [] : [paths.getActIcon(giftIcon), paths.getActTitle(giftName)];
    if (pShow) return [...sign, PathMgr.me.getPanelBgPath(`${bg}.png`), paths.getVase(pShow)];
    // Decorations have a picture of their own with a name in it.
    if (!sIcon) return [...sign, paths.getActivityIcon(bg), paths.getWordImg(bg)];
    return [...sign, PathMgr.me.getPanelBgPath(`${bg}.png`), paths.getActivityIcon(sIcon)];
  },
  Carton({ type, role, dialog }) {
    if (type === SHOWS) return [PathMgr.me.getPanelBgPath(`${dialog}.jpg`)];
    return SPEAKS.includes(type) ? [paths.getRoleImg(role)] : [];
  },
  TreeBuffV2: ({ icon }) => [paths.getMainPath(icon)],
};
type Tables = Record<string, { data: readonly object[] }>;

/** Pictures that the code asks for by a name of its own. */
function inCode(): string[] {
  const found: string[] = [];
  const folders: Record<string, any> = { PathCenter: paths, PathMgr: PathMgr.me };
  for (const file of filesIn('src')) {
    const code = readFileSync(file, 'utf8');
    for (const [, owner, rule, name, ending] of code.matchAll(
      /(PathCenter|PathMgr)\.me\.(get(?!Sound|Music|Config|Txt|SK)\w+)\('([^']+)'(?:, '(\w+)')?\)/g,
    )) {
      found.push(folders[owner][rule](name, ...(ending ? [ending] : [])));
    }
    for (const [, name] of code.matchAll(/addPanelBg\([^,]+, '([^']+)'\)/g))
      found.push(PathMgr.me.getPanelBgPath(name));
    if (!/\b(defineScreen|screensIn)\b/.test(code)) continue;
    for (const [, name] of code.matchAll(/\btitle: '(\w+)'/g)) found.push(PathMgr.me.getheadPath(name));
    for (const [, name] of code.matchAll(/\bbackground: '([\w.]+)'/g)) found.push(PathMgr.me.getPanelBgPath(name));
  }
  return found;
}

/** Every picture that the tables or the code name and that nobody draws, a line each. */
export function checkPictures(data: GameData): string[] {
  const tables = data as Tables;
  const drawn = new Set(
    [PICTURES, gardenPictures, plantPictures].flatMap((all) => Object.keys(all).map((path) => `resource/${path}`)),
  );
  const wanted = new Map(inCode().map((path) => [path, 'the code']));
  for (const [table, rule] of Object.entries(named)) {
    for (const row of tables[table]?.data ?? []) {
      for (const path of (rule as (row: object) => string[])(row)) wanted.set(path, table);
    }
  }
  const faults = [...wanted].flatMap(([path, by]) => (drawn.has(path) ? [] : `${path}: missing, ${by} names it`));

  const models = new Map(((tables.Npc?.data ?? []) as Cfg<'Npc'>[]).map(({ id, effectId }) => [id, effectId]));
  for (const unit of Object.values(LAYERS).flat()) {
    if (!/^(npc|building)_/.test(unit.name) || EFFECTS.includes(unit.name) || draw(unit) !== undefined) continue;
    if (WITHOUT_MODEL.includes(models.get(unit.id!) ?? ''))
      faults.push(`map: ${unit.name} has neither picture nor model`);
  }
  return faults;
}
