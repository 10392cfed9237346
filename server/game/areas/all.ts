import type { Area } from '../area';
import { accountArea } from './account';
import { bedsArea } from './beds';
import { belongingsArea } from './belongings';
import { bookArea } from './book';
import { decorationArea } from './decoration';
import { exchangeArea } from './exchange';
import { neighboursArea } from './neighbours';
import { offersArea } from './offers';
import { placesArea } from './places';
import { plotsArea } from './plots';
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
  placesArea,
  bookArea,
  vipArea,
  offersArea,
  videosArea,
  exchangeArea,
  visitArea,
  neighboursArea,
];
