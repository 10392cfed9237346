import { expect, it } from 'vitest';
import { visit } from './visitor';

const trip = visit();

it('takes a name in Chinese, and shows its garden', async () => {
  const { server, visitor } = trip;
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

it.each([
  ['', 'configSetting.js'],
  ['app_platform_json = { isPublish: true };', 'app_ver_json'],
  ['app_platform_json = { platform: "moon" };', 'moon'],
])('says what is wrong with the start-up configuration "%s"', async (body, missing) => {
  const { server, visitor } = trip;
  await visitor.page.route('**/configSetting.js', (route) => route.fulfill({ body, contentType: 'text/javascript' }));
  await visitor.page.goto(server.address);
  await visitor.page.getByText(missing).waitFor();
  await visitor.page.unroute('**/configSetting.js');
});
