import { npcNames } from '../../../content/tables/guildEconomy';
import { FixedItemId } from '../../../src/core/config/ids';
import type { Draft, GUILD_SHARE_LOG, Messages, SHARE } from '../../../src/core/net/messages';
import { BoxStatus, FREE_TAKES } from '../../../src/game/guild/rules/sharing';
import { usersOf } from '../areas/player/account';
import { dayEnd, dayStart } from '../days';
import { withLine } from '../logs';
import type { Player } from '../player';
import { dailyPart, statePart } from '../state';
import { about, type Guild, members } from './guild';
import { ownGuild, tellMembers } from './membership';

const LONGEST_LOG = 50;

export interface Box {
  level: number;
  itemId: number;
  /** When it was filled (ms). */
  time: number;
  /** A `BoxStatus`. */
  status: number;
  /** Portions that were put up, and those taken. */
  onShelfCount: number;
  times: number;
}
interface Line {
  name: string;
  isNpc: number;
  itemId: number;
  count: number;
  /** Guild coins. */
  reward: number;
  time: number;
}
/** A player keeps his boxes when he changes the guild; those show that are open there. */
const boxes = statePart('sharedBoxes', () => ({ byId: {} as Record<number, Box>, log: [] as Line[] }));

/** What a player has taken from the boxes of others today, and how often he may besides the free time. */
export const takesToday = dailyPart('shareTakes', () => ({ taken: 0, bought: 0, byVideo: 0 }));
export function takesLeft(player: Player): number {
  const { taken, bought, byVideo } = takesToday(player);
  return Math.max(0, FREE_TAKES + bought + byVideo - taken);
}

export const capacityOf = ({ game }: Player, { level }: Box): number =>
  game.tables.row('GuildShareLevel', level)?.num ?? 0;
/** What a portion of a flower earns its owner. */
export const earningOf = ({ game }: Player, itemId: number): number => game.tables.row('Item', itemId)?.price ?? 0;

/** Somebody takes portions out of a box. */
export function takeOut(owner: Player, box: Box, count: number, who: Pick<Line, 'name' | 'isNpc' | 'time'>): void {
  const { itemId } = box;
  box.times += count;
  if (box.times >= box.onShelfCount) box.status = BoxStatus.finished;
  const state = boxes(owner);
  const line = { ...who, itemId, count, reward: count * earningOf(owner, itemId) };
  state.log = withLine(state.log, line, LONGEST_LOG);
}

/** The player's box at a place that is open to his guild. What nobody took by midnight, the animals of the garden did. */
export function boxAt(player: Player, indexId: number): Box {
  const { byId } = boxes(player);
  const box = (byId[indexId] ??= { level: 1, itemId: 0, time: 0, status: BoxStatus.empty, onShelfCount: 0, times: 0 });
  const midnight = dayEnd(box.time);
  if (box.status === BoxStatus.onShelf && midnight <= player.game.now) {
    const name = String(1 + (indexId % npcNames.length));
    takeOut(player, box, box.onShelfCount - box.times, { name, isNpc: 1, time: midnight - 1 });
  }
  return box;
}
export const isFromToday = ({ time }: Box, now: number): boolean => dayStart(time) === dayStart(now);

export const boxRecord = (indexId: number, box: Box): Draft<SHARE> => ({ indexId, ...box });
export const logOf = (player: Player): Draft<GUILD_SHARE_LOG>[] =>
  boxes(player).log.map(({ reward, ...line }) => ({
    ...line,
    rewardItems: new Map([[FixedItemId.GuildCoin, reward]]),
  }));

/** The player's own boxes, and what the others have put up today. */
export function shareInfo(player: Player): Draft<Messages['S_GUILD_SHARE_V2']> {
  const guild = ownGuild(player);
  const { game } = player;
  const { shareBoxes } = about(guild);
  const filled = members(guild).flatMap(({ userId }): [number, Draft<SHARE>[]][] => {
    const owner = userId === player.id ? undefined : game.player(userId);
    const records = (owner ? shareBoxes : []).flatMap((index) => {
      const box = boxAt(owner!, index);
      return box.status !== BoxStatus.empty && isFromToday(box, game.now) ? boxRecord(index, box) : [];
    });
    return records.length > 0 ? [[userId, records]] : [];
  });
  const guildShareList = new Map(filled.map(([id, data]) => [id, { data }]));
  return {
    userInfo: usersOf(game, guildShareList.keys()),
    guildShareList,
    num: takesLeft(player),
    diamondNum: takesToday(player).bought,
    myShareList: shareBoxes.map((index) => boxRecord(index, boxAt(player, index))),
  };
}

/** The others see at once what is in the boxes. */
export const tellBoxes = (guild: Guild, exceptId: number): void =>
  tellMembers(guild, 'S_GUILD_SHARE_V2', shareInfo, exceptId);
