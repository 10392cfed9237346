import type * as common from '../../interface/common';
import { SKPlayer } from '../core/avatar/skPlayer';
import { Paths } from '../core/framework/assets/paths';
import { PlatformEnum } from '../core/platform/editions/platformEnum';
import { PlatformConfig } from '../core/platform/platformConfig';
import { Mgr } from '../core/session/locator/mgr';
import type { UserInfo } from '../core/session/records/userInfo';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { Bound } from '../engine/toolkit/bound';
import { renderLoader } from './render/itemIcons';
import { whileOpen } from './whileOpen';

export type UI_head = Bound<typeof common.head>;
export type UI_mainHead = Bound<typeof common.mainHead>;

/** The size for which animated frames are drawn. */
const FRAME_SIZE = 180;
const ANIMATED = 1;
const PICTURE = 1;

interface Frame {
  id: number;
  player: SKPlayer;
}

/** The animated frames of a screen, by their widgets. They run until it closes. */
const framesOf = whileOpen((screen) => {
  const frames = new Map<string, Frame>();
  screen.onRelease(() => end(frames));
  return frames;
});

function end(frames: Map<string, Frame>): void {
  for (const { player } of frames.values()) player.recover();
  frames.clear();
}

/** For a screen that never closes. */
export const endFrames = (screen: BaseRender): void => end(framesOf(screen));

/** A player can have a picture of his own, which lies anywhere. */
export const isAddress = (head: string | number): head is string => typeof head === 'string' && head.includes('https');

/** Dezudi gives its addresses in coded form; the others want to hear that it is a picture. */
const ownPicture = (address: string) =>
  PlatformConfig.platform === PlatformEnum.PF_TT ? decoded(address) : `${address}?.png`;

function decoded(address: string): string {
  try {
    return decodeURIComponent(address);
  } catch {
    return address;
  }
}

function pictureOf(head: string | number): string {
  if (isAddress(head)) return ownPicture(head);
  const row = Mgr.cfg.row('Head', head);
  return row ? Paths.getMainPath(row.headSource) : '';
}

function showFrame(screen: BaseRender, head: UI_head | UI_mainHead, frameId: number): void {
  const { textureMgr } = screen;
  const row = Mgr.cfg.row('HeadFrame', frameId);
  const isAnimated = row?.isAni === ANIMATED;
  head.frameAni.visible = isAnimated;
  head.frameImg.visible = !isAnimated;
  if (isAnimated) animate(screen, head, frameId);
  else if (row?.headFrameType === PICTURE) textureMgr.addGLoader(head.frameImg, Paths.getMainPath(row.headFrameSource));
  else renderLoader(textureMgr, head.frameImg, row ? frameId : 0);
}

/** A frame that runs already goes on. */
function animate(screen: BaseRender, head: UI_head | UI_mainHead, frameId: number): void {
  const frames = framesOf(screen);
  const before = frames.get(head.id);
  if (before?.id === frameId) return;
  before?.player.recover();
  const player = SKPlayer.create();
  frames.set(head.id, { id: frameId, player });
  head.frameAni.addSprite(player);
  player.play('animation', -1);
  player.load(String(frameId), 'item');
  player.scaleTo(head.width / FRAME_SIZE, head.height / FRAME_SIZE);
}

const headOf = ({ head }: UserInfo) => (isAddress(head) ? head : Mgr.data.User.getHead(head));

/** A player's picture with frame and level; without a player, nothing. */
export function showHead(screen: BaseRender, head: UI_head, user: UserInfo | null | undefined): void {
  head.visible = !!user;
  if (!user) return;
  head.levelLab.text = String(user.level);
  head.vipImg.visible = user.isVip;
  screen.textureMgr.addGLoader(head.headImg.head_img, pictureOf(headOf(user)));
  showFrame(screen, head, Mgr.data.User.getHeadFrame(user.headFrame));
}

/** The large head of a profile. */
export function showMainHead(screen: BaseRender, head: UI_mainHead, user: UserInfo | null | undefined): void {
  head.visible = !!user;
  if (user) dressMainHead(screen, head, headOf(user), Mgr.data.User.getHeadFrame(user.headFrame), user.isVip);
}

/** Takes the id of a head, or the address of a picture. */
export function dressMainHead(
  screen: BaseRender,
  head: UI_mainHead,
  picture: string | number,
  frameId: number,
  isVip: boolean,
): void {
  head.vipImg.grayed = !isVip;
  screen.textureMgr.addGLoader(head.head.head_img, pictureOf(picture));
  showFrame(screen, head, frameId);
}
