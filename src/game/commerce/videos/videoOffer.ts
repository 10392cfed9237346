import type { VideoEnum } from '../../../core/config/ids';
import { SdkReporterIns } from '../../../core/framework/records/sdkReporterIns';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { TA_ReportEvent } from '../../../core/platform/reports';
import type { MainRender } from '../../../core/session/controller/mainRender';
import { Mgr } from '../../../core/session/locator/mgr';
import type { GObject } from '../../../engine/toolkit/object';

/** Where in the game a video is offered, as reports tell it. */
interface Place {
  readonly id: (typeof VideoEnum)[keyof typeof VideoEnum];
  readonly kind: string;
  readonly name: string;
}

/** Binds a button to a video. The screen closes with the tap, unless no video is left today or `mayWatch` says no. */
export function offerVideo(screen: MainRender, button: GObject, place: Place, mayWatch: () => boolean): void {
  const report = (event: string) =>
    SdkReporterIns.me.reportAnalytics_Event(event, {
      ad_type: String(place.id),
      ad_position_type: place.kind,
      ad_position: place.name,
    });
  report(TA_ReportEvent.gt_ad_button_show);
  screen.addClickEvent(button, () => {
    if (!mayWatch()) return;
    if (Mgr.data.Main.Video.getLeftVideoCount(place.id) <= 0) {
      Msg.promptText(Words.CN_113);
      return;
    }
    report(TA_ReportEvent.gt_ad_button_click);
    screen.controller.getRewardRequest(place.id);
    screen.closeMe();
  });
}
