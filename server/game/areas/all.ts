import type { Area } from '../area';
import { accountArea } from './account';
import { bedsArea } from './beds';
import { belongingsArea } from './belongings';
import { bookArea } from './book';
import { breedingArea } from './breeding';
import { breedingShopArea } from './breedingShop';
import { challengeArea } from './challenge';
import { composingArea } from './composing';
import { decorationArea } from './decoration';
import { eventsArea } from './events';
import { exchangeArea } from './exchange';
import { flowerHallArea } from './flowerHall';
import { flowerMarketArea } from './flowerMarket';
import { flowerStarsArea } from './flowerStars';
import { guideArea } from './guide';
import { magicArea } from './magic';
import { monthCardsArea } from './monthCards';
import { newsArea } from './news';
import { offersArea } from './offers';
import { ordersArea } from './orders';
import { placesArea } from './places';
import { plotsArea } from './plots';
import { researchArea } from './research';
import { tasksArea } from './tasks';
import { videosArea } from './videos';
import { vipArea } from './vip';
import { visitArea } from './visit';

export const areas: readonly Area[] = [
  accountArea,
  guideArea,
  belongingsArea,
  flowerHallArea,
  composingArea,
  plotsArea,
  tasksArea,
  eventsArea,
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
  videosArea,
  exchangeArea,
  visitArea,
  magicArea,
  ordersArea,
  flowerMarketArea,
  challengeArea,
  newsArea,
];
