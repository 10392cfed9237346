import { expect, it } from 'vitest';
import { Point } from '../../../src/engine/display/geometry';
import { LotteryHelper } from './lotteryHelper';
import { PointUtils } from './pointUtils';
import { ValueChangeHelper } from './valueChangeHelper';

it('speeds up, brakes and stops exactly at its distance', () => {
  const wheel = new LotteryHelper();
  expect(() => wheel.addFinalStep()).toThrow("time and distance can't both be negative!");
  expect(() => wheel.addStep(1, 0, 0, -1, 5)).toThrow('calc time negative');
  wheel.addStep(1, 0, 2, 3);
  wheel.addFinalStep(1, 0, 9);
  expect([wheel.totalTime, wheel.totalDistance, wheel.setupV]).toEqual([6, 18, 0]);
  const told: unknown[] = [];
  wheel.start(
    () => told.push('stop'),
    ({ s }) => told.push(s),
  );
  for (const ms of [1000, 2500, 1000, 4000, 33, 33]) if (wheel.isRunning) wheel.onEnterFrame(ms);
  expect(told).toEqual([1, 9, 14, 18, 18, 'stop']);
});

it('moves a value at its speed, and no further than its target', () => {
  const value = new ValueChangeHelper(0, 10, 3);
  const seen = [1, 2, 3, 4].map(() => {
    value.tick(1);
    return value.curValue;
  });
  value.targetValue = 8;
  value.tick(0.5);
  expect([...seen, value.curValue, value.changed]).toEqual([3, 6, 9, 10, 8.5, true]);
});

it('reckons with points', () => {
  const [right, down, out] = [new Point(1, 0), new Point(0, 1), new Point()];
  expect([PointUtils.angle(right, down), PointUtils.angle(down, right)]).toEqual([90, -90]);
  expect(PointUtils.rotate(new Point(2, 0), 90)).toEqual(new Point(0, 2));
  PointUtils.moveToTarget(right, new Point(4, 4), 2, 1, out);
  expect(out).toEqual(new Point(2.2, 1.6));
  PointUtils.moveToTarget(right, new Point(4, 4), 9, 1, out);
  expect(out).toEqual(new Point(4, 4));
  expect(PointUtils.bezier2(right, new Point(3, 0), 0.5, new Point(2, 4))).toEqual(new Point(2, 2));
  const touches = (turn: number) => PointUtils.isRectCircleIntersect(right, 4, 1, turn, new Point(1, 4), 1);
  expect([touches(0), touches(Math.PI / 2)]).toEqual([false, true]);
});
