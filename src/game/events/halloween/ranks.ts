import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { showHead } from '../../../widgets/heads';
import { rankList, showPlain } from '../../../widgets/ranks';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import type { Draw, HalloweenView } from './hub';

/** The player's own place among the ranked, as it is told. */
export function placeWords(activityId: number): string {
  const own = Mgr.data.Activity.getRank(activityId).findLastIndex(({ id }) => id === Mgr.data.User.userId);
  return own < 0 ? clientText(Words.notOnRanking) : String(own + 1);
}

/** Who has made the most children happy. */
export function ranksOn(screen: BaseRender, ui: HalloweenView, activityId: number): Draw {
  const { User, Activity } = Mgr.data;
  screen.textureMgr.addPanelBg(ui.rankBgLoader, 'bg_halloween2.png');
  showPlain(ui.nameLab, User.myUserInfo.name);
  showHead(screen, ui.head, User.myUserInfo);
  renderBtn(ui.btn_rankReward, clientText(Words.viewRankRewards), ButtonStyle.green);
  screen.addClickEvent(
    ui.btn_rankReward,
    () => void Mgr.module.openModule(ModuleId.HalloweenRankInfoModule, activityId),
  );
  const ranks = rankList(screen, ui.rankList);
  return () => {
    ui.rankLab.text = placeWords(activityId);
    ranks.show(Activity.getRank(activityId));
  };
}
