import { cardEffects } from './cards';
import { marketTrain, rabbit } from './creatures';
import { festivalBoat, festivalEffects } from './dragonBoat';
import type { DrawnSkeleton } from './drawing';
import { effects } from './effects';
import { eternalFlowerEffects } from './eternalFlower';
import { fairEffects } from './fair';
import { flowerGodEffects } from './flowerGod';
import { flowerHeads, flowers } from './flowers';
import { halloweenEffects } from './halloween';
import { movingFrames } from './headFrames';
import { CART_HELPER, people } from './looks';
import { offerEffects } from './offers';
import { parkEffects } from './park';
import { person } from './people';
import { surpriseBoxEffects } from './surpriseBox';
import { treasureHuntEffects } from './treasureHunt';
import { voteEffects } from './vote';
import { winterEffects } from './winter';
import { wishTrees } from './wishTrees';

const figures = Object.fromEntries(Object.entries(people).map(([id, look]) => [id, person(look)]));

/** All skeletons by their folder and name. People at work stand among the effects of buildings. */
export const skeletons: Record<'effect' | 'model' | 'flower' | 'item', Record<string, DrawnSkeleton>> = {
  effect: {
    ...effects,
    ...offerEffects,
    ...parkEffects,
    ...fairEffects,
    ...winterEffects,
    ...festivalEffects,
    ...halloweenEffects,
    ...cardEffects,
    ...eternalFlowerEffects,
    ...flowerGodEffects,
    ...surpriseBoxEffects,
    ...treasureHuntEffects,
    ...voteEffects,
    ...wishTrees,
    1001: rabbit,
    290101: person(CART_HELPER),
    ...figures,
  },
  model: {
    ...figures,
    building08: marketTrain,
    XLnpc_11: festivalBoat,
    rabbit: { ...rabbit, animations: { idle: rabbit.animations[4] } },
  },
  flower: flowers,
  item: flowerHeads,
};

/** Those that come as one file with one page of pictures, by the same rule. */
export const plainSkeletons: Record<'item', Record<string, DrawnSkeleton>> = { item: movingFrames };
