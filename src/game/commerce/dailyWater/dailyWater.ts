import type { waterDailyView } from '../../../../interface/floweract';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { rewardCount, times } from '../../../widgets/rewards';

/** The water that the well gives today. */
export class DailyWaterMediator extends BaseRender<Bound<typeof waterDailyView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [water] = Config.DailyWaterCfg.waterRewards;
    ui.countLab.text = water ? times(rewardCount(water)) : '';
    this.addClickEvent(ui.btn_get, this.take);
    this.showWith(CommonActivityCmd.DAILY_WATER_UPDATE, ui.btn_get);
    this.listen(CommonActivityCmd.DAILY_WATER_UPDATE, this.update);
    controllers.offers.getDailyWaterInfo();
  }

  private get well() {
    return Mgr.data.CommonActivity.DailyWater;
  }

  private update(): void {
    const { ui } = this;
    const { left, refilled } = this.well;
    const next = left > 0 ? refilled : TimeUtil.dayZeroTime(0);
    const isWaiting = next > serverTime();
    ui.txt_time.text = clientText(Words.claimsLeftToday, HtmlUtil.getHaveNumText(left, Config.DailyWaterCfg.num));
    ui.btn_get.grayed = isWaiting;
    ui.btn_get.text = clientText(left > 0 ? Words.claim : Words.claimed);
    ui.txt_tip.visible = isWaiting;
    if (!isWaiting) return;
    const words = (seconds: number) => clientText(Words.claimableIn, TimeUtil.secondsToHMS(seconds));
    countDown(this, ui.txt_tip, next, words, () => this.update());
  }

  private take(): void {
    if (this.well.left === 0) Msg.promptText(Words.claimed);
    else if (!this.well.isReady(serverTime())) Msg.promptText(Words.notTimeYet);
    else controllers.offers.getDailyWater();
  }
}
