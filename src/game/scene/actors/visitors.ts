import { Mgr } from '../../../core/session/locator/mgr';
import { SpeechCloud } from './attachments';
import { SceneActor } from './sceneActor';

/** Strolls through the garden once; then another one comes. */
export class PatrolActor extends SceneActor {
  protected override onMoveComplete(): void {
    if (this.hasNode) {
      this.moveNextNode();
      return;
    }
    this.recover();
    Mgr.actor.arrivals.createActor();
  }
}

/** Leads to the dragon-boat event. */
export class LoongnActor extends SceneActor {
  protected override onMoveComplete(): void {
    this.loopRoute();
  }
}

/** Takes flowers in exchange for others. */
export class CollectActor extends SceneActor {
  private readonly cloud = new SpeechCloud(this, () => this.orderInfo.npcId);

  override updateAvatar(): void {
    super.updateAvatar();
    this.updateUnlock();
  }

  /** Still to be introduced. */
  private get isNew(): boolean {
    return Mgr.actor.known.isShowingUnlock(this.avatarId);
  }

  override updateUnlock(): void {
    this.updateHeadIcon(this.isNew ? 'acceptTask' : undefined);
    this.updateStateIcon(this.isNew ? 'unlock_icon' : undefined);
  }

  protected override onMoveComplete(): void {
    this.loopRoute();
    if (!this.isNew) this.cloud.say((keys) => keys[0]);
  }

  override clear(): void {
    this.cloud.dispose();
    super.clear();
  }
}
