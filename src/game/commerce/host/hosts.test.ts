import { beforeAll, describe, expect, it, vi } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Rpc } from '../../../core/net/rpc';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { surround } from '../../../core/platform/simulator/start';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { resizeStage, stage } from '../../../engine/display/stage';
import { windowPlace } from './gameClub';

const { TtSliderBarModule, SubsribeModule, GameClubMainModule, MainModule, RewardAlertModule } = ModuleId;
const { Gold, Diamond, Water } = FixedItemId;
const [MINUTE, HOUR] = [60_000, 3_600_000];

const { play, view, open, tap, count, told, enter, loseAnswer } = inGarden({ level: 6 });
/** What the player answers the host; "yes" when nothing is left. */
const answers: number[] = [];
const asked: string[] = [];
const ask = async (question: string) => {
  asked.push(question);
  return answers.shift() ?? 0;
};
async function enterAt(platform: string, config = {}): Promise<void> {
  surround(platform, { service: 'http://garden/', ask });
  await enter({ platform, ...config });
}
async function closeReward(): Promise<void> {
  Mgr.module.closeModule(RewardAlertModule);
  await play.pass(700);
}

describe('the host with a sidebar', () => {
  beforeAll(() => enterAt(PlatformEnum.PF_TT, { tmplIds: ['a', 'b', 'c'] }));

  it('rewards whoever comes in by it, every day anew', async () => {
    const ui = await open(TtSliderBarModule);
    expect([ui.btn_look.visible, ui.btn_get.visible, ui.des3Lab.text]).toEqual([true, false, '今日可领取']);
    await tap(ui.btn_look);
    expect([ui.btn_look.visible, ui.btn_get.enabled]).toEqual([false, true]);
    const [gold, water] = [count(Gold), count(Water)];
    await loseAnswer('C_SIDEBAR_REWARD_V2', () => tap(ui.btn_get));
    await tap(ui.btn_get, 2000);
    expect([count(Gold) - gold, count(Water) - water]).toEqual([2000, 10]);
    expect([ui.btn_get.enabled, ui.btn_get.text, ui.des3Lab.text]).toEqual([false, '已领取', '明日可领取']);
    await closeReward();
    await play.pass(13 * HOUR, 10 * MINUTE);
    await play.pass(2000);
    expect([ui.btn_get.enabled, ui.des3Lab.text, Mgr.data.User.ttSliderRewardDays]).toEqual([true, '今日可领取', 1]);
  });

  it('rewards an icon on the desktop once', async () => {
    const ui = await open(TtSliderBarModule);
    await tap(ui.tab_desk);
    answers.push(1);
    await tap(ui.btn_add);
    expect([ui.btn_add.visible, ui.btn_get2.visible]).toEqual([true, false]);
    await tap(ui.btn_add);
    const before = count(Diamond);
    await loseAnswer('C_COLLECT_REWARD', () => tap(ui.btn_get2));
    await tap(ui.btn_get2, 2000);
    await closeReward();
    await tap(ui.btn_get2);
    expect([count(Diamond) - before, ui.btn_get2.text]).toEqual([30, '已领取']);
  });

  it('pays for all reminders once', async () => {
    SDKMgr.me.sdk.subscriptionsSetting = undefined;
    const ui = await open(SubsribeModule);
    expect([ui.btn3.visible, ui.btn_all.visible, ui.btn_reward.visible]).toEqual([false, true, false]);
    // The host hears of it, the server doesn't.
    play.isOnline = false;
    play.cut();
    await tap(ui.btn_all);
    play.isOnline = true;
    await play.until('the line', () => Rpc.me.isConnected);
    await open(SubsribeModule);
    expect([ui.btn0.visible, ui.img_get2.visible, ui.btn_reward.visible]).toEqual([false, true, true]);
    const before = count(Diamond);
    await loseAnswer('C_TT_SUBSCRIBE_REWARD', () => tap(ui.btn_reward));
    await tap(ui.btn_reward, 2000);
    expect([count(Diamond) - before, ui.btn_reward.text, ui.btn_reward.enabled]).toEqual([20, '已领取', false]);
  });

  it('offers a reminder twice a day, with a pause between', async () => {
    const offers = async (wait: number) => {
      asked.length = 0;
      await play.pass(wait, 1000);
      Mgr.subscription.checkSubscript(2);
      await vi.dynamicImportSettled();
      await play.pass(100);
      return asked.length;
    };
    const sent: string[] = [];
    play.onSend = (name) => sent.push(name);
    expect([await offers(0), await offers(MINUTE), await offers(1.2 * MINUTE), await offers(HOUR)]).toEqual([
      1, 0, 1, 0,
    ]);
    play.onSend = null;
    expect(sent.filter((name) => name === 'C_TT_FEED_SUBSCRIBE')).toHaveLength(2);
  });

  it('films the garden for half a minute, and shares the film', async () => {
    const { btn_video, txt } = Mgr.startModule.mainMediator!.ttVideoView!.disObj as any;
    await tap(btn_video, 2500);
    expect(txt.text).toBe('00:02');
    asked.length = 0;
    await tap(btn_video);
    expect([told, asked]).toEqual([['录制时间不能小于4秒'], []]);
    await tap(btn_video, 32_000);
    expect(asked[0]).toMatch('视频录制分享');
    // A slow host hands the film over when the next one runs.
    let handOver!: (film: { videoPath: string }) => void;
    const slow = { start() {}, stop() {}, onStop: (listener: typeof handOver) => (handOver = listener) };
    vi.spyOn((globalThis as any).tt, 'getGameRecorderManager').mockReturnValue(slow);
    for (const ms of [5000, 100, 1500]) await tap(btn_video, ms);
    asked.length = 0;
    handOver({ videoPath: 'late.mp4' });
    expect([asked.length, txt.text]).toEqual([1, '00:01']);
    await tap(btn_video);
  });
});

describe('the host with a club', () => {
  beforeAll(() => enterAt(PlatformEnum.PF_WX));

  it('has a button in the menu, and rewards what the player does there', async () => {
    expect(view(MainModule).hallPage.btn_gameClub.visible).toBe(true);
    const doors = vi.spyOn((globalThis as any).wx, 'createGameClubButton');
    const ui = await open(GameClubMainModule);
    // Also where each point of the window has several pixels.
    const [width, height] = [750, 1334];
    resizeStage(2 * width, 2 * height);
    const door = windowPlace(ui.btn_gameclub, { width, height });
    expect([door.width, door.height].map(Math.round)).toEqual([ui.btn_gameclub.width, ui.btn_gameclub.height]);
    // In a wider window than the garden, the stage stands in the middle.
    const beside = 100;
    resizeStage(Math.floor(2.3 * height) + 2 * beside, height);
    const { left } = windowPlace(ui.btn_gameclub, { width: stage.width + 2 * beside, height });
    expect(left).toBeCloseTo(ui.btn_gameclub.localToGlobal(0, 0).x + beside);
    resizeStage(width, height);
    const [signIn, like, , , back] = [0, 1, 2, 3, 4];
    answers.push(signIn, like, back);
    (doors.mock.results[0].value as any).open();
    await play.pass(700);

    await tap(ui.tab2);
    const before = count(Diamond);
    await loseAnswer('C_GAME_CIRCLE_REWARD', () => tap(ui.btn_get));
    await tap(ui.btn_get, 2000);
    expect([count(Diamond) - before, ui.btn_get.text, ui.btn_get.enabled]).toEqual([30, '已领取', false]);

    await tap(ui.tab3);
    const water = count(Water);
    for (const cell of [ui.sign_0, ui.sign_0, ui.sign_4]) await tap(cell, 2000);
    expect([count(Water) - water, told.slice(-2)]).toEqual([20, ['已经领取奖励', '领取条件不足']]);

    await tap(ui.tab4);
    expect(ui.taskList.getChildAt(0).btn_buy.enabled).toBe(false);
    answers.push(like, like, back);
    // The line dies while he is there.
    play.cut();
    (doors.mock.results[0].value as any).open();
    await play.pass(2000);
    const gold = count(Gold);
    await tap(ui.taskList.getChildAt(0).btn_buy, 2000);
    expect([count(Gold) - gold, ui.taskList.getChildAt(0).btn_buy.text]).toEqual([2000, '已领取']);

    (globalThis as any).wx.getGameClubData = () => {};
    await play.pass(24 * HOUR, 10 * MINUTE);
    await play.pass(2000);
    const { btn_buy } = ui.taskList.getChildAt(0);
    expect([btn_buy.text, btn_buy.enabled]).toEqual(['领取谢礼', false]);
  });
});

it('hides what the host has not', async () => {
  surround(PlatformEnum.PF_TT, { service: 'http://garden/', ask });
  Object.assign(globalThis, { tt: undefined });
  await enter({ platform: PlatformEnum.PF_TT });
  const { buttom } = view(MainModule);
  expect([buttom.btn_sidebar.visible, buttom.btn_ttservice.visible, Mgr.startModule.mainMediator!.ttVideoView]).toEqual(
    [false, false, undefined],
  );
  surround(PlatformEnum.PF_WX, { service: 'http://garden/', ask });
  Object.assign(globalThis, { wx: undefined });
  await enter({ platform: PlatformEnum.PF_WX });
  expect(view(MainModule).hallPage.btn_gameClub.visible).toBe(false);
});
