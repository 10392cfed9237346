import { ItemKind, TaskType } from '../../../../src/core/config/ids';
import { readAmounts } from '../../amounts';
import { area } from '../../area';
import { Code, need, whole } from '../../refusal';
import { countWork } from '../progression/tasks';

/** As many are made at once. */
const MOST = 99;

/** Things that are made out of others. */
export const composingArea = area({
  handlers: {
    C_ITEM_COMPOSE: (player, { itemId, composeId, num }, game) => {
      const recipe = game.tables.row('ItemCompose', itemId);
      need(recipe);
      need(recipe.composeIds.includes(composeId));
      const isFrame = game.tables.row('Item', itemId)?.type === ItemKind.HeadFrame;
      need(!isFrame || (num === 1 && player.bag.count(itemId) === 0), Code.taken);
      const costs = readAmounts([...recipe.costItems, { entityID: composeId, value: recipe.num }], whole(num, MOST));
      player.bag.pay(costs);
      player.bag.add(itemId, num);
      countWork(player, TaskType.composed, num);
      return { rewardItems: new Map([[itemId, num]]), costItems: costs };
    },
  },
});
