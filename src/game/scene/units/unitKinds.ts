import type { Cfg } from '../../../core/config/tables';
import type { DressInfo, TabelInfo } from '../../../core/session/records/sceneRecords';
import type { Sprite } from '../../../engine/display/sprite';
import type { FarmInfo } from '../../farm/farmInfo';
import type { StagePoint } from '../garden';
import type { MapCamera } from '../map/mapCamera';
import type { MapTileRender } from './mapTileRender';
import type { NpcInfo } from './npcInfo';

// What the map asks of its units and pop-ups. The rooms that draw them join through `MapRenderFactory` and `sceneParts`.

/** One walker of the map. */
export interface Walker {
  readonly mapX: number;
  readonly mapY: number;
  readonly orderInfo: { readonly actorType: number; readonly status: number } | null;
  /** A hand points at it for a while. */
  showGuide(way: Cfg<'GetWay'>): void;
  hideGuide(): void;
}

/** One static character or building of the map. */
export interface NpcUnit {
  updateIcon(isReady?: boolean): void;
  updateShow(): void;
  updateTime(): void;
  updateUnlock(): void;
  updateNpcId(id: number): void;
  hideFriendIcon(): void;
  setAtHome(isHome: boolean): void;
}

/** One plot on the map. */
export interface PlotUnit {
  readonly farmId: number;
  getMapX(): number;
  getMapY(): number;
}

/** Points at a place of the map for a while. */
export interface MapHand extends Sprite {
  show(way: Cfg<'GetWay'>): void;
  farmShow(way: Cfg<'GetWay'>, tileX: number, tileY: number, ms?: number): void;
}

/** A plot. Its `isMouseIn` takes a point of the stage. */
export interface PlotRender extends MapTileRender {
  farmId: number;
  readonly plotStyle: number | undefined;
  readonly canSteal: boolean;
  /** Forgets what it shows, so that the next record is drawn anew. */
  clearState(): void;
  setData(plot: FarmInfo): void;
  updateData(plot: FarmInfo): void;
  getData(): FarmInfo | null;
  updateSteal(): void;
  clearSteal(): void;
  playRipe(): void;
  playTechRipe(): void;
  onTouchOver(): void;
}

/** A flower bed. Its `isMouseIn` takes a point of the stage. */
export interface BedRender extends MapTileRender {
  readonly tabelInfo: TabelInfo | null;
  setData(dress: DressInfo): void;
  getData(): DressInfo | null;
  updateDress(): void;
  updateSellState(bed: TabelInfo): void;
}

/** A building, or a character that stands in one place. */
export interface StandingNpc extends MapTileRender, NpcUnit {
  npcType: number;
  readonly row: Cfg<'Npc'> | undefined;
  setData(npc: NpcInfo): void;
  playShow(): void;
  playHide(): void;
  /** A speech cloud, for those that have something to say. */
  showTip2?(): void;
  /** The fan of buttons around the magic building. */
  showIcons?(): void;
  hideIcons?(): void;
  /** The button there that helps the friend. */
  showFriendIcon?(): void;
}

/** The lock on a building. */
export interface BuildingLock extends MapTileRender {
  isUnlocking: boolean;
  setCfg(row: Cfg<'Buildding'>): void;
  getCfg(): Cfg<'Buildding'> | null;
  updateLockState(): void;
  playUnlock(moduleId: number): void;
}

export interface Rabbit extends Walker {
  readonly id: number;
  /** It goes soon. On a slow device that takes longer than until the next tap. */
  isHit: boolean;
  hide(done: () => void): void;
}

export interface Rabbits {
  start(): void;
  stop(): void;
  removeAll(): void;
  /** Once a second: one of them calls the player now and then. */
  call(now: number): void;
  /** After a catch they are quiet for a while. */
  rest(): void;
  getActor(): Rabbit | undefined;
  /** The rabbit under a point of the stage. */
  getTouchRabbit(stageX: number, stageY: number): Rabbit | undefined;
  remove(id: number): void;
  setVisible(isVisible: boolean): void;
}

/** A pop-up that lies on the map and is placed in map pixels. */
export interface MapPopup<Shown extends unknown[] = []> {
  readonly isShown: boolean;
  posX: number;
  posY: number;
  showView(...data: Shown): void;
  hideView(): void;
}

/** What a thing on the finger does while it is dragged over the map. */
export interface MapDrag {
  begin(): void;
  move(finger: StagePoint): void;
  drop(): void;
}

/** What else belongs to the map. */
export interface SceneParts {
  /** Plays a cut scene; `isTask` marks one that a task asks for. */
  runStory(storyId: number, isTask?: boolean): void;
  sceneRabbit(): Rabbits;
  createHand(): MapHand | undefined;
  seedDrag(camera: MapCamera): MapDrag;
  /** The seeds over a plot. */
  plantView(): MapPopup<[isGuild?: boolean]> & { updateFont(): void };
  /** Reaps the plot of an id, and waters all. */
  reapView(): MapPopup<[plotId: number]>;
  /** The ring around a growing plot. */
  handlerView(): MapPopup<[plotId: number]>;
  soldView(): MapPopup<[bed: TabelInfo]>;
  rabbitTip(): { showTip(tileX: number, tileY: number): void; hideTip(): void; setVisible(isVisible: boolean): void };
}
