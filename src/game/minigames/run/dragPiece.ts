import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { stage } from '../../../engine/display/stage';
import { Touch, type TouchEvent, type TouchKind } from '../../../engine/display/touch';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { newPicture } from './flying';

export interface Point {
  x: number;
  y: number;
}
/** What the finger takes along. */
export interface Held {
  readonly url: string;
  readonly size: number;
  /** Let go at a point of the screen. */
  drop(at: Point): void;
}

/**
 * Lets pieces be dragged over a screen. `take` tells what lies under the finger; the picture follows it wherever it goes.
 * Points count as the screen does.
 */
export function dragPieces(screen: BaseRender, take: (at: Point) => Held | undefined): void {
  const ui: GComponent = screen.ui;
  let held: { piece: Held; picture: GLoader } | undefined;
  const move = (x: number, y: number): Point => {
    const at = ui.globalToLocal(x, y);
    held?.picture.setXY(at.x, at.y);
    return at;
  };
  const stop = () => {
    stage.off('touch', follow);
    held?.picture.dispose();
    held = undefined;
  };
  const follow = (kind: TouchKind, x: number, y: number) => {
    const at = move(x, y);
    if (!held || kind === 'move' || kind === 'down') return;
    const { piece } = held;
    stop();
    piece.drop(at);
  };
  const press = ({ stageX, stageY }: TouchEvent) => {
    if (held) return;
    const piece = take(ui.globalToLocal(stageX, stageY));
    if (!piece) return;
    held = { piece, picture: newPicture(ui, piece.url, piece.size) };
    move(stageX, stageY);
    stage.on('touch', follow);
  };
  ui.on(Touch.DOWN, press);
  screen.onRelease(() => {
    stop();
    ui.off(Touch.DOWN, press);
  });
}

/** Whether a point of the screen lies on a part of it. */
export function isOn(ui: GComponent, part: GObject, { x, y }: Point): boolean {
  const stagePoint = ui.localToGlobal(x, y);
  const at = part.globalToLocal(stagePoint.x, stagePoint.y);
  return at.x >= 0 && at.y >= 0 && at.x < part.width && at.y < part.height;
}
