import { mainReplies } from '../session/controller/mainController';
import { MainData } from '../session/models/mainData';
import { bookReplies } from './bookReplies';
import { VaseData } from './vaseData';

/** Brings the book of flowers and vases into the session. */
export function joinBook(): void {
  Object.assign(MainData.models, { Vase: () => new VaseData() });
  if (!mainReplies.includes(bookReplies)) mainReplies.push(bookReplies);
}
