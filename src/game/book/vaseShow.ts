import type { vaseShowView } from '../../../interface/vasebook';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { Touch, type TouchEvent } from '../../engine/display/touch';
import type { Bound } from '../../engine/toolkit/bound';
import { bindArrows } from '../../widgets/arrows';
import { renderLoader } from '../../widgets/render/itemIcons';
import { shownFlowers } from './bookLists';
import { drawFlowerCard, drawSeeds, type FlowerCard } from './flowerCard';
import { BookReward, collectionId } from './rewardRules';
import { GiftStateEnum } from './vaseData';

type Vase = Cfg<'FlowerVase'>;

const TITLES = [Words.frontRow, Words.atTheSide, Words.upHigh] as const;
const CARD_STEP = 227;
const PLATE = { margin: 20, least: 218 };

/** One vase of the book: the flowers for each of its places, and what they bring. */
export class VaseShowMediator extends BaseRender<Bound<typeof vaseShowView>, [vase: Vase, vases: readonly Vase[]]> {
  private allVase: readonly Vase[] = [];
  private nowIndex = -1;
  /** The place whose flowers are shown, from 0. */
  private _pageIdx = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const [vase, vases] = this.openData;
    ui.jqBg.width = ui.jqLab.textWidth + 30;
    ui.btn_share.visible = false;
    this.textureMgr.addGLoader(ui.diomandItem.img_ylq.iconLoader, Paths.getWordImg('word_ylq'));
    for (const [place, tab] of [ui.tab_0, ui.tab_1, ui.tab_2].entries()) {
      this.addClickEvent(tab, () => this.showPlace(place));
    }
    for (const [i, card] of this.cards.entries()) {
      this.addClickEvent(card, () => this.onCardClick(i), false);
      this.addClickEvent(card.giftBox, (touch: TouchEvent) => this.onGiftClick(i, touch), false);
      card.giftBox.on(Touch.DOWN, (touch: TouchEvent) => touch.stopPropagation());
    }
    this.addClickEvent(ui.giftBox, () => this.takeVaseReward(this.vaseId, BookReward.vase));
    this.addClickEvent(ui.diomandItem, this.onCollectionClick);
    this.addClickEvent(ui.btn_getAll, this.onGetAllClick);
    this.addClickEvent(ui.btn_unlock, this.onUnlockClick);
    bindArrows(this, ui, (by) => this.turn(by));
    this.listen(MainCmd.VASE_UPDATE, this.update);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showSeeds);
    this.allVase = vases;
    this.nowIndex = vases.findIndex(({ vaseId }) => vaseId === vase.vaseId);
    this.showVase();
  }

  private get vase(): Vase | undefined {
    return this.allVase[this.nowIndex];
  }

  private get vaseId(): number {
    return whole(this.vase?.vaseId);
  }

  private get isOwned(): boolean {
    return Mgr.data.Main.Bag.isVaseUnlocked(this.vaseId);
  }

  private get cards(): FlowerCard[] {
    const { item_0, item_1, item_2 } = this.ui;
    return [item_0, item_1, item_2];
  }

  private flowersAt(place: number): number[] {
    return Mgr.data.Main.FlowerMaker.getFlowerConfigById(this.vaseId)?.get(place + 1) ?? [];
  }

  private turn(by: number): void {
    if (!this.allVase[this.nowIndex + by]) return;
    this.nowIndex += by;
    this.showVase();
  }

  private showVase(): void {
    const { ui, vase, textureMgr } = this;
    ui.btn_unlock.visible = !!vase && !this.isOwned;
    ui.icon_state.visible = !this.isOwned;
    ui.btn_getAll.enabled = false;
    if (!vase) return;
    ui.txt_name.text = Mgr.cfg.getItemName(this.vaseId);
    const width = Math.max(PLATE.least, ui.txt_name.textWidth);
    ui.nameBg.width = width + 2 * PLATE.margin;
    ui.txt_name.x = ui.nameBg.x + PLATE.margin + (width - ui.txt_name.textWidth) / 2;
    ui.giftBox.x = ui.nameBg.x + ui.nameBg.width + 10;
    renderLoader(textureMgr, ui.loader_flower, this.vaseId);
    textureMgr.addGLoader(ui.img_bg, Paths.getBgPath(vase.bgDes));
    for (const [button, by] of [
      [ui.btn_left, -1],
      [ui.btn_right, 1],
    ] as const) {
      button.enabled = !!this.allVase[this.nowIndex + by];
    }
    this._pageIdx = 0;
    ui.status.selectedIndex = 0;
    this.update();
  }

  private showPlace(place: number): void {
    this._pageIdx = place;
    this.ui.status.selectedIndex = place;
    this.drawFlowers();
  }

  private update(): void {
    if (!this.vase) return;
    this.drawFlowers();
    this.drawRewards();
  }

  private drawFlowers(): void {
    const flowers = this.flowersAt(this._pageIdx).slice(0, this.cards.length);
    for (const [i, card] of this.cards.entries()) {
      const row = Mgr.cfg.row('Flower', flowers[i] ?? 0);
      card.visible = !!row;
      if (!row) continue;
      card.x = (this.ui.width - card.width) / 2 + (i - (flowers.length - 1) / 2) * CARD_STEP;
      card.showGift.selectedIndex = 1;
      card.showLevel.selectedIndex = 0;
      drawFlowerCard(this, card, row);
      card.loader_flower.setScale(row.scaleX, row.scaleY);
      card.giftBox.status.selectedIndex = this.giftState(row.flowerId, this.isGrown(row.flowerId));
    }
  }

  private showSeeds(): void {
    for (const [i, card] of this.cards.entries()) {
      const row = Mgr.cfg.row('Flower', this.flowersAt(this._pageIdx)[i] ?? 0);
      if (row) drawSeeds(card, row);
    }
  }

  private drawRewards(): void {
    const { ui, vase, vaseId, isOwned } = this;
    const { Vase } = Mgr.data.Main;
    const isTaken = isOwned && Vase.isReward(collectionId(vaseId));
    ui.giftBox.status.selectedIndex = this.giftState(vaseId, isOwned);
    ui.diomandItem.status.selectedIndex = isTaken ? 1 : 0;
    ui.diomandItem.grayed = !isTaken && !(Vase.rewards && Vase.isOwnAll(vaseId));
    ui.diomandItem.txt_count.text = String(vase?.collectRewards[0]?.value ?? '');
    ui.btn_getAll.text = clientText(Vase.isRewardAll(vaseId) ? Words.claimed : Words.claimAll);
    ui.btn_getAll.enabled = isOwned && Vase.getLeftCount(vaseId) > 0;
    for (const [place, tab] of [ui.tab_0, ui.tab_1, ui.tab_2].entries()) {
      const flowers = this.flowersAt(place);
      tab.text = `${clientText(TITLES[place])}(${flowers.filter(this.isGrown).length}/${flowers.length})`;
    }
  }

  private readonly isGrown = (flowerId: number): boolean => Mgr.data.Main.Bag.isCultivated(flowerId);

  private giftState(id: number, isEarned: boolean): number {
    const { Vase } = Mgr.data.Main;
    if (!isEarned || !Vase.rewards) return GiftStateEnum.FRAME_2;
    return Vase.isReward(id) ? GiftStateEnum.FRAME_1 : GiftStateEnum.FRAME_3;
  }

  // Rewards

  private take(id: number, type: number): void {
    if (Mgr.data.Main.Vase.isReward(id)) Msg.promptText(Words.rewardAlreadyClaimed);
    else controllers.main.getVaseReward(id, type);
  }

  private takeVaseReward(id: number, type: number): void {
    if (this.isOwned) this.take(id, type);
    else Msg.promptText(Words.vaseLocked);
  }

  private onGiftClick(i: number, touch: TouchEvent): void {
    touch.stopPropagation();
    const flowerId = this.flowersAt(this._pageIdx)[i];
    if (this.isGrown(flowerId)) this.take(flowerId, BookReward.flower);
  }

  private onCollectionClick(): void {
    if (this.isOwned && !Mgr.data.Main.Vase.isOwnAll(this.vaseId)) Msg.promptText(Words.pageNotComplete);
    else this.takeVaseReward(collectionId(this.vaseId), BookReward.collection);
  }

  private onGetAllClick(): void {
    if (Mgr.data.Main.Vase.getLeftCount(this.vaseId) > 0) controllers.main.getVaseReward(this.vaseId, BookReward.all);
    else Msg.promptText(Words.allRewardsClaimed);
  }

  // Ways on

  private onCardClick(i: number): void {
    const row = Mgr.cfg.row('Flower', this.flowersAt(this._pageIdx)[i]);
    const flowers = shownFlowers();
    // A flower that is not out yet has no page.
    if (!row || !flowers.includes(row)) return;
    if (Mgr.module.openModule(ModuleId.VFlowerShowModule, [row, flowers])) this.closeMe();
  }

  private onUnlockClick(): void {
    const { vase } = this;
    if (!vase) return;
    if (vase.unlockLv) Msg.promptText(Words.unlocksAtLevel, vase.unlockLv);
    else if (vase.moduleId > 0 && Mgr.way.goto(vase.wayId as number, vase.giftId)) {
      for (const id of [this.moduleId, ModuleId.VaseBookModule, ModuleId.VFlowerShowModule]) Mgr.module.closeModule(id);
    } else Msg.promptText(vase.sourceDes);
  }
}
