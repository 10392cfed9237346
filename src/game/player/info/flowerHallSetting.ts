import type { personalFlowerSettingItem, personalFlowerSettingView } from '../../../../interface/personalinfo';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { type FlowerInfo, FlowerStatus } from '../../../core/session/records/flowerInfo';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { PagedList } from '../../../widgets/pagedList';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';

/** On a page of the list. */
const CELLS = 16;

const quality = ({ id }: FlowerInfo) => Mgr.cfg.row('Flower', id)?.quality ?? 0;

/** The flower for one place of the hall. Opens with the place. */
export class FlowerHallSettingMediator extends BaseRender<Bound<typeof personalFlowerSettingView>, number> {
  /** What stands there now, and what the player wants there; 0 for nothing. */
  private nowFlower = 0;
  private selectedFlower = 0;
  private flowers: number[] = [];
  private cells!: PagedList<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.nowFlower = Mgr.data.Main.Person.getFlower(this.openData) ?? 0;
    this.selectedFlower = this.nowFlower;
    ui.input.text = '';
    // The view goes when the screen closes, and these with it.
    ui.input.onInput(() => this.filterFlower());
    this.addClickEvent(ui.btn_sure, this.onSureClick);
    this.cells = new PagedList(this, ui, {
      perPage: CELLS,
      draw: (cell: Bound<typeof personalFlowerSettingItem>, id: number) => this.draw(cell, id),
      tap: (id) => this.choose(id),
    });
    this.flowers = Mgr.data.Main.Bag.getFlowers()
      .filter(({ status }) => status === FlowerStatus.Cultivated)
      .sort((a, b) => quality(b) - quality(a) || a.id - b.id)
      .map(({ id }) => id);
    this.filterFlower();
    this.cells.turnTo(Math.floor(Math.max(0, this.flowers.indexOf(this.nowFlower)) / CELLS));
  }

  private filterFlower(): void {
    const words = this.ui.input.text;
    this.cells.render(this.flowers.filter((id) => Mgr.cfg.getItemName(id).includes(words)));
  }

  private draw(cell: Bound<typeof personalFlowerSettingItem>, id: number): void {
    const { textureMgr, selectedFlower } = this;
    renderLoader(textureMgr, cell.flowerImg, id, false);
    renderQuality(textureMgr, cell.qualityImg, id);
    cell.gouImg.visible = cell.bgImg.visible = id === selectedFlower;
    cell.blackImg.visible = this.isElsewhere(id);
    this.addHint(cell, Mgr.cfg.getItemName(id));
  }

  /** A flower stands in one place only. */
  private isElsewhere(id: number): boolean {
    return id !== this.nowFlower && Mgr.data.Main.Person.isOwned(id);
  }

  private choose(id: number): void {
    if (this.isElsewhere(id)) return;
    this.selectedFlower = id === this.selectedFlower ? 0 : id;
    this.cells.fresh();
  }

  private onSureClick(): void {
    if (this.selectedFlower !== this.nowFlower) {
      controllers.main.flowerSave(new Map([[this.openData, this.selectedFlower]]));
    }
    this.closeMe();
  }
}
