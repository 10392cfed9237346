import type { actGameRankItem, actGameRankView } from '../../../../interface/happygame';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { drawRank, type RankEntry } from '../../../widgets/ranks';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { ActGameItem } from './plan';

const NOWHERE = -1;

/** Who has had the best round, opened with the activity. */
export class ActGameRankMediator extends BaseRender<Bound<typeof actGameRankView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: activityId } = this;
    const { Activity, User } = Mgr.data;
    renderBtn(ui.btn_info, clientText(Words.viewRewards), ButtonStyle.green);
    this.addClickEvent(ui.btn_info, () => {
      const activity = Mgr.cfg.row('Activity', activityId);
      if (activity) Mgr.module.openModule(ModuleId.RankRewardModule, activity);
    });
    const rows = this.list(ui.list, (row: Bound<typeof actGameRankItem>, entry: RankEntry) => this.draw(row, entry));
    const drawAll = () => {
      const entries = Activity.getRank(activityId);
      rows.render(entries);
      const own = entries.find(({ id }) => id === User.userId);
      this.draw(ui.myInfo, own ?? { index: NOWHERE, value: Activity.Worker.max, user: User.myUserInfo }, true);
    };
    this.showWith(ActivityCmd.RANK_ACTIVITY_UPDATE, ui.myInfo);
    this.listen(ActivityCmd.RANK_ACTIVITY_UPDATE, drawAll);
    drawAll();
    controllers.events.getRankActivity(activityId);
  }

  private draw(row: Bound<typeof actGameRankItem>, entry: RankEntry, isOwn = false): void {
    drawRank(this, row, entry, isOwn);
    renderLoader(this.textureMgr, row.iconLoader, ActGameItem.score, false);
  }
}
