import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { showArrows } from '../../../widgets/arrows';
import { showHead } from '../../../widgets/heads';
import { renderAdaptiveLabelWithChangeLine, renderSaveLab } from '../../../widgets/render/fit';
import { ICONS, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import type { FriendInfo } from '../../social/friends/friendInfo';
import type { UI_main } from './ui';

const PAGE = 4;

/** Marked friends first, and of each kind those first who have something to take; then by level. */
export function friendsInOrder(friends: readonly FriendInfo[]): FriendInfo[] {
  const rank = ({ isMarking, canSteal }: FriendInfo) => (isMarking ? 0 : 2) + (canSteal ? 0 : 1);
  return [...friends].sort((a, b) => rank(a) - rank(b) || (b.user?.level ?? 0) - (a.user?.level ?? 0));
}

/** What lies over a friend's garden: whose it is, what may still be taken, and the other friends. */
export class FriendStrip {
  constructor(
    private readonly screen: BaseRender,
    private readonly ui: UI_main['friendHome'],
  ) {}

  updateLanguage(): void {
    const { btn_home } = this.ui.bottom;
    renderLoaderByAtlas(btn_home.iconLoader, ICONS, 'friend_home_icon');
    renderLoaderByAtlas(btn_home.nameLoader, TITLES, 'friend_home_icon');
    this.ui.top.txt_des.text = clientText(Words.pickableToday);
  }

  showFriend(): void {
    const friend = Mgr.data.Main.Home.visitFriend;
    if (!friend?.user) return;
    const { top } = this.ui;
    showHead(this.screen, top.head_item, friend.user);
    renderAdaptiveLabelWithChangeLine(top.txt_uname, 26, 67, friend.user.name);
    this.updateSteal();
  }

  updateSteal(): void {
    const { leftStealCount, stealMax } = Mgr.data.Main.Home;
    this.ui.top.txt_count.text = `${leftStealCount}/${stealMax}`;
  }

  drawFriend(cell: any, { user, canSteal }: FriendInfo): void {
    if (!user) return;
    showHead(this.screen, cell.head, user);
    renderSaveLab(cell.nameLab, user.name, 140);
    cell.status.selectedIndex = canSteal ? 1 : 0;
  }

  /** Only another friend than the one who is visited. */
  visit(friend: FriendInfo): boolean {
    const visited = Mgr.data.Main.Home.visitFriend;
    return !!visited && visited.id !== friend.id;
  }

  updateArrows(friends: number): void {
    const { bottom } = this.ui;
    showArrows(bottom, bottom.friendList.scrollPane?.currentPageX ?? 0, Math.ceil(friends / PAGE));
  }
}
