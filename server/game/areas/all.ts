import type { Area } from '../area';
import { accountArea } from './account';
import { bedsArea } from './beds';
import { belongingsArea } from './belongings';
import { bookArea } from './book';
import { breedingArea } from './breeding';
import { breedingShopArea } from './breedingShop';
import { challengeArea } from './challenge';
import { decorationArea } from './decoration';
import { exchangeArea } from './exchange';
import { flowerMarketArea } from './flowerMarket';
import { magicArea } from './magic';
import { neighboursArea } from './neighbours';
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
  belongingsArea,
  plotsArea,
  tasksArea,
  bedsArea,
  decorationArea,
  breedingArea,
  breedingShopArea,
  researchArea,
  placesArea,
  bookArea,
  vipArea,
  offersArea,
  videosArea,
  exchangeArea,
  visitArea,
  neighboursArea,
  magicArea,
  ordersArea,
  flowerMarketArea,
  challengeArea,
];
