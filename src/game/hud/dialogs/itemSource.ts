import type { sourceItem, sourcePathView } from '../../../../interface/main';
import { FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitToList } from '../../../core/ui/screen/fitDialog';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { leaveDressPreview } from './leaveDressPreview';

/** The player wants to know where a thing comes from, or has too little of it. Without a count, his own one is shown. */
type SourceData = [itemId: number, why: 'asked' | 'short', count?: number];

const CloseType = { all: 0, itself: 1 } as const;

/** Ways that lead nowhere once their offers are finished for good. */
const finished: Record<number, (() => boolean) | undefined> = {
  1011: () => Mgr.task.isComplete,
  1012: () => Mgr.data.CommonActivity.SevenDay.isOver,
  1039: () => Mgr.data.CommonActivity.PlantingMoney.isComplete,
  1058: () => Mgr.data.CommonActivity.FirstOffers.isComplete,
};

function isOffered(wayId: number): boolean {
  const isFinished = finished[wayId];
  if (isFinished) return !isFinished();
  return Mgr.way.checkOpen(Mgr.cfg.row('GetWay', wayId)?.funId ?? 0);
}

/** Lists the ways to a thing, and leads there. */
export class ItemSourceMediator extends BaseRender<Bound<typeof sourcePathView>, SourceData> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [itemId, why, count] = this.openData;
    const row = Mgr.cfg.row('Item', itemId);
    ui.titleLab.text = clientText(why === 'asked' ? Words.itemSources : Words.notEnoughItems);
    textureMgr.addGLoader(ui.img_title, Paths.getMainPath('title'));
    ui.nameLab.text = Mgr.cfg.getItemName(itemId);
    ui.desLab.text = clientText(row?.desc ?? '');
    renderLoader(textureMgr, ui.iconImg, itemId);
    showAmount(this, ui.countLab, itemId, (owned) => StringUtil.formatCount(count ?? owned));
    ui.countLab.visible = itemId !== FixedItemId.Exp;
    this.list(ui.list, this.drawWay).render(row?.source.filter(isOffered));
    fitToList(ui, ui.list);
  }

  private drawWay(cell: Bound<typeof sourceItem>, wayId: number): void {
    const way = Mgr.cfg.row('GetWay', wayId);
    cell.nameLab.text = way?.desc ? clientText(way.desc) : `缺少配置：${wayId}`;
    cell.btn_go.grayed = Mgr.data.User.level < (Mgr.cfg.row('FunOpen', way?.funId ?? 0)?.minLevel ?? 0);
    this.addClickEvent(cell.btn_go, this.onGoClick, true, this, [wayId]);
  }

  private onGoClick(wayId: number): void {
    const way = Mgr.cfg.row('GetWay', wayId);
    if (!way || !Mgr.way.checkOpen(way.funId, true)) return;
    if (way.closeType === CloseType.all) Mgr.module.closeModuleAll([ModuleId.MainModule]);
    else if (way.closeType === CloseType.itself) this.closeMe();
    leaveDressPreview();
    Mgr.way.goto(wayId, way.params || null);
  }
}
