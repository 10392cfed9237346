import { screensIn } from '../../../core/ui/screen/screen';

/** A screen of the package that all small games share. */
export const parkScreen = screensIn({ package: 'happygame', autoDispose: true });
