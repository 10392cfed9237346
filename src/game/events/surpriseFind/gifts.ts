import type { sfGetGiftView, sfGiftItem, sfSendGiftItem, sfSendGiftVIew } from '../../../../interface/surprisefind';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showCost } from '../../../widgets/goods';
import { showHead } from '../../../widgets/heads';
import { PagedList } from '../../../widgets/pagedList';
import { ButtonStyle, coverWindow, renderBtn, renderCheckBox, renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { EventPage } from '../pages/eventPage';
import { Ask, Gift } from './rules';
import type { SFGiftInfo } from './sfGiftInfo';

const NAME_WIDTH = 150;

const ask = (words: string, okFunc: () => void) => CoreFunction.alert({ content: clientText(words), okFunc });

/** What both screens have: how much the player can give, and whether it goes in a box. */
abstract class GiftPage<UI extends Bound<typeof sfSendGiftVIew> | Bound<typeof sfGetGiftView>> extends EventPage<UI> {
  protected readonly functionId = ActAndFunType.Surprise_Find;
  protected row!: Cfg<'Treasure'>;
  private useBox = false;

  protected abstract readonly other:
    | typeof ModuleId.SurpriseFindGetGiftModule
    | typeof ModuleId.SurpriseFindSendGiftModule;
  protected abstract readonly type: number;
  /** How often it can still be done today. */
  protected abstract tellLeft(): string;
  /** Fills the list, and draws it again. */
  protected abstract fill(): void;
  protected abstract fresh(): void;

  protected get data() {
    return Mgr.data.Activity.SurpriseFind;
  }
  protected get sendsLeft(): number {
    return this.row.sendGiftLimit - this.data.giftSendTimes;
  }

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const row = Mgr.cfg.row('Treasure', activityId);
    if (!row) {
      this.end();
      return;
    }
    this.row = row;
    ui.desLab1.text = Mgr.cfg.getItemName(row.giftId);
    ui.desLab2.text = Mgr.cfg.getItemName(row.giftBoxId);
    renderLoader(textureMgr, ui.iconImg1, row.giftId, false);
    renderLoader(textureMgr, ui.iconImg2, row.giftBoxId, false);
    ui.infoBox.visible = ui.noBox.visible = false;
    this.choose(this.data.giftBoxCount > 0);
    this.addClickEvent(ui.checkBox, () => this.choose(!this.useBox));
    this.addClickEvent(ui.btn_go, () => {
      this.closeMe();
      Mgr.module.openModule(this.other);
    });
    this.listen(ActivityCmd.SURPRISE_FIND_FRIEND_INFO, () => {
      this.count();
      this.fill();
    });
    this.listen(ActivityCmd.SURPRISE_FIND_SEND_UPDATE, this.refresh);
    this.count();
    controllers.events.surpriseFriendInfo(activityId, this.type);
  }

  protected refresh(): void {
    this.count();
    this.fresh();
  }

  private count(): void {
    const { ui, data } = this;
    ui.countLab1.text = String(data.giftCount);
    ui.countLab2.text = String(data.giftBoxCount);
    ui.desLab4.text = this.tellLeft();
  }

  private choose(useBox: boolean): void {
    this.useBox = useBox;
    renderCheckBox(this.ui.checkBox, useBox);
  }

  /** Gives something to a friend, or for a gift that came: then the friend is known by it. */
  protected give(friendId: number | undefined, answered?: SFGiftInfo): void {
    const { data, row, activityId } = this;
    const send = (hasBox: boolean) =>
      controllers.events.surpriseFindFriendDo(activityId, friendId, hasBox, Gift.send, answered?.giftId);
    if (data.giftCount <= 0) Msg.promptText(Words.noneYet, Mgr.cfg.getItemName(row.giftId));
    else if (this.sendsLeft <= 0) Msg.promptText(Words.allGiftsSentToday);
    else if (this.useBox && data.giftBoxCount > 0) send(true);
    else if (this.useBox) {
      ask(Words.askGetRibbonBoxes, () => {
        Mgr.module.openModule(ModuleId.SurpriseFindShopModule);
        this.closeMe();
      });
    } else if (answered?.isBox) ask(Words.askReturnGiftUnboxed, () => send(false));
    else if (data.giftBoxCount > 0) ask(Words.askSendGiftUnboxed, () => send(false));
    else send(false);
  }

  protected drawPerson(cell: Bound<typeof sfSendGiftItem> | Bound<typeof sfGiftItem>, userId: number): void {
    const user = Mgr.data.Main.getPlayer(userId);
    const name = user?.name ?? '';
    showHead(this, cell.head, user);
    renderSaveLab(cell.nameLab, name, NAME_WIDTH);
    this.removeTip(cell.head);
    this.addHint(cell.head, name);
  }
}

/** Friends to whom something can be given, once a day. */
export class SurpriseFindSendGiftMediator extends GiftPage<Bound<typeof sfSendGiftVIew>> {
  protected readonly other = ModuleId.SurpriseFindGetGiftModule;
  protected readonly type = Ask.friends;
  private friends!: PagedList<number>;

  protected override begin(activity: Cfg<'Activity'>): void {
    this.friends = new PagedList(this, this.ui, {
      perPage: 9,
      draw: (cell: Bound<typeof sfSendGiftItem>, id: number) => this.drawFriend(cell, id),
    });
    super.begin(activity);
  }

  protected tellLeft = () => clientText(Words.giftsLeftToSend, Math.max(0, this.sendsLeft));
  protected fresh = () => this.friends.fresh();
  protected fill(): void {
    const { ui, data } = this;
    ui.noBox.visible = data.friendIds.length === 0;
    ui.infoBox.visible = data.friendIds.length > 0;
    this.friends.render(data.friendIds);
  }

  private drawFriend(cell: Bound<typeof sfSendGiftItem>, id: number): void {
    const { data } = this;
    this.drawPerson(cell, id);
    const canSend = this.sendsLeft > 0 && data.giftCount > 0;
    if (data.hasGiven(id)) renderBtn(cell.btn_do, clientText(Words.giftSent), ButtonStyle.plain);
    else renderBtn(cell.btn_do, clientText(Words.sendGift), canSend ? ButtonStyle.green : ButtonStyle.grey);
    this.addClickEvent(cell.btn_do, () => {
      if (!data.hasGiven(id)) this.give(id);
    });
  }
}

/** What friends have sent. Some of it is free each day; the player can give something back. */
export class SurpriseFindGetGiftMediator extends GiftPage<Bound<typeof sfGetGiftView>> {
  protected readonly other = ModuleId.SurpriseFindSendGiftModule;
  protected readonly type = Ask.gifts;
  private gifts!: PagedList<SFGiftInfo>;
  private showHave = true;
  private showNoHave = true;

  protected override begin(activity: Cfg<'Activity'>): void {
    this.gifts = new PagedList(this, this.ui, {
      perPage: 5,
      draw: (cell: Bound<typeof sfGiftItem>, gift: SFGiftInfo) => this.drawGift(cell, gift),
    });
    this.showHave = this.showNoHave = true;
    this.setFilter();
    super.begin(activity);
    this.listen(ActivityCmd.SURPRISE_FIND_GIFT_UPDATE, this.refresh);
    // On a slow line the bed behind this page hears of them only now.
    this.listen(ActivityCmd.SURPRISE_FIND_INFO, this.forgetNew);
    this.forgetNew();
  }

  /** The player sees them. */
  private forgetNew(): void {
    this.data.newGiftCount = 0;
    this.dispatch(ActivityCmd.SURPRISE_FIND_GIFT_UPDATE);
  }

  private get freeLeft(): number {
    return this.row.getGiftLimit - this.data.giftGetTimes;
  }

  protected tellLeft = () => clientText(Words.freeGiftsLeftToday, Math.max(0, this.freeLeft));
  protected fresh = () => this.gifts.fresh();
  protected fill(): void {
    const { ui, data } = this;
    const shown = data.giftsReceive.getValues().filter(({ isBox }) => (isBox ? this.showHave : this.showNoHave));
    ui.noBox.visible = shown.length === 0;
    ui.infoBox.visible = shown.length > 0;
    this.gifts.render(shown);
  }

  private setFilter(): void {
    const { rect, filterBox, btn_filter } = this.ui;
    const { cb_have, cb_nohave, btn_close } = filterBox;
    const show = (isShown: boolean) => {
      rect.visible = filterBox.visible = isShown;
    };
    const tick = () => {
      renderCheckBox(cb_have.cb, this.showHave);
      renderCheckBox(cb_nohave.cb, this.showNoHave);
    };
    const turn = (change: () => void) => () => {
      change();
      tick();
      this.fill();
    };
    coverWindow(rect, this.ui);
    cb_have.desLab.text = clientText(Words.withGiftBox);
    cb_nohave.desLab.text = clientText(Words.withoutGiftBox);
    this.addClickEvent(btn_filter, () => show(true));
    this.addClickEvent(rect, () => show(false), false);
    this.addClickEvent(btn_close, () => show(false));
    this.addClickEvent(
      cb_have,
      turn(() => (this.showHave = !this.showHave)),
    );
    this.addClickEvent(
      cb_nohave,
      turn(() => (this.showNoHave = !this.showNoHave)),
    );
    show(false);
    tick();
  }

  private drawGift(cell: Bound<typeof sfGiftItem>, gift: SFGiftInfo): void {
    const { row } = this;
    this.drawPerson(cell, gift.userId);
    const [words, color, fontSize] = gift.isBox
      ? ([Words.sentBoxedGift, '#FF0000', 24] as const)
      : ([Words.sentSmallGift, '#C1552A', 22] as const);
    Object.assign(cell.desLab, { color, fontSize, text: clientText(words) });
    cell.timeLab.text = TimeUtil.formatTime(gift.time);
    showCost(this, cell.btn_cost, row.getGiftCost[0]);
    this.drawTake(cell, gift);
    this.drawAnswer(cell, gift);
  }

  private drawTake({ btn_get, btn_cost }: Bound<typeof sfGiftItem>, gift: SFGiftInfo): void {
    const isOver = gift.isTaken || gift.isGetTimeOut;
    btn_cost.visible = !isOver && this.freeLeft <= 0;
    btn_get.visible = !btn_cost.visible;
    if (isOver) renderBtn(btn_get, clientText(gift.isTaken ? Words.claimed : Words.giftExpired), ButtonStyle.plain);
    else renderBtn(btn_get, clientText(Words.claim), ButtonStyle.green);
    const take = (type: number) =>
      controllers.events.surpriseFindFriendDo(this.activityId, gift.userId, false, type, gift.giftId);
    const canTake = () => !gift.isTaken && !gift.isGetTimeOut;
    this.addClickEvent(btn_get, () => {
      if (canTake() && this.freeLeft > 0) take(Gift.free);
    });
    this.addClickEvent(btn_cost, () => {
      const { getGiftCost } = this.row;
      if (!canTake() || !canPay(getGiftCost, 1, true)) return;
      CoreFunction.alert({
        content: clientText(Words.askPayForGift, HtmlUtil.getCostItems(getGiftCost.slice(0, 1))),
        // A new day may have begun meanwhile.
        okFunc: () => take(this.freeLeft > 0 ? Gift.free : Gift.paid),
      });
    });
  }

  private drawAnswer({ btn_send }: Bound<typeof sfGiftItem>, gift: SFGiftInfo): void {
    const { data } = this;
    const isAnswered = () => gift.isSend || data.hasGiven(gift.userId);
    const canSend = data.giftCount > 0 && this.sendsLeft > 0;
    if (isAnswered()) renderBtn(btn_send, clientText(Words.giftSent), ButtonStyle.plain);
    else if (gift.isSendTimeOut) renderBtn(btn_send, clientText(Words.giftExpired), ButtonStyle.plain);
    else renderBtn(btn_send, clientText(Words.returnGift), canSend ? ButtonStyle.orange : ButtonStyle.grey);
    this.addClickEvent(btn_send, () => {
      if (!isAnswered() && !gift.isSendTimeOut) this.give(undefined, gift);
    });
  }
}
