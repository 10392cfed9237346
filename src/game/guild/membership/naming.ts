import type { guildCreateAndRenameView } from '../../../../interface/guild';
import { Config } from '../../../core/config/constants';
import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import { showCost } from '../../../widgets/goods';
import { renderLabelCenter } from '../../../widgets/render/fit';
import { canPay } from '../../../widgets/render/prices';
import { checkName } from './words';

interface Mode {
  title: string;
  /** Also told when nothing was typed. */
  hint: string;
  longest(): number;
  /** Left out for what is free. */
  cost?(): readonly CfgItem[];
  send(name: string, position: number): void;
}

/** What gets a name. */
export const Naming = { newGuild: 1, guild: 2, position: 3 } as const;
const modes: Readonly<Record<number, Mode>> = {
  [Naming.newGuild]: {
    title: Words.createGuild,
    hint: Words.enterGuildName,
    longest: () => setting('GuildNameLength'),
    cost: () => Config.guildOtherCfg.createCostItems,
    send: (name) => controllers.guild.create(name),
  },
  [Naming.guild]: {
    title: Words.renameGuild,
    hint: Words.enterNewGuildName,
    longest: () => setting('GuildNameLength'),
    cost: () => Config.guildOtherCfg.changeNameCost,
    send(name) {
      const [{ entityID, value }] = Config.guildOtherCfg.changeNameCost;
      const price = HtmlUtil.getColorText(value, TextColor.Red) + Mgr.cfg.getItemName(Number(entityID));
      const content = clientText(Words.askRenameGuild, price);
      CoreFunction.alert({ type: 0, title: '', content, okFunc: () => controllers.guild.renameGuild(name) });
    },
  },
  [Naming.position]: {
    title: Words.changeName,
    hint: Words.enterPositionName,
    longest: () => setting('GuildRankLength'),
    send: (name, position) => controllers.guild.renameLevel(position, name),
  },
};

/** A name is given: to a new guild, to the player's own, or to one of its positions. */
export class NamingMediator extends BaseRender<
  Bound<typeof guildCreateAndRenameView>,
  [mode: number, position?: number]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { title, hint, longest, cost } = this.mode;
    ui.titleLab.text = clientText(title);
    ui.desLab.text = clientText(hint);
    renderLabelCenter(ui.desLab, ui);
    ui.input.maxLength = longest();
    ui.btn_cost.visible = cost !== undefined;
    ui.btn_sure.visible = !cost;
    if (cost) showCost(this, ui.btn_cost, cost()[0]);
    for (const button of [ui.btn_cost, ui.btn_sure]) this.addClickEvent(button, this.confirm);
    const [what, position] = this.openData;
    this.listen(GuildCmd.GUILD_NAME_UPDATE, () => what === Naming.guild && this.closeMe());
    this.listen(GuildCmd.GUILD_LEVEL_NAME_UPDATE, (named) => named === position && this.closeMe());
  }

  private get mode(): Mode {
    return modes[this.openData[0]];
  }

  private confirm(): void {
    const { mode, openData } = this;
    const [what, position = 0] = openData;
    const name = this.ui.input.text.trim();
    if (!checkName(name, mode.longest())) return;
    if (name === '' && what !== Naming.guild) Msg.promptText(mode.hint);
    else if (canPay(mode.cost?.())) mode.send(name, position);
  }
}
