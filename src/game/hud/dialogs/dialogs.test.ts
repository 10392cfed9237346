import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId, ItemKind } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { TaskInfo, TaskSource } from '../../../core/session/records/taskInfo';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { AppFacade } from '../../../core/ui/mvc/appFacade';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { TipHelp } from '../../../widgets/tipHelp';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import { mapState } from '../../scene/garden';
import { AniMgr } from '../rewards/aniMgr';
import { PosType } from '../rewards/flights';

const {
  AlertModule,
  CAlertModule,
  RewardAlertModule,
  ItemAlertModule,
  ItemSourceModule,
  FlowerAlertModule,
  LevelUpModule,
  PayTypeSelectModule,
} = ModuleId;
const ROSE = 40011004;
const GOLD = 11000001;
const DEW = 20020001;

const { play, view, tap, change } = inGarden();
const open = (id: number, data?: unknown) => Mgr.module.openNamed(id, data);
const item = (id: number, count: number) => ItemInfo.create(id, count);
const openIds = () => Mgr.module.getOpenModules();

it('answers a question with the next one', async () => {
  const said: unknown[] = [];
  const ask = (content: string, okFunc: Function) => CoreFunction.alert({ content, okFunc, callParams: content });
  ask('one', (text: string) => {
    said.push(text);
    ask('two', (next: string) => said.push(next));
  });
  await play.pass(700);
  const first = view(AlertModule);
  expect([first.txt_title.text, first.txt_tip.text, first.btn_sure.sure.text, first.btn_canel.text]).toEqual([
    '提示',
    'one',
    '确定',
    '取消',
  ]);
  await tap(first.btn_sure);
  expect([said, openIds()]).toEqual([['one'], [CAlertModule]]);
  await tap(view(CAlertModule).btn_canel);
  expect([said, openIds()]).toEqual([['one'], []]);
});

it('takes one answer, however the finger follows the button as it shrinks', async () => {
  let answers = 0;
  CoreFunction.alert({ content: '', okFunc: () => answers++ });
  await play.pass(700);
  const { btn_sure } = view(AlertModule);
  for (let i = 0; i < 5; i++) await tap(btn_sure, 50);
  expect(answers).toBe(1);
});

it.each([
  ['btn_wx', 'wx'],
  ['btn_ali', 'ali'],
  ['btn_clo', ''],
  ['', ''],
])('asks how to pay: %s answers "%s" once', async (button, type) => {
  const answers: string[] = [];
  Mgr.module.openModule(PayTypeSelectModule, [(answer: string) => answers.push(answer)]);
  await play.pass(700);
  if (button) await tap(view(PayTypeSelectModule)[button]);
  Mgr.module.closeModuleAll();
  await play.pass(700);
  expect(answers).toEqual([type]);
});

it('shows a reward, then goes on', async () => {
  let closed = 0;
  const done = () => closed++;
  Mgr.ani.showAlert([item(GOLD, 30), item(DEW, 2)], false, undefined, done);
  await play.pass(700);
  const { panel, name_title, btn_ok } = view(RewardAlertModule);
  const cells = Array.from({ length: panel.numChildren }, (_, i) => panel.getChildAt(i));
  expect([name_title.text, ...cells.map((cell) => [cell.x, cell.txt_title.text, cell.txt_count.text])]).toEqual([
    '恭喜获得',
    [115, '金币', 'x30'],
    [285, '晨露', 'x2'],
  ]);
  // Another reward waits for its turn.
  Mgr.ani.showAlert([item(GOLD, 7)], false, '还有', done);
  expect(name_title.text).toBe('恭喜获得');
  await tap(btn_ok);
  expect([closed, name_title.text]).toEqual([1, '还有']);
  await tap(btn_ok);
  expect([closed, openIds()]).toEqual([2, []]);
  // Nothing but a new flower, and a reward while the level rises: what follows comes at once.
  Mgr.ani.showAlert([item(41011004, 1)], false, undefined, done);
  open(ModuleId.LevelUpModule);
  Mgr.ani.showAlert([item(GOLD, 30)], false, undefined, done);
  expect([closed, Mgr.module.isOpen(RewardAlertModule)]).toEqual([4, false]);
});

it('shows each of the rewards that came during a story', async () => {
  mapState.isStoryShowing = true;
  for (const count of [1, 2]) Mgr.ani.showAlert([item(GOLD, count)]);
  await play.pass(700);
  mapState.isStoryShowing = false;
  for (const count of [1, 2]) {
    await play.pass(1500);
    expect(view(RewardAlertModule).panel.getChildAt(0).txt_count.text).toBe(`x${count}`);
    await tap(view(RewardAlertModule).btn_ok);
  }
});

it('shows the rewards that a new level came before', async () => {
  for (const count of [1, 2]) Mgr.ani.showAlert([item(GOLD, count)]);
  await play.pass(700);
  change(({ bag }) => bag.add(FixedItemId.Exp, Mgr.cfg.row('UserLevel', 2)!.exp));
  await play.until('the new level', () => view(LevelUpModule)?.touchable);
  expect(openIds()).toEqual([LevelUpModule]);
  Mgr.module.closeModule(LevelUpModule);
  Mgr.data.User.levelUp.end();
  await play.pass(700);
  expect(view(RewardAlertModule).panel.getChildAt(0).txt_count.text).toBe('x2');
  await tap(view(RewardAlertModule).btn_ok);
  expect(openIds()).toEqual([]);
});

it('celebrates a new level that comes between two new flowers before it offers anything', async () => {
  const cards = Mgr.cfg.rows('Item').filter(({ type }) => type === ItemKind.FlowerCard);
  Mgr.ani.showAlert(cards.slice(-2).map(({ itemId }) => item(itemId, 1)));
  await play.pass(700);
  change(({ bag }) => bag.add(FixedItemId.Exp, Mgr.cfg.row('UserLevel', 10)!.exp - bag.exp));
  await play.until('the new level', () => view(LevelUpModule)?.touchable);
  expect(openIds()).toEqual([FlowerAlertModule, LevelUpModule]);
  await tap(view(FlowerAlertModule).btn_close);
  expect(openIds()).toEqual([LevelUpModule]);
});

it('leads from a thing to where it comes from', async () => {
  open(ItemAlertModule, [2, item(ROSE, 12)]);
  await play.pass(700);
  const { desLab1, desLab2, btn_do } = view(ItemAlertModule);
  expect([desLab1.text, desLab2.text, btn_do.text]).toEqual(['绯霞', '12', '获取途径']);
  await tap(btn_do);
  const { list, titleLab, countLab } = view(ItemSourceModule);
  const way = list.getChildAt(0);
  expect([openIds(), titleLab.text, list.numItems, way.nameLab.text]).toEqual([[213], '道具来源', 2, '播种']);
  expect(countLab.text).toBe(String(Mgr.data.getItemCount(ROSE)));
  await tap(way.btn_go);
  expect(openIds()).toEqual([]);
});

it('takes a typed number', async () => {
  const counts: number[] = [];
  open(ModuleId.InputNumModule, ['多少？', 12, (count: number) => counts.push(count)]);
  await play.pass(700);
  const { input, sureBtn } = view(ModuleId.InputNumModule);
  const typed = ['', '2.5', '1e3', '007'].map((text) => {
    input.text = text;
    input.displayObject.event('input');
    return input.text;
  });
  await tap(sureBtn);
  expect([typed, counts]).toEqual([['1', '1', '1', '007'], [7]]);
  open(ModuleId.HelpModule, 5);
  await play.pass(700);
  expect(view(ModuleId.HelpModule).des.desLab.text).toBe('缺少帮助配置，帮助说明配置编号：5');
});

it('celebrates a new level until its effect is over, and goes on when it closes', async () => {
  let next = 0;
  Mgr.data.User.levelUp.onLevelClosed = () => void next++;
  Mgr.data.User.level = 2;
  open(ModuleId.LevelUpModule);
  await play.pass(700);
  const { btn_ok, levelLab, list } = view(ModuleId.LevelUpModule);
  await tap(btn_ok);
  const rewards = Mgr.cfg.row('UserLevel', 2)!.rewardItems.length;
  expect([next, levelLab.text, list.numItems]).toEqual([0, '2', rewards]);
  await play.pass(2000);
  await tap(btn_ok);
  expect([next, openIds()]).toEqual([1, []]);
});

it('lets things fly to where they are counted, or into the bag', async () => {
  // What the tests before let fly has landed.
  await play.pass(3000);
  const { startModule } = Mgr;
  const { mainMediator } = startModule;
  const bag: string[] = [];
  Object.assign(startModule, { mainMediator: { showBag: () => bag.push('shown'), hideBag: () => bag.push('hidden') } });
  const landed: number[] = [];
  AniMgr.me.setPosition(PosType.GOLD, 600, 40);
  AniMgr.me.setPosition(PosType.BAG, 100, 40);
  AniMgr.me.showItemsGet([item(GOLD, 3), item(20030007, 1), item(60010001, 1)], { landed: () => landed.push(1) });
  expect(bag).toEqual(['shown']);
  await play.pass(2400);
  expect([landed, bag]).toEqual([[1], ['shown', 'hidden']]);
  startModule.mainMediator = mainMediator;
});

it('tells of tasks one after the other, as they were when they were done', async () => {
  const task = Object.assign(new TaskInfo(), { type: TaskSource.NEW_PLAYER, id: 1, finishCount: 3, count: 2 });
  for (let i = 0; i < 2; i++) AniMgr.me.addTask(task);
  Object.assign(task, { id: 2, finishCount: 0, count: 5 });
  await play.pass(50);
  const { tip } = (AniMgr.me as any).banner;
  const told = tip.valueLab.text;
  expect(told).toMatch(/2.*\/2\)$/);
  tip.valueLab.text = '';
  await play.pass(2 * setting('TaskSlide') + setting('TaskStay') + 100);
  expect(tip.valueLab.text).toBe(told);
});

it('plays an effect to its end, unless it is stopped', async () => {
  const ended: string[] = [];
  const effects = TopEffectPlay.me;
  for (const name of ['jiasu', 'dress_up']) effects.play(name, 'animation', () => ended.push(name));
  effects.stopPlaying('dress_up');
  expect([effects.isPlaying('jiasu'), effects.isPlaying('dress_up')]).toEqual([true, false]);
  await play.pass(2000);
  expect([ended, effects.isPlaying('jiasu')]).toEqual([['jiasu'], false]);
});

it('plays an effect over a screen', async () => {
  let ended = 0;
  open(ItemAlertModule, [0, item(ROSE, 12)]);
  const popups = LayerManager.instance.get2dLayerByType('popup')!;
  const before = popups.children.length;
  AppFacade.me.retrieveMediator<BaseRender>(String(ItemAlertModule))!.playOnce('guang', 'animation', () => ended++);
  expect(popups.children.length).toBe(before + 1);
  await play.pass(2000);
  expect([ended, popups.children.length]).toEqual([1, before]);
});

it('shows a tip while a finger rests on its widget', async () => {
  open(ItemAlertModule, [0, item(ROSE, 12)]);
  await play.pass(700);
  const { desLab1 } = view(ItemAlertModule);
  const explain = () => AppFacade.me.retrieveMediator<BaseRender>(String(ItemAlertModule))!.addHint(desLab1, '<3 花');
  explain();
  const { bubble } = TipHelp.me as any;
  const { x, y } = desLab1.localToGlobal(desLab1.width / 2, desLab1.height / 2);
  const isShown = () => !!bubble.displayObject.stage;
  const seen: unknown[] = [];
  for (const ms of [100, 200]) {
    stage.touch('down', x, y);
    // The widget may be drawn anew meanwhile.
    explain();
    await play.pass(ms);
    seen.push(isShown() && bubble.txt_tip.text);
    stage.touch('up', x, y);
    seen.push(isShown());
  }
  expect(seen).toEqual([false, false, '&lt;3 花', false]);
});
