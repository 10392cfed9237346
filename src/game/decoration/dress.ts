import type { dressItem, dressSelectView, suitItem, toftItem } from '../../../interface/shopdress';
import { FixedItemId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import type { DressInfo } from '../../core/session/records/sceneRecords';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import type { Bound } from '../../engine/toolkit/bound';
import { ButtonStyle, renderAdaptiveLabelWithChangeLine, renderBtn } from '../../widgets/render/fit';
import { renderLoader, renderLoaderByAtlas } from '../../widgets/render/itemIcons';
import { canPay } from '../../widgets/render/prices';
import { rewardId } from '../../widgets/rewards';
import { gardenRecords } from '../scene/garden';
import { From, SLOTS } from './rules';
import { isOwned, type Toft, wearSuit } from './suits';

const PAGE_TOFT = 0;
const PAGE_SUIT = 1;
const FIRST_SLOT = 1;
const SOUND = 'Sound_Common_03';
const NAME = { piece: 24, suit: 26, height: 45 };
/** The pages of a piece's button. */
const State = { price: 0, words: 1, worn: 2 } as const;
const TIP = { kind: 1, toLeft: 3 };

const slots = Array.from({ length: SLOTS }, (_, i) => i + 1);

/** How many pieces of each suit the player has. */
function countSuits(): Map<number, number> {
  const counts = new Map<number, number>();
  for (const piece of Mgr.cfg.rows('Toft').filter(isOwned)) {
    counts.set(piece.groupId, (counts.get(piece.groupId) ?? 0) + 1);
  }
  return counts;
}

/** It stands on the map now, worn or tried on. */
const isShown = ({ type, id }: Toft) => gardenRecords().getDress(type)?.showId === id;

/** The feature that gives a piece is open, or a gift pack with it is on sale: each week has a pack of its own. */
function isOffered({ id, from, funId }: Toft): boolean {
  if (from !== From.giftPack) return Mgr.way.checkOpen(funId);
  const [activity] = Mgr.way.getActivityData(funId);
  const pack = activity && Mgr.cfg.row('PaymentLevel', activity.param);
  return !!pack?.rewardItems.some((reward) => rewardId(reward) === id);
}

/** The shop is decorated on the map itself: pieces are tried on, worn, and bought. */
export class DressMediator extends BaseRender<Bound<typeof dressSelectView>, DressInfo | undefined> {
  private currentPage: number = PAGE_TOFT;
  private currentSelectType = -1;
  private suitCounts = new Map<number, number>();
  private types!: ItemListRender<number>;
  private pieces!: ItemListRender<Toft>;
  private suits!: ItemListRender<Cfg<'ToftGroup'>>;

  override awake(): void {
    super.awake();
    const { panel } = this;
    const { pointsui } = this.ui;
    this.addClickEvent(panel.btn_exit, this.closeMe);
    for (const [page, tab] of [panel.tab_0, panel.tab_1].entries()) {
      this.addClickEvent(tab, () => this.showPage(page), false, this, [], SOUND);
    }
    this.addClickEvent(pointsui.btn_showHelp, () => Mgr.module.openModule(ModuleId.DressHelpModule));
    this.addTip(pointsui.rect, TIP.kind, TIP.toLeft, clientText(Words.prosperity));
    this.currentPage = PAGE_TOFT;
    panel.button.selectedIndex = PAGE_TOFT;
    this.markTabs();
    this.currentSelectType = -1;
    this.types = this.list(panel.typeList, this.drawType);
    this.pieces = this.list(panel.itemList, this.drawPiece);
    this.suits = this.list(panel.suitList, this.drawSuit);
    // The first one that is chosen may stand beyond the edge.
    this.types.render(slots, false, true, slots.indexOf(this.openData?.type ?? FIRST_SLOT));
    this.suits.render(Mgr.cfg.rows('ToftGroup'));
    this.selectType(this.openData?.type ?? FIRST_SLOT);
    this.listen(MainCmd.DRESS_UPDATE, this.update);
    this.listen(MainCmd.SUIT_UPDATE, this.update);
    this.update();
  }

  private get panel() {
    return this.ui.uicontainer;
  }

  /** `changed` tells how many pieces were put on. */
  private update(changed?: number): void {
    if (changed && this.currentPage === PAGE_SUIT) Msg.promptText(Words.decorationsPutOn, changed);
    const { txt_level, txt_value } = this.ui.pointsui;
    const points = Mgr.data.User.dressPoint;
    const level = Mgr.cfg.getBonanzaLevel(points);
    const hasNext = Mgr.cfg.row('BonanzaLevel', level + 1) !== undefined;
    txt_level.text = String(level);
    txt_value.text = hasNext ? `${points}/${Mgr.cfg.row('BonanzaLevel', level)?.maxNum ?? 0}` : String(points);
    this.pieces.fresh();
    this.suitCounts = countSuits();
    this.suits.fresh();
  }

  private markTabs(): void {
    for (const [page, tab] of [this.panel.tab_0, this.panel.tab_1].entries()) tab.selected = page === this.currentPage;
  }

  private showPage(page: number): void {
    const isNew = page !== this.currentPage;
    this.currentPage = page;
    this.markTabs();
    if (!isNew) return;
    this.panel.button.selectedIndex = page;
    this.update();
  }

  /** The map moves to the slot, and its pieces are shown. */
  private selectType(type: number): void {
    if (type === this.currentSelectType) return;
    this.currentSelectType = type;
    this.types.fresh();
    const pieces = Mgr.cfg.rowsBy('Toft', 'type', type);
    this.pieces.render(pieces);
    if (pieces[0]) Mgr.scene.move2MapPos(pieces[0].posX, pieces[0].posY);
  }

  private drawType(cell: Bound<typeof toftItem>, type: number): void {
    cell.status.selectedIndex = type === this.currentSelectType ? 1 : 0;
    renderLoaderByAtlas(cell.loader_img, 'common', `toft_${type}`);
    this.addClickEvent(cell, () => this.selectType(type), true, this, [], SOUND);
  }

  private drawPiece(cell: Bound<typeof dressItem>, piece: Toft): void {
    const { textureMgr } = this;
    const name = Mgr.cfg.getItemName(piece.id);
    renderAdaptiveLabelWithChangeLine(cell.txt_name, NAME.piece, NAME.height, name);
    renderLoader(textureMgr, cell.tileImg, piece.id);
    cell.txt_value.text = `+${piece.bonanza}`;
    cell.selected.selectedIndex = isShown(piece) ? 1 : 0;
    this.drawState(cell.tileState, piece);
    this.addClickEvent(cell.rect, () => this.tryOn(piece), false);
    this.addClickEvent(cell.tileState, () => this.take(piece));
  }

  private drawState(button: Bound<typeof dressItem>['tileState'], piece: Toft): void {
    const isWorn = gardenRecords().getDress(piece.type)?.useId === piece.id;
    const isPriced = !isOwned(piece) && piece.from === From.shop;
    button.status.selectedIndex = isWorn ? State.worn : isPriced ? State.price : State.words;
    button.desLab.text = clientText(isOwned(piece) ? Words.useIt : Words.goGet);
    const [cost] = piece.costItems;
    const currency = whole(cost?.entityID);
    button.icon_gold.visible = isPriced && !isWorn && currency === FixedItemId.Gold;
    button.icon_diamond.visible = isPriced && !isWorn && currency === FixedItemId.Diamond;
    button.txt_count.text = String(cost?.value ?? '');
  }

  private drawSuit(cell: Bound<typeof suitItem>, suit: Cfg<'ToftGroup'>): void {
    renderAdaptiveLabelWithChangeLine(cell.txt_name, NAME.suit, NAME.height, clientText(suit.name));
    this.textureMgr.addGLoader(cell.tileImg, Paths.getToftSuitIcon(suit.icon));
    cell.txt_count.text = `${this.suitCounts.get(suit.groupId) ?? 0}/${SLOTS}`;
    renderBtn(cell.btn_change, clientText(Words.wearIt), ButtonStyle.green);
    this.addClickEvent(cell.btn_change, () => wearSuit(suit.groupId));
    this.addClickEvent(cell.rect, () => Mgr.module.openModule(ModuleId.ToftSuitModule, suit), false);
  }

  private tryOn(piece: Toft): void {
    if (isShown(piece)) return;
    gardenRecords().updateDress(piece.type, piece.id);
    Mgr.sceneView.updateDress(piece.type);
    this.pieces.fresh();
  }

  /** Puts the piece on, buys it, or leads to where it comes from. */
  private take(piece: Toft): void {
    if (isOwned(piece)) controllers.main.dressReplace([piece.id]);
    else if (piece.from === From.shop) {
      if (canPay(piece.costItems, 1, true)) Mgr.module.openModule(ModuleId.ToftBuyModule, piece);
    } else if (!isOffered(piece)) Msg.promptText(piece.fromDes);
    // A pack that is on sale says itself from which level on.
    else if (piece.from === From.giftPack && !Mgr.way.checkOpen(piece.funId, true)) return;
    else if (Mgr.way.goto(piece.wayId, piece.param)) this.closeMe();
    else Msg.promptText(piece.fromDes);
  }
}
