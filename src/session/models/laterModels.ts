import type { MagicData } from '../../magic/magicData';
import type {
  CHALLENGE_ORDER,
  CustomerOrder,
  FlowerMarket,
  FlowerOrder,
  FlowerStar,
  S_HAPPY_PARADISE_V2,
  S_LIMIT_TASK,
} from '../../net/messages';
import type { OrderData } from '../../orders/orderData';
import type { FriendInfo } from '../records/friendInfo';
import type { MemberInfo } from '../records/guildRecords';
import type { OrderNPCInfo } from '../records/orderNpcInfo';
import type { OrderShopInfo } from '../records/orderShopInfo';

/** The bonuses of a flower's stars (percent), and its stars by place. */
interface FlowerStars {
  addMoneyPrecent: number;
  addExpPrecent: number;
  getInfo?(star: number): { state?: number } | undefined;
}

/** What a missing model is told is forgotten. */
const forget = (..._told: unknown[]): void => {};

/**
 * The models that the features bring, as the session needs them. Until a feature joins, these stand in for its model and
 * remember little.
 */
export const laterModels = {
  Recharge: () => ({
    parsePayLimit(_kind: number, _counts: ReadonlyMap<number, number>): void {},
    AddPayTimes(_kind: number, _goodId: number, _count?: number): void {},
    initPrivilegeTime(_ends: ReadonlyMap<number, number>): void {},
    addPrivilegeTime(_goodId: number, _time: number): void {},
    ClearLimitGift(): void {},
    SetLimitGift(_kind: number, _gift: MemberInfo): void {},
    IsLimitGift: (_goodId: number, _time: number): boolean => false,
    RemoveLimitGift(_goodId: number): void {},
    GetLimitGift: (_kind: number): MemberInfo | undefined => undefined,
    parseGiftShop: forget,
  }),
  FlowerMaker: () => ({}),
  HappyGame: () => ({
    GameKey: '',
    parseInfo(_park: S_HAPPY_PARADISE_V2): void {},
    ClearFinishedLevel(): void {},
    AddFinishedLevel(_gameId: number, _level: number): void {},
  }),
  Person: () => ({ UnlockFlower: forget, parseFlowerInfo: forget }),
  Order: () =>
    ({
      /** Flower orders delivered today. */
      OrderCount: 0,
      /** Of the flower market. */
      Status: 0,
      completeChallengeOrders: [] as number[],
      superOrderNpcIds: [] as number[],
      npcOrderInfos: [] as OrderNPCInfo[],
      orderShop: undefined as OrderShopInfo | undefined,
      /** When the running challenge order ends; 0 without one. */
      EndTime: 0,
      IsFinish: false,
      IsReward: false,
      IsSecond: false,
      /** Orders completed in the running challenge. */
      Count: 0,
      parseFreshResult: forget,
      parseOrderCStart: forget,
      parseOrderData(_order: FlowerOrder): void {},
      parseNPCOrderData(_orders: readonly CustomerOrder[]): void {},
      parseOrderShopData(_market: FlowerMarket | undefined): void {},
      parseOrderCData(_order: CHALLENGE_ORDER): void {},
      getOrderNpcInfo: (_index: number): OrderNPCInfo | undefined => undefined,
      ResetOrderShop(): void {},
    }) as unknown as OrderData,
  Vase: () => ({
    rewards: [] as number[],
    parseStarInfo(_stars: readonly FlowerStar[]): void {},
    setStarInfo: forget,
    getFlowerStar: (_flowerId: number): FlowerStars | undefined => undefined,
    getFlowerStarCount: (_flowerId: number): number => 0,
  }),
  Friend: () => ({
    FriendList: [] as FriendInfo[],
    FriendAList: [] as FriendInfo[],
    getFriends: (): FriendInfo[] => [],
    IBeCode: '',
    IBeReward: false,
    FriendStealChange: forget,
    removeRecommended: forget,
    parseFriendList: forget,
    parseFriendAList: forget,
    parseFriendRList: forget,
    parseFriendDelete: forget,
    parseIFriendInfo: forget,
    AddIReward: forget,
    AddIDailyReward: forget,
    RemoveIFriend: forget,
  }),
  Tree: () => ({
    status: 0,
    isComplete: false,
    isTaskComplete: false,
    Level: 0,
    /** Prayers of today. */
    Times: 0,
    /** The fruit by its place, 1 to 5. */
    FruitIds: {} as Readonly<Record<number, number>>,
    getTreeNpcId: (): number => 0,
    parseInfo: forget,
    parseInfo2: forget,
    parseTreeUpdate: forget,
    addTaskValue(_counter: number, _amount: number, _itemId: number): void {},
    parseUpdate: forget,
  }),
  Trade: () => ({
    canSell: false,
    parseTradeData: forget,
    parseOneTradeData: forget,
    parseFriendShopList: forget,
    ClearVideoTimes(): void {},
    SetVideoTimes(_stall: number, _count: number): void {},
    AddVideoTimes(_stall: number): void {},
    GetVideoTimes: (_stall: number): number => 0,
  }),
  Video: () => ({
    /** Takes the videos watched: those counted until midnight, and those until 05:00. */
    setPB(_untilMidnight: ReadonlyMap<number, number>, _untilFive: ReadonlyMap<number, number>): void {},
    /** 1: those that count until midnight, 2: until 05:00. */
    clearTimes(_list: number): void {},
    getLeftVideoCount: (_videoId: number): number => 0,
    addVideoCostCount(_videoId: number, _count: number): void {},
  }),
  LimitTask: () => ({
    Id: 0,
    State: 0,
    /** When it must be done (server ms). */
    Time: 0,
    /** Between these pauses (seconds) its visitor calls for the player. */
    Min: 0,
    Max: 0,
    clear(): void {},
    parseInfo(_task: S_LIMIT_TASK): void {},
    AddValue(_counter: number, _amount: number, _itemId: number): void {},
  }),
  Magic: () => ({ parseList: forget }) as unknown as MagicData,
};
