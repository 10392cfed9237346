/*
 * Registers the magic model and adds the book's replies to the main controller's list, once
 * however often it is called.
 */
import { mainReplies } from '../session/controller/mainController';
import { MainData } from '../session/models/mainData';
import { MagicData } from './magicData';
import { magicBookReplies } from './magicReplies';

/** Brings the magic flowers into the session. */
export function joinMagic(): void {
  MainData.models.Magic = () => new MagicData();
  if (!mainReplies.includes(magicBookReplies)) mainReplies.push(magicBookReplies);
}
