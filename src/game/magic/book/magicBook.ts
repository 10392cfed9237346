import type { magicBookItem, magicBookView, magicCheckBox } from '../../../../interface/magic';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { PagedList } from '../../../widgets/pagedList';
import { coverWindow, renderSaveLab } from '../../../widgets/render/fit';
import { renderDFlower } from '../../../widgets/render/flowers';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { isListed } from '../rules';
import { Opening } from './opening';
import { arrange, growthOf, MagicFilter, type MagicFlower } from './shelf';
import { drawSign, signBoxes } from './signBoxes';

const ON_PAGE = 9;
const NAME_WIDTH = 200;
const IN_BOOK = 2;
const Page = { closed: 0, opened: 1 } as const;

/** The book in which magic flowers are opened and looked at. */
export class MagicBookMediator extends BaseRender<Bound<typeof magicBookView>> {
  private flowers: MagicFlower[] = [];
  private showingFlower: MagicFlower[] = [];
  private filter = new MagicFilter();
  private opening!: Opening;
  private cards!: PagedList<MagicFlower>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.flowers = Mgr.cfg
      .rows('GildingVariationFlower')
      .filter((flower) => isListed(flower, serverTime()))
      .sort((a, b) => a.id - b.id);
    const haveType = [...new Set(this.flowers.map(({ type }) => type))];
    this.cards = new PagedList(this, ui, {
      perPage: ON_PAGE,
      draw: (cell: Bound<typeof magicBookItem>, flower: MagicFlower) => this.drawCard(cell, flower),
      tap: (flower) => this.onCardClick(flower),
    });
    this.opening = new Opening(this, haveType);
    this.setUpFilter(haveType);
    this.setUpBoxes();

    this.addClickEvent(ui.btn_bookHelp, () => Mgr.module.openModule(ModuleId.MagicBookRecordModule));
    this.listen(MainCmd.MAGIC_BOOK_UPDATE, this.onBookUpdate);
    for (const news of [MainCmd.MAGIC_UPDATE, MainCmd.AMOUNT_UPDATE])
      this.listen(news, () => this.opening.drawTickets());
    this.onFlowerUpdate();
    controllers.main.getMagicBookInfo();
  }

  override sleep(): void {
    this.ui.filterBox.input.off('input', this.onSearch, this);
    super.sleep();
  }

  private onBookUpdate(): void {
    this.opening.onBookUpdate();
    this.onFlowerUpdate();
  }

  // The two boxes lie over a rectangle that closes them

  private setUpBoxes(): void {
    const { ui } = this;
    const boxes = [ui.filterBox, ui.settingBox];
    const show = (shown: (typeof boxes)[number] | null) => {
      ui.rect.visible = shown !== null;
      for (const box of boxes) box.visible = box === shown;
    };
    coverWindow(ui.rect, ui);
    this.addClickEvent(ui.rect, () => show(null), false);
    this.addClickEvent(ui.btn_select, () => show(ui.filterBox));
    this.addClickEvent(ui.btn_useB.btn_set, () => show(ui.settingBox));
    show(null);
  }

  private setUpFilter(haveType: readonly number[]): void {
    this.filter = new MagicFilter();
    const { filter } = this;
    const { filterBox: box } = this.ui;
    box.cb_have.desLab.text = clientText(Words.alreadyOwned);
    box.cb_nohave.desLab.text = clientText(Words.notOwned);
    this.setUpTick(box.cb_have, () => (filter.showHave = !filter.showHave));
    this.setUpTick(box.cb_nohave, () => (filter.showNoHave = !filter.showNoHave));
    for (const [i, one] of [box.cb_1, box.cb_2, box.cb_3, box.cb_4].entries()) {
      one.desLab.text = HtmlUtil.getColorText(clientText(`FQ_${i + 1}`), HtmlUtil.qualityColor(i + 1));
      this.setUpTick(one, () => toggle(filter.showQuality, i + 1));
    }
    for (const [i, one] of signBoxes(box).entries()) {
      const sign = i + 1;
      drawSign(this, one, sign);
      one.cb.visible = haveType.includes(sign);
      if (one.cb.visible) this.setUpTick(one, () => toggle(filter.star, sign));
    }
    box.input.text = '';
    box.input.onInput(this.onSearch, this);
  }

  /** `turn` changes the filter and answers whether the tick is set now. */
  private setUpTick(box: Bound<typeof magicCheckBox>, turn: () => boolean): void {
    box.cb.selected = false;
    const onClick = () => {
      box.cb.selected = turn();
      this.onFlowerUpdate();
    };
    this.addClickEvent(box, onClick, false);
  }

  private onSearch(): void {
    this.filter.filterStr = this.ui.filterBox.input.text;
    this.onFlowerUpdate();
  }

  // Cards

  private onFlowerUpdate(): void {
    this.showingFlower = arrange(this.flowers, this.filter);
    this.cards.render(this.showingFlower);
  }

  private drawCard(cell: Bound<typeof magicBookItem>, flower: MagicFlower): void {
    const { textureMgr } = this;
    const isOpened = Mgr.data.Main.Magic.isFlowerUnlock(flower.id);
    cell.unlock.selectedIndex = isOpened ? Page.opened : Page.closed;
    textureMgr.addGLoader(cell.qualityImg, Paths.getQualityCard(flower.quality));
    cell.aniShow.displayListContainer.removeChildren();
    if (!isOpened) {
      textureMgr.removeGLoader(cell.loader_flower);
      cell.nameLab.text = clientText(Words.notOpenedYet);
      return;
    }
    const { level, seeds, need, isHighest, isReady } = growthOf(flower);
    textureMgr.addGLoader(cell.starLoader, Paths.getMainPath(`icon_starSign_${flower.type}a`));
    cell.levelLab.text = String(level);
    renderSaveLab(cell.nameLab, Mgr.cfg.getItemName(flower.flowerId), NAME_WIDTH);
    cell.countLab.text = isHighest ? 'max' : HtmlUtil.getNumText(seeds, need);
    cell.img_up.visible = isReady;
    this.drawPicture(cell, flower.flowerId);
  }

  private drawPicture(cell: Bound<typeof magicBookItem>, flowerId: number): void {
    if (Mgr.cfg.row('Item', flowerId)?.aniRes) {
      this.textureMgr.removeGLoader(cell.loader_flower);
      renderDFlower(this, cell.aniShow, flowerId, IN_BOOK);
      return;
    }
    const row = Mgr.cfg.row('Flower', flowerId);
    renderLoader(this.textureMgr, cell.loader_flower, flowerId);
    cell.loader_flower.setScale(row?.scaleX ?? 1, row?.scaleY ?? 1);
  }

  private onCardClick(flower: MagicFlower): void {
    const { Magic } = Mgr.data.Main;
    const opened = this.showingFlower.filter(({ id }) => Magic.isFlowerUnlock(id));
    if (opened.includes(flower)) Mgr.module.openModule(ModuleId.MagicBookInfoModule, [flower, opened]);
    else Msg.promptText(Words.flowerNotOpened);
  }
}

/** Answers whether the value is in the set now. */
const toggle = (set: Set<number>, value: number): boolean => !set.delete(value) && !!set.add(value);
