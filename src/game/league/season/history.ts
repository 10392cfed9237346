import type { guildMatchHistoryView, guildMatchShopHistoryItem } from '../../../../interface/guildmatch';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showPicture, showTier } from '../words';

/** A tier, and how many seasons the guild has played in it. */
export function drawTier(screen: BaseRender, row: Bound<typeof guildMatchShopHistoryItem>, tier: number): void {
  const { getGuildImg } = Paths;
  showPicture(screen, row.bgLoader, getGuildImg(`guild_rank_top_bg${tier}`));
  showPicture(screen, row.iconLoader, getGuildImg(`guild_level_icon${tier}`));
  row.countLab.text = `x${Mgr.data.Guild.league.getHistory(tier)}`;
  showTier(row.desLab, tier);
}

/** The seasons of the guild, by tier. */
export class GuildMatchHistoryMediator extends BaseRender<Bound<typeof guildMatchHistoryView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const rows = this.list(ui.list, (row: Bound<typeof guildMatchShopHistoryItem>, tier: number) =>
      drawTier(this, row, tier),
    );
    const draw = () => rows.render(Mgr.cfg.getGuildMatchRankIndexs());
    draw();
    this.listen(GuildCmd.GUILD_MATCH_INFO, draw);
  }
}
