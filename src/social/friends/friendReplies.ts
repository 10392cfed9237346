/*
 * Handles the server's answers about friends, with the controller as `this`. Handlers that concern
 * the model go to it first and dispatch their notice afterwards, so a listener that reads the
 * model sees it after the reply was handled. Two replies bypass the model and travel with the
 * notice itself.
 */
import { TaskType } from '../../config/ids';
import { Msg } from '../../platform/prompt/msg';
import type { MainController } from '../../session/controller/mainController';
import { Mgr } from '../../session/locator/mgr';
import { RedPointType } from '../../session/models/redPointData';
import type { Replies } from '../../session/replies/replies';
import { MainCmd } from '../../ui/notify/names';

export const friendReplies: Replies<MainController> = {
  S_SOCIAL_MESSAGE(reply) {
    this.dispatch(MainCmd.SOCIAL_UPDATE, reply);
  },
  S_FRIEND_V2(reply) {
    Mgr.data.Main.Friend.parseFriendList(reply);
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  S_FRIEND_APPLICATION(reply) {
    const { Friend, RedPoint } = Mgr.data.Main;
    Friend.parseFriendAList(reply);
    this.dispatch(MainCmd.FRIEND_APPLAICTION_UPDATE);
    // An empty application list turns the dot off, any other turns it on. The value is stored
    // before REDPOINT_FRIEND goes out, so that listeners find the new one.
    RedPoint.SetRedPoint(RedPointType.FRIEND, Friend.FriendAList.length > 0);
    this.dispatch(MainCmd.REDPOINT_FRIEND);
  },
  S_FRIEND_APPLY({ status }) {
    Msg.prompLang(status ? 'CN_157' : 'CN_158');
    this.dispatch(MainCmd.FRIEND_RECOMMEND_UPDATE);
    Mgr.task.addTaskValue(TaskType.task_20027, 1);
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
    const friend = Mgr.data.Main.Friend.FriendList.find(({ Id }) => Id === friendId);
    // The mark is flipped, not set, so handling the same reply twice would bring the old mark
    // back. An id that isn't in the list changes nothing, though the notice still goes out.
    if (friend) friend.IsMarking = !friend.IsMarking;
    this.dispatch(MainCmd.FRIEND_UPDATE);
  },
  S_FLOWER_HALL_FRIEND(reply) {
    this.dispatch(MainCmd.FRIEND_INFO_UPDATE, reply);
  },
};
