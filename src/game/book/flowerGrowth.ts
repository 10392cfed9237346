import type { vaseflowerShowView } from '../../../interface/vasebook';
import { FixedItemId } from '../../core/config/ids';
import type { Cfg } from '../../core/config/tables';
import { HtmlUtil, TextColor } from '../../core/framework/text/htmlUtil';
import { Mgr } from '../../core/session/locator/mgr';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader } from '../../widgets/render/itemIcons';
import { drawUpPrice } from './upPrice';
import { growing } from './vaseData';

type UI = Bound<typeof vaseflowerShowView>;
type Flower = Cfg<'Flower'>;
type Quality = Cfg<'FlowerQuality'>;

const green = (text: string | number) => HtmlUtil.getColorText(text, TextColor.Green);
const HIGHEST = green('max');

const valueAt = (quality: Quality, kind: number, level: number): string =>
  `${quality[growing[kind]][level - 1]}${growing[kind] === 'interval' ? 's' : ''}`;

const nowLabels = (ui: UI) => [ui.txt_p1, ui.txt_p2, ui.txt_p3, ui.txt_p4, ui.txt_p5];
const nextLabels = (ui: UI) => [ui.txt_p11, ui.txt_p22, ui.txt_p33, ui.txt_p44, ui.txt_p55];
const marks = (ui: UI) => [ui.img_p1, ui.img_p2, ui.img_p3, ui.img_p4, ui.img_p5];

/** The levels at which each value gets better. */
export function drawMilestones(ui: UI, { quality }: Flower): void {
  for (const [i, label] of [ui.txt_b1, ui.txt_b2, ui.txt_b3, ui.txt_b4, ui.txt_b5].entries()) {
    const levels = Mgr.data.Main.Vase.getFlowerUpgradeDetail(quality, i + 1);
    label.text = levels.map((level) => `Lv.${level}`).join('  ');
  }
}

/** What a flower gives now and at the next level, and what that costs. */
export function drawGrowth(textures: FGuiTextureMgr, ui: UI, flower: Flower): void {
  const { flowerId, quality, seedId } = flower;
  const row = Mgr.cfg.row('FlowerQuality', quality);
  if (!row) return;
  const { Bag, Vase } = Mgr.data.Main;
  const level = Math.min(Bag.getFlower(flowerId)?.level ?? 1, row.interval.length);
  const price = Vase.nextLevel(flower);
  const isHighest = !price;
  ui.levelLab.text = String(level);
  renderLoader(textures, ui.seedLoader, seedId);
  for (const kind of growing.keys()) {
    const [now, next] = [valueAt(row, kind, level), valueAt(row, kind, level + 1)];
    nowLabels(ui)[kind].text = now;
    nextLabels(ui)[kind].text = isHighest ? HIGHEST : now === next ? next : green(next);
    marks(ui)[kind].visible = isHighest || now !== next;
  }

  const { btn_uplevel } = ui;
  btn_uplevel.button.selectedIndex = isHighest ? 1 : 0;
  btn_uplevel.enabled = !isHighest;
  if (!price) {
    ui.seedLab.text = HIGHEST;
    return;
  }
  const { seeds, coins } = price;
  const owned = Mgr.data.getItemCount(seedId);
  btn_uplevel.grayed = owned < seeds || Mgr.data.getItemCount(FixedItemId.Gold) < coins;
  ui.seedLab.text = HtmlUtil.getNumText(owned, seeds);
  drawUpPrice(btn_uplevel, coins);
}

/** What a flower that is not grown yet is bred from. */
export function drawMaterials(textures: FGuiTextureMgr, ui: UI, { costItems }: Flower): void {
  ui.levelLab.text = '';
  const cells = [
    [ui.txt_n1, ui.loader_0, ui.txt_m1],
    [ui.txt_n2, ui.loader_1, ui.txt_m2],
    [ui.txt_n3, ui.loader_2, ui.txt_m3],
  ] as const;
  for (const [i, [name, picture, amount]] of cells.entries()) {
    const id = Number(costItems[i]?.entityID ?? 0);
    name.text = Mgr.cfg.getItemName(id);
    renderLoader(textures, picture, id);
    amount.text = id ? `${Mgr.data.getItemCount(id)}/${costItems[i].value}` : '';
  }
}
