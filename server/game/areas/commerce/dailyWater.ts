import { ActAndFunType } from '../../../../src/core/config/ids';
import { grants } from '../../../../src/game/commerce/offers/grants';
import { area } from '../../area';
import { isReached } from '../../levels';
import { Code, need } from '../../refusal';
import { dailyPart } from '../../state';

/** When the player took water today. */
const well = dailyPart('dailyWater', () => ({ times: [] as number[] }));

/** The well in the garden gives water a few times a day, with a pause between. */
export const dailyWaterArea = area({
  handlers: {
    C_DAILY_WATER: (player) => ({ timeSlot: well(player).times }),
    C_DAILY_WATER_REWARD: (player, _, game) => {
      const row = game.tables.row('ValleyWish', 1);
      need(row && isReached(player, ActAndFunType.Daily_Water), Code.level);
      const { times } = well(player);
      need(times.length < row.num, Code.spent);
      need((times.at(-1) ?? 0) + row.cdTime * 1000 <= game.soon, Code.early);
      times.push(game.now);
      player.bag.give(grants.dailyWater.rewards(row));
      return { status: true };
    },
  },
});
