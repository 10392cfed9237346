import { ModuleId } from '../../../core/ui/screen/moduleId';

/** The games of the park, as the messages number them. */
export const GameId = {
  NULL: 0,
  FIND: 101,
  DELETE: 102,
  CARD: 103,
  COMPOSE: 104,
  FLOWER: 105,
  COMPOSE_LEVEL: 106,
  THREE: 107,
  FARM: 108,
  SHIP: 109,
  SEND: 110,
} as const;

/** The screen on which each is played. */
export const gameScreens: Readonly<Record<number, number | undefined>> = {
  [GameId.FIND]: ModuleId.HappyGameFindModule,
  [GameId.DELETE]: ModuleId.HappyGameDeleteModule,
  [GameId.CARD]: ModuleId.HappyGameCardModule,
  [GameId.COMPOSE]: ModuleId.HappyGameComposeModule,
  [GameId.FLOWER]: ModuleId.HappyGameFlowerModule,
  [GameId.COMPOSE_LEVEL]: ModuleId.HappyGameComposeLevelModule,
  [GameId.THREE]: ModuleId.HappyGameThreeModule,
  [GameId.FARM]: ModuleId.HappyGameFarmModule,
  [GameId.SHIP]: ModuleId.HappyGameShipModule,
  [GameId.SEND]: ModuleId.HappyGameSendModule,
};
