import { LogUtil } from '../../src/core/framework/log/logUtil';
import type { Answers, DezudiHost, Recorder } from '../../src/core/platform/hosts/dezudi';
import { Msg } from '../../src/core/platform/prompt/msg';

interface Cutter extends Recorder {
  clipVideo?(request: Answers<{ videoPath: string }> & { path: string; timeRange: [number, number] }): void;
}

/** The last seconds of a film as a film of their own: its path, or nothing. Hosts that can't cut give an empty one. */
export async function recorderClipVideo(path: string, seconds = 15): Promise<string | undefined> {
  try {
    const recorder = (globalThis as { tt?: DezudiHost }).tt!.getGameRecorderManager!() as Cutter;
    if (!recorder.clipVideo) return '';
    return await new Promise((done) =>
      recorder.clipVideo!({
        path,
        timeRange: [seconds, 0],
        success: ({ videoPath }) => done(videoPath),
        fail(error) {
          LogUtil.me.trace('clip', JSON.stringify(error));
          done(undefined);
        },
      }),
    );
  } catch {
    Msg.prompt('视频录制错误');
    return undefined;
  }
}
