import { afterAll, expect, it } from 'vitest';
import { useClock } from '../src/engine/clock';
import { GlobalConfig } from '../src/platform/globalConfig';
import { surround } from '../src/platform/simulator/start';
import { SceneView } from '../src/scene/units/sceneView';
import { Mgr } from '../src/session/locator/mgr';
import { MessageMgr } from '../src/ui/prompt/messageMgr';
import { ModuleId } from '../src/ui/screen/moduleId';
import { differences } from './agreement';
import { Gardener } from './gardener';
import { Play } from './harness';

const play = new Play();
afterAll(() => {
  useClock();
});
const names = Object.fromEntries(Object.entries(ModuleId).map(([a, b]) => [b, a]));
const opened = () => Mgr.module.getOpenModules().map((id) => names[id]);
it('x', async () => {
  surround('wx', { service: 'http://garden/', ask: async () => 0 });
  await play.start({ platform: 'wx' });
  await play.until('the game', () => GlobalConfig.isEnterGame);
  await play.pass(3000);
  const told: string[] = [];
  const show = MessageMgr.me.show.bind(MessageMgr.me);
  MessageMgr.me.show = (message) => {
    told.push(message.msg);
    show(message);
  };
  const me = new Gardener(play);
  const st = (w: string) => {
    const u = Mgr.data.User;
    console.log(
      w,
      (SceneView.me.plantView as any)._isShow ? 'RING' : '',
      `${((play.now - t0) / 60000).toFixed(1)}min L${u.Level} exp${u.Exp} gold${u.Gold} dia${u.Diamond} water${u.Water} task ${Mgr.task.mainTask?.Id}:${Mgr.task.mainTask?.FinishCount}`,
      opened(),
      told.splice(0),
      differences(play),
    );
  };
  const task = async () => {
    const main = me.screen(ModuleId.MainModule);
    while (Mgr.task.mainTask?.isComplete && !Mgr.task.isComplete) {
      const id = Mgr.task.mainTask!.Id;
      await me.tap(main.taskBar.btn_task, 300);
      st('task ' + id);
      if (Mgr.task.mainTask!.Id === id) {
        st('STUCK');
        break;
      }
      const seen = await me.closeScreens();
      st('closed ' + seen.map((i) => names[i]));
    }
  };
  const t0 = play.now;
  const t = performance.now();
  const round = async (plots: number[]) => {
    for (const id of plots) await me.sow(id);
    st('sown');
    for (const id of plots) await me.water(id);
    st('watered');
    await me.harvest(plots[0]);
    st('harvested');
    const seen = await me.closeScreens();
    if (seen.length) st('closed ' + seen.map((i) => names[i]));
    await task();
  };
  const building = async (id: number) => {
    const lock = SceneView.me.buildingLocks.getValue(id) as any;
    await me.tapTile(lock.mapX, lock.mapY, 3000);
    st('building ' + id);
    const seen = await me.closeScreens();
    st('closed ' + seen.map((i) => names[i]) + Mgr.data.Main.IsBuildingUnlock(id));
  };
  const npc = async (type: number) => {
    const npc = SceneView.me.npcs.getValues().find((n: any) => n.npcType === type) as any;
    await me.tapTile(npc.mapX, npc.mapY, 1000);
    st('npc ' + type);
  };
  await building(3);
  await round([1, 2, 3, 4, 5, 6]);
  await building(1);
  await round([1, 2, 3, 4, 5, 6]);
  await me.tapPlot(7);
  st('plot 7');
  await me.tap(me.screen(ModuleId.FarmUnlockModule).btn_ok, 1000);
  st('unlocked');
  await npc(1);
  await me.tap(me.screen(ModuleId.OrderModule).sureBtn, 1000);
  st('ordered');
  await me.closeScreens();
  await npc(3);
  const ui = me.screen(ModuleId.CultivateModule);
  await me.tap(ui.seedList.getChildAt(0), 900);
  st('picked');
  await me.tap(ui.btn_sure.btn, 500);
  st('breeds');
  await play.pass(31_000);
  st('ripe');
  await me.tap(ui.btn_sure.btn, 500);
  st('bred');
  const seen = await me.closeScreens();
  st('closed ' + seen.map((i) => names[i]));
  await task();
  while (play.now - t0 < 30 * 60_000) {
    await round([1, 2, 3, 4, 5, 6, 7]);
    await play.pass(120_000, 500);
    st('waited');
    await npc(1);
    if (me.screen(ModuleId.OrderModule)) await me.tap(me.screen(ModuleId.OrderModule).sureBtn, 1000);
    st('ordered');
    await me.closeScreens();
    await task();
  }
  console.log((play.now - t0) / 60000, 'min', performance.now() - t);
}, 30000);
