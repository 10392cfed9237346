import { readAmounts } from '../amounts';
import { area } from '../area';
import { diaryDays } from '../diary';
import { Code, need } from '../refusal';
import { statePart } from '../state';

/** The words that players are told, and the rows of `GiftCode` for which they stand. Clients don't know them. */
const CODES = new Map([
  ['百花齐放', 1],
  ['GARDEN', 2],
  ['花开富贵', 3],
]);

const codes = statePart('codes', () => ({ used: [] as number[] }));

/** What the player did on the last days, and the gifts for codes that the notices tell. */
export const newsArea = area({
  handlers: {
    C_RECORD: (player) => ({ list: diaryDays(player) }),
    C_GIFT_CODE_V2: (player, { giftCode }, game) => {
      const row = game.tables.row('GiftCode', CODES.get(giftCode.trim().toUpperCase()) ?? 0);
      need(row, Code.code);
      need(player.bag.level >= row.level, Code.level);
      const { used } = codes(player);
      need(!used.includes(row.codeId), Code.taken);
      used.push(row.codeId);
      player.bag.give(row.rewardItems);
      return { rewardItems: readAmounts(row.rewardItems) };
    },
  },
});
