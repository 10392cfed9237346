import { ActAndFunType } from '../../../core/config/ids';
import { FIELD_PLOTS, MapUnit, TECHNOLOGY_PLOTS, ToftType } from '../../../core/config/mapIds';
import { Dictionary } from '../../../core/framework/collections/dictionary';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import type { TabelInfo } from '../../../core/session/records/sceneRecords';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import type { FarmInfo } from '../../farm/farmInfo';
import { gardenRecords } from '../garden';
import type { MapPopups } from '../input/mapPopups';
import type { DressRender } from './dressRender';
import { NpcInfo } from './npcInfo';
import { sceneParts } from './sceneParts';
import type { BedRender, BuildingLock, PlotRender, StandingNpc } from './unitKinds';

const FLOOR_TILES = 56;
/** Ids of the beds on the map begin after this. */
const BED_IDS = 100;
const SORT_PAUSE = 100;
/** What a plot covers with its flower and its bubbles. */
const PLOT_VIEW = { x: -90, y: -160, width: 180, height: 240 };
/** Keys of the two delayed sorts. */
const PLOT_SORT = 1.1;
const TILE_SORT = 1.2;

/** Unit name -> the function that a tap on it serves, and its row of the table "Npc". */
export const npcKinds: Readonly<Record<string, readonly [funType: number, npcId: number]>> = {
  npc_order: [MapUnit.OrderDesk, 3001],
  npc_trade: [MapUnit.Stall, 3002],
  npc_cultivation: [MapUnit.Breeder, 3003],
  npc_storage: [MapUnit.Storekeeper, 3004],
  npc_sold: [MapUnit.Seller, 3006],
  /** The tree's row changes as it grows. */
  npc_tree: [MapUnit.Tree, 0],
  npc_station: [MapUnit.Station, 3010],
  npc_guild: [MapUnit.Guild, 3011],
  npc_toft: [MapUnit.Decorator, 3012],
  npc_message: [MapUnit.MessageBoard, 3013],
  npc_balloon: [MapUnit.Balloon, 3014],
  npc_cashier: [MapUnit.Cashier, 3018],
  npc_researcher: [MapUnit.Researcher, 3019],
  npc_park: [MapUnit.Park, 3020],
  npc_water: [MapUnit.WaterKeeper, 3022],
  building_order: [MapUnit.OrderHouse, 3101],
  building_temp1: [MapUnit.SpareHouse, 3102],
  building_temp2: [MapUnit.CardHouse, 3103],
  building_temp3: [MapUnit.MagicHouse, 3104],
  npc_mushroom: [MapUnit.Mushroom, 3105],
  npc_loongn: [MapUnit.Dragon, 3106],
};

/**
 * What stands on the map, and the pop-ups over it. Units join while the map is built and stay: another garden is shown
 * by the same units with other records.
 */
export class SceneView {
  /** Plots by id: those of the field, and those of the technology. */
  readonly farms = new Dictionary<PlotRender>();
  readonly technologyFarms = new Dictionary<PlotRender>();
  /** All plots, those in front first: the order in which they are tapped. */
  readonly farmArray: PlotRender[] = [];
  readonly dressRenders = new Map<string | number, DressRender>();
  /** Without the tiles of the floor. */
  readonly dressRenderArray: DressRender[] = [];
  /** The counter at which arrangements are made. */
  deskRender: DressRender | null = null;
  readonly tabelRenders: BedRender[] = [];
  /** By function type. */
  readonly npcs = new Dictionary<StandingNpc>();
  readonly buildingLocks = new Dictionary<BuildingLock>();
  readonly sceneRabbit = sceneParts.sceneRabbit();
  /** The plot that was tapped last. */
  currentSelectFarm: PlotRender | null = null;

  /** They are made when the map is set up. */
  popups!: MapPopups;

  private floorTiles = 0;

  static get me(): SceneView {
    return SingletonUtil.getSingleton(SceneView);
  }

  // Units join

  addFarm(unit: PlotRender): void {
    const id = Number(unit.getUnitId());
    unit.farmId = id;
    Object.assign(unit.getViewRect(), PLOT_VIEW);
    if (!this.farmArray.includes(unit)) {
      this.farmArray.push(unit);
      const depth = ({ toft }: PlotRender) => toft.mapX + toft.mapY;
      this.farmArray.sort((a, b) => depth(b) - depth(a));
    }
    const plots = id > FIELD_PLOTS ? this.technologyFarms : this.farms;
    if (!plots.hasKey(id)) {
      const record = gardenRecords().getFarm(id);
      if (record) unit.setData(record);
      plots.set(id, unit);
    }
    if (this.farmArray.length === FIELD_PLOTS) sortSoon(PLOT_SORT);
  }

  addDress(unit: DressRender): void {
    const { name } = unit.toft;
    const record = gardenRecords().getDress(ToftType.getDressType(name)!);
    if (record) unit.setData(record);
    this.dressRenders.set(unit.getUnitId(), unit);
    if (name === ToftType.tile) this.floorTiles++;
    else this.dressRenderArray.push(unit);
    if (name === ToftType.npc_ike) this.deskRender = unit;
    if (this.floorTiles === FLOOR_TILES) sortSoon(TILE_SORT);
  }

  addFlowerBed(unit: BedRender & DressRender): void {
    const id = Number(unit.getUnitId()) - BED_IDS;
    const record = gardenRecords().getTabel(id);
    if (record) unit.updateSellState(record);
    this.tabelRenders[id - 1] = unit;
    this.addDress(unit);
  }

  addNpc(unit: StandingNpc): void {
    const npc = new NpcInfo();
    const { name } = unit.toft;
    [npc.funType, npc.npcId] = npcKinds[name];
    if (name === ToftType.npc_tree) npc.npcId = Mgr.data.Main.Tree.getTreeNpcId();
    unit.setData(npc);
    this.npcs.set(npc.funType, unit);
    if (npc.funType === MapUnit.Balloon) Edispatch.me.dispatch(MainCmd.BALLOON_UPDATE);
  }

  /** A lock without a building covers nothing. */
  addBuildingLock(unit: BuildingLock): void {
    const row = Mgr.cfg.row('Buildding', Number(unit.getUnitId()));
    if (!row) return;
    unit.setCfg(row);
    this.buildingLocks.set(row.indexId, unit);
  }

  // Plots

  updateFarms(): void {
    for (const unit of this.farmArray) {
      unit.clearState();
      const record = gardenRecords().getFarm(unit.farmId);
      if (record) unit.setData(record);
    }
  }

  /** The technology plots show what the research has yielded. */
  updateTechFarms(): void {
    const { flowerId, status } = Mgr.data.Main.Technology;
    const flower = status && flowerId > 0 ? flowerId : 0;
    const isOpen = Mgr.way.checkOpen(ActAndFunType.Technology);
    for (let id = FIELD_PLOTS + 1; id <= FIELD_PLOTS + TECHNOLOGY_PLOTS; id++) {
      const record = gardenRecords().getFarm(id);
      if (!record) continue;
      record.locked = !isOpen;
      record.itemId = flower;
      record.status = flower ? 1 : 0;
      record.harvestTime = 0;
      const unit = this.technologyFarms.getValue(id);
      unit?.setData(record);
      if (flower) unit?.playTechRipe();
    }
  }

  /** While a story plays, the technology plots look like open land. */
  updateFakeTech(): void {
    for (const unit of this.technologyFarms.getValues()) unit.renderTile();
  }

  canPlant(): boolean {
    return gardenRecords().farms.some((plot) => !plot.isTechnology && plot.canSow);
  }

  canHarvest(): boolean {
    return gardenRecords().farms.some((plot) => !plot.isTechnology && plot.canReap);
  }

  getPlantFarms(): PlotRender[] {
    return this.fieldPlots((plot) => plot.canSow);
  }

  getHarvestFarms(): PlotRender[] {
    return this.fieldPlots((plot) => plot.canReap);
  }

  /** Locked ones that the player's level may unlock. */
  getUnlockableFarms(): PlotRender[] {
    return this.fieldPlots((plot) => plot.locked && unlockLevel(plot) <= Mgr.data.User.level);
  }

  getLockedFarms(): PlotRender[] {
    return this.fieldPlots((plot) => plot.locked && unlockLevel(plot) > Mgr.data.User.level);
  }

  /** The plots that are sown, those in front first. */
  get field(): PlotRender[] {
    return this.farmArray.filter(({ farmId }) => farmId <= FIELD_PLOTS);
  }

  private fieldPlots(holds: (plot: FarmInfo) => boolean): PlotRender[] {
    return this.field.filter((unit) => {
      const plot = unit.getData();
      return plot && holds(plot);
    });
  }

  updateSteal(plotId: number): void {
    this.farms.getValue(plotId)?.updateSteal();
  }

  updateAllSteal(): void {
    for (const unit of this.farmArray) unit.updateSteal();
  }

  get canSteal(): boolean {
    return this.farmArray.some((unit) => unit.canSteal);
  }

  /** A plot became ripe by other means than time. */
  ripen(plotId: number): void {
    const unit = this.farms.getValue(plotId);
    const record = gardenRecords().getFarm(plotId);
    if (!unit || !record) return;
    unit.updateData(record);
    unit.playRipe();
  }

  // Decorations and beds

  updateDresses(): void {
    for (const unit of this.dressRenders.values()) unit.updateDress();
  }

  updateDress(slot: number): void {
    const record = gardenRecords().getDress(slot);
    if (!record) return;
    for (const unit of this.dressRenders.values()) {
      if (ToftType.getDressType(unit.toft.name) === slot) unit.setData(record);
    }
  }

  updateTabel(bed: TabelInfo): void {
    this.tabelRenders[bed.tabelId - 1]?.updateSellState(bed);
  }

  updateTabels(): void {
    this.tabelRenders.forEach((unit, index) => {
      const record = gardenRecords().getTabel(index + 1);
      if (record) unit.updateSellState(record);
    });
  }

  // Characters and buildings

  getNpc(funType: number): StandingNpc | undefined {
    return this.npcs.getValue(funType);
  }

  showNpc(funType: number): void {
    const unit = this.getNpc(funType);
    if (!unit) return;
    unit.visible = true;
    unit.playShow();
  }

  hideNpc(funType: number): void {
    const unit = this.getNpc(funType);
    if (!unit) return;
    unit.visible = false;
    unit.playHide();
  }

  getBuildingLock(buildingId: number): BuildingLock | undefined {
    return this.buildingLocks.getValue(buildingId);
  }

  updateBuildingLock(): void {
    for (const unit of this.buildingLocks.getValues()) unit.updateLockState();
  }

  /** Some units look different while a story plays, or a building opens. */
  refreshUnits(): void {
    this.updateBuildingLock();
    this.updateFakeTech();
    this.updateTabels();
    this.getNpc(MapUnit.Researcher)?.updateIcon();
  }
}

function unlockLevel({ farmId }: FarmInfo): number {
  return Mgr.cfg.row('FarmUnlock', farmId)?.unlockLv ?? Number.MAX_SAFE_INTEGER;
}

function sortSoon(key: number): void {
  TimeMgr.me.addCallLater(key, () => Mgr.scene.sortFloor(), Mgr, SORT_PAUSE);
}
