import type { eternalFlowerDrawView } from '../../../../interface/eternalflower';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { Point } from '../../../engine/display/geometry';
import { stage } from '../../../engine/display/stage';
import { Touch, type TouchEvent, type TouchKind } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { Stroke } from './stroke';

/**
 * The paper on which a flower is painted: one stroke, whatever it looks like, and the draw is sent. Opened with the activity
 * and the number of draws.
 */
export class EternalFlowerDrawMediator extends BaseRender<
  Bound<typeof eternalFlowerDrawView>,
  [activityId: number, count: number]
> {
  private stroke!: Stroke;
  private hint: BaseAnimation | null = null;
  private isDrawing = false;
  private isComplete = false;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.isDrawing = false;
    this.isComplete = false;
    this.stroke = new Stroke();
    ui.desLab.text = clientText(Words.drawOnPaper);
    this.showHint();
    this.addClickEvent(ui.btn_skip, this.send);
    // Another screen may open over this one: only what is pressed here counts.
    const paper = ui.drawRect.displayObject;
    paper.on(Touch.DOWN, this.press, this);
    stage.on('touch', this.follow, this);
    Mgr.guide.hide();
    this.onRelease(() => {
      paper.off(Touch.DOWN, this.press, this);
      stage.off('touch', this.follow, this);
      this.stroke.remove();
      this.hideHint();
      Mgr.guide.show();
    });
  }

  private showHint(): void {
    this.hint = this.ui.aniShow.addSprite(BaseAnimation.create('skel'));
    this.hint.play('animation', -1);
    this.hint.load('tx_draw_01b', 'effect');
  }

  private hideHint(): void {
    this.hint?.recover();
    this.hint = null;
  }

  private press({ stageX, stageY }: TouchEvent): void {
    if (this.isComplete || !this.isOnPaper(stageX, stageY)) return;
    this.isDrawing = true;
    this.ui.desLab.text = clientText(Words.releaseToBloom);
    this.stroke.draw(stageX, stageY);
  }

  /** The finger goes on wherever it is, but only what lies on the paper is painted. */
  private follow(kind: TouchKind, stageX: number, stageY: number): void {
    if (kind === 'down') this.hideHint();
    if (kind === 'down' || !this.isDrawing || this.isComplete) return;
    if (kind === 'up') this.send();
    else if (this.isOnPaper(stageX, stageY)) this.stroke.draw(stageX, stageY);
    else this.stroke.lift();
  }

  private isOnPaper(stageX: number, stageY: number): boolean {
    const { drawRect, displayObject } = this.ui;
    const { x, y } = displayObject.globalToLocal(new Point(stageX, stageY));
    const [left, top] = [drawRect.x, drawRect.y];
    return x > left && x < left + drawRect.width && y > top && y < top + drawRect.height;
  }

  private send(): void {
    if (this.isComplete) return;
    this.isComplete = true;
    const [activityId, count] = this.openData;
    this.closeMe();
    controllers.events.getCard(activityId, count);
  }
}
