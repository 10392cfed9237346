import type { sceneFlowerSold } from '../../../../interface/loginres';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TabelInfo } from '../../../core/session/records/sceneRecords';
import type { Bound } from '../../../engine/toolkit/bound';
import { ScenePopupMediator } from '../../scene/popups/scenePopupMediator';
import { onTap } from '../popups/clicks';
import { canTakeBack } from '../rules';

/** How long a bed still sells, and the button that takes the arrangements back. */
export class BedSoldView extends ScenePopupMediator<Bound<typeof sceneFlowerSold>, TabelInfo> {
  private tick = 0;

  constructor() {
    super('loginres', 'sceneFlowerSold');
  }

  override onCreated(): void {
    super.onCreated();
    onTap(this.view.btn_time, this.onUnsoldClick, this);
  }

  override showView(bed: TabelInfo): void {
    super.showView(bed);
    this.disObj.anchorOffsetX = 55;
    this.disObj.anchorOffsetY = 25;
    TweenUtil.pulse(this.disObj, 150);
    TimeMgr.me.removeFromSecond(this.tick);
    this.tick = TimeMgr.me.addSecond(this.onTimerRun, this);
    this.onTimerRun();
  }

  override hideView(): void {
    TimeMgr.me.removeFromSecond(this.tick);
    super.hideView();
  }

  private onTimerRun(): void {
    const bed = this._data!;
    const left = bed.harvestTime - serverTime();
    if (left >= 0) {
      this.view.txt_time.text = TimeUtil.secondsToHMS(left / 1000);
      return;
    }
    Mgr.sceneView.updateTabel(bed);
    this.hideView();
  }

  private onUnsoldClick(): void {
    const bed = this._data!;
    if (canTakeBack(bed, serverTime())) {
      controllers.main.flowerBedUnSell(bed.tabelId);
    } else Msg.promptText(Words.nothingSoldYet);
    this.hideView();
  }
}
