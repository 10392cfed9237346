import { bookPictures } from './art/bookPictures';
import { cardPictures } from './art/cardPictures';
import { christmasPictures } from './art/christmasPictures';
import { C } from './art/colours';
import { curtains } from './art/curtains';
import { dailyPictures } from './art/dailyPictures';
import { dragonBoatPictures } from './art/dragonBoatPictures';
import { eternalFlowerPictures } from './art/eternalFlowerPictures';
import { farmFightPictures } from './art/farmFightPictures';
import { flowerGodPictures } from './art/flowerGodPictures';
import { giftPictures } from './art/giftPictures';
import { guildHousePictures } from './art/guildHousePictures';
import { guildPictures } from './art/guildPictures';
import { halloweenPictures } from './art/halloweenPictures';
import { hostPictures } from './art/hostPictures';
import { itemPictures } from './art/itemPictures';
import { leaguePictures } from './art/leaguePictures';
import { gardenBeside, gardenMorning, turningBloom } from './art/loading';
import { luckPictures } from './art/luckPictures';
import { magicPictures } from './art/magicPictures';
import { mailPictures } from './art/mailPictures';
import { noticePictures } from './art/noticePictures';
import { offerPictures } from './art/offerPictures';
import { parkPictures } from './art/park/all';
import type { Picture } from './art/picture';
import { pointEventPictures } from './art/pointEventPictures';
import { rechargePictures } from './art/rechargePictures';
import { rolePictures } from './art/rolePictures';
import { roomPictures } from './art/rooms';
import { seasonPictures } from './art/seasons';
import { springPictures } from './art/springPictures';
import { stallPictures } from './art/stallPictures';
import { storyPictures } from './art/storyPictures';
import { surpriseFindPictures } from './art/surpriseFindPictures';
import { rect } from './art/svg';
import { townPictures } from './art/townPictures';
import { treatPictures } from './art/treatPictures';
import { treePictures } from './art/treePictures';
import { videoPictures } from './art/videoPictures';
import { vipPictures } from './art/vipPictures';
import { votePictures } from './art/votePictures';
import { winPictures } from './art/winSigns';
import { workerPictures } from './art/workerPictures';
import { star } from './particles';

/** Pictures that the game loads one by one, by their path below "resource/". */
export const PICTURES: Record<string, Pick<Picture, 'width' | 'height' | 'room' | 'part' | 'isFirst' | 'draw'>> = {
  'loading.jpg': { width: 750, height: 1700, isFirst: true, draw: gardenMorning },
  'loadingSide.jpg': { width: 750, height: 1700, draw: gardenBeside },
  'loadingImg.png': { width: 95, height: 90, draw: turningBloom },
  'particles/level_up_03.png': { width: 48, height: 48, draw: star },
  ...curtains,
  'panelbg/line_bg.png': { width: 500, height: 6, draw: () => rect(0, 0, 500, 6, 3, C.sand) },
  ...itemPictures,
  ...roomPictures,
  ...bookPictures,
  ...dailyPictures,
  ...magicPictures,
  ...rolePictures,
  ...noticePictures,
  ...mailPictures,
  ...stallPictures,
  ...offerPictures,
  ...luckPictures,
  ...rechargePictures,
  ...christmasPictures,
  ...surpriseFindPictures,
  ...pointEventPictures,
  ...winPictures,
  ...votePictures,
  ...videoPictures,
  ...vipPictures,
  ...hostPictures,
  ...treatPictures,
  ...seasonPictures,
  ...storyPictures,
  ...giftPictures,
  ...flowerGodPictures,
  ...townPictures,
  ...treePictures,
  ...farmFightPictures,
  ...dragonBoatPictures,
  ...halloweenPictures,
  ...cardPictures,
  ...workerPictures,
  ...springPictures,
  ...eternalFlowerPictures,
  ...parkPictures,
  ...guildPictures,
  ...guildHousePictures,
  ...leaguePictures,
};
