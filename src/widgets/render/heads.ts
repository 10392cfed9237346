import type * as common from '../../../interface/common';
import { SKPlayer } from '../../core/avatar/skPlayer';
import { Paths } from '../../core/framework/assets/paths';
import { PlatformEnum } from '../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { Mgr } from '../../core/session/locator/mgr';
import type { UserInfo } from '../../core/session/records/userInfo';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../engine/toolkit/bound';
import type { GLoader } from '../../engine/toolkit/loader';
import { renderLoader } from './itemIcons';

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

/** The animated frames that run, by screen and widget. */
const frames = new Map<number, Map<string, Frame>>();

/** A player can have a picture of his own, which lies anywhere. */
export const isAddress = (head: string | number): head is string => typeof head === 'string' && head.startsWith('http');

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

function showPicture(textures: FGuiTextureMgr, loader: GLoader, head: string | number): void {
  const row = isAddress(head) ? undefined : Mgr.cfg.row('Head', head);
  const known = row ? Paths.getMainPath(row.headSource) : '';
  const url = isAddress(head) ? ownPicture(head) : known;
  if (loader.url !== url) textures.addGLoader(loader, url);
}

function showFrame(moduleId: number, textures: FGuiTextureMgr, head: UI_head | UI_mainHead, frameId: number): void {
  const row = Mgr.cfg.row('HeadFrame', frameId);
  const isAnimated = row?.isAni === ANIMATED;
  head.frameAni.visible = isAnimated;
  head.frameImg.visible = !isAnimated;
  if (isAnimated) animate(moduleId, head, frameId);
  else if (row?.headFrameType === PICTURE) {
    const url = Paths.getMainPath(row.headFrameSource);
    if (head.frameImg.url !== url) textures.addGLoader(head.frameImg, url);
  } else renderLoader(textures, head.frameImg, row ? frameId : 0);
}

/** A frame that runs already goes on. */
function animate(moduleId: number, head: UI_head | UI_mainHead, frameId: number): void {
  let shown = frames.get(moduleId);
  if (!shown) frames.set(moduleId, (shown = new Map()));
  const before = shown.get(head.id);
  if (before?.id === frameId) return;
  before?.player.recover();
  const player = SKPlayer.create();
  shown.set(head.id, { id: frameId, player });
  head.frameAni.addSprite(player);
  player.play('animation', -1);
  player.load(String(frameId), 'item');
  player.scaleTo(head.width / FRAME_SIZE, head.height / FRAME_SIZE);
}

const headOf = ({ head }: UserInfo) => (isAddress(head) ? head : Mgr.data.User.getHead(head));

/** Shows a player with his level; without one, nothing. */
export function renderHead(
  moduleId: number,
  textures: FGuiTextureMgr,
  head: UI_head,
  user: UserInfo | null | undefined,
): void {
  head.visible = !!user;
  if (!user) return;
  head.levelLab.text = String(user.level);
  head.vipImg.visible = user.isVip;
  showPicture(textures, head.headImg.head_img, headOf(user));
  showFrame(moduleId, textures, head, Mgr.data.User.getHeadFrame(user.headFrame));
}

export function renderMainHeadByInfo(
  moduleId: number,
  textures: FGuiTextureMgr,
  head: UI_mainHead,
  user: UserInfo | null | undefined,
): void {
  head.visible = !!user;
  if (!user) return;
  const frameId = Mgr.data.User.getHeadFrame(user.headFrame);
  renderMainHead(moduleId, textures, head, headOf(user), frameId, user.isVip);
}

/** Takes the id of a head, or the address of a picture. */
export function renderMainHead(
  moduleId: number,
  textures: FGuiTextureMgr,
  head: UI_mainHead,
  picture: string | number,
  frameId: number,
  isVip: boolean,
): void {
  head.vipImg.grayed = !isVip;
  showPicture(textures, head.head.head_img, picture);
  showFrame(moduleId, textures, head, frameId);
}

/** Every screen that shows heads calls this when it goes to sleep. */
export function clearHeads(moduleId: number): void {
  for (const { player } of frames.get(moduleId)?.values() ?? []) player.recover();
  frames.delete(moduleId);
}
