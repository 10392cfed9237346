import { Point } from '../../engine/display/geometry';
import { Sprite } from '../../engine/display/sprite';
import { stage } from '../../engine/display/stage';
import { SkeletonView } from '../../engine/skeletal/skeletonView';
import { AssetManager } from '../framework/assets/assetManager';
import { Loggers } from '../framework/log/loggers';
import { EnterFrameDispatcher } from '../framework/time/enterFrameDispatcher';
import type { EnterFrame } from '../framework/time/frameListener';
import { ActionClock } from './actionClock';
import { loadSkeleton, type SkeletonPaths, type SkeletonUse, skeletonNow } from './skeletonStore';

/** Share of the screen's width. */
const MARGIN = 0.25;
const origin = new Point();
const FILE_TYPE = 'spineBoneAvatarConfig';

/** What an avatar is made of, as its file tells. */
export interface AvatarFile {
  fileType: string;
  data: {
    /** Put on the node that holds the skeleton, such as x, y, scaleX, scaleY, rotation. */
    prop?: Record<string, number>;
    anims: { animName: string; realAnimName: string; duration: number }[];
    skins: string[];
    activeSkin?: string;
    skeletonPath: string;
    texturePath: string;
  };
}

/** Reads a file that tells of what an avatar of a type is made, unless it is gone by then. */
export function loadAvatarFile<File extends { fileType: string; data: unknown }>(
  path: string,
  type: string,
  expected: File['fileType'],
  isGone: () => boolean,
  take: (data: File['data']) => void,
): void {
  const read = () => {
    const file = AssetManager.instance.getAssetWrapper<File>(path);
    if (!file) return false;
    const { fileType, data } = file.data;
    file.dispose();
    if (fileType === expected) take(data);
    else Loggers.error(`${path} file type not ${type}!${fileType}`);
    return true;
  };
  if (read()) return;
  const isWanted = () => !isGone();
  AssetManager.instance.loadSurely([path], 'json', () => isWanted() && read(), { isWanted });
}

/** Shows one skeleton and moves it on with the frames. Taken off the stage it waits there for its return. */
export class AnimAvatarWrapper extends Sprite implements EnterFrame {
  private readonly clock = new ActionClock();
  private readonly holder = new Sprite();
  private view: SkeletonView | null = null;
  private use: SkeletonUse | null = null;
  /** Names of the skeleton's own actions by the names that callers know. */
  private actions = new Map<string, string>();
  private action: string | null = null;
  private skin: string | null = null;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.addChild(this.holder);
  }

  /** An avatar file names the skeleton, its pictures and its actions. */
  loadAvatar(path: string, skin: string | null): void {
    this.skin = skin;
    loadAvatarFile<AvatarFile>(
      path,
      'spn',
      FILE_TYPE,
      () => this.destroyed,
      (data) => this.setUp(data),
    );
  }

  /** The skeleton's own names of the actions are those that callers use. */
  loadPlain(paths: SkeletonPaths): void {
    this.take(paths);
  }

  setAction(action: string | null): void {
    this.action = action;
  }

  setSkin(skin: string): void {
    this.skin = skin;
    if (this.view) this.view.skin = skin;
    this.clock.time = 0;
    this.draw();
  }

  /** Begins the action anew. `done` is called once, at its first end, also when nothing could be shown. */
  start(isRepeated: boolean, done: (() => void) | null): void {
    this.clock.start(isRepeated, done);
    this.setLength();
    this.draw();
    EnterFrameDispatcher.instance.on(this);
  }

  /** The pose stays. */
  stop(): void {
    EnterFrameDispatcher.instance.off(this);
    this.holder.culled = false;
    this.draw();
  }

  onEnterFrame(elapsed: number): void {
    const done = this.clock.tick(elapsed);
    if (!this.clock.isPlaying) this.stop();
    else if (this.isShown) {
      this.holder.culled = this.isFarAway;
      if (!this.holder.culled) this.draw();
    }
    done?.();
  }

  override onAddToStage(): void {
    this.holder.culled = false;
    if (this.clock.isPlaying) EnterFrameDispatcher.instance.on(this);
    this.draw();
  }

  override onRemoveFromStage(): void {
    EnterFrameDispatcher.instance.off(this);
  }

  override destroy(withChildren = true): void {
    EnterFrameDispatcher.instance.off(this);
    this.clock.stop();
    super.destroy(withChildren);
    this.use?.release();
    this.use = null;
    this.view = null;
  }

  private setUp({ prop, anims, activeSkin, skeletonPath, texturePath }: AvatarFile['data']): void {
    Object.assign(this.holder, prop);
    this.skin ??= activeSkin ?? null;
    this.actions = new Map(anims.map(({ animName, realAnimName }) => [animName, realAnimName]));
    this.take({ skeleton: skeletonPath, atlas: texturePath });
  }

  private take(paths: SkeletonPaths): void {
    const show = (use: SkeletonUse | null) => {
      if (!use) return;
      if (this.destroyed) {
        use.release();
        return;
      }
      this.use = use;
      this.view = new SkeletonView(use.data, (region) => use.regions.get(region), this.skin ?? undefined);
      this.holder.addChild(this.view);
      this.setLength();
      this.draw();
    };
    const now = skeletonNow(paths);
    if (now) show(now);
    else loadSkeleton(paths, show);
  }

  // Out of sight only the time goes on.

  private get isShown(): boolean {
    let node: Sprite | null = this;
    while (node?.visible && !node.culled && !node.isAsleep) node = node.parent;
    return node === null;
  }

  /** So far off the screen that nothing of it can be seen before the next frame, however fast the map is pushed. */
  private get isFarAway(): boolean {
    if (!this.view || this.action === null) return false;
    const { x, y } = this.holder.localToGlobal(origin.set(0, 0));
    const edge = this.holder.localToGlobal(origin.set(this.view.reachOf(this.ownAction!), 0));
    const margin = Math.hypot(edge.x - x, edge.y - y) + stage.width * MARGIN;
    return x < -margin || y < -margin || x > stage.width + margin || y > stage.height + margin;
  }

  private get ownAction(): string | null {
    return this.action === null ? null : (this.actions.get(this.action) ?? this.action);
  }

  private setLength(): void {
    const length = this.ownAction === null ? undefined : this.view?.durationOf(this.ownAction);
    if (length) this.clock.total = length;
  }

  private draw(): void {
    if (!this.view || this.action === null || !this.stage) return;
    this.view.visible = this.view.durationOf(this.ownAction!) !== undefined;
    if (this.view.visible) this.view.show(this.ownAction, this.clock.time);
  }
}
