import type { magicFriendView } from '../../../../interface/magic';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GProgressBar } from '../../../engine/toolkit/progressBar';
import { countDown } from '../../../widgets/countDown';
import { showHead } from '../../../widgets/heads';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import { cardActivity, isCardOwned } from '../card';
import { mostFinds } from '../rules';

const MOST_FRIENDS = 5;
const BAR = 384;

/** Friends who help make magic flowers more frequent for a while. */
export class MagicFriendMediator extends BaseRender<Bound<typeof magicFriendView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_add, () => {
      const activity = cardActivity();
      if (activity) Mgr.module.openModule(ModuleId.MagicUnlockModule, activity);
    });
    this.addClickEvent(ui.btn_get, this.onGetClick);
    this.addClickEvent(ui.btn_do, () => controllers.main.magicFriendOpen());
    this.showWith(MainCmd.MAGIC_FRIEND_INFO, ui.btn_add, ui.btn_get, ui.btn_do, ui.pb1, ui.pb2);
    this.listen(MainCmd.MAGIC_FRIEND_INFO, this.onInfo);
    // The month card, which is sold from here, raises the limit.
    this.listen(CommonActivityCmd.BIG_MONTH_CARD_UPDATE, this.onInfo);
    this.listen(MainCmd.MAGIC_FRIEND_UPDATE, this.onUpdate);
    // Nobody seems to have helped before the answer tells who has.
    this.showFriends();
    controllers.main.getMagicFriendInfo();
  }

  private get magic() {
    return Mgr.data.Main.Magic;
  }

  private onInfo(): void {
    const { ui, magic } = this;
    const { stealVariationCount, friendsHelpRate } = Config.Magic;
    const isOwned = isCardOwned();
    ui.btn_add.visible = !!cardActivity() && !isOwned;
    const limit = mostFinds(Config.Magic, isOwned);
    ui.desLab6.text = `${clientText(Words.magicHarvestToday)}${magic.getCount}/${limit}`;
    ui.desLab5.text = `${clientText(Words.pickedFromFriends)}${magic.stealCount}/${stealVariationCount}`;
    drawShare(ui.pb1, magic.getCount, limit);
    drawShare(ui.pb2, magic.stealCount, stealVariationCount);
    const bonus = friendsHelpRate * magic.friendIds.length * 100;
    ui.desLab4.text = clientText(Words.magicChanceBonus, `${bonus.toFixed(1)}%`);
    this.showFriends();
    this.onUpdate();
  }

  private showFriends(): void {
    const { ui, magic } = this;
    const friends = magic.friendIds.length;
    for (const [i, head] of [ui.head0, ui.head1, ui.head2, ui.head3, ui.head4].entries()) {
      showHead(this, head, Mgr.data.Main.getPlayer(magic.friendIds[i]));
    }
    ui.pbImg.visible = friends > 0;
    ui.pbImg.width = (Math.min(friends, MOST_FRIENDS) * BAR) / MOST_FRIENDS;
  }

  private onUpdate(): void {
    const { ui, magic } = this;
    const { btn_get } = ui;
    ui.btn_do.visible = !magic.isOpenFriend;
    btn_get.grayed = magic.friendEndTime === 0 && magic.friendIds.length === 0;
    if (magic.friendEndTime === 0) {
      btn_get.text = clientText(Words.claim);
      return;
    }
    countDown(this, btn_get, magic.friendEndTime, undefined, () => {
      btn_get.grayed = true;
      btn_get.text = clientText(Words.claimed);
    });
  }

  private onGetClick(): void {
    const { friendEndTime, friendIds } = this.magic;
    if (friendEndTime === 0 && friendIds.length > 0) controllers.main.magicFriendOpenBuff();
  }
}

const drawShare = (bar: GProgressBar, count: number, limit: number) =>
  renderPbAndSlider(bar, limit > 0 ? (count / limit) * 100 : 0, true);
