import { Paths } from '../framework/assets/paths';
import { AnimAvatarWrapper } from './animAvatarWrapper';
import { PooledPlayer } from './pooledPlayer';

/** Where the avatars lie: effects, characters, head frames and shown items, flowers. */
export type AvatarKind = 'effect' | 'model' | 'item' | 'flower';

/** An effect or a character. */
export class BaseAnimation extends PooledPlayer {
  load(name: string, kind: AvatarKind = 'effect', skin: string | null = null): void {
    const avatar = new AnimAvatarWrapper();
    avatar.loadAvatar(Paths.getSkelPath(kind, name), skin);
    this.show(avatar);
  }
}

/** An effect that plays once: it gives itself back at its end, after the handler. */
export class UIAnimation extends BaseAnimation {
  protected override onPlayComplete(): void {
    const { avatar } = this;
    super.onPlayComplete();
    // The handler may have given it back already, and somebody else may have it by now.
    if (this.avatar === avatar) this.recover();
  }
}
