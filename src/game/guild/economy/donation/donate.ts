import type { guildDonateItem, guildDonateRewardItem, guildDonateView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { VideoEnum } from '../../../../core/config/ids';
import type { Cfg } from '../../../../core/config/tables';
import type { CfgItem } from '../../../../core/config/tables/cells';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { Msg } from '../../../../core/platform/prompt/msg';
import { reportVideo } from '../../../../core/platform/reports';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../../core/session/settings/names';
import { GuildCmd, MainCmd } from '../../../../core/ui/notify/names';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showCost } from '../../../../widgets/goods';
import { renderCostBtn } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';
import { currencyOf, DonationType } from '../../rules/donation';
import { HouseRender } from '../house';

type Donation = Cfg<'GuildDonate'>;
type Slot = Bound<typeof guildDonateRewardItem>;
type Rewards = Record<'desLab1' | 'desLab2', { text: string }> &
  Record<'bigReward1' | 'bigReward2' | 'myReward1' | 'myReward2', Slot>;

/** From one reward to the next. */
const SPACE = 146;
const VIDEO = { id: VideoEnum.guildGift, kind: '社团捐献', name: '视频捐献' };

/** Gold, diamonds or a video for the guild, some times a day. */
export class GuildDonateMediator extends HouseRender<Bound<typeof guildDonateView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_record, () => Mgr.module.openModule(ModuleId.GuildDonateRecordModule));
    const donations = Mgr.cfg.rows('GuildDonate');
    const list = this.list(ui.list, this.draw);
    list.render(donations.filter(({ type }) => type !== DonationType.video));
    this.showVideo(donations.find(({ type }) => type === DonationType.video));
    this.showCounts();
    const update = () => {
      this.showCounts();
      list.fresh();
    };
    for (const told of [GuildCmd.GUILD_DONATE_UPDATE, GuildCmd.GUILD_UPDATE]) this.listen(told, update);
    Mgr.local.addTodayOpen(TodayOpenType.GUILD_DONATE);
    this.dispatch(MainCmd.REDPOINT_GUILD);
    reportVideo('show', VIDEO);
  }

  private get left(): number {
    return Config.guildOtherCfg.donateNum - Mgr.data.Guild.donation.myDonateTimes;
  }

  private get videosLeft(): number {
    return Mgr.data.Main.Video.getLeftVideoCount(VIDEO.id);
  }

  private showCounts(): void {
    const { ui, left, videosLeft } = this;
    ui.countLab.text = clientText(Words.donationsLeftToday, HtmlUtil.getNumText(left, Config.guildOtherCfg.donateNum));
    const limit = Mgr.cfg.row('Video', VIDEO.id)?.limit ?? 0;
    ui.nameLab.text = clientText(Words.donateByVideo) + HtmlUtil.getNumText(videosLeft, limit);
    ui.btn_video.grayed = videosLeft <= 0;
  }

  private showVideo(donation: Donation | undefined): void {
    const { ui } = this;
    ui.video_box.visible = donation !== undefined;
    if (!donation) return;
    renderCostBtn(ui.btn_video, clientText(Words.watchVideo));
    this.showRewards(ui, donation);
    this.addClickEvent(ui.btn_video, () => {
      if (this.videosLeft <= 0) Msg.promptText(Words.noTurnsLeftToday);
      else if (donation.params) {
        reportVideo('click', VIDEO);
        controllers.main.getRewardRequest(Number(donation.params));
      }
    });
  }

  private draw(cell: Bound<typeof guildDonateItem>, donation: Donation): void {
    const cost = { entityID: currencyOf(donation.type), value: donation.num };
    cell.nameLab.text = clientText(Words.donateItem, Mgr.cfg.getItemName(cost.entityID));
    this.showRewards(cell, donation);
    showCost(this, cell.btn_cost, cost);
    cell.btn_cost.grayed = this.left <= 0;
    this.addClickEvent(cell.btn_cost, () => {
      if (this.left <= 0) Msg.promptText(Words.noTurnsLeftToday);
      else if (Mgr.data.isEnough(cost, false, true)) controllers.guild.donate(donation.indexId);
    });
  }

  private showRewards(slots: Rewards, { guildItems, rewardItems }: Donation): void {
    slots.desLab1.text = clientText(Words.guildReceives);
    slots.desLab2.text = clientText(Words.youReceive);
    const show = (slot: Slot, reward: CfgItem | undefined) => showReward(this, slot, reward, { count: String });
    // One alone stands in the middle of both places.
    slots.bigReward1.x = slots.bigReward2.x - (guildItems.length === 1 ? SPACE / 2 : SPACE);
    show(slots.bigReward1, guildItems[0]);
    show(slots.bigReward2, guildItems[1]);
    show(slots.myReward1, rewardItems[0]);
    slots.myReward2.visible = false;
  }
}
