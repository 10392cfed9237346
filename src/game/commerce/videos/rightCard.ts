import type { rightCard } from '../../../../interface/common';
import type { rightCardItem, rightCardView } from '../../../../interface/main/videos';
import { Config } from '../../../core/config/constants';
import { FixedGood } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { renderRechargeBtn, renderRightCard } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { purchaseFixed } from '../purchases';

const buyCard = () => purchaseFixed(FixedGood.RightCard, RechargePage.RIGHT_CARD);
const rowOfCard = () => Mgr.cfg.row('PaymentFixed', FixedGood.RightCard);

/** The card that spares videos is for sale, and the player has none. */
export const canBuyRightCard = (): boolean =>
  !!rowOfCard() && Mgr.plat.isOpenPay() && !Config.closeOne && !Mgr.data.Activity.isSpecialGet(FixedGood.RightCard);

/** Offers the card beside something that a video brings. It goes once it is bought. */
export function offerRightCard(screen: BaseRender, panel: Bound<typeof rightCard>): void {
  renderRightCard(panel, screen.textureMgr);
  panel.visible = canBuyRightCard();
  screen.addClickEvent(panel.btn.btnTab, buyCard, false);
  screen.listen(MainCmd.RIGHT_CARD_CLOSE, () => (panel.visible = false));
}

/** The card alone; for some time after it was offered first, more comes with it. */
export class RightCardMediator extends BaseRender<Bound<typeof rightCardView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const { rewardItems = [], rechargeId = 0 } = rowOfCard() ?? {};
    textureMgr.addPanelBg(ui.bgLoader, 'first_bg1.png');
    textureMgr.addGLoader(ui.wordLoader, Paths.getWordImg('bg_rc1'));
    textureMgr.addGLoader(ui.zkLoader, Paths.getWordImg('img_zk3'));
    ui.titleLab.text = clientText(Words.privilegeCard);
    this.list(ui.list, (cell: Bound<typeof rightCardItem>, reward: CfgItem) => showReward(this, cell, reward)).render(
      rewardItems,
    );
    renderRechargeBtn(ui.btn_buy, rechargeId);
    this.addClickEvent(ui.btn_buy.btnTab, buyCard, false);
    this.listen(MainCmd.RIGHT_CARD_CLOSE, () => this.closeMe());
    this.showExtra();
  }

  private showExtra(): void {
    const { ui } = this;
    const { extra } = ui;
    const { extraItems = [], extraTime = 0 } = rowOfCard() ?? {};
    const begun = Mgr.data.Main.Recharge.getPrivilegeTime(FixedGood.RightCard);
    extra.desLab.text = '优惠时间充值，额外获得以上奖励';
    showReward(this, { iconImg: extra.iconImg, countLab: extra.countLab }, extraItems[0]);
    const offer = (isOn: boolean) => {
      extra.visible = isOn;
      fitDialog(ui, extra, isOn ? extra.height : 0, 0);
    };
    offer(true);
    const end = begun ? begun + 1000 * extraTime : 0;
    countDown(this, extra.timeLab, end, TimeUtil.secondsToHMS, () => offer(false));
  }
}
