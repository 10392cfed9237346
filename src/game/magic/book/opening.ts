import type { magicBookItem2 } from '../../../../interface/magic';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { MagicItem, TICKETS } from '../rules';
import type { MagicBookMediator } from './magicBook';
import { drawSign, signBoxes } from './signBoxes';

const NONE = -1;
const WITH_TICKET = 1;

const countOf = (ticket: number) => Mgr.data.getItemCount(MagicItem.tickets[ticket - 1]);

/** The flower that stands for a star sign. */
const flowerOfSign = (sign: number): number =>
  Mgr.cfg
    .rows('GildingVariationFlower')
    .filter(({ type }) => type === sign)
    .reduce((last, flower) => (flower.id > last.id ? flower : last), { id: 0, constellation: 0 }).constellation;

/** Opens magic flowers with a ticket: of any star sign, or for a price of the one that the player chooses. */
export class Opening {
  private isR = true;
  private rid = 0;
  private selectItem = NONE;

  constructor(
    private readonly screen: MagicBookMediator,
    private readonly haveType: readonly number[],
  ) {
    const { btn_useB, settingBox } = screen.ui;
    settingBox.cb_r.desLab.text = clientText(Words.randomConstellation);
    const price = HtmlUtil.getCostItems(Config.Magic.variationOpenCost.slice(0, 1));
    settingBox.cb_nr.desLab.text = `${clientText(Words.chosenConstellation)}/${price}`;
    for (const ticket of TICKETS) {
      const cell = this.cellOf(ticket);
      renderLoader(screen.textureMgr, cell.iconLoader, MagicItem.tickets[ticket - 1], false);
      screen.addClickEvent(cell, () => this.choose(ticket));
    }
    for (const [i, box] of signBoxes(settingBox).entries()) {
      drawSign(screen, box, i + 1);
      screen.addClickEvent(box, () => this.chooseSign(i + 1), false);
    }
    screen.addClickEvent(settingBox.cb_r, () => this.setMode(true), false);
    screen.addClickEvent(settingBox.cb_nr, () => this.setMode(false), false);
    screen.addClickEvent(btn_useB.btn_do, this.open, true, this);
    this.setMode(true);
    this.drawTickets();
  }

  onBookUpdate(): void {
    if (this.selectItem !== NONE && countOf(this.selectItem) === 0) this.selectItem = NONE;
    this.drawTickets();
  }

  drawTickets(): void {
    for (const ticket of TICKETS) {
      const cell = this.cellOf(ticket);
      const count = countOf(ticket);
      cell.desLab.text = String(count);
      cell.show.selectedIndex = count > 0 ? 1 : 0;
      cell.choose.selectedIndex = ticket === this.selectItem ? 1 : 0;
    }
  }

  private cellOf(ticket: (typeof TICKETS)[number]): Bound<typeof magicBookItem2> {
    return this.screen.ui[`useItem${ticket}`];
  }

  private choose(ticket: number): void {
    if (ticket === this.selectItem) this.selectItem = NONE;
    else if (countOf(ticket) > 0) this.selectItem = ticket;
    this.drawTickets();
  }

  private setMode(isRandom: boolean): void {
    this.isR = isRandom;
    this.rid = isRandom ? 0 : (this.haveType[0] ?? 0);
    this.drawMode();
  }

  private chooseSign(sign: number): void {
    if (this.isR || !this.haveType.includes(sign)) return;
    this.rid = sign;
    this.drawMode();
  }

  private drawMode(): void {
    const { settingBox } = this.screen.ui;
    settingBox.cb_r.cb.selected = this.isR;
    settingBox.cb_nr.cb.selected = !this.isR;
    for (const [i, { cb }] of signBoxes(settingBox).entries()) {
      cb.visible = !this.isR && this.haveType.includes(i + 1);
      cb.selected = i + 1 === this.rid;
    }
  }

  private open(): void {
    const { selectItem: ticket, rid } = this;
    if (ticket === NONE) {
      Msg.promptText(Words.chooseMagicSeeds);
      return;
    }
    if (countOf(ticket) === 0) return;
    if (this.isR) {
      controllers.main.magicBookOpen(WITH_TICKET, ticket, 0);
      return;
    }
    const flowerId = flowerOfSign(rid);
    CoreFunction.alert({
      content: clientText(
        Words.askOpenSameConstellation,
        HtmlUtil.getColorText(Mgr.cfg.getItemName(flowerId), TextColor.Green_white),
      ),
      okFunc: () => controllers.main.magicBookOpen(WITH_TICKET, ticket, flowerId),
    });
  }
}
