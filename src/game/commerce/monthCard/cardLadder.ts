import type { CfgItem } from '../../../core/config/tables/cells';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Controller } from '../../../engine/toolkit/controller';
import type { GList } from '../../../engine/toolkit/list';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { type ClaimSlot, claimOf, showClaim } from '../../../widgets/claims';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { type RewardSlot, showReward } from '../../../widgets/rewards';
import { isTaken, seniorReward, type Tier, tiersOf } from './monthCards';
import { hasMore, Track } from './tracks';

type RewardCell = GObject & RewardSlot & ClaimSlot & { readonly lock: Controller };
type TierRow = GObject & {
  readonly levelLab: GObject;
  readonly iconLoader: GLoader;
  readonly lockImg: GObject;
  readonly reward1: RewardCell;
  readonly reward2: RewardCell;
};

/** The tiers of a month card, with a free reward and one for the owner of the card. */
export class CardLadder {
  readonly tiers: readonly Tier[];
  private readonly rows: ItemListRender<Tier, TierRow>;

  /** `offer` sells the card. A screen that shows the highest tier by itself says so. */
  constructor(
    private readonly screen: BaseRender,
    list: GList<TierRow>,
    private readonly activityId: number,
    private readonly offer: () => void,
    isLastApart = false,
  ) {
    const tiers = tiersOf(activityId);
    this.tiers = isLastApart ? tiers.slice(0, -1) : tiers;
    this.rows = screen.list(list, (row: TierRow, tier: Tier) => this.draw(row, tier));
  }

  get points(): number {
    return Mgr.data.CommonActivity.BigMonthCard.getPoint(this.activityId);
  }

  get needsPoints(): boolean {
    return hasMore(tiersOf(this.activityId), this.points, this.isOwned);
  }

  get isOwned(): boolean {
    return Mgr.data.CommonActivity.BigMonthCard.getState(this.activityId);
  }

  /** `isFirst` brings the first tier into view that was passed and still has something. */
  show(isFirst = false): void {
    this.rows.render(this.tiers, false, true, isFirst ? this.firstOpen : 0);
  }

  private get firstOpen(): number {
    const passed = this.tiers.filter(({ target }) => target < this.points);
    const isOpen = (tier: Tier) => !isTaken(tier, Track.common) || (this.isOwned && !isTaken(tier, Track.senior));
    const open = passed.findIndex(isOpen);
    return open < 0 ? passed.length - 1 : open;
  }

  private draw(row: TierRow, tier: Tier): void {
    row.levelLab.text = String(tier.target);
    renderLoader(this.screen.textureMgr, row.iconLoader, tier.itemId, false);
    row.lockImg.visible = this.points < tier.target && tier !== this.tiers.at(-1);
    this.drawReward(row.reward1, Track.common, tier, tier.commonReward);
    this.drawReward(row.reward2, Track.senior, tier, seniorReward(tier));
  }

  private drawReward(cell: RewardCell, track: number, tier: Tier, [reward]: readonly CfgItem[]): void {
    const isFree = track === Track.common || this.isOwned;
    const isReached = this.points >= tier.target;
    cell.lock.selectedIndex = isFree ? 1 : 0;
    showClaim(this.screen, cell, claimOf(isReached && isFree, isReached && isTaken(tier, track)));
    showReward(this.screen, cell, reward);
    this.screen.addClickEvent(cell, () => this.take(track, tier), false);
  }

  take(track: number, tier: Tier): void {
    if (track === Track.senior && !this.isOwned) this.offer();
    else if (this.points < tier.target) Msg.promptText(Words.notEnoughPoints);
    else if (isTaken(tier, track)) Msg.promptText(Words.claimed);
    else controllers.offers.getBMCReward(this.activityId, track, tier.id);
  }
}
