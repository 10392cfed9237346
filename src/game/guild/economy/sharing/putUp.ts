import type { guildFlowerShareInfoView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { FixedItemId } from '../../../../core/config/ids';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../../core/session/records/flowerInfo';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { followAmounts, showAmount } from '../../../../widgets/amounts';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { mostShared } from '../../rules/sharing';

type Data = [index: number, flower: FlowerInfo];

/** How many flowers are put into a box, in whole portions. */
export class GuildShareInfoMediator extends BaseRender<Bound<typeof guildFlowerShareInfoView>, Data> {
  private amount = 0;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [index, { id }] = this.openData;
    const { shareGetNum: portion } = Config.guildOtherCfg;
    const box = Mgr.data.Guild.sharing.myShare.get(index);
    const capacity = Mgr.cfg.row('GuildShareLevel', box?.level ?? 0)?.num ?? 0;
    const most = () => mostShared(portion, capacity, Mgr.data.getItemCount(id));

    ui.nameLab.text = Mgr.cfg.getItemName(id);
    showAmount(this, ui.countLab, id);
    ui.maxLab.text = clientText(Words.mostToShare, portion * capacity);
    renderLoader(textureMgr, ui.flowerIcon, id, false);
    renderLoader(textureMgr, ui.rewardIcon, FixedItemId.GuildCoin);

    const set = (amount: number) => {
      this.amount = amount;
      ui.buyLab.text = String(amount);
      ui.rewardLab.text = String((amount / portion) * (Mgr.cfg.row('Item', id)?.price ?? 0));
      ui.btn_sub.grayed = amount <= portion;
      ui.btn_add.grayed = amount >= most();
    };
    this.amount = Math.max(portion, most());
    followAmounts(this, () => set(this.amount));
    this.addClickEvent(ui.btn_add, () => this.amount < most() && set(this.amount + portion));
    this.addClickEvent(ui.btn_sub, () => this.amount > portion && set(this.amount - portion));
    this.addClickEvent(ui.btn_cancel, () => Mgr.way.gotoFlower(id));
    this.addClickEvent(ui.btn_sure, () => {
      if (!Mgr.data.isEnough({ entityID: id, value: this.amount }, true)) return;
      controllers.guild.upShareFlower(index, id, this.amount / portion);
      this.closeMe();
    });
  }
}
