import { AppEnvironment } from '../../../src/core/framework/environment';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';

interface Anchored {
  displayObject: Sprite;
  /** 1 to 9, row by row from the top left. */
  gridPosition: number;
  /** Its place in the layout for the design size. */
  originX: number;
  originY: number;
  isPanel: boolean;
  isFullStage: boolean;
}

interface Margins {
  marginLeft: number;
  marginTop: number;
  stageMarginLeft: number;
}

/** Keeps things at their side, corner or middle of the screen, whatever its size. */
export class UIGridManager {
  static get instance(): UIGridManager {
    return SingletonUtil.getSingleton(UIGridManager);
  }

  private anchored: Anchored[] = [];

  constructor() {
    this.init();
  }

  init(): void {
    stage.on('resize', this.onResize, this);
  }

  /**
   * Without a position, the place of the object's middle decides. A panel is measured from its own moved frame; a
   * `isFullStage` one goes by the width of the stage instead of what the design fills.
   */
  addGridObject(displayObject: Sprite, position = -1, isPanel = false, isFullStage = false): void {
    this.cleanDestroyedInfo();
    const gridPosition = this.getGridPosition(displayObject, position);
    const { x: originX, y: originY } = displayObject;
    const added = { displayObject, gridPosition, originX, originY, isPanel, isFullStage };
    this.anchored.push(added);
    place(added, this.getMarginInfo());
  }

  removeGridObject(displayObject: Sprite): void {
    this.anchored = this.anchored.filter((one) => one.displayObject !== displayObject);
  }

  checkHasGridObject(displayObject: Sprite): boolean {
    return this.anchored.some((one) => one.displayObject === displayObject);
  }

  cleanDestroyedInfo(): void {
    this.anchored = this.anchored.filter((one) => !one.displayObject.destroyed);
  }

  getMarginInfo(): Margins {
    const { leftBorder: marginLeft, topBorder: marginTop, stageLogicWidth } = LayerManager.instance;
    const stageMarginLeft = Math.floor((stageLogicWidth - AppEnvironment.STAGE_DESIGN_WIDTH) / 2);
    return { marginLeft, marginTop, stageMarginLeft };
  }

  getGridPosition({ x, y, width, height }: Sprite, position = -1): number {
    if (position > 0) return position;
    const column = Math.floor((3 * (x + width / 2)) / AppEnvironment.STAGE_DESIGN_WIDTH);
    const row = Math.floor((3 * (y + height / 2)) / AppEnvironment.STAGE_DESIGN_HEIGHT);
    return column + 1 + 3 * row;
  }

  private onResize(): void {
    this.cleanDestroyedInfo();
    const margins = this.getMarginInfo();
    for (const one of this.anchored) place(one, margins);
  }
}

function place({ displayObject, gridPosition, originX, originY, isPanel, isFullStage }: Anchored, all: Margins): void {
  const { logicWidth, logicHeight, stageLogicWidth } = LayerManager.instance;
  const left = isFullStage ? all.stageMarginLeft : all.marginLeft;
  const top = all.marginTop;
  const across = [0, left, (isFullStage ? stageLogicWidth : logicWidth) - AppEnvironment.STAGE_DESIGN_WIDTH];
  const down = [0, top, logicHeight - AppEnvironment.STAGE_DESIGN_HEIGHT];
  const x = originX + across[(gridPosition - 1) % 3];
  const y = originY + down[Math.floor((gridPosition - 1) / 3)];
  if (isPanel) displayObject.pos(x - left, y - top);
  else displayObject.pos(x, y);
}
