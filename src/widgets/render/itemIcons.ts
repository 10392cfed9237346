import { Config } from '../../core/config/constants';
import { ItemKind } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Paths, smallOf } from '../../core/framework/assets/paths';
import { SingletonUtil } from '../../core/framework/pools/singleton';
import { Mgr } from '../../core/session/locator/mgr';
import { IDUtil } from '../../core/session/records/idUtil';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import { GUIBuilder } from '../../core/ui/packages/guiBuilder';
import type { GLoader } from '../../engine/toolkit/loader';
import { UIPackage } from '../../engine/toolkit/package';

/** The kinds of items whose pictures don't lie with the others. The book shows flowers and vases larger. */
const icons: Record<number, ((row: Cfg<'Item'>, isBook: boolean) => string) | undefined> = {
  [ItemKind.Flower]: ({ icon }, isBook) => (isBook ? Paths.getVaseFlower(`${icon}fg`) : Paths.getFlowerIconPath(icon)),
  [ItemKind.FlowerCard]: ({ itemId }, isBook) => getIconUrl(IDUtil.cardToFlower(itemId), isBook),
  [ItemKind.Vase]: ({ icon }) => Paths.getVase(`${icon}fs`),
  [ItemKind.Dress]({ itemId }) {
    const dress = Mgr.cfg.row('Toft', itemId);
    return dress ? Paths.getDressIconPath(`${dress.groupId}/${dress.type}`) : '';
  },
};

/** Where the picture of an item lies; '' for one that the tables don't know. */
export function getIconUrl(itemId: number, isBook = true): string {
  const row = Mgr.cfg.row('Item', itemId);
  if (!row) return '';
  return icons[row.type]?.(row, isBook) ?? Paths.getItemIcon(row.icon);
}

export function itemQuality(itemId: number): number {
  const row = Mgr.cfg.row('Item', itemId);
  const flowerId = row?.type === ItemKind.FlowerCard ? IDUtil.cardToFlower(itemId) : itemId;
  const flower = Mgr.cfg.row('Flower', flowerId);
  return (flower ? Mgr.cfg.getFlowerQualityBgByQuality(flower.quality) : row?.quality) ?? 0;
}

interface Waiting {
  itemName: string;
  loader: GLoader;
}
/** The loaders that wait for a package, by its name. */
class Expected extends Map<string, Waiting[]> {}

function fill(packageName: string, { itemName, loader }: Waiting): void {
  if (!loader.isDisposed) loader.url = UIPackage.getItemURL(packageName, itemName);
}

/** Shows a picture of a package, which is loaded for it if need be. */
export function renderLoaderByAtlas(loader: GLoader, packageName: string, itemName: string): void {
  if (UIPackage.getByName(packageName)) {
    fill(packageName, { itemName, loader });
    return;
  }
  const waiting = SingletonUtil.getSingleton(Expected);
  const entry = { itemName, loader };
  const others = waiting.get(packageName);
  // The last picture that was asked for is the one to show.
  if (others) waiting.set(packageName, [...others.filter((other) => other.loader !== loader), entry]);
  else {
    waiting.set(packageName, [entry]);
    const take = () => {
      const entries = waiting.get(packageName) ?? [];
      waiting.delete(packageName);
      return entries;
    };
    const done = () => {
      for (const one of take()) fill(packageName, one);
    };
    new GUIBuilder(null, done, undefined, take).enter(packageName);
  }
}

const NONE = '-1';
const IN_PACKAGE = 1;

/** The package of activity icons. */
export const ICONS = 'acticon';

/** The package of activity titles, which are pictures of words. */
export const TITLES = `img_${Config.LanguageSuffix}`;

export function renderLoader(textures: FGuiTextureMgr, loader: GLoader, itemId: number, isBook = true): void {
  textures.addGLoader(loader, getIconUrl(itemId, isBook));
}

/** A flower or a seed in a list: its small copy. */
export function renderSmall(textures: FGuiTextureMgr, loader: GLoader, itemId: number): void {
  textures.addGLoader(loader, smallOf(getIconUrl(itemId)));
}

/** The frame in the colour of the item's quality. */
export function renderQuality(textures: FGuiTextureMgr, loader: GLoader, itemId: number): void {
  const quality = itemQuality(itemId);
  textures.addGLoader(loader, quality ? Paths.getMainPath(`q${quality}`) : '');
}

/** Gives the button of a function its icon and its title. */
export function updateBtn(
  textures: FGuiTextureMgr,
  { iconRes, nameRes, soucePath }: Pick<Cfg<'FunBtn'>, 'iconRes' | 'nameRes' | 'soucePath'>,
  iconLoader?: GLoader | null,
  titleLoader?: GLoader | null,
): void {
  const parts = [
    [iconLoader, iconRes, ICONS, Paths.getActIcon],
    [titleLoader, nameRes, TITLES, Paths.getActTitle],
  ] as const;
  for (const [loader, name, packageName, path] of parts) {
    if (!loader || name === NONE) continue;
    if (soucePath === IN_PACKAGE) renderLoaderByAtlas(loader, packageName, name);
    else textures.addGLoader(loader, path(name));
  }
}
