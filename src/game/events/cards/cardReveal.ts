import type { cardShowAlertView } from '../../../../interface/card';
import { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { lottery } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { gainOf } from './requests';
import { TurningCard } from './turningCard';

type Ui = Bound<typeof cardShowAlertView>;

const TEN = 10;
/** A card alone shows its back before it turns by itself (ms). */
const WAITS = 1000;
/** Of a card among ten, beside the one that lies alone. */
const SMALL = [171 / 237, 248 / 346] as const;

/** One card or ten turn over. The player has them already: he may be as quick as he likes. */
export class CardShowAlertMediator extends BaseRender<Ui, lottery.LOTTERY[]> {
  private cards: TurningCard[] = [];
  /** The last press has let the rare cards begin. */
  private isShowing = false;
  private hasShone = false;

  override awake(): void {
    super.awake();
    const { ui, openData: list } = this;
    const isTen = list.length === TEN;
    this.isShowing = this.hasShone = false;
    ui.isTen.selectedIndex = isTen ? 1 : 0;
    ui.btn_get.text = clientText(Words.claim);
    if (isTen) this.cards = list.map((record, i) => this.lay(i, record));
    else {
      this.cards = [new TurningCard(this, ui.card100, list[0], () => this.shine())];
      this.cards[0].turn(WAITS);
    }
    this.addClickEvent(ui.btn_get, this.press);
  }

  private lay(i: number, record: lottery.LOTTERY): TurningCard {
    const place = this.ui[`card${i + 1}` as 'card1'];
    const card = new TurningCard(this, place, record, () => this.shine(), SMALL);
    this.addClickEvent(
      place,
      () => {
        if (card.isTurning) card.finish();
        else if (!card.isShown) card.turn();
      },
      false,
    );
    return card;
  }

  /** The last card has opened. */
  private shine(): void {
    if (this.hasShone || !this.cards.every(({ isShown }) => isShown)) return;
    this.hasShone = true;
    this.playSoundEffect('Sound_Congratulation_01');
    playBurst(this, this.ui.effectContainer, 'tx_gonxihuode_01');
  }

  /** Shows the plain cards and lets the rare ones begin, then shows all, and at last takes them. */
  private press(): void {
    const { cards } = this;
    if (cards.every(({ isShown }) => isShown)) {
      Mgr.ani.showItemsGet(ItemInfo.createItemsC(this.openData.flatMap(gainOf)));
      this.closeMe();
      return;
    }
    const isAll = this.isShowing || cards.length === 1;
    this.isShowing = false;
    for (const card of cards) {
      if (isAll || !card.isRare || card.isShown) card.finish();
      else {
        this.isShowing = true;
        if (!card.isTurning) card.turn();
      }
    }
  }
}
