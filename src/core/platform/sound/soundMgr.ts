import { sound } from '../../../engine/display/sound';
import { Paths } from '../../framework/assets/paths';
import { whenQuiet } from '../../framework/assets/whenQuiet';
import { LogUtil } from '../../framework/log/logUtil';
import { SingletonUtil } from '../../framework/pools/singleton';
import { GlobalConfig } from '../globalConfig';
import { COMMON_EFFECTS, type EffectName, OTHER_EFFECTS } from './effectNames';

const effectPath = (name: string): string => Paths.getSoundPath(name, GlobalConfig.soundType);

/** Plays the game's music and effects by name. Effects are off until the main screen applies the player's switches. */
export class SoundMgr {
  static get me(): SoundMgr {
    return SingletonUtil.getSingleton(SoundMgr);
  }

  isMusicOn = false;
  /** What plays, or played last. */
  music = '';
  private isEffectOn = false;

  /** Plays on without end, in place of any other music, as soon as what is shown has its pictures. */
  playMusic(name: string): void {
    LogUtil.me.log('播放背景音乐', this);
    this.isMusicOn = true;
    this.music = name;
    whenQuiet(() => {
      if (this.isMusicOn && this.music === name) sound.playMusic(Paths.getMusicPath(name));
    });
  }

  stopMusic(): void {
    LogUtil.me.log('停止播放背景音乐', this);
    this.isMusicOn = false;
    sound.stopMusic();
  }

  openEffect(): void {
    if (this.isEffectOn) return;
    this.isEffectOn = true;
    // None is late when it is first played.
    whenQuiet(() => {
      this.prepare(COMMON_EFFECTS);
      whenQuiet(() => this.prepare(OTHER_EFFECTS));
    });
  }

  private prepare(names: readonly EffectName[]): void {
    for (const name of names) sound.prepare(effectPath(name));
  }

  /** What plays already goes on to its end. */
  stopEffect(): void {
    this.isEffectOn = false;
  }

  playEffect(name: string): void {
    if (this.isEffectOn) sound.playEffect(effectPath(name));
  }
}
