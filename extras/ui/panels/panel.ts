import type { Sprite } from '../../../src/engine/display/sprite';

/** What can lie on the stack of panels. */
export interface IPanel {
  getContent(): Sprite | null;
  /** It has come to the top. */
  active(): void;
  /** Another panel has come above it. */
  deactive(): void;
  dispose(): void;
  hasDisposed(): boolean;
  /** Whether it goes when all are closed; without an answer it does. */
  _externCheckNeedClose?(code: number): boolean;
  /** A panel that fills the screen stays where it is when the window changes. */
  fullScreenPanel?(): boolean;
}
