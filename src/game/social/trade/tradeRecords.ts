import type { tradeFlowerShopRecordView, tradeFriendShopRecordItem } from '../../../../interface/trade';
import { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { S_SOCIAL_MESSAGE, socialMessage } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { cachePlayer } from '../../../core/session/records/playerRecord';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { renderSaveLab } from '../../../widgets/render/fit';
import { itemList } from '../../../widgets/render/texts';

type Sale = socialMessage.Message;

const NAME_WIDTH = 190;
/** What a row is higher than its words, and their paper. */
const [ROW, PAPER] = [82, 13];

const words = (items: string) => HtmlUtil.getColorText(itemList(ItemInfo.createItemsM(items), 1), TextColor.Red);

/** Who has bought at the player's stall. */
export class TradeRecordMediator extends BaseRender<Bound<typeof tradeFlowerShopRecordView>> {
  private records!: ItemListRender<Sale>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.records = this.list(ui.recordList, this.drawRecord);
    this.listen(MainCmd.SOCIAL_UPDATE, this.show);
    controllers.main.getSocialMessage('TRADE_ITEM');
  }

  private show({ messageList, userList }: S_SOCIAL_MESSAGE): void {
    for (const user of userList) cachePlayer(user);
    this.records.render(messageList);
  }

  private drawRecord(cell: Bound<typeof tradeFriendShopRecordItem>, sale: Sale): void {
    const user = Mgr.data.Main.getPlayer(sale.uid);
    showHead(this, cell.head, user);
    renderSaveLab(cell.nameLab, user?.name ?? '', NAME_WIDTH);
    cell.desLab.text = clientText(Words.playerBoughtFlowers, words(sale.costItems), words(sale.rewardItems));
    cell.desbg.height = cell.desLab.height + PAPER;
    cell.height = cell.desbg.height + ROW;
    cell.line.y = cell.height;
    cell.timeLab.text = TimeUtil.ago(sale.time);
  }
}
