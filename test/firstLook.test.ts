import { beforeAll, expect, it } from 'vitest';
import { ActAndFunType } from '../src/core/config/ids';
import type { CfgItem } from '../src/core/config/tables/cells';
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
  const buy = (name: string, costItems: readonly CfgItem[], request: object) =>
    change((player) => {
      for (const { entityID, value } of costItems) player.bag.add(Number(entityID), Number(value));
      game.handlers.get(name)!(player, request, game);
    });
  buy('C_EXCHANGE', costItems, { activityId, indexId, num: 1 });
  const offer = Mgr.cfg.rows('Exchange').find(({ limit }) => limit > 1)!;
  for (let i = 0; i < offer.limit; i++) buy('C_COLLECTION_EXCHANGE', offer.costItems, { indexId: offer.indexId });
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
  'CollectModule',
] as const)('%s says on a slow line what it says after its answer', async (name) => {
  const said = () => [...saidWords()].filter(([path, words]) => words && path.startsWith(`${ModuleId[name]}.`));
  play.lag = 3000;
  await open(ModuleId[name]);
  const before = said();
  await play.pass(7000);
  play.lag = 0;
  expect(said()).toEqual(expect.arrayContaining(before));
});
