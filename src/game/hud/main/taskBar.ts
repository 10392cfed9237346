import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { stopSwing, swing } from './mainIcon';
import type { UI_main } from './ui';

/** A task that is done by watching. */
const VIDEO = -1;
/** The icons below move up by this when the bar has gone. */
const FREED = 120;

/** The task that leads a new player on. */
export class TaskBar {
  private effect: BaseAnimation | null = null;

  constructor(private readonly ui: UI_main) {
    ui.taskBar.img_jt.visible = false;
    ui.taskBar.desLab.text = clientText(Words.tapHere);
  }

  update(): void {
    const { taskBar, leftIcons, rightIcons } = this.ui;
    const { isComplete, mainTask } = Mgr.task;
    taskBar.showVideo.selectedIndex = 0;
    taskBar.visible = !isComplete;
    leftIcons.y = rightIcons.y - (isComplete ? FREED : 0);
    const row = mainTask && Mgr.cfg.row('Training', mainTask.id);
    const isDone = !isComplete && !!mainTask?.isComplete;
    this.showEffect(isDone);
    taskBar.status.selectedIndex = isDone && mainTask?.id === 1 ? 1 : 0;
    if (isComplete || !mainTask || !row) return;
    taskBar.txt_taskName1.text = taskBar.txt_taskName2.text = clientText(row.nameId);
    const done = Math.min(mainTask.finishCount, mainTask.count);
    // A story has nothing to count.
    taskBar.counts.selectedIndex = mainTask.count > 0 ? 0 : 1;
    taskBar.txt_taskPro.text = mainTask.count > 0 ? HtmlUtil.getNumText(done, mainTask.count, true) : '';
    taskBar.showVideo.selectedIndex = whole(row.iconId) === VIDEO ? 1 : 0;
  }

  updateHint(): void {
    const arrow = this.ui.taskBar.img_jt;
    if (Mgr.way.hints.mainTask.isShown) swing(arrow, 360);
    else stopSwing(arrow);
  }

  dispose(): void {
    this.effect?.recover();
    this.effect = null;
  }

  private showEffect(isShown: boolean): void {
    if (isShown && !this.effect) {
      this.effect = BaseAnimation.create('skel');
      this.effect.play('animation', -1);
      this.effect.load('mengxin', 'effect');
      this.ui.taskBar.addSprite(this.effect, 198, 60);
    }
    if (this.effect) this.effect.visible = isShown;
  }
}
