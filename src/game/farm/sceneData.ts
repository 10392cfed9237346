import { FIELD_PLOTS, TECHNOLOGY_PLOTS } from '../../core/config/mapIds';
import type { Flowerbed, Plant } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { DressInfo, TabelInfo } from '../../core/session/records/sceneRecords';
import { BaseData } from '../../core/ui/mvc/baseData';
import { FarmInfo } from './farmInfo';
import { Sowing } from './sowing';

const DRESSES = 12;
const BEDS = 6;
/** Each place has a decoration to begin with. */
const FIRST_DRESS = 30010000;

const range = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

/** The garden on screen, the player's or a friend's: its plots, decorations and flower beds. */
export class SceneData extends BaseData {
  /** The plots that are being sped up. */
  speedFarmIds: number[] = [];
  /** The plots that are being cleared. */
  clearFarms: FarmInfo[] = [];
  /** The plots that wait until there is water again. */
  waitingWater: readonly FarmInfo[] = [];
  /** A seed is planted on every free plot at once. */
  isPlantAll = false;
  readonly sowing = new Sowing();
  private readonly plots = new Map<number, FarmInfo>();
  private readonly dresses = new Map<number, DressInfo>();
  private beds: TabelInfo[] = [];

  setPB(plants: readonly Plant[]): void {
    this.sowing.forget();
    this.createFarms();
    for (const plant of plants) this.plots.get(plant.decorId)?.setPB(plant);
  }

  /** The records stay the same: others hold them. */
  private createFarms(): void {
    if (this.plots.size === 0) {
      for (const id of range(FIELD_PLOTS + TECHNOLOGY_PLOTS)) this.plots.set(id, new FarmInfo(id, id <= FIELD_PLOTS));
      return;
    }
    for (const plot of this.plots.values()) {
      plot.clear();
      plot.locked = true;
      plot.isWaiting = false;
    }
  }

  getFarm(id: number): FarmInfo | undefined {
    return this.plots.get(id);
  }

  get farms(): FarmInfo[] {
    return [...this.plots.values()];
  }

  getAllPlantFarms(): number[] {
    return this.fields(({ canSow }) => canSow).map(({ farmId }) => farmId);
  }
  getAllWaterFarms(): FarmInfo[] {
    return this.fields(({ canWater }) => canWater);
  }
  getAllHarvestFarms(): number[] {
    return this.fields(({ canReap }) => canReap).map(({ farmId }) => farmId);
  }
  getAllSpeedFarms(): FarmInfo[] {
    return this.fields(({ canSpeed }) => canSpeed);
  }
  getAllFreeSpeedFarms(): FarmInfo[] {
    return this.fields(({ canFreeSpeed }) => canFreeSpeed);
  }

  private fields(holds: (plot: FarmInfo) => boolean): FarmInfo[] {
    return this.farms.filter((plot) => !plot.isTechnology && holds(plot));
  }

  // Decorations

  setWearPB(worn: Readonly<Record<string, number>> | undefined): void {
    for (const place of range(DRESSES)) {
      const id = worn?.[place] ?? FIRST_DRESS + place;
      const row = Mgr.cfg.row('Toft', id);
      if (!row) continue;
      const dress = this.dresses.get(row.type) ?? new DressInfo();
      this.dresses.set(row.type, Object.assign(dress, { showId: row.id, useId: id, type: row.type }));
    }
  }

  getDress(place: number): DressInfo | undefined {
    return this.dresses.get(place);
  }

  /** Only shows it. */
  updateDress(place: number, id: number): void {
    const dress = this.dresses.get(place);
    if (dress) dress.showId = id;
  }

  replaceDress(place: number, id: number): void {
    const dress = this.dresses.get(place);
    if (dress) Object.assign(dress, { showId: id, useId: id });
  }

  /** Shows a whole suit. */
  replaceDressGroup(groupId: number): void {
    for (const { type, id } of Mgr.cfg.rowsBy('Toft', 'groupId', groupId)) this.updateDress(type, id);
  }

  resetAllDress(): void {
    for (const dress of this.dresses.values()) dress.showId = dress.useId;
  }

  // Flower beds

  setTabelPB(beds: readonly Flowerbed[]): void {
    this.beds = range(BEDS).map((id) => new TabelInfo(id, Mgr.cfg.row('Flowerbed', id)));
    for (const bed of beds) this.getTabel(bed.indexId)?.setPB(bed);
  }

  getTabel(id: number): TabelInfo | undefined {
    return this.beds[id - 1];
  }
}
