import { opensItsScreens } from '../../../test/openScreens';
import { ItemInfo } from '../../core/config/itemInfo';
import { messages } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const TULIP = 40011003;
const flowers = () => [ItemInfo.create(TULIP, 3)];
const magicFlower = () => Mgr.cfg.rows('GildingVariationFlower')[0];
const message = (name: keyof typeof messages, values: object) => new (messages[name] as any)(values);

opensItsScreens(later.screens!, {
  [M.MagicUnlockModule]: () => ({ activityId: 1 }),
  [M.MagicReward1Module]: () => message('S_GILDING_VARIATION_OPEN', { info: { itemId: magicFlower().id, gold: 5 } }),
  [M.MagicReward2Module]: flowers,
  [M.MagicFlowerInfoModule]: () => [1, magicFlower().id],
  [M.MagicBookInfoModule]: () => [magicFlower(), [magicFlower()]],
  [M.MagicRewardAlertModule]: () => [[ItemInfo.create(magicFlower().id, 1)], 1, 5],
});
