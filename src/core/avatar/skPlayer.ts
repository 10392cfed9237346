import { SkLoadCache } from '../framework/assets/skLoadCache';
import { AnimAvatarWrapper } from './animAvatarWrapper';
import { PooledPlayer } from './pooledPlayer';

/** Shows a skeleton that comes as one file with one page of pictures, such as a head frame that moves. */
export class SKPlayer extends PooledPlayer {
  protected override readonly tellsFirstRound = true;

  load(name: string, type = 'effect'): void {
    const { skeJsonUrl, texAtlasUrl } = SkLoadCache.me.getData(type, name);
    const avatar = new AnimAvatarWrapper();
    avatar.loadPlain({ skeleton: skeJsonUrl, page: texAtlasUrl });
    this.show(avatar);
  }
}
