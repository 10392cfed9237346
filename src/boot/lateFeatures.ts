import { lateEvents } from '../core/session/events/eventFeature';
import { pointPlans } from '../core/session/events/pointPlans';
import type { Feature } from '../core/session/feature';
import { trainPlan } from '../game/commerce/giftTrain/plan';
import { drawPlan, wheelPlan } from '../game/commerce/luck/plan';
import { christmasPlan, spendingPlan } from '../game/events/christmas/plan';
import { dragonBoatPlan } from '../game/events/dragonBoat/plan';
import { flowerGodPlan } from '../game/events/flowerGod/plan';
import { halloweenPlan, shootPlan } from '../game/events/halloween/plan';
import { surpriseFindPlan } from '../game/events/surpriseFind/plan';
import { voteButton } from '../game/events/vote/button';
import { votePlan } from '../game/events/vote/plan';
import { actGamePlan } from '../game/minigames/activity/plan';

const late = (load: () => Promise<Feature>): Feature => ({ later: async () => ({ later: await load() }) });

/** Features whose code nobody needs before the garden stands: of events there is only what their plans say until then. */
export const lateFeatures: readonly Feature[] = [
  lateEvents([christmasPlan, spendingPlan], async () => (await import('../game/events/christmas/feature')).christmas),
  lateEvents(pointPlans, async () => (await import('../game/events/points/feature')).pointEvents),
  lateEvents([votePlan], async () => (await import('../game/events/vote/feature')).weekendVote, voteButton),
  lateEvents([flowerGodPlan], async () => (await import('../game/events/flowerGod/feature')).flowerGod),
  lateEvents([dragonBoatPlan], async () => (await import('../game/events/dragonBoat/feature')).dragonBoat),
  lateEvents([halloweenPlan, shootPlan], async () => (await import('../game/events/halloween/feature')).halloween),
  lateEvents([surpriseFindPlan], async () => (await import('../game/events/surpriseFind/feature')).surpriseFind),
  lateEvents([actGamePlan], async () => (await import('../game/minigames/activity/feature')).actGames),
  late(async () => (await import('../game/social/farmFight/feature')).farmFight),
  lateEvents([wheelPlan, drawPlan], async () => (await import('../game/commerce/luck/feature')).luck),
  lateEvents([trainPlan], async () => (await import('../game/commerce/giftTrain/feature')).giftTrain),
  late(async () => (await import('../game/social/ranks/feature')).ranks),
  late(async () => (await import('../game/social/invitations/feature')).invitations),
];
