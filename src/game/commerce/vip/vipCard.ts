import type { vipShowItem, vipView } from '../../../../interface/main';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting, settingItems, settingText } from '../../../core/session/records/setting';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { follow } from '../../../widgets/follow';
import { recordList } from '../../../widgets/records';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderRechargeBtn } from '../../../widgets/render/prices';
import { rewardCount } from '../../../widgets/rewards';
import { RightsCard } from '../purchase/goods';
import { purchaseGood } from '../purchases';
import { vipWords } from './vipTime';

/** What VIPs have, how long the player still is one, and the card that makes him one. */
export class VIPMediator extends BaseRender<Bound<typeof vipView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const card = Mgr.cfg.row('PaymentGood', RightsCard.vip);
    textureMgr.addPanelBg(ui.bgLoader, 'bg_vip.png');
    textureMgr.addGLoader(ui.dayLoader, Paths.getWordImg('img_vipday'));
    recordList<string, Bound<typeof vipShowItem>>(this, ui.list, (words) => words).render(
      [...Mgr.cfg.rows('VipDes')]
        .sort((a, b) => a.desId - b.desId)
        .map(({ desId, des }) => `${desId}.${clientText(des)}`),
    );
    ui.waterLab.text = settingText('VipWaterLimit');
    ui.expLab.text = `${setting('VipExp')}%`;
    const days = card ? rewardCount(card.rewardItems[0]) : 0;
    for (const { id, count } of settingItems('VipReward')) {
      renderLoader(textureMgr, ui.rewardIcon, id, false);
      ui.rewardLab.text = `${count}x${days}${clientText(Words.days)}`;
    }
    follow(this, vipWords, (words) => (ui.timeLab.text = words));
    if (!card) return;
    renderRechargeBtn(ui.btn_buy, card.rechargeId);
    this.addClickEvent(ui.btn_buy.btnTab, () => {
      purchaseGood(card);
      this.closeMe();
    });
  }
}
