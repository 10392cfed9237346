/*
 * Maps calls about tasks, the wish tree and the small games to messages for the server. Some
 * fields don't come from the caller but are read from the models when the fields are built, such
 * as the main task's activity and the key of the running game. Two requests leave a note in
 * `pending`, because their replies lack something that the handler needs.
 */
import { PlatformConfig } from '../../platform/platformConfig';
import { Mgr } from '../locator/mgr';
import { pending } from './pending';
import { request } from './request';

/**
 * The field has a singular name but carries a list, even for a single slot.
 */
const slots = (indexId: number[]) => ({ indexId });

/** The tree has a second form, which only test builds ask for. */
const treeMessage =
  <A extends string, B extends string>(first: A, second: B) =>
  (): A | B =>
    PlatformConfig.isOpenGM ? second : first;

/**
 * `treeMessage` returns a function, so `isOpenGM` is read when that function is called, not while
 * this table is built. The field functions of the same entries read the flag too; code and fields
 * must switch together, as the second form goes without `activityId`.
 */
export const taskRequests = {
  GetTaskInfo: request('C_TASK_INFO', (activityId: number) => ({ activityId })),
  GetTaskReward: request(
    'C_TASK_REWARD',
    (activityId: number, taskId: number, type: number) => ({ activityId, taskId, type }),
    { busy: 'type_1450' },
  ),
  GetTaskPReward: request('C_TASK_PROGRESS_REWARD', (indexId: number, type: number) => ({ indexId, type })),
  getMainTaskInfo: request('C_TRAINING', (_isInit?: boolean) => ({ activityId: Mgr.task.activityId }), {
    // The flag isn't sent. A call without it stores false, which clears the mark of an earlier
    // call.
    before(isInit = false) {
      pending.isInit = isInit;
    },
  }),
  getMainTaskReward: request('C_TRAINING_REWARD', (taskId: number) => ({ activityId: Mgr.task.activityId, taskId }), {
    busy: 'type_1526',
  }),
  GetTreeTaskInfo: request(treeMessage('C_TREE_INFO', 'C_TREE_INFO_V2'), (activityId: number) =>
    PlatformConfig.isOpenGM ? {} : { activityId },
  ),
  TreeTaskComplete: request(
    treeMessage('C_TREE_COMPLETE', 'C_TREE_COMPLETE_V2'),
    (groupId: number, activityId: number) => (PlatformConfig.isOpenGM ? { groupId } : { groupId, activityId }),
  ),
  /** One seed at a time: the reply doesn't tell which. */
  TreePlant: request('C_TREE_CULTIVATE_V2', (itemId: number) => ({ itemId }), {
    busy: 'type_1644',
    // There is one place for the seed, so a second call before the reply would overwrite the
    // first.
    before(itemId) {
      pending.plantId = itemId;
    },
  }),
  TreeReward: request('C_TREE_REWARD_V2'),
  TreeUpgrade: request('C_TREE_UPGRADE_V2'),
  TreeRequest: request('C_TREE_PRAYERS_V2', (itemId: number) => ({ itemId })),
  TreeChangeBuff: request('C_TREE_CHANGE_BUFF_V2'),
  TreeGive: request('C_TREE_SPREAD_MANURE_V2', (itemId: number) => ({ itemId })),
  TreeSpeed: request('C_TREE_SPEED_UP_V2', slots),
  TreeRemove: request('C_TREE_MOVE_V2', slots),
  TreeHarvest: request('C_TREE_HARVEST_V2', slots),
  GetLimitTask: request('C_LIMIT_TASK'),
  GetLimitTaskReward: request('C_LIMIT_TASK_REWARD'),
  GetGameInfo: request('C_HAPPY_PARADISE_V2'),
  GameStart: request('C_HAPPY_PARADISE_GAME_START_V2', (gameId: number, level: number) => ({ gameId, level }), {
    busy: 'type_1694_1680',
  }),
  /** A game that was started ends once. */
  GameEnd: request(
    'C_HAPPY_PARADISE_GAME_END_V2',
    (gameId: number, type: number, num: number, level: number) => ({
      ...{ gameId, type, num, level },
      gameKey: Mgr.data.Main.HappyGame.GameKey,
    }),
    {
      // The key that goes into the message also decides whether there is a game to end.
      when: () => Mgr.data.Main.HappyGame.GameKey,
      before() {
        // The fields must have taken the key before this line replaces it.
        Mgr.data.Main.HappyGame.GameKey = '';
      },
    },
  ),
};
