/*
 * Keeps a list of step keys for each player. The client sends a key, the handler moves it to the
 * end of the list, and the profile gives the list out, so its order says where to go on.
 */
import { ProfileType } from '../../../../src/core/config/ids';
import { area, profileRecord } from '../../area';
import type { Player } from '../../player';
import { need } from '../../refusal';
import { statePart } from '../../state';

const STEP_KEY = /^\d{1,9}_\d{1,9}$/;
const MOST_STEPS = 2000;

/** Finished steps, the last one last: there the player goes on. Whoever has played before there was a guide needs none. */
const guide = statePart('guide', (player) => ({
  steps: player.bag.level > 1 ? lastSteps(player) : [],
}));

function lastSteps({ game }: Player): string[] {
  const { tables } = game;
  const last = tables
    .rows('Guide')
    .filter(({ guideId }) => guideId === tables.number('LastGuide'))
    .at(-1);
  return last ? [`${last.guideId}_${last.step}`] : [];
}

export const guideArea = area({
  handlers: {
    C_GUIDE: (player, { value }) => {
      const state = guide(player);
      const others = state.steps.filter((step) => step !== value);
      // The count leaves out the sent key, so a full list of 2000 still lets a step it holds be
      // repeated, but refuses a new one.
      need(STEP_KEY.test(value) && others.length < MOST_STEPS);
      state.steps = [...others, value];
      return { value };
    },
  },

  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_GUIDE, guide(player).steps)],
});
