import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { RedPointType } from '../../../core/session/models/redPointData';
import { MainCmd } from '../../../core/ui/notify/names';
import { FlowerAbout } from '../offers/flowerAbout';
import { FlowerActData } from './flowerActData';

/** Rewards for all that the player has ever spent. */
export const allPurchases: Feature = {
  offers: { FlowerAct: () => new FlowerActData() },
  functions: {
    [ActAndFunType.Flower_Act]: {
      isPaid: true,
      ask: () => controllers.offers.getFlowerActInfo(FlowerAbout.allPurchases),
    },
  },
  iconDots: {
    [ActAndFunType.Flower_Act]: { on: [MainCmd.REDPOINT_MENU], isDue: () => isRed(RedPointType.FLOWERACT) },
  },
  later: () => import('./screens'),
};

declare module '../offers/commonActivityData' {
  interface OfferModels {
    FlowerAct: FlowerActData;
  }
}
