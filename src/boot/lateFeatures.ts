import { trainPlan } from '../commerce/giftTrain/plan';
import { drawPlan, wheelPlan } from '../commerce/luck/plan';
import { christmasPlan, spendingPlan } from '../events/christmas/plan';
import { dragonBoatPlan } from '../events/dragonBoat/plan';
import { flowerGodPlan } from '../events/flowerGod/plan';
import { halloweenPlan, shootPlan } from '../events/halloween/plan';
import { lateEvents } from '../events/kit/eventFeature';
import { pointPlans } from '../events/points/plan';
import { surpriseFindPlan } from '../events/surpriseFind/plan';
import { voteButton } from '../events/vote/button';
import { votePlan } from '../events/vote/plan';
import { actGamePlan } from '../minigames/activity/plan';
import type { Feature } from '../session/feature';
import { farmFightDots } from '../social/farmFight/dots';

const late = (load: () => Promise<Feature>): Feature => ({ later: async () => ({ later: await load() }) });

/** Features whose code nobody needs before the garden stands: of events there is only what their plans say until then. */
export const lateFeatures: readonly Feature[] = [
  lateEvents([christmasPlan, spendingPlan], async () => (await import('../events/christmas/feature')).christmas),
  lateEvents(pointPlans, async () => (await import('../events/points/feature')).pointEvents),
  lateEvents([votePlan], async () => (await import('../events/vote/feature')).weekendVote, voteButton),
  lateEvents([flowerGodPlan], async () => (await import('../events/flowerGod/feature')).flowerGod),
  lateEvents([dragonBoatPlan], async () => (await import('../events/dragonBoat/feature')).dragonBoat),
  lateEvents([halloweenPlan, shootPlan], async () => (await import('../events/halloween/feature')).halloween),
  lateEvents([surpriseFindPlan], async () => (await import('../events/surpriseFind/feature')).surpriseFind),
  lateEvents([actGamePlan], async () => (await import('../minigames/activity/feature')).actGames),
  { ...late(async () => (await import('../social/farmFight/feature')).farmFight), redDots: farmFightDots },
  lateEvents([wheelPlan, drawPlan], async () => (await import('../commerce/luck/feature')).luck),
  lateEvents([trainPlan], async () => (await import('../commerce/giftTrain/feature')).giftTrain),
  late(async () => (await import('../social/ranks/feature')).ranks),
  late(async () => (await import('../social/records/feature')).records),
  late(async () => (await import('../social/invitations/feature')).invitations),
];
