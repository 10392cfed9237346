import type { GObject } from '../../../engine/toolkit/object';

// How other rooms see the main screen, and what a host adds to it.

/** The parts of the main screen, as other rooms move them. */
export interface MainView {
  changeLeft(): void;
  changeRight(): void;
  showColumns(): void;
  showButtons(): void;
  hideButtons(): void;
  showButtonsTop(): void;
  hideButtonsTop(): void;
  showButtonsNow(): void;
  hideButtonsNow(): void;
}

export interface VideoView {
  readonly disObj: GObject;
  clear(): void;
}

/** The behaviour of the main screen, as other rooms call it. */
export interface MainMediator {
  isTouchable: boolean;
  /** Records the screen on one host. */
  ttVideoView?: VideoView;
  showMask(): void;
  hideMask(): void;
  showBag(): void;
  hideBag(): void;
  updateFont(): void;
  checkRed(): void;
  updateTTRedpoint(): void;
  getMainIcon(id: number): { ui: GObject } | undefined;
  getUITarget(names: readonly string[]): GObject | null;
}

/** The reminders that one host of mini-games sends; elsewhere there are none. */
export interface Subscription {
  /** Offers the reminder of a kind: 1 water, 2 orders, 3 ripe flowers. */
  checkSubscript(kind: number): void;
}
