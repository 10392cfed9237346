import * as art from '../../content/art/widgets';
import { decor, image, text } from '../dsl';
import { holder } from './marks';

/** Light over the whole window, also a wide one. Of several on a screen the others are drawn smaller. */
export const burstOf = (light: art.Light, share = 1) =>
  image(art.burstOf(light, share))
    .box(-281, -452)
    .with({ scale: [2.6 / share, 2.6 / share] });
export const burst = burstOf('leaf');
export const sideFlowers = () => [
  image(art.flowerHead('秋樱', 115)).at(272, 404),
  image(art.flowerHead('碧落', 115)).at(478, 404),
];
const garland = [...sideFlowers(), image(art.flowerHead('晴天', 150)).at(375, 372), image(art.ribbon).at(375, 490)];
/** The light, flowers, and the ribbon with its words. */
export const cheer = decor(burst, ...garland);
/** The same, with a place for an effect between the light and all that is to be read. */
export const cheerWith = (...lights: ReturnType<typeof image>[]) => ({
  ...decor(...lights),
  effectContainer: holder(375, 480),
  ...decor(...garland),
});
export const cheerWithBurst = cheerWith(burst);
export const cheerTitle = (words: string) => text('reward', words, 'petal').at(375, 480, 400);
