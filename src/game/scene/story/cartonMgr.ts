import { ascending } from '../../../core/config/tableStore';
import type { Cfg } from '../../../core/config/tables';
import { MapLayerBaseType, MapTileSize } from '../../../core/framework/map/mapConstants';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { CartonActor } from '../actors/cartonActor';
import { mapState } from '../garden';
import { hideSceneUI } from '../input/mapPopups';
import { CartonView } from './cartonView';

type Step = Cfg<'Carton'>;

/** Steps that the map takes; the view shows all others. */
const OnMap = { camera: 3, actor: 4, walk: 7 } as const;

/** Plays a story on the map, step by step. */
export class CartonMgr {
  private steps: Step[] = [];
  private index = 0;
  private timer = 0;
  private needToReward = false;
  /** The characters of the story, by the steps that brought them. */
  private readonly actors = new Map<number, CartonActor>();
  private view: CartonView | null = null;
  private isPlaying = false;

  static get me(): CartonMgr {
    return SingletonUtil.getSingleton(CartonMgr);
  }

  /** A story that a task asks for ends with the task's reward. */
  runCarton(group: number, needToReward = false): void {
    this.steps = Mgr.cfg.rowsBy('Carton', 'group', group).toSorted(ascending('step'));
    if (this.steps.length === 0) return;
    if (!this.view) {
      this.view = new CartonView();
      this.view.onContinue = () => this.onContinueClick();
      this.view.onSkip = () => this.onSkipClick();
    }
    this.isPlaying = true;
    mapState.isStoryShowing = true;
    Mgr.sceneView.refreshUnits();
    Mgr.startModule.mainView?.hideButtonsNow();
    hideSceneUI();
    Edispatch.me.dispatch(MainCmd.BALLOON_UPDATE);
    Mgr.actor.hideNpc();
    this.needToReward = needToReward;
    this.index = 0;
    this.run();
  }

  onContinueClick(): void {
    if (this.isPlaying) this.goOn(1);
  }

  onSkipClick(): void {
    if (this.isPlaying) this.goOn(this.steps.length);
  }

  private goOn(by: number): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.index += by;
    this.run();
  }

  private run(): void {
    const step = this.steps[this.index];
    if (!step) {
      this.end();
      return;
    }
    if (step.clearActor === 1) this.clearActors();
    if (step.clearEffect === 1) this.view!.hideView();
    this.play(step);
    this.view!.skipVisible = step.showSkip === 1;
    if (step.runNextNow === 1) this.goOn(1);
    else if (step.time) {
      TimeMgr.me.clearTimeOut(this.timer);
      this.timer = TimeMgr.me.setTimeOut(() => this.goOn(1), this, step.time);
    }
  }

  private play(step: Step): void {
    if (step.type === OnMap.camera) Mgr.scene.moveToMapPos(step.mapX, step.mapY, step.moveTime);
    else if (step.type === OnMap.actor) this.addActor(step);
    else if (step.type === OnMap.walk) {
      const actor = this.actors.get(whole(step.dialog));
      actor?.setCfg(step);
      actor?.moveTo(step.endX, step.endY);
    } else {
      this.view!.showView();
      this.view!.updateCarton(step);
    }
  }

  private addActor(step: Step): void {
    const actor = CartonActor.create();
    actor.init();
    actor.onArrived = () => this.onContinueClick();
    actor.avatarId = step.role;
    actor.setMapLayer(MapLayerBaseType.UNIT);
    actor.setUnitId(`story_${step.step}`);
    actor.updateRoads([step.mapX, step.mapY]);
    actor.setCfg(step);
    Mgr.scene.addElement(actor);
    // As high as whoever has walked there.
    actor.y += MapTileSize.TILE_HEIGHT / 2;
    this.actors.set(step.step, actor);
    if (step.endX !== step.mapX || step.endY !== step.mapY) actor.moveTo(step.endX, step.endY);
    else actor.stopMove();
  }

  private end(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    this.isPlaying = false;
    mapState.isStoryShowing = false;
    Mgr.startModule.mainView?.showButtonsNow();
    Edispatch.me.dispatch(MainCmd.BALLOON_UPDATE);
    Mgr.actor.showNpc();
    this.view!.hideView();
    Mgr.sceneView.refreshUnits();
    this.clearActors();
    const { needToReward } = this;
    this.needToReward = false;
    if (!needToReward) Mgr.module.openNext(ModuleId.CartonReModule);
    else if (Mgr.task.mainCfg) {
      controllers.main.getMainTaskReward(Mgr.task.mainCfg.taskId);
    }
    // First screens that haven't been opened yet have waited, and go on by themselves.
    if (Mgr.startModule.isOpenComplete) Mgr.startModule.checkNext();
  }

  private clearActors(): void {
    for (const actor of this.actors.values()) {
      Mgr.scene.removeElement(MapLayerBaseType.UNIT, actor.getUnitId());
      actor.recover();
    }
    this.actors.clear();
  }
}
