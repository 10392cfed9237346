import type { cardBookItem, cardBookView } from '../../../../interface/card';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { BoxBar } from '../../../widgets/boxBar';
import { closeAt } from '../../../widgets/closeAt';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { boxStep } from '../boxStep';
import { hasFlower, litStars, type Pool, starBook } from './pools';

const SLOTS = 12;
const Page = { coming: 0, missing: 1, owned: 2 } as const;
const NAME = 150;

/** Shows the flower of a star with its sign, and as much of its name as `width` holds. */
export function showStar(
  screen: BaseRender,
  ui: Pick<Bound<typeof cardBookItem>, 'iconLoader' | 'starLoader' | 'nameLab' | 'nameRect' | 'desLab'>,
  { d_flower, starType }: Pool,
  width: number,
): void {
  const name = Mgr.cfg.getItemName(d_flower);
  renderLoader(screen.textureMgr, ui.iconLoader, d_flower);
  screen.textureMgr.addGLoader(ui.starLoader, Paths.getMainPath(`icon_starSign_${starType}a`));
  renderSaveLab(ui.nameLab, name, width);
  ui.desLab.text = clientText(Words.alreadyOwned);
  screen.removeTip(ui.nameRect);
  screen.addHint(ui.nameRect, name);
}

/** The stars whose flowers the player has won, and boxes for having many. */
export class CardBookMediator extends BaseRender<Bound<typeof cardBookView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { activityId = 0, endTime = 0 } = starBook() ?? {};
    closeAt(this, endTime * 1000);
    const stars = litStars();
    const steps = Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId).map(boxStep);
    const boxes = new BoxBar(this, ui, [ui.box0, ui.box1, ui.box2, ui.box3], steps, Words.constellationsNeeded);
    ui.valueLab.text = String(stars);
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, () => boxes.show(stars));
    boxes.show(stars);
    this.list(ui.list, this.draw).render(
      Mgr.cfg
        .getStarIds()
        .slice(0, SLOTS)
        .map((pool) => pool ?? null)
        .map((pool) => [pool]),
    );
  }

  private draw(cell: Bound<typeof cardBookItem>, [pool]: [Pool | null]): void {
    cell.status.selectedIndex = pool ? (hasFlower(pool) ? Page.owned : Page.missing) : Page.coming;
    if (!pool) {
      cell.desLab2.text = clientText(Words.comingSoon);
      return;
    }
    showStar(this, cell, pool, NAME);
    cell.btn_do.text = clientText(Words.goGet);
    this.addClickEvent(cell.btn_do, () => this.look(pool));
  }

  /** Leads to where the flower can be won. */
  private look({ activityId, isRecall, recallTime }: Pool): void {
    if (activityId === Mgr.way.firstActivity(ActAndFunType.STAR_CARD)?.activityId) {
      if (!Mgr.module.isOpen(ModuleId.CardModule)) Mgr.module.openModule(ModuleId.CardModule);
    } else if (!isRecall || serverTime() < recallTime * 1000) {
      Msg.promptText(Words.starReturnNotStarted);
      return;
    } else {
      Mgr.module.openModule(ModuleId.CardCallModule);
      Mgr.module.closeModule(ModuleId.CardModule);
    }
    this.closeMe();
  }
}
