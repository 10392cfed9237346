import { FixedGood, ProfileType } from '../../config/ids';
import { jsonList, jsonMap } from '../../framework/text/json';
import { TimeUtil } from '../../framework/time/timeUtil';
import { Mgr } from '../locator/mgr';
import { GameClubData } from '../models/gameClubData';
import { MemberInfo } from '../records/memberInfo';
import { whole } from '../records/numbers';
import type { ProfileInfo } from '../records/profileInfo';
import type { UserData } from './userData';

type Fact = (user: UserData) => void;

/** A record as it is; without one there is nothing to read. */
const fact =
  (type: number, read: (user: UserData, record: ProfileInfo | undefined) => void): Fact =>
  (user) =>
    read(user, user.Profile.getValue(type));

/** A record with a JSON list. */
const list = (type: number, clear: () => void, add: (value: any) => void): Fact =>
  fact(type, (_user, record) => {
    clear();
    for (const value of jsonList<unknown>(record?.Info)) add(value);
  });

/** A record with a JSON object. */
const map = (type: number, clear: () => void, add: (key: number, value: any) => void): Fact =>
  fact(type, (_user, record) => {
    clear();
    for (const [key, value] of Object.entries(jsonMap(record?.Info))) add(Number(key), value);
  });

const offers = () => Mgr.data.CommonActivity;
const fund = () => offers().PlantingMoney;
const main = () => Mgr.data.Main;
const events = () => Mgr.data.Activity;

const isToday = (record: ProfileInfo | undefined): boolean => !!record && TimeUtil.IsTheSameDay(record.Time);

/** The boxes that were opened, by function. */
function addProgressRewards(_functionId: number, rewards: unknown): void {
  if (Array.isArray(rewards)) for (const id of rewards) Mgr.task.AddPReward(id);
}

function addLimitGift(kind: number, gift: { giftId?: number; endTime?: number } | null): void {
  const record = new MemberInfo();
  record.Id = gift?.giftId ?? 0;
  record.Time = gift?.endTime ?? 0;
  main().Recharge.SetLimitGift(kind, record);
}

/** Where each of the player's records goes, in the order in which they are read. */
export const profileFacts: readonly Fact[] = [
  list(
    ProfileType.USER_INFO_TYPE_FUND_STATUS,
    () => fund().ClearBuy(),
    (id) => fund().SetBuy(id),
  ),
  map(
    ProfileType.USER_INFO_TYPE_FUND,
    () => fund().ClearGetted(),
    (_key, id) => fund().SetGetted(whole(id)),
  ),
  map(ProfileType.USER_INFO_TYPE_PROGRESS_REWARD_STATUS, () => Mgr.task.ClearPReward(), addProgressRewards),
  fact(ProfileType.USER_INFO_TYPE_PROGRESS_INTEGRAL, (_user, record) => {
    Mgr.task.ClearPoint();
    if (!isToday(record)) return;
    for (const [item, points] of Object.entries(jsonMap(record?.Info))) Mgr.task.SetPoint(Number(item), Number(points));
  }),
  fact(ProfileType.USER_INFO_TYPE_TOFT_GROUP_REWARD, (user, record) => {
    user.dressRewards = jsonList(record?.Info);
  }),
  fact(ProfileType.USER_INFO_TYPE_TRIMMING_INFO, (user, record) => user.loadDressPoint(whole(record?.Info))),
  fact(ProfileType.USER_INFO_TYPE_SEVEN_DAY_LOGIN, (_user, record) =>
    offers().SevenDay.parseGetted(jsonList(record?.Info)),
  ),
  fact(ProfileType.USER_INFO_TYPE_GUIDE, (_user, record) => Mgr.data.guide.setPB(jsonList(record?.Info))),
  list(
    ProfileType.USER_INFO_TYPE_FLOWER_TREASURE_GUIDE,
    () => main().ClearGuideReward(),
    (id) => main().AddGuideReward(id),
  ),
  fact(ProfileType.USER_INFO_TYPE_FRIST_PAY_CLOSE, (_user, record) => {
    offers().CompleteId = whole(record?.Info) === 1 ? [FixedGood.FirstRecharge] : [];
  }),
  fact(ProfileType.USER_INFO_TYPE_SURPRISE_PACKAGE_CLOSE, (_user, record) => {
    offers().CompleteId.push(...jsonList(record?.Info));
    offers().CheckFirstComplete();
    Mgr.way.isPlantingMoneyComplete = fund().isComplete;
  }),
  map(
    ProfileType.USER_INFO_TYPE_TRADEITE_VIDEO,
    () => main().Trade.ClearVideoTimes(),
    (stall, count) => main().Trade.SetVideoTimes(stall, Number(count)),
  ),
  list(
    ProfileType.USER_INFO_TYPE_BUILDDING,
    () => main().ClearBuildingUnlock(),
    (id) => main().AddBuildingUnlock(id),
  ),
  fact(ProfileType.USER_INFO_TYPE_WATER, (user, record) => {
    if (record) user.catchUpWater(whole(record.Info), record.Time);
  }),
  list(
    ProfileType.USER_INFO_TYPE_NPC,
    () => Mgr.actor.ClearUnlock(),
    (id) => Mgr.actor.AddUnlock(id),
  ),
  fact(ProfileType.USER_INFO_TYPE_COMPLETE_ANIMATION, (user, record) => {
    user.playedAnis = jsonList(record?.Info);
  }),
  fact(ProfileType.USER_INFO_TYPE_BIND_STATUS, (user, record) => {
    user.ClearBind();
    for (const [kind, state] of Object.entries(jsonMap(record?.Info))) user.AddBind(kind, Number(state));
  }),
  fact(ProfileType.USER_INFO_TYPE_USER_WECHAT_CD, (user, record) => {
    user.wechatUpdateTime = whole(record?.Info);
  }),
  fact(ProfileType.USER_INFO_TYPE_SUBSCRIBE_REWARD, (user, record) => {
    if (record?.Info) user.subscribeRewardSign = whole(record.Info);
  }),
  list(
    ProfileType.USER_INFO_TYPE_CZTQ_NEW,
    () => (events().SpecialGift = []),
    (id) => events().AddSpecialGet(id),
  ),
  list(
    ProfileType.USER_INFO_TYPE_ZODIAC,
    () => events().ClearStoryId(),
    (id) => events().AddStoryId(id),
  ),
  map(ProfileType.USER_INFO_TYPE_TIME_LIMITED_TRIGGER, () => main().Recharge.ClearLimitGift(), addLimitGift),
  map(
    ProfileType.USER_INFO_TYPE_HAPPY_PARADISE_LEVEL,
    () => main().HappyGame.ClearFinishedLevel(),
    (game, levels) => {
      if (Array.isArray(levels)) for (const level of levels) main().HappyGame.AddFinishedLevel(game, level);
    },
  ),
  fact(ProfileType.USER_INFO_TYPE_TT_COLLECT_REWARDED, (user, record) => {
    user.isTTAddtodeskGetted = whole(record?.Info) === 1;
  }),
  fact(ProfileType.USER_INFO_TYPE_GAME_CIRCLE_SIGN_DAY, (user, record) => {
    user.gameClub = new GameClubData();
    user.gameClub.signInDays = whole(record?.Info);
  }),
];
