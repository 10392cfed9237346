import type { secondDayView } from '../../../../interface/sevenday';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { IDUtil } from '../../../core/session/records/idUtil';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { rewardId } from '../../../widgets/rewards';
import { Page } from './sevenDay';
import { SECOND_DAY } from './sevenDayData';

/** A flower waits for the player who comes back tomorrow. */
export class SecondDayMediator extends BaseRender<Bound<typeof secondDayView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    textureMgr.addPanelBg(ui.bgLoader, 'sd_bg.png');
    textureMgr.addPanelBg(ui.vaseLoader, 'vase.png');
    textureMgr.addPanelBg(ui.flowerLoader, 'flower.png');
    const card = Mgr.cfg.row('SevenLogin', SECOND_DAY)?.rewardItems[0];
    const flowerId = card ? IDUtil.cardToFlower(rewardId(card)) : 0;
    ui.titleLab.text = Mgr.cfg.getItemName(flowerId);
    ui.desLab.text = clientText(Mgr.cfg.row('Flower', flowerId)?.meaning ?? '');
    this.addClickEvent(ui.btn_get, this.take);
    this.listen(CommonActivityCmd.SEVEN_DAY_UPDATE, this.closeMe);
    this.draw();
  }

  private get isThere(): boolean {
    return Mgr.data.CommonActivity.SevenDay.day >= SECOND_DAY;
  }

  private draw(): void {
    const { ui, isThere } = this;
    ui.timeLab.visible = !isThere;
    ui.btn_get.grayed = !isThere;
    if (isThere) return;
    const words = (seconds: number) => clientText(Words.ripeIn, TimeUtil.secondsToHMS(seconds));
    countDown(this, ui.timeLab, TimeUtil.dayZeroTime(0), words, () => this.draw());
  }

  private take(): void {
    if (!this.isThere || !Mgr.data.CommonActivity.SevenDay.showSecond) return;
    Mgr.module.openModule(ModuleId.SevenDayModule, Page.days);
    this.closeMe();
  }
}
