import type { btn_skip_guide } from '../../../interface/guide';
import type { TouchEvent } from '../../engine/touch';
import { clientText } from '../../framework/text/clientTexts';
import { SimpleView } from '../../scene/popups/simpleView';
import type { Bound } from '../../toolkit/bound';
import type { GComponent } from '../../toolkit/component';
import type { GObject } from '../../toolkit/object';
import { StageUtil } from '../../ui/layers/stageUtil';

const SKIP = { right: 150, y: 180, margin: 100 };

/** What both overlays of a guide share: they lie over everything else, and can be skipped. */
export abstract class GuideOverlay<UI extends GComponent & { btn_skip: Bound<typeof btn_skip_guide> }> //
  extends SimpleView<UI>
{
  Showing = false;

  constructor(component: string) {
    super('guide', component, 'newbie');
  }

  /** The guide is hidden for a while, or shown again. */
  abstract updateUI(): void;

  /** Covers the window and a strip beyond it, whatever its size is by now. */
  protected fit(overlap: number, canSkip: boolean): void {
    const { view } = this;
    const { btn_skip } = view;
    view.setSize(StageUtil.stageWidth, StageUtil.stageHeight + overlap);
    btn_skip.setXY(StageUtil.stageWidth - SKIP.right, SKIP.y);
    btn_skip.desLab.text = clientText('CN_472');
    btn_skip.width = btn_skip.desLab.textWidth + SKIP.margin;
    btn_skip.visible = canSkip;
  }

  /** Answers the first tap on any of these. It goes no further. */
  protected once(targets: readonly GObject[], act: () => void): void {
    let isOver = false;
    for (const target of targets) {
      target.offClick(undefined, this);
      target.onClick((touch: TouchEvent) => {
        touch.stopPropagation();
        if (!isOver) act();
        isOver = true;
      }, this);
    }
  }
}
