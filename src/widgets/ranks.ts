import { clientText } from '../core/framework/text/clientTexts';
import { HtmlUtil } from '../core/framework/text/htmlUtil';
import { Words } from '../core/framework/text/words';
import { Mgr } from '../core/session/locator/mgr';
import type { UserInfo } from '../core/session/records/userInfo';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { Controller } from '../engine/toolkit/controller';
import type { GList } from '../engine/toolkit/list';
import type { GObject } from '../engine/toolkit/object';
import { GRichTextField } from '../engine/toolkit/textField';
import type { UI_head } from './heads';
import { showHead } from './heads';
import { partOf } from './rewards';

/** What a player wrote shows as it was written, also where a label reads mark-up. */
export function showPlain(label: GObject, text: string): void {
  label.text = label instanceof GRichTextField ? HtmlUtil.escape(text) : text;
}

const MEDALS = 3;
const Row = { others: 0, own: 1 } as const;

export interface RankEntry {
  /** The first is 0; -1 for somebody who isn't on the list. */
  readonly index: number;
  readonly value: number;
  readonly user: UserInfo | null | undefined;
}
export type RankRow = { rankLab: GObject; nameLab: GObject; valueLab: GObject; head?: UI_head; show?: Controller } & (
  | { rank: Controller }
  | { status: Controller }
);

/** Medals for the first three, a number for the others. */
export function drawRank(screen: BaseRender, row: RankRow, { index, value, user }: RankEntry, isOwn = false): void {
  const hasMedal = index >= 0 && index < MEDALS;
  partOf<Controller>(row, 'rank', 'status')!.selectedIndex = hasMedal ? index : MEDALS;
  if (!hasMedal) row.rankLab.text = index < 0 ? clientText(Words.notOnRanking) : String(index + 1);
  row.valueLab.text = String(value);
  showPlain(row.nameLab, user?.name ?? '');
  const [head, show] = [partOf<UI_head>(row, 'head'), partOf<Controller>(row, 'show')];
  if (head) showHead(screen, head, user);
  if (show) show.selectedIndex = isOwn ? Row.own : Row.others;
}

type Step<N extends number> = Record<`bg_${N}` | `icon_${N}` | `name_${N}` | `txt_rank${N}`, GObject> &
  Record<`rank_${N}`, UI_head>;
export type Podium = Step<1> & Step<2> & Step<3>;

/** The first three on their steps. A step without a player isn't there. */
export function showPodium(screen: BaseRender, podium: Podium, entries: readonly RankEntry[]): void {
  const parts = podium as unknown as Record<string, GObject>;
  for (const [i, n] of [1, 2, 3].entries()) {
    const entry = entries[i];
    const [name, value] = [parts[`name_${n}`], parts[`txt_rank${n}`]];
    for (const part of [parts[`bg_${n}`], parts[`icon_${n}`], name, value]) part.visible = !!entry;
    showHead(screen, parts[`rank_${n}`] as UI_head, entry?.user);
    showPlain(name, entry?.user?.name ?? '');
    value.text = String(entry?.value ?? '');
  }
}

/** The ranked players, and the player's own row, which is there also when he isn't among them. */
export function rankList(screen: BaseRender, list: GList<RankRow & GObject>, own?: RankRow) {
  const rows = screen.list(list, (row: RankRow & GObject, entry: RankEntry) => drawRank(screen, row, entry));
  return {
    /** `value` is the player's, as the client knows it. */
    show(entries: readonly RankEntry[], value = 0): void {
      rows.render(entries);
      if (!own) return;
      const { User } = Mgr.data;
      const mine = entries.find((entry) => entry.user?.id === User.userId);
      drawRank(screen, own, mine ?? { index: -1, value, user: User.myUserInfo }, true);
    },
  };
}
