import { expect, it, vi } from 'vitest';
import { setTask } from '../../../server/game/areas/progression/tasks';
import { BareClient } from '../../../test/bareClient';
import { inGarden } from '../../../test/inGarden';
import { TaskType } from '../../core/config/ids';
import { MapUnit, ToftType } from '../../core/config/mapIds';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { ActorType } from '../../core/session/records/kinds';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { resizeStage, stage } from '../../engine/display/stage';
import { Touch } from '../../engine/display/touch';
import { FriendInfo } from '../social/friends/friendInfo';
import type { SceneMgr } from './sceneMgr';
import { CartonMgr } from './story/cartonMgr';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const FRIEND = 991;

const { play, told, change, enter, breakLine } = inGarden();

it('lets a customer go who rests on his way to the counter', async () => {
  const queue = () => Mgr.actor.getActorsByType(ActorType.order);
  Mgr.actor.arrivals.createFlowerOrders();
  await play.until('the queue', () => queue().length === 3);
  // The second one is called to the counter while he is still coming.
  Mgr.actor.moveOrderNPC();
  const [next] = queue();
  await play.until('his rest', () => !(next as any).isMoving, MINUTE);
  expect(next.orderInfo).toMatchObject({ orderIndex: 0, status: 0 });
  Mgr.actor.moveOrderNPC();
  await play.until('two others', () => queue().length === 3, 3 * MINUTE);
});

it('keeps the taps on the buttons of the magic house from the map', async () => {
  const house: any = Mgr.sceneView.getNpc(MapUnit.MagicHouse);
  // To the right, away from the buttons of the main screen.
  Mgr.scene.setMapPosition(house.mapX - 3, house.mapY + 3);
  house.showIcons();
  // A finger on one that still flies doesn't hold it up.
  await play.pass(200);
  house.icons.at(-1).displayObject.event(Touch.DOWN, { stopPropagation() {} });
  await play.pass(SECOND);
  expect(house.isShown).toBe(true);
  const onMap = vi.spyOn(Mgr.scene as SceneMgr, 'onMapClick');
  play.tap(house.icons[1]);
  expect([Mgr.module.getOpenModules(), onMap.mock.calls]).toEqual([[ModuleId.MagicBookModule], []]);
  // What is still opening would be in the way of the next game.
  await play.pass(SECOND);
});

/** The player's task is a story now. */
async function beginStoryTask(): Promise<void> {
  const { taskId } = Mgr.cfg.rows('Training').find(({ taskType }) => taskType === TaskType.story)!;
  change((player) => setTask(player, taskId));
  await enter();
}
const tapTask = () => (Mgr.startModule.mainMediator as any).onTaskClick();

it('tells the story of a task once, however slow the answer, and none while a building opens', async () => {
  await beginStoryTask();
  const { taskId } = Mgr.task.mainCfg!;
  const isTold = () => (CartonMgr.me as any).isPlaying;
  Mgr.sceneView.getBuildingLock(ToftType.BUILDING_TREE)!.playUnlock(0);
  tapTask();
  expect(isTold()).toBe(false);
  await play.until('the open building', () => !Mgr.scene.isStoryShowing);
  const house: any = Mgr.sceneView.getNpc(MapUnit.MagicHouse);
  house.showIcons();
  await play.pass(SECOND);
  play.lag = 1500;
  tapTask();
  await play.pass(SECOND / 2);
  // What was open on the map makes way.
  expect([isTold(), house.isShown]).toEqual([true, false]);
  // Nor does a building open whose answer comes only now.
  Mgr.sceneView.getBuildingLock(ToftType.BUILDING_GUILD)!.playUnlock(ModuleId.GuildModule);
  await play.pass(3 * SECOND);
  expect([Mgr.scene.isStoryShowing, Mgr.module.getOpenModules()]).toEqual([true, []]);
  CartonMgr.me.onSkipClick();
  tapTask();
  expect(isTold()).toBe(false);
  play.lag = 0;
  await play.until('the next task', () => Mgr.task.mainCfg?.taskId !== taskId);
  expect(told).not.toContain('时间还没到');
});

it('opens no page of a building over the garden of a friend', async () => {
  new BareClient({ server: play.game }, FRIEND).ask('C_GAME_INFO');
  Mgr.sceneView.getBuildingLock(ToftType.BUILDING_GUILD)!.playUnlock(ModuleId.GuildModule);
  controllers.main.visitFriend(FriendInfo.of(FRIEND));
  await play.pass(3 * SECOND);
  expect([Mgr.data.Main.Home.isHome, Mgr.module.getOpenModules()]).toEqual([false, []]);
  controllers.main.goHome();
  await play.pass(3 * SECOND);
});

it('rewards a story that ends without a line, too', async () => {
  await beginStoryTask();
  const { taskId } = Mgr.task.mainCfg!;
  tapTask();
  await breakLine(() => CartonMgr.me.onSkipClick());
  expect(Mgr.task.mainCfg?.taskId).not.toBe(taskId);
});

it('tells its stories inside the window, whatever becomes of that', async () => {
  const { group } = Mgr.cfg.rows('Carton').find(({ type }) => type === 5)!;
  for (const width of [1400, 750]) {
    resizeStage(width, 1334);
    Mgr.scene.runStory(group);
    const { rect, dialog_box: box } = (CartonMgr.me as any).view.view;
    const places = () => [rect.localToGlobal(0, 0).x, box.localToGlobal(box.width / 2, 0).x - stage.width / 2];
    expect(places()).toEqual([0, 0]);
    resizeStage(750, 1334);
    expect(places()).toEqual([0, 0]);
    CartonMgr.me.onSkipClick();
    await play.pass(2000);
  }
});
