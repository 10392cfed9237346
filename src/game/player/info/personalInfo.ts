import type { personalInfoView } from '../../../../interface/personalinfo';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { SystemUtil } from '../../../core/session/records/systemUtil';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { follow } from '../../../widgets/follow';
import { renderPbAndSlider, renderSaveLab } from '../../../widgets/render/fit';
import { updateBtn } from '../../../widgets/render/itemIcons';
import { Tabs } from '../../../widgets/tabs';
import { vipWords } from '../../commerce/vip/vipTime';
import { FlowerHall } from './flowerHall';
import { functionButtons, type ProfileButton } from './functionButtons';
import { HeadChoice, HeadList } from './headChoice';
import { takeHostProfile } from './hostProfile';

/** Here players have names and heads of their own; elsewhere those of the host. */
const OWN_NAMES: readonly string[] = [PlatformEnum.PF_IOS, PlatformEnum.PF_MAVO, PlatformEnum.PF_VONQ];
const NAME_WIDTH = 180;
/** The tab with the player's flowers. */
const HALL = 1;
const BUTTON_SOUND = 'Sound_Common_01';

/** The player's own page. */
export class PersonalInfoMediator extends BaseRender<Bound<typeof personalInfoView>> {
  /** It counts today's rabbits. */
  override readonly isDaily = true;
  private heads!: HeadChoice;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.heads = new HeadChoice(this);
    const hall = new FlowerHall(this);
    const pages = [
      () => this.heads.show(HeadList.frames),
      () => this.heads.hideHint(),
      () => this.heads.show(HeadList.heads),
    ];
    const tabs = new Tabs(this, [ui.tab_1, ui.tab_2, ui.tab_3], (page) => {
      ui.flowerBox.visible = page === HALL;
      ui.list.visible = page !== HALL;
      pages[page]();
    });
    this.addClickEvent(ui.btn_copy, () => SystemUtil.copyClipBoard(String(Mgr.data.User.userId)));
    this.addClickEvent(ui.btn_refresh, takeHostProfile, true, this, [], BUTTON_SOUND);
    const rename = () => Mgr.module.openModule(ModuleId.RenameModule);
    this.addClickEvent(ui.btn_rename, rename, true, this, [], BUTTON_SOUND);
    const hasOwnName = OWN_NAMES.includes(PlatformConfig.platform);
    ui.btn_rename.visible = ui.tab_3.visible = hasOwnName;
    ui.btn_refresh.visible = !hasOwnName;

    this.explainIcons();
    this.showProgress();
    this.listen(MainCmd.AMOUNT_UPDATE, this.showProgress);
    follow(this, vipWords, (words) => (ui.vipLab.text = words));
    this.showButtons();
    tabs.select(0);
    this.updateInfo();
    this.listen(MainCmd.UPDATE_USER_INFO, this.updateInfo);
    this.listen(MainCmd.PERSONAL_FLOWER_INFO, () => hall.show());
    this.listen(MainCmd.PERSONAL_FLOWER_UPDATE, () => hall.update());
    // What the guild is called now, and what stands in the hall.
    if (Mgr.way.getFunData(ActAndFunType.Guild) && Mgr.data.User.isJoinGuild) {
      controllers.guild.getInfo?.();
    }
    controllers.main.getFlowerInfo();
  }

  override sleep(): void {
    controllers.main.isUpdateWechat = false;
    super.sleep();
  }

  private explainIcons(): void {
    const { icon1, icon2, icon3, icon4, icon5 } = this.ui;
    const texts = [Words.level, Words.playerNumber, '', Words.prosperity, 'funName_40'].map((key) => clientText(key));
    texts[2] = Mgr.cfg.getItemName(FixedItemId.Exp);
    for (const [i, icon] of [icon1, icon2, icon3, icon4, icon5].entries()) {
      this.addHint(icon, texts[i]);
    }
  }

  private showProgress(): void {
    const { ui } = this;
    const { User } = Mgr.data;
    ui.idLab.text = `ID: ${User.userId}`;
    ui.levelLab.text = String(User.level);
    ui.frLab.text = `${clientText(Words.prosperityLevel, Mgr.cfg.getBonanzaLevel(User.dressPoint))} (${User.dressPoint})`;
    ui.rabbitLab.text = clientText(Words.rabbitsCaught, User.rabbitCount);

    const start = Mgr.cfg.row('UserLevel', User.level)?.exp ?? 0;
    const next = Mgr.cfg.row('UserLevel', User.level + 1);
    const gained = User.exp - start;
    const span = next && next.exp - start;
    ui.expLab.text = span ? `${gained}/${span}` : String(gained);
    renderPbAndSlider(ui.expPb, span ? (gained / span) * 100 : 100, true);
  }

  private showButtons(): void {
    this.list(this.ui.btn_list, (cell: any, button: ProfileButton) => {
      const row = Mgr.cfg.row('FunBtn', button.row);
      if (row) updateBtn(this.textureMgr, row, cell.iconLoader, cell.nameLoader);
      this.addClickEvent(cell, button.tap);
    }).render(functionButtons());
  }

  private updateInfo(): void {
    const { ui } = this;
    const { User, Guild } = Mgr.data;
    const guild = User.isJoinGuild ? Guild.info.name : '';
    this.removeTip(ui.guildRect);
    if (guild) this.addHint(ui.guildRect, guild);
    this.removeTip(ui.nameRect);
    this.addHint(ui.nameRect, User.userName);
    renderSaveLab(ui.guildLab, User.isJoinGuild ? guild : clientText(Words.noGuildYet), NAME_WIDTH);
    renderSaveLab(ui.nameLab, User.userName, NAME_WIDTH);
    this.heads.reset();
  }
}
