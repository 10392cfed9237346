import type { cardGiftItem, cardGiftTabItem, cardGiftView } from '../../../../interface/card';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { rewardId } from '../../../widgets/rewards';
import { giftShop } from '../../commerce/shops/eventShops';
import { OfferList } from '../../commerce/shops/offerList';
import { closeWith, giftPools, type Pool } from './pools';

type Pack = Cfg<'PaymentActivityShop'>;
/** The pools with the one to begin with, its activity, or a thing that is looked for as a negative number. */
export type GiftData = readonly [pools: Pool[], index: number] | number | string;

/** The gift packs of each pool. */
export class CardGiftMediator extends BaseRender<Bound<typeof cardGiftView>, GiftData> {
  private pools: readonly Pool[] = [];
  private index = -1;
  private wanted = 0;
  private tabs!: ItemListRender<Pool>;
  private offers!: OfferList<Pack, Bound<typeof cardGiftItem>>;
  /** The packs of a tab stay while the screen is open. */
  private readonly packs = new Map<Pool, readonly Pack[]>();
  /** How often its packs were bought is asked once for each tab. */
  private readonly asked = new Set<number>();

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.index = -1;
    this.packs.clear();
    this.asked.clear();
    const index = this.read(this.openData);
    if (this.pools.length === 0) {
      Msg.promptText(Words.eventIsOver);
      this.closeMe();
      return;
    }
    closeWith(this.pools, this);
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_ef2.png');
    this.tabs = this.list(ui.tabList, this.drawTab, (_cell, pool: Pool) => this.select(this.pools.indexOf(pool)));
    ui.tabList.visible = this.pools.length > 1;
    this.offers = new OfferList(this, ui.list, giftShop(RechargePage.CARD));
    this.listen(MainCmd.ACTIVITY_RECHARGE_UPDATE, this.draw);
    this.onRelease(() => this.dispatch(ActivityCmd.CARD_VIEW_UPDATE));
    this.select(index);
  }

  /** Finds out which pools there are, and which comes first. */
  private read(data: GiftData): number {
    this.wanted = 0;
    if (Array.isArray(data)) {
      this.pools = data[0];
      return Math.max(0, data[1]);
    }
    this.pools = giftPools();
    const id = Number(data) || 0;
    if (id > 0) return id === this.pools[0]?.activityId ? 0 : Math.max(0, this.pools.length - 1);
    this.wanted = -id;
    return Math.max(
      0,
      this.pools.findLastIndex((pool) => this.packsOf(pool).some(this.isWanted)),
    );
  }

  private readonly isWanted = ({ rewardItems }: Pack): boolean => rewardId(rewardItems[0]) === this.wanted;

  private packsOf(pool: Pool): readonly Pack[] {
    let packs = this.packs.get(pool);
    if (!packs) this.packs.set(pool, (packs = Mgr.cfg.getRechargeActivityByActivityId(pool.activityId)));
    return packs;
  }

  private drawTab({ btn }: Bound<typeof cardGiftTabItem>, pool: Pool): void {
    btn.text = clientText(pool.giftTitle);
    btn.selected = pool === this.pools[this.index];
  }

  private select(index: number): void {
    if (index === this.index) return;
    this.index = index;
    this.tabs.render(this.pools, true, false);
    this.draw();
    const { activityId } = this.pools[index];
    if (this.asked.has(activityId)) return;
    this.asked.add(activityId);
    controllers.main.getActivityRechargeTimes(activityId);
  }

  private draw(): void {
    const pool = this.pools[this.index];
    const packs = this.packsOf(pool);
    this.ui.titleLab.text = clientText(pool.giftTitle);
    this.offers.show(packs);
    const place = this.wanted ? packs.findIndex(this.isWanted) : 0;
    this.wanted = 0;
    if (place > 0) this.ui.list.scrollToView(place);
  }
}
