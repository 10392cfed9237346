import { timers } from '../../../engine/display/timers';
import { Loggers } from '../log/loggers';
import { AssetManager } from './assetManager';
import { loadFile } from './loadFile';
import { Paths } from './paths';

const TRIES = 3;
const PAUSE = 1000;

export const BootTaskUtils = {
  /**
   * Loads the game-data file and has it read. A file that doesn't come or can't be read is loaded anew a few times; the
   * last failure goes to the caller, who tells the player.
   */
  async parseConfigData<T>(
    read: (file: Uint8Array) => T | Promise<T>,
    url: string = Paths.getConfigPath(),
  ): Promise<T> {
    for (let tries = 1; ; tries++) {
      try {
        return await read(await loadFile(url, 'binary'));
      } catch (error) {
        Loggers.error(`load compressed file fail!${url}`, error);
        if (tries === TRIES) throw error;
      } finally {
        // Nobody needs the packed file again, least of all a broken one.
        AssetManager.instance.clearAsset(url);
      }
      await new Promise<void>((resume) => timers.once(PAUSE, resume));
    }
  },
};
