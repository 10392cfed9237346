/*
 * Offers an empty, read-only list, so it adds no screens.
 */
import type { Screen } from '../../../ui/screen/screen';

export const screens: readonly Screen[] = [];
