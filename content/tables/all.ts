import { bookRows } from './book';
import { breedingRows } from './breeding';
import { flowerRows } from './flowers';
import { functionRows } from './functions';
import { gardenRows } from './garden';
import { guideRows } from './guide';
import { helpRows } from './help';
import { itemRows } from './items';
import { magicRows } from './magic';
import { nameRows } from './names';
import { newsRows } from './news';
import { playerRows } from './player';
import { profileRows } from './profile';
import type { Rows } from './rows';
import { settingRows } from './settings';
import { taskRows } from './tasks';
import { textRows } from './texts';

/** The sample game's tables. Several files may add rows to one table. */
export const sampleRows: readonly Rows[] = [
  itemRows,
  ...flowerRows,
  ...bookRows,
  ...gardenRows,
  ...breedingRows,
  ...magicRows,
  playerRows,
  ...profileRows,
  settingRows,
  ...functionRows,
  ...taskRows,
  ...guideRows,
  ...helpRows,
  nameRows,
  ...newsRows,
  textRows,
];
