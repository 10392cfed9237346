import type { guildPlantingUpgradeView } from '../../../../../interface/guild';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GLoader } from '../../../../engine/toolkit/loader';
import { canPay } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';

type Label = { text: string };
const red = (text: string | number) => HtmlUtil.getColorText(text, TextColor.Red);

/** What a pot of the next level is better at, and what that costs. */
export class GuildPlantingUpMediator extends BaseRender<Bound<typeof guildPlantingUpgradeView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: index } = this;
    const { level } = Mgr.data.Guild.pots.getPlantInfo(index);
    const costs = Mgr.cfg.row('GuildPlantLevel', level)?.costItems ?? [];
    this.showLevel(level, ui.lvLab1, ui.loader1, ui.desLab11, ui.desLab12);
    this.showLevel(level + 1, ui.lvLab2, ui.loader2, ui.desLab21, ui.desLab22);
    showReward(this, { iconImg: ui.costIcon, countLab: ui.costLab }, costs[0], { count: String });
    this.addClickEvent(ui.btn_up, () => {
      if (!canPay(costs)) return;
      controllers.guild.plantUpgrade(index);
      this.closeMe();
      this.dispatch(GuildCmd.GUILD_PLANTING_UP, index);
    });
  }

  private showLevel(level: number, name: Label, pot: GLoader, time: Label, store: Label): void {
    const row = Mgr.cfg.row('GuildPlantLevel', level);
    name.text = `Lv${level}`;
    this.textureMgr.addGLoader(pot, Paths.getGuildImg(`guild_flower_port${level}`));
    time.text = clientText(Words.growthTimeCut, red(`${row?.shorten ?? 0}%`));
    store.text = clientText(Words.potCapacity, red(row?.store ?? 0));
  }
}
