/*
 * Plays one current music and overlapping effects, each through a wrapper that owns its channel
 * and asset. Both kinds pass through whenLoaded, so they may begin at once or much later, and the
 * callbacks therefore check again whether the sound is still wanted. Volumes are clamped to 0 to 1
 * and handed on to the wrappers. Focus and blur of the stage switch isActive, which decides
 * whether new effects are taken and, with autoStopMusic, whether music is heard.
 */
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { SoundChannel } from '../../../src/engine/display/sound';
import { stage } from '../../../src/engine/display/stage';
import { MathUtil } from '../math/mathUtil';
import { SoundChannelWrapper } from './soundChannelWrapper';

/** What a new sound is faded in from. */
const QUIET = 0.2;

/** One music at a time, which fades into the next, and any number of effects. They fall silent with the window. */
export class SoundManager {
  static get instance(): SoundManager {
    return SingletonUtil.getSingleton(SoundManager);
  }

  /** Without it, sounds go on while the player is elsewhere; only new effects wait for him. */
  autoStopMusic = true;
  private readonly effects = new Map<string, SoundChannelWrapper[]>();
  private music: SoundChannelWrapper | null = null;
  /** The music that was asked for last. */
  private musicUrl: string | null = null;
  private _musicVolume = 1;
  private _soundVolume = 1;
  private isActive = true;

  constructor() {
    stage.on('focus', this.onFocus, this);
    stage.on('blur', this.onBlur, this);
  }

  get musicVolume(): number {
    return this._musicVolume;
  }

  set musicVolume(volume: number) {
    this._musicVolume = MathUtil.clamp(volume, 0, 1);
    this.updateMusicVolume();
  }

  get soundVolume(): number {
    return this._soundVolume;
  }

  set soundVolume(volume: number) {
    this._soundVolume = MathUtil.clamp(volume, 0, 1);
    this.updateSoundVolume();
  }

  playMusic(url: string, startTime = 0, loops = 0, fadeTime = 0): void {
    // Music that has played to its end disposes itself but stays in the field, so it is treated as
    // none.
    const playing = this.music?.hasDisposed() ? null : this.music;
    // The same music starts over on its own wrapper, which already holds the asset; nothing is
    // loaded.
    if (playing?.asset?.url === url) {
      if (fadeTime > 0) playing.fadeVolume(0, 1, fadeTime);
      playing.play(startTime, loops);
      this.updateMusicVolume();
      return;
    }
    // The old music starts to go now, not when the new file arrives, so a slow load can leave a
    // silence between them.
    this.letGoOfMusic(fadeTime);
    this.musicUrl = url;
    whenLoaded(url, () => {
      // If b is asked for while a is loading, musicUrl is b when a arrives, and a is dropped here.
      if (this.musicUrl !== url) return;
      // The same music may have been asked for twice on its way.
      this.letGoOfMusic(0);
      this.music = new SoundChannelWrapper((...facts) => new SoundChannel(...facts, 'music'));
      start(this.music, url, startTime, loops, fadeTime);
      this.updateMusicVolume();
    });
  }

  /** Nothing while the player is elsewhere. Whoever ends the sound before it has come never hears it. */
  playSound(url: string, startTime = 0, loops = 1, fadeTime = 0): SoundChannelWrapper | null {
    if (!this.isActive) return null;
    const effect = new SoundChannelWrapper((...facts) => new SoundChannel(...facts, 'effect'));
    const play = () => {
      // The window may have lost the focus during the load. The check after this also catches an
      // effect that the caller ended meanwhile.
      if (!this.isActive) effect.dispose();
      if (effect.hasDisposed()) return;
      const others = this.effects.get(url) ?? [];
      // Ended effects of this url are dropped whenever it is played again, so the list doesn't
      // keep growing.
      this.effects.set(url, [...others.filter((other) => !other.hasDisposed()), effect]);
      start(effect, url, startTime, loops, fadeTime);
      effect.volume = this.soundVolume;
    };
    // If the load fails, the effect is disposed, and whoever holds it can tell by hasDisposed.
    whenLoaded(url, play, () => effect.dispose());
    return effect;
  }

  stopSound(url: string): void {
    for (const effect of this.effects.get(url) ?? []) effect.dispose();
    this.effects.delete(url);
  }

  stopAllSound(): void {
    // The keys are copied first, because stopSound deletes from the map.
    for (const url of [...this.effects.keys()]) this.stopSound(url);
  }

  stopAllMusic(): void {
    // Also turns away music still on its way, as its callback no longer finds its own url here.
    this.musicUrl = null;
    this.letGoOfMusic(0);
  }

  stopAll(): void {
    this.stopAllSound();
    this.stopAllMusic();
  }

  /** Goes on unheard. */
  tryStopMusic(): void {
    if (this.music) this.music.volume = 0;
  }

  tryRestoreMusic(): void {
    this.updateMusicVolume();
  }

  updateMusicVolume(): void {
    // Music that arrives while the player is elsewhere starts at 0 under autoStopMusic and gets
    // its volume when the focus returns.
    if (this.music) this.music.volume = this.isActive || !this.autoStopMusic ? this._musicVolume : 0;
  }

  updateSoundVolume(): void {
    for (const effect of [...this.effects.values()].flat()) effect.volume = this._soundVolume;
  }

  private letGoOfMusic(fadeTime: number): void {
    const { music } = this;
    // From here on a fading music is on its own: changes of volume no longer reach it, and it
    // disposes itself at the end of the fade.
    this.music = null;
    if (fadeTime > 0) music?.fadeVolume(1, 0, fadeTime, true);
    else music?.dispose();
  }

  private onFocus(): void {
    this.isActive = true;
    if (this.autoStopMusic) this.tryRestoreMusic();
  }

  private onBlur(): void {
    this.isActive = false;
    if (!this.autoStopMusic) return;
    this.tryStopMusic();
    this.stopAllSound();
  }
}

function whenLoaded(url: string, use: () => void, onError?: () => void): void {
  const assets = AssetManager.instance;
  // For a file that is already there, use runs before whenLoaded returns, so callers must have
  // everything ready that it needs.
  if (assets.isAssetLoaded(url)) use();
  else assets.loadAsset(url, use, null, 'sound', null, onError);
}

function start(sound: SoundChannelWrapper, url: string, startTime: number, loops: number, fadeTime: number): void {
  // The asset comes first, since play takes the url from it. The fade is set before playing, so
  // that the channel begins at QUIET and isn't loud for a moment.
  sound.asset = AssetManager.instance.getAssetWrapper(url);
  if (fadeTime > 0) sound.fadeVolume(QUIET, 1, fadeTime);
  sound.play(startTime, loops);
}
