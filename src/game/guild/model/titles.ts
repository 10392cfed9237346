import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Mgr } from '../../../core/session/locator/mgr';

/** The game's own name of a position. */
export const defaultTitle = (position: number): string =>
  clientText(Mgr.cfg.row('GuildPermission', position)?.defaultName ?? '');

/** What the guild calls a position. Players may have written it: see `marked`. */
export const positionTitle = (position: number): string =>
  Mgr.data.Guild.members.levelName.get(position) || defaultTitle(position);

/** Words of players for marked-up text, where they show as they were written. */
export const marked = (words: string): string => HtmlUtil.escape(words);
/** The same in red, for names that stand in a sentence. */
export const markedName = (name: string): string => HtmlUtil.getColorText(marked(name), TextColor.Red);
