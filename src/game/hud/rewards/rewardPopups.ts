import { FlowerNews, ItemKind } from '../../../core/config/ids';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { Mgr } from '../../../core/session/locator/mgr';
import { isStep, openStep } from '../../../core/session/player/popupStep';
import { IDUtil } from '../../../core/session/records/idUtil';
import { ModuleId } from '../../../core/ui/screen/moduleId';

interface Special {
  id: number;
  isVase: boolean;
  leadsOn: boolean;
}

const kindOf = (id: number) => Mgr.cfg.row('Item', id)?.type;

/** Shows a reward in one screen, and then each new flower and vase in a screen of its own. */
export class RewardPopups {
  /** The flowers and vases that still wait; the last one comes first. */
  private readonly specials: Special[] = [];
  /** The screen in which one of them is shown now. */
  private shown = 0;
  /** Rewards that came while another was being shown. */
  private readonly waiting: (() => void)[] = [];
  private isTelling = false;

  /** `done` is called when the first of the screens has closed, or at once when there is none. */
  showAlert(
    items: readonly ItemInfo[] | null | undefined,
    leadsOn = false,
    title?: string,
    done?: () => void,
    sign?: string,
  ): void {
    if (!items?.length) return;
    if (Mgr.data.User.isRising || Mgr.module.isOpen(ModuleId.LevelUpModule)) {
      done?.();
      return;
    }
    const { FlowerCard, Vase } = ItemKind;
    const isSpecial = ({ id }: ItemInfo) => [FlowerCard, Vase].some((kind) => kind === kindOf(id));
    const rest = items.filter((item) => !isSpecial(item));
    for (const { id } of items.filter(isSpecial)) this.specials.push({ id, isVase: kindOf(id) === Vase, leadsOn });
    const next = () => {
      this.follow();
      done?.();
    };
    const tell = () => {
      this.isTelling = true;
      openStep(ModuleId.RewardAlertModule, [rest, next, title, sign], next);
    };
    const isBusy = this.isTelling && isStep(ModuleId.RewardAlertModule);
    if (isBusy) this.waiting.push(rest.length > 0 ? tell : next);
    else if (rest.length > 0) tell();
    else next();
  }

  /** A new level has closed what was shown: what waited behind it comes now. */
  goOn(): void {
    if (!isStep(ModuleId.RewardAlertModule)) this.follow();
  }

  private follow(): void {
    this.isTelling = false;
    const following = this.waiting.shift();
    if (following) following();
    else if (!this.isShowing) this.showNext();
  }

  private get isShowing(): boolean {
    return this.shown !== 0 && isStep(this.shown);
  }

  private showNext(): void {
    const special = this.specials.pop();
    this.shown = 0;
    if (!special) return;
    const { id, isVase, leadsOn } = special;
    const next = () => this.showNext();
    this.shown = isVase ? ModuleId.VaseAlertModule : ModuleId.FlowerAlertModule;
    const data = isVase
      ? [id, next]
      : [IDUtil.cardToFlower(id), leadsOn ? FlowerNews.LeadsOn : FlowerNews.Closes, next];
    openStep(this.shown, data, next);
  }
}
