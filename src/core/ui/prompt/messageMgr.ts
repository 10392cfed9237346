import { Sprite } from '../../../engine/display/sprite';
import { Tween, type Values } from '../../../engine/display/tween';
import { SingletonUtil } from '../../framework/pools/singleton';
import { TimeMgr } from '../../framework/time/timeMgr';
import { LayerManager } from '../layers/layerManager';
import { StageUtil } from '../layers/stageUtil';

/** Slides in from the left and out to the right; all others rise. */
const SLIDING = 4;

const ENTER_MS = 400;
const SLIDE_MS = 300;
const HOLD_MS = 1500;
const LEAVE_MS = 200;
const RISE = 100;
const ROW = 46;
/** A prompt that would come this close to the top drops out of sight. */
const TOP = 150;
const DROP = 500;

export interface PromptRecord {
  /** 0 prompt, 1 warning, 4 slide-in tip. */
  type: number;
  /** May hold mark-up. */
  msg: string;
}

/** Draws one prompt. */
export interface PromptView {
  readonly width: number;
  readonly dis: Sprite;
  render(record: PromptRecord): void;
  /** Stops its tweens and leaves its parent. */
  recycle(): void;
}

/** Shows short texts that rise over everything else, stack up and fade; one comes in each frame. */
export class MessageMgr {
  private container = new Sprite();
  private queue: PromptRecord[] = [];
  private views: PromptView[] = [];
  private cache: PromptView[] = [];
  private createView: (() => PromptView) | null = null;

  static get me(): MessageMgr {
    return SingletonUtil.getSingleton(MessageMgr);
  }

  /** Begins anew. Prompts on their way out end on the old container. */
  startup(createView = this.createView): void {
    this.createView = createView;
    this.container = new Sprite();
    this.container.touchChildren = false;
    // Above whatever else is on the layer, also what joins it later.
    this.container.zOrder = 1;
    LayerManager.instance.get2dLayerByType('top')?.addChild(this.container);
    this.queue = [];
    this.views = [];
    this.cache = [];
  }

  show(record: PromptRecord): void {
    this.queue.push(record);
    TimeMgr.me.addFrame(this.showNext, this);
  }

  private showNext(): void {
    const record = this.queue.shift();
    const view = record && (this.cache.pop() ?? this.createView?.());
    if (!view) {
      TimeMgr.me.removeFrame(this.showNext, this);
      return;
    }
    view.render(record);
    const { dis } = view;
    this.container.addChild(dis);
    dis.alpha = 0;
    dis.visible = true;
    const middle = Math.floor(StageUtil.stageHeight / 2);
    const x = Math.floor((StageUtil.stageWidth - view.width) / 2);
    if (record.type === SLIDING) {
      dis.pos(-300, middle);
      Tween.to(dis, { x, alpha: 1 }, SLIDE_MS);
    } else {
      dis.pos(x, middle + RISE);
      Tween.to(dis, { y: middle, alpha: 1 }, ENTER_MS);
    }
    TimeMgr.me.setTimeOut(() => this.leave(view, record.type === SLIDING), this, ENTER_MS + HOLD_MS);
    this.views.forEach((other, index) => {
      moveUp(other.dis, middle - ROW * (this.views.length - index));
    });
    this.views.push(view);
  }

  private leave(view: PromptView, isSliding: boolean): void {
    const { dis } = view;
    const out: Values = isSliding ? { x: StageUtil.stageWidth, alpha: 0 } : { y: dis.y - RISE, alpha: 0 };
    Tween.to(dis, out, LEAVE_MS);
    TimeMgr.me.setTimeOut(
      () => {
        this.views = this.views.filter((other) => other !== view);
        view.recycle();
        this.cache.push(view);
      },
      this,
      LEAVE_MS,
    );
  }
}

function moveUp(dis: Sprite, y: number): void {
  if (y > TOP) {
    dis.visible = true;
    Tween.to(dis, { y }, ENTER_MS);
  } else {
    Tween.to(dis, { y: DROP }, ENTER_MS, undefined, () => {
      dis.visible = false;
    });
  }
}
