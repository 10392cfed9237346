import type { guildBuyChooseItem, guildBuyChooseView } from '../../../../../interface/guild';
import type { Cfg } from '../../../../core/config/tables';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showReward } from '../../../../widgets/rewards';
import type { CellRow } from './wish';

type Flower = Cfg<'Flower'>;

/** Which flower a cell will ask for. */
export class GuildBuyChooseMediator extends BaseRender<Bound<typeof guildBuyChooseView>, CellRow> {
  private offered: readonly Flower[] = [];
  private flowers!: ItemListRender<Flower>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const now = serverTime();
    this.offered = Mgr.cfg
      .rows('Flower')
      .filter(({ displayTime }) => displayTime * 1000 <= now)
      .sort((a, b) => a.flowerId - b.flowerId);
    this.flowers = this.list(ui.list, this.draw);
    ui.input.text = '';
    ui.input.onInput(this.update, this);
    this.onRelease(() => ui.input.off('input', this.update, this));
    this.listen(GuildCmd.GUILD_ORDER_UPDATE, this.update);
    this.listen(GuildCmd.GUILD_FLOWERS_UPDATE, this.update);
    this.listen(GuildCmd.GUILD_BUY_UPDATE, () => this.isTaken && this.closeMe());
    controllers.guild.getFlowers();
  }

  private get isTaken(): boolean {
    return Mgr.data.Guild.buying.requestIn(this.openData.id) !== undefined;
  }

  private update(): void {
    const filter = this.ui.input.text.trim().toUpperCase();
    this.flowers.render(
      this.offered.filter(({ flowerId }) => Mgr.cfg.getItemName(flowerId).toUpperCase().includes(filter)),
    );
  }

  private draw(cell: Bound<typeof guildBuyChooseItem>, flower: Flower): void {
    const { flowerId } = flower;
    showReward(this, { iconImg: cell.iconImg }, { id: flowerId, count: 1 });
    cell.countLab.text = String(Mgr.data.Guild.storage.getFlowerCount(flowerId));
    cell.btn_do.text = clientText(Words.requestFlower);
    this.addClickEvent(cell.btn_do, () => {
      if (this.isTaken) Msg.promptText(Words.slotAlreadyBuying);
      else Mgr.module.openModule(ModuleId.GuildBuyShowModule, [this.openData, flower]);
    });
  }
}
