/*
 * Signs a player in once a day and gives out the boxes that his signed days open. The handlers and
 * the snapshot share one `sign` value per player: the rules work out a new one from the old, the
 * tables and a time, and the handlers store it before they give anything.
 */
import {
  boxRun,
  current,
  firstSign,
  isSigned,
  type SignInRows,
  signed,
} from '../../../../src/game/progression/loginReward/rules';
import { readAmounts } from '../../amounts';
import { area } from '../../area';
import { Code, need } from '../../refusal';
import { rewardFor } from '../../rewards';
import { statePart } from '../../state';
import type { Tables } from '../../tables';

const state = statePart('signIn', () => ({ sign: firstSign }));

const rowsOf = (tables: Tables): SignInRows => ({
  days: tables.rows('DailySignIn'),
  boxes: tables.rows('DailySignInReward'),
});

/** A reward for each day on which the player comes. */
export const signInArea = area({
  handlers: {
    C_DAILY_SIGN_IN: (player, _, { now, soon, tables }) => {
      const mine = state(player);
      // Round midnight the client's day may have begun already.
      const time = isSigned(mine.sign, now) ? soon : now;
      // This refuses only when the days of both `now` and `soon` are signed, since `time` moves on
      // to `soon` once today is.
      need(!isSigned(mine.sign, time), Code.taken);
      mine.sign = signed(mine.sign, rowsOf(tables), time);
      // The row is chosen by the sign just stored, so signing must come before this loop.
      for (const { isFirst, day, rewardItems, replaceRewards } of tables.rows('DailySignIn')) {
        if (isFirst === mine.sign.isFirst && day === mine.sign.day)
          player.bag.give(rewardFor(player, rewardItems, replaceRewards));
      }
      return { status: true };
    },
    C_DAILY_SIGN_REWARD: (player, { indexId }, { tables }) => {
      const mine = state(player);
      const box = tables.row('DailySignInReward', indexId);
      // An unknown `indexId` fails here too, as does a box of another run.
      need(box && box.isFirst === boxRun(mine.sign));
      need(mine.sign.progress >= box.day, Code.early);
      need(!mine.sign.opened.includes(indexId), Code.taken);
      // The sign is replaced and not changed in place, because a new player's state refers to the
      // shared `firstSign`.
      mine.sign = { ...mine.sign, opened: [...mine.sign.opened, indexId] };
      const rewards = rewardFor(player, box.rewardItems, box.replaceRewards);
      player.bag.give(rewards);
      return { indexId, rewardItems: readAmounts(rewards) };
    },
  },

  snapshot(player, { now, tables }) {
    const { opened, ...sign } = current(state(player).sign, rowsOf(tables), now);
    return { dailySignInInfo: { ...sign, progressStatus: JSON.stringify(opened) } };
  },
});
