import { mainReplies } from '../session/controller/mainController';
import { MainData } from '../session/models/mainData';
import { PersonalData } from './personalData';
import { playerReplies } from './playerReplies';

/** Brings the player's own page and things into the session. */
export function joinPlayer(): void {
  Object.assign(MainData.models, { Person: () => new PersonalData() });
  if (!mainReplies.includes(playerReplies)) mainReplies.push(playerReplies);
}
