import { expect, it } from 'vitest';
import { checkMap, type Road } from './checkMap';
import { checkPictures } from './checkPictures';
import { gameTables } from './gameData';

const data = gameTables();
const roads = data.Route!.data as unknown as Road[];

it('finds the garden sound', () => {
  expect(checkMap(roads)).toEqual([]);
});

it('names roads and pictures that are wrong', () => {
  const others = roads.filter(({ type }) => type !== 5 && type !== 12);
  expect(checkMap([...others, { type: 5, index: 0, paths: '[64,88,70,75]' }])).toEqual([
    'map: there is no road of type 12',
    'map: road 5/0 leaves the ground at 70,75',
    "map: road 5/0 can't be walked to 70,75",
  ]);
  const head = { data: [{ headId: 1, headSource: 'nobody' }] };
  expect(checkPictures({ ...data, Head: head } as typeof data)).toContain(
    'resource/main/nobody.png: missing in content/pictures.ts, Head 1 names it',
  );
});
