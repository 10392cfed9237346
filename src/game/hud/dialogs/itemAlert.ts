import type { itemAlertView } from '../../../../interface/main';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrangement } from '../../../widgets/render/arrangement';
import { renderLoader } from '../../../widgets/render/itemIcons';

/** What is shown of a thing: its amount, an arrangement with its flowers, or also what it is for. */
const ItemForm = { plain: 0, arrangement: 1, described: 2 } as const;

/** One thing of the bag in detail. */
export class ItemAlertMediator extends BaseRender<
  Bound<typeof itemAlertView>,
  [form: number, item: Pick<ItemInfo, 'id' | 'count'>]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [form, { id, count }] = this.openData;
    const isArrangement = form === ItemForm.arrangement;
    ui.type.selectedIndex = form;
    ui.desLab1.text = isArrangement ? clientText(Words.bunches) : Mgr.cfg.getItemName(id);
    ui.desLab2.text = String(count);
    ui.btn_do.text = clientText(this.hasSources ? Words.waysToGet : Words.okay);
    this.addClickEvent(ui.btn_do, this.onDoClick);
    if (isArrangement) this.showArrangement(id);
    else renderLoader(this.textureMgr, ui.iconImg, id, form === ItemForm.described);
    if (form === ItemForm.described) ui.desLab3.text = clientText(Mgr.cfg.row('Item', id)?.desc ?? '');
  }

  private get hasSources(): boolean {
    const [form, { id }] = this.openData;
    return form === ItemForm.described && !!Mgr.cfg.row('Item', id)?.source.length;
  }

  private onDoClick(): void {
    const { hasSources } = this;
    const id = this.openData[1].id;
    this.closeMe();
    if (hasSources) Mgr.module.openModule(ModuleId.ItemSourceModule, [id, 'asked']);
  }

  private showArrangement(id: number): void {
    const { ui, textureMgr } = this;
    const row = Mgr.cfg.row('Ikebana', id);
    if (!row) return;
    ui.desLab3.text = Mgr.cfg.getItemName(row.vaseId);
    showArrangement(textureMgr, ui, id);
  }
}
