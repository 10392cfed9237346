import { opensItsScreens } from '../../../test/openScreens';
import { FixedItemId } from '../../core/config/ids';
import { ItemInfo } from '../../core/config/itemInfo';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { later } from './screens';

const none = () => {};
const TULIP = 40011003;
const flowers = () => [ItemInfo.create(TULIP, 3)];

opensItsScreens(later.screens!, {
  [M.AlertModule]: () => ({ content: '?', okFunc: none }),
  [M.CAlertModule]: () => ({ content: '!', type: 1 }),
  [M.RewardAlertModule]: () => [flowers(), none],
  [M.FlowerRewardModule]: () => [flowers()],
  [M.ItemAlertModule]: () => [2, ...flowers()],
  [M.ItemSourceModule]: () => [FixedItemId.Water, 'asked'],
  [M.ShowFlowerModule]: () => Mgr.cfg.rows('FlowerShow').map(({ flowerId }) => flowerId),
  [M.HelpModule]: () => M.OrderModule,
  [M.InputNumModule]: () => ['', 1, none],
  [M.PayTypeSelectModule]: () => [none],
});
