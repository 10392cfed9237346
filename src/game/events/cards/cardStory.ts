import type { cardShowView } from '../../../../interface/card';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { StoryOf } from './pools';

interface Story {
  readonly activityId: number;
  /** The key of its words. */
  readonly flowerShow: string;
}

/** Tells a story; whoever has read it is rewarded once. */
export class CardStoryMediator extends BaseRender<Bound<typeof cardShowView>, [whose: number, story: Story]> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [whose, { activityId, flowerShow }] = this.openData;
    ui.titleLab.text = clientText(whose === StoryOf.cards ? Words.cardStory : Words.flowerFairStory);
    ui.des.desLab.text = clientText(flowerShow);
    this.addClickEvent(ui.btn_sure, this.closeMe);
    this.addClickEvent(ui.btn_get, () => {
      if (whose === StoryOf.boat) controllers.events.dbStoryReward(activityId);
      else controllers.events.getCardStoryReward(activityId);
    });
    const draw = () => {
      ui.status.selectedIndex = Mgr.data.Activity.isStoryId(activityId) ? 1 : 0;
    };
    this.listen(ActivityCmd.CARD_STORY_UPDATE, draw);
    draw();
  }
}
