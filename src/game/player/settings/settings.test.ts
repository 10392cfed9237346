import { beforeAll, expect, it } from 'vitest';
import { debugRoutes } from '../../../../server/game/debugRoutes';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { GlobalConfig } from '../../../core/platform/globalConfig';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { faultOf } from '../../../core/session/records/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { storage } from '../../../engine/display/storage';
import { dayText } from './dailyRecord';
import { noticesFor } from './notice';

const { NoticeModule, SettingModule, RenameModule, CodeModule, DailyRecordModule, GmModule, BagModule } = ModuleId;
const { Gold, Diamond, Exp, VipDays } = FixedItemId;
const DAY = 86_400_000;
/** A reply and the items that fly with it. */
const ANSWER = 2500;

const { play, view, player, count, change, enter, open, tap, loseAnswer } = inGarden();

beforeAll(() => {
  Object.assign(play.login.routes, debugRoutes(play.game));
});

it('begins the day with the notices, and goes on when they are closed', async () => {
  const isGreeted = () => {
    Mgr.module.closeModuleAll([ModuleId.MainModule]);
    return Mgr.startModule.isOpenComplete;
  };
  change(({ bag }) => bag.add(Exp, play.game.tables.row('UserLevel', 5)!.exp));
  await enter();
  await play.until('the end of the greetings', isGreeted);
  await enter();
  expect(Mgr.module.isOpen(NoticeModule)).toBe(false);

  await play.pass(DAY, 60_000);
  await enter();
  const ui = view(NoticeModule);
  const shown = () => [ui.countLab.text, ui.btn_left.visible, ui.btn_right.visible];
  expect(shown()).toEqual(['1/3', false, true]);
  for (let i = 2; i <= 3; i++) await tap(ui.btn_right);
  expect(shown()).toEqual(['3/3', true, false]);
  expect(ui.noticeList.numItems).toBe(Mgr.cfg.rows('Notice')[2].content.length);
  expect(Mgr.startModule.isOpenComplete).toBe(false);
  await tap(ui.btn_close);
  expect(Mgr.module.getOpenModules()).toEqual([ModuleId.LoginRewardModule]);
  await play.until('the end of the greetings', isGreeted);
});

it('shows the notices of an edition from their first to their last moment', () => {
  const row = (noticeId: number, startTime: number, endTime: number, platform = 'wx') =>
    ({ noticeId, startTime, endTime, platform }) as Cfg<'Notice'>;
  const rows = [row(4, 0, 100), row(3, 101, 200), row(2, 0, 99), row(1, 100, 200), row(5, 0, 200, 'tt')];
  expect(noticesFor(rows, 'wx', 100).map(({ noticeId }) => noticeId)).toEqual([1, 4]);
});

it('keeps the switches on the device', async () => {
  const ui = await open(SettingModule);
  const isOn = () => [1, 2, 3, 4, 5].map((i) => ui[`stateBtn${i}`].yesImg.visible);
  // Only VIPs water everything at once.
  expect(isOn()).toEqual([true, true, true, false, true]);
  for (const i of [1, 3, 4]) await tap(ui[`stateBtn${i}`], 50);
  Mgr.module.closeModule(ModuleId.VIPModule);
  await play.pass(500);
  expect(isOn()).toEqual([false, true, false, false, true]);
  expect(['effectmusic', 'isHarvestAll', 'isWaterAll'].map((key) => storage.get(key))).toEqual(['0', '0', '1']);
  await tap(ui.stateBtn1, 50);
  for (const isMusicOn of [false, true]) {
    await tap(ui.stateBtn2, 50);
    expect(SoundMgr.me.isMusicOn).toBe(isMusicOn);
  }

  Mgr.data.addItem(VipDays, 1);
  await play.pass(700);
  Mgr.module.closeModuleAll([ModuleId.MainModule, SettingModule]);
  await play.pass(700);
  expect(ui.stateBtn4.yesImg.visible).toBe(true);
  await tap(ui.stateBtn4, 50);
  expect([ui.stateBtn4.yesImg.visible, storage.get('isWaterAll')]).toEqual([false, '0']);
});

it.each([
  ['六个汉字名字', 12, undefined],
  ['三个字a', 6, 'CN_275'],
  ['abcdef', 6, undefined],
  ['小骗子', 12, 'CN_720'],
  ['小❤️花', 12, undefined],
  ['👨‍👩‍👧花', 12, undefined],
  ['花\u200b花', 12, 'CN_720'],
  ['花\n花', 12, 'CN_720'],
  ['\u202e花花', 12, 'CN_720'],
  ['\u3164', 12, 'CN_720'],
  ['\u0301', 12, 'CN_720'],
])('judges the name %j with room for %i', (name, width, fault) => {
  expect(faultOf(name, width, StringUtil.validate)).toBe(fault);
});

it('gives the first new name for nothing, and takes diamonds for the next', async () => {
  const rename = async (name: string) => {
    const ui = await open(RenameModule);
    const isPriced = ui.countBox.visible;
    ui.input.text = name;
    await tap(ui.btn_sure, ANSWER);
    return isPriced;
  };
  change(({ bag }) => bag.add(Diamond, 100));
  await play.pass(1000);
  const diamonds = player().bag.count(Diamond);
  await rename('  ');
  expect(Mgr.module.isOpen(RenameModule)).toBe(true);
  // The answer is lost with the line, and comes by the next.
  await loseAnswer('C_USER_EDIT', async () => expect(await rename(' 阿梨 ')).toBe(false));
  expect([Mgr.data.User.userName, player().bag.count(Diamond)]).toEqual(['阿梨', diamonds]);
  expect([await rename('小满'), Mgr.data.User.userName]).toEqual([true, '小满']);
  expect([player().bag.count(Diamond), count(Diamond)]).toEqual([diamonds - 100, diamonds - 100]);
});

it('gives what a code stands for, once', async () => {
  const ui = await open(CodeModule);
  const gold = count(Gold);
  for (const code of ['百花齐放', '百花齐放', 'constructor']) {
    ui.codeInput.text = code;
    await tap(ui.btn_sure, ANSWER);
    expect(ui.codeInput.text).toBe('');
  }
  expect([count(Gold), player().bag.count(Gold)]).toEqual([gold + 500, gold + 500]);
});

it('tells what the last days brought', async () => {
  expect([20260305, 20261231].map(dayText)).toEqual(['2026/03/05', '2026/12/31']);
  const { bag } = player();
  bag.add(Gold, 30);
  bag.take(Gold, 10);
  await play.pass(DAY, 60_000);
  change(({ bag }) => bag.add(Gold, 7));
  const ui = await open(DailyRecordModule);
  expect([ui.valueLab1.text, ui.btn_left.visible, ui.btn_right.visible]).toEqual(['7', true, false]);
  const day = ui.timeLab.text;
  await tap(ui.btn_left, 100);
  expect([Number(ui.valueLab1.text) > 30, ui.btn_right.visible, ui.timeLab.text < day]).toEqual([true, true, true]);
});

it('lets makers have things, tasks and shortcuts', async () => {
  await enter({ isOpenGM: true });
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  const ui = await open(GmModule);
  const gold = player().bag.count(Gold);
  const row = ui.list.getChildAt(1);
  row.txt_count.text = '25';
  await tap(row.btn_add, ANSWER);
  expect([player().bag.count(Gold), count(Gold)]).toEqual([gold + 25, gold + 25]);
  ui.input.text = '金币';
  await tap(ui.btn_tran, 100);
  expect(ui.txt_tranId.text).toBe(String(Gold));
  ui.txt_taskId.text = '5';
  await tap(ui.btn_task, ANSWER);
  expect(Mgr.task.mainTask?.id).toBe(5);

  const codes = await open(CodeModule);
  codes.codeInput.text = `#${BagModule}`;
  await tap(codes.btn_sure);
  expect([Mgr.module.isOpen(BagModule), codes.codeInput.text]).toEqual([true, `#${BagModule}`]);
});

it('refuses what makes no sense to the console', () => {
  const routes = debugRoutes(play.game);
  const gold = player().bag.count(Gold);
  const ask = (query: string) => {
    const response = { statusCode: 200 };
    const call = { query: new URLSearchParams(query), body: '', headers: {}, method: 'GET', address: 'here' };
    routes['api/game/sendEntity'](call, response as never);
    return response.statusCode;
  };
  const id = GlobalConfig.userId;
  const queries = [`itemId=${Gold}&num=-5`, `itemId=5&num=1`, `itemId=${Gold}`].map((query) => `userId=${id}&${query}`);
  expect([...queries, `userId=5&itemId=${Gold}&num=1`].map(ask)).toEqual([400, 400, 400, 400]);
  expect(player().bag.count(Gold)).toBe(gold);
});
