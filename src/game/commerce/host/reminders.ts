import { serverTime } from '../../../core/framework/time/serverTime';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { storage } from '../../../engine/display/storage';
import { Answer } from './rules';

const T = TodayOpenType;
/** By kind: the marks of the day's two offers, when the last one was, and what host and server call the reminder. */
const kinds: Readonly<Record<number, { marks: [string, string]; time: string; scene: number; index: number }>> = {
  1: { marks: [T.TT_SUBSCRIPT_WATER_1, T.TT_SUBSCRIPT_WATER_2], time: 'SUB_WATER_TIME', scene: 2, index: 1 },
  2: { marks: [T.TT_SUBSCRIPT_ORDER_1, T.TT_SUBSCRIPT_ORDER_2], time: 'SUB_ORDER_TIME', scene: 3, index: 3 },
  3: { marks: [T.TT_SUBSCRIPT_HARVEST_1, T.TT_SUBSCRIPT_HARVEST_2], time: 'SUB_HARVEST_TIME', scene: 1, index: 2 },
};
const PAUSE = 120_000;

/** Offers a reminder of the host: twice a day at most, with a pause between. */
export async function offerReminder(kind: number): Promise<void> {
  const { feed } = hostExtras();
  const reminder = kinds[kind];
  if (!feed || !reminder) return;
  const { marks, time, scene, index } = reminder;
  const mark = marks.find((name) => !Mgr.local.isTodayOpen(name));
  const now = serverTime();
  if (!mark || (mark !== marks[0] && now - Number(storage.get(time) ?? 0) < PAUSE)) return;
  Mgr.local.addTodayOpen(mark);
  storage.set(time, String(now));
  const isWanted = await feed.offer(scene, PlatformConfig.feedIds[scene - 1] ?? '');
  if (isWanted !== undefined) controllers.main.getTTSub(isWanted ? Answer.yes : Answer.no, [index]);
}
