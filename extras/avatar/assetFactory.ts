/*
 * Makes avatars out of description files, and lets the caller use them before the file has
 * arrived. A `...FromPath` method creates an empty avatar, returns it at once and leaves the
 * loader a `fill`, which later runs the matching `...FromCfgData` method on that same avatar. With
 * the data already in hand, the second method can be called alone and makes its own avatar.
 * Filling copies `prop` onto the inner container, then gives the avatar its helper, its mapped
 * paths and its actions.
 */
import { type AvatarFile, loadAvatarFile } from '../../src/core/avatar/animAvatarWrapper';
import type { AnimAvatarBase } from './avatarBase';
import { DragonBoneAvatar, MovieClipAvatar, SkBoneAvatar, SpineBoneAvatar } from './avatars';
import type { DragonBoneHelper } from './dragonBoneHelper';
import type { ClipAnimation, ClipAnimations } from './movieClipAnimatorClip';
import type { MovieClipHelper } from './movieClipHelper';
import type { SkBoneHelper } from './skBoneHelper';
import type { ActionTable } from './skeletonAnimator';
import type { SpineBoneHelper } from './spineBoneHelper';

/** Tells where a path of a file really leads. */
type PathMapper = (path: string) => string;

type Prop = AvatarFile['data']['prop'];
type SkData = Omit<AvatarFile['data'], 'texturePath'>;
interface MovieClipData {
  prop?: Prop;
  anims: Record<string, ClipAnimation & { atlasPath: string }>;
}
/**
 * `armatures` goes by armature name; `activeArmature` is the one taken when the caller names none.
 */
interface DragonBoneData {
  prop?: Prop;
  activeArmature: string;
  armatures: Record<string, { animName: string; armatureAnimName: string; duration: number }[]>;
  skeletonPath: string;
  texturePath: string;
}

const plain: PathMapper = (path) => path;
/**
 * Keyed by `animName`, so of two entries with the same name the later one wins.
 */
const tableOf = (anims: SkData['anims']): ActionTable => new Map(anims.map((entry) => [entry.animName, entry]));

/** Answers the avatar at once; it is filled when its file is there. */
function fromPath<Data, Avatar extends AnimAvatarBase>(
  avatar: Avatar,
  path: string,
  type: string,
  fileType: string,
  fill: (data: Data) => void,
): Avatar {
  // The state is read through a function, so the loader gets it as it is when it asks, not as it
  // was when loading began.
  loadAvatarFile<{ fileType: string; data: Data }>(path, type, fileType, () => avatar.hasDisposed, fill);
  return avatar;
}

/** Builds avatars from the files that describe them. */
export const AssetFactory = {
  buildSpineBoneAvatarFromPath(getHelper: () => SpineBoneHelper, path: string, skin?: string, map = plain) {
    const avatar = new SpineBoneAvatar();
    // A skin left undefined here falls back to the file's `activeSkin` in the method below. `map`
    // is applied to the description's own path and handed on for the paths inside it.
    const fill = (data: AvatarFile['data']) => this.buildSpineBoneAvatarFromCfgData(getHelper, data, avatar, skin, map);
    return fromPath(avatar, map(path), 'spn', 'spineBoneAvatarConfig', fill);
  },

  buildSpineBoneAvatarFromCfgData(
    getHelper: () => SpineBoneHelper,
    { prop, anims, activeSkin = '', skeletonPath, texturePath }: AvatarFile['data'],
    avatar = new SpineBoneAvatar(),
    skin = activeSkin,
    map = plain,
  ) {
    // These values land on the inner container, so a scale that the host sets on the outer one
    // isn't overwritten. Without `prop` nothing is copied.
    Object.assign(avatar.getAnimContainer(), prop);
    avatar.setup(getHelper(), map(skeletonPath), map(texturePath), tableOf(anims), skin);
    return avatar;
  },

  buildSkBoneAvatarFromPath(getHelper: () => SkBoneHelper, path: string, skin?: string, map = plain, prefix?: string) {
    const avatar = new SkBoneAvatar();
    const fill = (data: SkData) => this.buildSkAvatarFromCfgData(getHelper, data, avatar, skin, map, prefix);
    return fromPath(avatar, map(path), 'sk', 'engineSkAvatarConfig', fill);
  },

  buildSkAvatarFromCfgData(
    getHelper: () => SkBoneHelper,
    { prop, anims, activeSkin = '', skeletonPath }: SkData,
    avatar = new SkBoneAvatar(),
    skin = activeSkin,
    map = plain,
    prefix?: string,
  ) {
    Object.assign(avatar.getAnimContainer(), prop);
    avatar.setup(getHelper(), map(skeletonPath), tableOf(anims), skin, prefix);
    return avatar;
  },

  buildDragonBonesAvatarFromPath(
    getHelper: () => DragonBoneHelper,
    path: string,
    armature?: string,
    map = plain,
    prefix?: string,
  ) {
    const avatar = new DragonBoneAvatar();
    const fill = (data: DragonBoneData) =>
      this.buildDragonBonesAvatarFromCfgData(getHelper, data, avatar, armature, map, prefix);
    return fromPath(avatar, map(path), 'db', 'dragonBoneAvatarConfig', fill);
  },

  buildDragonBonesAvatarFromCfgData(
    getHelper: () => DragonBoneHelper,
    { prop, activeArmature, armatures, skeletonPath, texturePath }: DragonBoneData,
    avatar = new DragonBoneAvatar(),
    armature = activeArmature,
    map = plain,
    prefix?: string,
  ) {
    Object.assign(avatar.getAnimContainer(), prop);
    // The file's `armatureAnimName` becomes the `realAnimName` of the table: `go` with `slow`
    // gives `go` → `slow`. An unknown armature gives an empty table instead of an error.
    const actions = (armatures[armature] ?? []).map((entry) => ({ ...entry, realAnimName: entry.armatureAnimName }));
    avatar.setup(getHelper(), map(skeletonPath), map(texturePath), tableOf(actions), prefix);
    return avatar;
  },

  /** Only the named animations, or all; the sheets of those in `autoLoad` are loaded at once, without a list all. */
  buildMovieClipAvatarFromPath(
    getHelper: () => MovieClipHelper,
    path: string,
    names?: string[],
    map = plain,
    autoLoad?: string[],
  ) {
    const avatar = new MovieClipAvatar();
    const fill = (data: MovieClipData) =>
      this.buildMovieClipAvatarFromCfgData(getHelper, data, avatar, names, map, autoLoad);
    return fromPath(avatar, map(path), 'mc', 'movieClipAvatarConfig', fill);
  },

  buildMovieClipAvatarFromCfgData(
    getHelper: () => MovieClipHelper,
    { prop, anims }: MovieClipData,
    avatar = new MovieClipAvatar(),
    names = Object.keys(anims),
    map = plain,
    autoLoad?: string[],
  ) {
    Object.assign(avatar.getAnimContainer(), prop);
    avatar.setup(getHelper());
    // Names the file doesn't have are dropped here; the lookups of `atlasPath` below would throw
    // on them.
    const chosen = names.filter((name) => anims[name]);
    // Each sheet is added once, with all its chosen animations: `go` and `run` from one atlas and
    // `hit` from another make two calls of `addClip`.
    for (const atlas of new Set(chosen.map((name) => anims[name].atlasPath))) {
      const own: ClipAnimations = Object.fromEntries(
        chosen.filter((name) => anims[name].atlasPath === atlas).map((name) => [name, anims[name]]),
      );
      avatar.addClip(map(atlas), own);
    }
    avatar.setAnimAutoLoad(autoLoad);
    return avatar;
  },
};
