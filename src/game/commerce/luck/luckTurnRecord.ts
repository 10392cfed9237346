import type { luckTurnRecordView } from '../../../../interface/luckturn';
import { FixedItemId, ItemKind } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { turntable } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { recordList } from '../../../widgets/records';

const { Red, Blue, PurPle } = TextColor;
const { Diamond, Water, SpeedUp } = FixedItemId;
/** Amounts that stand out, by item. */
const TONES: Readonly<Record<number, Readonly<Record<number, string>> | undefined>> = {
  [Diamond]: { 120: Blue, 150: Blue, 180: PurPle, 200: PurPle, 300: Red },
  [Water]: { 300: Blue },
  [SpeedUp]: { 300: Blue },
};

/** When, who, and what he won. */
export function winText({ userId, item, time, ifPrize }: turntable.LOG): string {
  const [prize] = ItemInfo.createItemsI(item);
  const name = HtmlUtil.escape(Mgr.data.Main.getPlayer(userId)?.name ?? '');
  const isCard = Mgr.cfg.row('Item', prize?.id ?? 0)?.type === ItemKind.FlowerCard;
  const thing = prize ? `${isCard ? '' : prize.count}${Mgr.cfg.getItemName(prize.id)}` : '';
  const tone = ifPrize ? Red : prize && TONES[prize.id]?.[prize.count];
  const words = clientText(
    Words.congratulateWheelWinner,
    HtmlUtil.getColorText(name, Blue),
    HtmlUtil.getColorText(thing, tone),
  );
  return `${TimeUtil.format(new Date(time), '{1}-{2} {3}:{4}')},${words}`;
}

/** What players have won lately. */
export class LuckTurnRecordMediator extends BaseRender<Bound<typeof luckTurnRecordView>> {
  private lines!: ItemListRender<turntable.LOG>;

  override awake(): void {
    super.awake();
    this.lines = recordList(this, this.ui.list, winText);
    this.listen(CommonActivityCmd.LUCK_TURN_RECORD_UPDATE, this.draw);
    this.draw();
    controllers.offers.getLuckTurnLog();
  }

  private draw(): void {
    this.lines.render(Mgr.data.CommonActivity.LuckTurn.logs);
  }
}
