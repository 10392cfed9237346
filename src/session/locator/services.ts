import type { GObject } from '../../toolkit/object';

// What features bring that aren't built yet, and how other rooms see the main screen.

/** The parts of the main screen, as other rooms move them. */
export interface MainView {
  changeLeft(): void;
  changeRight(): void;
  showColumns(): void;
  showButtons(): void;
  hideButtons(): void;
  ShowButtonsTop(): void;
  HideButtonsTop(): void;
  ShowButtonsNow(): void;
  HideButtonsNow(): void;
}

/** The behaviour of the main screen, as other rooms call it. */
export interface MainMediator {
  uitouceEnable: boolean;
  /** Records the screen on one host. */
  ttVideoView?: { clear(): void };
  ShowMask(): void;
  hideMask(): void;
  showBag(): void;
  hideBag(): void;
  updateFont(): void;
  checkRed(): void;
  updateTTRedpoint(): void;
  getMainIcon(id: number): { ui: GObject } | undefined;
  getUITarget(names: readonly string[]): GObject | null;
}

/** The reminders that one host of mini-games sends. */
export const subscription = {
  /** Offers the reminder of a kind; 1 is the water. */
  checkSubscript(_kind: number): void {},
};
