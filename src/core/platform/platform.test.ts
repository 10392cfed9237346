import { createHash } from 'node:crypto';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { NotifyMgr } from '../../../extras/platform/notifyMgr';
import { useClock } from '../../engine/display/clock';
import { GObject } from '../../engine/toolkit/object';
import { MiniFsSystem } from '../framework/assets/miniFsSystem';
import { SingletonUtil } from '../framework/pools/singleton';
import { ButtonUtils } from './buttonUtils';
import { PlatformConfig } from './platformConfig';
import { PlatMgr } from './platMgr';
import { identificationReg, nameReg } from './service/identityRules';
import { signatureOf } from './service/signature';
import { surround } from './simulator/start';

const digest = (text: string) => createHash('md5').update(text).digest('hex').toUpperCase();
const page = globalThis as Record<string, any>;

beforeEach(() => SingletonUtil.clear());
afterEach(() => {
  useClock();
  page.GAME_CONFIG = page.sdkImpl = page.miniGameHost = undefined;
  MiniFsSystem.enableMiniFsSystem(null);
});

it('signs values whatever their order, and nothing that is empty', () => {
  const expected = '0=10&1=9&2=a b&key=k';
  expect(signatureOf(['9', ' a b', '', '10'], 'k')).toBe(signatureOf(['a b ', '10', '  ', '9'], 'k'));
  expect(signatureOf(['9', ' a b', '', '10'], 'k')).toBe(digest(expected));
  expect(signatureOf([], 'k')).toBe(digest('key=k'));
  expect(signatureOf(['花'], 'k')).toBe(digest('0=花&key=k'));
});

it.each([
  // edition, device, host, iosPayType, open purchases: pay type, channel, whether one can pay
  ['wx', 'android', '', undefined, false, 'midasWx', 'android', true],
  ['wx', 'ios', '', undefined, false, 'iosWx', 'ios', false],
  ['wx', 'ios', '', '3', true, 'linkWx', 'ios', true],
  ['tt', 'ios', 'Dezudi', undefined, false, 'iosWx', 'ios', true],
  ['tt', 'ios', 'novelapp', '2', false, 'linkWxTt', 'ios', false],
  ['tt', 'ios', 'other', undefined, true, 'tt', 'ios', false],
  ['ios', 'ios', '', undefined, false, 'ios', 'apple', true],
])(
  'pays on %s (%s %s, %s, %s) by %s',
  (platform, system, appName, iosPayType, isOpenRecharge, payType, channel, can) => {
    page.GAME_CONFIG = { platform, iosPayType, isOpenRecharge };
    PlatformConfig.initConfig();
    surround(platform, { service: '', ask: async () => 0, system, appName });
    PlatMgr.me.startup();
    PlatMgr.me.initPlatform();
    const edition = PlatMgr.me.platform;
    expect([edition.payType, edition.channel, PlatMgr.me.isOpenPay()]).toEqual([payType, channel, can]);
  },
);

it('reads switches, defaults and absent keys of the configuration', () => {
  const shown = (isShowNotice: unknown) => {
    page.GAME_CONFIG = { isShowNotice };
    PlatformConfig.initConfig();
    return PlatformConfig.isShowNotice;
  };
  expect([undefined, '', 0, '1', 1, true].map(shown)).toEqual([true, true, true, true, true, true]);
  expect(['0', false, 'no'].map(shown)).toEqual([false, false, false]);
  const { tsVersion, config, iosPayType, resRoot } = PlatformConfig;
  expect([tsVersion, config, iosPayType, resRoot]).toEqual([1000, 'config', '1', undefined]);
  expect(() => PlatMgr.me.create('h5')).toThrow('platform not case at PlatformFactory.creatPlatform');
});

it('knows an ID number and a name', () => {
  const ids = ['1'.repeat(15), `${'1'.repeat(17)}X`, '1'.repeat(18), '1'.repeat(16), `${'1'.repeat(17)}Y`, '1 '];
  expect(ids.map((id) => identificationReg.test(id))).toEqual([true, true, true, false, false, false]);
  const names = ['小满', '阿依古丽·买买提', '满', '一二三四五', 'Li'];
  expect(names.map((name) => nameReg.test(name))).toEqual([true, true, false, false, false]);
});

it('binds one tap handler to a target, with its arguments, and takes all listeners off', () => {
  const target = new GObject();
  const taps: unknown[] = [];
  target.onClick(() => taps.push('other'));
  for (const id of [1, 2]) ButtonUtils.addClickEvent(target, null, (value: number) => taps.push(value), [id]);
  target.displayObject.event('pointertap', {});
  ButtonUtils.removeClickEvent(target);
  target.displayObject.event('pointertap', {});
  expect(taps).toEqual(['other', 2]);
});

it('notifies the last listener first, and forgets an owner everywhere', () => {
  const heard: string[] = [];
  const [a, b] = ['a', 'b'].map((name) => () => heard.push(name));
  const owner = {};
  for (const callback of [a, b, b]) NotifyMgr.registerNotify('x', callback, owner);
  NotifyMgr.registerNotify('y', a, owner);
  NotifyMgr.sendNotification('x');
  NotifyMgr.removeThisObjectNotify(owner);
  NotifyMgr.sendNotification('x');
  expect([heard, NotifyMgr.hasNotification('y')]).toEqual([['b', 'a'], false]);
});
