import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import { Mgr } from '../../core/session/locator/mgr';
import type { Star } from './flowerStarInfo';

const TEXTS = [
  Words.starPriceBonus,
  Words.starExperienceBonus,
  Words.starSeedBonus,
  Words.starGrowthBonus,
  Words.starMoreFlowers,
  Words.starMoreExperience,
] as const;

/** What a star does, with its value in the colour that tells how rare it is. */
export function starText({ additionType, value }: Pick<Star, 'additionType' | 'value'>): string {
  const key = TEXTS[additionType - 1];
  return key ? clientText(key, HtmlUtil.getColorText(value, Mgr.cfg.getStarColor(additionType, value))) : '';
}
