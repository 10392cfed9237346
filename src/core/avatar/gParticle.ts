/*
 * Loads an effect's settings, then its picture, and throws particles through an emitter once both
 * are there and play was asked for. Play and the arrival of the picture both lead to the same
 * start, so their order doesn't matter. A run number ties each answer to its load. Stopping keeps
 * everything for the next play, while a reset lets go of it all.
 */
import { loader } from '../../engine/display/loader';
import { Pool } from '../../engine/display/pool';
import { Sprite } from '../../engine/display/sprite';
import { type PictureFile, pictureSource } from '../../engine/display/texture';
import { Paths } from '../framework/assets/paths';
import { ParticleEmitter, type ParticleSettings } from './particleEmitter';

/** One particle effect, from its settings file. */
export class GParticle extends Sprite {
  private settings: ParticleSettings | null = null;
  private picture: PictureFile | null = null;
  private emitter: ParticleEmitter | null = null;
  private isPlaying = false;
  /** Goes up with every load: what comes for an older one is dropped. */
  private run = 0;

  static create(): GParticle {
    return Pool.take('GParticle', GParticle);
  }

  /** The particles may have another picture than the settings say. */
  load(name: string, textureName?: string): void {
    const run = ++this.run;
    this.dropPicture();
    const url = Paths.getParticlePath(name, 'part');
    const found = (settings: ParticleSettings | null) => {
      // Missing settings end the load here: no picture is asked for and nothing plays.
      if (run !== this.run || !settings) return;
      this.settings = settings;
      // A name given by the caller is turned into a path, while the one from the settings is used
      // as it stands.
      const path = textureName ? Paths.getParticlePath(textureName, 'png') : settings.textureName;
      const isWanted = () => run === this.run && !this.destroyed;
      const take = (file: PictureFile | null) => {
        if (!isWanted()) {
          // Nobody else would let go of a picture that comes too late.
          file?.dispose();
          return;
        }
        // A picture that couldn't be had is null, and `start` then does nothing.
        this.picture = file;
        this.start();
      };
      pictureSource().load(path, take, isWanted);
    };
    const known = loader.get(url);
    // Known settings are taken within this call, without waiting for the loader.
    if (known) found(known);
    else loader.load(url, 'json', found);
  }

  /** Begins as soon as everything is there. */
  play(): void {
    this.isPlaying = true;
    this.start();
  }

  stop(): void {
    this.isPlaying = false;
    this.emitter?.stop();
    this.emitter?.removeSelf();
  }

  private start(): void {
    if (!this.isPlaying || !this.picture || !this.settings) return;
    this.emitter ??= new ParticleEmitter(this.settings, this.picture.texture);
    this.addChild(this.emitter);
    this.emitter.start();
  }

  reset(): this {
    // Makes answers still on their way out of date, so they can't fill an effect that lies in the
    // pool or is destroyed.
    this.run++;
    this.isPlaying = false;
    this.settings = null;
    // The emitter was built on the picture's texture, so it goes before the picture.
    this.dropEmitter();
    this.dropPicture();
    return this;
  }

  dispose(): void {
    this.reset();
  }

  recover(): void {
    Pool.give('GParticle', this.reset().removeSelf());
  }

  override destroy(withChildren = true): void {
    this.reset();
    super.destroy(withChildren);
  }

  private dropEmitter(): void {
    this.emitter?.destroy();
    this.emitter = null;
  }

  private dropPicture(): void {
    this.picture?.dispose();
    this.picture = null;
  }
}
