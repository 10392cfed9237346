import { TaskType } from '../../../core/config/ids';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import type { MainController } from '../../../core/session/controller/mainController';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { Replies } from '../../../core/session/replies/replies';
import { MainCmd } from '../../../core/ui/notify/names';
import { removeFirst } from './friendData';

function applicationsChanged(main: MainController): void {
  const { Friend, RedPoint } = Mgr.data.Main;
  main.dispatch(MainCmd.FRIEND_APPLAICTION_UPDATE);
  RedPoint.setRedPoint(RedPointType.FRIEND, Friend.friendAList.length > 0);
  main.dispatch(MainCmd.REDPOINT_FRIEND);
}

export const friendReplies: Replies<MainController> = {
  S_FRIEND_V2(reply) {
    Mgr.data.Main.Friend.parseFriendList(reply);
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  S_FRIEND_APPLICATION(reply) {
    Mgr.data.Main.Friend.parseFriendAList(reply);
    applicationsChanged(this);
  },
  /** Both lists come anew; until then those who were answered are gone already. */
  S_FRIEND_DEAL({ friendIds }) {
    for (const id of friendIds) removeFirst(Mgr.data.Main.Friend.friendAList, id);
    this.getFriendApplaictionList();
    this.getFriendList();
    applicationsChanged(this);
  },
  S_FRIEND_APPLY({ status }) {
    Msg.promptText(status ? Words.friendRequestSent : Words.friendRequestFailed);
    this.dispatch(MainCmd.FRIEND_RECOMMEND_UPDATE);
    // Whoever had asked himself is a friend at once.
    this.getFriendApplaictionList();
    this.getFriendList();
    Mgr.task.addTaskValue(TaskType.answered, 1);
  },
  S_FRIEND_RECOMMEND(reply) {
    Mgr.data.Main.Friend.parseFriendRList(reply);
    this.dispatch(MainCmd.FRIEND_RECOMMEND_UPDATE);
  },
  S_FRIEND_DELETE(reply) {
    Mgr.data.Main.Friend.parseFriendDelete(reply);
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  /** The reply only says whose mark has changed. */
  S_FRIEND_MARKING({ friendId }) {
    const friend = Mgr.data.Main.Friend.friendList.find(({ id }) => id === friendId);
    if (friend) friend.isMarking = !friend.isMarking;
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
};
