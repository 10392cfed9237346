import { PlatformConfig } from '../../../core/platform/platformConfig';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { device } from '../../../engine/display/device';
import { stage } from '../../../engine/display/stage';

/** A film of the page, which lies over the middle of the stage. */
export class PreVideo {
  private readonly container = document.createElement('div');
  private readonly video = document.createElement('video');

  constructor(id: number, width: number, height: number) {
    const { container, video } = this;
    const canvas = stage.renderer?.canvas;
    const scale = stage.width / StageUtil.stageWidth / device.pixelRatio;
    Object.assign(container.style, {
      position: 'absolute',
      left: `${((StageUtil.stageWidth - width) / 2) * scale + (canvas?.offsetLeft ?? 0)}px`,
      top: `${((StageUtil.stageHeight - height) / 2) * scale + (canvas?.offsetTop ?? 0)}px`,
      width: `${width * scale}px`,
      height: `${height * scale}px`,
      zIndex: String(Number(canvas?.style.zIndex || 0) + 1),
    });
    video.id = 'myvideo';
    Object.assign(video, { controls: false, autoplay: false, width: width * scale, height: height * scale });
    for (const [name, value] of Object.entries({
      'webkit-playsinline': '',
      playsinline: '',
      'x-webkit-airplay': '',
      preload: 'auto',
      'x5-video-player-type': 'h5',
      'x5-video-orientation': 'portrait',
    })) {
      video.setAttribute(name, value);
    }
    video.src = `${PlatformConfig.videoBaseUrl}/video/video${id}.mp4`;
    container.appendChild(video);
    document.body.appendChild(container);
    // A film that can't be played leaves the screen black: its button closes it.
    video.play().catch(() => {});
  }

  close(): void {
    this.video.pause();
    this.container.remove();
  }
}
