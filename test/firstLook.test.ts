import { beforeAll, expect, it } from 'vitest';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { growGarden } from './gallery/garden';
import { inGarden } from './inGarden';
import { saidWords } from './shown';

const { play, open, enter } = inGarden({ level: 20, scenario: 'all', hasTown: true });
beforeAll(async () => {
  growGarden(play.game, GlobalConfig.userId, 20);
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
] as const)('%s says on a slow line what it says after its answer', async (name) => {
  const said = () => [...saidWords()].filter(([path, words]) => words && path.startsWith(`${ModuleId[name]}.`));
  play.lag = 3000;
  await open(ModuleId[name]);
  const before = said();
  await play.pass(7000);
  play.lag = 0;
  expect(said()).toEqual(expect.arrayContaining(before));
});
