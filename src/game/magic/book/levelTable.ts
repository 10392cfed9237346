import type { magicBookLevelView } from '../../../../interface/magic';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { rateText } from '../rules';

const LEVELS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/** How often magic flowers appear, by their level. */
export class MagicBookLevelMediator extends BaseRender<Bound<typeof magicBookLevelView>> {
  override awake(): void {
    super.awake();
    for (const level of LEVELS) {
      const row = Mgr.cfg.row('GildingVariationLevel', level);
      const rate = row ? HtmlUtil.getColorText(rateText(row.rate), TextColor.Green_white) : '';
      this.ui[`levelLab${level}`].text = `Lv.${level}:${rate}`;
    }
  }
}
