import { timers } from '../../../engine/display/timers';
import { AssetManager } from './assetManager';

const LOOK = 150;
/** Between two files of one chain nothing is on its way for a moment. */
const CALM_LOOKS = 3;

/** Calls back when nobody waits for a picture or any other file: a slow line brings first what the player looks at. */
export function whenQuiet(done: () => void): void {
  let calm = 0;
  const look = () => {
    calm = AssetManager.instance.isLoading ? 0 : calm + 1;
    if (calm < CALM_LOOKS) return;
    timers.clear(look);
    done();
  };
  timers.loop(LOOK, look);
}
