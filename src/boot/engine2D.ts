import { TextureHolder } from '../core/framework/assets/textureHolder';
import { AppEnvironment } from '../core/framework/environment';
import { Loggers } from '../core/framework/log/loggers';
import { TextColor } from '../core/framework/text/htmlUtil';
import { EnterFrameDispatcher } from '../core/framework/time/enterFrameDispatcher';
import { LayerManager, layerNames } from '../core/ui/layers/layerManager';
import { setErrorHook } from '../engine/display/guard';
import { setAfterPass, startLoop } from '../engine/display/loop';
import { initStage } from '../engine/display/stage';
import { defaultFont } from '../engine/display/textLayout';
import { setTextTones } from '../engine/display/textPainting';
import { setPictureSource } from '../engine/display/texture';
import { FIRST_LETTERS, FONT } from './fontFiles';
import { bringLetters } from './letters';

/** Flattest and tallest window, as height to width, that the design fills. */
const [FLATTEST, TALLEST] = [1.775, 2.3];

/** The pure colours would be too loud on paper. */
const TEXT_TONES = {
  [TextColor.Red]: '#E0526F',
  [TextColor.Green]: '#3F8F5A',
  [TextColor.Green_white]: '#3F8F5A',
  [TextColor.Blue]: '#2C8DC4',
  [TextColor.PurPle]: '#9C5CBE',
};

/** Sets the engine up at the design size and starts the frame loop, the scheduler and the display layers. */
export const Engine2D = {
  async initEngineStage(): Promise<void> {
    setErrorHook(Loggers.error);
    defaultFont(FONT);
    setTextTones(TEXT_TONES);
    bringLetters(FIRST_LETTERS);
    await initStage({ background: '#201A13' });
    setPictureSource(TextureHolder);
    const frames = EnterFrameDispatcher.instance;
    frames.init([2, 0, 1], AppEnvironment.FRAME_RATE);
    setAfterPass((time) => frames.afterRender(time));
    LayerManager.instance.initLayerManager(layerNames, FLATTEST, TALLEST);
    startLoop();
  },
};
