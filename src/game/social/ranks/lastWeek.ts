import type { flowerLastItem, flowerRankResultView } from '../../../../interface/flowerrank';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { S_RANK_CYCLE_LAST_WEEK_INFO } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { type Measure, measures } from './measures';

/** How the player stood last week, and what it has brought. */
export class FlowerRankResultMediator extends BaseRender<
  Bound<typeof flowerRankResultView>,
  S_RANK_CYCLE_LAST_WEEK_INFO
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_sure, this.closeMe);
    this.list(ui.list, this.drawMeasure).render(measures);
  }

  private drawMeasure(cell: Bound<typeof flowerLastItem>, { type, words, table }: Measure): void {
    const rank = this.openData.list.get(type) || 0;
    const [reward] = Mgr.cfg.rankRow(table, rank)?.rewardItems ?? [];
    const none = clientText(Words.notRanked);
    cell.nameLab.text = clientText(words);
    cell.valueLab.text = rank ? String(rank) : none;
    cell.noLab.text = none;
    cell.noLab.visible = !reward;
    cell.rewardLoader.visible = cell.rewardLab.visible = !!reward;
    if (!reward) return;
    renderLoader(this.textureMgr, cell.rewardLoader, Number(reward.entityID));
    cell.rewardLab.text = Mgr.cfg.getItemName(Number(reward.entityID));
  }
}
