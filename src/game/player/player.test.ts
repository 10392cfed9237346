import { expect, it, vi } from 'vitest';
import { Gardener } from '../../../test/gardener';
import { inGarden } from '../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../core/config/ids';
import { MapUnit } from '../../core/config/mapIds';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { serverTime } from '../../core/framework/time/serverTime';
import { GlobalConfig } from '../../core/platform/globalConfig';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { Msg } from '../../core/platform/prompt/msg';
import { SDKMgr } from '../../core/platform/sdkMgr';
import { Outside } from '../../core/platform/simulator/outside';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { stage } from '../../engine/display/stage';
import { BagTab, bagLists } from './bag/bagLists';
import { functionButtons } from './info/functionButtons';
import { takeHostProfile } from './info/hostProfile';

const { BagModule, ItemAlertModule, ItemSourceModule, MaterialComposeModule, AlertModule, BindTipModule } = ModuleId;
const { PersonalInfoModule, FlowerHallSettingModule, MainModule } = ModuleId;
const LEVEL = 30;
const STOREHOUSE = 2;
const [SNOW, SUN] = [40011001, 40011002];
const [DEW, POLLEN] = [20020001, 20020002];
const [COSMOS, NIGHT] = [70010002, 70010004];

const {
  play,
  view: screen,
  change,
  open,
  tap,
  told,
} = inGarden({
  level: LEVEL,
  prepare({ bag }) {
    bag.add(FixedItemId.Gold, 5000);
    bag.add(POLLEN, 27);
    bag.add(COSMOS, 1);
    const flowers = Object.values(bag.state.flowers);
    for (const [i, flower] of flowers.entries()) Object.assign(flower, { count: 1 + ((i * 7) % 30), status: 2 });
  },
});
const gardener = new Gardener(play);

it('opens the bag in the storehouse, turns its pages and sorts it', async () => {
  await gardener.openBuilding(STOREHOUSE);
  await gardener.closeScreens();
  const { mapX, mapY } = Mgr.sceneView.getNpc(MapUnit.Storekeeper) as any;
  await gardener.tapTile(mapX, mapY);
  const ui = screen(BagModule);
  const amounts = () => {
    const page = [0, 1, 2].map((i) => ui.itemPages[`page_${i}`]).find(({ visible }) => visible);
    return Array.from({ length: 20 }, (_, i) => page[`item_${i}`])
      .filter(({ visible }) => visible)
      .map((cell) => Number(cell.txt_count.text));
  };
  const counts = Mgr.data.Main.Bag.getFlowers().flatMap(({ count }) => (count > 0 ? [count] : []));
  expect(counts.length).toBeGreaterThan(20);
  expect([ui.pageLab.text, ui.btn_left.visible, ui.btn_right.visible]).toEqual(['1/2', false, true]);
  expect([amounts()[0], ui.btn_compose.visible]).toEqual([Mgr.data.getItemCount(SNOW), false]);

  const swipe = async (by: number) => {
    const { x, y } = ui.itemPages.mouseTab.localToGlobal(323, 300);
    stage.touch('down', x, y);
    for (const step of [0.2, 0.6, 1]) stage.touch('move', x + by * step, y);
    await gardener.wait(400);
    stage.touch('up', x + by, y);
    await gardener.wait(400);
  };
  await swipe(-300);
  expect([ui.pageLab.text, amounts().length]).toEqual(['2/2', counts.length - 20]);
  await swipe(-300);
  expect(ui.pageLab.text).toBe('2/2');
  await swipe(300);
  expect(ui.pageLab.text).toBe('1/2');

  for (let i = 0; i < 3; i++) await tap(ui.btn_sort, 100);
  expect(amounts()).toEqual(counts.toSorted((a, b) => b - a).slice(0, 20));
  await tap(ui.itemPages.mouseTab);
  expect(screen(ItemAlertModule).desLab2.text).toBe(String(amounts()[10]));
});

it('makes things out of others', async () => {
  const bag = await open(BagModule);
  await tap(bag.tab_2, 100);
  await tap(bag.btn_compose);
  const ui = screen(MaterialComposeModule);
  const before = [DEW, POLLEN, FixedItemId.Gold].map((id) => Mgr.data.getItemCount(id));
  expect([ui.countLab1.visible, ui.costLab.text, ui.costIcon.url]).toEqual([false, '0', '']);
  await tap(ui.btn_choose, 100);
  await tap(ui.chooseBox.list.getChildAt(0), 100);
  // Two make one.
  const most = Math.floor(before[1] / 2);
  expect([ui.chooseBox.visible, ui.maxLab.text, ui.nameLab1.text]).toEqual([
    false,
    `${most}`,
    Mgr.cfg.getItemName(POLLEN),
  ]);
  for (const _ of [1, 2]) await tap(ui.btn_add, 100);
  expect([ui.valueSlider.value, ui.costLab.text]).toEqual([3, '60']);
  await tap(ui.btn_compose);
  const made = [DEW, POLLEN, FixedItemId.Gold].map((id, i) => Mgr.data.getItemCount(id) - before[i]);
  expect([made, ui.maxLab.text]).toEqual([[3, -6, -60], `${most - 3}`]);
  // The bag below knows of it.
  const { page_0, page_1, page_2 } = bag.itemPages;
  const page = [page_0, page_1, page_2].find(({ visible }) => visible);
  const things = bagLists()[BagTab.items];
  expect(things.map((_, i) => page[`item_${i}`].txt_count.text)).toEqual(things.map(({ count }) => String(count)));

  // Diamonds for the frame are missing: the game tells where they come from.
  await tap(ui.tab3, 100);
  const night = Array.from({ length: 3 }, (_, i) => ui.mlist.getChildAt(i)).at(-1);
  await tap(night, 100);
  await tap(ui.btn_choose, 100);
  await tap(ui.chooseBox.list.getChildAt(0), 100);
  change(({ bag }) => bag.take(FixedItemId.Diamond, bag.count(FixedItemId.Diamond)));
  await gardener.wait(1000);
  await tap(ui.btn_compose);
  expect([!!screen(ItemSourceModule), Mgr.data.getItemCount(NIGHT)]).toEqual([true, 0]);
});

it('shows the player, and lets him wear his head frames', async () => {
  // As long as a name may be.
  const name = '春风里的小雏菊';
  Mgr.data.User.userName = name;
  await tap(screen(MainModule).top.head);
  const ui = screen(PersonalInfoModule);
  const cell = (i: number) => ui.list.getChildAt(i);
  expect([ui.nameLab.text, ui.idLab.text, ui.levelLab.text]).toEqual([
    name,
    `ID: ${GlobalConfig.userId}`,
    String(LEVEL),
  ]);
  expect([ui.btn_refresh.visible, ui.btn_rename.visible, ui.tab_3.visible]).toEqual([true, false, false]);
  // The button above throws its shadow on this one.
  const edge = ui.btn_copy.localToGlobal(55, 5);
  // The browser doesn't let the game copy, and at first he doesn't do it by hand either.
  vi.spyOn(Outside.prototype, 'ask').mockResolvedValueOnce(1);
  for (const expected of [[], [clientText(Words.copied)]]) {
    stage.tap(edge.x, edge.y);
    await gardener.wait(100);
    expect(told).toEqual(expected);
  }
  // The worn one, the owned one with its time, the free one, and two that are still to be had.
  expect([0, 1, 2, 3, 4].map((i) => cell(i).lock.selectedIndex)).toEqual([0, 0, 0, 1, 1]);
  expect(cell(1).timeLab.text).toMatch(/^16[78]:\d\d:\d\d$/);
  await tap(cell(4).rect, 200);
  expect([ui.showPath.selectedIndex, cell(4).btn_do.visible]).toEqual([1, false]);
  await tap(cell(1).rect, 200);
  expect([ui.showPath.selectedIndex, cell(1).btn_do.visible]).toEqual([0, true]);
  await tap(cell(1).btn_do);
  expect([Mgr.data.User.headFrame, cell(0).showTime.selectedIndex, cell(0).btn_do.visible]).toEqual([COSMOS, 1, false]);
});

it('offers heads where players have their own', async () => {
  const { platform } = PlatformConfig;
  PlatformConfig.platform = 'mavo';
  const ui = await open(PersonalInfoModule);
  PlatformConfig.platform = platform;
  expect([ui.btn_refresh.visible, ui.btn_rename.visible]).toEqual([false, true]);
  await tap(ui.tab_3, 200);
  const cell = (i: number) => ui.list.getChildAt(i);
  const locks = Array.from({ length: 10 }, (_, i) => cell(i).lock.selectedIndex);
  expect(locks).toEqual(locks.toSorted());
  expect([locks[0], locks.at(-1)]).toEqual([0, 1]);
  await tap(cell(2).rect, 200);
  await tap(cell(2).btn_do);
  expect([Mgr.data.User.headImg, ui.showPath.selectedIndex]).toEqual(['3', 0]);
  await tap(cell(9).rect, 200);
  expect([ui.showPath.selectedIndex, cell(9).btn_do.visible]).toEqual([1, false]);
});

it('takes the name of the bound account, once in a while, and leaves the reward for binding as it is', async () => {
  const { platform } = PlatformConfig;
  const { User } = Mgr.data;
  const { main } = controllers;
  const told: string[] = [];
  const prompt = vi.spyOn(Msg, 'prompt').mockImplementation((text) => void told.push(text));
  let account = 'wx_lan';
  const bindAccount = vi.spyOn(Mgr.plat, 'bindAccount').mockImplementation(({ loginType }) => {
    Object.assign(SDKMgr.me.sdk, { currentBindType: loginType, currentBindAccount: account, uname: 'Lan' });
    main.getBindResult();
  });
  const take = async () => {
    takeHostProfile();
    takeHostProfile();
    await gardener.wait(500);
    return told.splice(0);
  };
  PlatformConfig.platform = 'android';
  bindAccount({ loginType: 'wx', isBind: false });
  await gardener.wait(500);
  main.bindReward('wx');
  await gardener.wait(500);
  account = 'wx_mei';
  expect(await take()).toEqual(['正在获取更新请稍后...', '没能更新头像和昵称，请稍后再试', '已经领取过了']);
  account = 'wx_lan';
  expect([await take(), User.userName, User.isBindReward('wx')]).toEqual([['正在获取更新请稍后...'], 'Lan', true]);
  expect((await take())[0]).toMatch(/^2\d:\d\d:\d\d后可以同步头像和昵称$/);
  // What the platform's login still allows needs no binding; the server has its own clock.
  User.wechatUpdateTime = 0;
  SDKMgr.me.sdk.expiresTime = serverTime() + 1000;
  bindAccount.mockClear();
  expect([await take(), bindAccount.mock.calls.length]).toEqual([['时间还没到'], 0]);
  PlatformConfig.platform = platform;
  User.clearBind();
  for (const spy of [prompt, bindAccount]) spy.mockRestore();
});

it('unlocks a row of the flower hall and puts a flower there', async () => {
  const ui = await open(PersonalInfoModule);
  await tap(ui.tab_2, 200);
  const pages = () => [0, 3, 4].map((i) => ui.flowerList.getChildAt(i).status.selectedIndex);
  expect([pages(), ui.unLockBox.y, ui.btn_right.visible]).toEqual([[0, 0, 0], 619, true]);
  await tap(ui.unLockBox);
  await tap(screen(AlertModule).btn_sure);
  expect([pages(), ui.unLockBox.y, Mgr.data.Main.Person.maxUnlock]).toEqual([[1, 1, 0], 756, 4]);

  // A swipe over the offer turns the page, and asks nothing.
  const { x, y } = ui.unLockBox.localToGlobal(600, 60);
  stage.touch('down', x, y);
  for (const step of [50, 200, 450]) stage.touch('move', x - step, y);
  stage.touch('up', x - 450, y);
  await gardener.wait(1000);
  expect([Mgr.module.isOpen(AlertModule), ui.btn_left.visible]).toEqual([false, true]);
  await tap(ui.btn_left, 1000);

  const choose = async (place: number, flowerId: number) => {
    await tap(ui.flowerList.getChildAt(place - 1));
    const setting = screen(FlowerHallSettingModule);
    setting.input.text = Mgr.cfg.getItemName(flowerId);
    setting.input.displayObject.event('input');
    await gardener.wait(100);
    const flower = setting.list.getChildAt(0);
    const isTaken = flower.blackImg.visible;
    await tap(flower, 100);
    await tap(setting.btn_sure, 1000);
    return isTaken;
  };
  expect(await choose(1, SNOW)).toBe(false);
  expect(await choose(4, SNOW)).toBe(true);
  expect(await choose(4, SUN)).toBe(false);
  expect([1, 2, 3, 4, 5].map((place) => Mgr.data.Main.Person.getFlower(place))).toEqual([SNOW, 0, 0, SUN, -1]);
  // Tapped again, the flower leaves its place.
  await choose(1, SNOW);
  expect(Mgr.data.Main.Person.getFlower(1)).toBe(0);
});

it('asks about the account, and acts before it closes', async () => {
  const done: string[] = [];
  const answer = (words: string) => ({ words, act: () => void done.push(words) });
  const [left, right] = [answer('left'), answer('right')];
  for (const [answers, button] of [
    [{ left, right }, 'btn_cancel'],
    [{ left, right }, 'btn_sure'],
    [{ right }, 'btn_sure'],
  ] as const) {
    const ui = await open(BindTipModule, { text: '', ...answers });
    await tap(ui[button]);
    expect(Mgr.module.isOpen(BindTipModule)).toBe(false);
  }
  expect(done).toEqual(['left', 'right', 'right']);
});

it('has other buttons on other editions', () => {
  const { platform, isTS, isOpenCustomer, isShowNotice } = PlatformConfig;
  const cases: [edition: object, rows: number[]][] = [
    [{ platform: 'wx' }, [7001, 1108, 1196, 1130, 1172]],
    [{ platform: 'wx', isOpenCustomer: false }, [7001, 1108, 1130, 1172]],
    [{ platform: 'tt' }, [7001, 1108, 1130, 1172]],
    [{ platform: 'ios' }, [1173, 1171, 1108, 1130, 1172]],
    [{ platform: 'ios', isTS: true }, [1173, 1171, 1130, 1172]],
    [{ platform: 'vivo', isShowNotice: false }, [1108, 1172]],
    [{ platform: 'vonq' }, [1108, 1171, 1130, 1172]],
    [{ platform: 'android' }, [1173, 1108, 1171, 1130, 1172]],
  ];
  for (const [edition, rows] of cases) {
    Object.assign(PlatformConfig, { isTS: false, isOpenCustomer: true, isShowNotice: true, ...edition });
    expect(functionButtons().map(({ row }) => row)).toEqual(rows);
  }
  Object.assign(PlatformConfig, { platform, isTS, isOpenCustomer, isShowNotice });
  expect(Mgr.way.checkOpen(ActAndFunType.Code_Exchange)).toBe(true);
});
