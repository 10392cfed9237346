import * as art from '../../content/art/widgets';
import { component, decor, graph, image, type Part, text, use } from '../dsl';
import { holder } from './marks';
import { SCREEN } from './surfaces';

/** What lies beyond the light, in any window. */
export const nightRound = (light: art.Light) =>
  decor(
    graph(3600, 2400, art.nightOf(light)).box(-1425, -533).untouchable(),
    image(art.farRays(light))
      .box(-872, -608)
      .with({ scale: [10.4, 10.4] }),
  );
/** Light that fades into the night round it, so that it fills any window. Of several on a screen the others are drawn smaller. */
export const burstOf = (light: art.Light, share = 1) =>
  use(
    component(
      {},
      {
        ...nightRound(light),
        ...decor(
          image(art.burstOf(light, share))
            .box(-281, -452)
            .with({ scale: [2.6 / share, 2.6 / share] }),
        ),
      },
      SCREEN,
    ),
  ).untouchable();
export const burst = burstOf('leaf');
export const sideFlowers = () => [
  image(art.flowerHead('秋樱', 115)).at(272, 404),
  image(art.flowerHead('碧落', 115)).at(478, 404),
];
export const flowers = () => [...sideFlowers(), image(art.flowerHead('晴天', 150)).at(375, 372)];
/** The light, flowers or other signs, and the ribbon. Between the light and all that is to be read an effect has its place. */
export const cheerWith = (lights: readonly Part[], signs: readonly Part[] = flowers()) => ({
  ...decor(...lights),
  effectContainer: holder(375, 480),
  ...decor(...signs, image(art.ribbon).at(375, 490)),
});
export const cheerWithBurst = cheerWith([burst]);
export const cheerTitle = (words: string) => text('reward', words, 'petal').at(375, 480, 400);
