import { Loggers } from '../../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { BonusItem } from '../../framework/material/bonusItem';
import { FloatTipsContainer, type TipStyle } from './floatTipsContainer';

type Maker<T> = (() => T) | null;

const GREEN = 0x54ff00;

/** Short texts that rise into view and fade. A new one takes the place of the oldest. */
export class FloatTipsManager {
  static MAX_TIPS_LENGTH = 1;

  static get instance(): FloatTipsManager {
    return SingletonUtil.getSingleton(FloatTipsManager);
  }

  /** The oldest first. */
  private shown: FloatTipsContainer[] = [];
  private waiting: FloatTipsContainer[] = [];
  private custom: TipStyle | null = null;
  private makeBackground: Maker<Sprite> = null;
  private makeTip: Maker<FloatTipsContainer> = null;

  constructor() {
    EnterFrameDispatcher.instance.on(this);
  }

  get showingTips(): readonly FloatTipsContainer[] {
    return this.shown;
  }

  /** How many tips may be on screen at once. */
  setTipsCount(count = 1): void {
    FloatTipsManager.MAX_TIPS_LENGTH = count;
  }

  addFloatTips(
    text: string,
    color = GREEN,
    duration = 1500,
    fontSize = FloatTipsContainer.DEFAULT_TXT_SIZE,
    stroke = 0,
    strokeColor?: string,
    layerName = 'tips',
  ): void {
    this.show(text, { color, duration, fontSize, stroke, strokeColor }, null, layerName);
  }

  /** Look of the custom tips, as far as they don't bring their own. */
  setCustomTipsCfg(
    color: number,
    duration: number,
    fontSize: number,
    stroke: number,
    strokeColor?: string,
    makeBackground: Maker<Sprite> = null,
    makeTip: Maker<FloatTipsContainer> = null,
  ): void {
    this.custom = { color, duration, fontSize, stroke, strokeColor };
    this.makeBackground = makeBackground;
    this.makeTip = makeTip;
  }

  addCustomTips(
    text: string,
    color = this.custom?.color,
    duration = this.custom?.duration ?? 1500,
    fontSize = this.custom?.fontSize ?? FloatTipsContainer.DEFAULT_TXT_SIZE,
    stroke = this.custom?.stroke ?? 0,
    strokeColor = this.custom?.strokeColor,
    makeBackground = this.makeBackground,
    layerName = 'tips',
  ): void {
    if (color === undefined) Loggers.error('需要调用setCustomTipsCfg!');
    else this.show(text, { color, duration, fontSize, stroke, strokeColor }, makeBackground, layerName);
  }

  addNewBieTips(text: string): void {
    const usual = undefined;
    this.addCustomTips(text, usual, usual, usual, usual, usual, usual, 'top');
  }

  /** Takes the text of a reward: what there is too little of. */
  itemNotEnough(bonus?: string): void {
    const name = bonus ? BonusItem.parseFromString(bonus).material?.name : undefined;
    this.addCustomTips(`${name ?? '道具'}不足`);
  }

  /** Destroys the tips that wait to be used again. */
  clearTips(): void {
    for (const tip of this.waiting.splice(0)) tip.destroy();
  }

  onEnterFrame(elapsed: number): void {
    for (const tip of [...this.shown].reverse()) {
      tip.countDown(elapsed);
      if (tip.isExpire) this.free(tip);
    }
  }

  private show(text: string, style: TipStyle, makeBackground: Maker<Sprite>, layerName: string): void {
    const layer = LayerManager.instance.get2dLayerByType(layerName);
    if (!layer) {
      Loggers.error('tips layer not inited!');
      return;
    }
    const tip = this.waiting.pop() ?? this.makeTip?.() ?? new FloatTipsContainer();
    tip.reset(text, style);
    tip.setBackground(makeBackground);
    layer.addChild(tip);
    this.shown.push(tip);
    while (this.shown.length > FloatTipsManager.MAX_TIPS_LENGTH) this.free(this.shown[0]);
    tip.appear();
  }

  private free(tip: FloatTipsContainer): void {
    this.shown = this.shown.filter((one) => one !== tip);
    tip.free();
    this.waiting.push(tip);
  }
}
