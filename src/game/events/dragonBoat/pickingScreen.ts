import type { dBGame2Item, dBGame2View } from '../../../../interface/dragonboat';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { GoalNumber } from '../../../widgets/goalNumber';
import { roll } from '../../minigames/run/random';
import { GamePage } from './gamePage';
import { Picking } from './picking';

const BUTTONS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
/** Each half of the bar, when the time is up. */
const BAR = 375;
type Cell = Bound<typeof dBGame2Item>;

/** Picking: find the pictures of the row, one after the other. */
export class DragonBoatGame2Mediator extends GamePage<Bound<typeof dBGame2View>> {
  protected readonly picture = 'bg_db5.jpg';
  protected readonly tune = 'sgamebgm2';
  private game!: Picking;
  private points!: GoalNumber;
  private row!: ItemListRender<number, Cell>;

  protected get isWon(): boolean {
    return this.game.isWon;
  }

  protected prepare(): void {
    const { ui } = this;
    this.game = new Picking(this.rules, roll);
    this.points = new GoalNumber(ui.countLab);
    this.row = this.list(ui.list, (cell: Cell, picture: number, i) => {
      this.showPicture(cell, picture);
      cell.img_do.visible = i < this.game.found;
    });
    for (const i of BUTTONS) this.addClickEvent(ui[`item${i}`], () => this.pick(i));
    this.drawTurn();
    this.showTimeBar(0);
  }

  protected play(): void {
    this.startTurn();
    TimeMgr.me.addFrame(this.onFrame, this);
    this.onRelease(() => TimeMgr.me.removeFrame(this.onFrame, this));
  }

  private showPicture(cell: Cell, picture: number): void {
    this.textureMgr.addGLoader(cell.iconLoader, Paths.getHappyGame(`db_m${picture}`, 'png'));
  }

  private drawTurn(): void {
    this.row.render(this.game.row);
    for (const i of BUTTONS) {
      const button = this.ui[`item${i}`];
      this.showPicture(button, this.game.buttons[i]);
      button.img_do.visible = false;
    }
    this.showScore();
  }

  private showScore(): void {
    const { turn, score, target } = this.game;
    const turns = `${clientText(Words.basket)}:${turn + 1}/${this.rules.game2MaxTurn}`;
    this.points.show(`${turns}  ${clientText(Words.target)}:${score}/${target}`, this.isWon);
  }

  private startTurn(): void {
    if (this.game.isOver) {
      this.finish();
      return;
    }
    this.clock.start(1000 * this.rules.game2Time);
    this.drawTurn();
  }

  private pick(button: number): void {
    const result = this.game.pick(button);
    if (result === 'complete') this.startTurn();
    else if (result === 'right') {
      this.ui[`item${button as 0}`].img_do.visible = true;
      this.row.fresh();
      this.showScore();
    }
  }

  protected override onTimeUp(): void {
    this.game.next();
    this.startTurn();
  }

  private onFrame(): void {
    this.showTimeBar(1 - this.clock.left / (1000 * this.rules.game2Time));
  }

  private showTimeBar(share: number): void {
    const { img_left, img_right } = this.ui;
    for (const half of [img_left, img_right]) {
      half.visible = share > 0;
      half.width = BAR * share;
    }
  }
}
