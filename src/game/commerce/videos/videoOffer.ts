import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportVideo, type VideoPlace } from '../../../core/platform/reports';
import type { MainRender } from '../../../core/session/controller/mainRender';
import { Mgr } from '../../../core/session/locator/mgr';
import type { GObject } from '../../../engine/toolkit/object';

/** Binds a button to a video. The screen closes with the tap, unless no video is left today or `mayWatch` says no. */
export function offerVideo(screen: MainRender, button: GObject, place: VideoPlace, mayWatch: () => boolean): void {
  reportVideo('show', place);
  screen.addClickEvent(button, () => {
    if (!mayWatch()) return;
    if (Mgr.data.Main.Video.getLeftVideoCount(place.id) <= 0) {
      Msg.promptText(Words.noTurnsLeftToday);
      return;
    }
    reportVideo('click', place);
    screen.controller.getRewardRequest(place.id);
    screen.closeMe();
  });
}
