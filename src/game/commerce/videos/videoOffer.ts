import { reportVideo, type VideoPlace } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GObject } from '../../../engine/toolkit/object';

/** Binds a button to a video. The screen closes with the tap, unless `mayWatch` says no. */
export function offerVideo(screen: BaseRender, button: GObject, place: VideoPlace, mayWatch: () => boolean): void {
  reportVideo('show', place);
  screen.addClickEvent(button, () => {
    if (!mayWatch()) return;
    reportVideo('click', place);
    controllers.main.getRewardRequest(place.id);
    screen.closeMe();
  });
}
