import type { happyGameFlowerView, hg_flowerCupItem, hg_flowerItem } from '../../../../../interface/happygame';
import { Paths } from '../../../../core/framework/assets/paths';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../../core/framework/time/timeMgr';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { partOf } from '../../../../widgets/rewards';
import { GameId } from '../../park/games';
import { dragPieces, type Held, isOn, type Point } from '../../run/dragPiece';
import { pop } from '../../run/flying';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { VaseBoard } from './rules';

type Stems = Bound<typeof hg_flowerItem>;
type Vase = Bound<typeof hg_flowerCupItem>;
const GAP = 20;
const FIRST = 44;
/** Points a second; later it is twice as much. */
const PACE = 60;
const STEM = 130;
const stemPicture = (flower: number) => Paths.getHappyGame(`hd_${flower}`);

/** Vases pass by. Each gets the flowers that it asks for, dragged from their bunches. */
export class HappyGameFlowerMediator extends GameScreen<Bound<typeof happyGameFlowerView>> {
  protected readonly rules = { gameId: GameId.FLOWER, background: 'hg_v1.jpg', canRevive: true };
  private board!: VaseBoard;
  private vases: Vase[] = [];
  /** When the vases speed up (server ms); 0 before they move. */
  private hurry = 0;
  private lastMove = 0;

  protected begin(): void {
    const { ui, row } = this;
    const layout = Mgr.cfg.row('HGFlower', 1)!;
    this.board = new VaseBoard(layout, roll);
    this.hurry = 0;
    for (const bunch of this.board.bunches.keys()) this.drawBunch(bunch);
    this.vases = this.board.vases.map(({ flower }, i) => {
      const vase = newPiece<Vase>(this, 'hg_flowerCupItem', ui.itemView);
      vase.setXY(ui.itemView.width / 2, FIRST + vase.height / 2 + i * (vase.height + GAP));
      renderLoader(this.textureMgr, vase.loader, flower, false);
      return vase;
    });
    for (const vase of this.vases.keys()) this.drawVase(vase);
    this.drawCount();
    dragPieces(this, (at) => this.take(at));
    TimeMgr.me.addFrame(this.move, this);
    this.onRelease(() => TimeMgr.me.removeFrame(this.move, this));
    this.start(row.limitTime);
    // Whoever is quick may begin during the count-down.
    this.isOpen = true;
  }

  protected override play(seconds?: number): void {
    super.play(seconds);
    this.lastMove = serverTime();
    this.hurry ||= this.lastMove + 1000 * (Mgr.cfg.row('HGFlower', 1)?.sec ?? 0);
  }

  /** They rise, and those that have passed come again from below. */
  private move(): void {
    if (!this.hurry || this.isOver) return;
    const now = serverTime();
    const way = ((now - this.lastMove) / 1000) * PACE * (now < this.hurry ? 1 : 2);
    this.lastMove = now;
    for (const vase of this.vases) {
      vase.y -= way;
      if (vase.y < -vase.height / 2) vase.y += this.vases.length * (vase.height + GAP);
    }
  }

  private take(at: Point): Held | undefined {
    const { ui, board } = this;
    const place = board.bunches.findIndex((bunch, i) => bunch?.count && isOn(ui, this.bunch(i), at));
    const bunch = board.bunches[place];
    if (!this.isOpen || !bunch) return undefined;
    this.playSoundEffect('Sound_Common_02');
    this.drawBunch(place, 1);
    return { url: stemPicture(bunch.flower), size: STEM, drop: (end) => this.drop(place, end) };
  }

  private drop(place: number, at: Point): void {
    const { ui, board } = this;
    const vase = this.isOpen && isOn(ui, ui.itemView, at) ? this.vases.findIndex((one) => isOn(ui, one, at)) : -1;
    const isIn = vase >= 0 && board.put(place, vase);
    this.drawBunch(place);
    if (!isIn) {
      if (vase >= 0) this.playSoundEffect('Sound_Wrong_01');
      return;
    }
    this.playSoundEffect('Sound_Right_01');
    this.drawVase(vase);
    pop(this.vases[vase], 1.1);
    this.drawCount();
    if (board.isWon) this.end(true);
  }

  private bunch(place: number): Stems {
    return partOf<Stems>(this.ui, `flower${place + 1}`)!;
  }

  /** Some of its stems may be in the player's hand. */
  private drawBunch(place: number, taken = 0): void {
    const { flower = 0, count = 0 } = this.board.bunches[place] ?? {};
    this.drawStems(this.bunch(place), flower, count - taken);
  }

  private drawStems(stems: Stems, flower: number, count: number): void {
    stems.visible = count > 0;
    if (count <= 0) return;
    stems.status.selectedIndex = Math.min(count, 3) - 1;
    for (const loader of [stems.loader1, stems.loader2, stems.loader3]) {
      this.textureMgr.addGLoader(loader, stemPicture(flower));
    }
  }

  private drawVase(index: number): void {
    const [vase, { flower, need, has }] = [this.vases[index], this.board.vases[index]];
    vase.status.selectedIndex = has >= need ? 1 : 0;
    vase.countLab.text = HtmlUtil.getNumText(has, need, true);
    this.drawStems(vase.flower, flower, has);
  }

  private drawCount(): void {
    this.ui.countLab.text = `${this.board.full}/${this.board.vases.length}`;
  }
}

export const screens = [parkScreen(ModuleId.HappyGameFlowerModule, 'happyGameFlowerView', HappyGameFlowerMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
