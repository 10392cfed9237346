import { expect, it } from 'vitest';
import type { Player } from '../server/game/player';
import { FixedItemId, ItemKind } from '../src/core/config/ids';
import { Mgr } from '../src/core/session/locator/mgr';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { inGarden } from './inGarden';
import { saidWords } from './shown';

const KINDS: readonly number[] = [ItemKind.Item, ItemKind.PlantItem, ItemKind.Flower];

const { play, open, change } = inGarden({ level: 40, scenario: 'all', prepare: (player) => give(player, 20_000) });

function give({ bag, game }: Player, count: number): void {
  for (const { itemId, type } of game.tables.rows('Item')) if (KINDS.includes(type)) bag.add(itemId, count);
  bag.give({ [FixedItemId.Gold]: count, [FixedItemId.Exp]: count });
}

// The last harvest, purchase or trade may still be on its way when they open.
it.each<[screen: string, id: number, data?: unknown]>([
  ['the bag', M.BagModule],
  ['the materials', M.MaterialComposeModule],
  ['the seeds for the wish tree', M.VishTreeBagModule],
  ['the gifts for the wish tree', M.TreeSelectModule, 1],
  ['the stall', M.TradeModule],
  ['the flowers of which there are too many', M.TradeSellModule],
  ['the boxes of the guild', M.GuildShareSettingModule, 1],
  ['the price of a plot', M.FarmUnlockModule, { name: '', rewards: { entityID: FixedItemId.Gold, value: 1 } }],
  ["the player's own page", M.PersonalInfoModule],
  ['the candy', M.HalloweenMakeModule, [1, 1]],
])('tells what the player has now in %s', async (_screen, id, data) => {
  const told = () => [...saidWords()].filter(([path]) => path.startsWith(`${id}.`));
  await open(id, data);
  const before = told();
  change((player) => give(player, 7));
  await play.pass(1000);
  const now = told();
  Mgr.module.closeModule(id);
  await play.pass(700);
  await open(id, data);
  expect(now).not.toEqual(before);
  expect(now).toEqual(told());
});
