/** Every reply of the login service: 0 is success. */
export interface Reply<Data> {
  code: number;
  msg?: string;
  data?: Data;
}

export type LoginReply = Reply<{
  token: string;
  isNew: boolean;
  /** Address of the game connection. */
  wsUrl: string;
  userData?: { userId: number; registerTime: number };
}>;

/** The state of the real-name check, 0 for verified; the second version tells when today's play ends. */
export type IdentityReply = Reply<{ status: number; playEndTime?: number }>;

/** Who says that he is the player: what the platform tells goes out URI-encoded inside the JSON. */
export interface LoginProfile {
  name?: string;
  sex?: number;
  headImg?: string;
}

export interface PrePayParams {
  goodId: number;
  goodType: number;
  itemIds?: number[];
  isAnonymous: 0 | 1;
}

export type PrePayResponse = Reply<{
  orderNo: string;
  price: number;
  /** For the platform, which takes it unchanged. */
  payParams: any;
  times?: number;
  rewardItems: Record<string, number>;
}>;

interface DeliveredOrder {
  orderNo: string;
  rewardItems: Record<string, number>;
  /** When it was paid (server ms). */
  paid?: number;
  /** The game has begun anew since the delivery, with all of it. */
  isKnown?: boolean;
}

export interface DeliverResponse extends Reply<DeliveredOrder[]> {
  /** The order that was asked for, when the question itself failed. */
  orderNo?: string;
}

export interface PlatformPayRequest {
  orderNo: string;
  price: number;
  playId: unknown;
  payParams: any;
  productName: string;
  iosPayType: string;
  iosPayId?: string;
  honorId?: string;
  /** "wx" or "ali", where the player chooses. */
  androidPayType?: string;
  userId?: number;
}
