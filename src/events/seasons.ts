import type { Feature } from '../session/feature';
import { christmasPlan, spendingPlan } from './christmas/plan';
import { dragonBoatPlan } from './dragonBoat/plan';
import { flowerGodPlan } from './flowerGod/plan';
import { lateEvents } from './kit/eventFeature';
import { pointPlans } from './points/plan';
import { surpriseFindPlan } from './surpriseFind/plan';
import { voteButton } from './vote/button';
import { votePlan } from './vote/plan';

/** The events that come and go. Nobody needs their code before the garden stands. */
export const seasons: readonly Feature[] = [
  lateEvents([christmasPlan, spendingPlan], async () => (await import('./christmas/feature')).christmas),
  lateEvents(pointPlans, async () => (await import('./points/feature')).pointEvents),
  lateEvents([votePlan], async () => (await import('./vote/feature')).weekendVote, voteButton),
  lateEvents([flowerGodPlan], async () => (await import('./flowerGod/feature')).flowerGod),
  lateEvents([dragonBoatPlan], async () => (await import('./dragonBoat/feature')).dragonBoat),
  lateEvents([surpriseFindPlan], async () => (await import('./surpriseFind/feature')).surpriseFind),
];
