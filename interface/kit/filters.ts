import { component, input, key, LEFT, text, use } from '../dsl';
import { tick } from './buttons';
import { field } from './marks';
import { panel } from './surfaces';

// The panels by which the book and the collector show a part of what they have.

/** A tick with what it stands for: all of it can be tapped. */
export const filterBox = () =>
  component(
    {},
    {
      cb: tick().at(38, 29).untouchable(),
      desLab: text('name', '', undefined, LEFT).box(72, 8, 100, 42),
    },
    { width: 172, height: 58 },
  );

type Box = ReturnType<typeof filterBox>;
const WIDTH = 388;

const frame = (height: number) => ({ bg: panel(0, 0, WIDTH, height) });
const ends = (foot: number, prompt: string) => ({
  desLab: text('head', key('CN_406')).box(24, 16, WIDTH - 48, 44),
  ...field(24, foot, 340),
  input: input(prompt, { maxLength: 8 }).box(50, foot + 14, 288, 44),
});
const owned = (box: Box) => ({ cb_have: use(box).box(18, 64), cb_nohave: use(box).box(196, 64) });

/** Owned or not, the five qualities from the best, and a name. */
export const qualityFilter = (box: Box, prompt: string) =>
  component(
    {},
    {
      ...frame(392),
      ...owned(box),
      cb_5: use(box).box(18, 122),
      cb_4: use(box).box(196, 122),
      cb_3: use(box).box(18, 180),
      cb_2: use(box).box(196, 180),
      cb_1: use(box).box(18, 238),
      ...ends(300, prompt),
    },
    { width: WIDTH, height: 396 },
  );
export const ownedFilter = (box: Box, prompt: string) =>
  component({}, { ...frame(228), ...owned(box), ...ends(132, prompt) }, { width: WIDTH, height: 232 });
