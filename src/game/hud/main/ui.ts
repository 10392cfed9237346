import type { main, mainIconItem, mainLeftIcon, mainRightIcon } from '../../../../interface/main';
import type { Bound } from '../../../engine/toolkit/bound';

export type UI_main = Bound<typeof main>;
export type UI_mainIconItem = Bound<typeof mainIconItem>;
export type UI_iconColumn = Bound<typeof mainLeftIcon> | Bound<typeof mainRightIcon>;
