import type { farmFightFreshView } from '../../../../interface/farmfight';
import { Config } from '../../../core/config/constants';
import { VideoEnum } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportVideo } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderCostBtn } from '../../../widgets/render/prices';
import { refreshPrice } from './rules';
import { askPlayer } from './tip';

const VIDEO = { id: VideoEnum.cartRefresh, kind: '花田之争', name: '花田刷新' };
const NOTHING_FREE = Words.cannotRefreshNow;

/** Gets the player other carts, for a video or for diamonds. */
export class FarmFightFreshMediator extends BaseRender<Bound<typeof farmFightFreshView>> {
  override readonly isDaily = true;

  override awake(): void {
    super.awake();
    const { ui, data, price } = this;
    ui.restLab.text = clientText(Words.videosLeftToday, Mgr.data.Main.Video.getLeftVideoCount(VIDEO.id));
    renderCostBtn(ui.btn_video, clientText(Words.refresh));
    renderLoader(this.textureMgr, ui.btn_cost.costIcon, Number(price.entityID));
    renderCostBtn(ui.btn_cost, `${price.value}${clientText(Words.refresh)}`);
    this.addClickEvent(ui.btn_video, this.watch, false);
    this.addClickEvent(ui.btn_cost, this.pay);
    const isWaiting = data.freshEndTime > serverTime();
    this.showWait(isWaiting);
    if (isWaiting) {
      countDown(this, ui.timeLab, data.freshEndTime, TimeUtil.secondsToHMS, () => this.showWait(false));
    }
    reportVideo('show', VIDEO);
  }

  private get data() {
    return Mgr.data.CommonActivity.FarmFighting;
  }

  private get price(): CfgItem {
    // The carts that are on their way have raised it already.
    const times = this.data.freshTimes + Busy.sent('C_FLOWER_WAR_REFRESH').length;
    const [entityID, value] = Object.entries(refreshPrice(Config.farmFightOtherCfg, times)).at(-1) ?? [];
    return { entityID: Number(entityID ?? 0), value: value ?? 0 };
  }

  private showWait(isWaiting: boolean): void {
    this.ui.btn_video.grayed = isWaiting;
    this.ui.timeLab.visible = isWaiting;
  }

  private watch(): void {
    if (this.data.freshEndTime > serverTime()) return;
    if (!this.data.canFresh) {
      Msg.promptText(NOTHING_FREE);
      return;
    }
    reportVideo('click', VIDEO);
    controllers.main.getRewardRequest(VIDEO.id);
    this.closeMe();
  }

  private pay(): void {
    const { price } = this;
    if (!this.data.canFresh) Msg.promptText(NOTHING_FREE);
    else if (Mgr.data.isEnough(price, false, true)) {
      const words = HtmlUtil.getColorText(price.value, TextColor.Red) + Mgr.cfg.getItemName(Number(price.entityID));
      askPlayer(clientText(Words.askReplaceCarts, words), () => {
        controllers.offers.freshFarmFight();
        this.closeMe();
      });
    }
  }
}
