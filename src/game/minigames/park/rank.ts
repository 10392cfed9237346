import type { happyGameRankItem, happyGameRankView } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { DailyRankUser } from '../../../core/session/records/rankInfo';
import type { UserInfo } from '../../../core/session/records/userInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { showHead } from '../../../widgets/heads';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { bandOf } from './rules';

type Game = Cfg<'HappyParadiseV2'>;
type Row = Bound<typeof happyGameRankItem>;
type Tab = GObject & { selected: boolean };
const MEDALS = 3;
const NAME_WIDTH = 180;

/** Who has won most today, by game, and what each place is rewarded with. */
export class HappyGameRankMediator extends BaseRender<Bound<typeof happyGameRankView>, readonly Game[]> {
  private game: Game | undefined;
  private bands: Cfg<'RankDailyReward'>[] = [];
  /** Each rank is asked for once while the screen is open. */
  private readonly asked = new Set<number>();
  private tabs!: ItemListRender<Game>;
  private rows!: ItemListRender<DailyRankUser, Row>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.game = undefined;
    this.asked.clear();
    this.tabs = this.list(ui.tabList, this.drawTab, (_tab, game) => this.select(game));
    this.rows = this.list(ui.list, (row: Row, { rank, value, user }: DailyRankUser) =>
      this.drawPlace(row, rank, value, user),
    );
    this.listen(MainCmd.DAILY_RANK_UPDATE, this.draw);
    showHead(this, ui.head, Mgr.data.User.myUserInfo);
    ui.rank.selectedIndex = MEDALS;
    const [first] = this.openData;
    this.tabs.render(this.openData, true, false);
    if (first) this.select(first);
  }

  private select(game: Game): void {
    const { rankType } = game;
    if (rankType === this.game?.rankType) return;
    this.game = game;
    this.bands = Mgr.cfg.rows('RankDailyReward').filter(({ rankActivityId }) => rankActivityId === rankType);
    this.tabs.fresh();
    if (this.asked.has(rankType)) {
      this.draw();
      return;
    }
    this.asked.add(rankType);
    const ask = () => controllers.main.getDailyRank(rankType);
    ask();
    // Each day the ranks begin anew.
    this.questions.push(ask);
  }

  private drawTab(tab: Tab, game: Game): void {
    tab.text = clientText(game.gameName);
    tab.width = this.ui.tabList.width / this.openData.length;
    tab.selected = game === this.game;
  }

  private draw(): void {
    const { game } = this;
    const rank = game && Mgr.data.Main.getDailyRank(game.rankType);
    if (!rank) return;
    const { User, Main } = Mgr.data;
    this.rows.render(rank.list);
    const own = rank.list.find(({ id }) => id === User.userId);
    if (own) {
      Main.HappyGame.setRank(game.gameId, own.rank);
      Main.HappyGame.setValue(game.gameId, own.value);
    }
    const { HappyGame } = Main;
    this.drawPlace(this.ui, HappyGame.getRank(game.gameId), HappyGame.getValue(game.gameId), User.myUserInfo);
  }

  /** The first place is 0; -1 for somebody who isn't ranked. */
  private drawPlace(row: Row | Bound<typeof happyGameRankView>, place: number, score: number, user?: UserInfo | null) {
    const hasMedal = place >= 0 && place < MEDALS;
    row.rank.selectedIndex = hasMedal ? place : MEDALS;
    row.rankLab.text = place < 0 ? clientText(Words.notOnRanking) : String(place + 1);
    showHead(this, row.head, user);
    renderSaveLab(row.nameLab, user?.name ?? '', NAME_WIDTH);
    row.countLab.text = clientText(Words.rankedScore) + score;
    const reward = bandOf(this.bands, place + 1)?.rewardItems[0];
    row.showReward.selectedIndex = reward ? 1 : 0;
    if (!reward) return;
    renderLoader(this.textureMgr, row.iconLoader, Number(reward.entityID));
    row.valueLab.text = String(reward.value);
  }
}
