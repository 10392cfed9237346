import { opensItsScreens } from '../../../../test/openScreens';
import { record } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { economyScreens } from './screens';

const flower = () => Mgr.data.Main.Bag.getFlowers()[0];

const cell = () => Mgr.cfg.row('GuildAcquiringCell', 1);
/** The first cell asks for a flower. */
const wish = () => {
  Mgr.data.Guild.buying.setCell({ cellId: 1, itemId: flower().id, num: 5, shelfCount: 20 });
  return Mgr.data.Guild.buying.getCellData(1);
};

opensItsScreens(economyScreens, {
  [ModuleId.GuildOrderAlertModule]: () => ({ orderId: 1, itemId: flower().id, num: 5, isHot: 1, status: 0 }),
  [ModuleId.GuildOrderResultModule]: () => ({ guildOrderLastProgress: 3550, rewardItems: new Map([[20050001, 5]]) }),
  [ModuleId.GuildPlantingUpModule]: () => {
    Mgr.data.Guild.pots.parsePlantCellData(record('GUILD_PLANT', { indexId: 1, level: 1 }));
    return 1;
  },
  [ModuleId.GuildShareSettingModule]: () => 1,
  [ModuleId.GuildShareInfoModule]: () => [1, flower()],
  [ModuleId.GuildExchangeModule]: () => 1,
  [ModuleId.GuildBuyCommitModule]: wish,
  [ModuleId.GuildBuyDownModule]() {
    wish();
    return cell();
  },
  [ModuleId.GuildBuyChooseModule]: cell,
  [ModuleId.GuildBuyShowModule]: () => [cell(), Mgr.cfg.row('Flower', flower().id)],
});
