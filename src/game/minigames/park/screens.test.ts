import { opensItsScreens } from '../../../../test/openScreens';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { GameId } from './games';
import { PARK_TICKET } from './rules';
import { later } from './screens';

const game = (id: number) => Mgr.cfg.row('HappyParadiseV2', id)!;
const FIRST_LEVEL = 1;

/** Screens whose game has levels open with one of them. */
const levelGames = [
  ModuleId.HappyGameComposeLevelModule,
  ModuleId.HappyGameThreeModule,
  ModuleId.HappyGameFarmModule,
  ModuleId.HappyGameShipModule,
  ModuleId.HappyGameSendModule,
];

opensItsScreens(later.screens!, {
  ...Object.fromEntries(levelGames.map((id) => [id, () => FIRST_LEVEL])),
  [ModuleId.HappyGameLevelModule]: () => game(GameId.COMPOSE_LEVEL),
  [ModuleId.HappyGameRankModule]: () => [game(GameId.FIND), game(GameId.CARD)],
  [ModuleId.HappyGameResultModule]: () => [GameId.FIND, true, PARK_TICKET, 20, 0],
});
