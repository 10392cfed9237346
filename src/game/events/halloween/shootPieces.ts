import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import type { GComponent } from '../../../engine/toolkit/component';
import { UIPackage } from '../../../engine/toolkit/package';

/** An effect that plays again and again in one place, and is gone in between. */
export class Flash {
  private player: BaseAnimation | null = null;

  constructor(
    private readonly place: GComponent,
    private readonly name: string,
  ) {}

  play(action = 'animation', done?: () => void): void {
    if (!this.player) {
      this.player = this.place.addSprite(BaseAnimation.create('skel'));
      this.player.load(this.name, 'effect');
    }
    const { player } = this;
    player.visible = true;
    player.play(action, 1, () => {
      player.visible = false;
      done?.();
    });
  }

  dispose(): void {
    this.player?.recover();
    this.player = null;
  }
}

/** A ghost or a light on the field, with its effects. */
export interface Piece<UI extends GComponent> {
  readonly ui: UI;
  readonly flashes: readonly Flash[];
}

/** Pieces of one kind: those that have left the field come back as others. */
export class Pieces<UI extends GComponent> {
  private readonly made: Piece<UI>[] = [];
  private readonly free: Piece<UI>[] = [];

  constructor(
    private readonly field: GComponent,
    private readonly component: string,
    private readonly flashesOf: (ui: UI) => Flash[],
  ) {}

  /** Below all others, or above them. */
  take(isBelow: boolean): Piece<UI> {
    const piece = this.free.pop() ?? this.make();
    piece.ui.visible = true;
    this.field.addChildAt(piece.ui, isBelow ? 0 : this.field.numChildren);
    return piece;
  }

  give(piece: Piece<UI>): void {
    piece.ui.visible = false;
    this.field.removeChild(piece.ui);
    this.free.push(piece);
  }

  /** Also those whose last effect still plays. */
  dispose(): void {
    for (const { ui, flashes } of this.made) {
      for (const flash of flashes) flash.dispose();
      ui.dispose();
    }
  }

  private make(): Piece<UI> {
    const ui = UIPackage.createObject('halloween', this.component) as UI;
    const piece = { ui, flashes: this.flashesOf(ui) };
    this.made.push(piece);
    return piece;
  }
}
