/*
 * Maps calls about visits, friends, invitations, trade, mail and ranks to messages for the server.
 * Each entry names a message code; where the message has fields, a function turns the caller's
 * arguments into them. Some entries also hand `request` a hook that changes the models or the map,
 * or a `busy` key. Replies are not handled here, so an entry shows only the outgoing half of an
 * exchange.
 */
import { Mgr } from '../locator/mgr';
import type { FriendInfo } from '../records/friendInfo';
import { request } from './request';

const friend = (friendId: number) => ({ friendId });
/**
 * For trade messages that need nothing but the position; `place(3)` gives `{ pos: 3 }`.
 */
const place = (pos: number) => ({ pos });
const FIRST_PAGE = { page: 1, rows: 100 };
/**
 * Mail is requested in this one language, whatever the caller does: `GetMailInfo` takes no
 * arguments.
 */
const CHINESE = 1;

/** The weekly ranks as the server names them. */
export const RankType = { Flower: 'FLOWER_SEED', Water: 'WATER', Cultivate: 'CULTIVATE', FRD: 'BONANZA' } as const;

/**
 * The field names are part of the protocol, so odd ones such as `friendsId` must stay. `TradeUp`
 * adds `password` only for a locked offer: with `isLocked` false the spread adds nothing and the
 * field is absent, not zero. `DealFriendApply` sends 1 to accept and 2 to refuse.
 */
export const socialRequests = {
  GetSocialMessage: request('C_SOCIAL_MESSAGE', (type: 'STEAL' | 'TRADE_ITEM') => ({ type })),
  VisitFriend: request('C_VISIT_INIT', ({ Id }: FriendInfo) => ({ friendId: Id }), {
    // The hook gets the whole record that the caller passed, while the message carries just its
    // `Id`.
    before(visited) {
      Mgr.data.Main.Home.visitFriend = visited;
      Mgr.actor.hideNpc();
    },
  }),
  /** Takes the player's own id. */
  onGoHomeRequest: request('C_VISIT_INIT', friend, {
    // Sends the same code as `VisitFriend`, so the message alone doesn't tell the two apart; a
    // null `visitFriend` marks the player's own garden.
    before() {
      Mgr.data.Main.Home.visitFriend = null;
      Mgr.actor.showNpc();
    },
  }),
  GetFriendList: request('C_FRIEND_V2'),
  GetFriendApplaictionList: request('C_FRIEND_APPLICATION'),
  GetFriendRecommendList: request('C_FRIEND_RECOMMEND'),
  /** Whoever was asked is no longer recommended. */
  ApplyFriend: request('C_FRIEND_APPLY', (friendIds: number[]) => ({ friendIds }), {
    before: (ids) => Mgr.data.Main.Friend.removeRecommended(ids),
  }),
  DealFriendApply: request('C_FRIEND_DEAL', (friendIds: number[], accepts: boolean) => ({
    friendIds,
    type: accepts ? 1 : 2,
  })),
  DeleteFriend: request('C_FRIEND_DELETE', friend),
  MarkFriend: request('C_FRIEND_MARKING', friend),
  GetFriendInfo: request('C_FLOWER_HALL_FRIEND', friend),
  GetFlowerInfo: request('C_FLOWER_HALL'),
  FlowerUnlock: request('C_FLOWER_HALL_UNLOCK', (indexId: number) => ({ indexId })),
  FlowerSave: request('C_FLOWER_HALL_SAVE', (list: Map<number, number>) => ({ list })),
  GetIFriendInfo: request('C_INVITE_FRIEND'),
  GetIFriendLevelReward: request('C_RECEIVE_INVITE_LV_REWARD', (indexId: number) => ({ indexId })),
  RemoveIFriend: request('C_REMOVE_BE_INVITED', (friendsId: number) => ({ friendsId })),
  GetIFriendDailyReward: request('C_RECEIVE_INVITE_DAY_REWARD', (indexId: number) => ({ indexId })),
  IFriendBe: request('C_BE_INVITED', (inviteCode: string) => ({ inviteCode })),
  GetIFriendBeReward: request('C_RECEIVE_BE_INVITE_REWARD'),
  GetTradeInfo: request('C_TRADEITE_INFO'),
  TradeUp: request(
    'C_TRADEITE_ONSHELF',
    (pos: number, itemId: number, num: number, price: number, isLocked: boolean, password: number) => ({
      ...{ pos, itemId, num, price },
      ...(isLocked && { password }),
    }),
  ),
  TradeOff: request('C_TRADEITE_OFFSHELF', place),
  TradeUnlock: request('C_TRADEITE_UNLOCK', place),
  TradeBuyTimes: request('C_TRADEITE_BUY_COUNT', place),
  GetTradeFriendShopList: request('C_TRADEITE_FRIEND_SHOP'),
  TradeBuy: request(
    'C_TRADEITE_TRANSACTION',
    (friendId: number, pos: number, password: number) => ({ friendId, pos, password }),
    { busy: 'type_1218' },
  ),
  TradeSell: request('C_TRADEITE_DUMPING', (itemId: number) => ({ itemId })),
  GetMailInfo: request('C_MAIL', () => ({ lang: CHINESE })),
  ReadMail: request('C_MAIL_REWARD', (mailIds: string[]) => ({ mailIds }), { busy: 'type_1312' }),
  DeleteMail: request('C_MAIL_DEL', (mailIds: string[]) => ({ mailIds })),
  GoMail: request('C_MAIL_JUMP_LINK', (mailId: string) => ({ mailId })),
  GetRankInfo: request('C_RANK_CYCLE', (rankType: string) => ({ rankType, ...FIRST_PAGE })),
  GetLastRank: request('C_RANK_CYCLE_LAST_WEEK_INFO'),
  GetDailyRank: request('C_RANK_DAILY', (indexId: number) => ({ indexId, ...FIRST_PAGE })),
};
