import type * as common from '../../interface/common';
import { clientText } from '../core/framework/text/clientTexts';
import { Words } from '../core/framework/text/words';
import type { ItemListRender } from '../core/ui/list/itemListRender';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { Bound } from '../engine/toolkit/bound';
import type { Controller } from '../engine/toolkit/controller';
import type { GList } from '../engine/toolkit/list';
import type { GLoader } from '../engine/toolkit/loader';
import type { GObject } from '../engine/toolkit/object';
import { turnLight } from './lights';
import { renderBtn } from './render/fit';
import { partOf, partsOf, type Reward, type RewardRow, showRewards } from './rewards';

/** How far a reward is. Slots, boxes and rows have these pages. */
export const Claim = { closed: 0, ready: 1, taken: 2 } as const;
export type Claim = (typeof Claim)[keyof typeof Claim];

export const claimOf = (isReached: boolean, isTaken: boolean): Claim =>
  isTaken ? Claim.taken : isReached ? Claim.ready : Claim.closed;

export interface ClaimSlot {
  readonly status: Controller;
  readonly img_light?: GObject;
}

/** Turns a slot or a box to its page, with the light behind what can be taken. */
export function showClaim(screen: BaseRender, slot: ClaimSlot, claim: Claim): void {
  slot.status.selectedIndex = claim;
  const light = partOf<GObject>(slot, 'img_light');
  if (light && claim === Claim.ready) turnLight(screen, light);
}

type Button = Bound<typeof common.com_btn_1>;
const TAKE = ['btn_get', 'btn_do', 'btn_buy'] as const;
const STAMPS = ['img_get', 'ylqImg'] as const;
const WORDS = ['nameLab', 'desLab'] as const;
const PROGRESS = ['valueLab', 'countLab', 'limitLab'] as const;
/** The frame round the progress goes with it. */
const FRAMES = ['pbBox', 'valueBox'] as const;
type TakeButton = { [N in (typeof TAKE)[number]]: Record<N, Button> }[(typeof TAKE)[number]];

/** A row by its usual names: what is to do, how far it is, what it gives, the button, and the stamp of what is taken. */
export type ClaimRow = RewardRow &
  TakeButton &
  Partial<
    Record<
      (typeof STAMPS)[number] | (typeof WORDS)[number] | (typeof PROGRESS)[number] | (typeof FRAMES)[number],
      GObject
    >
  > & { btn_go?: Button };

export interface ClaimData {
  words: string;
  /** Stands over the words, where a row has room for both. */
  title?: string;
  /** The address of its picture, where a row has one besides those of the rewards. */
  icon?: string;
  progress?: string;
  rewards: readonly Reward[];
  claim: Claim;
  take(): void;
  /** Leads to where it is done; the button says so. */
  go?: () => void;
  /** Says why it can't be taken yet. */
  refuse?: () => void;
}

export function drawClaim(screen: BaseRender, row: ClaimRow, data: ClaimData): void {
  const [first, second] = partsOf<GObject>(row, WORDS);
  const progress = partOf<GObject>(row, ...PROGRESS);
  const icon = data.icon && partOf<GLoader>(row, 'iconLoader');
  if (icon) screen.textureMgr.addGLoader(icon, data.icon!);
  const frame = partOf<GObject>(row, ...FRAMES);
  // A row that has no place of its own for the progress tells it with the words.
  const isApart = progress || !data.progress || !partOf<GObject>(row, 'desLab');
  const words = isApart ? data.words : `${data.words} ${data.progress}`;
  if (first) first.text = (second && data.title) || words;
  if (second) second.text = data.title ? words : '';
  if (progress) progress.text = data.progress ?? '';
  if (frame) frame.visible = data.claim !== Claim.taken;
  showRewards(screen, row, data.rewards);
  drawButton(screen, row, data);
}

/** Words and style of the button, by the pages of a claim. */
const looks = [
  [Words.claim, 3],
  [Words.claim, 1],
  [Words.claimed, 3],
] as const;
const LEADING = [Words.goThere, 2] as const;

/** Takes or leads on. A row with a button for each shows one of them, and none beside the stamp. */
function drawButton(screen: BaseRender, row: ClaimRow, { claim, take, go, refuse }: ClaimData): void {
  const taking = partOf<Button>(row, ...TAKE)!;
  const leading = partOf<Button>(row, 'btn_go') ?? taking;
  const stamp = partOf<GObject>(row, ...STAMPS);
  const isLeading = claim === Claim.closed && go !== undefined;
  const shown = isLeading ? leading : taking;
  if (stamp) stamp.visible = claim === Claim.taken;
  for (const button of [leading, taking]) button.visible = button === shown && !stamp?.visible;
  const [words, style] = isLeading ? LEADING : looks[claim];
  renderBtn(shown, clientText(words), style);
  screen.addClickEvent(shown, () => {
    if (claim === Claim.ready) take();
    else if (claim === Claim.closed) (go ?? refuse)?.();
  });
}

/** What can be taken comes first, then what is still to do, then what is done. */
const RANK = { [Claim.ready]: 0, [Claim.closed]: 1, [Claim.taken]: 2 };
export const claimOrder = <T>(things: readonly T[], claim: (thing: T) => Claim): T[] =>
  [...things].sort((a, b) => RANK[claim(a)] - RANK[claim(b)]);

/** Steps that are reached one after the other, in their own order: points, purchases, days. */
export function stepList<Step>(
  screen: BaseRender,
  list: GList<ClaimRow & GObject>,
  read: (step: Step) => ClaimData,
): ItemListRender<Step, ClaimRow & GObject> {
  return screen.list(list, (row: ClaimRow & GObject, step: Step) => drawClaim(screen, row, read(step)));
}
