import { storage } from '../../../engine/display/storage';
import type { DezudiHost, Recorder } from '../hosts/dezudi';
import { covered, type Outside } from './outside';

const SHORTCUT = 'simulator_shortcut';
const page = globalThis as { isttScene?: boolean };

/** What this host has beside the game: its sidebar, icons on the desktop, reminders, and a recorder. */
export function simulatedDezudi(outside: Outside): DezudiHost {
  let stopped: Parameters<Recorder['onStop']>[0] | undefined;
  let isFilming = false;
  page.isttScene = false;
  return {
    checkShortcut: ({ success }) => success?.({ status: { exist: storage.get(SHORTCUT) === '1' } }),
    async addShortcut({ success, fail }) {
      if ((await outside.ask('把“花园”添加到桌面？', ['添加', '取消'])) !== 0) return fail?.({ errMsg: 'cancel' });
      storage.set(SHORTCUT, '1');
      success?.({});
    },
    async navigateToScene({ success }) {
      success?.({});
      await covered(async () => {
        page.isttScene = (await outside.ask('侧边栏\n从这里打开的游戏，每天都有礼物', ['打开花园', '返回'])) === 0;
      });
    },
    async requestFeedSubscribe({ contentIDs, success }) {
      const answer = await outside.ask(`订阅提醒：${contentIDs.join()}`, ['订阅', '不用了']);
      success?.({ errMsg: 'requestFeedSubscribe:ok', success: answer === 0 ? 1 : 0 });
    },
    async setClipboardData({ data, success, fail }) {
      if (await outside.copy(data)) success?.({});
      else fail?.({ errMsg: 'denied' });
    },
    getGameRecorderManager: () => ({
      start() {
        isFilming = true;
      },
      stop() {
        if (isFilming) stopped?.({ videoPath: 'simulated.mp4' });
        isFilming = false;
      },
      onStop(listener) {
        stopped = listener;
      },
    }),
  };
}
