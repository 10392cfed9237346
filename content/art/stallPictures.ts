import { wordPicture } from './widgets';

/** The words of the stall. */
export const stallPictures = {
  'wordImg/cn/shop.png': wordPicture('我的摊位', 'wood', 30),
  'wordImg/cn/btn_min.png': wordPicture('最低', 'sand', 24),
  'wordImg/cn/btn_max.png': wordPicture('最高', 'sand', 24),
};
