import type { flowerBookItem, flowerBookView } from '../../../../interface/main';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { TouchEvent } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { Claim, claimOf } from '../../../widgets/claims';
import { turnLight } from '../../../widgets/lights';
import { ButtonStyle, coverWindow, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { rewardId, rewardList } from '../../../widgets/rewards';
import { GUIDE, isReached, isTaken } from './pages';

type Page = Cfg<'FlowerTreasureGuide'>;

const claimOfPage = (page: Page): Claim => claimOf(isReached(page), isTaken(page));

/** A page shows what its work gives as pictures, or as words. */
const ICONS = 1;
/** Where one picture stands, and where the first of two. */
const [ALONE, FIRST] = [550, 522];
/** Between the finger and what it shows, and from there to the edges. */
const MARGIN = 24;
const NAME_MARGIN = 40;

/** The garden's handbook: what there is to do at each level, the way there, and a reward. */
export class FlowerBookMediator extends BaseRender<Bound<typeof flowerBookView>> {
  private pages!: ItemListRender<Page>;
  private rewards!: ReturnType<typeof rewardList>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.rewardInfo.desLab.text = clientText(Words.pageGifts);
    this.rewards = rewardList(this, ui.rewardInfo.rewardList);
    this.pages = this.list(ui.guideList, this.drawPage);
    this.addPopup(ui.blackRect, ui.rewardInfo);
    this.addPopup(ui.rect, ui.desBox);
    this.listen(MainCmd.FLOWER_BOOK_UPDATE, () => this.draw());
    const first = this.draw().findIndex((page) => claimOfPage(page) === Claim.ready);
    if (first > 0) ui.guideList.scrollToView(first);
  }

  /** It lies over the screen until the player taps beside it. */
  private addPopup(back: GObject, box: GObject): void {
    const hide = () => {
      back.visible = box.visible = false;
    };
    coverWindow(back, this.ui);
    this.addClickEvent(back, hide, false);
    hide();
  }

  private draw(): Page[] {
    const pages = [...Mgr.cfg.rows('FlowerTreasureGuide')].sort((a, b) => a.sortIndex - b.sortIndex);
    this.pages.render(pages);
    return pages;
  }

  private drawPage(cell: Bound<typeof flowerBookItem>, page: Page): void {
    const { nameLab, nameBg, desLab1, desLab, levelLab, btn_go, info, status, box } = cell;
    nameLab.text = clientText(page.name);
    nameBg.width = nameLab.width + NAME_MARGIN;
    desLab1.text = clientText(Words.obtainable, '');
    desLab.text = clientText(page.des);
    this.drawGains(cell, page);
    const [words, colour] = isReached(page) ? [Words.reached, TextColor.Green] : [Words.notReached, TextColor.Red];
    levelLab.text = clientText(Words.pageLevel, page.level) + HtmlUtil.getColorText(`(${clientText(words)})`, colour);
    const claim = claimOfPage(page);
    status.selectedIndex = box.status.selectedIndex = claim === Claim.taken ? 1 : 0;
    box.canGet.selectedIndex = claim === Claim.ready ? 0 : 1;
    if (claim === Claim.ready) turnLight(this, box.img_light);
    renderBtn(btn_go, clientText(Words.goThere), ButtonStyle.green);
    this.addClickEvent(btn_go, () => {
      if (page.wayId > 0 && Mgr.way.goto(page.wayId)) this.closeMe();
    });
    this.addClickEvent(info, (touch: TouchEvent) => this.explain(page, touch));
    this.addClickEvent(box, (touch: TouchEvent) => this.take(page, touch));
  }

  private drawGains({ reward0, reward1, desLab2 }: Bound<typeof flowerBookItem>, page: Page): void {
    const items = page.type === ICONS ? page.showItems : [];
    desLab2.text = page.type === ICONS ? '' : clientText(page.showDes);
    desLab2.visible = page.type !== ICONS;
    for (const [i, icon] of [reward0, reward1].entries()) {
      icon.visible = !!items[i];
      if (items[i]) renderLoader(this.textureMgr, icon, rewardId(items[i]));
    }
    reward0.x = items.length > 1 ? FIRST : ALONE;
  }

  private explain(page: Page, touch: TouchEvent): void {
    this.ui.desBox.desLab.text = clientText(page.des);
    this.showAt(this.ui.rect, this.ui.desBox, touch);
  }

  /** Gives the reward, or shows it. */
  private take(page: Page, touch: TouchEvent): void {
    if (claimOfPage(page) === Claim.ready) {
      controllers.main.getFBReward(GUIDE, page.indexId);
      return;
    }
    this.rewards.render(page.rewardItems);
    this.showAt(this.ui.blackRect, this.ui.rewardInfo, touch);
  }

  /** Below the finger, or above it where there is no room. */
  private showAt(back: GObject, box: GObject, { stageX, stageY }: TouchEvent): void {
    const { ui } = this;
    const { x, y } = ui.globalToLocal(stageX, stageY);
    const left = Math.max(MARGIN, Math.min(x - box.width / 2, ui.width - box.width - MARGIN));
    const below = y + MARGIN;
    box.setXY(left, below + box.height < ui.height - MARGIN ? below : y - MARGIN - box.height);
    back.visible = box.visible = true;
  }
}
