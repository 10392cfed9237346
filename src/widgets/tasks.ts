import type { CfgItem } from '../core/config/tables/cells';
import { Paths } from '../core/framework/assets/paths';
import { clientText } from '../core/framework/text/clientTexts';
import { HtmlUtil } from '../core/framework/text/htmlUtil';
import { Mgr } from '../core/session/locator/mgr';
import type { TaskInfo } from '../core/session/records/taskInfo';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { GList } from '../engine/toolkit/list';
import type { GObject } from '../engine/toolkit/object';
import { type Claim, type ClaimData, type ClaimRow, claimOf, stepList } from './claims';

/** What the tables of tasks have in common. */
interface TaskRow {
  readonly nameId?: string;
  readonly iconId?: string;
  readonly desId: string;
  readonly rewardItems: readonly CfgItem[];
  readonly wayId?: number;
}

export const claimOfTask = ({ isComplete, isFinish }: TaskInfo): Claim => claimOf(isComplete, isFinish);

/** Shows tasks with progress, rewards and the button that takes them or leads to where they are done. */
export function taskList(
  screen: BaseRender,
  list: GList<ClaimRow & GObject>,
  rowOf: (taskId: number) => TaskRow | undefined,
  take: (task: TaskInfo) => void,
): { show(tasks: readonly TaskInfo[]): void } {
  const rows = stepList(screen, list, (task: TaskInfo): ClaimData => {
    const row = rowOf(task.id);
    const wayId = row?.wayId ?? 0;
    return {
      icon: row?.iconId && Paths.getTaskIcon(row.iconId),
      title: row?.nameId && clientText(row.nameId),
      words: clientText(row?.desId ?? '', task.count),
      progress: HtmlUtil.getNumText(task.finishCount, task.count, true),
      rewards: row?.rewardItems ?? [],
      claim: claimOfTask(task),
      take: () => take(task),
      go: wayId > 0 ? () => void (Mgr.way.goto(wayId) && screen.closeMe()) : undefined,
    };
  });
  return { show: (tasks) => rows.render(tasks) };
}
