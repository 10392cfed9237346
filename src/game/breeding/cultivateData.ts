import type { S_CULTIVATE_PLANT } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { FlowerStatus } from '../../core/session/records/flowerInfo';

/** The flower that is being cultivated. */
export class CultivateData {
  /** 0: there is none. */
  flowerId = 0;
  /** When it is ready. */
  time = 0;
  /** 1 at the start; each video adds 1. */
  status = 0;
  videoTimes = 0;
  shareTimes = 0;
  totalShareTimes = 0;

  parseData(plant: S_CULTIVATE_PLANT): void {
    this.flowerId = plant.itemId;
    this.time = plant.harvestTime;
    this.status = plant.status;
    this.videoTimes = Math.max(0, plant.status - 1);
  }

  /** Ends the cultivation after its harvest. */
  clearCurrentState(): void {
    const flower = this.flowerId > 0 ? Mgr.data.Main.Bag.getFlower(this.flowerId) : undefined;
    if (flower) flower.status = FlowerStatus.Cultivated;
    this.flowerId = 0;
    this.time = 0;
    this.status = 0;
    this.videoTimes = 0;
    this.shareTimes = 0;
  }
}
