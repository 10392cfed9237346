import type { mailInfoView, mailRewardItem } from '../../../../interface/mail';
import { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { MailInfo } from '../../../core/net/messages';
import { sdkImpl } from '../../../core/platform/bridge/sdkBridge';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { times } from '../../../widgets/rewards';
import { nextStep, Step, stepWords } from './button';
import { TAKEN } from './mailData';
import { senderOf, titleOf, wordsOf } from './words';

const CODES = 'flower/quorbel_wx/qrcode/';
/** The height of the sheet with its shadow. */
const PAPER = { short: 520, long: 780 };
const Reward = { toClaim: 0, taken: 1 } as const;

/** One letter with all that is in it. */
export class MailInfoMediator extends BaseRender<Bound<typeof mailInfoView>, string> {
  private items!: ItemListRender<ItemInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.items = this.list(ui.items, this.drawItem);
    this.addClickEvent(ui.btn_sure, this.goOn);
    this.addClickEvent(ui.noticeClick, () => sdkImpl()?.previewVipService?.(this.mail?.qrcode ?? ''));
    this.listen(MainCmd.MAIL_UPDATE, this.update);
    this.update();
  }

  private get mail(): MailInfo | undefined {
    return Mgr.data.Main.Mail.getMail(this.openData);
  }

  private stepOf({ rewardItems, link, status, isJumpLink }: MailInfo): Step {
    const hasItems = ItemInfo.createItemsM(rewardItems).length > 0;
    return nextStep({ hasItems, hasLink: link !== '', isClaimed: status === TAKEN, isFollowed: isJumpLink === 1 });
  }

  private update(): void {
    const { ui, mail } = this;
    if (!mail) {
      // The list that came last doesn't have it any more.
      this.closeMe();
      return;
    }
    const rewards = ItemInfo.createItemsM(mail.rewardItems);
    ui.titleLab.text = titleOf(mail);
    ui.nameLab.text = senderOf(mail);
    ui.des.desLab.text = wordsOf(mail);
    ui.dateLab.text = TimeUtil.format(new Date(mail.time), '{0}-{1}-{2}');
    ui.fjLab.visible = rewards.length > 0;
    ui.btn_sure.text = clientText(stepWords[this.stepOf(mail)]);
    this.items.render(rewards);
    const hasCode = this.showCode(mail.qrcode);
    ui.paper.height = rewards.length > 0 || hasCode ? PAPER.short : PAPER.long;
  }

  private drawItem(cell: Bound<typeof mailRewardItem>, { id, count }: ItemInfo): void {
    renderLoader(this.textureMgr, cell.iconImg, id, false);
    renderQuality(this.textureMgr, cell.bgImg, id);
    cell.countLab.text = times(count);
    cell.status.selectedIndex = this.mail?.status ? Reward.taken : Reward.toClaim;
  }

  /** Only one host shows the code of a service. */
  private showCode(code: string): boolean {
    const { codeLoader, noticeClick } = this.ui;
    const hasCode = PlatformConfig.platform === PlatformEnum.PF_WX && code !== '';
    codeLoader.visible = noticeClick.visible = hasCode;
    if (hasCode) this.textureMgr.addGLoader(codeLoader, `${PlatformConfig.resRoot}${CODES}${code}.jpg`);
    return hasCode;
  }

  private goOn(): void {
    const { mail } = this;
    if (!mail) return;
    const step = this.stepOf(mail);
    if (step === Step.follow) controllers.main.goMail(mail.mailId);
    else if (step === Step.followAgain) Mgr.plat.platform.gotoPage(mail.link);
    else {
      if (step !== Step.close) controllers.main.readMail([mail.mailId]);
      this.closeMe();
    }
  }
}
