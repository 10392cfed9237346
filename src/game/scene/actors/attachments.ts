import type { npcCloud } from '../../../../interface/main';
import { clientText } from '../../../core/framework/text/clientTexts';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Sprite } from '../../../engine/display/sprite';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { UIPackage } from '../../../engine/toolkit/package';
import { renderLoaderByAtlas } from '../../../widgets/render/itemIcons';
import { mapPicture } from '../units/mapPicture';

// What characters and buildings carry over their heads.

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

  clear(): void {
    this.loader?.dispose();
    this.loader = null;
  }
}

/** The bubble that tells that a character has something for the player. */
export const TASK_BUBBLE = { name: 'acceptTask', x: -42, y: -270 } as const;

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
