import type { halloweenMakeView } from '../../../../interface/halloween';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { showReward } from '../../../widgets/rewards';

const CANDIES = [1, 2, 3, 4] as const;
const FLOWERS = [1, 2, 3] as const;

/** Which candy is cooked, and of which flower; opened with the activity and the place of the pot. */
export class HalloweenMakeMediator extends BaseRender<
  Bound<typeof halloweenMakeView>,
  readonly [activityId: number, place: number]
> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    for (const kind of CANDIES) {
      const candy = Mgr.cfg.row('HalloweenCandy', kind);
      const [made] = candy?.rewardItems ?? [];
      if (!candy || !made) continue;
      renderLoader(textureMgr, ui[`iconLoader${kind}`], Number(made.entityID), false);
      ui[`countLab${kind}`].text = String(made.value);
      for (const i of FLOWERS) {
        const flower = candy.flowerIds[i - 1];
        const slot = ui[`item${kind}${i}`];
        showReward(this, slot, flower);
        if (!flower) continue;
        const id = Number(flower.entityID);
        showAmount(this, slot.countLab, id, (count) => HtmlUtil.getNumText(count, Number(flower.value), true));
        this.addClickEvent(slot, () => {
          if (Mgr.data.getItemCount(id) < Number(flower.value)) Msg.promptText(Words.notEnoughFlowers);
          else this.cook(kind, id);
        });
      }
    }
  }

  private cook(candy: number, flowerId: number): void {
    const [activityId, place] = this.openData;
    controllers.events.halloweenCandyMake(activityId, place, candy, flowerId);
    this.closeMe();
  }
}
