import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { GImage } from '../../../core/avatar/gImage';
import { ActAndFunType } from '../../../core/config/ids';
import { Avatar } from '../../../core/config/mapIds';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { Sprite } from '../../../engine/display/sprite';
import { getIconUrl } from '../../../widgets/render/itemIcons';
import { bob, IconOver, TASK_BUBBLE } from '../actors/attachments';
import { mapState } from '../garden';
import type { MapToftConfig } from '../map/mapToftConfig';
import { mapPicture } from '../units/mapPicture';
import { NpcRender } from './npcRender';

/** A bubble with a picture in it that calls the player. */
function ballWith(picture: Sprite): Sprite {
  const ball = new Sprite();
  ball.addChild(mapPicture(TASK_BUBBLE.name, TASK_BUBBLE.x, TASK_BUBBLE.y).displayObject, picture);
  return ball;
}

/** The breeding house shows the flower that is ready. */
export class CulBuildActor extends NpcRender {
  private readonly flower = GImage.create();
  private ball: Sprite | null = null;
  private isReady: boolean | undefined;

  constructor(toft: MapToftConfig) {
    super(toft);
    // The main screen tells how far the breeding is.
    Edispatch.me.dispatch(MainCmd.CULTIVATE_PLANT_UPDATE);
  }

  override updateIcon(isReady = false): void {
    if (isReady === this.isReady) return;
    this.isReady = isReady;
    if (!this.ball) {
      this.ball = ballWith(this.flower.pos(-30, -260).scaleTo(0.5)).pos(200, 0);
      this.news.addChild(this.ball);
      const steps = [[50, 300], [80, 300], [60, 200], [80, 200]] as const; // biome-ignore format: one line
      bob(this.ball, steps, 500);
    }
    this.ball.visible = isReady;
    if (isReady) this.flower.load(getIconUrl(Mgr.data.Main.Cultivate.flowerId, false));
  }

  override dispose(): void {
    TweenUtil.clearTarget(this.ball);
    super.dispose();
  }
}

/** Studies flowers, and shows which one is wanted. */
export class ResearchActor extends NpcRender {
  private readonly bubble = new IconOver(this.news);
  private readonly icon = new IconOver(this.news);
  private readonly target = GImage.create();

  override renderTile(): void {
    super.renderTile();
    this.updateIcon();
  }

  override updateIcon(): void {
    const { Technology } = Mgr.data.Main;
    this.visible = mapState.isStoryShowing || Mgr.way.checkOpen(ActAndFunType.Technology);
    const isMet = Mgr.actor.known.isUnlock(Avatar.Researcher);
    const isShown = this.visible && !mapState.isStoryShowing && (!isMet || Technology.canShow);
    this.bubble.clear();
    this.icon.clear();
    this.target.removeSelf();
    if (!isShown) return;
    this.bubble.show(TASK_BUBBLE.name, TASK_BUBBLE.x, TASK_BUBBLE.y);
    if (!isMet) {
      this.icon.show('unlock_icon', -15, -255);
      return;
    }
    this.target.load(getIconUrl(Technology.targetId, false));
    this.news.addChild(this.target.pos(-30, -260).scaleTo(0.5));
  }
}

/** The well gives water a few times a day. */
export class WaterActor extends NpcRender {
  private ball: Sprite | null = null;
  private loops: BaseAnimation[] = [];
  /** A pause ends, or the day, while nobody looks. */
  private readonly timer = TimeMgr.me.addSecond(this.updateIcon, this);

  /** Only its effects are drawn. */
  protected override drawNpc(): void {
    for (const [name, x, y] of [
      ['building16', 5, 23],
      ['tx_cj_001', 230, -150],
    ] as const) {
      const effect = BaseAnimation.create('skel').pos(x, y);
      effect.play('animation', -1);
      effect.load(name);
      this.addChildAt(effect, this.numChildren - 1);
      this.loops.push(effect);
    }
    this.updateIcon();
  }

  override updateIcon(): void {
    const isReady = Mgr.data.CommonActivity.DailyWater.isReady(serverTime());
    const isShown = isReady && Mgr.way.checkOpen(ActAndFunType.Daily_Water);
    if (isShown === !!this.ball?.visible) return;
    if (isShown && !this.ball) {
      const drop = mapPicture('img_water', -36, -260, 'common');
      drop.setScale(0.7, 0.7);
      this.ball = ballWith(drop.displayObject);
      this.news.addChild(this.ball);
    }
    if (!this.ball) return;
    this.ball.visible = isShown;
    if (isShown)
      bob(this.ball, [
        [-60, 1000],
        [-20, 1000],
      ]);
    else TweenUtil.clearTarget(this.ball);
  }

  override dispose(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    for (const effect of this.loops) effect.recover();
    this.loops = [];
    TweenUtil.clearTarget(this.ball);
    super.dispose();
  }
}

/** The house of cards shows the flower of the draw that runs now. */
export class CardBuildActor extends NpcRender {
  private flower: BaseAnimation | null = null;

  override renderTile(): void {
    super.renderTile();
    this.updateShow();
  }

  override updateShow(): void {
    this.flower?.recover();
    this.flower = null;
    const show = Mgr.cfg.getFlowerShow();
    const flower = show && Mgr.cfg.row('Flower', show.d_flower);
    if (!show || !flower) return;
    this.flower = BaseAnimation.create('skel').pos(show.flowerX, show.flowerY);
    this.flower.scaleTo(show.scaleX, show.scaleY);
    this.flower.play('animation', -1);
    this.flower.load(flower.module, 'flower');
    this.addChild(this.flower);
  }
}

/** The wish tree tells whether its tasks are done. */
export class TreeActor extends NpcRender {
  private readonly mark = new IconOver(this.news);

  override renderTile(): void {
    super.renderTile();
    this.updateIcon();
  }

  override updateIcon(): void {
    const { isComplete, isTaskComplete } = Mgr.data.Main.Tree;
    if (isComplete || !Mgr.way.checkOpen(ActAndFunType.Tree)) this.mark.clear();
    else this.mark.show(isTaskComplete ? 'task_yes' : 'task_no', -20, -270);
  }

  override dispose(): void {
    this.mark.clear();
    super.dispose();
  }
}
