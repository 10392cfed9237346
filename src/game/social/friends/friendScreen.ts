import type { friendListItem, friendView } from '../../../../interface/friend';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { sdkImpl } from '../../../core/platform/bridge/sdkBridge';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import { setting } from '../../../core/session/records/setting';
import { SystemUtil } from '../../../core/session/records/systemUtil';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { showHead } from '../../../widgets/heads';
import { ButtonStyle, renderBtn, renderSaveLab } from '../../../widgets/render/fit';
import { Tabs } from '../../../widgets/tabs';
import { headTitle } from '../profile/headTitle';
import { openProfile } from '../profile/openProfile';
import { AskById } from './askById';
import type { FriendInfo } from './friendInfo';
import { FriendSettings } from './friendSettings';
import { friendsShown } from './friendsShown';

type Row = Bound<typeof friendListItem>;

const Page = { friends: 0, recommended: 1, applications: 2 } as const;
const NAME_WIDTH = 180;

const nextHour = () => {
  const time = new Date(serverTime());
  return time.setHours(time.getHours() + 1, 0, 0, 0);
};
const idsOf = (people: readonly FriendInfo[]) => people.map(({ id }) => id);

/** Friends, those who are recommended, and those who ask. */
export class FriendMediator extends BaseRender<Bound<typeof friendView>> {
  private tabs!: Tabs;
  private rows!: ItemListRender<FriendInfo, Row>;
  private settings!: FriendSettings;
  private askById!: AskById;
  private isReversed = false;
  /** Pages whose list has been asked for since the screen was opened. */
  private readonly loaded = new Set<number>();

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.loaded.clear();
    ui.nofriendBox.visible = false;
    ui.nameInput.text = '';
    ui.myidLab.text = `${clientText(Words.playerNumber)}:${Mgr.data.User.userId}`;
    ui.redPoint3.visible = isRed(RedPointType.FRIEND);
    this.showSigns();
    this.sort(false);
    this.settings = new FriendSettings(this);
    this.askById = new AskById(this);
    this.rows = this.list(ui.firendList, this.draw);
    this.addClickEvent(ui.leftBtn, this.pressLeft);
    this.addClickEvent(ui.rightBtn, this.pressRight);
    this.addClickEvent(ui.copyBtn, () => SystemUtil.copyClipBoard(String(Mgr.data.User.userId)));
    this.addClickEvent(ui.btn_search, this.showFriends);
    this.addClickEvent(ui.sortBtn, () => {
      this.sort(!this.isReversed);
      this.showFriends();
    });
    this.listen(MainCmd.FRIEND_UPDATE, this.showFriends);
    this.listen(MainCmd.FRIEND_RECOMMEND_UPDATE, () => this.showOthers(Page.recommended));
    this.listen(MainCmd.FRIEND_APPLAICTION_UPDATE, () => this.showOthers(Page.applications));
    this.tabs = new Tabs(this, [ui.tab1, ui.tab2, ui.tab3], (page) => this.open(page));
    this.tabs.select(Page.friends);
    // The line may break after any tab.
    this.questions.push(() => this.loaded.has(this.tabs.page) || this.open(this.tabs.page));
    this.awaitOthers();
  }

  private open(page: number): void {
    const { ui } = this;
    ui.show.selectedIndex = page;
    const words = [
      [Words.invite, Words.addingFriends],
      ['', Words.applyToAll],
      [Words.refuseAll, Words.addAll],
    ][page];
    for (const [i, button] of [ui.leftBtn, ui.rightBtn].entries()) {
      button.visible = words[i] !== '';
      button.text = clientText(words[i]);
    }
    if (this.loaded.has(page)) this.showPage(page);
    else if (page === Page.friends) controllers.main.getFriendList();
    else if (page === Page.recommended) controllers.main.getFriendRecommendList();
    else controllers.main.getFriendApplaictionList();
  }

  private showPage(page: number): void {
    if (page === Page.friends) this.showFriends();
    else this.showOthers(page);
  }

  // Lists

  private showFriends(): void {
    const { ui, tabs } = this;
    const friends = friendsShown(Mgr.data.Main.Friend.friendList, ui.nameInput.text);
    ui.tab1.text = `${clientText(Words.friends)}\n${friends.length}/${setting('Friends')}`;
    this.loaded.add(Page.friends);
    if (tabs.page !== Page.friends) return;
    this.settings.hide();
    this.show(this.isReversed ? friends.reverse() : friends, Words.noFriendsFound);
    this.enable(true);
  }

  private showOthers(page: number): void {
    const { friendRList, friendAList } = Mgr.data.Main.Friend;
    this.loaded.add(page);
    if (page === Page.applications) this.ui.redPoint3.visible = friendAList.length > 0;
    if (this.tabs.page !== page) return;
    const people = page === Page.applications ? friendAList : friendRList;
    this.show(people, Words.nothingHereYet);
    this.enable(people.length > 0);
  }

  private show(people: readonly FriendInfo[], nobody: string): void {
    const { nofriendBox, nofriendLab } = this.ui;
    this.rows.render(people);
    nofriendBox.visible = people.length === 0;
    nofriendLab.text = clientText(nobody);
  }

  private enable(isOn: boolean): void {
    for (const button of [this.ui.leftBtn, this.ui.rightBtn]) {
      button.grayed = !isOn;
      button.touchable = isOn;
    }
  }

  private draw(row: Row, friend: FriendInfo): void {
    const { user } = friend;
    if (!user) return;
    row.status.selectedIndex = this.tabs.page;
    row.f_axState.yesImg.visible = friend.isMarking;
    row.f_hand.visible = friend.canSteal;
    row.f_help.visible = friend.canHelp;
    for (const label of [row.f_nameLab, row.a_nameLab]) renderSaveLab(label, user.name, NAME_WIDTH);
    row.f_chLab.text = `${clientText(Words.playerTitle)}:${headTitle(user.headFrame)}`;
    row.f_stateLab.text = clientText(Words.lastOnline);
    row.f_timeLab.text = TimeUtil.ago(user.time);
    showHead(this, row.head, user);
    renderBtn(row.f_joinBtn, clientText(Words.visit), ButtonStyle.green);
    renderBtn(row.a_applyBtn, clientText(Words.apply), ButtonStyle.green);
    renderBtn(row.a_rightBtn, clientText(Words.addFriend), ButtonStyle.green);
    renderBtn(row.a_leftBtn, clientText(Words.refuse), ButtonStyle.orange);
    this.addClickEvent(row.f_joinBtn, () => this.visit(friend));
    this.addClickEvent(row.f_setBtn, (touch: { stageX: number; stageY: number }) => this.settings.show(friend, touch));
    this.addClickEvent(row.a_applyBtn, () => controllers.main.applyFriend([friend.id]));
    this.addClickEvent(row.a_rightBtn, () => controllers.main.dealFriendApply([friend.id], true));
    this.addClickEvent(row.a_leftBtn, () => controllers.main.dealFriendApply([friend.id], false));
    this.addClickEvent(row.head, () => openProfile(user));
  }

  private visit(friend: FriendInfo): void {
    controllers.main.visitFriend(friend);
    this.closeMe();
  }

  // Buttons

  private pressLeft(): void {
    const { friendAList } = Mgr.data.Main.Friend;
    if (this.tabs.page === Page.friends) invite();
    else if (friendAList.length > 0) controllers.main.dealFriendApply(idsOf(friendAList), false);
  }

  private pressRight(): void {
    const { friendAList, friendRList } = Mgr.data.Main.Friend;
    const { page } = this.tabs;
    if (page === Page.friends) this.askById.show();
    else if (page === Page.recommended && friendRList.length > 0) controllers.main.applyFriend(idsOf(friendRList));
    else if (page === Page.applications && friendAList.length > 0) {
      controllers.main.dealFriendApply(idsOf(friendAList), true);
    }
  }

  private sort(isReversed: boolean): void {
    const { state_top, state_down } = this.ui.sortBtn;
    this.isReversed = isReversed;
    state_top.visible = !isReversed;
    state_down.visible = isReversed;
  }

  private showSigns(): void {
    const { copyBtn, sortBtn } = this.ui;
    for (const [loader, name] of [
      [copyBtn.iconLoader, 'friend_copy'],
      [sortBtn.state_top, 'friend_sortbtn2'],
      [sortBtn.state_down, 'firend_sortbtn1'],
    ] as const) {
      this.textureMgr.addGLoader(loader, Paths.getWordImg(name));
    }
  }

  /** Others are recommended each hour. */
  private awaitOthers(): void {
    const words = (seconds: number) => clientText(Words.newSuggestionsIn, TimeUtil.secondsToHMS(seconds));
    countDown(this, this.ui.timeLab, nextHour(), words, () => {
      this.loaded.delete(Page.recommended);
      controllers.main.getFriendRecommendList();
      this.awaitOthers();
    });
  }
}

/** Where the host can't ask anybody in, the game's own invitations open. */
function invite(): void {
  const { INVITE_FRIEND } = ActAndFunType;
  if (sdkImpl()) Mgr.plat.platform.invite();
  else if (Mgr.way.checkOpen(INVITE_FRIEND, true)) Mgr.way.goto(Mgr.way.getFunData(INVITE_FRIEND)!.getway);
}
