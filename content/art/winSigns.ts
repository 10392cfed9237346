// What stands over the ribbon when a draw has brought something: each event has a sign of its own.
import { keptSign } from './eternalFlowerPictures';
import { icon } from './icons';
import { shared } from './picture';
import { kite } from './springPictures';
import { at, type Shapes } from './svg';

const [WIDTH, HEIGHT, SIZE] = [440, 250, 1.25];
const sign = (name: string, draw: () => Shapes) =>
  shared(`win_${name}`, WIDTH, HEIGHT, () => at(WIDTH / 2, HEIGHT / 2, draw(), SIZE), { room: [8, 8, 8, 8] });

export const winSigns = {
  kept: sign('kept', () => [
    at(-98, 34, keptSign(), 0.85, -8),
    at(98, 34, keptSign(), 0.85, 8),
    at(0, 14, keptSign(), 1.25),
  ]),
  kites: sign('kites', () => [
    at(-110, 22, kite('#7CC4EC', '#FFF3CF', 0), 0.95, -24),
    at(110, 22, kite('#B79CED', '#FFC0D2', 0), 0.95, 24),
    at(0, -8, kite('#FF8FAE', '#FFD978', 0), 1.35),
  ]),
  tools: sign('tools', () => [
    at(-98, 26, icon('can'), 1.3, -8),
    at(98, 20, icon('shovel'), 1.3, 14),
    at(0, 2, icon('basket'), 1.75),
  ]),
};
