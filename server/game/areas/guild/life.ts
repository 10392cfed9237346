import { townGuilds } from '../../../../content/tables/guilds';
import { townspeople } from '../../../../content/tables/people';
import { ActAndFunType } from '../../../../src/core/config/ids';
import { GuildMemberType } from '../../../../src/game/guild/rules/positions';
import { area, type Game } from '../../area';
import { canGrow, isGrowing, leaderOf, leaderSeen, levelUp, owedTo } from '../../guild/growth';
import { about, type Guild, guildPart, type Member, members } from '../../guild/guild';
import { applicants, guildOf, isFull, join, may, memberOf, membership, waitsFor } from '../../guild/membership';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import type { Townsman } from '../../town/habit';

const WORDS = [
  '我又种出一朵新花，开心！',
  '谁家的向日葵开啦？',
  '订单板上那朵花我正好有。',
  '今天的云真好看。',
  '花盆里又冒新芽啦。',
  '谢谢大家昨天帮忙。',
  '刚浇完水，手还是湿的。',
  '今天收到一朵发光的花！',
  '火车又来了，我先去装车。',
  '小兔又偷吃我的花了。',
  '百合的香味，隔着篱笆都闻得到。',
  '今天热门的是什么花？',
  '我家的花架又卖空啦。',
  '下雨天最适合种花。',
  '兰奶奶今天又来买花了。',
  '新花瓶真好看，舍不得卖。',
  '谁的花田里开了睡莲？',
];
const MORNING = ['早呀，今天的花都浇了吗？', '早上的花最香。'];
const EVENING = ['晚上一起去看花吧。', '晚安，明天见。'];
/** What is said all day, and what only suits the hour. */
function wordsNow({ now }: Game): readonly string[] {
  const hour = new Date(now).getHours();
  if (hour < 10) return [...WORDS, ...MORNING];
  return hour < 18 ? WORDS : [...WORDS, ...EVENING];
}
const WELCOME = ['欢迎新朋友！', '欢迎欢迎，一起种花！'];
/** A guild that has room for guests is one to which people of the town apply. */
const FEW = 8;

/** The town's guilds are there as soon as somebody looks for one. */
export function foundTownGuilds(game: Game): void {
  // Not before everybody has moved in.
  if (townGuilds.some(({ people }) => people.some(({ id }) => !game.player(id)))) return;
  for (const one of townGuilds) {
    if ([...game.allGuilds].some((guild) => about(guild).name === one.name)) continue;
    const people = one.people.flatMap(({ id, position }) => {
      const player = game.player(id);
      return player && !membership(player).guildId ? [{ player, position }] : [];
    });
    if (people.length === 0) continue;
    const guild = game.foundGuild();
    const { name, notice, condition, joinApprove, level } = one;
    Object.assign(about(guild), { name, notice, condition, joinApprove, level, money: 800 * level, exp: 200 * level });
    for (const { player, position } of people) {
      join(guild, player, position);
      memberOf(guild, player.id)!.money = 100 * level + player.bag.level * 10;
    }
  }
}

/** A guild as the town has founded it; nothing for one of players. */
const townGuild = (guild: Guild) => townGuilds.find(({ name }) => name === about(guild).name);
/** Somebody of the town in a guild of players. */
export const isGuest = (guild: Guild, { userId }: Member): boolean =>
  !townGuild(guild) && townspeople.some(({ id }) => id === userId);

/** Its first leader is on a journey. */
function isAway(guild: Guild): boolean {
  const founded = townGuild(guild);
  return !!founded?.isLeaderAway && founded.people[0].id === leaderOf(guild)?.userId;
}

/** What somebody of the town does for the guild that he belongs to. */
function takePart({ player, ask }: Townsman): void {
  const { game } = player;
  foundTownGuilds(game);
  const guild = guildOf(player);
  if (guild && leaderOf(guild)?.userId === player.id) {
    if (isAway(guild)) return;
    leaderSeen(guild);
  }
  if (!guild) apply({ player, ask });
  else if (may(player, 'application') && applicants(guild).length > 0 && !isFull(guild)) {
    ask('C_GUILD_DEAL', { uIds: [...applicants(guild)], type: 1 });
    say(ask, game, WELCOME);
  } else if (isGrowing(guild) && !levelUp(guild).joined.includes(player.id)) ask('C_GUILD_UPGRADE_JOIN', {});
  else if (owedTo(guild, memberOf(guild, player.id)!)) ask('C_GUILD_UPGRADE_REWARD', {});
  else if (may(player, 'upgrade') && !isGrowing(guild) && canGrow(guild)) ask('C_GUILD_UPGRADE', {});
  else say(ask, game, wordsNow(game));
}
const say = (ask: Townsman['ask'], game: Game, words: readonly string[]) =>
  void ask('C_CHAT', { content: words[game.random(words.length)] });

/** Who of the town has asked by himself to join: once is enough, whatever the answer was. */
const askedBy = guildPart('askedBy', () => ({ ids: [] as number[] }));
const isOpenTo = ({ id }: Player, guild: Guild): boolean =>
  members(guild).length < FEW && !isFull(guild) && !askedBy(guild).ids.includes(id);

function askToJoin({ player, ask }: Townsman, guild: Guild): void {
  ask('C_GUILD_APPLY', { guildId: guild.id });
  askedBy(guild).ids.push(player.id);
}

/** Who left the town's guild, or never had one, looks for a small one that somebody else leads. */
function apply(me: Townsman): void {
  const { player } = me;
  if (!isReached(player, ActAndFunType.Guild) || waitsFor(player).size > 0) return;
  const open = [...player.game.allGuilds].filter((guild) => isOpenTo(player, guild));
  if (open.length > 0) askToJoin(me, open[player.game.random(open.length)]);
}

/** Plain members leave the town's guilds for one of players; there they stay as long as there is a player. */
function mayMove(player: Player, own: Guild): boolean {
  if (townGuild(own)) return memberOf(own, player.id)?.position === GuildMemberType.Member;
  return members(own).every((one) => isGuest(own, one));
}

/** People of the town move to the guilds of players: there is somebody to admit, to talk to and to work with. */
function visitGuild(me: Townsman, host: Player): void {
  const { player, ask } = me;
  const guild = guildOf(host);
  const own = guildOf(player);
  if (!guild || guild === own || !isOpenTo(player, guild) || (own && !mayMove(player, own))) return;
  if (own) ask('C_GUILD_QUIT', {});
  membership(player).free = 0;
  askToJoin(me, guild);
}

/** The guilds of the town, and what its people do in guilds. */
export const guildLifeArea = area({
  habits: [
    { name: 'guild', every: 30, atHome: takePart },
    { name: 'newMembers', every: 20, atPlayers: visitGuild },
  ],
});
