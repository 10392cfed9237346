import { buildContent } from '../tools/content';
import { progress } from '../tools/progress';

/** Tests load what the game loads: it is also there for whoever starts them from an editor. */
export const setup = (): Promise<void> => buildContent(progress().report);
