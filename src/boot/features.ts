import { arranging } from '../arranging/feature';
import { book } from '../book/feature';
import { breeding } from '../breeding/feature';
import { allPurchases } from '../commerce/allPurchases/feature';
import { dailyRecharge } from '../commerce/dailyRecharge/feature';
import { dailyWater } from '../commerce/dailyWater/feature';
import { exchange } from '../commerce/exchange/feature';
import { firstRecharge } from '../commerce/firstRecharge/feature';
import { fund } from '../commerce/fund/feature';
import { gifts } from '../commerce/gifts/feature';
import { host } from '../commerce/host/feature';
import { monthCard } from '../commerce/monthCard/feature';
import { offers } from '../commerce/offers/feature';
import { purchase } from '../commerce/purchase/feature';
import { recharge } from '../commerce/recharge/feature';
import { sevenDays } from '../commerce/sevenDays/feature';
import { tourGift } from '../commerce/tourGift/feature';
import { videos } from '../commerce/videos/feature';
import { vip } from '../commerce/vip/feature';
import { decoration } from '../decoration/feature';
import { cards } from '../events/cards/feature';
import { eternalFlower } from '../events/eternalFlower/feature';
import { events } from '../events/feature';
import { spring } from '../events/spring/feature';
import { worker } from '../events/worker/feature';
import { farm } from '../farm/feature';
import { guild } from '../guild/feature';
import { hud } from '../hud/feature';
import { league } from '../league/feature';
import { magic } from '../magic/feature';
import { happyPark } from '../minigames/park/feature';
import { orders } from '../orders/feature';
import { player } from '../player/feature';
import { settings } from '../player/settings/feature';
import { progression } from '../progression/feature';
import { flowerTreasure } from '../progression/flowerTreasure/feature';
import { guide } from '../progression/guide/feature';
import { limitTask } from '../progression/limitTask/feature';
import { loginReward } from '../progression/loginReward/feature';
import { trees } from '../progression/trees/feature';
import { scene } from '../scene/feature';
import { core } from '../session/core';
import type { Feature } from '../session/feature';
import { friends } from '../social/friends/feature';
import { mail } from '../social/mail/feature';
import { profiles } from '../social/profile/feature';
import { trade } from '../social/trade/feature';
import { visits } from '../social/visit/feature';
import { lateFeatures } from './lateFeatures';

/** The table of contents: all features of the game, in the order in which they join. */
// biome-ignore format: one row for each room
export const allFeatures: readonly Feature[] = [
  core, hud,
  progression, guide, loginReward, flowerTreasure, trees, limitTask,
  scene, farm, breeding, decoration, arranging, orders, magic,
  player, settings, book,
  friends, visits, profiles, mail, trade,
  purchase, recharge, gifts, vip, videos, exchange, host,
  offers, firstRecharge, allPurchases, monthCard, dailyRecharge, dailyWater, fund, tourGift, sevenDays,
  happyPark, events, cards, worker, spring, eternalFlower, guild, league, ...lateFeatures,
];
