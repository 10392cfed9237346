import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { FlowerAbout } from '../offers/flowerAbout';
import { canTakeTier } from './tiers';

/** Rewards for all that the player has ever spent. */
export const allPurchases: Feature = {
  functions: {
    [ActAndFunType.Flower_Act]: {
      isPaid: true,
      ask: () => controllers.offers?.getFlowerActInfo(FlowerAbout.allPurchases),
    },
  },
  iconDots: {
    [ActAndFunType.Flower_Act]: {
      // Every purchase may reach the next tier.
      on: [MainCmd.REDPOINT_MENU, MainCmd.RECHARGE_UPDATE],
      isDue: () => Mgr.cfg.rows('PaymentCumulative').some(canTakeTier),
    },
  },
  later: () => import('./screens'),
};
