import { afterAll, beforeAll, beforeEach } from 'vitest';
import { countWork } from '../server/game/areas/progression/tasks';
import type { Player } from '../server/game/player';
import { FixedItemId } from '../src/core/config/ids';
import { Rpc } from '../src/core/net/rpc';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { surround } from '../src/core/platform/simulator/start';
import { Mgr } from '../src/core/session/locator/mgr';
import { MessageMgr } from '../src/core/ui/prompt/messageMgr';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { ViewMgr } from '../src/core/ui/screen/viewMgr';
import { useClock } from '../src/engine/display/clock';
import { storage } from '../src/engine/display/storage';
import type { GObject } from '../src/engine/toolkit/object';
import { Play, type Trial } from './harness';

const OPENED = 700;
/** First screens that waited for their code have looked for it again. */
const BEGUN = 1100 + OPENED;

interface Start extends Trial {
  /** The player's level; 1 unless it says otherwise. */
  level?: number;
  /** What else the player has reached before the tests begin. */
  prepare?(player: Player): void;
}

/** One player's garden for all tests of a file. Each of them begins with no screen open and nothing said. */
export function inGarden({ level = 1, prepare, ...trial }: Start = {}) {
  const play = new Play(trial);
  const told: string[] = [];
  const view = (id: number): any => ViewMgr.me.getView(id)?.view;
  const change = (work: (player: Player) => void) => play.game.act(GlobalConfig.userId, work);

  /** Logs in, again on the same device, until the first screens have begun. */
  async function enter(config: Record<string, unknown> = {}): Promise<void> {
    GlobalConfig.isEnterGame = false;
    await play.restart({ platform: 'wx', ...config });
    await play.until('the garden', () => GlobalConfig.isEnterGame && Mgr.startModule.initComplete);
    await play.until('the code of all screens', () => !Mgr.module.askForMore);
    const show = MessageMgr.me.show.bind(MessageMgr.me);
    MessageMgr.me.show = (message) => {
      told.push(message.msg);
      show(message);
    };
    await play.pass(BEGUN);
  }

  beforeAll(async () => {
    storage.clear();
    surround('wx', { service: 'http://garden/', ask: async () => 0 });
    await enter();
    if (level > 1 || prepare) {
      change((player) => {
        player.bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', level)!.exp);
        prepare?.(player);
      });
      await enter();
    }
  });
  beforeEach(async () => {
    // One of the first screens may bring the next when it closes.
    for (let isEmpty = false; !isEmpty; await play.pass(OPENED)) {
      isEmpty = Mgr.module.closeModuleAll([ModuleId.MainModule]).length === 0;
    }
    told.length = 0;
  });
  afterAll(() => {
    useClock();
    Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
  });

  return {
    play,
    told,
    enter,
    change,
    /** The component of an open screen. */
    view,
    player: () => play.game.player(GlobalConfig.userId)!,
    count: (id: number) => Mgr.data.getItemCount(id),
    async open(id: number, data?: unknown): Promise<any> {
      Mgr.module.openNamed(id, data);
      await play.pass(OPENED);
      return view(id);
    },
    async tap(target: GObject, ms = OPENED): Promise<void> {
      play.tap(target);
      await play.pass(ms);
    },
    /** The icon of a function beside the garden. */
    icon(functionId: number): any {
      const row = Mgr.cfg.rows('FunBtn').find(({ funId, isShowMain }) => funId === functionId && isShowMain);
      return row && Mgr.startModule.mainMediator?.getMainIcon(row.id)?.ui;
    },
    /** What tasks ask for is done, and counted on both ends. */
    work(counter: number, amount: number, itemId = 0): void {
      Mgr.task.addTaskValue(counter, amount, itemId);
      change((player) => countWork(player, counter, amount, itemId));
    },
    /** The line breaks for a moment, or for as long as something is done meanwhile. */
    async breakLine(meanwhile?: () => unknown): Promise<void> {
      play.isOnline = !meanwhile;
      play.cut();
      if (meanwhile) await play.pass(500);
      await meanwhile?.();
      play.isOnline = true;
      await play.until('the line', () => Rpc.me.isConnected);
      await play.pass(4000);
    },
    /** The line is cut while the answer to a message is on its way, and comes back. */
    async loseAnswer(message: string, act: () => unknown): Promise<void> {
      play.onSend = (name) => {
        if (name !== message) return;
        play.onSend = null;
        queueMicrotask(() => play.cut());
      };
      await act();
      await play.until('the line', () => Rpc.me.isConnected);
      await play.pass(4000);
    },
  };
}
