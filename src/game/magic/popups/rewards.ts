import type { magicItem2, magicRewardAlertView, magicRewardView, magicRewardView2 } from '../../../../interface/magic';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { S_GILDING_VARIATION_OPEN } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GComponent } from '../../../engine/toolkit/component';
import type { GObject } from '../../../engine/toolkit/object';
import { playBurst } from '../../../widgets/burst';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { drawFlowerCell } from '../flowerCell';
import { MagicItem } from '../rules';

type PopupView = GComponent & { btn_ok: GObject; effectContainer: GComponent };

/** What was gained shines; one button. */
abstract class RewardPopup<UI extends PopupView, Data> extends BaseRender<UI, Data> {
  override awake(): void {
    super.awake();
    this.addClickEvent(this.ui.btn_ok, this.closeMe);
    playBurst(this, this.ui.effectContainer, 'tx_gonxihuode_01');
    this.playSoundEffect('Sound_Congratulation_01');
    this.draw();
  }

  protected abstract draw(): void;
}

const NAME_PLACE = { alone: 517, withWords: 459 };

/** What a ticket of the magic book has opened. */
export class MagicReward1Mediator extends RewardPopup<Bound<typeof magicRewardView>, S_GILDING_VARIATION_OPEN> {
  protected draw(): void {
    const { ui, textureMgr } = this;
    const { itemId = 0, gold = 0, seed = 0 } = this.openData.info ?? {};
    ui.desLab.visible = gold !== 0 || seed !== 0;
    ui.nameLab.y = ui.desLab.visible ? NAME_PLACE.withWords : NAME_PLACE.alone;
    if (gold) ui.desLab.text = clientText(Words.coinsGained, gold);
    if (seed) ui.desLab.text = clientText(Words.seedsGained, seed);
    const row = Mgr.cfg.row('GildingVariationFlower', itemId);
    if (!row) return;
    ui.nameLab.text = clientText(Words.magicPrefix) + Mgr.cfg.getItemName(row.flowerId);
    textureMgr.addGLoader(ui.starLoader, Paths.getMainPath(`icon_starSign_${row.type}`));
    renderQuality(textureMgr, ui.qualityImg, row.flowerId);
    renderLoader(textureMgr, ui.iconLoader, row.flowerId, false);
  }
}

const qualities = [
  { key: Words.commonQuality, color: '#3DA720' },
  { key: Words.fineQuality, color: '#626CE4' },
  { key: Words.rareQuality, color: '#C447DF' },
  { key: Words.treasuredQuality, color: '#D52D35' },
];

/** The coins of the prayer table, by the quality of the flowers that brought them. */
export class MagicReward2Mediator extends RewardPopup<Bound<typeof magicRewardView2>, readonly ItemInfo[]> {
  protected draw(): void {
    const { ui, openData: coins } = this;
    const sum = (items: readonly ItemInfo[]) => items.reduce((total, { count }) => total + count, 0);
    for (const { iconLoader } of [ui.reward0, ui.reward1, ui.reward2, ui.reward3, ui.reward4]) {
      renderLoader(this.textureMgr, iconLoader, MagicItem.coin, false);
    }
    ui.reward0.desLab.text = clientText(Words.totalGained) + sum(coins);
    for (const [i, line] of [ui.reward1, ui.reward2, ui.reward3, ui.reward4].entries()) {
      const { key, color } = qualities[i];
      line.desLab.text = clientText(key) + sum(coins.filter(({ id }) => id === i + 1));
      line.desLab.color = color;
    }
  }
}

/** Magic flowers from a harvest, with today's count and its limit, or one that was taken from a friend. */
export class MagicRewardAlertMediator extends RewardPopup<
  Bound<typeof magicRewardAlertView>,
  [flowers: readonly ItemInfo[], gained?: number, limit?: number]
> {
  protected draw(): void {
    const [flowers, gained, limit] = this.openData;
    this.list(this.ui.list, this.drawFlower).render(flowers);
    this.ui.desLab.text = gained && limit ? `${clientText(Words.magicHarvestToday)}${gained}/${limit}` : '';
  }

  private drawFlower(cell: Bound<typeof magicItem2>, { id, count }: ItemInfo): void {
    drawFlowerCell(this.textureMgr, cell, id, count);
  }
}
