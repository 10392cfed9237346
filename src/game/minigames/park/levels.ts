import type { happyGameLevelItem, happyGameLevelView } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { isLevelOpen } from './rules';
import { canStart, dressStart, showPurse } from './start';

type Item = Bound<typeof happyGameLevelItem>;
const Status = { locked: 0, open: 1, finished: 2 } as const;
const BESIDE_WORD = 110;

/** The levels of a game. The first that wasn't won yet is chosen. */
export class HappyGameLevelMediator extends BaseRender<Bound<typeof happyGameLevelView>, Cfg<'HappyParadiseV2'>> {
  private chosen = 1;
  private rows!: ItemListRender<number, Item>;

  override awake(): void {
    super.awake();
    const { ui, openData: game } = this;
    const levels = Mgr.cfg
      .rowsBy('HappyParadiseLevel', 'gameId', game.gameId)
      .map(({ level }) => level)
      .sort((a, b) => a - b);
    this.chosen = levels.find((level) => !this.isFinished(level)) ?? levels[0];
    ui.titleLab.text = clientText(game.gameName);
    dressStart(ui.btn_start, BESIDE_WORD);
    this.addClickEvent(ui.btn_start, () => {
      if (canStart(game)) controllers.main.gameStart(game.gameId, this.chosen);
    });
    showPurse(this, ui);
    this.rows = this.list(ui.list, this.drawLevel, (_item, level) => this.choose(level));
    this.rows.render(levels, true, false);
    for (const news of [MainCmd.HAPPY_GAME_UPDATE, MainCmd.TASK_UPDATE, MainCmd.HAPPY_GAME_TASK_UPDATE] as const) {
      this.listen(news, () => this.rows.fresh());
    }
  }

  private readonly isFinished = (level: number): boolean =>
    Mgr.data.Main.HappyGame.isFinish(this.openData.gameId, level);

  private choose(level: number): void {
    if (level === this.chosen || !isLevelOpen(level, this.isFinished)) return;
    this.chosen = level;
    this.rows.fresh();
  }

  private drawLevel(item: Item, level: number): void {
    this.textureMgr.addGLoader(item.gameLoader, Paths.getHappyGame(`${this.openData.gameIcon}_level`));
    item.levelLab.text = String(level);
    item.choose.selectedIndex = level === this.chosen ? 1 : 0;
    const isOpen = isLevelOpen(level, this.isFinished);
    item.status.selectedIndex = !isOpen ? Status.locked : this.isFinished(level) ? Status.finished : Status.open;
  }
}
