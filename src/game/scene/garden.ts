import { Mgr } from '../../core/session/locator/mgr';

/** The records of the garden on the screen. */
export const gardenRecords = () => Mgr.data.Scene;

/** What holds the map still. */
export const mapState = {
  /** A story plays, or a building is being unlocked: the map takes no touches. */
  isStoryShowing: false,
  /** A decoration suit is being tried on. */
  isPreviewSuit: false,
};

/** A point of the stage. Touch events are such points too, which then go no further. */
export interface StagePoint {
  readonly stageX: number;
  readonly stageY: number;
  stopPropagation?(): void;
}
