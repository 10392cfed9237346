import { Mgr } from '../../core/session/locator/mgr';
import { ControllerMgr } from '../../core/ui/mvc/controllerMgr';

/** The records of the garden on the screen, and the requests about them. */
export const gardenRecords = () => Mgr.data.Scene;
export const gardenRequests = () => ControllerMgr.me.getController('SceneController');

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
