import { FixedGood, ProfileType } from '../../config/ids';
import { jsonList, jsonMap } from '../../framework/text/json';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { ProfileInfo } from '../../net/messages';
import { Mgr } from '../locator/mgr';
import { GameClubData } from '../models/gameClubData';
import { whole } from '../records/numbers';
import type { UserData } from './userData';

type Fact = (user: UserData) => void;

/** A record as it is; without one there is nothing to read. */
const fact =
  (type: number, read: (user: UserData, record: ProfileInfo | undefined) => void): Fact =>
  (user) =>
    read(user, user.profile.getValue(type));

/** A record with a JSON list. */
const list = (type: number, clear: () => void, add: (value: any) => void): Fact =>
  fact(type, (_user, record) => {
    clear();
    for (const value of jsonList<unknown>(record?.info)) add(value);
  });

/** A record with a JSON object. */
const map = (type: number, clear: () => void, add: (key: number, value: any) => void): Fact =>
  fact(type, (_user, record) => {
    clear();
    for (const [key, value] of Object.entries(jsonMap(record?.info))) add(Number(key), value);
  });

const offers = () => Mgr.data.CommonActivity;
const fund = () => offers().PlantingMoney;
const main = () => Mgr.data.Main;
const events = () => Mgr.data.Activity;

const isToday = (record: ProfileInfo | undefined): boolean => !!record && TimeUtil.isTheSameDay(record.time);

/** The boxes that were opened, by function. */
function addProgressRewards(_functionId: number, rewards: unknown): void {
  if (Array.isArray(rewards)) for (const id of rewards) Mgr.task.addPReward(id);
}

function addLimitGift(kind: number, gift: { giftId?: number; endTime?: number } | null): void {
  main().Gift.setLimitGift(kind, { id: gift?.giftId ?? 0, endTime: gift?.endTime ?? 0 });
}

/** Where each of the player's records goes, in the order in which they are read. */
export const profileFacts: readonly Fact[] = [
  list(
    ProfileType.USER_INFO_TYPE_FUND_STATUS,
    () => fund().clearBuy(),
    (id) => fund().setBuy(id),
  ),
  map(
    ProfileType.USER_INFO_TYPE_FUND,
    () => fund().clearTaken(),
    (_key, id) => fund().setTaken(whole(id)),
  ),
  map(ProfileType.USER_INFO_TYPE_PROGRESS_REWARD_STATUS, () => Mgr.task.clearPReward(), addProgressRewards),
  fact(ProfileType.USER_INFO_TYPE_PROGRESS_INTEGRAL, (_user, record) => {
    Mgr.task.clearPoint();
    if (!isToday(record)) return;
    for (const [item, points] of Object.entries(jsonMap(record?.info))) Mgr.task.setPoint(Number(item), Number(points));
  }),
  fact(ProfileType.USER_INFO_TYPE_TOFT_GROUP_REWARD, (user, record) => {
    user.dressRewards = jsonList(record?.info);
  }),
  fact(ProfileType.USER_INFO_TYPE_TRIMMING_INFO, (user, record) => user.loadDressPoint(whole(record?.info))),
  fact(ProfileType.USER_INFO_TYPE_SEVEN_DAY_LOGIN, (_user, record) =>
    offers().SevenDay.parseTaken(jsonList(record?.info)),
  ),
  fact(ProfileType.USER_INFO_TYPE_GUIDE, (_user, record) => Mgr.data.guide.setPB(jsonList(record?.info))),
  list(
    ProfileType.USER_INFO_TYPE_FLOWER_TREASURE_GUIDE,
    () => main().clearGuideReward(),
    (id) => main().addGuideReward(id),
  ),
  fact(ProfileType.USER_INFO_TYPE_FRIST_PAY_CLOSE, (_user, record) => {
    offers().FirstOffers.completed = whole(record?.info) === 1 ? [FixedGood.FirstRecharge] : [];
  }),
  fact(ProfileType.USER_INFO_TYPE_SURPRISE_PACKAGE_CLOSE, (_user, record) => {
    offers().FirstOffers.completed.push(...jsonList(record?.info));
  }),
  map(
    ProfileType.USER_INFO_TYPE_TRADEITE_VIDEO,
    () => main().Trade.clearVideoTimes(),
    (stall, count) => main().Trade.setVideoTimes(stall, Number(count)),
  ),
  list(
    ProfileType.USER_INFO_TYPE_BUILDDING,
    () => main().clearBuildingUnlock(),
    (id) => main().addBuildingUnlock(id),
  ),
  fact(ProfileType.USER_INFO_TYPE_WATER, (user, record) => {
    if (record) user.catchUpWater(whole(record.info), record.time);
  }),
  list(
    ProfileType.USER_INFO_TYPE_NPC,
    () => Mgr.actor.known.clearUnlock(),
    (id) => Mgr.actor.known.addUnlock(id),
  ),
  fact(ProfileType.USER_INFO_TYPE_COMPLETE_ANIMATION, (user, record) => {
    user.playedAnis = jsonList(record?.info);
  }),
  fact(ProfileType.USER_INFO_TYPE_BIND_STATUS, (user, record) => {
    user.clearBind();
    for (const [kind, state] of Object.entries(jsonMap(record?.info))) user.addBind(kind, Number(state));
  }),
  fact(ProfileType.USER_INFO_TYPE_USER_WECHAT_CD, (user, record) => {
    user.wechatUpdateTime = whole(record?.info);
  }),
  fact(ProfileType.USER_INFO_TYPE_SUBSCRIBE_REWARD, (user, record) => {
    if (record?.info) user.subscribeRewardSign = whole(record.info);
  }),
  list(
    ProfileType.USER_INFO_TYPE_CZTQ_NEW,
    () => (events().specialGift = []),
    (id) => events().addSpecialGet(id),
  ),
  list(
    ProfileType.USER_INFO_TYPE_ZODIAC,
    () => events().clearStoryId(),
    (id) => events().addStoryId(id),
  ),
  map(ProfileType.USER_INFO_TYPE_TIME_LIMITED_TRIGGER, () => main().Gift.clearLimitGift(), addLimitGift),
  map(
    ProfileType.USER_INFO_TYPE_HAPPY_PARADISE_LEVEL,
    () => main().HappyGame.clearFinishedLevel(),
    (game, levels) => {
      if (Array.isArray(levels)) for (const level of levels) main().HappyGame.addFinishedLevel(game, level);
    },
  ),
  fact(ProfileType.USER_INFO_TYPE_TT_COLLECT_REWARDED, (user, record) => {
    user.isDesktopTaken = whole(record?.info) === 1;
  }),
  fact(ProfileType.USER_INFO_TYPE_GAME_CIRCLE_SIGN_DAY, (user, record) => {
    user.gameClub = new GameClubData();
    user.gameClub.signInDays = whole(record?.info);
  }),
];
