import type { Area } from '../area';
import { bookArea } from './book/book';
import { flowerStarsArea } from './book/stars';
import { breedingArea } from './breeding/breeding';
import { researchArea } from './breeding/research';
import { breedingShopArea } from './breeding/shop';
import { balloonArea } from './commerce/balloon';
import { dailyRechargeArea } from './commerce/dailyRecharge';
import { dailyWaterArea } from './commerce/dailyWater';
import { exchangeArea } from './commerce/exchange';
import { firstOffersArea } from './commerce/firstRecharge';
import { giftsArea } from './commerce/gifts';
import { giftTrainArea } from './commerce/giftTrain';
import { hostsArea } from './commerce/host';
import { luckArea } from './commerce/luck';
import { monthCardsArea } from './commerce/monthCard';
import { offersArea } from './commerce/offers';
import { purchasesArea } from './commerce/purchase';
import { sevenDaysArea } from './commerce/sevenDays';
import { videosArea } from './commerce/videos';
import { vipArea } from './commerce/vip';
import { decorationArea } from './decoration';
import { cardDrawsArea } from './events/cards';
import { christmasArea } from './events/christmas';
import { dragonBoatArea } from './events/dragonBoat';
import { eventsArea } from './events/events';
import { flowerGodArea } from './events/flowerGod';
import { ghostsArea } from './events/halloween/ghosts';
import { halloweenArea } from './events/halloween/halloween';
import { eventLettersArea } from './events/letters';
import { pointEventsArea } from './events/points';
import { surpriseFindArea } from './events/surpriseFind';
import { weekendVoteArea } from './events/vote';
import { bedsArea } from './farm/beds';
import { plotsArea } from './farm/plots';
import { guildBuyingArea } from './guild/buying';
import { guildChatArea } from './guild/chat';
import { guildDonationsArea } from './guild/donation';
import { guildGrowthArea } from './guild/growth';
import { guildArea } from './guild/guild';
import { guildLifeArea } from './guild/life';
import { guildOrdersArea } from './guild/orders';
import { guildPotsArea } from './guild/pots';
import { guildSharingArea } from './guild/sharing';
import { guildShopArea } from './guild/shop';
import { guildLeagueBedsArea } from './league/beds';
import { guildLeagueBoardArea } from './league/board';
import { guildLeagueArea } from './league/league';
import { guildLeagueLifeArea } from './league/life';
import { magicArea } from './magic/magic';
import { actGamesArea } from './minigames/activity';
import { happyParkArea } from './minigames/park';
import { challengeArea } from './orders/challenge';
import { flowerMarketArea } from './orders/flowerMarket';
import { ordersArea } from './orders/orders';
import { accountArea } from './player/account';
import { belongingsArea } from './player/belongings';
import { composingArea } from './player/composing';
import { flowerHallArea } from './player/flowerHall';
import { newsArea } from './player/news';
import { guideArea } from './progression/guide';
import { limitTaskArea } from './progression/limitTask';
import { signInArea } from './progression/loginReward';
import { tasksArea } from './progression/tasks';
import { treesArea } from './progression/trees';
import { placesArea } from './scene/places';
import { farmFightArea } from './social/farmFight/farmFight';
import { friendsArea } from './social/friends';
import { invitationsArea } from './social/invitations';
import { mailArea } from './social/mail';
import { weeklyRanksArea } from './social/ranks';
import { recordsArea } from './social/records';
import { stallsArea } from './social/trade';
import { visitArea } from './social/visit';

export const areas: readonly Area[] = [
  accountArea,
  guideArea,
  belongingsArea,
  flowerHallArea,
  composingArea,
  plotsArea,
  tasksArea,
  limitTaskArea,
  signInArea,
  eventsArea,
  treesArea,
  monthCardsArea,
  bedsArea,
  decorationArea,
  breedingArea,
  breedingShopArea,
  researchArea,
  placesArea,
  bookArea,
  flowerStarsArea,
  vipArea,
  offersArea,
  giftsArea,
  purchasesArea,
  firstOffersArea,
  giftTrainArea,
  sevenDaysArea,
  dailyWaterArea,
  dailyRechargeArea,
  luckArea,
  cardDrawsArea,
  videosArea,
  hostsArea,
  balloonArea,
  exchangeArea,
  visitArea,
  friendsArea,
  recordsArea,
  invitationsArea,
  happyParkArea,
  magicArea,
  ordersArea,
  flowerMarketArea,
  challengeArea,
  newsArea,
  farmFightArea,
  dragonBoatArea,
  flowerGodArea,
  mailArea,
  stallsArea,
  weeklyRanksArea,
  eventLettersArea,
  christmasArea,
  surpriseFindArea,
  halloweenArea,
  ghostsArea,
  pointEventsArea,
  weekendVoteArea,
  actGamesArea,
  guildArea,
  guildGrowthArea,
  guildChatArea,
  guildLifeArea,
  guildLeagueArea,
  guildLeagueBoardArea,
  guildLeagueBedsArea,
  guildLeagueLifeArea,
  guildDonationsArea,
  guildOrdersArea,
  guildPotsArea,
  guildSharingArea,
  guildBuyingArea,
  guildShopArea,
];
