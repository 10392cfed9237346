import { screens as clear } from './clear/screen';
import { screens as cups } from './cups/screen';
import { screens as delivery } from './delivery/screen';
import { screens as find } from './find/screen';
import { screens as harbour } from './harbour/screen';
import { screens as pairs } from './pairs/screen';
import { screens as plots } from './plots/screen';
import { screens as sorting } from './sorting/screen';
import { screens as vases } from './vases/screen';

export const games = [...find, ...clear, ...pairs, ...sorting, ...vases, ...cups, ...plots, ...harbour, ...delivery];
