import { afterAll, beforeAll, expect, it } from 'vitest';
import { type RunningServer, startServer } from '../../server/main';
import { Visitor } from './visitor';

let server: RunningServer;
let visitor: Visitor;

beforeAll(async () => {
  server = await startServer();
  visitor = await Visitor.arrive();
});
afterAll(async () => {
  await visitor.leave();
  await server.close();
});

it('takes a name in Chinese, and shows its garden', async () => {
  await visitor.page.goto(`${server.address}?platform=ios&review=true`);
  await visitor.type([422, 596], '小花园');
  await visitor.type([422, 691], 'daisy');
  await visitor.picture('login');
  await visitor.tap([144, 1045]);
  await visitor.tap([375, 812]);
  await visitor.untilPlayable();
  await visitor.picture('first garden');
  expect(visitor.errors).toEqual([]);
});
