import { FixedItemId } from '../../../../src/core/config/ids';
import { area, type Game } from '../../area';
import {
  canGrow,
  crown,
  election,
  electionOf,
  isGrowing,
  leaderOf,
  levelUp,
  mailRewards,
  owedTo,
  winnerOf,
} from '../../guild/growth';
import { about, type Guild, members, noteLine } from '../../guild/guild';
import { levelRow, memberOf, nameOf, needRight, others, ownGuild, ownPlace, tellMembers } from '../../guild/membership';
import { tellGuild, upgradeInfo } from '../../guild/told';
import { Code, need } from '../../refusal';
import { usersOf } from '../player/account';

/** The new level is there once its time has passed. */
function finishLevelUp(guild: Guild, now: number): void {
  const window = levelUp(guild);
  if (window.isDone || window.ends > now) return;
  window.isDone = true;
  about(guild).level++;
  tellMembers(guild, 'S_WS_DATA_GUILD_UPGRADE', () => ({ data: upgradeInfo(guild) }));
}

function finishElection(guild: Guild, now: number): void {
  const { ends } = election(guild);
  if (!ends || ends > now) return;
  const winner = winnerOf(guild);
  Object.assign(election(guild), { ends: 0, candidates: [] });
  if (!winner) return;
  const before = leaderOf(guild);
  crown(guild, winner);
  if (before && before !== winner) {
    const [uName1, uName2] = [before, winner].map(({ userId }) => nameOf(guild.game.player(userId)!));
    noteLine(guild, { type: 'transfer', uName1, uName2 });
  }
  tellMembers(guild, 'S_WS_DATA_GUILD_LEADER_ID', { leaderId: winner.userId });
  tellGuild(guild);
}

/** A guild grows by a level in a while that its members join, and chooses another leader when its own stays away. */
export const guildGrowthArea = area({
  handlers: {
    C_GUILD_UPGRADE(player, _, game) {
      needRight(player, 'upgrade');
      const guild = ownGuild(player);
      need(!isGrowing(guild) && canGrow(guild), Code.items);
      const row = levelRow(guild)!;
      player.bag.take(FixedItemId.GuildFunds, row.money);
      player.bag.take(FixedItemId.GuildExp, row.exp);
      mailRewards(guild);
      const { upgradeTime } = others(game);
      Object.assign(levelUp(guild), {
        reward: row.upgradeDiamondNum + 1,
        begun: game.now,
        ends: game.now + 1000 * upgradeTime,
        joined: [player.id],
        rewarded: [],
        isDone: false,
      });
      const told = { data: upgradeInfo(guild) };
      // Everybody may join now.
      tellMembers(guild, 'S_WS_DATA_GUILD_UPGRADE', told, player.id);
      return told;
    },
    C_GUILD_UPGRADE_JOIN(player) {
      const guild = ownGuild(player);
      const { begun, joined } = levelUp(guild);
      need(isGrowing(guild) && ownPlace(player).time < begun, Code.early);
      need(!joined.includes(player.id), Code.taken);
      joined.push(player.id);
      // The more take part, the more each of them gets.
      levelUp(guild).reward++;
      const told = { data: upgradeInfo(guild) };
      tellMembers(guild, 'S_WS_DATA_GUILD_UPGRADE', told, player.id);
      return told;
    },
    C_GUILD_UPGRADE_REWARD(player) {
      const guild = ownGuild(player);
      const { begun, rewarded, isDone } = levelUp(guild);
      const place = ownPlace(player);
      need(isDone && place.time < begun, Code.early);
      need(!rewarded.includes(player.id), Code.taken);
      player.bag.add(FixedItemId.Diamond, owedTo(guild, place));
      rewarded.push(player.id);
      return { data: upgradeInfo(guild) };
    },

    C_GUILD_ELECTION_MEMBER(player, _, game) {
      const guild = ownGuild(player);
      const { candidates } = election(guild);
      return { member: candidates.flatMap((id) => memberOf(guild, id) ?? []), userInfo: usersOf(game, candidates) };
    },
    C_GUILD_PRESIDENTIAL_ELECTION(player, _, game) {
      const guild = ownGuild(player);
      const state = election(guild);
      need(state.ends || electionOf(guild).isCanElection, Code.early);
      if (!state.ends) {
        state.ends = game.now + 1000 * others(game).guildElectionTime;
        tellGuild(guild);
      }
      if (!state.candidates.includes(player.id)) state.candidates.push(player.id);
      return { status: true };
    },
    C_GUILD_PRESIDENTIAL_QUIT(player) {
      const state = election(ownGuild(player));
      state.candidates = state.candidates.filter((id) => id !== player.id);
      return { status: true };
    },
  },

  tick(game: Game) {
    for (const guild of [...game.allGuilds]) {
      const isDue =
        (isGrowing(guild) && levelUp(guild).ends <= game.now) ||
        (election(guild).ends > 0 && election(guild).ends <= game.now);
      const first = members(guild)[0];
      if (!isDue || !first) continue;
      game.act(first.userId, () => {
        const own = game.guild(guild.id)!;
        finishLevelUp(own, game.now);
        finishElection(own, game.now);
      });
    }
  },
});
