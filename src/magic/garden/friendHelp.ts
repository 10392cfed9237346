/*
 * Shows the progress of two counts, the helping friends and the state of their boost. The info
 * notice draws the whole screen and ends in onUpdate, which the smaller update notice calls
 * directly. The boost's end time decides what the get button shows: 0 means not started, a time
 * ahead gives a countdown, a time gone by means it is over. One timer drives the countdown, and it
 * is stopped before a new start, at the end and on sleep.
 */
import type { magicFriendView } from '../../../interface/magic';
import { Config } from '../../config/constants';
import { clientText } from '../../framework/text/clientTexts';
import { serverTime } from '../../framework/time/serverTime';
import { TimeMgr } from '../../framework/time/timeMgr';
import { TimeUtil } from '../../framework/time/timeUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { MainRender } from '../../session/controller/mainRender';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import type { GProgressBar } from '../../toolkit/progressBar';
import { MainCmd } from '../../ui/notify/names';
import { ModuleId } from '../../ui/screen/moduleId';
import { cardActivity, isCardOwned } from '../card';

const MOST_FRIENDS = 5;
const BAR = 384;

/** Friends who help make magic flowers more frequent for a while. */
export class MagicFriendMediator extends MainRender<Bound<typeof magicFriendView>> {
  private timer = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText('CN_2276');
    ui.desLab1.text = clientText('CN_2277');
    ui.desLab2.text = clientText('CN_2281');
    ui.desLab3.text = clientText('CN_2280');
    ui.btn_do.text = clientText('CN_2283');
    this.addClickEvent(ui.btn_add, () => Mgr.module.openModule(ModuleId.MagicUnlockModule, cardActivity()));
    this.addClickEvent(ui.btn_get, this.onGetClick);
    this.addClickEvent(ui.btn_do, () => this.controller.MagicFriendOpen());
    // Both notices are subscribed to before the info is requested, as the drawing waits for the
    // answer.
    this.listen(MainCmd.MAGIC_FRIEND_INFO, this.onInfo);
    this.listen(MainCmd.MAGIC_FRIEND_UPDATE, this.onUpdate);
    this.controller.GetMagicFriendInfo();
  }

  override sleep(): void {
    // The heads are drawn under this module's id, so the same id is used to clear them.
    CommonUtil.ClearHeadSK(this.moduleId);
    this.stopTimer();
    super.sleep();
  }

  private get magic() {
    return Mgr.data.Main.Magic;
  }

  private onInfo(): void {
    const { ui, magic } = this;
    const { gainMutantMy, gainMutantAdd, stealVariationCount, friendsHelpRate } = Config.Magic;
    const isOwned = isCardOwned();
    const friends = magic.FriendIds.length;
    ui.btn_add.visible = !!cardActivity() && !isOwned;
    // Owning the card raises the limit: a gainMutantMy of 10 and a gainMutantAdd of 5 would give
    // 15 with it and 10 without.
    const limit = gainMutantMy + (isOwned ? gainMutantAdd : 0);
    ui.desLab6.text = `${clientText('CN_2278')}${magic.GetCount}/${limit}`;
    ui.desLab5.text = `${clientText('CN_2279')}${magic.StealCount}/${stealVariationCount}`;
    drawShare(ui.pb1, magic.GetCount, limit);
    drawShare(ui.pb2, magic.StealCount, stealVariationCount);
    // All five heads are drawn each time, so a place whose friend is gone is drawn again too. Past
    // the end of the list the id is undefined.
    for (const [i, head] of [ui.head0, ui.head1, ui.head2, ui.head3, ui.head4].entries()) {
      CommonUtil.renderHead(this.moduleId, this.textureMgr, head, Mgr.data.Main.GetPlayer(magic.FriendIds[i]));
    }
    ui.pbImg.visible = friends > 0;
    // Each friend fills a fifth of the bar: 3 friends give 3 * 384 / 5 = 230.4. Beyond five it
    // grows no further.
    ui.pbImg.width = (Math.min(friends, MOST_FRIENDS) * BAR) / MOST_FRIENDS;
    // The rate is a fraction for each friend: 0.05 with 3 friends reads 15.0%.
    ui.desLab4.text = clientText('CN_2282', `${(friendsHelpRate * friends * 100).toFixed(1)}%`);
    this.onUpdate();
  }

  private onUpdate(): void {
    // Either notice can come again while a countdown runs; without this, a second timer would tick
    // beside the first.
    this.stopTimer();
    const { ui, magic } = this;
    ui.btn_do.visible = !magic.IsOpenFriend;
    if (magic.FriendEndTime === 0) {
      ui.btn_get.text = clientText('CN_334');
      ui.btn_get.grayed = magic.FriendIds.length === 0;
      return;
    }
    // A boost that is over needs no timer. The direct call of tick draws the button at once
    // instead of a second later, and covers the finished state too.
    if (magic.FriendEndTime >= serverTime()) this.timer = this.every(1000, this.tick);
    this.tick();
  }

  private tick(): void {
    const { btn_get } = this.ui;
    const left = this.magic.FriendEndTime - serverTime();
    // Exactly 0 left still counts as running, in line with the >= in onUpdate, so a later tick
    // greys the button and stops the timer.
    btn_get.grayed = left < 0;
    btn_get.text = left < 0 ? clientText('CN_140') : TimeUtil.SecondsToHMS(left / 1000);
    if (left < 0) this.stopTimer();
  }

  private stopTimer(): void {
    // 0 stands for no timer, so calling this twice in a row removes nothing the second time.
    if (this.timer) TimeMgr.me.removeFromSecond(this.timer);
    this.timer = 0;
  }

  private onGetClick(): void {
    const { FriendEndTime, FriendIds } = this.magic;
    // The button also serves as the countdown, so a click starts the boost only if it hasn't
    // started and a friend has joined.
    if (FriendEndTime === 0 && FriendIds.length > 0) this.controller.MagicFriendOpenBuff();
  }
}

/**
 * A limit of 0 gives an empty bar instead of a division by zero; 3 of 12 gives 25.
 */
const drawShare = (bar: GProgressBar, count: number, limit: number) =>
  CommonUtil.renderPbAndSlider(bar, limit > 0 ? (count / limit) * 100 : 0, true);
