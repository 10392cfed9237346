import type {
  chri_record_item,
  chri_visit_item,
  chrisRecordView,
  chrisVisitView,
} from '../../../../interface/christmas';
import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { showPlain } from '../../../widgets/ranks';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { headTitle } from '../../social/profile/headTitle';
import { EventPage } from '../pages/eventPage';
import type { ChrisLogInfo } from './chrisData';

const Page = { empty: 0, list: 1 } as const;

/** Friends who have a tree. */
export class ChrisVisitMediator extends EventPage<Bound<typeof chrisVisitView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui } = this;
    const { Chris } = Mgr.data.Activity;
    const friends = this.list(ui.list, this.drawFriend);
    const draw = () => {
      const ids = Chris.friendIds;
      ui.status.selectedIndex = ids.length > 0 ? Page.list : Page.empty;
      friends.render(ids);
    };
    this.listen(ActivityCmd.CHRIS_FRIEND_UPDATE, draw);
    draw();
    // Nobody knows yet whether it is empty.
    ui.status.selectedIndex = Page.list;
    controllers.events.getChrisFriendList(this.activityId);
  }

  private drawFriend(cell: Bound<typeof chri_visit_item>, id: number): void {
    const { Chris } = Mgr.data.Activity;
    const user = Mgr.data.Main.getPlayer(id);
    showHead(this, cell.head, user);
    showPlain(cell.nameLab, user?.name ?? '');
    cell.chLab.text = `${clientText(Words.playerTitle)}:${headTitle(user?.headFrame ?? 0)}`;
    cell.timeLab.text = TimeUtil.ago(user?.time ?? 0);
    renderLoader(this.textureMgr, cell.stealImg, Config.ChrisCfg.stealId, false);
    cell.stealImg.visible = !!Chris.getFriendTree(id)?.canSteal;
    renderBtn(cell.btn_get, clientText(Words.visit), ButtonStyle.green);
    this.addClickEvent(cell.btn_get, () => {
      Object.assign(Chris, { inHome: false, visitFriendId: id });
      this.dispatch(ActivityCmd.CHRIS_UPDATE);
      this.closeMe();
    });
  }
}

/** Who came to the player's tree. Each of them has left something. */
export class ChrisRecordMediator extends EventPage<Bound<typeof chrisRecordView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui } = this;
    const records = this.list(ui.list, this.drawRecord);
    const draw = () => {
      const { logs } = Mgr.data.Activity.Chris;
      ui.status.selectedIndex = logs.length > 0 ? Page.list : Page.empty;
      records.render(logs);
    };
    this.listen(ActivityCmd.CHRIS_LOG_UPDATE, draw);
    draw();
    // Nobody knows yet whether it is empty.
    ui.status.selectedIndex = Page.list;
    controllers.events.getChrisLog(this.activityId);
  }

  private drawRecord(cell: Bound<typeof chri_record_item>, { friendId, id, time, isTaken }: ChrisLogInfo): void {
    const user = Mgr.data.Main.getPlayer(friendId);
    showHead(this, cell.head, user);
    cell.desLab.text = clientText(Words.visitorLeftGift, HtmlUtil.escape(user?.name ?? ''));
    cell.timeLab.text = TimeUtil.ago(time);
    renderBtn(
      cell.btn_get,
      clientText(isTaken ? Words.claimed : Words.claim),
      isTaken ? ButtonStyle.grey : ButtonStyle.green,
    );
    this.addClickEvent(cell.btn_get, () => {
      if (!isTaken) controllers.events.getChrisLogReward(this.activityId, id);
    });
  }
}
