import type { wishBagItem, wishtreeBagView } from '../../../../../interface/wishtree';
import type { Cfg } from '../../../../core/config/tables';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { TimeUtil } from '../../../../core/framework/time/timeUtil';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { MainCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { PagedList } from '../../../../widgets/pagedList';
import { renderLoader, renderQuality } from '../../../../widgets/render/itemIcons';

type Seed = Cfg<'TreeProp'>;

const PAGE = 12;

/** Chooses what to plant on the tree. */
export class VishTreeBagMediator extends BaseRender<Bound<typeof wishtreeBagView>> {
  private seed: Seed | undefined;
  private seeds!: PagedList<Seed>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.seed = undefined;
    this.seeds = new PagedList(this, ui, {
      perPage: PAGE,
      draw: (cell: Bound<typeof wishBagItem>, seed: Seed) => this.drawSeed(cell, seed),
      tap: (seed) => this.onSeedClick(seed),
    });
    this.seeds.render(Mgr.cfg.rows('TreeProp'));
    this.listen(MainCmd.AMOUNT_UPDATE, () => this.seeds.fresh());
    this.addClickEvent(ui.btn_sure, this.onSureClick);
    this.drawTime();
    for (const news of [MainCmd.VISH_TREE_PLANT, MainCmd.VISH_TREE_UPDATE]) this.listen(news, this.closeIfTaken);
    this.closeIfTaken();
  }

  /** What grows there already would be lost for another seed. On a slow line it is told late. */
  private closeIfTaken(): void {
    if (Mgr.data.Main.Tree.harvestTime > 0) this.closeMe();
  }

  private drawSeed(cell: Bound<typeof wishBagItem>, seed: Seed): void {
    const { itemId } = seed;
    renderLoader(this.textureMgr, cell.itemImg, itemId);
    renderQuality(this.textureMgr, cell.qualityImg, itemId);
    cell.txt_count.text = HtmlUtil.getNumText(Mgr.data.getItemCount(itemId), 1);
    cell.status.selectedIndex = seed === this.seed ? 1 : 0;
  }

  private onSeedClick(seed: Seed): void {
    if (seed !== this.seed && Mgr.data.getItemCount(seed.itemId) <= 0) {
      Mgr.module.openModule(ModuleId.ItemSourceModule, [seed.itemId, 'short']);
      return;
    }
    this.seed = seed === this.seed ? undefined : seed;
    this.seeds.fresh();
    this.drawTime();
  }

  private drawTime(): void {
    this.ui.txt_time.text = TimeUtil.secondsToHMS(this.seed?.time ?? 0);
  }

  private onSureClick(): void {
    if (!this.seed) {
      Msg.promptText(Words.plantWishSeed);
      return;
    }
    controllers.main.treePlant(this.seed.itemId);
    this.closeMe();
  }
}
