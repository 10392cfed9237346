import type { friendFlowerItem, friendInfoView } from '../../../../interface/personalinfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { S_FLOWER_HALL_FRIEND } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { UserInfo } from '../../../core/session/records/userInfo';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { follow } from '../../../widgets/follow';
import { showMainHead } from '../../../widgets/heads';
import { PagedList } from '../../../widgets/pagedList';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { headTitle } from './headTitle';
import { Profile } from './openProfile';

/** Places on a page of the hall. */
const PAGE = 16;
const NAME_WIDTH = 200;
const [ADD, NOTHING] = [0, 1];

/** Another player: who he is, and the flowers that he shows. */
export class FriendInfoMediator extends BaseRender<Bound<typeof friendInfoView>, [UserInfo, number]> {
  private places!: PagedList<number>;
  private flowers = new Map<number, number>();

  override awake(): void {
    super.awake();
    const { ui } = this;
    const [user, mode] = this.openData;
    this.flowers = new Map();
    ui.levelLab.text = String(user.level);
    ui.chLab.text = headTitle(user.headFrame);
    ui.frLab.text = ui.guildLab.text = '';
    showMainHead(this, ui.head, user);
    this.showCut(ui.nameLab, ui.nameRect, user.name);
    for (const [icon, key] of [
      [ui.icon1, Words.level],
      [ui.icon2, Words.playerTitle],
      [ui.icon3, Words.prosperity],
      [ui.icon4, 'funName_40'],
    ] as const) {
      this.addHint(icon, clientText(key));
    }
    const isStranger = () => mode === Profile.asks && !Mgr.data.Main.isFriend(user.id);
    follow(this, isStranger, (isAsked) => (ui.status.selectedIndex = isAsked ? ADD : NOTHING));

    const { flowerList, btn_left, btn_right, pageList } = ui;
    const parts = { list: flowerList, btn_left, btn_right, pageList };
    this.places = new PagedList(this, parts, {
      perPage: PAGE,
      draw: this.drawPlace,
    });
    this.addClickEvent(ui.btn_add, () => controllers.main.applyFriend([user.id]));
    this.listen(MainCmd.FRIEND_INFO_UPDATE, this.showHall);
    controllers.main.getFriendInfo(user.id);
  }

  private showHall({ list, data }: S_FLOWER_HALL_FRIEND): void {
    const { ui } = this;
    const { bonanza = 0, guildName = '', flowerHallCount = 0 } = data ?? {};
    ui.frLab.text = `${clientText(Words.prosperityLevel, Mgr.cfg.getBonanzaLevel(bonanza))} (${bonanza})`;
    this.removeTip(ui.guildRect);
    if (guildName) this.showCut(ui.guildLab, ui.guildRect, guildName);
    else ui.guildLab.text = clientText(Words.noGuildYet);
    this.flowers = new Map(list.map(({ indexId, itemId }) => [indexId, itemId]));
    this.places.render(Array.from({ length: flowerHallCount }, (_, i) => i + 1));
  }

  /** A name in the width that there is; held, it shows whole. */
  private showCut(
    label: Bound<typeof friendInfoView>['nameLab'],
    area: Bound<typeof friendInfoView>['nameRect'],
    name: string,
  ): void {
    renderSaveLab(label, name, NAME_WIDTH);
    this.addHint(area, name);
  }

  private drawPlace = (cell: Bound<typeof friendFlowerItem>, place: number): void => {
    const flower = this.flowers.get(place);
    cell.status.selectedIndex = flower ? 1 : 0;
    if (flower) renderLoader(this.textureMgr, cell.flowerIcon, flower, false);
  };
}
