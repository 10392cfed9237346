import type { Area } from '../area';
import { accountArea } from './account';
import { actGamesArea } from './actGames';
import { balloonArea } from './balloon';
import { bedsArea } from './beds';
import { belongingsArea } from './belongings';
import { bookArea } from './book';
import { breedingArea } from './breeding';
import { breedingShopArea } from './breedingShop';
import { cardDrawsArea } from './cardDraws';
import { challengeArea } from './challenge';
import { christmasArea } from './christmas';
import { composingArea } from './composing';
import { dailyRechargeArea } from './dailyRecharge';
import { dailyWaterArea } from './dailyWater';
import { decorationArea } from './decoration';
import { dragonBoatArea } from './dragonBoat';
import { eventLettersArea } from './eventLetters';
import { eventsArea } from './events';
import { exchangeArea } from './exchange';
import { farmFightArea } from './farmFight';
import { firstOffersArea } from './firstOffers';
import { flowerGodArea } from './flowerGod';
import { flowerHallArea } from './flowerHall';
import { flowerMarketArea } from './flowerMarket';
import { flowerStarsArea } from './flowerStars';
import { friendsArea } from './friends';
import { ghostsArea } from './ghosts';
import { giftsArea } from './gifts';
import { giftTrainArea } from './giftTrain';
import { guideArea } from './guide';
import { guildArea } from './guild';
import { guildBuyingArea } from './guildBuying';
import { guildChatArea } from './guildChat';
import { guildDonationsArea } from './guildDonations';
import { guildGrowthArea } from './guildGrowth';
import { guildLeagueArea } from './guildLeague';
import { guildLeagueBedsArea } from './guildLeagueBeds';
import { guildLeagueBoardArea } from './guildLeagueBoard';
import { guildLeagueLifeArea } from './guildLeagueLife';
import { guildLifeArea } from './guildLife';
import { guildOrdersArea } from './guildOrders';
import { guildPotsArea } from './guildPots';
import { guildSharingArea } from './guildSharing';
import { guildShopArea } from './guildShop';
import { halloweenArea } from './halloween';
import { happyParkArea } from './happyPark';
import { hostsArea } from './hosts';
import { invitationsArea } from './invitations';
import { limitTaskArea } from './limitTask';
import { luckArea } from './luck';
import { magicArea } from './magic';
import { mailArea } from './mail';
import { monthCardsArea } from './monthCards';
import { newsArea } from './news';
import { offersArea } from './offers';
import { ordersArea } from './orders';
import { placesArea } from './places';
import { plotsArea } from './plots';
import { pointEventsArea } from './pointEvents';
import { purchasesArea } from './purchases';
import { recordsArea } from './records';
import { researchArea } from './research';
import { sevenDaysArea } from './sevenDays';
import { signInArea } from './signIn';
import { stallsArea } from './stalls';
import { surpriseFindArea } from './surpriseFind';
import { tasksArea } from './tasks';
import { treesArea } from './trees';
import { videosArea } from './videos';
import { vipArea } from './vip';
import { visitArea } from './visit';
import { weekendVoteArea } from './weekendVote';
import { weeklyRanksArea } from './weeklyRanks';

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
