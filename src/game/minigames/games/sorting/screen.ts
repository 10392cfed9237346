import type { happyGameComposeView, hg_cItem } from '../../../../../interface/happygame';
import { VideoEnum } from '../../../../core/config/ids';
import type { Cfg } from '../../../../core/config/tables';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { TweenUtil } from '../../../../core/framework/tween/tweenUtil';
import { Msg } from '../../../../core/platform/prompt/msg';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GLoader } from '../../../../engine/toolkit/loader';
import type { GObject } from '../../../../engine/toolkit/object';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { renderCostBtn } from '../../../../widgets/render/prices';
import { GameId } from '../../park/games';
import { effectAt, hop, pour } from '../../run/flying';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { PLACES, SortBoard } from './rules';

type Cup = Bound<typeof hg_cItem>;
const Status = { open: 0, finished: 1 } as const;
const LEVEL_PAGE = 4;
const WON_PAGE = 3;
const [SHRINK, GROW] = [70, 50];
const LIFT = 20;
const PLACE = '插花小游戏加杆';
const refusals = { full: Words.cupFull, other: Words.placeOnSameFlower } as const;

/** Flowers are poured from cup to cup until each kind has its own. */
abstract class FlowerSorting extends GameScreen<Bound<typeof happyGameComposeView>> {
  protected board!: SortBoard;
  private layout!: Cfg<'HGComposeLevel'>;
  private cups: Cup[] = [];
  private chosen = -1;
  private added = 0;

  /** What comes when all flowers of a level are sorted. */
  protected abstract onSorted(): void;

  protected override begin(): void {
    const { ui } = this;
    this.cups = [];
    this.onRelease(() => {
      for (const cup of this.cups) for (const part of [...flowersOf(cup), cup.flower]) TweenUtil.clearTarget(part);
    });
    renderCostBtn(ui.btn_video, `+${clientText(Words.flowerCup)}`);
    this.reportOffer(VideoEnum.moreCups, PLACE);
    this.addClickEvent(ui.btn_video, () => this.watchForHelp(VideoEnum.moreCups, PLACE, () => this.addCup()));
  }

  protected override get controls(): readonly GObject[] {
    const { ui } = this;
    return [ui.itemView, ui.btn_video];
  }

  /** Answers how long the level may take (s). */
  protected deal(layout: Cfg<'HGComposeLevel'>): number {
    this.layout = layout;
    this.board = new SortBoard(layout, roll);
    this.added = 0;
    this.chosen = -1;
    for (const cup of this.cups) cup.visible = false;
    for (const cup of this.board.cups.keys()) this.stand(cup);
    this.ui.btn_video.visible = layout.maxAdd > 0;
    return layout.time;
  }

  private addCup(): void {
    this.board.addCup();
    this.stand(this.board.cups.length - 1);
    this.ui.btn_video.visible = ++this.added < this.layout.maxAdd;
  }

  private stand(index: number): void {
    const cup = (this.cups[index] ??= this.newCup(index));
    cup.setXY(this.layout.pos[2 * index], this.layout.pos[2 * index + 1]);
    cup.visible = true;
    cup.status.selectedIndex = Status.open;
    cup.choose.selectedIndex = 0;
    cup.flower.visible = false;
    this.draw(index);
  }

  private newCup(index: number): Cup {
    const cup = newPiece<Cup>(this, 'hg_cItem', this.ui.itemView);
    this.addClickEvent(cup, () => this.tap(index), false);
    return cup;
  }

  private draw(index: number): void {
    const flowers = this.board.cups[index];
    for (const [place, loader] of flowersOf(this.cups[index]).entries()) {
      loader.visible = place < flowers.length;
      loader.setScale(1);
      if (loader.visible) renderLoader(this.textureMgr, loader, flowers[place], false);
    }
  }

  private tap(index: number): void {
    const { board, chosen } = this;
    if (chosen < 0) {
      if (board.cups[index].length > 0) this.choose(index);
      return;
    }
    this.choose(-1);
    if (index === chosen) return;
    const { count, refusal } = board.canMove(chosen, index);
    if (!refusal) {
      this.move(chosen, index, count);
      return;
    }
    Msg.promptText(refusals[refusal]);
    this.playSoundEffect('Sound_Wrong_01');
    const top = board.cups[chosen].length;
    for (const loader of flowersOf(this.cups[chosen]).slice(top - count, top)) hop(loader);
  }

  private choose(index: number): void {
    this.chosen = index;
    for (const [i, cup] of this.cups.entries()) {
      cup.choose.selectedIndex = i === index ? 1 : 0;
      cup.y = this.layout.pos[2 * i + 1] - (i === index ? LIFT : 0);
    }
    if (index >= 0) this.playSoundEffect('Sound_Common_02');
  }

  private move(from: number, to: number, count: number): void {
    const { board, cups } = this;
    const [source, target] = [board.cups[from].length, board.cups[to].length];
    this.reopen(from);
    board.move(from, to, count);
    const isSorted = board.isSorted(to);
    const { isWon } = board;
    // The clock can't take away what is won.
    if (isWon) this.holdWin();
    this.playSoundEffect('Sound_Common_06');
    for (let i = 0; i < count; i++) {
      const [start, end] = [flowersOf(cups[from])[source - 1 - i], flowersOf(cups[to])[target + i]];
      const { url } = start;
      end.url = url;
      start.visible = end.visible = false;
      const landed = () => {
        // He may have poured it on already.
        end.visible = target + i < board.cups[to].length;
        if (isSorted && i === count - 1 && board.isSorted(to)) this.finish(to, isWon);
      };
      pour(this, url, start, end, cups[from].y < cups[to].y ? cups[from] : cups[to], landed);
    }
  }

  /** Whoever pours out of a bouquet has a cup again, also while it is still being tied. */
  private reopen(index: number): void {
    const cup = this.cups[index];
    if (!cup.flower.visible) return;
    for (const part of [...flowersOf(cup), cup.flower]) TweenUtil.clearTarget(part);
    cup.status.selectedIndex = Status.open;
    cup.flower.visible = false;
    this.draw(index);
  }

  /** The flowers become a bouquet. */
  private finish(index: number, isWon: boolean): void {
    const { ui, board } = this;
    const cup = this.cups[index];
    const loaders = flowersOf(cup);
    this.playSoundEffect('Sound_Right_01');
    for (const [place, loader] of loaders.entries()) {
      TweenUtil.get(loader)
        .wait(SHRINK * (PLACES - 1 - place))
        .to({ scaleX: 0, scaleY: 0 }, SHRINK);
    }
    const done = () => {
      if (isWon) this.onSorted();
    };
    effectAt(this, ui.itemView, ui.itemView, { x: cup.x, y: cup.y - 40 }, 'tx_xiaoyouxi_03', 'animation', done);
    renderLoader(this.textureMgr, cup.flower, board.cups[index][0]);
    cup.flower.setScale(0);
    cup.flower.visible = true;
    TweenUtil.get(cup.flower)
      .wait(SHRINK * PLACES)
      .then(() => {
        cup.status.selectedIndex = Status.finished;
        for (const loader of loaders) loader.visible = false;
      })
      .to({ scaleX: 1, scaleY: 1 }, GROW);
  }
}

const flowersOf = (cup: Cup): GLoader[] => [
  cup.flower1,
  cup.flower2,
  cup.flower3,
  cup.flower4,
  cup.flower5,
  cup.flower6,
  cup.flower7,
];

/** One level a round. */
export class HappyGameComposeLevelMediator extends FlowerSorting {
  protected readonly rules = { gameId: GameId.COMPOSE_LEVEL, background: 'hg_c1.jpg' };

  protected override begin(): void {
    super.begin();
    this.ui.status.selectedIndex = LEVEL_PAGE;
    this.ui.levelLab.text = clientText(Words.gameStage, this.level);
    const layout = Mgr.cfg.row('HGComposeLevel', this.level);
    if (layout) this.start(this.deal(layout));
    else this.end(false);
  }

  protected onSorted(): void {
    this.end(true);
  }
}

/** Level after level, each with a clock of its own. */
export class HappyGameComposeMediator extends FlowerSorting {
  protected readonly rules = { gameId: GameId.COMPOSE, background: 'hg_c1.jpg' };
  private round = 1;

  protected override begin(): void {
    super.begin();
    this.round = 1;
    this.start(this.dealRound());
  }

  private dealRound(): number {
    this.ui.status.selectedIndex = this.round - 1;
    return this.deal(Mgr.cfg.row('HGCompose', this.round)!);
  }

  protected onSorted(): void {
    const { ui } = this;
    if (!Mgr.cfg.row('HGCompose', this.round + 1)) {
      ui.status.selectedIndex = WON_PAGE;
      this.end(true);
      return;
    }
    this.announceNext(() => {
      this.round++;
      this.play(this.dealRound());
    });
  }
}

const VIEW = 'happyGameComposeView';
export const screens = [
  parkScreen(ModuleId.HappyGameComposeModule, VIEW, HappyGameComposeMediator),
  parkScreen(ModuleId.HappyGameComposeLevelModule, VIEW, HappyGameComposeLevelMediator),
];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
