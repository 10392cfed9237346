import type { iFriendBoxItem, iFriendHeadItem, iFriendRewardItem } from '../../../../interface/ifriend';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { SystemUtil } from '../../../core/session/records/systemUtil';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { showArrows } from '../../../widgets/arrows';
import { showHead } from '../../../widgets/heads';
import { ButtonStyle, coverWindow, renderBtn, renderPbAndSlider } from '../../../widgets/render/fit';
import { type Reward, rewardList, showRewards } from '../../../widgets/rewards';
import { dailyGift, type Gift, levelGifts } from './gifts';
import type { IFriendMediator } from './invitationScreen';

const FREE = -1;
const [OPEN, TAKEN] = [0, 1];
/** Those of the list of friends. */
const PAGES = 2;
/** Beside the content of a gift. */
const MARGIN = 44;

const invitations = () => Mgr.data.Main.Invitation;

/** The page with those whom the player has invited, and what is given for them. */
export class InvitedFriends {
  private readonly gifts: ItemListRender<Gift, Bound<typeof iFriendBoxItem>>;
  private readonly places: ItemListRender<number, Bound<typeof iFriendHeadItem>>;
  private readonly today: ItemListRender<Reward>;
  private readonly content: ItemListRender<Reward, Bound<typeof iFriendRewardItem>>;

  constructor(private readonly screen: IFriendMediator) {
    const { ui } = screen;
    const { scrollPane } = ui.list2;
    this.gifts = screen.list(ui.list1, (cell, gift) => this.drawGift(cell, gift));
    this.places = screen.list(ui.list2, (cell, id) => this.drawPlace(cell, id));
    this.today = rewardList(screen, ui.list3);
    this.content = rewardList(screen, ui.rewardInfo.rewardList) as typeof this.content;
    coverWindow(ui.blackRect, ui);
    screen.textureMgr.addGLoader(ui.btn_copy.iconLoader, Paths.getWordImg('friend_copy'));
    this.look(null);
    screen.addClickEvent(ui.blackRect, () => this.look(null), false);
    screen.addClickEvent(ui.btn_copy, shareCode);
    screen.addClickEvent(ui.btn_left, () => scrollPane?.scrollLeft(true));
    screen.addClickEvent(ui.btn_right, () => scrollPane?.scrollRight(true));
    // The view goes when the screen closes, and this with it.
    scrollPane?.onScrollEnd(() => this.updateArrows());
    ui.btn_left.visible = ui.btn_right.visible = false;
  }

  show(): void {
    const { ui } = this.screen;
    const { level, friends } = invitations();
    const gifts = levelGifts(Mgr.cfg.rows('InviteFriendsReward'));
    const highest = gifts.at(-1)?.target ?? 1;
    ui.desLab1.text = clientText(Words.invitationLevel, level);
    ui.pbLab.text = `${level}/${highest}`;
    renderPbAndSlider(ui.pb, Math.min(100, (level / highest) * 100), true);
    this.gifts.render(gifts);
    const free = Math.max(0, setting('InviteSlots') - friends.length);
    this.places.render([...friends, ...Array(free).fill(FREE)]);
    this.updateArrows();
    this.showToday();
  }

  private drawGift(cell: Bound<typeof iFriendBoxItem>, gift: Gift): void {
    const { screen } = this;
    const isTaken = invitations().taken.includes(gift.indexId);
    const isReached = () => invitations().level >= gift.target;
    cell.show.selectedIndex = isTaken ? TAKEN : OPEN;
    cell.desLab.text = clientText(Words.levelNumber, gift.target);
    showRewards(screen, cell, gift.rewardItems);
    renderBtn(cell.btn_get, clientText(Words.claim), isReached() ? ButtonStyle.green : ButtonStyle.grey);
    screen.textureMgr.addGLoader(cell.iconLoader, Paths.getHappyGame(gift.icon));
    screen.textureMgr.addGLoader(cell.img_get, Paths.getWordImg('word_ylq'));
    screen.addClickEvent(cell.iconRect, () => this.look(gift, cell), false);
    screen.addClickEvent(cell.btn_get, () => {
      if (isReached() && !isTaken) controllers.main.getIFriendLevelReward(gift.indexId);
    });
  }

  private drawPlace(cell: Bound<typeof iFriendHeadItem>, id: number): void {
    const { screen } = this;
    screen.removeTip(cell.head);
    cell.show.selectedIndex = id === FREE ? OPEN : TAKEN;
    if (id === FREE) {
      screen.addClickEvent(cell.addRect, shareCode);
      return;
    }
    const user = Mgr.data.Main.getPlayer(id);
    showHead(screen, cell.head, user);
    screen.addHint(cell.head, user?.name ?? '');
    cell.btn.text = clientText(Words.removeFriend);
    const okFunc = () => controllers.main.removeIFriend(id);
    screen.addClickEvent(cell.btn, () => CoreFunction.alert({ content: clientText(Words.askRemoveFriend), okFunc }));
  }

  private updateArrows(): void {
    const { ui } = this.screen;
    showArrows(ui, ui.list2.scrollPane?.currentPageX ?? 0, PAGES);
  }

  private showToday(): void {
    const { ui } = this.screen;
    const { level, takenToday } = invitations();
    const gift = dailyGift(Mgr.cfg.rows('InviteFriendsReward'), level);
    const isTaken = !!gift && takenToday.includes(gift.indexId);
    const canTake = !!gift && !isTaken && level >= gift.target;
    this.today.render(gift?.rewardItems);
    renderBtn(
      ui.btn_get,
      clientText(isTaken ? Words.claimed : Words.claim),
      canTake ? ButtonStyle.green : ButtonStyle.grey,
    );
    this.screen.addClickEvent(ui.btn_get, () => canTake && controllers.main.getIFriendDailyReward(gift.indexId));
  }

  /** What a level gives. The box points at the gift. */
  private look(gift: Gift | null, cell?: GObject): void {
    const { ui } = this.screen;
    const { rewardInfo, blackRect } = ui;
    rewardInfo.visible = blackRect.visible = gift !== null;
    if (!gift || !cell) return;
    const point = cell.localToGlobal(cell.width / 2, 0);
    const { x } = ui.globalToLocal(point.x, point.y);
    rewardInfo.x = Math.min(ui.width - MARGIN - rewardInfo.width, Math.max(MARGIN, x - rewardInfo.width / 2));
    rewardInfo.gouImg.x = x - rewardInfo.x - rewardInfo.gouImg.width / 2;
    rewardInfo.desLab.text = clientText(Words.invitationLevelReward, gift.target);
    this.content.render(gift.rewardItems);
  }
}

/** Hosts that can share pass the code on by themselves. */
function shareCode(): void {
  const { code } = invitations();
  if (PlatformConfig.platform !== PlatformEnum.PF_WX) {
    void SystemUtil.copyClipBoard(code);
    return;
  }
  const param = `${Mgr.data.User.userId}-3-${code}`;
  SDKMgr.me.sdkShare({ title: clientText(Words.shareInvitationCode, code), img: 'share_game_001.jpg', param });
}
