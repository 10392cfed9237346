import { clientText } from '../core/framework/text/clientTexts';
import { Words } from '../core/framework/text/words';
import { LayerManager } from '../core/ui/layers/layerManager';
import type { BaseRender } from '../core/ui/screen/baseRender';
import { Point } from '../engine/display/geometry';
import type { Controller } from '../engine/toolkit/controller';
import type { GList } from '../engine/toolkit/list';
import type { GObject } from '../engine/toolkit/object';
import type { GProgressBar } from '../engine/toolkit/progressBar';
import { Claim, claimOf, showClaim } from './claims';
import { coverWindow, renderPbAndSlider } from './render/fit';
import { partOf, type Reward, type RewardSlot, rewardList } from './rewards';
import { TopEffectPlay } from './topEffectPlay';

/** Comes out of an opened box. */
export interface Burst {
  name: string;
  action: string;
  /** Its place, from the middle of the box. */
  above: number;
}
const BURST: Burst = { name: 'lihe5', action: 'animation', above: 50 };

/** Without a picture of its own the whole box gives way to the burst. */
export type Box = GObject & { status: Controller; img_box?: GObject; img_light?: GObject } & (
    | { valueLab: GObject }
    | { dayLab: GObject }
    | { countLab: GObject }
  );
/** What a screen has for its boxes: the bar, and what shows the content of a closed one. */
export interface BoxScreen {
  pb: GProgressBar;
  blackRect: GObject;
  /** `gouImg` points at the box. */
  rewardInfo: GObject & { desLab: GObject; rewardList: GList<RewardSlot & GObject>; gouImg?: GObject };
}
export interface BoxStep {
  /** The points that open it. */
  target: number;
  rewards: readonly Reward[];
  isTaken(): boolean;
  take(): void;
  burst?: Burst;
  /** Shows what was in it, too. */
  isShownLater?: boolean;
}

/** Boxes that stand over a bar of points, each where its points lie. */
export class BoxBar {
  private points = 0;
  private readonly content: ReturnType<typeof rewardList>;

  /** `words` is the text over the content of a closed box; it is given the points. */
  constructor(
    private readonly screen: BaseRender,
    private readonly ui: BoxScreen,
    private readonly boxes: readonly Box[],
    private readonly steps: readonly BoxStep[],
    private readonly words: string = Words.opensAtPoints,
  ) {
    const { pb, blackRect, rewardInfo } = ui;
    this.content = rewardList(screen, rewardInfo.rewardList);
    coverWindow(blackRect, screen.ui);
    screen.addClickEvent(blackRect, () => this.look(null), false);
    this.look(null);
    for (const [i, box] of boxes.entries()) {
      const step = steps[i];
      box.visible = !!step;
      if (!step) continue;
      box.x = pb.x + (pb.width * step.target) / this.full - (box.pivotAsAnchor ? 0 : box.width / 2);
      partOf<GObject>(box, 'valueLab', 'dayLab', 'countLab')!.text = String(step.target);
      screen.addClickEvent(box, () => this.tap(box, step));
    }
  }

  private get full(): number {
    return Math.max(1, ...this.steps.map(({ target }) => target));
  }

  show(points = this.points): void {
    this.points = points;
    renderPbAndSlider(this.ui.pb, (Math.min(points, this.full) / this.full) * 100, true);
    for (const [i, step] of this.steps.entries()) {
      if (this.boxes[i]) showClaim(this.screen, this.boxes[i], this.claim(step));
    }
  }

  private claim(step: BoxStep): Claim {
    return claimOf(this.points >= step.target, step.isTaken());
  }

  private tap(box: Box, step: BoxStep): void {
    const claim = this.claim(step);
    if (claim === Claim.ready) this.open(box, step);
    else if (claim === Claim.closed || step.isShownLater) this.look(step, box);
  }

  /** Nothing else can be touched until the box is open. */
  private open(box: Box, step: BoxStep): void {
    const { ui } = this.screen;
    const { name, action, above } = step.burst ?? BURST;
    const picture = partOf<GObject>(box, 'img_box') ?? box;
    const layer = LayerManager.instance.get2dLayerByType('popup');
    const middle = box.displayObject.localToGlobal(new Point(box.width / 2, box.height / 2 - above));
    const { x, y } = layer?.globalToLocal(middle) ?? middle;
    ui.touchable = false;
    picture.visible = false;
    TopEffectPlay.me.play(
      name,
      action,
      () => {
        ui.touchable = true;
        picture.visible = true;
        // The answer to the tap before may have come meanwhile.
        if (!step.isTaken()) step.take();
      },
      'popup',
      x,
      y,
    );
  }

  private look(step: BoxStep | null, box?: Box): void {
    const { blackRect, rewardInfo } = this.ui;
    blackRect.visible = rewardInfo.visible = step !== null;
    if (!step) return;
    const pointer = partOf<GObject>(rewardInfo, 'gouImg');
    if (pointer && box) pointer.x = box.x + box.width / 2 - rewardInfo.x - pointer.width / 2;
    rewardInfo.desLab.text = clientText(this.words, step.target);
    this.content.render(step.rewards);
  }
}
