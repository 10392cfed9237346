import type { guildFlowerShareSpeedView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { FixedItemId, VideoEnum } from '../../../../core/config/ids';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { reportVideo } from '../../../../core/platform/reports';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';

const VIDEO = { id: VideoEnum.guildBox, kind: '社团分享', name: '增加分享次数' };

/** Another portion out of the boxes of the others: for a video, and once those are watched for diamonds. */
export class GuildShareVideoMediator extends BaseRender<Bound<typeof guildFlowerShareSpeedView>> {
  override readonly isDaily = true;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const cost = { entityID: FixedItemId.Diamond, value: Config.guildOtherCfg.diamondCost };
    const hasVideo = Mgr.data.Main.Video.getLeftVideoCount(VIDEO.id) > 0;
    ui.videoBtn.visible = hasVideo;
    ui.btn_buy.visible = !hasVideo;
    ui.videoBtn.title.text = ` ${clientText(Words.freeByVideo)}`;
    ui.desLab.text = hasVideo
      ? clientText(Words.takeAgainByVideo)
      : clientText(Words.askTakeAgain, HtmlUtil.getCostItems([cost]));
    if (hasVideo) reportVideo('show', VIDEO);
    this.addClickEvent(ui.cancelBtn, this.closeMe);
    this.addClickEvent(ui.videoBtn, () => {
      this.closeMe();
      reportVideo('click', VIDEO);
      controllers.main.getRewardRequest(VIDEO.id);
    });
    this.addClickEvent(ui.btn_buy, () => {
      if (!Mgr.data.isEnough(cost, true)) return;
      this.closeMe();
      controllers.guild.addShareCount();
    });
  }
}
