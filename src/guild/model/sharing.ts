import { StringUtil } from '../../framework/text/stringUtil';
import type { GUILD_INFO } from '../../net/messages';

/** Boxes from which the members take each other's flowers. */
export class Sharing {
  /** Those that are open to everybody. */
  ShareUnlocked: number[] = [];
  ShareGetTimes = 0;

  parseShareUnlocked({ shareBox }: GUILD_INFO): void {
    const indexes = Object.values(StringUtil.$jsonToObj(shareBox) ?? {}).map(Number);
    this.ShareUnlocked = [...new Set([...this.ShareUnlocked, ...indexes])];
  }
}
