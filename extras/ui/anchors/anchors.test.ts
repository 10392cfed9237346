import { afterEach, beforeEach, expect, it } from 'vitest';
import { Sprite } from '../../../src/engine/display/sprite';
import { resizeStage, stage } from '../../../src/engine/display/stage';
import { clearScreen, run, startScreen } from '../testScreen';
import { UIGridManager } from './uiGridManager';
import { type Menu, UIMenuManager } from './uiMenuManager';

beforeEach(() => startScreen());
afterEach(clearScreen);

it.each([
  // middle of the object, its region, where it goes on a screen of 1000 x 1334 and on one of 750 x 1534
  [100, 100, 1, [0, 0], [0, 0]],
  [375, 100, 2, [125, 0], [0, 0]],
  [700, 100, 3, [250, 0], [0, 0]],
  [375, 667, 5, [125, 0], [0, 100]],
  [700, 1300, 9, [250, 0], [0, 200]],
])('keeps what lies at %i, %i in region %i', (x, y, region, wide, high) => {
  const node = new Sprite().size(20, 20).pos(x - 10, y - 10);
  expect(UIGridManager.instance.getGridPosition(node)).toBe(region);
  UIGridManager.instance.addGridObject(node);
  const moved = () => [node.x - x + 10, node.y - y + 10];
  resizeStage(1000, 1334);
  expect(moved().map(Math.round)).toEqual(wide);
  resizeStage(750, 1534);
  expect(moved()).toEqual(high);
});

it('shows one menu inside the screen until the next tap that may close it', () => {
  const menus = UIMenuManager.instance;
  const log: string[] = [];
  let closes = false;
  const menu: Menu = Object.assign(new Sprite().size(200, 100), {
    onRemove: () => log.push('removed'),
    checkClose: () => closes,
  });
  const opener = () => menus.showMenu(menu);
  stage.once('pointertap', opener);
  stage.tap(700, 1300);
  expect([menu.x, menu.y, menus.checkIsShowing()]).toEqual([550, 1234, true]);
  run(16);
  stage.tap(10, 10);
  expect(menus.checkIsShowing()).toBe(true);
  closes = true;
  stage.tap(10, 10);
  expect([menus.checkIsShowing(), menu.parent, log]).toEqual([false, null, ['removed']]);
});
