import { clientText } from '../../../../core/framework/text/clientTexts';

/** Words of these screens stand in the code, as only test builds have them. The table of texts may put them better. */
export const words = (text: string): string => clientText(text) || text;
