import type { firstRechargeItem, firstRechargeTab, firstRechargeView } from '../../../../interface/firstrecharge';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { ActAndFunType } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportEvent } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { getRechargeShowPrice, renderRechargeBtn, renderRechargeLang } from '../../../widgets/render/prices';
import { ifMany, showReward, times } from '../../../widgets/rewards';
import { seniorRewardsOf } from '../offers/claim';
import { FlowerAbout } from '../offers/flowerAbout';
import { purchaseFixed } from '../purchases';
import { canTakeDay, isFirst, offerDay } from './firstOffers';
import { askForOffer } from './greeting';
import { dayOpens, FIRST_OFFERS, OFFER_DAYS } from './rules';

type Cell = Bound<typeof firstRechargeItem>;

const TAB_SOUND = 'Sound_Common_03';
/** What stands beside the button. */
const Beside = { nothing: 0, oldPrice: 1, words: 2 } as const;
/** The second offer has a scene of its own. */
const SECOND = FIRST_OFFERS[1];

/** The first offers: what each gives at once, and on each of three days. Opened with a good it shows that offer. */
export class FirstRechargeMediator extends BaseRender<Bound<typeof firstRechargeView>, number | undefined> {
  private goodId = 0;
  /** The day that is shown, and the one that the player has asked for. */
  private day = 0;
  private chosen = 0;
  /** Offers whose state was asked for. */
  private asked = 0;
  private tabs!: ItemListRender<number, Bound<typeof firstRechargeTab>>;
  private rewards!: ItemListRender<CfgItem, Cell>;
  private effect: BaseAnimation | null = null;
  private effectName = '';

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    Mgr.local.addTodayOpen(TodayOpenType.FIRST_RECHARGE);
    textureMgr.addPanelBg(ui.bgLoader1, 'first_bg1.png');
    textureMgr.addPanelBg(ui.bgLoader2, 'first_bg2.png');
    for (const [i, tab] of this.dayTabs.entries()) {
      tab.text = clientText(Words.dayNumber, i + 1);
      const choose = () => {
        this.chosen = i + 1;
        this.selectDay(i + 1);
      };
      this.addClickEvent(tab, choose, false, this, [], TAB_SOUND);
    }
    this.tabs = this.list(
      ui.tabList,
      (tab: Bound<typeof firstRechargeTab>, goodId: number) => {
        tab.text = this.nameOf(goodId);
        tab.selected = goodId === this.goodId;
      },
      (_tab, goodId) => this.select(goodId),
    );
    this.rewards = this.list(ui.list, (cell: Cell, reward: CfgItem) => this.drawReward(cell, reward, times));
    this.addClickEvent(ui.btn_do.btnTab, this.act);
    this.goodId = 0;
    this.asked = 0;
    this.effectName = '';
    ui.tabList.visible = false;
    ui.showPrice.selectedIndex = Beside.nothing;
    this.select(this.openData || FIRST_OFFERS[0]);
    this.listen(CommonActivityCmd.FIRST_RECHARGE_INFO, this.askNext);
    this.listen(CommonActivityCmd.FIRST_RECHARGE_UPDATE, this.draw);
    this.askNext();
    // After a break of the line all of them are asked for again, not the first one alone.
    this.questions = [
      () => {
        this.asked = 0;
        this.askNext();
      },
    ];
    reportEvent('Activity', { newbie_activity_click: ActAndFunType.First_Recharge });
  }

  override sleep(): void {
    this.effect?.recover();
    this.effect = null;
    super.sleep();
  }

  private get offers() {
    return Mgr.data.CommonActivity.FirstOffers;
  }

  private get dayTabs() {
    const { tab1, tab2, tab3 } = this.ui;
    return [tab1, tab2, tab3];
  }

  /** The states of all offers have come. */
  private get isKnown(): boolean {
    return this.asked > FIRST_OFFERS.length;
  }

  private get row() {
    return Mgr.cfg.row('PaymentFixed', this.goodId);
  }

  /** When it was bought (server ms); 0 before. */
  private get bought(): number {
    return this.offers.boughtAt(this.goodId);
  }

  private readonly nameOf = (goodId: number) => clientText(Mgr.cfg.row('PaymentFixed', goodId)?.giftNameDes ?? '');

  /** The offers are asked for one after the other. */
  private askNext(): void {
    const next = FIRST_OFFERS[this.asked++];
    if (next) askForOffer(next);
    else this.showOffers();
  }

  /** Each comes after the purchase of the one before it. */
  private showOffers(): void {
    const open = FIRST_OFFERS.filter((goodId) => this.offers.canBuy(goodId));
    this.ui.tabList.visible = open.length > 1;
    this.tabs.render(open, true, false);
    this.draw();
  }

  private select(goodId: number): void {
    if (goodId === this.goodId) return;
    this.goodId = goodId;
    this.chosen = 0;
    this.tabs.fresh();
    this.draw();
  }

  private draw(): void {
    const { ui } = this;
    ui.titleLab.text = this.nameOf(this.goodId);
    // Until the player's state is known there is nothing to sell.
    ui.btn_do.visible = this.isKnown;
    this.showExtra();
    this.selectDay(this.chosen || (OFFER_DAYS.find((day) => this.offers.isTaken(this.goodId, day)) ?? 1));
  }

  /** What comes on top while the offer is new. */
  private showExtra(): void {
    const { ui, row } = this;
    const end = Mgr.data.Main.Recharge.getPrivilegeTime(this.goodId) + (row?.extraTime ?? 0) * 1000;
    const isShown = serverTime() < end;
    const show = (isVisible: boolean) => {
      ui.timeBox.visible = isVisible;
      ui.reward2.visible = isVisible;
    };
    show(isShown);
    stopCountDown(this, ui.timeBox.timeLab);
    if (!isShown) return;
    ui.timeBox.desLab.text = '优惠时间充值，额外获得以上奖励';
    showReward(this, ui.reward2, row?.extraItems[0]);
    countDown(this, ui.timeBox.timeLab, end, undefined, () => show(false));
  }

  private selectDay(day: number): void {
    const { ui, textureMgr, goodId } = this;
    this.day = day;
    for (const [i, tab] of this.dayTabs.entries()) {
      tab.selected = i + 1 === day;
      tab.redPoint.visible = i + 1 !== day && canTakeDay(goodId, i + 1);
    }
    const isSecond = goodId === SECOND;
    ui.bgLoader1.visible = !isSecond;
    ui.bgLoader2.visible = isSecond;
    const row = offerDay(goodId, day);
    const { getWordImg } = Paths;
    textureMgr.addGLoader(ui.wordLoader, getWordImg(`bg_firstRecharge${isSecond ? 2 : 1}`));
    textureMgr.addGLoader(ui.wordLoader2, getWordImg(row?.showWord ?? ''));
    textureMgr.addGLoader(ui.wordLoader3, getWordImg(row?.showPrice ?? ''));
    this.showEffect(row?.showAni ?? '');
    const best = row && seniorRewardsOf(row, !this.isKnown || this.offers.isTaken(goodId, day))[0];
    this.drawReward(ui.reward, best, ifMany);
    this.rewards.render(row?.commRewards);
    if (this.isKnown) this.showButton();
  }

  private showEffect(name: string): void {
    if (!name || name === this.effectName) return;
    this.effectName = name;
    this.effect?.recover();
    this.effect = this.ui.aniShow.addSprite(BaseAnimation.create('skel'));
    this.effect.play('idle', -1);
    this.effect.load(name, 'effect');
  }

  private drawReward(cell: Cell, reward: CfgItem | undefined, count: (count: number) => string): void {
    cell.color.selectedIndex = this.goodId === SECOND ? 1 : 0;
    showReward(this, cell, reward, { count });
  }

  /** Sells the offer, or gives the reward of the day. */
  private showButton(): void {
    const { ui, goodId, day, bought } = this;
    const isTaken = this.offers.isTaken(goodId, day);
    const opens = dayOpens(bought, day);
    const isWaiting = !isTaken && opens > serverTime();
    const priceId = this.row?.rechargeId ?? 0;
    stopCountDown(this, ui.priceLab);
    ui.btn_do.grayed = bought > 0 && isTaken;
    if (!bought) {
      renderRechargeBtn(ui.btn_do, priceId);
      ui.priceLab.text = getRechargeShowPrice(priceId);
      ui.showPrice.selectedIndex = Beside.oldPrice;
      return;
    }
    renderRechargeLang(ui.btn_do, isTaken ? Words.claimed : isWaiting ? Words.notTimeYet : Words.claim);
    ui.showPrice.selectedIndex = isWaiting ? Beside.words : Beside.nothing;
    if (!isWaiting) return;
    const words = (seconds: number) => clientText(Words.claimableIn, TimeUtil.secondsToHMS(seconds));
    countDown(this, ui.priceLab, opens, words, () => this.selectDay(day));
  }

  private act(): void {
    const { goodId, day, bought } = this;
    if (this.offers.isTaken(goodId, day)) return;
    if (!bought) {
      if (this.offers.canBuy(goodId)) purchaseFixed(goodId, RechargePage.FIRST_RECHARGE);
      else Msg.promptText(Words.buyEarlierGiftsFirst);
      return;
    }
    const row = canTakeDay(goodId, day) && offerDay(goodId, day);
    if (!row) return;
    if (isFirst(goodId)) controllers.offers.getFlowerActReward(FlowerAbout.offerDay, row.id);
    else controllers.offers.getSurpriseGiftReward(row.id);
  }
}
