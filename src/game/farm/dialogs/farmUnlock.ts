import type { farmUnockView } from '../../../../interface/main';
import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** What stands locked in the garden, and what it costs. */
interface Locked {
  cost?: CfgItem;
  unit?: { mapX: number; mapY: number } | null;
}

export interface UnlockOffer {
  name: string;
  /** What it costs. */
  rewards?: CfgItem;
  /** What could be opened instead: their padlocks look the same. */
  others?: readonly Locked[];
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
    const price = ({ cost }: Locked) => Number(cost?.value ?? Infinity);
    const [cheapest] = [...others].sort((a, b) => price(a) - price(b));
    const place = cheapest && price(cheapest) < Number(rewards?.value) && cheapest.unit;
    ui.btn_cheaper.visible = !!place;
    if (place) {
      ui.btn_cheaper.text = clientText(Words.cheaperOneCosts, price(cheapest));
      this.addClickEvent(ui.btn_cheaper, () => {
        this.closeMe();
        Mgr.way.showPlace(place.mapX, place.mapY);
      });
    }
    const confirm = () => {
      okFunc?.();
      this.closeMe();
    };
    this.addClickEvent(ui.btn_ok, confirm, false);
  }
}
