import { opensItsScreens } from '../../../../test/openScreens';
import { record } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { GuildOrderInfo } from '../guildRecords';
import { economyScreens } from './screens';

const flower = () => Mgr.data.Main.Bag.GetFlowers()[0];

const cell = () => Mgr.cfg.row('GuildAcquiringCell', 1);
/** The first cell asks for a flower. */
const wish = () => {
  Mgr.data.Guild.setCell({ cellId: 1, itemId: flower().Id, num: 5, shelfCount: 20 });
  return Mgr.data.Guild.GetCellData(1);
};

opensItsScreens(economyScreens, {
  [ModuleId.GuildOrderAlertModule]: () =>
    Object.assign(new GuildOrderInfo(), { Id: 1, FlowerId: flower().Id, Count: 5, isHot: true }),
  [ModuleId.GuildOrderResultModule]: () => ({ guildOrderLastProgress: 3550, rewardItems: new Map([[20050001, 5]]) }),
  [ModuleId.GuildPlantingUpModule]: () => {
    Mgr.data.Guild.parsePlantCellData(record('GUILD_PLANT', { indexId: 1, level: 1 }));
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
  [ModuleId.GuildBuyShowModule]: () => [cell(), Mgr.cfg.row('Flower', flower().Id)],
});
