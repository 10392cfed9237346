import type { actGameView, actGameView2 } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { closeAt } from '../../../widgets/closeAt';
import { ICONS, renderLoader, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { rewardId } from '../../../widgets/rewards';
import { currentGame, endOf, pictureOf } from './entrance';

type Hub = Bound<typeof actGameView> | Bound<typeof actGameView2>;

/** From here the rounds of a game start. Each takes a ticket. */
abstract class HubRender<UI extends Hub> extends BaseRender<UI> {
  protected game!: Cfg<'ActivityGame'>;

  protected abstract readonly title: string;
  protected abstract begin(): void;

  override awake(): void {
    super.awake();
    const game = currentGame(this.moduleId);
    if (!game) {
      Msg.promptText(Words.eventIsOver);
      this.closeMe();
      return;
    }
    this.game = game;
    closeAt(this, endOf(game.activityId));
    const { ui, textureMgr } = this;
    ui.titleLab.text = clientText(this.title);
    ui.btn_do.text = clientText(Words.startGame);
    textureMgr.addGLoader(ui.bg_l, Paths.getHappyGame(pictureOf(this.game), 'jpg'));
    renderLoader(textureMgr, ui.iconLoader, this.ticket, false);
    this.addClickEvent(ui.btn_do, this.start);
    showAmount(this, ui.countLab, this.ticket);
    // The day's free tickets come with the first answer.
    this.showWith(ActivityCmd.ACT_GAME_UPDATE, ui.btn_do);
    this.begin();
    controllers.events.getActGameInfo(game.activityId);
  }

  protected get ticket(): number {
    return rewardId(this.game.costItems[0]);
  }

  private start(): void {
    if (canPay(this.game.costItems)) controllers.events.actGameStart(this.game.gameId);
  }
}

/** Tiles in layers, and the tasks that bring tickets. */
export class ActGameMediator extends HubRender<Bound<typeof actGameView>> {
  protected readonly title = Words.flowerTiles;

  protected begin(): void {
    const { ui, ticket } = this;
    this.addClickEvent(ui.btn_reward, () => void Mgr.module.openModule(ModuleId.ActGameRewardModule));
    this.addClickEvent(ui.btn_add, Mgr.module.opener(ModuleId.ItemSourceModule, [ticket, 'asked']));
    const showDot = () => {
      ui.redPoint.visible = isRed(RedPointType.AG_TASK);
    };
    this.listen(MainCmd.REDPOINT_AG, showDot);
    showDot();
  }
}

/** The strip behind a score is so much wider than its words. */
const MARGIN = 30;

/** Flowers that grow: what the best round brought, and all rounds together. */
export class ActGameMediator2 extends HubRender<Bound<typeof actGameView2>> {
  protected readonly title = Words.growingFlowers;

  protected begin(): void {
    const { ui, game } = this;
    const { gameId, activityId, spendMax } = game;
    const leads = [
      [ui.btn_target, 'icon_happy_07', ModuleId.ActGameTargetModule],
      [ui.btn_rank, 'icon_happy_03', ModuleId.ActGameRankModule],
    ] as const;
    for (const [button, name, module] of leads) {
      renderLoaderByAtlas(button.iconLoader, ICONS, name);
      renderLoaderByAtlas(button.nameLoader, TITLES, name);
      this.addClickEvent(button, () => void Mgr.module.openModule(module, activityId));
    }
    this.addClickEvent(ui.btn_info, () => void Mgr.module.openModule(ModuleId.HappyGame2048InfoModule));
    this.addClickEvent(ui.btn_add, () => {
      if (Mgr.data.Main.ActGame.getGameBuy(gameId) < spendMax) {
        Mgr.module.openModule(ModuleId.ActGameBuyModule, activityId);
      }
    });
    this.showWith(ActivityCmd.WORKER_UPDATE, ui.historyLab, ui.historyBg, ui.allLab, ui.allBg);
    for (const told of [ActivityCmd.WORKER_UPDATE, ActivityCmd.ACT_GAME_EXIT]) this.listen(told, this.showScores);
    this.showScores();
    controllers.events.getWorkerInfo(activityId);
  }

  private showScores(): void {
    const { historyLab, historyBg, allLab, allBg } = this.ui;
    const { max, all } = Mgr.data.Activity.Worker;
    historyLab.text = clientText(Words.growingBestScore) + max;
    allLab.text = clientText(Words.totalScore) + all;
    historyBg.width = historyLab.textWidth + MARGIN;
    allBg.width = allLab.textWidth + MARGIN;
  }
}
