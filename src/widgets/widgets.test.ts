import { beforeEach, expect, it } from 'vitest';
import { HUE } from '../../content/art/colours';
import * as common from '../../interface/common';
import * as widgets from '../../interface/widgets';
import { TestSession } from '../../test/testSession';
import { PackageCompiler } from '../../tools/packageCompiler';
import { TimeMgr } from '../core/framework/time/timeMgr';
import { Mgr } from '../core/session/locator/mgr';
import { TaskInfo } from '../core/session/records/taskInfo';
import { UserInfo } from '../core/session/records/userInfo';
import { BaseRender } from '../core/ui/screen/baseRender';
import { setServices } from '../core/ui/services';
import { Touch } from '../engine/display/touch';
import type { Bound } from '../engine/toolkit/bound';
import type { GObject } from '../engine/toolkit/object';
import { UIPackage } from '../engine/toolkit/package';
import { BoxBar } from './boxBar';
import { countDown } from './countDown';
import { CountPicker } from './countPicker';
import { rankList, showPlain } from './ranks';
import { recordList } from './records';
import { renderMoneyButton, renderMoneyWord } from './render/prices';
import { taskList } from './tasks';
import { TopEffectPlay } from './topEffectPlay';

type Widgets = { [N in keyof typeof widgets]: Bound<(typeof widgets)[N]> };

const COIN = 5;
let session: TestSession;
let screen: BaseRender;

beforeEach(() => {
  session = new TestSession({
    Item: [{ itemId: COIN, type: 2001, icon: 'coin', itemName: 'COIN' }],
    ClientCn: ['CN_140', 'CN_334', 'CN_552', 'CN_490', 'CN_623'].map((id) => ({ id, value: id })),
  });
  TimeMgr.me.startup();
  setServices();
  for (const { id, name, components } of new PackageCompiler({ common, widgets }).packages.values()) {
    if (!UIPackage.getByName(name)) UIPackage.add(`resource/UI/${name}`, { id, name, atlases: [], items: components });
  }
});

/** One of the sample components on an open screen. */
function open<N extends keyof Widgets>(name: N): Widgets[N] {
  screen = new BaseRender();
  screen.viewComponent = UIPackage.createObject('widgets', name);
  screen.startRender(null);
  return screen.ui;
}
function tap(target: GObject): void {
  for (const event of [Touch.DOWN, Touch.UP, Touch.CLICK]) if (target.visible) target.displayObject.event(event);
}
function pass(ms: number): void {
  for (const end = session.now + ms; session.now < end; ) {
    session.now += 40;
    TimeMgr.me.onEnterFrame();
  }
}

const user = (id: number, name: string) => Object.assign(new UserInfo(), { id, name });

it('counts down on each label once a second, and says once that it is over', () => {
  open('taskView');
  const labels = [{ text: '' }, { text: '' }];
  const over: string[] = [];
  countDown(screen, labels[0], session.now + 5000, undefined, () => over.push('first'));
  countDown(screen, labels[1], session.now + 60_000);
  pass(3100);
  expect(labels.map(({ text }) => text)).toEqual(['00:00:01', '00:00:56']);
  // The cell is used for something else.
  countDown(
    screen,
    labels[1],
    session.now + 2000,
    (left) => `${left > 0}`,
    () => over.push('second'),
  );
  pass(6000);
  expect([labels.map(({ text }) => text), over]).toEqual([
    ['00:00:00', 'false'],
    ['first', 'second'],
  ]);
  countDown(screen, labels[0], session.now + 9000);
  screen.stopRender();
  pass(3000);
  expect(labels[0].text).toBe('00:00:09');
});

it('lets choose from one up to what there is', () => {
  const ui = open('buyView');
  let most = 30;
  const picker = new CountPicker(screen, ui, () => most);
  picker.set(1);
  tap(ui.btn_sub);
  tap(ui.btn_add);
  expect([picker.count, ui.buyLab.text, ui.btn_sub.grayed, ui.btn_add.grayed]).toEqual([2, '2', false, false]);
  tap(ui.btn_max);
  expect([picker.count, ui.btn_add.grayed]).toEqual([30, true]);
  // Meanwhile it was spent.
  most = 0;
  tap(ui.btn_add);
  expect(picker.count).toBe(1);
});

it('lists tasks in their order, and does what their buttons say', () => {
  const ui = open('taskView');
  const taken: number[] = [];
  const ways: number[] = [];
  Mgr.way.goto = (id) => !ways.push(id);
  const list = taskList(
    screen,
    ui.list,
    (id) => ({ desId: '', rewardItems: [{ entityID: COIN, value: id }], wayId: id === 2 ? 1001 : 0 }),
    ({ id }) => taken.push(id),
  );
  const task = (id: number, finishCount: number, status = 0) =>
    Object.assign(new TaskInfo(), { id, count: 5, finishCount, status });
  list.show([task(4, 7), task(2, 0), task(3, 4), task(1, 5, 1)]);
  const rows = [0, 1, 2, 3].map((i) => ui.list.getChildAt(i) as Widgets['task']);
  expect(
    rows.map((row) => [row.reward0.countLab.text, row.btn_get.visible, row.btn_go.visible, row.ylqImg.visible]),
  ).toEqual([
    ['x4', true, false, false],
    ['x2', false, true, false],
    ['x3', true, false, false],
    ['x1', false, false, true],
  ]);
  expect([rows[2].btn_get.label_gray.text, rows[0].reward1.visible]).toEqual(['CN_334', false]);
  for (const row of rows) for (const button of [row.btn_get, row.btn_go]) tap(button);
  expect([taken, [...new Set(ways)]]).toEqual([[4], [1001]]);
});

it('puts boxes where their points lie, shows what is in them, and opens each once', () => {
  const ui = open('taskView');
  const taken = new Set<number>();
  const boxes = new BoxBar(
    screen,
    ui,
    [ui.box0, ui.box1, ui.box2],
    [20, 50].map((target) => ({
      target,
      rewards: [{ entityID: COIN, value: target }],
      isTaken: () => taken.has(target),
      take: () => taken.add(target),
    })),
  );
  boxes.show(30);
  const middle = (box: GObject) => Math.round(box.x + (box.pivotAsAnchor ? 0 : box.width / 2) - ui.pb.x);
  expect([middle(ui.box0), middle(ui.box1), ui.box2.visible]).toEqual([ui.pb.width * 0.4, ui.pb.width, false]);
  expect([ui.pb.value, ui.box0.status.selectedIndex, ui.box1.status.selectedIndex]).toEqual([60, 1, 0]);
  tap(ui.box1);
  expect([ui.rewardInfo.visible, ui.rewardInfo.rewardList.numItems]).toEqual([true, 1]);
  tap(ui.blackRect);
  TopEffectPlay.me.play = (_name, _action, done) => done?.();
  tap(ui.box0);
  boxes.show();
  tap(ui.box0);
  expect([ui.rewardInfo.visible, [...taken], ui.box0.status.selectedIndex, ui.touchable]).toEqual([
    false,
    [20],
    2,
    true,
  ]);
});

it('shows the first three with medals, and the player who is not among them', () => {
  const ui = open('rankView');
  Mgr.data.User.userId = 9;
  const names = ['a', 'b', 'c', '<b>d</b>'];
  const entries = names.map((name, index) => ({ index, value: 10 - index, user: user(index + 1, name) }));
  const ranks = rankList(screen, ui.list, ui.myInfo);
  ranks.show(entries, 3);
  const fourth = ui.list.getChildAt(3) as Widgets['rank'];
  expect([fourth.rank.selectedIndex, fourth.rankLab.text, fourth.nameLab.text]).toEqual([3, '4', '<b>d</b>']);
  const own = () => [ui.myInfo.rank.selectedIndex, ui.myInfo.rankLab.text, ui.myInfo.valueLab.text];
  expect(own()).toEqual([3, 'CN_490', '3']);
  Mgr.data.User.userId = 2;
  ranks.show(entries);
  expect([own()[0], own()[2]]).toEqual([1, '9']);
  const marked = (open('record') as Widgets['record']).desLab;
  showPlain(marked, '<b>d</b>');
  expect(marked.text).toBe('&lt;b&gt;d&lt;/b&gt;');
});

it('makes a row of records as high as its words', () => {
  const ui = open('recordView');
  recordList(screen, ui.list, (words: string) => words).render(['短', '长'.repeat(90)]);
  const [short, long] = [0, 1].map((i) => ui.list.getChildAt(i)!);
  expect(long.height).toBeGreaterThan(short.height + 60);
  expect(long.y).toBeGreaterThanOrEqual(short.y + short.height);
});

it('makes a dialog as high as its rows, or as what its empty list says', () => {
  const ui = open('recordView');
  const [{ y, height }, note] = [ui.bg, ui.list_empty];
  const lines = recordList(screen, ui.list, (words: string) => words);
  lines.render([]);
  const foot = ui.bg.y + ui.bg.height;
  expect([note.visible, ui.bg.height < height - 300, ui.cb.y < foot]).toEqual([true, true, true]);
  expect([note.y > ui.list.y, note.y + note.height < ui.cb.y]).toEqual([true, true]);
  const low = ui.bg.height;
  lines.render(['短', '长'.repeat(200)]);
  const last = ui.list.getChildAt(1)!;
  expect([note.visible, ui.bg.height > low, last.y + last.height <= ui.list.height + 1]).toEqual([false, true, true]);
  lines.render(new Array(40).fill('短'));
  expect([ui.bg.y, ui.bg.height]).toEqual([y, height]);
});

it('tells by its colour whether a button asks for money, also after it was off', () => {
  const button = UIPackage.createObject('common', 'btn_recharge3') as Bound<typeof common.btn_recharge3>;
  const rims = [HUE.petal.rim, HUE.leaf.rim];
  for (let i = 0; i < 2; i++) {
    const shown = [() => renderMoneyButton(button, 1), () => renderMoneyWord(button, 'CN_334')].map((show) => {
      button.grayed = true;
      show();
      button.grayed = false;
      return button.wx_num.strokeColor.toUpperCase();
    });
    expect(shown).toEqual(rims);
  }
});
