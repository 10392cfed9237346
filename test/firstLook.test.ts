import { beforeAll, expect, it } from 'vitest';
import { ActAndFunType } from '../src/core/config/ids';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { Mgr } from '../src/core/session/locator/mgr';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { growGarden } from './gallery/garden';
import { inGarden } from './inGarden';
import { saidWords } from './shown';

const { play, open, enter, change } = inGarden({ level: 20, scenario: 'all', hasTown: true });
beforeAll(async () => {
  const { game } = play;
  growGarden(game, GlobalConfig.userId, 20);
  const { activityId } = Mgr.way.firstActivity(ActAndFunType.SPRING)!;
  const [{ id: indexId, costItems }] = Mgr.cfg.getExchangeShopCfgByActivityId(activityId);
  change((player) => {
    for (const { entityID, value } of costItems) player.bag.add(Number(entityID), Number(value));
    game.handlers.get('C_EXCHANGE')!(player, { activityId, indexId, num: 1 }, game);
  });
  await enter();
});

it.each([
  'DailyRechargeModule',
  'TechnologModule',
  'MagicFriendModule',
  'FlowerActModule',
  'FlowerGodRankModule',
  'DragonBoatRankModule',
  'ChrisVisitModule',
  'OrderShopModule',
  'FlowerGodDailyModule',
  'HunddadAdurorModule',
  'GoalsModule',
  'GuildShareModule',
  'WeekendPkModule',
  'DailyRecordModule',
  'SpringShopModule',
] as const)('%s says on a slow line what it says after its answer', async (name) => {
  const said = () => [...saidWords()].filter(([path, words]) => words && path.startsWith(`${ModuleId[name]}.`));
  play.lag = 3000;
  await open(ModuleId[name]);
  const before = said();
  await play.pass(7000);
  play.lag = 0;
  expect(said()).toEqual(expect.arrayContaining(before));
});
