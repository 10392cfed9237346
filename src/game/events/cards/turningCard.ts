import type { cardItemBig, cardItemSmall } from '../../../../interface/card';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { ItemKind } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { lottery } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { rewardCount, rewardId } from '../../../widgets/rewards';

type Place = Bound<typeof cardItemBig> | Bound<typeof cardItemSmall>;

/** By rarity, from 1 on: what it is called, and how long a rare card is awaited (ms) with which action. */
const NAMES = [Words.legendaryCard, Words.treasuredCard, Words.commonCard];
const RARE: Record<number, { action: string; ms: number } | undefined> = {
  1: { action: 'animation1', ms: 2660 },
  2: { action: 'animation', ms: 1330 },
};
/** Plays while a rare card is awaited. */
export const RARE_EFFECT = 'tx_draw_02a';
const [HALF, STAYS] = [200, 1000];
const MARGIN = 20;
/** These are there once or not at all. */
const SINGLE: readonly (number | undefined)[] = [ItemKind.FlowerCard, ItemKind.Dress];

export const rarityName = (rarity: number): string => clientText(NAMES[rarity - 1] ?? NAMES[2]);

/** A drawn card that lies there until it is turned over. One that was there already turns once more, into its replacement. */
export class TurningCard {
  isShown = false;
  isTurning = false;
  private effect: BaseAnimation | null = null;

  /**
   * `opened` is called whenever it lies there as it will stay. `size` is that of the effect, which is made for the large
   * card.
   */
  constructor(
    private readonly screen: BaseRender,
    private readonly ui: Place,
    private readonly record: lottery.LOTTERY,
    private readonly opened: () => void,
    private readonly size: readonly [x: number, y: number] = [1, 1],
  ) {
    screen.onRelease(() => this.stop());
    this.stop();
    this.draw(false);
  }

  private get row() {
    return Mgr.cfg.row('LotteryItem', this.record.lotteryId);
  }
  get isRare(): boolean {
    return RARE[this.row?.rarityType ?? 0] !== undefined;
  }

  turn(delay = 0): void {
    const { card } = this.ui;
    const rare = RARE[this.row?.rarityType ?? 0];
    this.stop();
    this.isShown = false;
    this.isTurning = true;
    const way = TweenUtil.get(card);
    if (rare) {
      card.scaleX = 0;
      this.play(rare.action);
      way.wait(rare.ms).then(() => {
        this.clearEffect();
        this.draw(true);
      });
      way.to({ scaleX: 1 }, HALF);
    } else this.flip(delay > 0 ? way.wait(delay) : way, false);
    if (this.record.isReplace) this.flip(way.wait(STAYS), true);
    way.call(() => this.end());
  }

  /** Shows at once how it ends. */
  finish(): void {
    this.stop();
    this.draw(true, true);
    this.end();
  }

  private flip(way: TweenUtil, isReplaced: boolean): void {
    way
      .to({ scaleX: 0 }, HALF)
      .then(() => this.draw(true, isReplaced))
      .to({ scaleX: 1 }, HALF);
  }

  private end(): void {
    this.isShown = true;
    this.isTurning = false;
    this.opened();
  }

  private stop(): void {
    const { card } = this.ui;
    TweenUtil.clearTarget(card);
    card.scaleX = 1;
    this.clearEffect();
  }

  private clearEffect(): void {
    this.effect?.recover();
    this.effect = null;
  }

  private play(action: string): void {
    const effect = this.ui.aniShow.addSprite(BaseAnimation.create('skel'));
    this.effect = effect;
    effect.scaleTo(...this.size);
    effect.play(action, 1, () => {
      if (this.effect !== effect) return;
      this.effect = null;
      effect.recover();
    });
    effect.load(RARE_EFFECT, 'effect');
  }

  private draw(isUp: boolean, isReplaced = false): void {
    const { ui, row, screen } = this;
    const { card } = ui;
    card.isBack.selectedIndex = isUp ? 0 : 1;
    if (!row) return;
    const isOther = isReplaced && this.record.isReplace === 1;
    const [thing] = isOther ? row.replaceItems : row.rewardItems;
    const name = ({ entityID }: typeof thing) => Mgr.cfg.getItemName(Number(entityID));
    card.color.selectedIndex = row.rarityType - 1;
    card.desLab.text = rarityName(row.rarityType);
    renderLoader(screen.textureMgr, card.iconLoader, rewardId(thing), false);
    const isSingle = SINGLE.includes(Mgr.cfg.row('Item', rewardId(thing))?.type);
    for (const label of [card.countLab1, card.countLab2, card.countLab3]) {
      label.text = isSingle ? '' : String(rewardCount(thing));
    }
    renderSaveLab(card.nameLab, name(thing), card.width - MARGIN);
    card.replaceLab.text = isOther ? name(row.rewardItems[0]) : '';
    screen.textureMgr.addGLoader(card.replaceLoader, isOther ? Paths.getWordImg('card_replace') : '');
  }
}
