import { device } from '../../../engine/display/device';
import { Sprite } from '../../../engine/display/sprite';
import { stage } from '../../../engine/display/stage';
import { AppEnvironment } from '../../framework/environment';
import { SingletonUtil } from '../../framework/pools/singleton';
import { fitLayers, halve } from './layerFit';

/** The game's layers from bottom to top. */
export const layerNames = [
  'map',
  'below_battle',
  'battle',
  'above_battle',
  'lobby',
  'above_lobby',
  'battle_above_lobby',
  'popup',
  'tips',
  'effect',
  'drag',
  'newbie',
  'loading',
  'top',
];
export type LayerName = (typeof layerNames)[number];

/** Stacks the named layers on the stage and fits the design to any window. */
export class LayerManager {
  logicWidth: number = AppEnvironment.STAGE_DESIGN_WIDTH;
  logicHeight: number = AppEnvironment.STAGE_DESIGN_HEIGHT;
  /** The whole stage in design units; it can be wider than what the design fills. */
  stageLogicWidth = 0;
  stageLeftBorder = 0;
  readonly root2d = new Sprite();

  private readonly layers = new Map<string, Sprite>();
  private minRatio = 1.42;
  private maxRatio = 2.3;
  /** Stays on once a window was too wide: the stage then always fills the window's width, as far as the garden goes. */
  private isFullScreen = false;
  private lastWidth = -1;
  private lastHeight = -1;

  static get instance(): LayerManager {
    return SingletonUtil.getSingleton(LayerManager);
  }

  initLayerManager(names: readonly string[] = layerNames, minRatio = 1.42, maxRatio = 2.3, fullScreen = false): void {
    this.minRatio = minRatio;
    this.maxRatio = maxRatio;
    this.isFullScreen = fullScreen;
    for (const name of names) {
      const layer = new Sprite();
      layer.name = name;
      this.layers.set(name, layer);
      this.root2d.addChild(layer);
    }
    stage.addChild(this.root2d);
    stage.on('resize', this.onResize, this);
    this.onResize();
  }

  get2dLayerByType(name: string): Sprite | undefined {
    return this.layers.get(name);
  }

  get windowWidth(): number {
    return device.width;
  }

  get windowHeight(): number {
    return device.height;
  }

  /** The margin beside the design when it stands in the middle of what the player sees. */
  get leftBorder(): number {
    return halve(this.logicWidth - AppEnvironment.STAGE_DESIGN_WIDTH);
  }

  get topBorder(): number {
    return halve(this.logicHeight - AppEnvironment.STAGE_DESIGN_HEIGHT);
  }

  /** Fits the stage to the window. */
  onResize(): void {
    const { windowWidth, windowHeight: height } = this;
    // The soft keyboard takes a part of the window while a text is typed.
    if (stage.textInput || (windowWidth === this.lastWidth && height === this.lastHeight)) return;
    this.lastWidth = windowWidth;
    this.lastHeight = height;
    // The garden ends there: a window that is wider still shows the stage in its middle.
    const width = Math.min(windowWidth, Math.floor(height * this.maxRatio));
    const fit = fitLayers(width, height, this.minRatio, this.maxRatio);
    this.logicWidth = fit.logicWidth;
    this.logicHeight = fit.logicHeight;
    this.root2d.scaleTo(fit.scale);
    this.isFullScreen ||= fit.isWide;
    if (this.isFullScreen) {
      stage.bgColor = '#000000';
      this.root2d.x = (width - fit.logicWidth * fit.scale) / 2;
    }
    stage.size(this.isFullScreen ? width : fit.stageWidth, fit.stageHeight);
    this.stageLogicWidth = width / fit.scale;
    this.stageLeftBorder = (this.stageLogicWidth - fit.logicWidth) / 2;
  }
}
