import { clientText } from '../../../core/framework/text/clientTexts';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { getNoticeAndRunType } from '../../../widgets/render/texts';
import type { UI_main } from './ui';

const LAST_LOOK = 300;

/** News that run through the strip under the resources, one after the other. */
export class Notices {
  private keys: string[] = [];
  private index = 0;
  private next = 0;
  private hide = 0;

  constructor(private readonly ui: UI_main['runNotice']) {}

  start(): void {
    this.stop();
    const now = serverTime();
    const edition = getNoticeAndRunType();
    this.keys = Mgr.cfg
      .rows('runNotice')
      .filter((row) => row.platform === edition && row.startTime * 1000 <= now && now < row.endTime * 1000 && row.des)
      .map((row) => row.des);
    this.index = 0;
    this.ui.visible = false;
    if (this.keys.length > 0) this.next = TimeMgr.me.setTimeOut(this.showNotice, this, setting('FirstNotice'));
  }

  stop(): void {
    TimeMgr.me.clearTimeOut(this.next);
    TimeMgr.me.clearTimeOut(this.hide);
    TweenUtil.clearTarget(this.ui.des.desLab);
    this.keys = [];
  }

  private showNotice(): void {
    TimeMgr.me.clearTimeOut(this.hide);
    const text = clientText(this.keys[this.index++ % this.keys.length]);
    const { des } = this.ui;
    const label = des.desLab;
    TweenUtil.clearTarget(label);
    label.text = text;
    label.x = des.width;
    this.ui.visible = PlatformConfig.isShowNotice;
    TweenUtil.get(label)
      .to({ x: -label.width - 20 }, text.length * setting('NoticeSpeed'))
      .call(() => {
        this.hide = TimeMgr.me.setTimeOut(() => (this.ui.visible = false), this, LAST_LOOK);
      });
    this.next = TimeMgr.me.setTimeOut(this.showNotice, this, setting('NextNotice'));
  }
}
