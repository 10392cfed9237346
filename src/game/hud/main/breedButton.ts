import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { MapUnit } from '../../../core/config/mapIds';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { ICONS, renderLoaderByAtlas } from '../../../widgets/render/itemIcons';
import type { UI_main } from './ui';

/** Shows the flower in breeding: how long it takes, and that it is ready. */
export class BreedButton {
  private readonly effect = BaseAnimation.create('skel');
  private timer = 0;

  constructor(private readonly ui: UI_main['buttom']['btn_cul']) {
    renderLoaderByAtlas(ui.iconImg, ICONS, 'icon_py');
    ui.redPoint.visible = false;
    ui.show.setXY(52, 48);
    ui.show.displayObject.addChild(this.effect);
    this.effect.play('animation', -1);
    this.effect.load('icongx', 'effect');
  }

  update(): void {
    this.stop();
    const { flowerId } = Mgr.data.Main.Cultivate;
    this.ui.visible = flowerId > 0;
    if (flowerId > 0) {
      this.timer = TimeMgr.me.addSecond(this.onCulTimeUpdate, this);
      this.onCulTimeUpdate();
    } else this.markBuilding(false);
  }

  dispose(): void {
    this.stop();
    this.effect.recover();
  }

  private stop(): void {
    TimeMgr.me.removeFromSecond(this.timer);
    TweenUtil.clearTarget(this.ui.iconImg);
    this.ui.iconImg.rotation = 0;
  }

  private onCulTimeUpdate(): void {
    const left = Mgr.data.Main.Cultivate.time - serverTime();
    const isReady = left <= 0;
    this.ui.show.visible = isReady;
    this.markBuilding(isReady);
    this.ui.timeBox.txt_time.text = isReady ? clientText(Words.breedingDone) : TimeUtil.secondsToHMS(left / 1000);
    if (!isReady) return;
    TimeMgr.me.removeFromSecond(this.timer);
    TweenUtil.get(this.ui.iconImg, { loop: true })
      .wait(500)
      .to({ rotation: -30 }, 300)
      .to({ rotation: 0 }, 300)
      .to({ rotation: -20 }, 200)
      .to({ rotation: 0 }, 200);
  }

  private markBuilding(isReady: boolean): void {
    Mgr.sceneView.getNpc(MapUnit.Breeder)?.updateIcon(isReady);
  }
}
