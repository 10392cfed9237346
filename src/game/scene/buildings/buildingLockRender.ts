import { BaseAnimation, UIAnimation } from '../../../core/avatar/baseAnimation';
import type { Cfg } from '../../../core/config/tables';
import { MapTileSize } from '../../../core/framework/map/mapConstants';
import { Mgr } from '../../../core/session/locator/mgr';
import type { GLoader } from '../../../engine/toolkit/loader';
import { mapState } from '../garden';
import { mapPicture } from '../units/mapPicture';
import { MapTileRender } from '../units/mapTileRender';
import type { BuildingLock } from '../units/unitKinds';

/** Covers a building that the player hasn't unlocked, and calls when he may. */
export class BuildingLockRender extends MapTileRender implements BuildingLock {
  isUnlocking = false;
  private row: Cfg<'Buildding'> | null = null;
  private lock: GLoader | null = null;
  private call: BaseAnimation | null = null;

  setCfg(row: Cfg<'Buildding'>): void {
    this.row = row;
    this.updateLockState();
  }

  getCfg(): Cfg<'Buildding'> | null {
    return this.row;
  }

  /** It has no picture of its own. */
  override renderTile(): void {
    this.updateArea();
    this.takeTouches();
    this.updateLockState();
  }

  updateLockState(): void {
    if (!this.row) return;
    const { Main } = Mgr.data;
    const isLocked = !Main.isBuildingUnlock(this.row.indexId);
    this.visible = Main.Home.isHome && !mapState.isStoryShowing && isLocked;
    if (isLocked) this.updateLockView();
    else this.clearLook();
  }

  updateLockView(): void {
    if (!Mgr.task.mainTask || !this.row) return;
    if (!Mgr.data.Main.canBuildingUnlock(this.row.indexId)) {
      if (this.lock) return;
      this.clearLook();
      this.lock = mapPicture('buildingLock', -73, -73);
      this.addChild(this.lock.displayObject);
    } else if (!this.call) {
      this.clearLook();
      this.call = BaseAnimation.create('skel').pos(0, -MapTileSize.TILE_HEIGHT / 2);
      this.call.play('animation', -1);
      this.call.load('jianzhudaiji');
      this.addChildAt(this.call, 0);
    }
  }

  /**
   * The map rests while the building opens; then its screen does. Where a story has begun meanwhile, or a visit, it is just
   * open.
   */
  playUnlock(moduleId: number): void {
    this.clearLook();
    if (!this.visible) return;
    this.touchEnabled = false;
    mapState.isStoryShowing = true;
    const player = UIAnimation.create('skel').pos(MapTileSize.TILE_WIDTH / 2, -MapTileSize.TILE_HEIGHT);
    player.play('animation', 1, () => {
      mapState.isStoryShowing = false;
      this.visible = false;
      this.isUnlocking = false;
      this.touchEnabled = true;
      // Some may have been drawn anew meanwhile.
      Mgr.sceneView.refreshUnits();
      if (moduleId && Mgr.data.Main.Home.isHome) Mgr.module.openModule(moduleId);
    });
    player.load('jiesuo2');
    this.addChild(player);
  }

  private clearLook(): void {
    this.lock?.dispose();
    this.lock = null;
    this.call?.recover();
    this.call = null;
  }

  override dispose(): void {
    this.clearLook();
    super.dispose();
  }
}
