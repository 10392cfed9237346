import { core } from '../core/session/core';
import type { Feature } from '../core/session/feature';
import { arranging } from '../game/arranging/feature';
import { book } from '../game/book/feature';
import { breeding } from '../game/breeding/feature';
import { allPurchases } from '../game/commerce/allPurchases/feature';
import { dailyRecharge } from '../game/commerce/dailyRecharge/feature';
import { dailyWater } from '../game/commerce/dailyWater/feature';
import { exchange } from '../game/commerce/exchange/feature';
import { firstRecharge } from '../game/commerce/firstRecharge/feature';
import { fund } from '../game/commerce/fund/feature';
import { gifts } from '../game/commerce/gifts/feature';
import { host } from '../game/commerce/host/feature';
import { monthCard } from '../game/commerce/monthCard/feature';
import { offers } from '../game/commerce/offers/feature';
import { purchase } from '../game/commerce/purchase/feature';
import { recharge } from '../game/commerce/recharge/feature';
import { sevenDays } from '../game/commerce/sevenDays/feature';
import { tourGift } from '../game/commerce/tourGift/feature';
import { videos } from '../game/commerce/videos/feature';
import { vip } from '../game/commerce/vip/feature';
import { decoration } from '../game/decoration/feature';
import { cards } from '../game/events/cards/feature';
import { eternalFlower } from '../game/events/eternalFlower/feature';
import { events } from '../game/events/feature';
import { spring } from '../game/events/spring/feature';
import { worker } from '../game/events/worker/feature';
import { farm } from '../game/farm/feature';
import { guild } from '../game/guild/feature';
import { hud } from '../game/hud/feature';
import { league } from '../game/league/feature';
import { magic } from '../game/magic/feature';
import { happyPark } from '../game/minigames/park/feature';
import { orders } from '../game/orders/feature';
import { player } from '../game/player/feature';
import { settings } from '../game/player/settings/feature';
import { progression } from '../game/progression/feature';
import { flowerTreasure } from '../game/progression/flowerTreasure/feature';
import { guide } from '../game/progression/guide/feature';
import { limitTask } from '../game/progression/limitTask/feature';
import { loginReward } from '../game/progression/loginReward/feature';
import { trees } from '../game/progression/trees/feature';
import { scene } from '../game/scene/feature';
import { friends } from '../game/social/friends/feature';
import { mail } from '../game/social/mail/feature';
import { profiles } from '../game/social/profile/feature';
import { records } from '../game/social/records/feature';
import { trade } from '../game/social/trade/feature';
import { visits } from '../game/social/visit/feature';
import { lateFeatures } from './lateFeatures';

/** The table of contents: all features of the game, in the order in which they join. */
// biome-ignore format: one row for each room
export const allFeatures: readonly Feature[] = [
  core, hud,
  progression, guide, loginReward, flowerTreasure, trees, limitTask,
  scene, farm, breeding, decoration, arranging, orders, magic,
  player, settings, book,
  friends, visits, profiles, mail, records, trade,
  purchase, recharge, gifts, vip, videos, exchange, host,
  offers, firstRecharge, allPurchases, monthCard, dailyRecharge, dailyWater, fund, tourGift, sevenDays,
  happyPark, events, cards, worker, spring, eternalFlower, guild, league, ...lateFeatures,
];
