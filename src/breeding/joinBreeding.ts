import { mainReplies } from '../session/controller/mainController';
import { breedingReplies } from './breedingReplies';

/** New flowers, their materials, and the research. */
export function joinBreeding(): void {
  if (!mainReplies.includes(breedingReplies)) mainReplies.push(breedingReplies);
}
