import type { videoView } from '../../../../interface/main/videos';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { hasPage } from '../../../engine/display/headless';
import type { Bound } from '../../../engine/toolkit/bound';
import { coverWindow, getVideoSize } from '../../../widgets/render/fit';
import { PreVideo } from './preVideo';

/** A film in front of black, opened with its number. */
export class VideoMediator extends BaseRender<Bound<typeof videoView>, number> {
  private film: PreVideo | null = null;

  override awake(): void {
    super.awake();
    const { blackRect, btn_close } = this.ui;
    coverWindow(blackRect, this.ui);
    this.fitWindow(() => {
      const { stageWidth, stageHeight } = StageUtil;
      btn_close.setXY((this.ui.width - stageWidth) / 2, (this.ui.height - stageHeight) / 2);
    });
    const { width, height } = getVideoSize();
    if (hasPage) this.film = new PreVideo(this.openData, width, height);
  }

  override sleep(): void {
    this.film?.close();
    this.film = null;
    super.sleep();
  }
}
