import { Engine2D } from '../../../src/boot/engine2D';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { AppEnvironment } from '../../../src/core/framework/environment';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { JSEnvironment } from '../../framework/jsEnvironment';
import { EngineUIResHelper } from '../../framework/ui/engineUIResHelper';

/** Goes on with what comes next. */
type Step = (next: () => void) => void;
interface Ordered {
  step: Step;
  order: number;
}

const RESOURCES = 'resource/default.res.json';

/** Brings the engine up between steps that others have registered, and tells the page around the game of it. */
export class Engine2DStarter {
  static loadDefaultResData = true;
  private static readonly first: Ordered[] = [];
  private static readonly second: Ordered[] = [];

  constructor(width: number, height: number, frameRate = 60) {
    Object.assign(AppEnvironment, {
      STAGE_DESIGN_WIDTH: width,
      STAGE_DESIGN_HEIGHT: height,
      FRAME_RATE: frameRate,
      reloadWhenFail: false,
    });
  }

  static registerInitFunc(step: Step, order = 0): void {
    Engine2DStarter.first.push({ step, order });
  }

  /** Comes after all of the others. */
  static registerAfterInitFunc(step: Step, order = 0): void {
    Engine2DStarter.second.push({ step, order });
  }

  /** A step that fails ends the start. */
  async setup(done: () => void): Promise<void> {
    try {
      JSEnvironment.callFunc('beforeAppStart');
      if (Engine2DStarter.loadDefaultResData) await readResources();
      for (const steps of [Engine2DStarter.first, Engine2DStarter.second]) {
        for (const { step } of steps.sort((a, b) => a.order - b.order)) await new Promise<void>(step);
      }
      JSEnvironment.callFunc('beforeInitEngine');
      await Engine2D.initEngineStage();
      JSEnvironment.callFunc('afterInitEngine');
      done();
    } catch (error) {
      Loggers.error(`init error!${error}`);
    }
  }
}

function readResources(): Promise<void> {
  const url = JSEnvironment.getVar('loginVersion')?.res ?? RESOURCES;
  const assets = AssetManager.instance;
  return new Promise((done, fail) => {
    const read = () => {
      const wrapper = assets.getAssetWrapper(url)!;
      EngineUIResHelper.instance.parseResourceInfo(wrapper.data);
      wrapper.dispose();
      done();
    };
    assets.loadAssetList([url], read, null, () => fail(new Error(url)));
  });
}
