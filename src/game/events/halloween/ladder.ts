import type { halloweenPointItem } from '../../../../interface/halloween';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { givenBy, showReward } from '../../../widgets/rewards';
import type { Draw, HalloweenView } from './hub';

/** What the points open, rung by rung. */
export function ladderOn(screen: BaseRender, ui: HalloweenView, activityId: number): Draw {
  const rungs = screen.list(
    ui.pointList,
    (cell: Bound<typeof halloweenPointItem>, rung: Cfg<'ActivityProgressReward'>) => {
      const { indexId, itemId, num } = rung;
      const isTaken = Mgr.data.Activity.isTaken(activityId, indexId);
      const isReached = () => Mgr.data.getItemCount(itemId) >= num;
      const { qualityImg, iconLoader, countLab } = cell;
      showReward(screen, { qualityImg, iconLoader, countLab }, givenBy(rung, isTaken)[0]);
      cell.costLab.text = String(num);
      renderBtn(
        cell.btn_do,
        clientText(isTaken ? Words.claimed : Words.claim),
        !isTaken && isReached() ? ButtonStyle.green : ButtonStyle.grey,
      );
      screen.addClickEvent(cell.btn_do, () => {
        if (isTaken) return;
        if (isReached()) controllers.events.getActivityReward(activityId, indexId);
        else Msg.promptText(Words.claimAtPoints, num);
      });
    },
  );
  return () => rungs.render(Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId));
}
