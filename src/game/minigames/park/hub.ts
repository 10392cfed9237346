import type { happyGameItem, happyGameView } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { ICONS, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { GameType, PLAYABLE } from './rules';
import { canStart, dressStart, parkActivity, showPurse } from './start';
import { isClaimable } from './taskRules';

type Game = Cfg<'HappyParadiseV2'>;
type Row = Bound<typeof happyGameItem>;
type Sign = { iconLoader: GLoader; nameLoader: GLoader };
const [SCORE_TAB, LEVEL_TAB] = [0, 1];
const Status = { missing: 0, game: 1 } as const;
const BESIDE_WORD = 80;

/** The happy park: its games on two tabs, and the ways to tasks, shop and ranks. */
export class HappyGameMediator extends BaseRender<Bound<typeof happyGameView>, string | number | undefined> {
  private tab = SCORE_TAB;
  private scoreGames: Game[] = [];
  private levelGames: Game[] = [];
  private rows!: ItemListRender<Game, Row>;

  override awake(): void {
    super.awake();
    const { ui, openData } = this;
    this.tab = openData ? whole(openData) : LEVEL_TAB;
    for (const [page, tab, words] of [
      [SCORE_TAB, ui.tab1, Words.scoreGames],
      [LEVEL_TAB, ui.tab2, Words.stageGames],
    ] as const) {
      tab.text = clientText(words);
      this.addClickEvent(tab, () => this.select(page), false);
    }
    showPurse(this, ui);
    const { module } = Mgr;
    this.lead(ui.btn_task, 'icon_happy_01', module.opener(ModuleId.HappyGameTaskModule));
    this.lead(ui.btn_shop, 'icon_happy_02', module.opener(ModuleId.HappyGameShopModule));
    this.lead(ui.btn_rank, 'icon_happy_03', () => module.openModule(ModuleId.HappyGameRankModule, this.scoreGames));

    const games = Mgr.cfg.rows('HappyParadiseV2').toSorted((a, b) => a.sort - b.sort);
    this.scoreGames = games.filter(({ gameType }) => gameType === GameType.score);
    this.levelGames = games.filter(({ gameType }) => gameType !== GameType.score);
    this.rows = this.list(ui.list, this.drawGame);
    this.showTab();

    this.listen(MainCmd.HAPPY_GAME_UPDATE, this.draw);
    this.listen(MainCmd.TASK_UPDATE, this.drawTasks);
    this.listen(MainCmd.HAPPY_GAME_TASK_UPDATE, this.drawTasks);
    controllers.main.getGameInfo();
    controllers.main.getTaskInfo(parkActivity());
    Mgr.local.addTodayOpen(TodayOpenType.HAPPY_GAME);
    this.dispatch(MainCmd.REDPOINT_HAPPYGAME);
  }

  private lead(button: Row['btn_start'] | any, picture: string, open: () => void): void {
    const { iconLoader, nameLoader } = button as Sign;
    renderLoaderByAtlas(iconLoader, ICONS, picture);
    renderLoaderByAtlas(nameLoader, TITLES, picture);
    this.addClickEvent(button, open);
  }

  private select(tab: number): void {
    this.tab = tab;
    this.draw();
  }

  private showTab(): void {
    const { ui, tab } = this;
    ui.btn_rank.visible = tab === SCORE_TAB;
    ui.tab1.selected = tab === SCORE_TAB;
    ui.tab2.selected = tab !== SCORE_TAB;
  }

  private draw(): void {
    this.showTab();
    this.rows.render(this.tab === SCORE_TAB ? this.scoreGames : this.levelGames);
  }

  private drawTasks(): void {
    this.ui.btn_task.redPoint.visible = Mgr.task.getTasks(parkActivity()).some(isClaimable);
  }

  private drawGame(row: Row, game: Game): void {
    const isThere = game.type === PLAYABLE;
    const { getHappyGame } = Paths;
    const picture = isThere ? getHappyGame(game.gameIcon, 'jpg') : getHappyGame('bg_not');
    this.textureMgr.addGLoader(row.bg.bgLoader, picture);
    row.status.selectedIndex = isThere ? Status.game : Status.missing;
    row.desLab.text = isThere ? '' : clientText(Words.comingSoon);
    for (const part of [row.btn_help, row.btn_start, row.rect]) this.removeClickEvent(part);
    if (!isThere) return;
    row.nameLab.text = clientText(game.gameName);
    this.addClickEvent(row.btn_help, () => void Mgr.module.openLoginModule(ModuleId.HelpModule, game.gameRule));
    const isScore = this.tab === SCORE_TAB;
    for (const part of [row.btn_start, row.valueBg, row.valueLab]) part.visible = isScore;
    if (isScore) this.drawScore(row, game);
    else this.drawLevels(row, game);
  }

  private drawScore(row: Row, game: Game): void {
    const { HappyGame } = Mgr.data.Main;
    const { gameId } = game;
    dressStart(row.btn_start, BESIDE_WORD);
    row.valueLab.text = clientText(Words.todaysScore) + HappyGame.getValue(gameId);
    row.timesLab.text = clientText(
      Words.roundsPlayedAndWon,
      HappyGame.getMaxTimes(gameId),
      HappyGame.getSuccessTimes(gameId),
    );
    this.addClickEvent(row.btn_start, () => {
      if (canStart(game)) controllers.main.gameStart(gameId);
    });
  }

  private drawLevels(row: Row, game: Game): void {
    const levels = Mgr.cfg.rowsBy('HappyParadiseLevel', 'gameId', game.gameId).length;
    row.timesLab.text = clientText(Words.stagesPassed, Mgr.data.Main.HappyGame.finishedCount(game.gameId), levels);
    this.addClickEvent(row.rect, () => void Mgr.module.openModule(ModuleId.HappyGameLevelModule, game), false);
  }
}
