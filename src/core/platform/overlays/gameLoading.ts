import { loader } from '../../../engine/display/loader';
import { Sprite } from '../../../engine/display/sprite';
import { stage } from '../../../engine/display/stage';
import { TextField } from '../../../engine/display/text';
import { defaultFont } from '../../../engine/display/textLayout';
import { timers } from '../../../engine/display/timers';
import { Touch, type TouchEvent } from '../../../engine/display/touch';
import { SingletonUtil } from '../../framework/pools/singleton';
import { LayerManager } from '../../ui/layers/layerManager';
import { StageUtil } from '../../ui/layers/stageUtil';

const SPINNER = 'resource/loadingImg.png';
const TEXT_WIDTH = 500;
const SECOND = 1000;
const TURN = 3;

/** Covers the game while it waits, and takes all taps. It runs on the engine's timers: the game's own may stand still. */
export class GameLoading extends Sprite {
  static get me(): GameLoading {
    return SingletonUtil.getSingleton(GameLoading);
  }

  private message = '';
  private virtualCount = 0;
  private readonly spinner = new Sprite();
  private readonly progress = new TextField();

  constructor() {
    super();
    this.touchThrough = false;
    for (const event of [Touch.DOWN, Touch.CLICK]) this.on(event, (touch: TouchEvent) => touch.stopPropagation());
    this.spinner.anchorOffsetX = 47;
    this.spinner.anchorOffsetY = 45;
    Object.assign(this.progress, { fontSize: 20, width: TEXT_WIDTH, color: '#FFFFFF', align: 'center' });
    this.addChild(this.spinner);
    this.addChild(this.progress);
    loader.load(SPINNER, 'image', (picture) => {
      if (picture) this.spinner.graphics.drawTexture(picture, 0, 0, 95, 90);
    });
  }

  /** While it is shown already, only the text changes, with the next dot. */
  show(message = '断线重连中'): void {
    this.message = message;
    this.progress.font = defaultFont();
    if (this.parent) return;
    this.virtualCount = 0;
    stage.on('resize', this.layOut, this);
    this.layOut();
    LayerManager.instance.get2dLayerByType('loading')?.addChild(this);
    timers.frame(this.turn, this);
    timers.loop(SECOND, this.addDot, this);
    this.addDot();
  }

  close(): void {
    if (!this.parent) return;
    stage.off('resize', this.layOut, this);
    timers.clearAll(this);
    this.removeSelf();
  }

  private layOut(): void {
    const { stageWidth: width, stageHeight: height } = StageUtil;
    this.size(width, height);
    this.graphics.clear();
    this.graphics.drawRect(0, 0, width, height, '#000000', 0.5);
    this.progress.pos((width - TEXT_WIDTH) / 2, height / 2 - 50);
    this.spinner.pos(width / 2, this.progress.y - 50);
  }

  private turn(): void {
    this.spinner.rotation += TURN;
  }

  private addDot(): void {
    this.progress.text = this.message + '.'.repeat(this.virtualCount % 4);
    this.virtualCount++;
  }
}
