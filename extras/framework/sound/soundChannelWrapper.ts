/*
 * Ties a playing channel to the asset it comes from, so that both are let go together. The volume
 * wanted by the manager and the share left by a fade are kept apart, and their product is written
 * to the channel whenever one of them changes or a channel is set. The asset has to be there
 * before play is called. Disposal takes effect once, whether it comes from outside, from the end
 * of a fade or from the channel's completion.
 */
import type { AssetWrapper } from '../../../src/core/framework/assets/assetBundle';
import { TweenUtil } from '../../../src/core/framework/tween/tweenUtil';
import type { SoundChannel } from '../../../src/engine/display/sound';

/** One sound with its hold on the file. It ends itself when it has been heard. */
export class SoundChannelWrapper {
  asset: AssetWrapper | null = null;
  channel: SoundChannel | null = null;
  private level = 1;
  private fade = 1;
  private disposed = false;

  constructor(private readonly make: (url: string, loops: number, start: number) => SoundChannel) {}

  /** What the manager wants. */
  get volume(): number {
    return this.level;
  }

  set volume(value: number) {
    this.level = value;
    this.applyVolume();
  }

  /** What a fade leaves of it. */
  get tmpVolume(): number {
    return this.fade;
  }

  set tmpVolume(value: number) {
    this.fade = value;
    this.applyVolume();
  }

  /** From a second on, so many times; 0 is without end. */
  play(startTime = 0, loops = 0, stopOld = true): void {
    // Without an asset nothing is played, which also holds after dispose.
    if (this.asset) this.setSoundChannel(this.make(this.asset.url, loops, startTime), stopOld);
  }

  setSoundChannel(channel: SoundChannel, stopOld = true): void {
    if (stopOld) this.channel?.stop();
    this.channel = channel;
    this.applyVolume();
    channel.onComplete = () => {
      // A channel that has been replaced may still complete; only the current one may end the
      // wrapper.
      if (this.channel === channel) this.dispose();
    };
  }

  fadeVolume(from: number, to: number, duration: number, disposeAtEnd = false): void {
    // Drops a fade that is still running, along with its disposal at the end, so that two tweens
    // don't both write tmpVolume.
    TweenUtil.clearTarget(this);
    this.tmpVolume = from;
    const tween = TweenUtil.get(this).to({ tmpVolume: to }, duration);
    if (disposeAtEnd) tween.call(this.dispose, this);
  }

  hasDisposed(): boolean {
    return this.disposed;
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    TweenUtil.clearTarget(this);
    this.channel?.stop();
    this.channel = null;
    this.asset?.dispose();
    this.asset = null;
  }

  private applyVolume(): void {
    // With a level of 0.5 and a fade of 0.2 the channel gets 0.1.
    if (this.channel) this.channel.volume = this.level * this.fade;
  }
}
