import { FixedItemId } from '../../../../src/core/config/ids';
import type { Draft, HISTORY, Messages } from '../../../../src/core/net/messages';
import { Tier } from '../../../../src/game/guild/league/rules';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { about, type Guild, members } from '../../guild/guild';
import { guildOf, ownGuild } from '../../guild/membership';
import { heldBy, taskRecord } from '../../league/board';
import { seasonOf, timesOf } from '../../league/calendar';
import { hires, isWorking } from '../../league/hires';
import {
  isFighting,
  isIn,
  keysOf,
  league,
  leagueMember,
  leaguePoints,
  memberRecord,
  standings,
  takeKeys,
  tierOf,
} from '../../league/league';
import { goOnLeague, isDue } from '../../league/season';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';

const MANY = 10;

/** The head frame of the season is handed over with one answer, as long as the guild's map is open. */
function handFrame(player: Player, guild: Guild): number {
  const { game } = player;
  const member = leagueMember(guild, player.id);
  const [frame] = tierOf(guild)?.rankHeadFrame ?? [];
  if (!member.hasFrame || !frame || !isIn(guild) || game.now >= seasonOf(game).ready) return 0;
  member.hasFrame = false;
  const id = Number(frame.entityID);
  player.bag.add(id, 1);
  player.leaveToClient(id);
  return game.now + 1000 * (game.tables.row('Item', id)?.expireTime ?? 0);
}

const guildRecord = (guild: Guild) => ({ name: about(guild).name, guildId: guild.id });
const historyOf = (guild: Guild): Draft<HISTORY> => {
  const { history, highest, points } = league(guild);
  const [bronze, silver, gold, diamond] = [Tier.bronze, Tier.silver, Tier.gold, Tier.diamond].map(
    (tier) => history[tier] ?? 0,
  );
  return { bronze, silver, gold, diamond, highest: Math.max(highest, points) };
};

/** Guilds from elsewhere have helpers too, some of them several. */
function helpersOf(game: Game, id: number, guild: Guild | undefined): number[] {
  if (guild) return hires(guild).list.flatMap((one) => (isWorking(guild, one) ? one.id : []));
  const rows = game.tables.rows('GuildCompetitionHire');
  return rows.slice(0, Math.abs(id) % (rows.length + 1)).map(({ indexId }) => indexId);
}

function seasonFor(player: Player, game: Game): Draft<Messages['S_GUILD_COMPETITION']> {
  goOnLeague(game);
  const guild = ownGuild(player);
  const { quality } = about(guild);
  const group = isIn(guild) ? standings(guild) : [];
  return {
    guildList: group.map(({ id, guild, points }) => ({
      ...(guild ? guildRecord(guild) : { guildId: id, robIndex: id }),
      quality,
      point: points,
    })),
    hireList: group.map(({ id, guild }) => ({ guildId: id, hireIds: helpersOf(game, id, guild) })),
    history: historyOf(guild),
    competitionTimes: timesOf(seasonOf(game)),
    quality,
    canRewardFlag: keysOf(guild, player),
    self: memberRecord(guild, player, placeHeld(guild, player)),
    expireTime: handFrame(player, guild),
  };
}
const placeHeld = (guild: Guild, { id }: Player): number => heldBy(guild, id)?.pos ?? 0;

/** The league of the guilds: its seasons, and what its members get out of it. */
export const guildLeagueArea = area({
  handlers: {
    C_GUILD_COMPETITION: (player, _request, game) => seasonFor(player, game),
    C_GUILD_COMPETITION_MEMBER: (player, _request, game) => {
      const guild = ownGuild(player);
      const people = members(guild).flatMap(({ userId }) => game.player(userId) ?? []);
      return { list: people.map((member) => memberRecord(guild, member)) };
    },
    C_GUILD_COMPETITION_FLAG_REWARD: (player) => {
      const guild = ownGuild(player);
      const keys = takeKeys(guild, player);
      player.bag.add(FixedItemId.LeagueKey, keys);
      return { status: keys > 0 };
    },
    /** Each box gives one of the things that may be in it. */
    C_GUILD_COMPETITION_REWARD: (player, { indexId, num }, game) => {
      const box = game.tables.row('GuildCompetitionReward', indexId);
      need(box);
      need(box.quality === 0 || box.quality === about(ownGuild(player)).quality, Code.locked);
      need(num === 1 || (num === MANY && box.quality === 0));
      player.bag.pay(box.costItems, num);
      const content = Array.from({ length: num }, () => box.rewardItems[game.random(box.rewardItems.length)]);
      const rewardItems = readAmounts(content);
      player.bag.give(rewardItems);
      return { indexId, num, rewardItems };
    },
  },

  items: { [FixedItemId.GuildMatchPoint]: leaguePoints },

  snapshot(player) {
    const guild = guildOf(player);
    if (!guild || !isFighting(guild)) return {};
    const task = heldBy(guild, player.id);
    const self = memberRecord(guild, player, task?.pos);
    const data = task && { data: taskRecord(guild, task) };
    return { guildCompetitionTask: { inProgress: true, quality: about(guild).quality, self, ...data } };
  },

  /** Somebody has to act for all: it may be any member. */
  tick(game) {
    const due = [...game.allGuilds].find(isDue);
    const [anybody] = due ? members(due) : [];
    if (anybody) game.act(anybody.userId, () => goOnLeague(game));
  },
});
