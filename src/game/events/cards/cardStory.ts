import type { cardShowView } from '../../../../interface/card';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

interface Story {
  readonly activityId: number;
  /** The key of its words. */
  readonly flowerShow: string;
}
/** Whose story it is: that of a pool of cards, of an event's pool, or of the dragon boat. */
const Kind = { cards: 1, event: 2, boat: 3 } as const;

/** Tells a story; whoever has read it is rewarded once. */
export class CardStoryMediator extends BaseRender<Bound<typeof cardShowView>, [kind: number, story: Story]> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [kind, { activityId, flowerShow }] = this.openData;
    ui.titleLab.text = clientText(kind === Kind.cards ? Words.cardStory : Words.flowerFairStory);
    ui.des.desLab.text = clientText(flowerShow);
    this.addClickEvent(ui.btn_sure, this.closeMe);
    this.addClickEvent(ui.btn_get, () => {
      if (kind === Kind.boat) controllers.events?.dbStoryReward(activityId);
      else controllers.events?.getCardStoryReward(activityId);
    });
    const draw = () => {
      ui.status.selectedIndex = Mgr.data.Activity.isStoryId(activityId) ? 1 : 0;
    };
    this.listen(ActivityCmd.CARD_STORY_UPDATE, draw);
    draw();
  }
}
