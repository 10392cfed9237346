import type { ParticleSettings } from '../src/core/avatar/particleEmitter';
import { at, oval, shape } from './art/svg';

/** The particle effects by name. */
export const PARTICLES: Record<string, ParticleSettings> = {
  /** Trails behind a seed on the finger. */
  draggingPlantParticle: {
    textureName: 'resource/particles/level_up_03.png',
    rate: 30,
    life: [400, 900],
    reach: 26,
    speed: [10, 60],
    gravity: 60,
    scale: [0.7, 0.1],
    alpha: [1, 0],
  },
};

/** A small soft star. */
export const star = () =>
  at(24, 24, [
    oval(0, 0, 22, 22, '#FFF3B0', 0.35),
    shape('M0 -20C2 -6 6 -2 20 0C6 2 2 6 0 20C-2 6 -6 2 -20 0C-6 -2 -2 -6 0 -20Z', '#FFD75E'),
    oval(0, 0, 4, 4, '#FFFFFF'),
  ]);
