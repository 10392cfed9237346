import type { taskTip } from '../../../../interface/main';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { sourceOf, taskLists, taskRow } from '../../../core/session/events/taskLists';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { type TaskInfo, TaskSource } from '../../../core/session/records/taskInfo';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';

/** Tall screens have a camera at the top. */
const TALL = 1.78;
const CAMERA = 60;

const { New_Player, Amazing_Box, Tree } = ActAndFunType;

interface TaskRow {
  iconId: string;
  nameId: string;
}
interface Source {
  functionId: number;
  row(id: number): TaskRow | undefined;
}
/** Tasks that belong to no list: their function, and their rows. */
const sources: Record<number, Source | undefined> = {
  [TaskSource.NEW_PLAYER]: { functionId: New_Player, row: (id) => Mgr.cfg.row('Training', id) },
  [TaskSource.SURPRISEBOX]: { functionId: Amazing_Box, row: (id) => Mgr.cfg.row('SurpriseBoxTask', id) },
  [TaskSource.TREE]: { functionId: Tree, row: (id) => Mgr.cfg.row('TreeTask', id) },
};
function sourceBy(type: number): Source | undefined {
  const list = taskLists().find((one) => sourceOf(one) === type);
  return list ? { functionId: list.functionId, row: (id) => taskRow(list, id) } : sources[type];
}

type Done = Pick<TaskInfo, 'type' | 'id' | 'finishCount' | 'count'>;

const { SURPRISEBOX, TREE, NEW_PLAYER, DAILY, LORD, SEVEN_DAY, BMC } = TaskSource;
/** What one deed has completed is told in this order. */
const ORDER: readonly number[] = [SURPRISEBOX, TREE, NEW_PLAYER, DAILY, LORD, SEVEN_DAY, BMC];

/** A banner comes down from the top for each completed task, one after the other. */
export class TaskBanner {
  private readonly infos: Done[] = [];
  /** By the latest deed. */
  private readonly completed: Done[] = [];
  private isShowing = false;
  private tip: Bound<typeof taskTip> | null = null;

  /** Keeps what is told now: the record may hold another task when its turn comes. */
  addTask({ type, id, finishCount, count }: TaskInfo): void {
    if (this.completed.length === 0) TimeMgr.me.doNext(this.queue, this);
    this.completed.push({ type, id, finishCount, count });
  }

  private queue(): void {
    this.infos.push(...this.completed.splice(0).sort((a, b) => ORDER.indexOf(a.type) - ORDER.indexOf(b.type)));
    if (this.isShowing) return;
    this.isShowing = true;
    this.showNext();
  }

  private showNext(): void {
    const task = this.infos.shift();
    if (!task) {
      this.isShowing = false;
      return;
    }
    const tip = (this.tip ??= makeTip());
    const rest = StageUtil.stageHeight / StageUtil.stageWidth > TALL ? CAMERA : 0;
    const above = rest - tip.height - 300;
    tip.setXY((StageUtil.stageWidth - tip.width) / 2, above);
    draw(tip, task);
    const slide = setting('TaskSlide');
    TweenUtil.get(tip)
      .to({ y: rest }, slide)
      .wait(setting('TaskStay'))
      .to({ y: above }, slide)
      .call(() => {
        Mgr.startModule.textureMgr.removeGLoader(tip.iconLoader);
        // The chain ends only after this call, and must not end that of the next banner.
        TweenUtil.clearTarget(tip);
        this.showNext();
      });
  }
}

function makeTip(): Bound<typeof taskTip> {
  const tip = UIPackage.createObject('main', 'taskTip') as Bound<typeof taskTip>;
  LayerManager.instance.get2dLayerByType('effect')?.addChild(tip.displayObject);
  return tip;
}

function draw(tip: Bound<typeof taskTip>, { type, id, finishCount, count }: Done): void {
  const source = sourceBy(type);
  const row = source?.row(id);
  const progress = HtmlUtil.getNumText(Math.min(finishCount, count), count);
  tip.desLab.text = clientText(Mgr.cfg.row('FunOpen', source?.functionId ?? 0)?.funName ?? '');
  tip.valueLab.text = `${clientText(row?.nameId ?? '')}(${progress})`;
  if (row) Mgr.startModule.textureMgr.addGLoader(tip.iconLoader, Paths.getTaskIcon(row.iconId));
}
