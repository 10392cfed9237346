import type { showFlowerIcon, showFlowerView } from '../../../../interface/main';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { ICONS, renderLoaderByAtlas } from '../../../widgets/render/itemIcons';

const IN_PACKAGE = 1;

/** Shows how the flowers of an event move. */
export class ShowFlowerMediator extends BaseRender<Bound<typeof showFlowerView>, number[]> {
  private icons!: ItemListRender<number>;
  private current = 0;
  private player: BaseAnimation | null = null;

  override awake(): void {
    super.awake();
    this.current = 0;
    this.icons = this.list(this.ui.list, this.drawIcon, (_cell, id: number) => this.select(id));
    this.icons.render(this.openData, true, false);
    this.select(this.openData[0]);
  }

  override sleep(): void {
    this.player?.recover();
    this.player = null;
    super.sleep();
  }

  private drawIcon(cell: Bound<typeof showFlowerIcon>, id: number): void {
    const row = Mgr.cfg.row('FlowerShow', id);
    cell.choose.selectedIndex = id === this.current ? 1 : 0;
    if (!row) return;
    if (row.path === IN_PACKAGE) renderLoaderByAtlas(cell.iconImg, ICONS, row.iconShow);
    else this.textureMgr.addGLoader(cell.iconImg, Paths.getActIcon(row.iconShow));
  }

  private select(id: number): void {
    if (!id || id === this.current) return;
    this.current = id;
    const { titleLab, aniShow } = this.ui;
    const animation = Mgr.cfg.row('FlowerShow', id)?.aniShow;
    titleLab.text = Mgr.cfg.getItemName(id);
    this.player?.recover();
    this.player = null;
    aniShow.visible = !!animation;
    if (animation) {
      this.player = aniShow.addSprite(BaseAnimation.create('skel'));
      this.player.play('animation', -1);
      this.player.load(animation, 'effect');
    }
    this.icons.fresh();
  }
}
