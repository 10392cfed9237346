import type { flowerSoldGold } from '../../../../interface/main';
import { UIAnimation } from '../../../core/avatar/baseAnimation';
import { serverTime, waitFor } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TabelInfo } from '../../../core/session/records/sceneRecords';
import { Ease } from '../../../engine/display/ease';
import { Point, Rectangle } from '../../../engine/display/geometry';
import { Timeline } from '../../../engine/display/tween';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { UIPackage } from '../../../engine/toolkit/package';
import { mapState } from '../../scene/garden';
import { DressRender } from '../../scene/units/dressRender';
import { mapPicture } from '../../scene/units/mapPicture';
import { TabelFlower } from '../../scene/units/tabelFlower';
import type { BedRender } from '../../scene/units/unitKinds';

const WIDTH = 80;
const Height = { empty: 80, selling: 130 } as const;
/** The bed shows that all is sold a little after it is. */
const CHECK_DELAY = 2000;
const BUBBLE = { x: -15, y: -105 };

/** A flower bed before the shop: closed, empty, with an arrangement on sale, or with the gold for it. */
export class TabelRender extends DressRender implements BedRender {
  tabelInfo: TabelInfo | null = null;
  private areaHeight: number = Height.empty;
  private flower: TabelFlower | null = null;
  private gold: Bound<typeof flowerSoldGold> | null = null;
  private bob: Timeline | null = null;
  private lock: GLoader | null = null;
  private pricing = 0;

  updateSellState(bed: TabelInfo): void {
    this.tabelInfo = bed;
    this.clearTweens();
    TimeMgr.me.clearCallLater(this.key);
    const { isHome } = Mgr.data.Main.Home;
    const isTaken = bed.itemId > 0 && isHome;
    const left = bed.harvestTime - serverTime();
    this.showFlower(isTaken && left >= 0 ? bed.itemId : 0);
    this.showGold(isTaken && left < 0);
    if (isTaken && left >= 0) {
      TimeMgr.me.addCallLater(this.key, this.checkSoldComplete, this, waitFor(left) + CHECK_DELAY);
    }
    this.areaHeight = isTaken ? Height.selling : Height.empty;
    Object.assign(this.getViewRect(), this.tapArea);
    this.showLock(bed.locked && isHome && !mapState.isStoryShowing);
  }

  checkSoldComplete(): void {
    const bed = this.tabelInfo;
    if (bed && bed.itemId > 0 && bed.harvestTime <= serverTime()) this.updateSellState(bed);
  }

  playUnlockEffect(bed: TabelInfo): void {
    this.showLock(false);
    this.playOnce('jiesuo', -20, () => {
      this.updateSellState(bed);
      this.pop();
    });
    SoundMgr.me.playEffect('Sound_Unlock_01');
  }

  playSoldEffect(bed: TabelInfo): void {
    this.playOnce('guang', -30, () => this.updateSellState(bed));
  }

  override isMouseIn(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal(new Point(stageX, stageY));
    return this.tapArea.contains(x, y);
  }

  override onTileLoadComplete(): void {
    super.onTileLoadComplete();
    Object.assign(this.getViewRect(), this.tapArea);
  }

  clearTweens(): void {
    this.bob?.destroy();
    this.bob = null;
    TimeMgr.me.removeFrame(this.turnLight, this);
    TimeMgr.me.removeFromSecond(this.pricing);
  }

  private get tapArea(): Rectangle {
    return new Rectangle(-WIDTH / 2, 10 - this.areaHeight, WIDTH, this.areaHeight);
  }

  /** Of its delayed check: no other delayed call has it. */
  private get key(): number {
    return Number(this.getUnitId());
  }

  private showFlower(recipeId: number): void {
    if (recipeId > 0) {
      this.flower ??= new TabelFlower().pos(0, -85);
      this.addChild(this.flower);
    } else this.flower?.removeSelf();
    this.flower?.updateIcon(recipeId);
  }

  private showGold(isShown: boolean): void {
    if (!isShown) {
      this.gold?.displayObject.removeSelf();
      return;
    }
    const gold = (this.gold ??= UIPackage.createObject('main', 'flowerSoldGold') as Bound<typeof flowerSoldGold>);
    gold.setXY(BUBBLE.x, BUBBLE.y);
    this.addChild(gold.displayObject);
    this.tellPrice();
    this.bob = new Timeline()
      .to(gold, { y: BUBBLE.y - 10 }, 1000, Ease.cubicOut)
      .to(gold, { y: BUBBLE.y }, 1000, Ease.cubicInOut);
    this.bob.play(true);
    TimeMgr.me.addFrame(this.turnLight, this);
    this.pricing = TimeMgr.me.addSecond(this.tellPrice, this);
  }

  /** Until the gold is taken, a video, decorations and stars may still make more of it. */
  private tellPrice(): void {
    const { itemId, num, harvestTime } = this.tabelInfo!;
    if (this.gold) this.gold.txt_count.text = String(Math.floor(Mgr.data.getIkePrice(itemId, num, harvestTime)));
  }

  private turnLight(): void {
    if (this.gold) this.gold.img_light.rotation += 1;
  }

  private showLock(isShown: boolean): void {
    if (isShown && !this.lock) {
      this.lock = mapPicture('tabelLock', -22, -95);
      this.lock.setPivot(0.5, 0.5);
      this.lock.setScale(0.7, 0.7);
      this.addChild(this.lock.displayObject);
    } else if (!isShown) {
      this.lock?.dispose();
      this.lock = null;
    }
  }

  private playOnce(name: string, y: number, done: () => void): void {
    const player = UIAnimation.create('skel');
    player.play('animation', 1, done);
    player.load(name);
    this.addChild(player.pos(0, y));
  }

  /** The bed jumps for joy, around its own middle. */
  private pop(): void {
    const { tileImage } = this;
    const { x, y, width, height, scaleX } = tileImage;
    const larger = 1.3;
    const by = (larger - scaleX) / 2;
    new Timeline()
      .to(tileImage, { scaleX: larger, scaleY: larger, x: x - by * width, y: y - by * height }, 200)
      .to(tileImage, { scaleX, scaleY: scaleX, x, y }, 500, Ease.bounceOut)
      .play();
  }
}
