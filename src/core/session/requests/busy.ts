import { serverTime } from '../../framework/time/serverTime';

/** Kinds of requests whose effect must not happen twice, by the number of the message that they guard. */
// biome-ignore format: one name a line would be 40 lines
const kinds = [
  'type_1162', 'type_1120', 'type_1542', 'type_1140', 'type_1166', 'type_1450', 'type_1150', 'type_1186', 'type_1188',
  'type_1246', 'type_1194', 'type_1118', 'type_1360', 'type_1526', 'type_1154', 'type_1694_1680', 'type_1688',
  'type_1434', 'type_1138', 'type_1668', 'type_1422', 'type_1114', 'type_1116', 'type_1172', 'type_1124', 'type_1112',
  'type_1128', 'type_1520', 'type_1396', 'type_1620', 'type_1758', 'type_1312', 'type_1650', 'type_1442', 'type_1218',
  'type_super_order', 'type_1948', 'type_1126', 'type_1644',
] as const;
export type BusyKind = (typeof kinds)[number];
export const CSType = Object.fromEntries(kinds.map((name, value) => [name, value])) as Record<BusyKind, number>;

/** A reply that doesn't come frees its kind after this time. */
const LAPSE = 3000;

/** By kind; a request that is a kind of its own goes by the number of its message. */
const waits = new Map<number, { readonly until: number; readonly requestId: number }>();

/** Which requests wait for their reply. */
export const Busy = {
  isWorking: (kind: number): boolean => (waits.get(kind)?.until ?? 0) > serverTime(),
  setWorking: (kind: number, requestId = 0): void => void waits.set(kind, { until: serverTime() + LAPSE, requestId }),
  clearWorking: (kind: number): void => void waits.delete(kind),
  /** The server has replied to a request, or refused it. */
  answered(requestId: number): void {
    for (const [kind, wait] of waits) if (wait.requestId === requestId) waits.delete(kind);
  },
  clearAll: (): void => waits.clear(),
};
