import type { guildMatchTaskShowView } from '../../../../interface/guildmatch';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { playerName, showTaskIcon, taskWords } from '../words';

const Page = { held: 0, free: 1 } as const;

/** A task that the player can't choose, by its place. */
export class GuildMatchTaskInfoMediator extends BaseRender<Bound<typeof guildMatchTaskShowView>, number> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const task = Mgr.data.Guild.league.getMatchTask(this.openData);
    if (!task) {
      this.closeMe();
      return;
    }
    const words = taskWords(task.taskId, task.count, task.targetId);
    ui.status.selectedIndex = task.id ? Page.held : Page.free;
    ui.taskDes.text = task.id ? clientText(Words.memberDoingTask, playerName(task.id), words) : words;
    textureMgr.addPanelBg(ui.lineLoader, 'line_bg.png');
    showTaskIcon(this, ui.iconImg, task.taskId, task.targetId);
    renderLoader(textureMgr, ui.rewardIcon, FixedItemId.LeagueCoin);
    ui.rewardLab.text = String(task.rewardCount);
    ui.taskLab.text = TimeUtil.secondsToHMS(task.time);
  }
}
