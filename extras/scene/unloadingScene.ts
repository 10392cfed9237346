import { TimeMgr } from '../../src/core/framework/time/timeMgr';
import { SceneMgr } from '../../src/game/scene/sceneMgr';

/** A garden whose map can be taken down. */
export class UnloadingScene extends SceneMgr {
  unLoadMap(): void {
    this.onAllHandedOut();
    this.isLoading = false;
    this.camera.stopTweens();
    this.stop();
    this.follower = null;
    TimeMgr.me.removeEntity(this.culling);
    this.simulator?.dispose();
    this.simulator = null;
    this.container.removeChildren();
    this.paths.dispose();
    this.mapLoader.dispose();
  }

  dispose(): void {
    this.unLoadMap();
  }
}
