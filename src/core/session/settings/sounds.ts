import { SoundMgr } from '../../platform/sound/soundMgr';
import { Mgr } from '../locator/mgr';
import { LocalStorageName } from './names';

const GARDEN = 'bgm_pastorale_01';

/** Plays the garden's music, or another, unless the player has switched it off. */
export function playMusic(name = GARDEN): void {
  if (Mgr.local.getKey(LocalStorageName.BG_MUSIC)) SoundMgr.me.playMusic(name);
  else SoundMgr.me.stopMusic();
}

/** Effects are heard from now on, unless the player has switched them off. */
export function openEffects(): void {
  if (Mgr.local.getKey(LocalStorageName.EFFECT_MUSIC)) SoundMgr.me.openEffect();
  else SoundMgr.me.stopEffect();
}
