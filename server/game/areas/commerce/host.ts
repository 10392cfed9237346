import { ProfileType } from '../../../../src/core/config/ids';
import { ClubDeed, openDeeds } from '../../../../src/core/platform/simulator/clubSeal';
import { Answer, ClubReward, DAILY_TASK, sidebarDay } from '../../../../src/game/commerce/host/rules';
import { area, profileRecord } from '../../area';
import { dayStart } from '../../days';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';

const hosts = statePart('hosts', () => ({
  /** The answers to the reminders of a host, by their number. */
  reminders: {} as Record<number, number>,
  isReminderPaid: false,
  isDesktopPaid: false,
  sidebarDays: 0,
  sidebarTime: 0,
  /** Reminders of the other kind that the player wants. */
  feed: [] as number[],
}));
const club = statePart('gameClub', () => ({
  signInDays: 0,
  lastSignIn: 0,
  signIn: [] as number[],
  training: [] as number[],
}));
const clubToday = dailyPart('gameClubToday', () => ({
  deeds: {} as Record<number, number>,
  dailyTask: [] as number[],
}));

/** How many reminders each host has. */
const REMINDERS = { wx: 4, tt: 3 } as const;
const MOST_REMINDERS = Math.max(...Object.values(REMINDERS));
const FEED = [1, 2, 3];

function answerReminders(player: Player, answers: ReadonlyMap<number, number>) {
  const { reminders } = hosts(player);
  for (const [number, answer] of answers) {
    need(Number.isInteger(number) && number >= 1 && number <= MOST_REMINDERS);
    need(answer === Answer.yes || answer === Answer.no);
    reminders[number] = answer;
  }
  return { status: true };
}

/** Whoever wants all reminders is paid once. */
function payReminders(player: Player, count: number) {
  const state = hosts(player);
  need(!state.isReminderPaid, Code.taken);
  for (let number = 1; number <= count; number++) need(state.reminders[number] === Answer.yes, Code.locked);
  state.isReminderPaid = true;
  player.bag.give(player.game.tables.setting('SubscribeReward'));
  return { status: true };
}

function paySidebar(player: Player) {
  const state = hosts(player);
  const { now, tables } = player.game;
  need(dayStart(state.sidebarTime) < dayStart(now), Code.taken);
  const row = tables.row('TtSidebarReward', sidebarDay(state.sidebarDays));
  need(row);
  Object.assign(state, { sidebarDays: state.sidebarDays + 1, sidebarTime: now });
  player.bag.give(row.rewardItems);
  return { status: true };
}

/** A reward of the club, and the list in which it stands once it was taken: for days, for daily tasks, or for the others. */
function clubReward(player: Player, type: number, index: number) {
  const { tables } = player.game;
  const [state, today] = [club(player), clubToday(player)];
  if (type === ClubReward.signIn) {
    const day = tables.row('GameCircleSignIn', index);
    return day && { items: day.rewardItems, isEarned: day.days <= state.signInDays, taken: state.signIn };
  }
  const task = tables.row('GameCircleTask', index);
  const isDaily = task?.type === DAILY_TASK;
  if (!task || type !== (isDaily ? ClubReward.daily : ClubReward.once)) return undefined;
  const isEarned = (today.deeds[task.taskType] ?? 0) >= task.num;
  return { items: task.rewardItems, isEarned, taken: isDaily ? today.dailyTask : state.training };
}

/** What the hosts of mini-games have players rewarded for: reminders, sidebar, desktop and club. */
export const hostsArea = area({
  handlers: {
    C_WX_SUBSCRIBE: (player, { indexIds }) => answerReminders(player, indexIds),
    C_TT_SUBSCRIBE: (player, { indexIds }) => answerReminders(player, indexIds),
    C_WX_SUBSCRIBE_REWARD: (player) => payReminders(player, REMINDERS.wx),
    C_TT_SUBSCRIBE_REWARD: (player) => payReminders(player, REMINDERS.tt),
    C_TT_FEED_SUBSCRIBE: (player, { type, indexIds }) => {
      const state = hosts(player);
      need(indexIds.every((number) => FEED.includes(number)));
      const others = state.feed.filter((number) => !indexIds.includes(number));
      state.feed = type === Answer.yes ? [...others, ...new Set(indexIds)] : others;
      return { status: true };
    },
    C_SIDEBAR_REWARD: paySidebar,
    C_SIDEBAR_REWARD_V2: paySidebar,
    C_COLLECT_REWARD: (player, _, game) => {
      const state = hosts(player);
      need(!state.isDesktopPaid, Code.taken);
      state.isDesktopPaid = true;
      player.bag.give(game.tables.setting('DesktopReward'));
      return { status: true };
    },

    C_GAME_CIRCLE: (player, { encrypted, iv }, game) => {
      const deeds = openDeeds(encrypted, iv);
      need(deeds);
      const [state, today] = [club(player), clubToday(player)];
      today.deeds = Object.fromEntries(deeds);
      if (deeds.get(ClubDeed.signIn) && dayStart(state.lastSignIn) < dayStart(game.now)) {
        state.signInDays++;
        state.lastSignIn = game.now;
      }
      const { signIn, training, signInDays } = state;
      return { list: deeds, signIn, training, dailyTask: today.dailyTask, signInDays };
    },
    C_GAME_CIRCLE_REWARD: (player, { type, index }) => {
      const reward = clubReward(player, type, index);
      need(reward);
      need(reward.isEarned, Code.locked);
      need(!reward.taken.includes(index), Code.taken);
      reward.taken.push(index);
      player.bag.give(reward.items);
      return { type, index };
    },
  },

  profile(player) {
    const { isReminderPaid, isDesktopPaid, sidebarDays, sidebarTime } = hosts(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_SUBSCRIBE_REWARD, Number(isReminderPaid)),
      profileRecord(ProfileType.USER_INFO_TYPE_TT_COLLECT_REWARDED, Number(isDesktopPaid)),
      profileRecord(ProfileType.USER_INFO_TYPE_TT_SIDEBAR_DAY, sidebarDays, sidebarTime),
      profileRecord(ProfileType.USER_INFO_TYPE_GAME_CIRCLE_SIGN_DAY, club(player).signInDays),
    ];
  },
});
