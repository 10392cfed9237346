/*
 * Lists the sales at the player's stall. On waking, the mediator sets up its list, starts
 * listening for SOCIAL_UPDATE and only then asks for the trade messages, because the answer
 * arrives with that notice. The reply holds the sales and the users separately, and each row joins
 * them again by uid.
 */
import type { tradeFlowerShopRecordView, tradeFriendShopRecordItem } from '../../../interface/trade';
import { ItemInfo } from '../../config/itemInfo';
import { clientText } from '../../framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../framework/text/htmlUtil';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { showHead } from '../../hud/widgets/heads';
import type { S_SOCIAL_MESSAGE, socialMessage } from '../../net/messages';
import { MainRender } from '../../session/controller/mainRender';
import { Mgr } from '../../session/locator/mgr';
import { cachePlayer } from '../../session/records/playerRecord';
import type { Bound } from '../../toolkit/bound';
import type { ItemListRender } from '../../ui/list/itemListRender';
import { MainCmd } from '../../ui/notify/names';

type Sale = socialMessage.Message;

const NAME_WIDTH = 190;
/** What a row is higher than its words, and their paper. */
const [ROW, PAPER] = [82, 13];

const words = (items: string) =>
  HtmlUtil.GetColorText(CommonUtil.GetItemDes(ItemInfo.createItemsM(items), 1), TextColor.Red);

/** Who has bought at the player's stall. */
export class TradeRecordMediator extends MainRender<Bound<typeof tradeFlowerShopRecordView>> {
  private records!: ItemListRender<Sale>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText('CN_166');
    ui.desLab.text = clientText('CN_165');
    // Hidden until a reply has come, so that waiting doesn't look like an empty record.
    ui.emptyLab.visible = false;
    this.records = this.list(ui.recordList, this.drawRecord);
    this.listen(MainCmd.SOCIAL_UPDATE, this.show);
    this.controller.GetSocialMessage('TRADE_ITEM');
  }

  private show({ messageList, userList }: S_SOCIAL_MESSAGE): void {
    // Has to come before the rendering, since drawRecord looks up each buyer with GetPlayer.
    for (const user of userList) cachePlayer(user);
    this.ui.emptyLab.visible = messageList.length === 0;
    this.records.render(messageList);
  }

  private drawRecord(cell: Bound<typeof tradeFriendShopRecordItem>, sale: Sale): void {
    const user = Mgr.data.Main.GetPlayer(sale.uid);
    showHead(this, cell.head, user);
    // A buyer who isn't found gets an empty name, and the rest of the row is still drawn.
    CommonUtil.renderSaveLab(cell.nameLab, user?.Name ?? '', NAME_WIDTH);
    cell.desLab.text = clientText('CN_321', words(sale.costItems), words(sale.rewardItems));
    // Each height builds on the one before, so the text must be set first. Words 40 high give a
    // paper of 53 and a row of 135, with the line at the row's lower edge.
    cell.desbg.height = cell.desLab.height + PAPER;
    cell.height = cell.desbg.height + ROW;
    cell.line.y = cell.height;
    // The difference is in milliseconds and is passed on in seconds: 90000 becomes 90.
    cell.timeLab.text = TimeUtil.SecondsToPass((serverTime() - sale.time) / 1000);
  }
}
