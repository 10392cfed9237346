import { loadFont } from '../engine/fonts';
import { setErrorHook } from '../engine/guard';
import { loader } from '../engine/loader';
import { setAfterPass, startLoop } from '../engine/loop';
import { initStage } from '../engine/stage';
import { defaultFont } from '../engine/text';
import { setPictureSource } from '../engine/texture';
import { TextureHolder } from '../framework/assets/textureHolder';
import { AppEnvironment } from '../framework/environment';
import { Loggers } from '../framework/log/loggers';
import { EnterFrameDispatcher } from '../framework/time/enterFrameDispatcher';
import { LayerManager, layerNames } from '../ui/layers/layerManager';

/** Flattest and tallest window, as height to width, that the design fills. */
const [FLATTEST, TALLEST] = [1.775, 2.3];

/** Sets the engine up at the design size and starts the frame loop, the scheduler and the display layers. */
export const Engine2D = {
  async initEngineStage(): Promise<void> {
    setErrorHook(Loggers.error);
    const font = (file: string) => loader.rewrite(`resource/font/${file}.ttf`);
    await Promise.all([
      initStage({ background: '#201A13' }),
      loadFont('lang_cn', font('lang_cn')),
      loadFont('lang_cn', font('lang_cn_bold'), 'bold'),
    ]);
    defaultFont('lang_cn');
    setPictureSource(TextureHolder);
    const frames = EnterFrameDispatcher.instance;
    frames.init([2, 0, 1], AppEnvironment.FRAME_RATE);
    setAfterPass((time) => frames.afterRender(time));
    LayerManager.instance.initLayerManager(layerNames, FLATTEST, TALLEST);
    startLoop();
  },
};
