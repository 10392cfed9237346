import type { Sprite } from '../engine/sprite';
import { Mgr } from '../session/locator/mgr';
import type { DressInfo, TabelInfo } from '../session/records/sceneRecords';
import { ControllerMgr } from '../ui/mvc/controllerMgr';
import type { PlotRecord, PlotRender } from './units/unitKinds';

/** The records of the garden on the screen. */
export interface GardenRecords {
  readonly farms: readonly PlotRecord[];
  getFarm(id: number): PlotRecord | undefined;
  getTabel(id: number): TabelInfo | undefined;
  getDress(slot: number): DressInfo | undefined;
  getAllWaterFarms(): PlotRecord[];
  /** Plots that show a seed before the server has planted it. */
  readonly sowing: { show(plot: PlotRecord, flowerId: number): void; takeBack(): void };
}

/** The requests that the map sends. */
export interface GardenRequests {
  PlantFarm(flowerId: number, plotIds: number[]): void;
  WaterFarm(plots: PlotRecord[]): void;
  UnlockFarm(plotId: number): void;
  StealFarm(plotId: number, friendId: number, plot: PlotRecord, render: PlotRender): void;
  GetRabbitReward(): void;
}

export const gardenRecords = () => Mgr.data.Scene as unknown as GardenRecords;
export const gardenRequests = () =>
  ControllerMgr.me.getController<any>('SceneController') as GardenRequests | undefined;

/** What holds the map still. */
export const mapState = {
  /** A story plays, or a building is being unlocked: the map takes no touches. */
  isStoryShowing: false,
  /** A decoration suit is being tried on. */
  isPreviewSuit: false,
};

/** A point of the stage. Touch events are such points too, which then go no further. */
export interface StagePoint {
  readonly stageX: number;
  readonly stageY: number;
  stopPropagation?(): void;
}

/** Whether something that takes points of the stage lies under one. */
export interface Touchable extends Sprite {
  isMouseIn(stageX: number, stageY: number): boolean;
}
