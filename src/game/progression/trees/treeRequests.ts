import type { Messages } from '../../../core/net/messages';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { question, request } from '../../../core/session/requests/request';

/** The seed on its way into the tree; 0 without one. */
export const planting = { seedId: 0 };

const slots = (indexId: number[]) => ({ indexId });

/** The tree has a second form, which only test builds ask for. It has no fields of its own. */
const treeMessage =
  <First extends keyof Messages>(first: First, second: keyof Messages) =>
  (): First =>
    (PlatformConfig.isOpenGM ? second : first) as First;

export const treeRequests = {
  getTreeTaskInfo: question<'C_TREE_INFO', [activityId: number]>(
    treeMessage('C_TREE_INFO', 'C_TREE_INFO_V2'),
    (activityId) => (PlatformConfig.isOpenGM ? {} : { activityId }),
  ),
  treeTaskComplete: request<'C_TREE_COMPLETE', [groupId: number, activityId: number]>(
    treeMessage('C_TREE_COMPLETE', 'C_TREE_COMPLETE_V2'),
    (groupId, activityId) => (PlatformConfig.isOpenGM ? { groupId } : { groupId, activityId }),
  ),
  /** One seed at a time: the reply doesn't tell which. */
  treePlant: request('C_TREE_CULTIVATE_V2', (itemId: number) => ({ itemId }), {
    oneAtATime: true,
    before(itemId) {
      planting.seedId = itemId;
    },
  }),
  treeReward: request('C_TREE_REWARD_V2'),
  treeUpgrade: request('C_TREE_UPGRADE_V2'),
  treeRequest: request('C_TREE_PRAYERS_V2', (itemId: number) => ({ itemId })),
  treeChangeBuff: request('C_TREE_CHANGE_BUFF_V2'),
  treeGive: request('C_TREE_SPREAD_MANURE_V2', (itemId: number) => ({ itemId })),
  treeSpeed: request('C_TREE_SPEED_UP_V2', slots),
  treeRemove: request('C_TREE_MOVE_V2', slots),
  treeHarvest: request('C_TREE_HARVEST_V2', slots),
};
