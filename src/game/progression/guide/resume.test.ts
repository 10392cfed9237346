import { expect, it } from 'vitest';
import { type GuideRow, resume } from './resume';

type Step = Partial<GuideRow>;

/** Guides by id, with the columns of their steps that are not 0. */
const guides: Record<number, Step[]> = {
  301: [{}, {}, { nextId: 5 }],
  // Nothing is forced: it begins anew with any step that is to be repeated.
  5: [{}, { isRepeat: 1 }, { backStep: 1 }, { nextId: 6 }],
  // A lead-in of two steps, the deed, its wind-up; then another deed. The last step leads straight on.
  6: [
    { isForce: 1, isRepeat: 1, backStep: 1, relyonStep: 3 },
    { isRepeat: 1, backStep: 1, relyonStep: 3 },
    { backStep: 1 },
    { isRepeat: 1, backStep: 1, relyonStep: 3 },
    { backStep: 5, nextId: 301, isAutoNext: 1 },
    { backStep: 5, relyonStep: 5, nextId: 5, isAutoNext: 1 },
  ],
  7: [{ isCompleted: 1, nextId: 6 }, { isCompleted: 1 }, {}, {}],
};
const rowsOf = (id: number) => (guides[id] ?? []).map((row, i) => ({ guideId: id, step: i + 1, ...row }) as GuideRow);
const whole = (guideId: number) => ({ guideId, steps: rowsOf(guideId).map(({ step }) => step) });

it.each<[guideId: number, step: number, goesOn: unknown]>([
  [0, 0, whole(301)],
  [99, 1, ''],
  // The end of a guide
  [301, 3, whole(5)],
  [301, 9, whole(5)],
  [7, 4, '所有新手已经执行完成'],
  // Anew
  [5, 2, whole(5)],
  // As good as over
  [7, 1, whole(6)],
  [7, 2, '【检测新手7是否配置下一步引导】'],
  // From the lead-in on, until the deed is done
  [6, 1, { guideId: 6, steps: [1, 2, 3, 4, 5, 6] }],
  [6, 2, { guideId: 6, steps: [1, 2, 3, 4, 5, 6] }],
  [6, 3, { guideId: 6, steps: [5, 6] }],
  [6, 4, { guideId: 6, steps: [5, 6] }],
  [6, 5, whole(5)],
  // No way back is told
  [301, 1, ''],
])('after step %i_%i', (guideId, step, goesOn) => {
  expect(resume(rowsOf, { guideId, step })).toEqual(goesOn);
});
