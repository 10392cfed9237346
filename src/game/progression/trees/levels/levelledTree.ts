import type { treeView } from '../../../../../interface/wishtree';
import { Config } from '../../../../core/config/constants';
import { Paths } from '../../../../core/framework/assets/paths';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { MainCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { ButtonStyle, coverWindow, renderBtn, renderPbAndSlider, renderTimeTip } from '../../../../widgets/render/fit';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay } from '../../../../widgets/render/prices';
import { Tabs } from '../../../../widgets/tabs';
import { FruitStage, fruitState } from '../rules';
import { Offering } from './offerings';

const Page = { wishes: 0, fruits: 1 } as const;
const NONE = -1;
/** Pages of the pop-up's buttons. */
const Action = { remove: 0, speedUp: 1, harvest: 2 } as const;
/** A fruit, and what each level adds to it. */
const SIZE = { least: 100, step: 5 };

const tree = () => Mgr.data.Main.Tree;

/** The tree with levels: a wish for the day on one page, fruits on the other. */
export class TreeMediator extends BaseRender<Bound<typeof treeView>> {
  private tabs!: Tabs;
  /** Whose pop-up is open, from 0. */
  private place = NONE;

  override awake(): void {
    super.awake();
    const { ui } = this;
    coverWindow(ui.rect, ui);
    renderBtn(ui.btn_up, '升级', ButtonStyle.green);
    ui.oView.btn_left.show.selectedIndex = Action.remove;
    ui.oView.btn_left.nameLab.text = '铲除';
    this.closeFruit();

    this.addClickEvent(ui.btn_do, this.onDoClick);
    this.addClickEvent(ui.btn_info, () => Mgr.module.openModule(ModuleId.TreeInfoModule));
    this.addClickEvent(ui.btn_up, this.onUpClick);
    this.addClickEvent(ui.rect, this.closeFruit, false);
    this.addClickEvent(ui.oView.btn_left, this.onRemoveClick);
    this.addClickEvent(ui.oView.btn_up, this.onFruitClick);
    for (const [place, fruit] of this.fruits.entries()) {
      this.addClickEvent(fruit, () => this.openFruit(place), false);
    }
    this.listen(MainCmd.TREE_UPDATE, this.onUpdate);
    this.listen(MainCmd.TREE_BUFF_UPDATE, this.onUpdate);
    this.tabs = new Tabs(this, [ui.tab1, ui.tab2], (page) => this.showPage(page));
    this.tabs.select(Page.wishes);
    this.every(1000, this.tick);
    this.tick();
  }

  private get fruits() {
    const { item0, item1, item2, item3, item4 } = this.ui;
    return [item0, item1, item2, item3, item4];
  }

  private showPage(page: number): void {
    this.ui.show.selectedIndex = page;
    this.closeFruit();
    this.onUpdate();
  }

  private onUpdate(): void {
    if (this.tabs.page === Page.wishes) this.drawWish();
    else this.drawFruits();
  }

  private tick(): void {
    renderTimeTip(this.ui.timeBox);
    for (const place of this.fruits.keys()) this.drawFruit(place);
    if (this.place !== NONE) this.drawActions();
  }

  // The wish of the day

  private drawWish(): void {
    const { ui, textureMgr } = this;
    const { treeLevel: level, times } = tree();
    const { freeWish, wishMax } = Config.Tree;
    ui.levelLab.text = `Lv.${level}`;
    ui.btn_do.text = times < freeWish ? '免费祈愿' : '祈愿';
    ui.btn_do.grayed = times >= wishMax;
    const wish = Mgr.cfg.row('TreeBuffV2', Mgr.buff.activeTreeBuffId);
    this.removeTip(ui.buffLoader);
    ui.buffLoader.visible = ui.timeBox.visible = !!wish;
    if (!wish) return;
    textureMgr.addGLoader(ui.buffLoader, Paths.getMainPath(wish.icon));
    this.addHint(ui.buffLoader, clientText(wish.desc));
  }

  // The fruits

  private drawFruits(): void {
    const { ui } = this;
    const { treeLevel: level, treeExp: exp, fruitIds } = tree();
    const [row, next] = [Mgr.cfg.row('TreeLevelV2', level), Mgr.cfg.row('TreeLevelV2', level + 1)];
    const begin = row?.treeExp ?? 0;
    const [have, need] = [exp - begin, (next?.treeExp ?? 0) - begin];
    ui.levelLab2.text = `Lv.${level}`;
    ui.countLab1.text = `x${row?.pickMax ?? 0}`;
    ui.countLab2.text = `x${fruitIds.count}`;
    ui.pbLab.text = next ? `${have}/${need}` : 'Max';
    renderPbAndSlider(ui.pb, next ? Math.min(100, (have / need) * 100) : 100, true);
    ui.btn_up.visible = !!next && have >= need;
    ui.btn_do.text = '施肥';
    ui.btn_do.grayed = fruitIds.count > 0;
    for (const place of this.fruits.keys()) this.drawFruit(place);
  }

  private drawFruit(place: number): void {
    const slot = this.fruits[place];
    const fruit = Mgr.cfg.row('TreeFruitV2', tree().fruitIds.getValueOrDefault(place + 1, 0));
    slot.visible = !!fruit;
    if (!fruit) return;
    const { stage, share } = this.stateOf(place);
    const isSmall = stage === FruitStage.first;
    const size = SIZE.least + (isSmall ? 0 : SIZE.step * (fruit.level - 1));
    slot.setSize(size, size);
    slot.show.selectedIndex = isSmall ? 0 : 1;
    slot.levelLab.text = `Lv.${fruit.level}`;
    (isSmall ? slot.bg_red : slot.bg_green).fillAmount = share;
    renderLoader(this.textureMgr, slot.iconLoader, Number(fruit.pickReward[0]?.entityID ?? 0));
  }

  private stateOf(place: number) {
    return fruitState(tree().harvestTimes.get(place + 1) ?? 0, serverTime(), Config.Tree);
  }

  private openFruit(place: number): void {
    const { rect, oView } = this.ui;
    const { x, y } = this.fruits[place];
    this.place = place;
    rect.visible = oView.visible = true;
    oView.setXY(x, y);
    this.drawActions();
  }

  private closeFruit(): void {
    const { rect, oView } = this.ui;
    this.place = NONE;
    rect.visible = oView.visible = false;
  }

  private drawActions(): void {
    const { btn_up } = this.ui.oView;
    const isRipe = this.stateOf(this.place).stage === FruitStage.ripe;
    btn_up.show.selectedIndex = isRipe ? Action.harvest : Action.speedUp;
    btn_up.nameLab.text = isRipe ? '收获' : '加速';
  }

  private onRemoveClick(): void {
    const { place } = this;
    this.closeFruit();
    controllers.main.treeRemove([place + 1]);
  }

  private onFruitClick(): void {
    const { place } = this;
    const { stage } = this.stateOf(place);
    if (stage === FruitStage.ripe) {
      this.closeFruit();
      controllers.main.treeHarvest([place + 1]);
      return;
    }
    const costs = stage === FruitStage.first ? Config.Tree.speedCost1 : Config.Tree.speedCost2;
    const [{ entityID, value }] = costs;
    const content = `确定消耗${Mgr.cfg.getItemName(Number(entityID))}x${value}进行加速?`;
    const okFunc = () => {
      if (!canPay(costs)) return;
      this.closeFruit();
      controllers.main.treeSpeed([place + 1]);
    };
    CoreFunction.alert({ type: 0, title: '', content, okFunc });
  }

  // The buttons of both pages

  private onDoClick(): void {
    const { times, fruitIds } = tree();
    const { freeWish, wishMax } = Config.Tree;
    if (this.tabs.page === Page.fruits) {
      if (fruitIds.count === 0) Mgr.module.openModule(ModuleId.TreeGiveModule);
    } else if (times < Math.min(freeWish, wishMax)) controllers.main.treeRequest(0);
    else if (times < wishMax) Mgr.module.openModule(ModuleId.TreeSelectModule, Offering.wish);
  }

  private onUpClick(): void {
    if (Mgr.cfg.row('TreeLevelV2', tree().treeLevel + 1)) Mgr.module.openModule(ModuleId.TreeUpModule);
  }
}
