import type * as compose from '../../../../interface/materialCompose';
import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { PagedList } from '../../../widgets/pagedList';
import { renderPbAndSlider, turnsPage } from '../../../widgets/render/fit';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';

type Recipe = Cfg<'ItemCompose'>;

const KINDS = [1, 2, 3] as const;
/** On a page of the list. */
const CELLS = 8;
const MOST = 99;

/** One frame is enough for a head. */
const isFrame = ({ itemId }: Recipe) => Mgr.cfg.row('Item', itemId)?.type === ItemKind.HeadFrame;
const isOwned = (recipe: Recipe) => isFrame(recipe) && Mgr.data.getItemCount(recipe.itemId) > 0;
const quality = ({ itemId }: Recipe) => Mgr.cfg.row('Item', itemId)?.quality ?? 0;

/** Makes one thing out of several others. */
export class MaterialComposeMediator extends BaseRender<Bound<typeof compose.materialComposeView>> {
  private recipes: Recipe[] = [];
  private recipe: Recipe | undefined;
  /** The material that is used up; 0 until the player has chosen. */
  private source = 0;
  private count = 1;
  private most = 1;
  private targets!: PagedList<Recipe>;
  private sources!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.valueSlider.min = 1;
    ui.minLab.text = '1';
    for (const kind of KINDS) {
      const tab = this.tab(kind);
      tab.nameLab.text = clientText(`MT_${kind}`);
      [tab.t1Img, tab.t2Img, tab.t3Img].forEach((picture, i) => {
        picture.visible = i + 1 === kind;
      });
      this.addClickEvent(tab, this.showKind, true, this, [kind]);
    }
    const { mlist: list, btn_left, btn_right, pageLab } = ui;
    const parts = { list, btn_left, btn_right, pageLab };
    this.targets = new PagedList(this, parts, {
      perPage: CELLS,
      draw: (cell: Bound<typeof compose.materialListItem>, recipe: Recipe) => this.drawTarget(cell, recipe),
      tap: (recipe) => this.choose(recipe),
    });
    this.sources = this.list(ui.chooseBox.list, this.drawSource, (_cell, id: number) => this.chooseSource(id));
    turnsPage(ui.chooseBox);
    this.addClickEvent(ui.btn_choose, this.toggleSources);
    this.addClickEvent(ui.icon1, this.toggleSources);
    this.addClickEvent(ui.btn_add, () => this.setCount(Math.min(this.most, this.count + 1)));
    this.addClickEvent(ui.btn_sub, () => this.setCount(Math.max(1, this.count - 1)));
    this.addClickEvent(ui.btn_compose, this.onComposeClick);
    ui.valueSlider.onChanged(this.onSlide, this);
    this.listen(MainCmd.MATERIAL_UPDATE, this.updateView);
    this.listen(MainCmd.AMOUNT_UPDATE, this.onAmount);
    this.showKind(KINDS[0]);
  }

  private tab(kind: number) {
    const { tab1, tab2, tab3 } = this.ui;
    return [tab1, tab2, tab3][kind - 1];
  }

  private showKind(kind: number): void {
    for (const one of KINDS) this.tab(one).wImg.visible = one === kind;
    this.recipes = Mgr.cfg
      .rows('ItemCompose')
      .filter(({ type }) => type === kind)
      .sort((a, b) => quality(a) - quality(b));
    this.recipe = undefined;
    this.choose(this.recipes[0]);
    this.targets.turnTo(0);
  }

  // What is made, and from what

  private drawTarget(cell: Bound<typeof compose.materialListItem>, recipe: Recipe): void {
    this.drawThing(cell, recipe.itemId);
    cell.selectImg.visible = recipe === this.recipe;
  }

  private drawSource(cell: Bound<typeof compose.materialChooseItem>, id: number): void {
    this.drawThing(cell, id);
  }

  private drawThing({ iconImg, bg, countLab }: Bound<typeof compose.materialChooseItem>, id: number): void {
    renderLoader(this.textureMgr, iconImg, id);
    renderQuality(this.textureMgr, bg, id);
    countLab.text = String(Mgr.data.getItemCount(id));
  }

  private choose(recipe: Recipe | undefined): void {
    if (recipe && recipe === this.recipe) return;
    this.recipe = recipe;
    this.source = 0;
    this.targets.render(this.recipes);
    this.sources.render(recipe?.composeIds, true, false);
    this.updateView();
  }

  private toggleSources(): void {
    const { chooseBox } = this.ui;
    chooseBox.visible = !chooseBox.visible && !!this.recipe;
  }

  private chooseSource(id: number): void {
    this.source = id;
    this.updateView();
  }

  private updateView(): void {
    const { ui, source, recipe } = this;
    const isChosen = !!source && !!recipe;
    ui.chooseBox.visible = false;
    ui.shineImg.visible = !isChosen;
    ui.btn_choose.visible = !isChosen;
    for (const part of [ui.countBg, ui.countLab1, ui.icon1Bg, ui.icon1, ui.nameLab1]) part.visible = isChosen;
    const cost = isChosen ? recipe.costItems[0] : undefined;
    renderLoader(this.textureMgr, ui.costIcon, Number(cost?.entityID ?? 0));
    this.showMost();
    this.setCount(1);
  }

  private showMost(): void {
    const { ui, source, recipe } = this;
    const stock = source && recipe ? Math.floor(Mgr.data.getItemCount(source) / recipe.num) : 1;
    this.most = Math.max(1, Math.min(recipe && isFrame(recipe) ? 1 : MOST, stock));
    ui.valueSlider.max = this.most;
    ui.maxLab.text = String(this.most);
  }

  private onAmount(): void {
    this.showMost();
    this.setCount(Math.min(this.count, this.most));
    this.targets.fresh();
    this.sources.fresh();
  }

  // How many

  private onSlide(): void {
    this.setCount(Math.round(this.ui.valueSlider.value));
  }

  private setCount(count: number): void {
    const { ui, recipe, source, textureMgr } = this;
    this.count = count;
    renderPbAndSlider(ui.valueSlider, count, true);
    ui.countLab.text = clientText(Words.makePortions, count);
    renderLoader(textureMgr, ui.icon2.iconImg, recipe?.itemId ?? 0);
    ui.nameLab2.text = Mgr.cfg.getItemName(recipe?.itemId ?? 0);
    renderLoader(textureMgr, ui.icon1.iconImg, source);
    ui.nameLab1.text = Mgr.cfg.getItemName(source);
    // Nothing is paid before the material is chosen.
    const [cost] = (source && recipe?.costItems) || [];
    const price = count * Number(cost?.value ?? 0);
    const isShort = !!cost && Mgr.data.getItemCount(Number(cost.entityID)) < price;
    ui.costLab.text = HtmlUtil.getColorText(price, isShort ? TextColor.Red : null);
    if (recipe && source) ui.countLab1.text = HtmlUtil.getNumText(Mgr.data.getItemCount(source), recipe.num * count);
  }

  private onComposeClick(): void {
    const { recipe, source, count } = this;
    this.ui.chooseBox.visible = false;
    if (count === 0) Msg.promptText(Words.makeAtLeastOne);
    else if (!recipe || !source) Msg.promptText(Words.chooseMaterials);
    else if (isOwned(recipe)) Msg.promptText(Words.alreadyOwned);
    else {
      const costs = [...recipe.costItems, { entityID: source, value: recipe.num }];
      if (canPay(costs, count, true)) controllers.main.compose(recipe.itemId, source, count);
    }
  }
}
