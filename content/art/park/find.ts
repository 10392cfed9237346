import { C } from '../colours';
import { fade } from '../surfaces';
import { at, each, line, oval } from '../svg';
import { type Drawing, flower, gameSign } from './scene';

const glass = [
  line('M34 34L70 72', '#A56A35', 20),
  line('M34 34L70 72', '#E2A866', 12),
  oval(0, 0, 54, 54, '#C98A2E'),
  oval(-2, -2, 52, 52, C.honey),
  oval(0, 0, 42, 42, fade('#FFFFFF', '#D9F1FF')),
  flower('秋樱', 30),
  line('M-26 -16Q-20 -28 -8 -32', C.white, 6, 0.9),
];
const names = ['晴天', '初雪', '秋樱', '碧落', '粉颊', '紫雾', '天青'];

export const findPictures: Record<string, Drawing> = {
  'happygame/game_101.jpg': gameSign(
    '#C9EBB0',
    '#8FCB78',
    each(14, (i) =>
      at(270 + ((i * 61) % 380), 40 + ((i * 47) % 140), flower(names[i % names.length], 24 + (i % 3) * 4), 1, i * 40),
    ),
    at(404, 96, glass),
  ),
};
