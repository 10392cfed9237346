import type { npcCloud } from '../../../../interface/main';
import { clientText } from '../../../core/framework/text/clientTexts';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Sprite } from '../../../engine/display/sprite';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { UIPackage } from '../../../engine/toolkit/package';
import { renderLoaderByAtlas } from '../../../widgets/render/itemIcons';
import type { Area } from '../map/mapCamera';
import { mapPicture } from '../units/mapPicture';

// What characters and buildings carry over their heads.

/** Whether a point of the stage lies in a picture that is shown. */
export function isOnPicture(picture: GLoader | null, stageX: number, stageY: number): boolean {
  if (!picture?.onStage) return false;
  for (let node: Sprite | null = picture.displayObject; node; node = node.parent as Sprite | null) {
    if (!node.visible) return false;
  }
  const { x, y } = picture.globalToLocal(stageX, stageY);
  return x >= 0 && y >= 0 && x < picture.width && y < picture.height;
}

/** A picture of a UI package over a character; it can change and go. */
export class IconOver {
  private loader: GLoader | null = null;

  constructor(private readonly owner: Sprite) {}

  show(name: string, x: number, y: number, scale = 1, pack = 'main'): GLoader {
    if (this.loader) renderLoaderByAtlas(this.loader, pack, name);
    else {
      this.loader = mapPicture(name, x, y, pack);
      this.owner.addChild(this.loader.displayObject);
    }
    this.loader.setXY(x, y);
    this.loader.setScale(scale, scale);
    this.loader.visible = true;
    return this.loader;
  }

  get isShown(): boolean {
    return this.loader !== null;
  }

  isHit(stageX: number, stageY: number): boolean {
    return isOnPicture(this.loader, stageX, stageY);
  }

  clear(): void {
    this.loader?.dispose();
    this.loader = null;
  }
}

/** A tick that comes when something is ripe. */
export class RipeMark extends IconOver {
  private timer = 0;

  /** From a time of the server on (ms); 0 for never. */
  showFrom(time: number, x: number, y: number): void {
    this.clear();
    const left = time - serverTime();
    if (time && left > 0) this.timer = TimeMgr.me.setTimeOut(() => this.showFrom(time, x, y), this, left);
    else if (time) this.show('task_yes', x, y);
  }

  override clear(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    super.clear();
  }
}

/** The bubble that tells that a character has something for the player. */
export const TASK_BUBBLE = { name: 'acceptTask', x: -42, y: -270 } as const;

/** A cloud with its tail, whose tip is at x = 0. */
const CLOUD = { left: -140, width: 240, height: 124 };

/** A cloud in which a character speaks for a while. */
export class SpeechCloud {
  private ui: Bound<typeof npcCloud> | null = null;
  private timer = 0;

  constructor(
    private readonly owner: Sprite,
    /** Row that tells where the cloud stands, how long it stays, and what it says. */
    private readonly npcId: () => number,
  ) {}

  get row() {
    return Mgr.cfg.row('Npc', this.npcId());
  }

  /** The part of the map that it takes. */
  get area(): Area {
    const { desXPos = 0, desYPos = 0 } = this.row ?? {};
    return {
      x: this.owner.x + desXPos + CLOUD.left,
      y: this.owner.y + desYPos,
      width: CLOUD.width,
      height: CLOUD.height,
    };
  }

  /** Says one of the row's texts; one that is on its way out keeps its time. */
  say(choose: (keys: readonly string[]) => string | undefined, after?: () => void): void {
    const { row } = this;
    const key = row && choose(row.desId);
    if (!row || !key) return;
    if (!this.ui) {
      this.ui = UIPackage.createObject('main', 'npcCloud') as Bound<typeof npcCloud>;
      this.owner.addChild(this.ui.displayObject);
    }
    this.ui.setXY(row.desXPos, row.desYPos);
    this.ui.desLab.text = clientText(key);
    this.ui.visible = true;
    if (this.timer) return;
    this.timer = TimeMgr.me.setTimeOut(
      () => {
        this.hide();
        after?.();
      },
      this,
      row.desTime,
    );
  }

  hide(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.timer = 0;
    if (this.ui) this.ui.visible = false;
  }

  dispose(): void {
    this.hide();
    this.ui?.dispose();
    this.ui = null;
  }
}

/** Any of some texts, each as likely as the others. */
export const anyOf = (keys: readonly string[]): string | undefined => keys[Math.floor(keys.length * Math.random())];

/** Lets something go up and down for ever. */
export function bob(target: object, steps: readonly (readonly [y: number, ms: number])[], wait = 0): void {
  TweenUtil.clearTarget(target);
  const chain = TweenUtil.get(target, { loop: true });
  if (wait) chain.wait(wait);
  for (const [y, ms] of steps) chain.to({ y }, ms);
}
