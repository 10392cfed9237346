import type { guildOrderLogItem, guildOrderLogView } from '../../../../../interface/guild';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { RankInfo } from '../../../../core/session/records/rankInfo';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showHead } from '../../../../widgets/heads';
import { renderSaveLab } from '../../../../widgets/render/fit';
import { Tabs } from '../../../../widgets/tabs';
import { percentOf } from '../../rules/orders';

const NAME = { own: 210, other: 230 };
const MEDALS = 3;
const UNRANKED = -1;

/** Who has done how much for the orders, today and the day before. */
export class GuildOrderLogMediator extends BaseRender<Bound<typeof guildOrderLogView>> {
  private places!: ItemListRender<RankInfo>;
  private tabs!: Tabs;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const { User } = Mgr.data;
    showHead(this, ui.head, User.myUserInfo);
    renderSaveLab(ui.nameLab, User.userName, NAME.own);
    // Each opening asks anew.
    Mgr.data.Guild.orders.orderRanks.clear();
    this.places = this.list(ui.list, this.draw);
    const open = (period: number) => {
      if (Mgr.data.Guild.orders.orderRanks.has(period)) this.show();
      else controllers.guild.getOrderLog(period);
    };
    this.tabs = new Tabs(this, [ui.tab_1, ui.tab_2], open);
    this.listen(GuildCmd.GUILD_ORDER_LOG_UPDATE, this.show);
    this.tabs.select(0);
    // The line may break after either tab, and from midnight on both tell of another day.
    this.questions = [
      () => {
        Mgr.data.Guild.orders.orderRanks.clear();
        open(this.tabs.page);
      },
    ];
  }

  private show(): void {
    const { ui } = this;
    const rank = Mgr.data.Guild.orders.orderRanks.get(this.tabs.page);
    // The answer may be that of the other tab.
    if (!rank) return;
    const { places, ownPlace, ownValue } = rank;
    this.places.render(places);
    ui.noBox.visible = places.length === 0;
    ui.rankLab.text = ownPlace === UNRANKED ? clientText(Words.notOnRanking) : String(ownPlace);
    ui.pbLab.text = `${percentOf(ownValue)}%`;
  }

  private draw(cell: Bound<typeof guildOrderLogItem>, { index, value, user }: RankInfo): void {
    const hasMedal = index <= MEDALS;
    cell.iconLoader.visible = hasMedal;
    cell.rankLab.visible = !hasMedal;
    if (hasMedal) this.textureMgr.addGLoader(cell.iconLoader, Paths.getMainPath(`rank_icon${index}`));
    else cell.rankLab.text = String(index);
    showHead(this, cell.head, user);
    renderSaveLab(cell.nameLab, user?.name ?? '', NAME.other);
    cell.desLab.text = clientText(Words.contribution);
    cell.pbLab.text = `${percentOf(value)}%`;
  }
}
