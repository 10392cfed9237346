import { Busy } from '../../core/session/requests/busy';
import { debug } from './debug';
import { fit } from './fit';
import { flowers } from './flowers';
import { heads } from './heads';
import { itemIcons } from './itemIcons';
import { numbers } from './numbers';
import { prices } from './prices';
import { texts } from './texts';

/** All by which screens fill their widgets in the same way, under one name. */
export const CommonUtil = {
  ...Busy,
  ...itemIcons,
  ...heads,
  ...flowers,
  ...prices,
  ...texts,
  ...fit,
  ...numbers,
  ...debug,
};
