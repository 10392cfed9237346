import type { chatItem, chatView } from '../../../../interface/main';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { services } from '../../../core/ui/services';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import type { GTextField } from '../../../engine/toolkit/textField';
import { showHead } from '../../../widgets/heads';
import { openProfile } from '../../social/profile/openProfile';
import type { ChatInfo } from '../guildRecords';

const WIDEST = 368;
const LOWEST = 180;
const GAP = 30;
/** From the words to the edge of their bubble. */
const EDGE = { side: 20, height: 50 };
/** Its picture reaches further by the shadow, half of it on each side. */
const SHADOW = 20;
const Page = { other: 0, own: 1 };

/** What the members of the guild say to each other. */
export class ChatMediator extends BaseRender<Bound<typeof chatView>> {
  private lines!: ItemListRender<ChatInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.input.maxLength = setting('ChatLength');
    ui.input.prompt = clientText(Words.saySomething);
    this.lines = this.list(ui.list, this.drawLine);
    this.addClickEvent(ui.btn_send, this.send);
    this.listen(GuildCmd.GUILD_CHAT_UPDATE, this.draw);
    this.listen(GuildCmd.GUILD_MEMBER_UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    const { chats } = Mgr.data.Guild.chat;
    this.ui.noLab.visible = chats.length === 0;
    this.lines.render(chats, false, false, chats.length - 1);
  }

  private drawLine(row: Bound<typeof chatItem>, { id, content, time: said }: ChatInfo): void {
    const isMine = id === Mgr.data.User.userId;
    const user = Mgr.data.Main.getPlayer(id);
    row.status.selectedIndex = isMine ? Page.own : Page.other;
    const words = HtmlUtil.escape(content);
    const time = TimeUtil.chatFormat(said);
    if (isMine) {
      this.showWords(row, row.desLab1, row.chatBg1, words);
      // It grows to the left, away from the head.
      row.chatBg1.x = row.head1.x - row.chatBg1.width;
      row.desLab1.x = row.chatBg1.x + SHADOW / 2 + EDGE.side;
      row.timeLab1.text = time;
      showHead(this, row.head1, user);
      return;
    }
    this.showWords(row, row.desLab0, row.chatBg0, words);
    showHead(this, row.head0, user);
    row.nameLab0.text = user?.name ?? '';
    row.timeLab0.text = time;
    row.timeLab0.x = row.nameLab0.x + row.nameLab0.width + row.desLab0.fontSize;
    this.addClickEvent(row.head0, () => openProfile(user), false);
  }

  /** The bubble is as large as its words, and the row as high as the bubble. */
  private showWords(row: GObject, label: GTextField, bubble: GObject, words: string): void {
    label.autoSize = 'both';
    label.text = words;
    if (label.width > WIDEST) {
      label.autoSize = 'height';
      label.width = WIDEST;
      label.text = words;
    }
    bubble.setSize(label.width + 2 * EDGE.side + SHADOW, label.height + EDGE.height + SHADOW);
    row.height = Math.max(LOWEST, bubble.y + bubble.height + GAP);
  }

  private send(): void {
    const { input } = this.ui;
    const words = input.text.trim();
    if (words === '') return;
    if (!services.connection.isConnected) {
      services.connection.tryShowLoading();
      return;
    }
    controllers.guild.sendChat(StringUtil.replace(words));
    input.text = '';
  }
}
