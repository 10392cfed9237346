import type { magicFlowerInfoView } from '../../../../interface/magic';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { CountPicker } from '../../../widgets/countPicker';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { coinsFor, MagicItem } from '../rules';

/** How many flowers are laid on a place of the prayer table, and what they will bring. */
export class MagicFlowerInfoMediator extends BaseRender<
  Bound<typeof magicFlowerInfoView>,
  [place: number, flowerId: number]
> {
  private picker!: CountPicker;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const id = this.openData[1];
    const row = Mgr.cfg.row('GildingVariationFlower', id);
    const held = Mgr.data.Main.Magic.getFlower(id)?.count ?? 0;
    const { maxNum, prayerTableRewardCoin } = Config.Magic;
    const most = Math.min(held, maxNum);
    const per = coinsFor(row?.quality ?? 0, prayerTableRewardCoin, Mgr.cfg.getMagicDouble().includes(id));

    ui.nameLab.text = Mgr.cfg.getItemName(row?.flowerId ?? 0);
    ui.countLab.text = `(${clientText(Words.owned)}:${held})`;
    ui.countLab2.text = String(per);
    renderLoader(textureMgr, ui.iconLoader, row?.flowerId ?? 0, false);
    for (const loader of [ui.iconLoader1, ui.iconLoader2]) {
      renderLoader(textureMgr, loader, MagicItem.coin, false);
    }
    this.addClickEvent(ui.btn_do, this.onDoClick);
    const { btn_sub, btn_add, countLab1: countLab } = ui;
    this.picker = new CountPicker(
      this,
      { btn_sub, btn_add, countLab },
      () => most,
      (count) => {
        ui.countLab3.text = String(count * per);
      },
    );
    this.picker.set(most);
  }

  private onDoClick(): void {
    const [pos, itemId] = this.openData;
    controllers.main.magicTradeUp([{ pos, itemId, num: this.picker.count }]);
    this.closeMe();
  }
}
