import { expect, it, vi } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId, ProfileType } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { features } from '../../../core/session/features';
import { Mgr } from '../../../core/session/locator/mgr';
import { UserInfo } from '../../../core/session/records/userInfo';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { resizeStage, stage } from '../../../engine/display/stage';
import { findTouched } from '../../../engine/display/touch';
import { FriendInfo } from '../../social/friends/friendInfo';
import { payWatch } from '../payWatch';
import { menuRoutes } from './buttons';
import { seenOf, stackPlaces } from './iconColumns';
import type { UI_mainIconItem } from './ui';

const { play, view, change, tap } = inGarden({ level: 5 });
const main = () => view(ModuleId.MainModule);

it('comes and goes as it was told last', async () => {
  const { mainView } = Mgr.startModule;
  const { top } = main();
  const rest = top.y;
  mainView!.showButtons();
  mainView!.hideButtons();
  await play.pass(1000);
  expect([top.y, top.btn_menu.visible]).toEqual([rest - 300, false]);
  mainView!.showButtonsTop();
  await play.pass(1000);
  expect([top.y, top.btn_menu.visible]).toEqual([rest, true]);
});

it('follows the window, and stays away while it is hidden', () => {
  const { buttom, rightIcons } = main();
  const edges = () => [buttom.y + buttom.height, rightIcons.x + rightIcons.width];
  const sizes = [
    [1000, 1334],
    [750, 1600],
    [750, 1334],
  ];
  for (const [width, height] of sizes) {
    resizeStage(width, height);
    expect(edges()).toEqual([height, width]);
  }
  const { mainView } = Mgr.startModule;
  mainView!.hideButtonsNow();
  resizeStage(750, 1600);
  expect(edges()).toEqual([2100, 1150]);
  resizeStage(750, 1334);
  mainView!.showButtonsNow();
  expect(edges()).toEqual([1334, 750]);
});

it('keeps the old amounts while a payment is awaited, and not longer', async () => {
  const { txt_coin } = main().top;
  const before = txt_coin.text;
  payWatch.paymentEndTime = serverTime() + 3000;
  change((player) => player.bag.add(FixedItemId.Gold, 7));
  await play.pass(2000);
  expect([txt_coin.text, Mgr.data.User.gold]).toEqual([before, Number(before) + 7]);
  await play.pass(1500);
  expect(txt_coin.text).toBe(String(Number(before) + 7));
});

it('gives icons with a countdown more room, and shows enough of the next one to be known', () => {
  const stack = stackPlaces([true, false, true]);
  expect(stack).toEqual({ places: [0, 120, 220], height: 340 });
  expect([340, 290, 240].map((room) => seenOf(stack, room))).toEqual([340, 282, 182]);
});

it('tells how long a right lasts instead of its name, and not longer', async () => {
  const { timeBox, nameImg } = Mgr.startModule.mainMediator!.getMainIcon(1122)!.ui as UI_mainIconItem;
  Mgr.data.User.setProfile(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, String(serverTime() + 2500));
  await play.pass(1500);
  expect([timeBox.visible, timeBox.txt_time.text, nameImg.visible]).toEqual([true, '0小时0分钟1秒', false]);
  await play.pass(2000);
  expect([timeBox.visible, nameImg.visible]).toEqual([false, true]);
});

it('leaves the garden between its columns free, up to the icons themselves', async () => {
  const { rightIcons } = main();
  const takes = (x: number) => {
    const place = rightIcons.icons.localToGlobal(x, 50);
    return rightIcons.displayObject.contains(findTouched(stage, place.x, place.y));
  };
  expect([takes(5), takes(65)]).toEqual([false, true]);
  // Until there are icons, there is nothing to fold away.
  const arrows: boolean[] = [];
  const icons = vi.spyOn(Mgr.way, 'getRightFuns').mockReturnValue([]);
  for (const goOn of [() => icons.mockRestore(), () => {}]) {
    Mgr.way.updateActivity();
    await play.pass(100);
    arrows.push(rightIcons.btn_hide.isShown);
    goOn();
  }
  expect(arrows).toEqual([false, true]);
});

it('marks what has something for the player, also when the feature came late', async () => {
  const { hallPage, top } = main();
  let isDue = true;
  features.push({ iconDots: { [menuRoutes.btn_record.function]: { on: ['NEWS'], isDue: () => isDue } } });
  Mgr.way.updateActivity();
  await play.pass(100);
  expect([hallPage.btn_record.redPoint.visible, top.btn_menu.redPoint.visible]).toEqual([true, true]);
  isDue = false;
  Edispatch.me.dispatch('NEWS');
  await play.pass(100);
  expect(hallPage.btn_record.redPoint.visible).toBe(false);
  features.pop();
});

it('keeps the menu and the bubbles for an impatient finger', async () => {
  const { top, maskBg, tipRect } = main();
  for (const [button, sheet] of [
    [top.btn_menu, maskBg],
    [top.gold_tip, tipRect],
  ]) {
    await tap(button, 120);
    await tap(button);
    expect(sheet.visible).toBe(true);
    await tap(sheet);
    expect(sheet.visible).toBe(false);
  }
});

it('keeps its icons in sight when the level rises', async () => {
  const { leftIcons, rightIcons } = main();
  const before = [leftIcons.x, rightIcons.x];
  const [now, next] = [5, 6].map((level) => Mgr.cfg.row('UserLevel', level)!.exp);
  change((player) => player.bag.add(FixedItemId.Exp, next - now));
  await play.pass(3000);
  await tap(view(ModuleId.LevelUpModule).btn_ok);
  expect([Mgr.data.User.level, leftIcons.x, rightIcons.x]).toEqual([6, ...before]);
});

it('lets the icons move up when the last task is done, also out of sight', async () => {
  const { leftIcons, taskBar } = main();
  const { mainView } = Mgr.startModule;
  const places: number[] = [];
  for (const isComplete of [true, false]) {
    mainView!.hideButtonsNow();
    Mgr.task.isComplete = isComplete;
    Edispatch.me.dispatch(MainCmd.UPDATE_TASK);
    await play.pass(100);
    mainView!.showButtonsNow();
    places.push(leftIcons.y - taskBar.y);
  }
  expect(places).toEqual([10, 130]);
});

it('tells whose garden is visited, with the name as it was written', async () => {
  const friend = Object.assign(new FriendInfo(), { id: 7 });
  Mgr.data.Main.addPlayer(Object.assign(UserInfo.create(), { id: 7, name: 'A&B' }));
  Mgr.data.Main.Home.visitFriend = friend;
  Edispatch.me.dispatch(MainCmd.UPDATE_VISIT);
  await play.pass(100);
  const { status, friendHome } = main();
  expect([status.selectedIndex, friendHome.top.txt_uname.text]).toEqual([1, 'A&B']);
  Mgr.data.Main.Home.visitFriend = null;
  Edispatch.me.dispatch(MainCmd.UPDATE_HOME);
  await play.pass(1000);
  expect(status.selectedIndex).toBe(0);
});

it('has the rewards for purchases in its menu from the second day on, and marks them then', async () => {
  const { hallPage, top } = main();
  features.push({ iconDots: { [menuRoutes.btn_floweract.function]: { on: ['NEWS'], isDue: () => true } } });
  Mgr.way.updateActivity();
  await play.pass(100);
  for (const name of Object.keys(menuRoutes)) hallPage[name].redPoint.visible = false;
  Edispatch.me.dispatch('NEWS');
  await play.pass(100);
  const look = () => [hallPage.btn_floweract.visible, top.btn_menu.redPoint.visible];
  const firstDay = look();
  await play.pass(12 * 3_600_000, 60_000);
  await play.pass(1000);
  expect([firstDay, look()]).toEqual([
    [false, false],
    [true, true],
  ]);
  features.pop();
});
