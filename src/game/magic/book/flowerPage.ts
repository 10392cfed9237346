import type { magicBookInfoView } from '../../../../interface/magic';
import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import type { GTextField } from '../../../engine/toolkit/textField';
import { showArrows } from '../../../widgets/arrows';
import { flowerSource } from '../../../widgets/render/flowers';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { drawUpPrice } from '../../book/upPrice';
import { rateText } from '../rules';
import { growthOf, type MagicFlower } from './shelf';

const VASE = 1;
/** The sign stands this far before a name. */
const SIGN_GAP = 50;
const BY_LEVEL = -1;

const rateAt = (level: number) => rateText(Mgr.cfg.row('GildingVariationLevel', level)?.rate ?? 0);

/** One magic flower beside the flower that it comes from, and how far it has grown. */
export class MagicBookInfoMediator extends BaseRender<
  Bound<typeof magicBookInfoView>,
  [flower: MagicFlower, opened: readonly MagicFlower[]]
> {
  private showingFlowers: readonly MagicFlower[] = [];
  private index = 0;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [flower, opened] = this.openData;
    this.showingFlowers = opened;
    this.index = Math.max(
      0,
      opened.findIndex(({ id }) => id === flower.id),
    );
    textureMgr.addPanelBg(ui.bgLoader, 'vasebook14.jpg');
    for (const vase of [ui.bg_vase1, ui.bg_vase2]) textureMgr.addGLoader(vase, Paths.getVase(VASE));
    for (const mark of [ui.img_get1, ui.img_get2]) {
      textureMgr.addGLoader(mark, Paths.getWordImg('icon_yiyongyou'));
    }
    this.addClickEvent(ui.btn_left, () => this.turn(-1));
    this.addClickEvent(ui.btn_right, () => this.turn(1));
    this.addClickEvent(ui.btn_info, () => Mgr.module.openModule(ModuleId.MagicBookLevelModule));
    this.addClickEvent(ui.btn_uplevel, this.onUpLevelClick);
    this.addClickEvent(ui.btn_get1, () => this.gotoFlower(this.flower.constellation));
    this.addClickEvent(ui.btn_get2, () => this.gotoFlower(this.flower.flowerId));
    this.listen(MainCmd.MAGIC_BOOK_UPDATE, this.draw);
    this.draw();
  }

  private get flower(): MagicFlower {
    return this.showingFlowers[this.index];
  }

  private turn(by: number): void {
    if (!this.showingFlowers[this.index + by]) return;
    this.index += by;
    this.draw();
  }

  private draw(): void {
    const { ui, textureMgr, flower } = this;
    const { getMainPath } = Paths;
    ui.nameLab.text = Mgr.cfg.getItemName(flower.flowerId);
    this.drawFlower(flower.constellation, ui.loader_flower1, ui.nameLab1, ui.starLoader1, ui.img_get1, ui.btn_get1);
    this.drawFlower(flower.flowerId, ui.loader_flower2, ui.nameLab2, ui.starLoader2, ui.img_get2, ui.btn_get2);
    textureMgr.addGLoader(ui.starLoader, getMainPath(`icon_starSign_${flower.type}`));
    placeBefore(ui.starLoader, ui.nameLab);
    textureMgr.addGLoader(ui.seedLoader, getMainPath(`icon_starSign_${flower.type}a`));
    textureMgr.addGLoader(ui.starImg, getMainPath(`star_${flower.showType}`));
    showArrows(ui, this.index, this.showingFlowers.length);
    this.drawLevel();
  }

  private drawFlower(
    flowerId: number,
    picture: GLoader,
    name: GTextField,
    sign: GLoader,
    owned: GLoader,
    source: GObject,
  ): void {
    renderLoader(this.textureMgr, picture, flowerId);
    name.text = Mgr.cfg.getItemName(flowerId);
    this.textureMgr.addGLoader(sign, Paths.getMainPath(`icon_starSign_${this.flower.type}`));
    placeBefore(sign, name);
    owned.visible = Mgr.data.Main.Bag.isFlowerCardUnlock(flowerId);
    source.visible = !owned.visible;
    const row = Mgr.cfg.row('Flower', flowerId);
    if (row) source.text = sourceOf(row);
  }

  private drawLevel(): void {
    const { btn_uplevel, countLab, valueLab1, valueLab2, valueLab3, valueLab4 } = this.ui;
    const { level, seeds, need, isHighest, isReady } = growthOf(this.flower);
    const next = isHighest ? level : level + 1;
    btn_uplevel.button.selectedIndex = isHighest ? 1 : 0;
    btn_uplevel.grayed = !isReady;
    countLab.text = isHighest ? String(seeds) : HtmlUtil.getNumText(seeds, need);
    if (!isHighest) drawUpPrice(btn_uplevel, this.flower.coin[level].value);
    valueLab1.text = String(level);
    valueLab2.text = rateAt(level);
    valueLab3.text = String(next);
    valueLab4.text = rateAt(next);
  }

  private onUpLevelClick(): void {
    const { flower } = this;
    const { level, isHighest, isReady } = growthOf(flower);
    if (isHighest) return;
    const price = { entityID: FixedItemId.Gold, value: flower.coin[level].value };
    if (!isReady) Msg.promptText(Words.notEnoughSeeds);
    else if (Mgr.data.isEnough(price, true)) controllers.main.magicBookUpgrade(flower.id);
  }

  private gotoFlower(flowerId: number): void {
    const row = Mgr.cfg.row('Flower', flowerId);
    if (!row) return;
    const { moduleId, wayId, giftId } = flowerSource(row);
    const isByLevel = row.unlockLv !== BY_LEVEL;
    if (isByLevel || moduleId <= 0 || !Mgr.way.goto(wayId, giftId)) {
      Msg.prompt(sourceOf(row));
      return;
    }
    this.closeMe();
    Mgr.module.closeModule(ModuleId.MagicBookModule);
  }
}

/** Where the card of a flower comes from. */
const sourceOf = (row: Cfg<'Flower'>): string =>
  row.unlockLv === BY_LEVEL ? clientText(flowerSource(row).sourceDes) : clientText(Words.unlocksAtLevel, row.unlockLv);

/** Names are centred on their box. */
function placeBefore(sign: GLoader, name: GTextField): void {
  sign.x = name.x + (name.width - name.textWidth) / 2 - SIGN_GAP;
}
