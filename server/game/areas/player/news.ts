import { GIFT_CODES } from '../../../../content/tables/news';
import { readAmounts } from '../../amounts';
import { area } from '../../area';
import { diaryDays, noteWork } from '../../diary';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

/** The rows of `GiftCode` by the words that stand for them. */
const CODES = new Map(GIFT_CODES.map(({ word }, i) => [word, i + 1]));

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

  onWork: noteWork,
});
