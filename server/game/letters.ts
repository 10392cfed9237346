import { randomUUID } from 'node:crypto';
import type { CfgItem } from '../../src/core/config/tables/cells';
import type { Draft, MailInfo, S_MAIL } from '../../src/core/net/messages';
import type { Fill } from '../../src/game/social/mail/fill';
import { readAmounts } from './amounts';
import { isLasting } from './events';
import type { Player } from './player';
import { statePart } from './state';

const DAY = 86_400_000;
const KEPT = 30 * DAY;
const MOST = 100;

interface Letter {
  /** Keys of client texts, or the very words when somebody has `written` it. */
  readonly title: string;
  readonly from: string;
  readonly text: string;
  readonly isWritten?: boolean;
  readonly items?: readonly CfgItem[];
  readonly link?: string;
  readonly code?: string;
  readonly fill?: readonly [type: (typeof Fill)[keyof typeof Fill], values: object];
}

export interface Mail {
  readonly id: string;
  readonly time: number;
  readonly letter: Letter;
  isRead: boolean;
  /** Its link was followed. */
  isFollowed: boolean;
}

const box = statePart('mail', () => ({ mails: [] as Mail[] }));

const isKept = ({ time }: Mail, now: number): boolean => now < time + KEPT;

/** What lies in the mailbox, the newest first. */
export const mailsOf = (player: Player): Mail[] => box(player).mails.filter((mail) => isKept(mail, player.game.now));

/** Letters that were read make room for new ones before others do. */
export function sendLetter(player: Player, letter: Letter): void {
  const mails = mailsOf(player);
  if (mails.length >= MOST) {
    const oldest = mails.findLastIndex(({ isRead }) => isRead);
    mails.splice(oldest < 0 ? mails.length - 1 : oldest, 1);
  }
  const { now } = player.game;
  box(player).mails = [{ id: randomUUID(), time: now, letter, isRead: false, isFollowed: false }, ...mails];
  // With the mailbox open he sees it come: the dot goes out with the last letter that his client knows.
  player.game.afterwards(() => player.connection?.isPlaying && player.connection.send('S_MAIL', mailbox(player)));
}

export function removeMails(player: Player, ids: readonly string[]): void {
  const state = box(player);
  state.mails = state.mails.filter(({ id }) => !ids.includes(id));
}

/** What still lies in a letter: things of an event that is over are worth nothing. */
function contentOf(player: Player, { items = [] }: Letter): string {
  const amounts = readAmounts(items.filter((item) => isLasting(player, item)));
  return amounts.size > 0 ? JSON.stringify(Object.fromEntries(amounts)) : '';
}

const mailRecord = (player: Player, { id, time, letter, isRead, isFollowed }: Mail): Draft<MailInfo> => ({
  mailId: id,
  title1: letter.title,
  title2: letter.from,
  content: letter.text,
  rewardItems: contentOf(player, letter),
  status: Number(isRead),
  time,
  delTime: time + KEPT,
  link: letter.link ?? '',
  isJumpLink: Number(isFollowed),
  isAuto: Number(!letter.isWritten),
  params: letter.fill ? JSON.stringify(letter.fill[1]) : '',
  type: letter.fill?.[0] ?? 0,
  qrcode: letter.code ?? '',
});

export const mailbox = (player: Player): Draft<S_MAIL> => ({
  mailList: mailsOf(player).map((mail) => mailRecord(player, mail)),
});
