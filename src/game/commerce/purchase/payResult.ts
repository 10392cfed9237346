import { jsonMap } from '../../../core/framework/text/json';
import { isShellEdition, PlatformEnum } from '../../../core/platform/editions/platformEnum';
import type { Proof } from './order';

/** What a platform says of a payment. */
export interface PayResult {
  /** Nobody knows yet when it says neither. */
  readonly isPaid?: boolean;
  /** Some platforms don't tell which order they mean. */
  readonly orderNo?: string;
  /** The player hears of the failure. */
  readonly isTold?: boolean;
  readonly productId?: string | number;
  readonly price?: number;
  readonly proof?: Proof;
}

/** How the player pays on a host: within it, or by a link, after which the host only knows that he is back. */
const PayType = { host: 1, link: 3 } as const;
const FAILURES = [1, 2];

function ofHost({ code, payType, sdkToken, purchaseTime, ...order }: Record<string, any>, platform: string): PayResult {
  const isInHost = payType === PayType.host;
  if (code === 0) {
    const proof = isInHost && platform === PlatformEnum.PF_HONOR ? { sdkToken, payTime: purchaseTime } : {};
    return { ...order, proof, isPaid: payType === PayType.link ? undefined : true };
  }
  if (!isInHost) return { ...order, isPaid: false };
  return FAILURES.includes(code) ? { ...order, isPaid: false, isTold: true } : order;
}

const ofAndroid = ({ isSucceed }: Record<string, any>): PayResult => ({ isPaid: Number(isSucceed) === 1 });

const ofIos = ({ code, orderNo, transactionId, transactionReceiptString }: Record<string, any>): PayResult =>
  code === 0
    ? { isPaid: true, orderNo, proof: { transactionId, transactionReceiptString } }
    : { isPaid: false, orderNo };

/** Reads the answer of an edition's platform. */
export function payResultOf(text: string, platform: string): PayResult {
  const answer = jsonMap(text);
  if (platform === PlatformEnum.PF_IOS) return ofIos(answer);
  return isShellEdition(platform) ? ofAndroid(answer) : ofHost(answer, platform);
}
