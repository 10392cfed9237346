/** One payment on its way to delivery. */
export class SdkPayData {
  /** Result of the platform's payment; 0 = paid. */
  code?: number;
  orderNo?: string;
  productId?: string;
  price?: number;
  /** Payment kinds of the mini-game hosts. */
  wxPayType?: string;
  wxIosPayType?: string;
  /** How often delivery is still asked for. */
  loopCount = 0;
  /** The channel's token and time of the purchase. */
  sdkToken?: string;
  payTime?: number;
  /** The store's own transaction, receipt and product. */
  transactionId?: string;
  transactionReceiptString?: string;
  iosPayId?: string;
}
