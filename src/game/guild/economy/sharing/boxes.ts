import type {
  guildFlowerShareItem,
  guildFlowerShareListItem,
  guildFlowerShareView,
} from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { VideoEnum } from '../../../../core/config/ids';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { TimeUtil } from '../../../../core/framework/time/timeUtil';
import type { SHARE } from '../../../../core/net/messages';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../../core/session/settings/names';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { GuildCmd, MainCmd } from '../../../../core/ui/notify/names';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showHead } from '../../../../widgets/heads';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { showReward } from '../../../../widgets/rewards';
import { BoxPage, boxPage, FREE_TAKES } from '../../rules/sharing';
import { HouseRender } from '../house';

type Box = Bound<typeof guildFlowerShareItem>;
type Member = [userId: number, boxes: Map<number, SHARE>];

const left = ({ onShelfCount, times }: SHARE): number => onShelfCount - times;
const inFlowers = (portions: number): number => portions * Config.guildOtherCfg.shareGetNum;

/** The player's own boxes, and those of the others from which he may take. */
export class GuildShareMediator extends HouseRender<Bound<typeof guildFlowerShareView>> {
  private members!: ItemListRender<Member>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.desLab2.text = clientText(Words.takeFromFlowerBoxes, Config.guildOtherCfg.shareGetNum);
    this.textureMgr.addPanelBg(ui.lineLoader, 'line_bg.png');
    this.members = this.list(ui.list, this.drawMember);
    this.addClickEvent(ui.btn_record, () => Mgr.module.openModule(ModuleId.GuildShareLogModule));
    this.addClickEvent(ui.btn_speed, this.addTime);
    if (Mgr.data.Guild.sharing.myShare.size === 0) {
      this.showWith(GuildCmd.GUILD_SHARE_UPDATE, ui.countLab, ui.box1, ui.box2, ui.box3, ui.box4);
    }
    this.listen(GuildCmd.GUILD_SHARE_UPDATE, this.update);
    this.update();
    // Nobody knows yet what the others have.
    ui.noBox.visible = false;
    controllers.guild.getShareInfo();
    Mgr.local.addTodayOpen(TodayOpenType.GUILD_SHARE);
    this.dispatch(MainCmd.REDPOINT_GUILD);
  }

  private update(): void {
    const { ui } = this;
    const { sharing } = Mgr.data.Guild;
    this.members.render([...sharing.flowerShareList].sort(([a], [b]) => a - b));
    ui.noBox.visible = sharing.flowerShareList.size === 0;
    for (const [i, box] of [ui.box1, ui.box2, ui.box3, ui.box4].entries()) this.drawBox(box, i + 1);
    const videosLeft = Mgr.data.Main.Video.getLeftVideoCount(VideoEnum.guildBox);
    const watched = (Mgr.cfg.row('Video', VideoEnum.guildBox)?.limit ?? 0) - videosLeft;
    const total = FREE_TAKES + sharing.shareAddTimes + watched;
    ui.countLab.text = clientText(Words.claimsLeft, `${sharing.shareGetTimes}/${total}`);
  }

  // The player's own boxes

  private drawBox(cell: Box, index: number): void {
    const { sharing, info } = Mgr.data.Guild;
    const row = Mgr.cfg.row('GuildShare', index);
    const box = sharing.myShare.get(index);
    const isUnlocked = sharing.isShareUnlock(index);
    const page = boxPage({
      isUnlocked,
      isReached: info.level >= (row?.unlockLv ?? 0),
      status: box?.status ?? 0,
      isToday: box !== undefined && TimeUtil.isTheSameDay(box.time),
    });
    cell.status.selectedIndex = page;
    if (page === BoxPage.openable) {
      showReward(this, { iconImg: cell.costIcon, countLab: cell.costLab }, row?.costItems[0], { count: String });
    }
    if (page === BoxPage.onShelf && box) {
      renderLoader(this.textureMgr, cell.iconImg, box.itemId, false);
      cell.countLab.text = HtmlUtil.getNumText(inFlowers(left(box)), inFlowers(box.onShelfCount));
    }
    // A box that has just been unlocked is known a moment later.
    const isKnown = !isUnlocked || box !== undefined;
    this.addClickEvent(cell, () => isKnown && this.tapBox(page, index), false);
  }

  private tapBox(page: BoxPage, index: number): void {
    if (page === BoxPage.locked) Msg.promptText(Words.opensAtGuildLevel, Mgr.cfg.row('GuildShare', index)?.unlockLv);
    else if (page === BoxPage.openable) this.unlock(index);
    else if (page === BoxPage.empty) Mgr.module.openModule(ModuleId.GuildShareSettingModule, index);
    else if (page === BoxPage.emptiedToday) Msg.promptText(Words.alreadySharedToday);
    else if (page === BoxPage.finishedToday) Msg.promptText(Words.notTimeYet);
    else if (page === BoxPage.reward) controllers.guild.getShareReward(index);
  }

  private unlock(index: number): void {
    if (!Mgr.data.Guild.may('share')) {
      Msg.promptText(Words.positionNotAllowed);
      return;
    }
    CoreFunction.alert({
      content: clientText(
        Words.askUnlockPlace,
        HtmlUtil.getCostItems(Mgr.cfg.row('GuildShare', index)?.costItems ?? []),
      ),
      okFunc: () => controllers.guild.unlockShare(index),
    });
  }

  // The boxes of the others

  private drawMember(cell: Bound<typeof guildFlowerShareListItem>, [userId, boxes]: Member): void {
    const user = Mgr.data.Main.getPlayer(userId);
    showHead(this, cell.head, user);
    cell.nameLab.text = user?.name ?? '';
    for (const [i, flower] of [cell.flower1, cell.flower2, cell.flower3, cell.flower4].entries()) {
      const box = Mgr.data.Guild.sharing.isShareUnlock(i + 1) ? boxes.get(i + 1) : undefined;
      flower.visible = box !== undefined;
      if (!box) continue;
      renderLoader(this.textureMgr, flower.flowerImg, box.itemId, false);
      flower.countLab.text = `${inFlowers(left(box))}/${inFlowers(box.onShelfCount)}`;
      flower.grayed = left(box) <= 0;
      this.addClickEvent(flower, () => this.take(userId, i + 1), false);
    }
  }

  private take(userId: number, index: number): void {
    const { sharing } = Mgr.data.Guild;
    const box = sharing.flowerShareList.get(userId)?.get(index);
    if (!box || left(box) <= 0) return;
    if (sharing.shareGetTimes <= 0) Msg.promptText(Words.noTurnsLeftToday);
    else controllers.guild.getShareFlower(userId, index);
  }

  private addTime(): void {
    const hasVideo = Mgr.data.Main.Video.getLeftVideoCount(VideoEnum.guildBox) > 0;
    const isSpent = Mgr.data.Guild.sharing.shareAddTimes >= Config.guildOtherCfg.diamondSpeedUpNum;
    if (!hasVideo && isSpent) Msg.promptText(Words.noExtraTurnsToday);
    else Mgr.module.openModule(ModuleId.GuildShareVideoModule);
  }
}
