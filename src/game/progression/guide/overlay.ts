import type { btn_skip_guide } from '../../../../interface/guide';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { stage } from '../../../engine/display/stage';
import type { TouchEvent } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GObject } from '../../../engine/toolkit/object';
import { SimpleView } from '../../scene/popups/simpleView';

const SKIP = { right: 150, y: 180, margin: 100 };

/** What both overlays of a guide share: they lie over everything else, and can be skipped. */
export abstract class GuideOverlay<UI extends GComponent & { btn_skip: Bound<typeof btn_skip_guide> }> //
  extends SimpleView<UI>
{
  showing = false;

  constructor(
    component: string,
    private readonly overlap: number,
  ) {
    super('guide', component, 'newbie');
    // A phone may be turned while somebody speaks.
    stage.on('resize', this.fit, this);
  }

  /** The guide is hidden for a while, or shown again. */
  abstract updateUI(): void;

  /** Covers the window and a strip beyond it. */
  protected fit(): void {
    const { view } = this;
    const { btn_skip } = view;
    view.setSize(StageUtil.stageWidth, StageUtil.stageHeight + this.overlap);
    btn_skip.setXY(StageUtil.stageWidth - SKIP.right, SKIP.y);
    btn_skip.desLab.text = clientText(Words.skip);
    btn_skip.width = btn_skip.desLab.textWidth + SKIP.margin;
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
