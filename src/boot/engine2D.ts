import { TextureHolder } from '../core/framework/assets/textureHolder';
import { AppEnvironment } from '../core/framework/environment';
import { Loggers } from '../core/framework/log/loggers';
import { TextColor } from '../core/framework/text/htmlUtil';
import { EnterFrameDispatcher } from '../core/framework/time/enterFrameDispatcher';
import { LayerManager, layerNames } from '../core/ui/layers/layerManager';
import { loadFont } from '../engine/display/fonts';
import { setErrorHook } from '../engine/display/guard';
import { loader } from '../engine/display/loader';
import { setAfterPass, startLoop } from '../engine/display/loop';
import { initStage } from '../engine/display/stage';
import { defaultFont } from '../engine/display/text';
import { setTextTones } from '../engine/display/textPainting';
import { setPictureSource } from '../engine/display/texture';
import { timers } from '../engine/display/timers';

/** Flattest and tallest window, as height to width, that the design fills. */
const [FLATTEST, TALLEST] = [1.775, 2.3];

/** Pure red and green would be too loud on paper. */
const TEXT_TONES = { [TextColor.Red]: '#E0526F', [TextColor.Green]: '#3F8F5A' };

const FONT = 'lang_cn';
const FONT_TRIES = 3;
const PAUSE = 2000;

/** Nobody waits for a font: texts stand in the system's own until it comes, and are then written anew. */
async function bringFont(file: string, weight: 'normal' | 'bold'): Promise<void> {
  const url = loader.rewrite(`resource/font/${file}.ttf`);
  for (let tries = 1; !(await loadFont(FONT, url, weight)) && tries < FONT_TRIES; tries++) {
    await new Promise<void>((again) => timers.once(PAUSE, again));
  }
}

/** Sets the engine up at the design size and starts the frame loop, the scheduler and the display layers. */
export const Engine2D = {
  async initEngineStage(): Promise<void> {
    setErrorHook(Loggers.error);
    defaultFont(FONT);
    setTextTones(TEXT_TONES);
    void bringFont('lang_cn', 'normal');
    void bringFont('lang_cn_bold', 'bold');
    await initStage({ background: '#201A13' });
    setPictureSource(TextureHolder);
    const frames = EnterFrameDispatcher.instance;
    frames.init([2, 0, 1], AppEnvironment.FRAME_RATE);
    setAfterPass((time) => frames.afterRender(time));
    LayerManager.instance.initLayerManager(layerNames, FLATTEST, TALLEST);
    startLoop();
  },
};
