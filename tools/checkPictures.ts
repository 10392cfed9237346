import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import { plantPictures } from '../content/art/plantPictures';
import { gardenPictures } from '../content/garden/pictures';
import { draw } from '../content/garden/pieces';
import { LAYERS } from '../content/garden/plan';
import { PICTURES } from '../content/pictures';
import { pictures as icons } from '../interface/acticon';
import { pictures as titles } from '../interface/img_cn';
import type { GameData } from '../src/core/config/gameData';
import { ItemKind } from '../src/core/config/ids';
import { type Cfg, type TableName, tables } from '../src/core/config/tables';
import { Paths } from '../src/core/framework/assets/paths';
import { filesIn, ROOT } from './files';

const PICTURE = 1;
const WITHOUT_MODEL = ['', '0'];
/** Steps of a story that show a picture, and the portrait of a speaker. */
const SHOWS = 8;
const SPEAKS = [5, 6, 10, 11];
/** The well shows its water only. */
const EFFECTS = ['npc_water'];

/** What lies in the packages of icons and of their titles. */
const PACKAGES = { acticon: icons, img_cn: titles };
const IN_PACKAGE = 1;
const NONE = '-1';
const iconOf = (name: string) => `acticon/${name}`;
const titleOf = (name: string) => `img_cn/${name}`;
/** Tasks show a picture, or the sign of a video. */
const taskIcon = ({ iconId }: { iconId: string }) => (!iconId || Number(iconId) < 0 ? [] : [Paths.getTaskIcon(iconId)]);

/** The pictures that rows name, table by table. */
const named: { [N in TableName]?: (row: Cfg<N>) => string[] } = {
  Item: ({ type, icon }) => {
    if (type === ItemKind.FlowerCard || type === ItemKind.Dress) return [];
    if (type === ItemKind.Vase) return [Paths.getVase(`${icon}fs`)];
    if (type !== ItemKind.Flower) return [Paths.getItemIcon(icon)];
    const stages = [0, 1, 2, 3].map((stage) => Paths.getFarmFlower(`${icon}_${stage}`));
    return [Paths.getVaseFlower(`${icon}fg`), Paths.getFlowerIconPath(icon), ...stages];
  },
  FlowerQuality: ({ showQuailty }) => [Paths.getMainPath(`q${showQuailty}`)],
  FlowerVase: ({ vaseId }) => [Paths.getFlowerMaker(vaseId)],
  Ikebana: ({ vaseId, flowerCombinationId }) => {
    const names = [`${vaseId}`, ...flowerCombinationId.map(({ entityID }) => `${entityID}_${vaseId}`)];
    return names.flatMap((name) => [Paths.getFlowerMaker(name), Paths.getIkeIcon(`${name}_s`)]);
  },
  Toft: ({ groupId, type }) => [Paths.getDressIconPath(`${groupId}/${type}`)],
  ToftGroup: ({ icon }) => [Paths.getToftSuitIcon(icon)],
  Head: ({ headSource }) => [Paths.getMainPath(headSource)],
  HeadFrame: ({ headFrameType, headFrameSource }) =>
    headFrameType === PICTURE ? [Paths.getMainPath(headFrameSource)] : [],
  GildingVariationFlower: ({ showType }) => [Paths.getMainPath(`star_${showType}`)],
  PaymentLevel({ bg, sIcon, pShow, giftPath, giftIcon, giftName }) {
    const [icon, title] = giftPath === IN_PACKAGE ? [iconOf, titleOf] : [Paths.getActIcon, Paths.getActTitle];
    const sign = giftIcon ? [icon(giftIcon), title(giftName)] : [];
    if (pShow) return [...sign, Paths.getPanelBgPath(`${bg}.png`), Paths.getVase(pShow)];
    // Decorations have a picture of their own with a name in it.
    if (!sIcon) return [...sign, Paths.getActivityIcon(bg), Paths.getWordImg(bg)];
    return [...sign, Paths.getPanelBgPath(`${bg}.png`), Paths.getActivityIcon(sIcon)];
  },
  Carton({ type, role, dialog }) {
    if (type === SHOWS) return [Paths.getPanelBgPath(`${dialog}.jpg`)];
    return SPEAKS.includes(type) ? [Paths.getRoleImg(role)] : [];
  },
  TreeBuffV2: ({ icon }) => [Paths.getMainPath(icon)],
  FunBtn({ soucePath, iconRes, nameRes }) {
    const [icon, title] = soucePath === IN_PACKAGE ? [iconOf, titleOf] : [Paths.getActIcon, Paths.getActTitle];
    return [icon(iconRes), ...(nameRes === NONE ? [] : [title(nameRes)])];
  },
  FlowerShow: ({ path, iconShow }) => [path === IN_PACKAGE ? iconOf(iconShow) : Paths.getActIcon(iconShow)],
  PaymentGood: ({ icon }) => [Paths.getRechargeIcon(icon)],
  PaymentCumulative: ({ showType, iconShow }) => (showType === PICTURE ? [Paths.getActivityIcon(iconShow)] : []),
  Lottery({ recallIcon, bookIcon, exchangeIcon, exchangeBg, shopIcon, img_bg, img_logo }) {
    const entries = [recallIcon, bookIcon, exchangeIcon, shopIcon].filter(Boolean).map(Paths.getActivityIcon);
    const walls = [exchangeBg, img_bg].filter(Boolean).map(Paths.getPanelBgPath);
    return [...entries, ...walls, ...(img_logo ? [Paths.getWordImg(img_logo)] : [])];
  },
  Flower: ({ bgDes }) => [Paths.getPanelBgPath(`${bgDes}.jpg`)],
  FlowerWarBox: ({ icon }) => [Paths.getFlowerWar(icon)],
  InviteFriendsReward: ({ icon }) => (icon ? [Paths.getHappyGame(icon)] : []),
  HappyParadiseV2: ({ gameIcon }) => [Paths.getHappyGame(gameIcon, 'jpg')],
  GuildCompetitionTask: ({ IconType, taskIcon }) => (IconType === 3 ? [Paths.getTaskIcon(taskIcon)] : []),
  DailyTask: taskIcon,
  Task: taskIcon,
  TreeTask: taskIcon,
  Training: taskIcon,
  LimitTask: taskIcon,
  ContractTask: taskIcon,
  SevenTargetTask: taskIcon,
  SurpriseBoxTask: taskIcon,
  RankTask: taskIcon,
};
type Tables = Record<string, { data: readonly object[] }>;

/** Pictures that the code asks for by a name of its own, each with its file. */
function inCode(): [path: string, file: string][] {
  const found: [string, string][] = [];
  const rules: Record<string, any> = Paths;
  for (const file of filesIn('src')) {
    const code = readFileSync(file, 'utf8');
    const add = (path: string) => found.push([path, relative(ROOT, file)]);
    for (const [, rule, name, ending] of code.matchAll(
      /\b(get(?!Sound|Music|Config|Txt|SK)\w+)\('([^']+)'(?:, '(\w+)')?\)/g,
    )) {
      const path = rules[rule];
      if (path) add(path(name, ...(ending ? [ending] : [])));
    }
    for (const [, name] of code.matchAll(/addPanelBg\([^,]+, '([^']+)'\)/g)) add(Paths.getPanelBgPath(name));
    // Buttons have their icon and their title in the two packages; lists of buttons name them.
    for (const [, name] of code.matchAll(/(?<!\()'(icon_\w+)'/g)) add(name in titles ? titleOf(name) : iconOf(name));
    if (!/\b(defineScreen|screensIn)\b/.test(code)) continue;
    for (const [, name] of code.matchAll(/\btitle: '(\w+)'/g)) add(Paths.getheadPath(name));
    for (const [, name] of code.matchAll(/\bbackground: '([\w.]+)'/g)) add(Paths.getPanelBgPath(name));
  }
  return found;
}

/** Every picture that the tables or the code name and that nobody draws, a line each. */
export function checkPictures(data: GameData): string[] {
  const all = data as Tables;
  const drawn = new Set(
    [PICTURES, gardenPictures, plantPictures].flatMap((all) => Object.keys(all).map((path) => `resource/${path}`)),
  );
  for (const [name, pictures] of Object.entries(PACKAGES))
    for (const one of Object.keys(pictures)) drawn.add(`${name}/${one}`);
  const wanted = new Map(inCode());
  for (const [table, rule] of Object.entries(named)) {
    for (const row of all[table]?.data ?? []) {
      const by = `${table} ${(row as Record<string, unknown>)[tables[table as TableName].key]}`;
      for (const path of (rule as (row: object) => string[])(row)) wanted.set(path, by);
    }
  }
  const homeOf = (path: string) =>
    path.startsWith('resource/') ? 'content/pictures.ts' : `interface/${path.split('/')[0]}.ts`;
  const faults = [...wanted].flatMap(([path, by]) =>
    drawn.has(path) ? [] : `${path}: missing in ${homeOf(path)}, ${by} names it`,
  );

  const models = new Map(((all.Npc?.data ?? []) as Cfg<'Npc'>[]).map(({ id, effectId }) => [id, effectId]));
  for (const unit of Object.values(LAYERS).flat()) {
    if (!/^(npc|building)_/.test(unit.name) || EFFECTS.includes(unit.name) || draw(unit) !== undefined) continue;
    if (WITHOUT_MODEL.includes(models.get(unit.id!) ?? ''))
      faults.push(`map: ${unit.name} has neither picture nor model`);
  }
  return faults;
}
