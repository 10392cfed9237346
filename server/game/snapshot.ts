import type { Draft, Messages } from '../../src/core/net/messages';
import type { Area, Game } from './area';
import type { Player } from './player';

type Snapshot = Draft<Messages['S_GAME_INFO']>;

/** What the client reads of features that have nothing to say about the player yet. */
const EMPTY: Snapshot = {
  userInfo: {},
  assets: { diamond: 0, gold: 0 },
  cultivateInfo: { itemId: 0, harvestTime: 0, status: 0 },
  flowerOrder: { type: 0, target: '{}', reward: '{}' },
  otherParams: {},
  cultivateResearchInfo: { itemId: 0, status: 0 },
  hotAirBalloon: { indexId: 0, cdTime: 0 },
  challengeOrderInfo: {},
  challengeOrder: {},
  guildCompetitionTask: { inProgress: false },
  dailySignInInfo: { progressStatus: '[]' },
  returning: {},
};

/** The whole state of a player as the client gets it at login, from the shares of all areas. */
export function buildSnapshot(areas: readonly Area[], player: Player, game: Game): Snapshot {
  const snapshot: Record<string, unknown> = { ...EMPTY };
  for (const area of areas) {
    for (const [field, value] of Object.entries(area.snapshot?.(player, game) ?? {})) {
      snapshot[field] = joined(snapshot[field], value);
    }
  }
  return { ...snapshot, profileInfoList: areas.flatMap((area) => area.profile?.(player, game) ?? []) };
}

/** Several areas may add to a list, a map or a record. */
function joined(old: unknown, value: unknown): unknown {
  if (Array.isArray(old) && Array.isArray(value)) return [...old, ...value];
  if (old && typeof old === 'object' && value && typeof value === 'object') return { ...old, ...value };
  return value;
}
