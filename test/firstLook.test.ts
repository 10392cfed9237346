import { expect, it } from 'vitest';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { inGarden } from './inGarden';
import { saidWords } from './shown';

const { play, open } = inGarden({ level: 20, scenario: 'all' });

it.each(['DailyRechargeModule', 'TechnologModule', 'MagicFriendModule', 'FlowerActModule'] as const)(
  '%s says on a slow line what it says after its answer',
  async (name) => {
    const said = () => [...saidWords()].filter(([path, words]) => words && path.startsWith(`${ModuleId[name]}.`));
    play.lag = 3000;
    await open(ModuleId[name]);
    const before = said();
    await play.pass(5000);
    play.lag = 0;
    expect(said()).toEqual(expect.arrayContaining(before));
  },
);
