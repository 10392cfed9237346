import { buildContent, type Report } from '../tools/content';

/** The runner keeps no line in its place, so each step has only one. */
const report: Report = (step, done) => {
  if (done === 0) console.log(`Building ${step} …`);
};

/** Tests load what the game loads: it is also there for whoever starts them from an editor. */
export const setup = (): Promise<void> => buildContent(report);
