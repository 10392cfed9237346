import { wallClock } from '../../../engine/display/clock';
import { storage } from '../../../engine/display/storage';
import { jsonMap } from '../../framework/text/json';
import type { ClubPlace } from '../hosts/extras';
import type { WechatHost } from '../hosts/wechat';
import { ClubDeed, sealDeeds } from './clubSeal';
import { covered, type Outside } from './outside';

const CLUB = 'simulator_club';
const today = () => new Date(wallClock()).toDateString();

/** What the player has done in the club today. */
function deeds(): Map<number, number> {
  const { day, ...counts } = jsonMap(storage.get(CLUB) ?? '{}');
  return new Map(day === today() ? Object.entries(counts).map(([kind, count]) => [Number(kind), Number(count)]) : []);
}

const words = {
  [ClubDeed.signIn]: '签到',
  [ClubDeed.like]: '点赞',
  [ClubDeed.comment]: '评论',
  [ClubDeed.post]: '发帖',
};
const kinds = Object.values(ClubDeed);

/** The club is a page over the game; there the player does what it counts. */
async function visit(outside: Outside): Promise<void> {
  for (;;) {
    const done = deeds();
    const told = kinds.map((kind) => `${words[kind]} ${done.get(kind) ?? 0}`).join('　');
    const answer = await outside.ask(`花友圈\n今天：${told}`, [...kinds.map((kind) => words[kind]), '回到花园']);
    const kind = kinds[answer];
    if (!kind) return;
    const count = kind === ClubDeed.signIn ? 1 : (done.get(kind) ?? 0) + 1;
    storage.set(CLUB, JSON.stringify({ ...Object.fromEntries(done), [kind]: count, day: today() }));
  }
}

/** The host's button lies over the game's own, which is seen through it. */
function doorAt({ left, top, width, height }: ClubPlace, open: () => void) {
  const door = globalThis.document?.createElement('button');
  if (!door) return { show() {}, hide() {}, destroy() {}, open };
  const place = { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` };
  Object.assign(door.style, { position: 'fixed', opacity: '0', ...place });
  door.ariaLabel = '花友圈';
  door.onclick = open;
  document.body.append(door);
  return {
    show: () => (door.hidden = false),
    hide: () => (door.hidden = true),
    destroy: () => door.remove(),
    open,
  };
}

/** What this host has beside the game: its club. */
export function simulatedWechat(outside: Outside): WechatHost {
  return {
    getSetting: ({ success }) => success?.({}),
    getGameClubData({ success }) {
      const iv = wallClock().toString(36);
      success?.({ encryptedData: sealDeeds(deeds(), iv), iv });
    },
    createGameClubButton: ({ style }) => doorAt(style, () => void covered(() => visit(outside))),
  };
}
