import type { S_CULTIVATE_PLANT } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { FlowerStatus } from '../../core/session/records/flowerInfo';

/** The flower that is being cultivated. */
export class CultivateData {
  /** 0: there is none. */
  FlowerId = 0;
  /** When it is ready. */
  Time = 0;
  /** 1 at the start; each video adds 1. */
  Status = 0;
  VideoTimes = 0;
  ShareTimes = 0;
  TotalShareTimes = 0;

  parseData(plant: S_CULTIVATE_PLANT): void {
    this.FlowerId = plant.itemId;
    this.Time = plant.harvestTime;
    this.Status = plant.status;
    this.VideoTimes = Math.max(0, plant.status - 1);
  }

  /** Ends the cultivation after its harvest. */
  clearCurrentState(): void {
    const flower = this.FlowerId > 0 ? Mgr.data.Main.Bag.GetFlower(this.FlowerId) : undefined;
    if (flower) flower.Status = FlowerStatus.Cultivated;
    this.FlowerId = 0;
    this.Time = 0;
    this.Status = 0;
    this.VideoTimes = 0;
    this.ShareTimes = 0;
  }
}
