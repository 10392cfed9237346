import type { ttVideoRecord } from '../../../../interface/main';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { hostExtras } from '../../../core/platform/hosts/extras';
import { Msg } from '../../../core/platform/prompt/msg';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { Touch } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';

const Look = { idle: 0, recording: 1 } as const;
/** In seconds. */
const LONGEST = 30;
const SHORTEST = 4;

/** Films the game for half a minute at most, and lets the player share the film. */
export class TtRecordView {
  readonly disObj = UIPackage.createObject('main', 'ttVideoRecord') as Bound<typeof ttVideoRecord>;
  private isRecording = false;
  private seconds = 0;
  /** Length of a film that was ended here and that the host hasn't handed over. The next one may run by then. */
  private ended: number | undefined;
  private timer = 0;

  constructor() {
    this.disObj.btn_video.on(Touch.CLICK, () => (this.isRecording ? this.recorderStop() : this.recorderStart()), this);
  }

  recorderStart(): void {
    const { recorder } = hostExtras();
    if (!recorder) return;
    this.isRecording = true;
    this.seconds = 0;
    this.show();
    this.disObj.c1.selectedIndex = Look.recording;
    TimeMgr.me.removeFromSecond(this.timer);
    this.timer = TimeMgr.me.addSecond(this.tick, this);
    recorder.start((film) => this.onStop(film));
  }

  recorderStop(): void {
    const wasRecording = this.isRecording;
    this.rest();
    if (!wasRecording) return;
    this.ended = this.seconds;
    hostExtras().recorder?.stop();
  }

  /** The film was shared. */
  clear(): void {
    this.recorderStop();
    this.disObj.txt.text = '';
  }

  private tick(): void {
    this.seconds++;
    if (this.seconds > LONGEST) this.recorderStop();
    else this.show();
  }

  /** Also the host may end it. */
  private onStop(videoPath: string): void {
    const seconds = this.ended ?? this.seconds;
    if (this.ended === undefined) this.rest();
    this.ended = undefined;
    if (seconds < SHORTEST) Msg.prompt(`录制时间不能小于${SHORTEST}秒`);
    else SDKMgr.me.sdkShare({ title: '视频录制分享', videoPath, param: 'video', gameScene: '-1' });
  }

  private rest(): void {
    this.isRecording = false;
    TimeMgr.me.removeFromSecond(this.timer);
    this.disObj.c1.selectedIndex = Look.idle;
  }

  private show(): void {
    this.disObj.txt.text = TimeUtil.secondsToMS(this.seconds);
  }
}
