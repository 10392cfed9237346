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
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { showPlain } from '../../../widgets/ranks';
import { renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { headTitle } from '../../social/profile/headTitle';
import type { ChrisLogInfo } from '../eventRecords';
import { EventPage } from '../pages/eventPage';

const ago = (time: number) => TimeUtil.SecondsToPass((serverTime() - time) / 1000);
const [PLAIN, GREEN] = [3, 1];
const Page = { empty: 0, list: 1 } as const;

/** Friends who have a tree. */
export class ChrisVisitMediator extends EventPage<Bound<typeof chrisVisitView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui } = this;
    const { Chris } = Mgr.data.Activity;
    const friends = this.list(ui.list, this.drawFriend);
    const draw = () => {
      const ids = Chris.FriendIds;
      ui.status.selectedIndex = ids.length > 0 ? Page.list : Page.empty;
      friends.render(ids);
    };
    this.listen(ActivityCmd.CHRIS_FRIEND_UPDATE, draw);
    draw();
    controllers.events?.GetChrisFriendList(this.activityId);
  }

  private drawFriend(cell: Bound<typeof chri_visit_item>, id: number): void {
    const { Chris } = Mgr.data.Activity;
    const user = Mgr.data.Main.GetPlayer(id);
    showHead(this, cell.head, user);
    showPlain(cell.nameLab, user?.Name ?? '');
    cell.chLab.text = `${clientText('CN_164')}:${headTitle(user?.HeadFrame ?? 0)}`;
    cell.timeLab.text = ago(user?.Time ?? 0);
    renderLoader(this.textureMgr, cell.stealImg, Config.ChrisCfg.stealId, false);
    cell.stealImg.visible = !!Chris.getFriendTree(id)?.CanSteal;
    renderBtn(cell.btn_get, clientText('CN_163'), GREEN);
    this.addClickEvent(cell.btn_get, () => {
      Object.assign(Chris, { InHome: false, VisitFriendId: id });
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
      const { Logs } = Mgr.data.Activity.Chris;
      ui.status.selectedIndex = Logs.length > 0 ? Page.list : Page.empty;
      records.render(Logs);
    };
    this.listen(ActivityCmd.CHRIS_LOG_UPDATE, draw);
    draw();
    controllers.events?.GetChrisLog(this.activityId);
  }

  private drawRecord(cell: Bound<typeof chri_record_item>, { FriendId, Id, Time, IsGetted }: ChrisLogInfo): void {
    const user = Mgr.data.Main.GetPlayer(FriendId);
    showHead(this, cell.head, user);
    cell.desLab.text = clientText('CN_890', HtmlUtil.escape(user?.Name ?? ''));
    cell.timeLab.text = ago(Time);
    renderBtn(cell.btn_get, clientText(IsGetted ? 'CN_140' : 'CN_334'), IsGetted ? PLAIN : GREEN);
    this.addClickEvent(cell.btn_get, () => {
      if (!IsGetted) controllers.events?.GetChrisLogReward(this.activityId, Id);
    });
  }
}
