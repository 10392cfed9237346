import type { guildMatchBoxItem, guildMatchBoxShowItem, guildMatchBoxView } from '../../../../interface/guildmatch';
import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { showCost } from '../../../widgets/goods';
import { coverWindow } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { times } from '../../../widgets/rewards';
import { showPicture, showTier } from '../words';

type Box = Cfg<'GuildCompetitionReward'>;
const MANY = 10;
/** Where the content of a tier's box shows. */
const CONTENT: Record<number, [x: number, y: number]> = {
  1: [234, 690],
  2: [529, 690],
  3: [234, 978],
  4: [529, 978],
};

/** Boxes for the member's points, and one of each tier for keys. */
export class GuildMatchBoxMediator extends BaseRender<Bound<typeof guildMatchBoxView>> {
  private content!: ItemListRender<CfgItem>;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    coverWindow(ui.rect, ui);
    this.showContent();
    renderLoader(textureMgr, ui.iconImg1, FixedItemId.LeagueCoin);
    renderLoader(textureMgr, ui.iconImg2, FixedItemId.LeagueKey);
    textureMgr.addGLoader(ui.desLoader, Paths.getWordImg('guild_reward_des'));
    showAmount(this, ui.countLab1, FixedItemId.LeagueCoin);
    showAmount(this, ui.countLab2, FixedItemId.LeagueKey);
    this.addClickEvent(ui.rect, () => this.showContent(), false);
    const common = Mgr.cfg.getGuildMatchBox();
    if (common) {
      showCost(this, ui.btn_one, common.costItems[0]);
      showCost(this, ui.btn_ten, common.costItems[0], MANY);
      this.addClickEvent(ui.btn_one, () => this.open(common, 1));
      this.addClickEvent(ui.btn_ten, () => this.open(common, MANY));
    }
    this.content = this.list(ui.show.list, this.drawItem);
    const boxes = Mgr.cfg.getGuildMatchBoxIndexs().sort((a, b) => a - b);
    const list = this.list(ui.list, this.drawBox);
    list.render(boxes.flatMap((id) => Mgr.cfg.row('GuildCompetitionReward', id) ?? []));
    // The next battle may find the guild in another tier.
    this.listen(GuildCmd.GUILD_MATCH_INFO, () => list.fresh());
  }

  private drawBox(cell: Bound<typeof guildMatchBoxItem>, box: Box): void {
    const { getGuildImg } = Paths;
    showPicture(this, cell.bgLoader, getGuildImg(`guild_rank_top_bg${box.quality}`));
    showPicture(this, cell.iconLoader, getGuildImg(`box_${box.quality}`));
    showTier(cell.nameLab, box.quality);
    showCost(this, cell.btn_cost, box.costItems[0]);
    cell.status.selectedIndex = this.isOwn(box) ? 1 : 0;
    this.addClickEvent(cell.btn_cost, () => {
      if (this.isOwn(box)) this.open(box, 1);
      else Msg.promptText(Words.onlyOwnRankChest);
    });
    this.addClickEvent(cell.rect, () => this.showContent(box), false);
  }

  private isOwn({ quality }: Box): boolean {
    return quality === Mgr.data.Guild.info.rank;
  }

  private open({ indexId, costItems }: Box, count: number): void {
    if (canPay(costItems, count)) controllers.guild.matchOpenBox(indexId, count);
  }

  /** Without a box it goes away. */
  private showContent(box?: Box): void {
    const { rect, show } = this.ui;
    rect.visible = show.visible = !!box;
    if (!box) return;
    show.setXY(...(CONTENT[box.quality] ?? CONTENT[1]));
    this.content.render(box.rewardItems);
  }

  private drawItem(cell: Bound<typeof guildMatchBoxShowItem>, { entityID, value }: CfgItem): void {
    renderLoader(this.textureMgr, cell.iconLoader, Number(entityID));
    cell.countLab.text = times(Number(value));
  }
}
