// The widgets fill what `interface/kit/` lays out. A screen hands itself in first, then a component whose children have their
// usual names, or an object that names them; what a widget sets up ends with the screen.
//
//   showReward, showRewards, rewardList   an icon with quality, amount and name; all slots of a row; a list of slots
//   drawClaim, stepList, taskList         rows that give something for points, purchases, days or tasks
//   BoxBar                                boxes over a bar of points, and what is in them
//   drawPrice, showGoods, showCost        goods and what they cost; src/game/commerce/shops/ sells whole lists of them
//   CountPicker, Tabs, countDown          how many; which page, with red dots; how long still
//   rankList, recordList, showHead        ranks with medals, rows as high as their words, players' heads
import { ItemKind } from '../core/config/ids';
import type { ItemInfo } from '../core/config/itemInfo';
import type { CfgItem } from '../core/config/tables/cells';
import { replaced } from '../core/session/items/replaced';
import { Mgr } from '../core/session/locator/mgr';
import type { ItemListRender } from '../core/ui/list/itemListRender';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GList } from '../engine/toolkit/list';
import type { GLoader } from '../engine/toolkit/loader';
import { GObject } from '../engine/toolkit/object';
import { renderLoader, renderQuality } from './render/itemIcons';

type Label = GObject;
type One<Names extends string, Part> = { [N in Names]: Record<N, Part> }[Names];

/** As the tables tell it, or as the game keeps it. */
export type Reward = CfgItem | Pick<ItemInfo, 'id' | 'count'>;

const ICONS = ['iconLoader', 'iconImg', 'itemImg', 'loader_item', 'rewardIcon'] as const;
const COUNTS = ['countLab', 'rewardLab', 'txt_count'] as const;
const NAMES = ['nameLab', 'txt_title'] as const;
export const SLOTS = ['reward', 'reward0', 'reward1', 'reward2', 'reward3', 'reward4'] as const;

/** One of the icons; of the other parts those that there are. A view's own parts come as `{ iconImg: ui.iconImg2, … }`. */
export type RewardSlot = One<(typeof ICONS)[number], GLoader> &
  Partial<Record<(typeof COUNTS | typeof NAMES)[number], Label>> & { qualityImg?: GLoader; cell?: GObject };
/** A row whose slots go by their usual names. */
export type RewardRow = One<'reward' | 'reward0' | 'reward1', RewardSlot>;

/** The parts that a component has under these names, in their order. */
export const partsOf = <T>(owner: object, names: readonly string[]): T[] =>
  names.flatMap((name) => (name in owner ? [(owner as Record<string, T>)[name]] : []));
export const partOf = <T>(owner: object, ...names: readonly string[]): T | undefined => partsOf<T>(owner, names)[0];

export const iconOf = (slot: RewardSlot): GLoader => partOf<GLoader>(slot, ...ICONS)!;

export const rewardId = (reward: Reward): number => ('id' in reward ? reward.id : Number(reward.entityID));
export const rewardCount = (reward: Reward): number => ('id' in reward ? reward.count : Number(reward.value));

/** How amounts are told: "x3", or only when there are several. */
export const times = (count: number): string => `x${count}`;
export const ifMany = (count: number): string => (count > 1 ? times(count) : '');

interface SlotOptions {
  count?: (count: number) => string;
  /** Flowers as the book shows them. */
  isBook?: boolean;
}

/** How high pictures stand that have an amount below them. */
const lifted = new WeakMap<GLoader, number>();
const LIFT = 0.1;

/** A picture makes room for its amount; without one it is in the middle of its frame. */
function settle(icon: GLoader, frame: GObject, isAlone: boolean): void {
  const own = lifted.get(icon) ?? icon.y;
  lifted.set(icon, own);
  const middle = frame.y + (frame.width - icon.height) / 2;
  icon.y = isAlone && Math.abs(middle - own) < LIFT * frame.width ? middle : own;
}

/** Shows icon, quality, amount and name, and tells the name while the slot is held. Without a reward the slot is hidden. */
export function showReward(
  screen: BaseRender,
  slot: RewardSlot,
  reward: Reward | undefined,
  { count = times, isBook = false }: SlotOptions = {},
): void {
  const icon = iconOf(slot);
  const [label, name] = [partOf<Label>(slot, ...COUNTS), partOf<Label>(slot, ...NAMES)];
  const quality = partOf<GLoader>(slot, 'qualityImg');
  const whole = slot instanceof GObject ? slot : icon;
  for (const part of slot instanceof GObject ? [slot] : [icon, label, name, quality, slot.cell]) {
    if (part) part.visible = reward !== undefined;
  }
  screen.removeTip(whole);
  if (!reward) return;
  const id = rewardId(reward);
  const words = Mgr.cfg.getItemName(id);
  renderLoader(screen.textureMgr, icon, id, isBook);
  if (quality) renderQuality(screen.textureMgr, quality, id);
  // There is only one card of a flower.
  if (label) label.text = Mgr.cfg.row('Item', id)?.type === ItemKind.FlowerCard ? '' : count(rewardCount(reward));
  const frame = quality ?? partOf<GObject>(slot, 'cellImg');
  if (label && frame) settle(icon, frame, !label.text);
  if (name?.visible) name.text = words;
  else screen.addHint(whole, words);
}

/** Fills the slots of a row from the first on; those without a reward are hidden. */
export function showRewards(
  screen: BaseRender,
  row: RewardRow,
  rewards: readonly Reward[],
  options?: SlotOptions,
): void {
  for (const [i, slot] of partsOf<RewardSlot>(row, SLOTS).entries()) showReward(screen, slot, rewards[i], options);
}

/** A list whose cells are slots. */
export const rewardList = (
  screen: BaseRender,
  list: GList<RewardSlot & GObject>,
  options?: SlotOptions,
): ItemListRender<Reward, RewardSlot & GObject> =>
  screen.list(list, (slot: RewardSlot & GObject, reward: Reward) => showReward(screen, slot, reward, options));

/** What a step gives now: something else once its flower card or vase is there already. */
export function givenBy(
  { rewardItems, replaceRewards }: Readonly<Record<'rewardItems' | 'replaceRewards', readonly CfgItem[]>>,
  isTaken: boolean,
): readonly CfgItem[] {
  const kindOf = (id: number) => Mgr.cfg.row('Item', id)?.type;
  return isTaken ? rewardItems : replaced(rewardItems, replaceRewards, kindOf, (id) => Mgr.data.isOwned(id));
}
