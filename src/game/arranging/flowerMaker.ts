import type { flowerMakerListItem, flowerMakerNameItem, flowerMakerView } from '../../../interface/flowermaker';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import { TweenUtil } from '../../core/framework/tween/tweenUtil';
import type { CustomerOrder, S_IKEBANA_MAKE } from '../../core/net/messages';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import { GuildCmd, MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { Ease } from '../../engine/display/ease';
import type { Bound } from '../../engine/toolkit/bound';
import type { GComponent } from '../../engine/toolkit/component';
import type { GLoader } from '../../engine/toolkit/loader';
import type { GRichTextField } from '../../engine/toolkit/textField';
import { follow } from '../../widgets/follow';
import { coverWindow, renderSaveLab } from '../../widgets/render/fit';
import { flowerSource } from '../../widgets/render/flowers';
import { renderLoader } from '../../widgets/render/itemIcons';
import { Bunch, PLACES, type Stem } from './bunch';
import { BunchFor } from './flowerMakerData';

/** Who wants the bunch, and what; without it the player is free. */
export type MakerData =
  | [mode: typeof BunchFor.customer, order: CustomerOrder, avatarId: string]
  | [mode: typeof BunchFor.league, recipeId: number, count: number]
  | [mode: typeof BunchFor.book, vaseId: number, flowerId: number]
  | undefined;

const DROP = { from: 640, to: 780, ms: 300 };
const NAME_WIDTH = 180;
const TIP_END = 690;
const VASE_TAB = 2;

type Vase = Cfg<'FlowerVase'>;

/** Puts flowers into a vase, as many times as they last. */
export class FlowerMakerMediator extends BaseRender<Bound<typeof flowerMakerView>, MakerData> {
  private vases: Vase[] = [];
  private vase!: Vase;
  private bunch!: Bunch;
  /** The place whose flowers are listed; -1 for none. */
  private openPlace = -1;
  private flowerList!: ItemListRender<Stem>;
  private nameList!: ItemListRender<Vase>;

  override addEvents(): void {
    this.on(MainCmd.FLOWER_MAKER_UPDATE, this.onGetMakeResult, this);
  }

  override removeEvents(): void {
    this.off(MainCmd.FLOWER_MAKER_UPDATE, this.onGetMakeResult, this);
  }

  override awake(): void {
    super.awake();
    this.vases = Mgr.cfg
      .rows('FlowerVase')
      .filter(({ vaseId }) => Mgr.data.isOwned(Number(vaseId)))
      .sort((a, b) => a.sort - b.sort);
    const vase = this.vases.find(({ vaseId }) => !this.ownVaseId || Number(vaseId) === this.ownVaseId);
    if (!vase) {
      Msg.promptText(Words.vaseNotOwned);
      Mgr.module.closeModule(this.moduleId);
      return;
    }
    this.fill();
    this.bind();
    this.setVase(vase);
    // The last harvest may still be on its way.
    this.listen(MainCmd.AMOUNT_UPDATE, () => {
      this.flowerList.fresh();
      this.update();
    });
    follow(this, () => Mgr.data.User.isVideoReward, this.update);
  }

  override sleep(): void {
    for (const place of PLACES) TweenUtil.clearTarget(this.picture(place));
    super.sleep();
  }

  /** Whoever wanted the bunch is told that the table is free again. */
  override closeMe(): void {
    super.closeMe();
    const data = this.openData;
    if (data?.[0] === BunchFor.customer) {
      const [, order, avatarId] = data;
      // Whom the player has answered before he went to the table has left, though a slow line tells it late.
      const isWaiting = Mgr.data.Main.Order.getOrderNpcInfo(order.indexId) === order;
      if (isWaiting) Mgr.module.openModule(ModuleId.OrderNPCModule, [order, avatarId]);
    }
    if (data?.[0] === BunchFor.league) this.dispatch(GuildCmd.GUILD_MATCH_FLOWER_UPDATE);
  }

  private fill(): void {
    const { ui, textureMgr } = this;
    coverWindow(ui.goRect, ui);
    this.showGo(-1);
    textureMgr.addGLoader(ui.btn_more.iconLoader, Paths.getWordImg('icon_more'));
    textureMgr.addGLoader(ui.loader_img, Paths.getBgPath('bg_flowerMaker', 'png'));
    textureMgr.addGLoader(ui.loader_img2, Paths.getBgPath('bg_flowerMaker_down', 'png'));
    this.flowerList = this.list(ui.selectList, this.drawFlower, (_cell, stem: Stem) => this.choose(stem));
    this.nameList = this.list(ui.nameList, this.drawName, (_cell, vase: Vase) => this.setVase(vase));
    for (const turn of [ui.btn_left, ui.btn_right]) turn.visible = !this.openData;
  }

  private bind(): void {
    const { ui } = this;
    for (const place of PLACES) {
      this.addClickEvent(this.part('flowerBtn', place), () => this.openFlowers(place));
      this.addClickEvent(this.part('flower', place), () => this.onFlowerClick(place), false);
    }
    this.addClickEvent(ui.btn_left, () => this.turn(-1));
    this.addClickEvent(ui.btn_right, () => this.turn(1));
    this.addClickEvent(ui.btn_add, this.onAddClick);
    this.addClickEvent(ui.btn_sub, this.onSubClick);
    this.addClickEvent(ui.numInput, this.onCountClick);
    this.addClickEvent(ui.sureBtn, this.onSureClick);
    this.addClickEvent(ui.btn_more, this.onMoreClick);
    this.addClickEvent(ui.goRect, () => this.showGo(-1), false);
    this.addClickEvent(ui.goView.rect, this.onGoClick, false);
    ui.searchInput.onInput(this.onInputChange, this);
  }

  // The vase

  /** The vase that is asked for; 0 when the player may choose. */
  private get ownVaseId(): number {
    const data = this.openData;
    if (data?.[0] === BunchFor.book) return data[1];
    return Number(this.wantedRecipe?.vaseId ?? 0);
  }

  private get wantedRecipe(): Cfg<'Ikebana'> | undefined {
    const data = this.openData;
    if (data?.[0] === BunchFor.customer) return Mgr.cfg.row('Ikebana', data[1].taskId);
    return data?.[0] === BunchFor.league ? Mgr.cfg.row('Ikebana', data[1]) : undefined;
  }

  private setVase(vase: Vase): void {
    const { ui, ownVaseId } = this;
    // Whoever asks for a bunch also asks for its vase.
    this.vase = this.vases.find(({ vaseId }) => Number(vaseId) === ownVaseId) ?? vase;
    this.bunch = new Bunch(Number(this.vase.vaseId));
    ui.vaseNameLab.text = clientText(this.vase.cion);
    this.textureMgr.addGLoader(ui.vaseImg, Paths.getFlowerMaker(this.vase.vaseId));
    ui.searchInput.text = '';
    this.nameList.render([]);
    ui.nameList.visible = false;
    this.openFlowers(-1);
    this.takeWanted();
    for (const place of PLACES) this.showFlower(place);
    this.update();
  }

  /** What the asker wants lies in the vase already, as far as the flowers last. */
  private takeWanted(): void {
    const { bunch, wantedRecipe: recipe, openData: data } = this;
    if (data?.[0] === BunchFor.book) {
      bunch.chosen = bunch.choices.map((stems) => stems.find(({ id }) => id === data[2]));
      return;
    }
    if (!recipe || !data) return;
    bunch.take(recipe);
    const wanted = data[0] === BunchFor.customer ? data[1].num : data[2];
    const made = Mgr.data.Main.Bag.getBagDataCount(BagType.FlowerMede, recipe.id);
    bunch.count = made >= wanted ? wanted : wanted - made;
    bunch.limitCount(Math.min(...bunch.chosen.map((stem) => Mgr.data.getItemCount(stem?.id ?? 0))));
  }

  private turn(by: number): void {
    const { length } = this.vases;
    this.setVase(this.vases[(this.vases.indexOf(this.vase) + by + length) % length]);
  }

  private onInputChange(): void {
    const { ui } = this;
    const text = ui.searchInput.text;
    ui.nameList.visible = text !== '';
    this.nameList.render(text ? this.vases.filter(({ cion }) => clientText(cion).includes(text)) : [], true, false);
  }

  private drawName({ nameLab, nameBg }: Bound<typeof flowerMakerNameItem>, { cion }: Vase): void {
    renderSaveLab(nameLab, clientText(cion), NAME_WIDTH);
    nameBg.width = Math.min(NAME_WIDTH, nameLab.textWidth) + 20;
  }

  private onMoreClick(): void {
    this.closeMe();
    if (!Mgr.module.isOpen(ModuleId.VaseBookModule))
      Mgr.module.openModule(ModuleId.VaseBookModule, [undefined, VASE_TAB]);
  }

  // The flowers

  /** Lists the flowers for a place, or puts the list away when it was open. */
  private openFlowers(place: number): void {
    const { ui } = this;
    this.openPlace = place === this.openPlace ? -1 : place;
    ui.flowerList.visible = this.openPlace >= 0;
    for (const one of PLACES) this.part('selectImg', one).visible = one === this.openPlace;
    this.flowerList.render(this.bunch.choices[this.openPlace], true, false);
  }

  private drawFlower(cell: Bound<typeof flowerMakerListItem>, { id }: Stem): void {
    cell.nameLab.text = Mgr.cfg.getItemName(id);
    renderLoader(this.textureMgr, cell.iconImg, id, false);
    cell.checkImg.visible = this.bunch.chosen[this.openPlace]?.id === id;
    cell.countLab.text = String(Mgr.data.getItemCount(id));
  }

  private choose(stem: Stem): void {
    const { bunch, openPlace: place } = this;
    if (place < 0) return;
    bunch.chosen[place] = stem;
    this.showFlower(place);
    this.playSoundEffect('Sound_Falling_01');
    this.openFlowers(-1);
    if (bunch.isFull) bunch.limitCount(bunch.most);
    this.update();
    Mgr.guide.next();
  }

  /** A flower drops into the vase. */
  private showFlower(place: number): void {
    const picture = this.picture(place);
    const stem = this.bunch.chosen[place];
    const url = stem ? Paths.getFlowerMaker(`${stem.id}_${this.vase.vaseId}`) : '';
    if (picture.url === url) return;
    TweenUtil.clearTarget(picture);
    this.textureMgr.addGLoader(picture, url);
    picture.y = DROP.from;
    TweenUtil.get(picture).to({ y: DROP.to }, DROP.ms, Ease.cubicIn);
  }

  // What it takes and what it gives

  private update(): void {
    const { ui, bunch } = this;
    ui.numInput.numInput.text = String(bunch.count);
    ui.priceLab.text = `${clientText(Words.sellingPrice)}:${bunch.price}`;
    for (const place of PLACES) {
      const stem = bunch.chosen[place];
      const words = stem ? HtmlUtil.getNumText(Mgr.data.getItemCount(stem.id), stem.need) : '';
      this.part<GRichTextField>('costLab', place).text = words;
      renderLoader(this.textureMgr, this.part<GLoader>('costImg', place), stem?.id ?? 0, false);
    }
    ui.sureBtn.grayed = !bunch.canMake();
    ui.sureBtn.touchable = bunch.isFull;
  }

  private onAddClick(): void {
    const { bunch } = this;
    if (!bunch.isFull) Msg.promptText(Words.chooseThreeFlowers);
    else if (bunch.canMake(bunch.count + 1)) this.setCount(bunch.count + 1);
  }

  private onSubClick(): void {
    if (this.bunch.count > 1) this.setCount(this.bunch.count - 1);
  }

  private onCountClick(): void {
    Mgr.module.openModule(ModuleId.FlowerMakerInputModule, [
      this.bunch.count,
      (text: string) => this.onCountChange(text),
    ]);
  }

  private onCountChange(text: string): void {
    const { bunch } = this;
    bunch.count = Number.parseInt(text, 10) || 1;
    bunch.limitCount(bunch.isFull ? bunch.most : bunch.count);
    this.update();
  }

  private setCount(count: number): void {
    this.bunch.count = count;
    this.update();
  }

  private onSureClick(): void {
    const { bunch } = this;
    if (!bunch.isFull) Msg.promptText(Words.chooseThreeFlowers);
    else if (!bunch.canMake()) Msg.promptText(Words.notEnoughFlowers);
    else if (bunch.recipe) controllers.main.flowerMaker(bunch.recipe.id, bunch.count);
  }

  /** The table makes way for what was made on it. */
  private onGetMakeResult(reply: S_IKEBANA_MAKE): void {
    const { ui } = this;
    ui.visible = false;
    const goOn = () => {
      // The player may have been led away in the meantime.
      if (ui.isDisposed) return;
      ui.visible = true;
      this.update();
      if (this.openData) this.closeMe();
    };
    if (!Mgr.module.openModule(ModuleId.FlowerMakerShowModule, [reply, goOn])) goOn();
  }

  // Where missing flowers come from

  private onFlowerClick(place: number): void {
    const stem = this.bunch.chosen[place];
    if (stem && Mgr.data.getItemCount(stem.id) < this.bunch.count * stem.need) this.showGo(place);
  }

  private showGo(place: number): void {
    const { goRect, goView } = this.ui;
    const stem = place < 0 ? undefined : this.bunch.chosen[place];
    goRect.visible = !!stem;
    goView.visible = !!stem;
    goView.data = stem?.id;
    if (!stem) return;
    const { pathLab, rect, img_jt } = goView;
    pathLab.text = clientText(this.sourceOf(stem.id));
    rect.width = pathLab.textWidth + 100;
    img_jt.x = rect.width - 46;
    const target = this.part('flower', place);
    goView.setXY(Math.min(target.x, TIP_END - rect.width), target.y - target.height / 2);
  }

  private sourceOf(flowerId: number): string {
    const { Bag } = Mgr.data.Main;
    if (Bag.isFlowerCardUnlock(flowerId)) return Bag.isCultivated(flowerId) ? Words.plantSome : Words.breedIt;
    const row = Mgr.cfg.row('Flower', flowerId);
    return row ? flowerSource(row).sourceDes : '';
  }

  /** Once the player has gone to the flowers, nobody waits for the bunch any more. */
  private onGoClick(): void {
    if (Mgr.way.gotoFlower(this.ui.goView.data as number)) this.openData = undefined;
  }

  /** One of the three children that belong to the places of the vase. */
  private part<T = GComponent>(name: string, place: number): T {
    return this.child(name + (place + 1)) as T;
  }

  private picture(place: number): GLoader {
    return this.part('flowerImg', place);
  }
}
