import { dragonBoats } from '../../content/art/themes/dragonBoats';
import { component } from '../dsl';
import { boxContent, box as rewardBoxOf } from '../kit/rewards';
import { GIFT, slot } from '../kit/slots';

// What several pages of the festival have in common.

export const LOOK = { theme: dragonBoats };
export const dBRewardItem = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
export const dbLoginBox = rewardBoxOf();
export const dbRewardItem2 = component({}, slot(96, ['iconImg', 'countLab', 'nameLab']), { width: 130, height: 134 });
export const dBrewardView = boxContent(dbRewardItem2);
