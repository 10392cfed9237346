import type { magicBookRecordView } from '../../../../interface/magic';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { gilding, S_GILDING_VARIATION_LOG } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog, showEmptyNote } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';

/** What one opening brought: a new flower, or gold and seeds. */
export function linesOf({ itemId, gold, seed, time, constellationId }: gilding.INFO): string[] {
  const name = Mgr.cfg.getItemName(Mgr.cfg.row('GildingVariationFlower', itemId)?.flowerId ?? 0);
  const lines: string[] = [];
  if (!gold && !seed)
    lines.push(clientText(constellationId ? Words.firstOpenedByConstellation : Words.firstOpened, name));
  if (gold) lines.push(clientText(Words.openedAgainForCoins, name, gold));
  if (seed) lines.push(clientText(Words.openedAgainForSeeds, name, seed));
  return lines.map((line) => `${TimeUtil.format(new Date(time))},${line}\n\n`);
}

/** What the player has opened in the magic book. */
export class MagicBookRecordMediator extends BaseRender<Bound<typeof magicBookRecordView>> {
  override awake(): void {
    super.awake();
    this.ui.des.desLab.text = '';
    this.listen(MainCmd.MAGIC_BOOK_LOG, this.onLog);
    controllers.main.getMagicBookLog();
  }

  private onLog({ list }: S_GILDING_VARIATION_LOG): void {
    const { des } = this.ui;
    const isEmpty = list.length === 0;
    des.desLab.text = list.flatMap(linesOf).join('').trimEnd();
    showEmptyNote(des, isEmpty);
    if (!isEmpty) fitDialog(this.ui, des, des.desLab.height);
  }
}
