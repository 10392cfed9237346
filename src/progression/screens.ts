import type { Screen } from '../ui/screen/screen';
import { levelUpScreen } from './levelUp/levelUpScreen';

export const progressionScreens: readonly Screen[] = [levelUpScreen];
