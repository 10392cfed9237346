import { Avatar, ToftType } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../core/session/records/flowerInfo';
import { ActorType } from '../../../core/session/records/kinds';
import type { FarmInfo } from '../../farm/farmInfo';
import type { GuideRow } from './resume';

/** What steps teach together. The numbers are what the row names: a task, a building, a screen, the level of a flower. */
interface Lesson {
  /** The player has done it, by whatever way. */
  isDone(id: number): boolean;
  /** He could do it now. Without it, always. */
  canDo?(id: number): boolean;
  /** Where in the field it can be done. */
  plot?(plot: FarmInfo, id: number): boolean;
  /** Which of the seeds over a plot it is about, by its place there. */
  seed?(id: number): number;
}

const FIRST_LEVEL = 1;
/** The bed that is pointed at. */
const FIRST_BED = 1;

const isTaskDone = (id: number) => {
  const { mainTask } = Mgr.task;
  return Mgr.task.isPast(id) || (mainTask?.id === id && mainTask.isComplete);
};

// In the field
const has = (holds: (plot: FarmInfo) => boolean) =>
  Mgr.data.Scene.farms.some((plot) => !plot.isTechnology && holds(plot));
const isFrom = (level: number, flowerId: number) => (Mgr.cfg.row('Flower', flowerId)?.unlockLv ?? 0) >= level;
/** What blooms in a new garden is nobody's work. */
const isSown = (level: number, { itemId, canReap }: FarmInfo) =>
  isFrom(level, itemId) && (level > FIRST_LEVEL || !canReap);
const isPicked = (level: number) =>
  level > FIRST_LEVEL &&
  Mgr.data.Main.Bag.getHarvestedFlowers(false).some(({ id, count }) => count > 0 && isFrom(level, id));
const isThirsty = ({ canWater, itemId }: FarmInfo, level: number) => canWater && isFrom(level, itemId);
const hasWatered = (level: number) => [...Mgr.data.guide.watered].some((flowerId) => isFrom(level, flowerId));

/** The ring shows the fewest first: the flower that is meant may stand anywhere. */
const seedFrom = (level: number) =>
  Mgr.data.Main.Bag.getHarvestedFlowers(false).findIndex(({ id }) => isFrom(level, id));

const hasMaterials = ({ id }: FlowerInfo) =>
  !!Mgr.cfg.row('Flower', id)?.costItems.every((cost) => Mgr.data.isEnough(cost));

/** By the names that the table of guides uses. */
const lessons: Record<string, Lesson | undefined> = {
  sow: {
    isDone: (level) => isPicked(level) || has((plot) => isSown(level, plot)),
    canDo: (level) => seedFrom(level) >= 0 && has(({ canSow }) => canSow),
    plot: ({ canSow }) => canSow,
    seed: seedFrom,
  },
  // Whoever has sown more than one plot has learnt it with the first.
  water: { isDone: (level) => hasWatered(level) || !has((plot) => isThirsty(plot, level)), plot: isThirsty },
  harvest: { isDone: isTaskDone, canDo: () => has(({ canReap }) => canReap), plot: ({ canReap }) => canReap },
  order: {
    isDone: isTaskDone,
    canDo: () =>
      !!Mgr.data.Main.Order.orderInfos[0]?.target.every(({ id, count }) => Mgr.data.getItemCount(id) >= count),
  },
  breed: {
    isDone: isTaskDone,
    canDo: () => Mgr.data.Main.Cultivate.flowerId > 0 || Mgr.data.Main.Bag.getSeeds().some(hasMaterials),
  },
  arrange: {
    isDone: isTaskDone,
    // The first that the vase is offered.
    canDo: () => Mgr.cfg.rows('Ikebana')[0].flowerCombinationId.every((cost) => Mgr.data.isEnough(cost)),
  },
  sell: {
    isDone: isTaskDone,
    canDo: () => Mgr.data.Main.Bag.getFlowerMades().length > 0 && Mgr.data.Scene.getTabel(FIRST_BED)?.itemId === 0,
  },
  reward: { isDone: (id) => Mgr.task.isPast(id), canDo: isTaskDone },
  place: {
    isDone: (id) => Mgr.data.Main.isBuildingUnlock(id),
    canDo: (id) => Mgr.data.Main.canBuildingUnlock(id),
  },
  meet: {
    isDone: () => Mgr.actor.known.isUnlock(Avatar.Cashier),
    canDo: () => Mgr.data.Main.isBuildingUnlock(ToftType.BUILDING_SHOP),
  },
  look: { isDone: (id) => Mgr.data.guide.seen.has(id) },
  ask: {
    isDone: (id) => Mgr.data.guide.seen.has(id),
    canDo: () => Mgr.actor.getActorByType(ActorType.customer, 0) !== undefined,
  },
  close: { isDone: (id) => !Mgr.module.isOpen(id) },
};

/** What a step teaches; nothing when it only goes by. */
export const lessonOf = ({ teaches }: GuideRow): Lesson | undefined => lessons[teaches];
export const isLearnt = (row: GuideRow): boolean => lessonOf(row)?.isDone(row.teachesId) ?? false;
export const canLearn = (row: GuideRow): boolean => lessonOf(row)?.canDo?.(row.teachesId) ?? true;
