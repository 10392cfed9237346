import type { farmUnockView } from '../../../../interface/main';
import type { CfgItem } from '../../../core/config/tables/cells';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { followAmounts } from '../../../widgets/amounts';

export interface UnlockOffer {
  name: string;
  /** What it costs. */
  rewards?: CfgItem;
  okFunc?: () => void;
}

/** What it costs to open a plot or a bed. Whoever asked checks that the player can pay. */
export class FarmUnlockMediator extends BaseRender<Bound<typeof farmUnockView>, UnlockOffer> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { name, rewards, okFunc } = this.openData;
    ui.name_title.text = name;
    followAmounts(this, () => {
      const owned = rewards ? Mgr.data.getItemCount(whole(rewards.entityID)) : 0;
      ui.txt_count.text = rewards ? HtmlUtil.getNumText(owned, Number(rewards.value)) : '0/0';
    });
    const confirm = () => {
      okFunc?.();
      this.closeMe();
    };
    this.addClickEvent(ui.btn_ok, confirm, false);
  }
}
