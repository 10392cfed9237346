import type { ItemInfo } from '../src/core/config/itemInfo';
import type { Cfg } from '../src/core/config/tables';
import type { TaskInfo } from '../src/core/session/records/taskInfo';
import type { NpcUnit, PlotUnit, Walker } from '../src/game/scene/units/unitKinds';

// The services of a test session: nothing is open, nothing moves and nothing is shown.

/** Which functions and activities are open, and the timed hints. */
export const way = {
  checkOpen: (_functionId: number, _prompt?: boolean): boolean => false,
  /** The open activities of a function. */
  getActivityData: (_functionId: number): readonly Cfg<'Activity'>[] => [],
  openPay(_moduleId: number, _data?: unknown): void {},
  updateActivity(): void {},
  hints: { start(): void {}, postpone(): void {}, check(): void {} },
  pointing: { hideHand(): void {} },
};

/** The main task, the task lists and their progress. */
export const task = {
  /** The line of tasks for new players has ended. */
  isComplete: false,
  activityId: 0,
  mainTask: undefined as TaskInfo | undefined,
  mainCfg: undefined as Cfg<'Training'> | undefined,
  startup(): void {},
  isPast(taskId: number): boolean {
    return (this.mainTask?.id ?? 0) > taskId;
  },
  addTaskValue(_counter: number, _amount: number, _itemId?: number): void {},
  clearPReward(): void {},
  addPReward(_rewardId: number): void {},
  clearPoint(): void {},
  setPoint(_itemId: number, _points: number): void {},
};

/** The characters of the map. */
export const actor = {
  arrivals: {
    start(): void {},
    createActor(_count?: number): void {},
    createFlowerOrders(): void {},
    createCustomOrder(_fresh: boolean): void {},
    createSuperOrders(): void {},
    createCollectActor(): void {},
    createTrain(): void {},
    createLimitTask(): void {},
    createDragonActors(): void {},
    moveWaitingToCreate(): void {},
  },
  known: {
    clearUnlock(): void {},
    addUnlock(_avatarId: string): void {},
    isUnlock: (_avatarId: string): boolean => false,
    /** It stands on the map and waits for the tap that unlocks it. */
    isShowingUnlock: (_avatarId: string): boolean => false,
    addNeedToUnlock(_avatarId: string): void {},
    removeShowingUnlock(_avatarId: string): void {},
  },
  actors: [] as Walker[],
  getActorsByType: (_kind: number): Walker[] => [],
  moveOrderNPC(): void {},
  moveTrain(): void {},
  updateState(_index: number, _status: number): void {},
  removeSuperActor(): void {},
  refreshSuperActor(): void {},
  sendAway(_kind: number): void {},
  updateUnlock(): void {},
  hideNpc(): void {},
  showNpc(): void {},
};

/** Rewards that fly to their place on the screen, and the reward dialogs. */
export const ani = {
  startup(): void {},
  showItemsGet(_items: ItemInfo[]): void {},
  showItemGet(_itemId: number, _count: number): void {},
  showAlert(_items: ItemInfo[], _goOn?: boolean, _title?: string, _done?: () => void): void {},
  showWaiting(): void {},
  showAlertChris(_items?: ItemInfo[]): void {},
  setPosition(_target: number, _x: number, _y: number): void {},
};

/** The walking routes. */
export const route = { setup(): void {} };

/** The garden's map. */
export const scene = {
  initMap(): void {},
  load(_mapId: number): void {},
  start(): void {},
  setMapPosition(_tileX: number, _tileY: number): void {},
  /** Moves the map until the tile is in the middle. */
  move2MapPos(_tileX: number, _tileY: number): void {},
  /** Plays a cut scene; `isTask` marks one that a task asks for. */
  runStory(_storyId: number, _isTask?: boolean): void {},
  /** The point of the stage where a tile lies now. */
  mapToStage: (_tileX: number, _tileY: number): { x: number; y: number } => ({ x: 0, y: 0 }),
  sortFloor(): void {},
};

/** What stands on the map. */
export const sceneView = {
  sceneRabbit: { start(): void {}, call(): void {}, getActor: (): Walker | undefined => undefined },
  /** The plots that are ripe, that can be sown, that the player may unlock now, and that he may not. */
  getHarvestFarms: (): PlotUnit[] => [],
  getPlantFarms: (): PlotUnit[] => [],
  getUnlockableFarms: (): PlotUnit[] => [],
  getLockedFarms: (): PlotUnit[] => [],
  updateDresses(): void {},
  getNpc: (_functionType: number): NpcUnit | undefined => undefined,
  updateFarms(): void {},
  updateAllSteal(): void {},
  updateTechFarms(): void {},
  updateBuildingLock(): void {},
  updateTabels(): void {},
  canHarvest: (): boolean => false,
  canPlant: (): boolean => false,
  popups: { plantView: { updateFont(): void {} }, reapView: { hideView(): void {} } },
  showNpc(_npcId: number): void {},
  hideNpc(_npcId: number): void {},
  getBuildingLock: (_buildingId: number): { playUnlock(moduleId: number): void } | undefined => undefined,
  /** A plot became ripe by other means than time. */
  ripen(_plotId: number): void {},
};
