import type { cardRecordItem, cardRecordView } from '../../../../interface/card';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import type { lottery } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';

const BAR = { least: 60, full: 390 };
const GOLD = '#C77A17';

/** Who drew one of the rarest cards, and after how many draws. */
export class CardRecordMediator extends BaseRender<Bound<typeof cardRecordView>, number> {
  private lines!: ItemListRender<lottery.LOG>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.lines = this.list(ui.list, this.draw);
    this.listen(ActivityCmd.CARD_UPDATE, this.update);
    this.update();
    controllers.events.getCardLog(this.openData);
  }

  private update(): void {
    const lines = Mgr.data.Main.CardDraws.getTimes(this.openData);
    this.lines.render([...lines].sort((a, b) => b.time - a.time));
  }

  private draw(line: Bound<typeof cardRecordItem>, { userId, item, num }: lottery.LOG): void {
    const user = Mgr.data.Main.getPlayer(userId);
    const [thing] = item;
    const guarantee = Mgr.cfg.row('Lottery', this.openData)?.baodi || 1;
    showHead(this, line.head, user);
    const name = HtmlUtil.escape(user?.name ?? '');
    const won = thing ? `${Mgr.cfg.getItemName(thing[0])}X${thing[1]}` : '';
    line.desLab.text = name + clientText(Words.drawn) + HtmlUtil.getColorText(won, GOLD);
    line.countLab.text = String(num);
    line.color.selectedIndex = num >= guarantee ? 1 : 0;
    const width = Math.min(BAR.full, Math.max(BAR.least, (num / guarantee) * BAR.full));
    line.greenImg.width = width;
    line.redImg.width = width;
  }
}
