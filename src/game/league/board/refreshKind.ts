import type { guildMatchTaskFreshSetItem, guildMatchTaskFreshSetView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderCheckBox } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { refreshCost } from '../../guild/league/rules';

const KINDS = [1, 2, 3];
const WORDS = 917;

/** What kind of task a paid refresh brings. */
export class GuildMatchTaskFreshSetMediator extends BaseRender<Bound<typeof guildMatchTaskFreshSetView>> {
  override awake(): void {
    super.awake();
    this.list(this.ui.list, this.drawKind).render(KINDS);
  }

  private drawKind(row: Bound<typeof guildMatchTaskFreshSetItem>, kind: number): void {
    const [price] = refreshCost(Config.MatchOther, kind - 1) ?? [];
    row.indexLab.text = String(kind);
    row.desLab.text = clientText(`CN_${WORDS + kind}`);
    if (price) renderLoader(this.textureMgr, row.costIcon, Number(price.entityID));
    row.costLab.text = String(price?.value ?? 0);
    renderCheckBox(row.checkBox, kind === Mgr.data.Guild.matchFreshType);
    this.addClickEvent(row.checkBox, () => {
      Mgr.data.Guild.matchFreshType = kind;
      this.dispatch(GuildCmd.GUILD_MATCH_TASK_FRESH_SET);
      this.closeMe();
    });
  }
}
