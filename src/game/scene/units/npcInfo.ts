/** Where somebody is on his way: he comes, waits for the player, and leaves again, pleased or not. */
export const NpcStatus = { coming: 0, waiting: 1, served: 2, refused: 3 } as const;

/** Who a character of the map is. For those that stand in one place only the first two are set. */
export class NpcInfo {
  /** What a tap on it does. */
  funType = 0;
  /** Its row of the table "Npc". */
  npcId = 0;
  /** One of `ActorType`. */
  actorType = 0;
  /** One of `NpcStatus`. */
  status: number = NpcStatus.coming;
  entityId = 0;
  /** It is put on the map after this (server ms). */
  createTime = 0;
  /** Its place in the queue at the order desk. */
  orderIndex = 0;
  /** The order of a shop customer, and the arrangement that he asks for. */
  index = 0;
  taskId = 0;
  /** The slot of a challenge customer. */
  superIdx = 0;
  isGuideAvatar = false;
  isFirst = false;
  avatarId = '';
}
