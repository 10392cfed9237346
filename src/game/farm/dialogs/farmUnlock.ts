import type { farmUnockView } from '../../../../interface/main';
import type { CfgItem } from '../../../core/config/tables/cells';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

export interface UnlockOffer {
  name: string;
  /** What it costs. */
  rewards?: CfgItem;
  /** What others cost that could be opened instead: their padlocks look the same. */
  others?: readonly CfgItem[];
  okFunc?: () => void;
}

/** What it costs to open a plot or a bed. Whoever asked checks that the player can pay. */
export class FarmUnlockMediator extends BaseRender<Bound<typeof farmUnockView>, UnlockOffer> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { name, rewards, others = [], okFunc } = this.openData;
    ui.name_title.text = name;
    const owned = rewards ? Mgr.data.getItemCount(whole(rewards.entityID)) : 0;
    ui.txt_count.text = rewards ? HtmlUtil.getNumText(owned, Number(rewards.value)) : '0/0';
    const least = Math.min(...others.map(({ value }) => Number(value)));
    if (least < Number(rewards?.value)) Msg.promptText(Words.cheaperOneCosts, least);
    const confirm = () => {
      okFunc?.();
      this.closeMe();
    };
    this.addClickEvent(ui.btn_ok, confirm, false);
  }
}
