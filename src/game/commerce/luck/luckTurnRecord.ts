import type { luckTurnRecordView } from '../../../../interface/luckturn';
import { FixedItemId, ItemKind } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { OfferRender } from '../../../core/session/controller/renders';
import { Mgr } from '../../../core/session/locator/mgr';
import type { CardLogInfo } from '../../../core/session/records/cardLogInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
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
export function winText({ Id, Reward: [prize], Time, IsLegion }: CardLogInfo): string {
  const name = HtmlUtil.escape(Mgr.data.Main.GetPlayer(Id)?.Name ?? '');
  const isCard = Mgr.cfg.row('Item', prize?.Id ?? 0)?.type === ItemKind.FlowerCard;
  const thing = prize ? `${isCard ? '' : prize.Count}${Mgr.cfg.GetItemName(prize.Id)}` : '';
  const tone = IsLegion ? Red : prize && TONES[prize.Id]?.[prize.Count];
  const words = clientText('CN_2092', HtmlUtil.GetColorText(name, Blue), HtmlUtil.GetColorText(thing, tone));
  return `${TimeUtil.format(new Date(Time), '{1}-{2} {3}:{4}')},${words}`;
}

/** What players have won lately. */
export class LuckTurnRecordMediator extends OfferRender<Bound<typeof luckTurnRecordView>> {
  private lines!: ItemListRender<CardLogInfo>;

  override awake(): void {
    super.awake();
    this.lines = recordList(this, this.ui.list, winText);
    this.listen(CommonActivityCmd.LUCK_TURN_RECORD_UPDATE, this.draw);
    this.draw();
  }

  override onOpened(): void {
    this.controller.GetLuckTurnLog();
  }

  private draw(): void {
    this.lines.render(Mgr.data.CommonActivity.LuckTurn.Logs);
  }
}
