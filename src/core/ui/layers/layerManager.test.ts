import { afterEach, beforeEach, expect, it } from 'vitest';
import { useClock, wallClock } from '../../../engine/display/clock';
import { InputField } from '../../../engine/display/inputField';
import { enginePass } from '../../../engine/display/loop';
import { resizeStage, stage } from '../../../engine/display/stage';
import { SingletonUtil } from '../../framework/pools/singleton';
import { LayerManager, layerNames } from './layerManager';
import { StageUtil } from './stageUtil';

let layers: LayerManager;

beforeEach(() => {
  SingletonUtil.clear();
  resizeStage(750, 1334);
  layers = LayerManager.instance;
  layers.initLayerManager(layerNames, 1.775, 2.3);
});
afterEach(() => {
  stage.off('resize', layers.onResize, layers);
  layers.root2d.destroy();
  resizeStage(750, 1334);
  stage.size(750, 1334);
  SingletonUtil.clear();
});

it.each([
  // window, stage, scale, logic size
  [750, 1334, 750, 1334, 1, 750, 1334],
  [1080, 2340, 1080, 2340, 1.44, 750, 1625],
  [1080, 1920, 1080, 1920, 1920 / 1334, 750, 1334],
  [1080, 2520, 1080, 2484, 1.44, 750, 1724],
  [1536, 2048, 1536, 2048, 2048 / 1334, 1000.5, 1334],
  // The garden isn't wider than this.
  [3440, 1334, 3068, 1334, 1, 3068, 1334],
])('fits a window of %i x %i', (width, height, stageWidth, stageHeight, scale, logicWidth, logicHeight) => {
  resizeStage(width, height);
  expect([stage.width, stage.height]).toEqual([stageWidth, stageHeight]);
  expect(layers.root2d.scaleX).toBeCloseTo(scale, 10);
  expect(StageUtil.stageWidth).toBeCloseTo(logicWidth, 10);
  expect(StageUtil.stageHeight).toBe(logicHeight);
});

it('stacks the layers in their order and waits while a text is typed', () => {
  expect(layers.root2d.children.map((layer) => layer.name)).toEqual(layerNames);
  expect(layers.get2dLayerByType('popup')?.stage).toBe(stage);
  const field = stage.addChild(new InputField());
  field.focus();
  // The soft keyboard opens.
  resizeStage(750, 800);
  expect([layers.logicHeight, field.focused]).toEqual([1334, true]);
  // The device is turned, and nothing tells so again.
  resizeStage(1334, 750);
  const later = wallClock() + 1000;
  useClock(() => later);
  enginePass();
  useClock();
  field.destroy();
  expect([layers.logicWidth > 1200, layers.leftBorder > 230]).toEqual([true, true]);
});
