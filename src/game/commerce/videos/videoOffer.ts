import { reportVideo, type VideoPlace } from '../../../core/platform/reports';
import type { MainRender } from '../../../core/session/controller/mainRender';
import type { GObject } from '../../../engine/toolkit/object';

/** Binds a button to a video. The screen closes with the tap, unless `mayWatch` says no. */
export function offerVideo(screen: MainRender, button: GObject, place: VideoPlace, mayWatch: () => boolean): void {
  reportVideo('show', place);
  screen.addClickEvent(button, () => {
    if (!mayWatch()) return;
    reportVideo('click', place);
    screen.controller.getRewardRequest(place.id);
    screen.closeMe();
  });
}
