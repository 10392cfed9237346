import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../../core/session/records/flowerInfo';
import { StageUtil } from '../../../../core/ui/layers/stageUtil';
import { GuildCmd } from '../../../../core/ui/notify/names';
import type { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { GObject } from '../../../../engine/toolkit/object';
import { coverWindow } from '../../../../widgets/render/fit';
import { showAt } from '../../../scene/input/mapPopups';

/** The garden's ring of seeds over the pots. A shield under it takes the taps beside it. */
export class SeedChoice {
  /** The pots that are planted. */
  private chosen: readonly number[] = [];

  constructor(
    private readonly screen: BaseRender,
    private readonly shield: GObject,
  ) {
    shield.visible = false;
    screen.addClickEvent(shield, () => this.close(), false);
    screen.listen(GuildCmd.GUILD_PLANTING_FLOWER_GET, (flower) => this.plant(flower));
    screen.onRelease(() => this.close());
  }

  open(pots: readonly number[]): void {
    this.chosen = pots;
    coverWindow(this.shield, this.screen.ui);
    this.shield.visible = true;
    showAt(Mgr.sceneView.popups.plantView, { x: StageUtil.stageWidth / 2, y: StageUtil.stageHeight / 2 }, true);
  }

  /** The ring also closes by itself. */
  check(): void {
    if (!Mgr.sceneView.popups.plantView.isShown) this.shield.visible = false;
  }

  private close(): void {
    if (!this.shield.visible) return;
    this.shield.visible = false;
    Mgr.sceneView.popups.plantView.hideView();
  }

  private plant({ id }: FlowerInfo): void {
    this.close();
    const { pots } = Mgr.data.Guild;
    const isOther = this.chosen.some((index) => pots.getPlantInfo(index).flowerId !== id);
    if (isOther) controllers.guild.plantChange([...this.chosen], id);
    this.chosen = [];
  }
}
