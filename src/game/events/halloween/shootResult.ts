import type { halloweenShootResultView } from '../../../../interface/halloween';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { firstAround } from './rules';
import { drawShooter, rewardsOf } from './shootSides';

/** It closes by itself after so many seconds. */
const STAY = 8;
const GAP = 10;
const DANCE = 'ghosts_dance';

/** How a round went, opened with the best score before it, its own, and the activity. */
export class HalloweenShootResultMediator extends BaseRender<
  Bound<typeof halloweenShootResultView>,
  readonly [best: number, score: number, activityId: number]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [best = 0, score = 0, activityId] = this.openData;
    ui.desLab1.text = clientText(Words.scoreRewardsByMail, rewardsOf(activityId).at(-1)?.target ?? 0);
    ui.desImg.x = (ui.width - ui.desImg.width - ui.desLab1.textWidth) / 2;
    ui.desLab1.x = ui.desImg.x + ui.desImg.width + GAP;
    ui.desLab2.text = `${clientText(Words.score)}:`;
    ui.desLab3.text = `${clientText(Words.bestScore)}:`;
    ui.valueLab.text = String(score);
    ui.maxLab.text = String(Math.max(best, score));
    ui.img_new.visible = score > best;
    ui.desLab4.visible = Mgr.data.Activity.Shoot.gameSecond;
    if (score > best) this.cheer();
    this.drawNeighbours(activityId);
    this.waitForEnd();
  }

  private cheer(): void {
    this.playSoundEffect('Sound_Congratulation_01');
    TopEffectPlay.me.play(DANCE, 'animation');
    this.onRelease(() => TopEffectPlay.me.stopPlaying(DANCE));
  }

  private drawNeighbours(activityId: number): void {
    const { rank0, rank1, rank2, ranks: room } = this.ui;
    const ranks = Mgr.data.Activity.getRank(activityId);
    const own = ranks.findIndex(({ id }) => id === Mgr.data.User.userId);
    const first = firstAround(own, ranks.length);
    for (const [i, row] of [rank0, rank1, rank2].entries()) {
      const entry = own < 0 ? undefined : ranks[first + i];
      row.visible = !!entry;
      if (entry) drawShooter(this, row, entry, first + i === own);
    }
    const shown = [rank0, rank1, rank2].filter((row) => row.visible).length;
    fitDialog(this.ui, room, (shown * room.height) / 3, 0);
  }

  private waitForEnd(): void {
    const { img_level, levelLab } = this.ui;
    let left = STAY;
    const tick = () => {
      levelLab.text = String(left);
      if (--left < 0) this.closeMe();
    };
    tick();
    this.every(1000, tick);
    img_level.fillAmount = 0;
    TweenUtil.get(img_level).to({ fillAmount: 1 }, STAY * 1000);
    this.onRelease(() => TweenUtil.clearTarget(img_level));
  }
}
