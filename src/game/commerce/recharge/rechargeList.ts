import type { rechargeChooseItemS, rechargeItem, rechargeView } from '../../../../interface/recharge';
import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargeEnum, RechargePage } from '../../../core/session/records/kinds';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { follow } from '../../../widgets/follow';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderMoneyButton } from '../../../widgets/render/prices';
import { getLimitCountDes } from '../../../widgets/render/texts';
import { rewardCount, rewardId, showReward } from '../../../widgets/rewards';
import { Tabs } from '../../../widgets/tabs';
import { GoodKind, RightsCard } from '../purchase/goods';
import { purchase, purchaseGood } from '../purchases';
import { vipWords } from '../vip/vipTime';
import { boughtOf, isLimited, isSoldOut } from './soldOut';

type Good = Cfg<'PaymentGood'>;
type Row = Bound<typeof rechargeItem>;

const NO_TAG = '-1';
/** The amount stands in the middle of this part of the row. */
const AMOUNT = { x: 167, width: 243, gap: 30 };
const SIGN_GAP = 6;
/** The middles of one, two or three rewards. */
const PLACES = [[], [292], [256, 338], [221, 292, 363]];

/** A gift that lets choose names its package instead of a price. */
const packageOf = ({ rechargeId }: Good) => Mgr.cfg.row('OptionalGiftPackage', rechargeId);
const priceOf = (good: Good): number =>
  good.type === GoodKind.choice ? (packageOf(good)?.rechargeId ?? 0) : good.rechargeId;

/** Jewels, gold, cards and gifts for money. */
export class RechargeMediator extends BaseRender<Bound<typeof rechargeView>, number | undefined> {
  private tabs!: Tabs;
  private rows!: ItemListRender<Good>;
  private pages: Good[][] = [];
  private shown = -1;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const tabs = [ui.tab_0, ui.tab_1, ui.tab_2];
    const names = [
      Mgr.cfg.getItemName(FixedItemId.Diamond),
      Mgr.cfg.getItemName(FixedItemId.Gold),
      clientText(Words.specialOffer),
    ];
    for (const [i, tab] of tabs.entries()) tab.title.text = names[i];
    const goods = [...Mgr.cfg.rows('PaymentGood')].sort((a, b) => a.sort - b.sort || a.goodId - b.goodId);
    this.pages = [[GoodKind.diamonds], [GoodKind.gold], [GoodKind.things, GoodKind.choice]].map((kinds: number[]) =>
      goods.filter(({ type }) => kinds.includes(type)),
    );
    this.rows = this.list(ui.list, this.drawRow);
    this.shown = -1;
    this.tabs = new Tabs(this, tabs, (page) => this.show(page));
    this.tabs.select(this.openData === 1 || this.openData === 2 ? this.openData : 0);
    const update = () => this.rows.render(this.pages[this.shown], false);
    this.listen(MainCmd.RECHARGE_UPDATE, update);
    follow(this, () => vipWords() + videoFreeWords(), update);
    Mgr.local.addTodayOpen(TodayOpenType.RECHARGE);
    this.dispatch(MainCmd.REDPOINT_RECHARGE);
  }

  private show(page: number): void {
    if (page === this.shown) return;
    this.shown = page;
    this.ui.button.selectedIndex = page;
    this.rows.render(this.pages[page]);
  }

  private drawRow(row: Row, good: Good): void {
    const { type, icon, giftNameDes, limit, limitType, show } = good;
    row.status.selectedIndex = type - 1;
    row.txt_name.text = clientText(giftNameDes);
    this.textureMgr.addGLoader(row.loader_icon, Paths.getRechargeIcon(icon));
    const isGone = isSoldOut(good);
    row.btn_recharge.grayed = isGone;
    renderMoneyButton(row.btn_recharge, priceOf(good));
    row.limitLab.visible = isLimited(good);
    if (row.limitLab.visible) row.limitLab.text = getLimitCountDes(limitType, limit, boughtOf(good), false);
    const isTagged = show !== NO_TAG && (type !== GoodKind.diamonds || boughtOf(good) === 0);
    row.show.selectedIndex = isTagged ? 1 : 0;
    if (isTagged) for (const label of [row.doubleLab, row.doubleLab2]) label.text = clientText(show);

    if (type === GoodKind.diamonds) this.drawDiamonds(row, good);
    else if (type === GoodKind.gold) row.txt_count2.text = StringUtil.formatCount(amountOf(good), 0);
    else if (type === GoodKind.things) this.drawThings(row, good);
    else this.drawChoice(row, good);

    this.addClickEvent(row.btn_recharge, () => this.buy(good));
    this.addClickEvent(row.rect, () => this.explain(good));
    this.addClickEvent(row.chooseRect, () => !isSoldOut(good) && this.choose(good));
  }

  /** The first purchase brings twice as much. */
  private drawDiamonds(row: Row, good: Good): void {
    const isDoubled = boughtOf(good) === 0;
    const count = amountOf(good);
    const { img_d, img_line, txt_count, txt_disCount } = row;
    txt_disCount.text = isDoubled ? String(count) : '';
    txt_count.text = String(isDoubled ? 2 * count : count);
    txt_disCount.visible = img_line.visible = isDoubled;
    const numbers = isDoubled ? [txt_disCount, txt_count] : [txt_count];
    const gaps = AMOUNT.gap * (numbers.length - 1) + SIGN_GAP;
    const parts = [img_d, ...numbers];
    let x = AMOUNT.x + (AMOUNT.width - gaps - parts.reduce((sum, { width }) => sum + width, 0)) / 2;
    for (const part of parts) {
      part.x = x;
      x += part.width + (part === img_d ? SIGN_GAP : AMOUNT.gap);
    }
    img_line.x = txt_disCount.x;
    img_line.width = txt_disCount.width;
  }

  private drawThings(row: Row, { goodId, rewardItems }: Good): void {
    const card = rewardItems.length === 1 ? cards[goodId] : undefined;
    row.txt_des.text = card ? card.about() : '';
    const slots = [row.itme_0, row.item_1, row.item_2];
    for (const [i, slot] of slots.entries()) {
      showReward(this, slot, card ? undefined : rewardItems[i], { count: String });
      const place = PLACES[Math.min(rewardItems.length, slots.length)][i];
      if (place) slot.x = place - slot.width / 2;
    }
  }

  private drawChoice(row: Row, good: Good): void {
    const chosen = Mgr.data.Main.Recharge.getChooseIndex(good.goodId);
    const cells = packageOf(good)?.cellNum ?? 0;
    for (const [i, cell] of [row.choose1, row.choose2, row.choose3].entries()) {
      cell.visible = i < cells;
      if (cell.visible) this.drawChosen(cell, Mgr.cfg.row('OptionalGiftPackageItem', chosen[i]));
    }
  }

  private drawChosen(
    cell: Bound<typeof rechargeChooseItemS>,
    choice: Cfg<'OptionalGiftPackageItem'> | undefined,
  ): void {
    cell.show.selectedIndex = choice ? 1 : 0;
    if (!choice) return;
    const [reward] = choice.rewardItems;
    renderLoader(this.textureMgr, cell.iconLoader, rewardId(reward), false);
    cell.countLab.text = String(rewardCount(reward));
  }

  private buy(good: Good): void {
    const { goodId, type, rechargeId } = good;
    if (isSoldOut(good)) Msg.promptText(Words.purchaseLimitReached);
    else if (type !== GoodKind.choice) purchaseGood(good);
    else {
      const chosenIds = Mgr.data.Main.Recharge.getChooseIndex(goodId);
      if (chosenIds.length === 0) {
        this.choose(good);
        return;
      }
      const page = RechargePage.CHOOSE_GIFT;
      purchase({ id: rechargeId, kind: RechargeEnum.pay_choose, page, priceId: priceOf(good), chosenIds });
    }
  }

  private choose(good: Good): void {
    Mgr.module.openModule(ModuleId.ChooseGiftModule, good);
  }

  private explain(good: Good): void {
    const screen = cards[good.goodId]?.screen;
    if (screen) Mgr.way.openPay(screen, good);
  }
}

const amountOf = ({ rewardItems }: Good): number => Number(rewardItems[0]?.value ?? 0);

function videoFreeWords(): string {
  const { isVideoFree, videoRewardTime } = Mgr.data.User;
  const seconds = isVideoFree ? (videoRewardTime - serverTime()) / 1000 : 0;
  return seconds > 0
    ? clientText(Words.videoFreeTimeLeft, TimeUtil.secondsToWordDHM(seconds))
    : clientText(Words.videoFreeMonth);
}

/** Cards tell how long their rights still last, and lead to what these are. */
const cards: Readonly<Record<number, { readonly screen: number; about(): string } | undefined>> = {
  [RightsCard.vip]: { screen: ModuleId.VIPModule, about: vipWords },
  [RightsCard.videoFree]: { screen: ModuleId.VideoFreeModule, about: videoFreeWords },
};
