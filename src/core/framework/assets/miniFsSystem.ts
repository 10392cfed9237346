import { loader } from '../../../engine/display/loader';
import { type MiniFileApi, MiniFileCache } from './miniFileCache';

let files: MiniFileCache | null = null;

/** The file space of a mini-game host. It is on only where the host hands its files in. */
export const MiniFsSystem = {
  enableMiniFsSystem(api: MiniFileApi | null): void {
    files = api && new MiniFileCache(api);
    loader.sources.sound = api ? MiniFsSystem.read : undefined;
  },

  isEnable: (): boolean => files !== null,

  /** The bytes of a resource, from the host's files or downloaded into them. */
  read(url: string): Promise<Uint8Array> {
    return files!.read(url);
  },
};
