import type { fgTimesView, fgUsedView } from '../../../../interface/flowergod';
import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { followAmounts, showAmount } from '../../../widgets/amounts';
import { CountPicker } from '../../../widgets/countPicker';
import { renderLoader } from '../../../widgets/render/itemIcons';

type Food = readonly [activity: Cfg<'Activity'>, itemId: number];

/** How many things the player brings the flower god. */
export class FlowerGodUseMediator extends BaseRender<Bound<typeof fgUsedView>, Food> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [{ activityId }, itemId] = this.openData;
    const value = Mgr.cfg.getFGExp(itemId);
    ui.titleLab.text = Mgr.cfg.getItemName(itemId);
    ui.nameLab.text = `+${value}`;
    showAmount(this, ui.countLab, itemId);
    renderLoader(this.textureMgr, ui.rewardIcon, itemId);
    const { btn_sub, btn_add, btn_max, useLab } = ui;
    const picker = new CountPicker(
      this,
      { btn_sub, btn_add, btn_max, useLab },
      () => Mgr.data.getItemCount(itemId),
      (count) => {
        ui.desLab.text = `${clientText(Words.goddessBlessingGain)}${count * value}`;
      },
    );
    followAmounts(this, () => picker.set(picker.count));
    this.addClickEvent(ui.input, () => picker.ask());
    this.addClickEvent(ui.btn_use, () => {
      controllers.events.flowerGodFeed(activityId, itemId, picker.count);
      this.closeMe();
    });
  }
}

/** How often she will still bless what she is brought. */
export class FlowerGodTimesMediator extends BaseRender<Bound<typeof fgTimesView>> {
  override awake(): void {
    super.awake();
    const most = Config.FlowerGod?.criticalStrikeNum ?? 0;
    this.ui.countLab.text = HtmlUtil.getNumText(most - Mgr.data.Activity.FlowerGod.strikes, most, true);
  }
}
