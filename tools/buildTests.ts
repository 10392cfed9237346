import { buildClient } from './client';
import { buildContent } from './content';
import { progress } from './progress';

/** What tests load, and the client for the journeys. The build has a process of its own, which gives its memory back. */
const bar = progress();
await buildContent(bar.report);
if (process.argv.includes('client')) {
  bar.report('client', 0, 1);
  await buildClient();
}
bar.end();
