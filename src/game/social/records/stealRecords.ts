import type { stealRecordItem, stealRecordView } from '../../../../interface/stealrecord';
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
import { ButtonStyle, renderBtn, renderSaveLab } from '../../../widgets/render/fit';
import { itemList } from '../../../widgets/render/texts';
import { FriendInfo } from '../friends/friendInfo';

type Row = Bound<typeof stealRecordItem>;
type Theft = socialMessage.Message;

const NAME_WIDTH = 180;
/** Something rare was taken. */
const RARE = 1;
const NAME_FIRST = 1;
/** A head with its frame fits in. */
const LOWEST = 150;
/** What a row has around its words. */
const ROOM = { words: 15, row: 86 };

/** Who has taken flowers from the player's garden. */
export class StealRecordMediator extends BaseRender<Bound<typeof stealRecordView>> {
  private rows!: ItemListRender<Theft, Row>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.noBox.visible = false;
    this.rows = this.list(ui.recordList, this.draw);
    // Who is a friend is known first.
    this.listen(MainCmd.FRIEND_UPDATE, () => controllers.main.getSocialMessage('STEAL'));
    this.listen(MainCmd.SOCIAL_UPDATE, this.show);
    controllers.main.getFriendList();
  }

  private show({ userList, messageList }: S_SOCIAL_MESSAGE): void {
    userList.forEach(cachePlayer);
    this.rows.render(messageList);
    this.ui.noBox.visible = messageList.length === 0;
  }

  private draw(row: Row, { uid, time, costItems, itemType }: Theft): void {
    const thief = Mgr.data.Main.getPlayer(uid);
    this.removeTip(row.rect);
    showHead(this, row.head, thief);
    renderSaveLab(row.nameLab, thief?.name ?? '', NAME_WIDTH);
    if (thief) this.addHint(row.rect, thief.name);
    const taken = itemList(ItemInfo.createItemsM(costItems), NAME_FIRST);
    row.desLab.text = clientText(
      Words.pickedFlowers,
      HtmlUtil.getColorText(taken, itemType === RARE ? TextColor.Red : null),
    );
    row.des_bg.height = row.desLab.height + ROOM.words;
    row.height = Math.max(LOWEST, row.des_bg.height + ROOM.row);
    row.line.y = row.height - row.line.height;
    row.timeLab.text = TimeUtil.ago(time);
    renderBtn(row.btn_visit, clientText(Words.visit), ButtonStyle.green);
    this.addClickEvent(row.btn_visit, () => thief && this.visit(thief.id));
  }

  private visit(thiefId: number): void {
    controllers.main.visitFriend(FriendInfo.of(thiefId));
    this.closeMe();
  }
}
