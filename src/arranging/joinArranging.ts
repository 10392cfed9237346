import { mainReplies } from '../session/controller/mainController';
import { MainData } from '../session/models/mainData';
import { FlowerMakerData } from './flowerMakerData';
import { makerReplies } from './makerReplies';

/** Brings the arranging of flowers into the session. */
export function joinArranging(): void {
  Object.assign(MainData.models, { FlowerMaker: () => new FlowerMakerData() });
  if (!mainReplies.includes(makerReplies)) mainReplies.push(makerReplies);
}
