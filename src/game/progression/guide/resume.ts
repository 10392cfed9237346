import type { Cfg } from '../../../core/config/tables';

export type GuideRow = Cfg<'Guide'>;

/** A guide, and those of its steps that are gone through, in their order. */
export interface GuideRun {
  readonly guideId: number;
  readonly steps: readonly number[];
}

/** The last step that was done; 0 and 0 before the first. */
export interface LastStep {
  readonly guideId: number;
  readonly step: number;
}

/** What new players begin with. */
export const FIRST_GUIDE = 301;

export const wholeGuide = (guideId: number, rows: readonly GuideRow[]): GuideRun => ({
  guideId,
  steps: rows.map(({ step }) => step),
});

/**
 * Where the guides go on after whatever has cut them off. A text says why they don't: '' when there is nothing to say.
 *
 * What a step has brought may be gone with the game that was running: a screen that it opened, a seed in the hand. Such
 * steps are done again (`isRepeat`), from `backStep` on, unless the one that they led to (`relyonStep`) is done.
 */
export function resume(rowsOf: (guideId: number) => readonly GuideRow[], last: LastStep): GuideRun | string {
  const begin = (guideId: number): GuideRun | string => {
    const rows = rowsOf(guideId);
    return rows.length > 0 ? wholeGuide(guideId, rows) : '';
  };
  if (last.guideId <= 0 || last.step <= 0) return begin(FIRST_GUIDE);

  const { guideId } = last;
  const rows = rowsOf(guideId);
  const end = rows.at(-1);
  if (!end) return '';
  if (last.step >= end.step) return end.nextId > 0 ? begin(end.nextId) : '所有新手已经执行完成';

  const done = rows[last.step - 1];
  if (!done.isForce && !rows[0].isForce && done.isRepeat) return begin(guideId);
  if (done.isCompleted) return done.nextId > 0 ? begin(done.nextId) : `【检测新手${guideId}是否配置下一步引导】`;
  if (!done.backStep) return '';

  const redone = rows.slice(done.backStep - 1, last.step);
  const lasting = new Set(redone.filter(({ isRepeat }) => !isRepeat).map(({ step }) => step));
  const steps = [...redone.filter(({ isRepeat }) => isRepeat), ...rows.slice(last.step)]
    .filter(({ relyonStep }) => !lasting.has(relyonStep))
    .map(({ step }) => step);
  if (steps.length > 0) return { guideId, steps };
  return end.nextId > 0 && end.isAutoNext ? begin(end.nextId) : '';
}
