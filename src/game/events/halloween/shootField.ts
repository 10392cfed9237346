import type { halloweenShootGoast, halloweenShootItem } from '../../../../interface/halloween';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GComponent } from '../../../engine/toolkit/component';
import { type Ghost, laneX, type Meeting, type Shooting, type Shot, type Step } from './shooting';
import { Flash, type Piece, Pieces } from './shootPieces';

type GhostPiece = Piece<Bound<typeof halloweenShootGoast>>;
type ShotPiece = Piece<Bound<typeof halloweenShootItem>>;

const EFFECT = 'tx_minigame_02';
const CAUGHT = 'animation2';
/** How a shield of each colour breaks. */
const BREAKS = ['', 'animation1', 'animation2', 'animation3', 'animation5', 'animation4', 'animation6'];

/** Shows a round: its ghosts and lights, where they are. */
export class ShootField {
  private readonly ghostPieces: Pieces<Bound<typeof halloweenShootGoast>>;
  private readonly shotPieces: Pieces<Bound<typeof halloweenShootItem>>;
  private readonly ghosts = new Map<Ghost, GhostPiece>();
  private readonly shots = new Map<Shot, ShotPiece>();

  constructor(field: GComponent) {
    this.ghostPieces = new Pieces(field, 'halloweenShootGoast', (ui) => [
      new Flash(ui.goastShow, EFFECT),
      new Flash(ui.shieldShow, 'tx_minigame_04'),
    ]);
    this.shotPieces = new Pieces(field, 'halloweenShootItem', (ui) => [new Flash(ui.aniShow, EFFECT)]);
  }

  /** Pieces for whoever is new, none for whoever has gone, and all in their places. */
  draw({ ghosts, shots }: Shooting): void {
    for (const ghost of ghosts) if (!this.ghosts.has(ghost)) this.addGhost(ghost);
    for (const shot of shots) if (!this.shots.has(shot)) this.addShot(shot);
    for (const [ghost, piece] of this.ghosts) {
      if (ghosts.has(ghost)) piece.ui.y = ghost.y;
      else this.leave(this.ghosts, ghost, this.ghostPieces);
    }
    for (const [shot, piece] of this.shots) {
      if (shots.has(shot)) piece.ui.y = shot.y;
      else this.leave(this.shots, shot, this.shotPieces);
    }
  }

  /** What has come of a frame. Whoever ends with an effect stays until it is over. */
  show({ meetings }: Step): void {
    for (const meeting of meetings) this.showMeeting(meeting);
  }

  dispose(): void {
    this.ghostPieces.dispose();
    this.shotPieces.dispose();
  }

  private showMeeting({ result, shot, ghost, shield }: Meeting): void {
    const light = this.shots.get(shot);
    const haunted = this.ghosts.get(ghost);
    if (result === 'bounced' && light) {
      this.shots.delete(shot);
      light.ui.status.selectedIndex = 0;
      light.flashes[0].play(undefined, () => this.shotPieces.give(light));
    }
    if (!haunted) return;
    if (result === 'opened') {
      haunted.ui.shield.selectedIndex = 0;
      haunted.flashes[1].play(BREAKS[shield]);
    } else if (result === 'caught') {
      this.ghosts.delete(ghost);
      haunted.ui.status.selectedIndex = 0;
      haunted.flashes[0].play(CAUGHT, () => this.ghostPieces.give(haunted));
    }
  }

  private addGhost(ghost: Ghost): void {
    const piece = this.ghostPieces.take(true);
    piece.ui.status.selectedIndex = ghost.color;
    piece.ui.shield.selectedIndex = ghost.shield;
    piece.ui.setXY(laneX(ghost.lane), ghost.y);
    this.ghosts.set(ghost, piece);
  }
  private addShot(shot: Shot): void {
    const piece = this.shotPieces.take(false);
    piece.ui.status.selectedIndex = shot.color;
    piece.ui.setXY(laneX(shot.lane), shot.y);
    this.shots.set(shot, piece);
  }
  private leave<T, UI extends GComponent>(pieces: Map<T, Piece<UI>>, one: T, pool: Pieces<UI>): void {
    const piece = pieces.get(one)!;
    pieces.delete(one);
    pool.give(piece);
  }
}
