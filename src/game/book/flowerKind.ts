import type {
  flowerTypeColorItem,
  flowerTypeHelpView,
  flowerTypeMonthItem,
  flowerTypeView,
  vaseHelpItem,
  vaseHelpView,
} from '../../../interface/vasebook';
import type { Cfg } from '../../core/config/tables';
import { clientText } from '../../core/framework/text/clientTexts';
import { Mgr } from '../../core/session/locator/mgr';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLabelCenter } from '../../widgets/render/fit';
import { renderLoader, renderLoaderByAtlas } from '../../widgets/render/itemIcons';

type Sign = Bound<typeof flowerTypeColorItem>;

const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
const KINDS = upTo(4);
const MONTHS = upTo(12);
const COLOURS = upTo(10);

/** Shows all kinds, months and colours, with those of the flower marked. */
function showSigns<UI extends Bound<typeof flowerTypeView> | Bound<typeof flowerTypeHelpView>>(
  screen: BaseRender<UI, number>,
  flower: Cfg<'Flower'> | undefined,
  withNames: boolean,
): void {
  const { ui } = screen;
  const sign = (picture: string, name: string, own?: number) => (cell: Sign, value: number) => {
    cell.status.selectedIndex = value === own ? 1 : 0;
    cell.showName.selectedIndex = withNames ? 1 : 0;
    cell.nameLab.text = withNames ? clientText(name + value) : '';
    renderLoaderByAtlas(cell.iconLoader, 'vasebook', picture + value);
  };
  const month = (cell: Bound<typeof flowerTypeMonthItem>, value: number) => {
    cell.status.selectedIndex = flower?.monthType.includes(value) ? 1 : 0;
    cell.nameLab.text = clientText(`flowerTime_${value}`);
  };
  screen.list(ui.typeList, sign('type_', 'flowerType_', flower?.type)).render(KINDS);
  screen.list(ui.monthList, month).render(MONTHS);
  screen.list(ui.colorList, sign('color_', 'flowerColor_', flower?.colorType)).render(COLOURS);
}

/** What kind of flower it is, when it blooms, and its colour. */
export class FlowerTypeMediator extends BaseRender<Bound<typeof flowerTypeView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: flowerId } = this;
    const flower = Mgr.cfg.row('Flower', flowerId);
    ui.nameLab.text = Mgr.cfg.getItemName(flowerId);
    ui.desLab.text = clientText(flower?.interest ?? '');
    renderLabelCenter(ui.desLab, ui);
    renderLoader(this.textureMgr, ui.iconLoader, flowerId);
    this.addClickEvent(ui.btn_info, () => Mgr.module.openModule(ModuleId.FlowerTypeHelpModule, flowerId));
    showSigns(this, flower, false);
  }
}

/** The same signs with their names. */
export class FlowerTypeHelpMediator extends BaseRender<Bound<typeof flowerTypeHelpView>, number> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_sure, this.closeMe);
    showSigns(this, Mgr.cfg.row('Flower', this.openData), true);
  }
}

/** What the signs on the cards of the book mean. */
export class VaseHelpMediator extends BaseRender<Bound<typeof vaseHelpView>> {
  override awake(): void {
    super.awake();
    const draw = (cell: Bound<typeof vaseHelpItem>, entry: number) => {
      cell.status.selectedIndex = entry - 1;
      cell.desLab.text = clientText(`VaseHelp_${entry}`);
    };
    this.list(this.ui.list, draw).render(upTo(4));
  }
}
