import type { Cfg } from '../../config/tables';
import type { Sprite } from '../../engine/sprite';
import type { GObject } from '../../toolkit/object';
import type { ItemInfo } from '../records/itemInfo';
import type { TaskInfo } from '../records/taskInfo';

/**
 * What the session asks of the services that later rooms bring. Until a service joins, these stand in for it: nothing is
 * open, nothing moves and nothing is shown.
 */

/** Which functions and activities are open, and the timed hints. */
export const way = {
  isNewPlayerCompleted: false,
  isSevenDayCompleted: false,
  isPlantingMoneyComplete: false,
  isFirstRechargeComplete: false,
  /** When the tick checks each hint (server ms). */
  MainTaskSTime: Number.MAX_SAFE_INTEGER,
  HarvestSTime: Number.MAX_SAFE_INTEGER,
  PlantSTime: Number.MAX_SAFE_INTEGER,
  OrderSTime: Number.MAX_SAFE_INTEGER,
  CultivateDTime: Number.MAX_SAFE_INTEGER,
  CanCultivate: false,
  startup(): void {},
  CheckOpen: (_functionId: number, _prompt?: boolean): boolean => false,
  /** The open activities of a function. */
  GetActivityData: (_functionId: number): readonly Cfg<'Activity'>[] => [],
  openPay(_moduleId: number, _data?: unknown): void {},
  UpdateActivity(): void {},
  checkMainTask(): void {},
  checkHarvest(): void {},
  checkPlant(): void {},
  checkOrder(): void {},
  checkCultivate(): void {},
  HideHand(): void {},
};

/** The guide that leads new players. */
export const guide = {
  isRunning: false,
  startup(): void {},
  start(): void {},
  next(): void {},
  show(): void {},
  hide(): void {},
};

/** The main task, the task lists and their progress. */
export const task = {
  /** The line of tasks for new players has ended. */
  isComplete: false,
  activityId: 0,
  mainTask: undefined as TaskInfo | undefined,
  mainCfg: undefined as Cfg<'Training'> | undefined,
  startup(): void {},
  addTaskValue(_counter: number, _amount: number, _itemId?: number): void {},
  ClearPReward(): void {},
  AddPReward(_rewardId: number): void {},
  ClearPoint(): void {},
  SetPoint(_itemId: number, _points: number): void {},
};

/** One walker of the map. */
export interface Walker {
  readonly mapX: number;
  readonly mapY: number;
  readonly orderInfo: { readonly actorType: number; readonly status: number } | null;
  /** A hand points at it for a while. */
  showGuide(way: Cfg<'GetWay'>): void;
  hideGuide(): void;
}

/** The characters of the map. */
export const actor = {
  actors: [] as Walker[],
  getActorsByType: (_kind: number): Walker[] => [],
  createLoongnActors(): void {},
  startup(): void {},
  start(): void {},
  createActor(_count?: number): void {},
  createFlowerOrders(): void {},
  createCustomOrder(_fresh: boolean): void {},
  createSuperOrders(): void {},
  createCollectActor(): void {},
  CreateTrain(): void {},
  CreateLimitTask(): void {},
  MoveOrderNPC(): void {},
  MoveTrain(): void {},
  updateState(_index: number, _status: number): void {},
  removeSuperActor(): void {},
  refreshSuperActor(): void {},
  removeLTNPC(): void {},
  ClearUnlock(): void {},
  AddUnlock(_avatarId: string): void {},
  IsUnlock: (_avatarId: string): boolean => false,
  /** It stands on the map and waits for the tap that unlocks it. */
  IsShowingUnlock: (_avatarId: string): boolean => false,
  AddNeedToUnlock(_avatarId: string): void {},
  RemoveShowingUnlock(_avatarId: string): void {},
  UpdateUnlock(): void {},
  MoveWaitingToCreate(): void {},
  hideNpc(): void {},
  showNpc(): void {},
};

/** Rewards that fly to their place on the screen, and the reward dialogs. */
export const ani = {
  startup(): void {},
  ShowItemsGet(_items: ItemInfo[]): void {},
  ShowItemGet(_itemId: number, _count: number): void {},
  ShowAlert(_items: ItemInfo[], _goOn?: boolean, _title?: string, _done?: () => void): void {},
  ShowAlertChris(_items?: ItemInfo[]): void {},
  SetPosition(_target: number, _x: number, _y: number): void {},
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
  covertMap2State: (_tileX: number, _tileY: number): { x: number; y: number } => ({ x: 0, y: 0 }),
  sortFloor(): void {},
};

/** One static character or building of the map. */
export interface NpcUnit {
  updateIcon(isReady?: boolean): void;
  updateShow(): void;
  updateTime(): void;
  updateUnlock(): void;
  updateNpcId(id: number): void;
  hideFriendIcon(): void;
}

/** One plot on the map. */
export interface PlotUnit {
  readonly farmId: number;
  getMapX(): number;
  getMapY(): number;
}

/** Points at a place of the map for a while. */
export interface MapHand extends Sprite {
  Show(way: Cfg<'GetWay'>): void;
  FarmShow(way: Cfg<'GetWay'>, tileX: number, tileY: number, ms?: number): void;
}

/** What stands on the map. */
export const sceneView = {
  sceneRabbit: { start(): void {}, showTip(): void {}, getActor: (): Walker | undefined => undefined },
  createHand: (): MapHand | undefined => undefined,
  /** The plots that are ripe, that can be sown, that the player may unlock now, and that he may not. */
  getHarvestFarms: (): PlotUnit[] => [],
  getPlantFarms: (): PlotUnit[] => [],
  getUnlockedfulFarms: (): PlotUnit[] => [],
  getlockedfulFarms: (): PlotUnit[] => [],
  updateDresses(): void {},
  getNpc: (_functionType: number): NpcUnit | undefined => undefined,
  updateFarms(): void {},
  updateTechFarms(): void {},
  updateBuildingLock(): void {},
  updateTabels(): void {},
  canHarvest: (): boolean => false,
  canPlant: (): boolean => false,
  startRender(): void {},
  startTaskId: 11,
  /** The pop-up that reaps and waters all. */
  hideReapView(): void {},
  showNpc(_npcId: number): void {},
  hideNpc(_npcId: number): void {},
  getBuildingLock: (_buildingId: number): { playUnlock(moduleId: number): void } | undefined => undefined,
  updateFont(): void {},
  /** A plot became ripe by other means than time. */
  ripen(_plotId: number): void {},
};

/** The parts of the main screen, as other rooms move them. */
export interface MainView {
  changeLeft(): void;
  changeRight(): void;
  showColumns(): void;
  showButtons(): void;
  hideButtons(): void;
  ShowButtonsTop(): void;
  HideButtonsTop(): void;
  ShowButtonsNow(): void;
  HideButtonsNow(): void;
}

/** The behaviour of the main screen, as other rooms call it. */
export interface MainMediator {
  uitouceEnable: boolean;
  /** Records the screen on one host. */
  ttVideoView?: { clear(): void };
  ShowMask(): void;
  hideMask(): void;
  showBag(): void;
  hideBag(): void;
  updateFont(): void;
  checkRed(): void;
  updateTTRedpoint(): void;
  getMainIcon(id: number): { ui: GObject } | undefined;
  getUITarget(names: readonly string[]): GObject | null;
}

/** The reminders that one host of mini-games sends. */
export const subscription = {
  /** Offers the reminder of a kind; 1 is the water. */
  checkSubscript(_kind: number): void {},
};
