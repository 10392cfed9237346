import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId as M } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

const [EVENING, STARS] = [1740001, 1760001];
const pool = () => Mgr.cfg.row('Lottery', EVENING);
const drawn = (count: number) =>
  Mgr.cfg
    .rowsBy('LotteryItem', 'activityId', EVENING)
    .slice(0, count)
    .map(({ id, replaceItems }) => ({ lotteryId: id, isReplace: Math.min(1, replaceItems.length) }));

opensItsScreens(
  later.screens!,
  {
    [M.Card2Module]: () => {
      Mgr.data.Main.CardDraws.addCall(STARS + 1, 2 ** 42);
      return Mgr.cfg.row('Lottery', STARS + 1);
    },
    [M.CardShowAlertModule]: () => drawn(10),
    [M.CardAlertModule]: () => drawn(12),
    [M.CardStoryModule]: () => [1, pool()],
    [M.CardInfoModule]: () => [EVENING, 1],
    [M.CardRecordModule]: () => EVENING,
    [M.CardShopModule]: () => [pool(), true],
    [M.CardOnlyModule]: pool,
    [M.CardGiftModule]: () => -20030004,
  },
  { scenario: 'all' },
);
