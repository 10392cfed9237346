import type { cardAlertCard, cardAlertItem, cardAlertView } from '../../../../interface/card';
import { ActAndFunType, FlowerNews, ItemKind } from '../../../core/config/ids';
import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { lottery } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { IDUtil } from '../../../core/session/records/idUtil';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { playBurst } from '../../../widgets/burst';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { rewardCount, rewardId } from '../../../widgets/rewards';
import { unwrap } from '../../../widgets/unwrap';
import { gainOf } from './requests';

type Item = Bound<typeof cardAlertItem>;

const COLUMNS = 4;
const CELL = { width: 133, height: 137 };
const [STAYS, HALF] = [1000, 200];
const SOUND = 'Sound_Congratulation_01';
const { Flower, FlowerCard, Dress } = ItemKind;
/** Their amount isn't told, or told in words. */
const UNCOUNTED: readonly (number | undefined)[] = [Flower, FlowerCard, Dress];

/** Whose light is whose: the pages of `light`. */
const SHINING: readonly (number | undefined)[] = [
  ActAndFunType.ETERNAL_FLOWER,
  ActAndFunType.SPRING,
  ActAndFunType.WORKER,
];

const kindOf = (id: number) => Mgr.cfg.row('Item', id)?.type;

/** All that was drawn, side by side. What was there already turns into its replacement. */
export class CardAlertMediator extends BaseRender<Bound<typeof cardAlertView>, lottery.LOTTERY[]> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const list = this.sorted();
    const isAlone = list.length === 1;
    const cells = isAlone ? [ui.reward] : list.map((_, i) => this.add(i, list.length));
    ui.state.selectedIndex = isAlone ? 0 : 1;
    const { activityId = 0 } = Mgr.cfg.row('LotteryItem', list[0].lotteryId) ?? {};
    ui.light.selectedIndex = Math.max(0, SHINING.indexOf(Mgr.cfg.row('Activity', activityId)?.funId));
    const opened = unwrap(this, cells, () => playBurst(this, ui.effectContainer, 'tx_gonxihuode_01'));
    for (const [i, cell] of cells.entries()) this.show(cell, list[i], opened);
    this.addClickEvent(ui.btn_ok, this.closeMe);
    this.playSoundEffect(SOUND);
  }

  override sleep(): void {
    const card = this.sorted()
      .flatMap((record) => gainOf(record)[0] ?? [])
      .findLast((gain) => kindOf(rewardId(gain)) === FlowerCard);
    if (card) {
      Mgr.module.openNext(ModuleId.FlowerAlertModule, [IDUtil.cardToFlower(rewardId(card)), FlowerNews.Closes]);
    }
    super.sleep();
  }

  /** The rarest come first. */
  private sorted(): lottery.LOTTERY[] {
    const place = ({ lotteryId }: lottery.LOTTERY) => {
      const row = Mgr.cfg.row('LotteryItem', lotteryId);
      return [row?.rarityType ?? 0, row ? rewardId(row.rewardItems[0]) : 0];
    };
    return [...this.openData].sort((a, b) => {
      const [[rarity, id], [otherRarity, otherId]] = [place(a), place(b)];
      return rarity - otherRarity || id - otherId;
    });
  }

  /** The last row stands in the middle too. */
  private add(i: number, count: number): Item {
    const item = UIPackage.createObject('card', 'cardAlertItem') as Item;
    this.ui.rewards.addChild(item);
    const row = Math.floor(i / COLUMNS);
    const missing = Math.max(0, (row + 1) * COLUMNS - count);
    item.setXY(((i % COLUMNS) + missing / 2) * CELL.width, row * CELL.height);
    this.onRelease(() => item.dispose());
    return item;
  }

  /** It lies in a bud until all are `opened` (ms). */
  private show({ card, cover }: Item, { lotteryId, isReplace }: lottery.LOTTERY, opened: number): void {
    const row = Mgr.cfg.row('LotteryItem', lotteryId);
    if (!row) return;
    cover.rarity.selectedIndex = row.rarityType - 1;
    TweenUtil.clearTarget(card);
    card.scaleX = 1;
    this.draw(card, row.rewardItems[0], isReplace ? Words.alreadyOwned : '');
    if (!isReplace) return;
    TweenUtil.get(card)
      .wait(opened + STAYS)
      .to({ scaleX: 0 }, HALF)
      .then(() => this.draw(card, row.replaceItems[0], Words.turnedIntoGift))
      .to({ scaleX: 1 }, HALF);
    this.onRelease(() => TweenUtil.clearTarget(card));
  }

  private draw(card: Bound<typeof cardAlertCard>, thing: CfgItem, note: string): void {
    const id = rewardId(thing);
    const isFlower = kindOf(id) === Flower;
    renderQuality(this.textureMgr, card.qualityImg, id);
    renderLoader(this.textureMgr, card.iconLoader, id, false);
    card.countLab.text = `x${rewardCount(thing)}`;
    card.storageLab.text = isFlower ? clientText(Words.cardAmount) + rewardCount(thing) : '';
    card.showStorage.selectedIndex = isFlower ? 1 : 0;
    card.showCount.selectedIndex = UNCOUNTED.includes(kindOf(id)) ? 0 : 1;
    card.ownLab.text = note && clientText(note);
  }
}
