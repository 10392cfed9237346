import { LogUtil } from '../../framework/log/logUtil';
import type { HostExtras } from './extras';

export interface Answers<T = unknown> {
  success?(result: T): void;
  fail?(error: unknown): void;
}
export interface Recorder {
  /** In seconds. */
  start(request: { duration: number }): void;
  stop(): void;
  onStop(stopped: (event: { videoPath: string }) => void): void;
}
/** The host's global object. Older versions of the host lack some of it. */
export interface DezudiHost {
  checkShortcut?(request: Answers<{ status: { exist: boolean } }>): void;
  addShortcut?(request: Answers): void;
  navigateToScene?(request: Answers & { scene: 'sidebar' }): void;
  requestFeedSubscribe?(
    request: Answers<{ errMsg: string; success?: number | boolean }> & {
      type: 'play';
      scene: number;
      contentIDs: string[];
    },
  ): void;
  getGameRecorderManager?(): Recorder;
  setClipboardData?(request: Answers & { data: string }): void;
}

/** The longest film; the game itself ends one earlier. */
const LONGEST = 130;
const ANSWERED = 'requestFeedSubscribe:ok';

const page = globalThis as { tt?: DezudiHost; isttScene?: unknown };
const log = (what: string) => (result: unknown) => LogUtil.me.trace(what, JSON.stringify(result));

export function dezudiExtras(): HostExtras {
  const host = page.tt;
  if (!host) return {};
  return {
    sidebar: host.navigateToScene && {
      get isOrigin() {
        return Boolean(page.isttScene);
      },
      open: () =>
        host.navigateToScene!({ scene: 'sidebar', success: log('侧边栏跳转:'), fail: log('侧边栏跳转失败:') }),
    },
    shortcut: host.checkShortcut && {
      exists: () =>
        new Promise((resolve) =>
          host.checkShortcut!({ success: ({ status }) => resolve(status.exist), fail: () => resolve(undefined) }),
        ),
      add: () =>
        new Promise((resolve) => {
          const done = () => resolve();
          if (host.addShortcut) host.addShortcut({ success: done, fail: done });
          else done();
        }),
    },
    recorder: host.getGameRecorderManager && {
      start(stopped) {
        const recorder = host.getGameRecorderManager!();
        recorder.onStop(({ videoPath }) => stopped(videoPath));
        recorder.start({ duration: LONGEST });
      },
      stop: () => host.getGameRecorderManager!().stop(),
    },
    feed: host.requestFeedSubscribe && {
      offer: (scene, contentId) =>
        new Promise((resolve) =>
          host.requestFeedSubscribe!({
            type: 'play',
            scene,
            contentIDs: [contentId],
            success: ({ errMsg, success }) => resolve(errMsg === ANSWERED ? Number(success) === 1 : undefined),
            fail: (error) => {
              log('订阅失败:')(error);
              resolve(undefined);
            },
          }),
        ),
    },
    clipboard: host.setClipboardData && {
      copy: (data) =>
        new Promise((resolve) =>
          host.setClipboardData!({
            data,
            success: () => resolve(true),
            fail: (error) => {
              log('复制失败:')(error);
              resolve(false);
            },
          }),
        ),
    },
  };
}
