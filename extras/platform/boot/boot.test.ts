import { gzipSync, strToU8 } from 'fflate';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { BaseState } from '../../../src/core/ui/mvc/baseState';
import { AppCommandGroup } from '../../framework/commands/appCommandGroup';
import { CommandEvent } from '../../framework/commands/appSimpleCommand';
import type { MiniHostFiles } from '../../framework/files/miniHostFiles';
import { NetEvent, setNetLink } from '../../framework/services/netLink';
import { UserInfo } from '../../framework/user/userInfo';
import { FGuiUIPackageLoadHelper } from '../../ui/packages/fGuiUIPackageLoadHelper';
import { SystemPanels } from '../../ui/system/systemPanels';
import { NotifyMgr } from '../notifyMgr';
import { STATE_COMPLETE, TellingStateMachine } from '../tellingStateMachine';
import { BootTaskUtils, compareVersions } from './bootTaskUtils';
import { ClientHeartBeatCommand } from './clientHeartBeatCommand';
import { InitServerDateCommand } from './initServerDateCommand';
import { WebConnectionLostHandlerCommand } from './webConnectionLostHandlerCommand';

class Net extends AppEventDispatcher {
  hasLogin = true;
  hasChatLogin = false;
  enableReconnect = true;
  sent: any[] = [];
  send(message: object, reply?: (answer: any) => void): void {
    // The callback is kept on the message itself, so that a test can answer later, or not at all.
    this.sent.push(Object.assign(message, { reply }));
  }
  close(): void {}
}
let net: Net;

beforeEach(() => {
  SingletonUtil.clear();
  net = new Net();
  // Returned because Vitest calls a function that `beforeEach` returns once the test is over.
  return setNetLink(
    () => net,
    (command) => Object.assign(new ByteArray(), { command }),
  );
});
afterEach(() => {
  vi.restoreAllMocks();
  SingletonUtil.clear();
});

it('tells the server how long the player has been there, without pauses', () => {
  const beat = new ClientHeartBeatCommand();
  beat.execute();
  beat.onEnterFrame(30_000);
  net.hasLogin = false;
  beat.onEnterFrame(100);
  net.hasLogin = true;
  for (let i = 0; i < 99; i++) beat.onEnterFrame(110);
  // The messages have just been written, so their position must go back to the start before the
  // number can be read.
  for (const message of net.sent) message.position = 0;
  // The frames add up to 30 000 + 100 + 10 890 = 40 990 ms, yet the last message says 10 000: the
  // long frame doesn't count in full, nor does time without a login add a message.
  expect(net.sent.map((message) => [message.command, message.readDouble()])).toEqual([
    ['0_8', 5000],
    ['0_8', 10_000],
  ]);
});

it('fails the whole start when the connection goes before the time has come', () => {
  const told: string[] = [];
  class Start extends AppCommandGroup {
    /**
     * Emptied so that the group holds just the commands that the test registers.
     */
    protected override initCommand = () => {};
  }
  const start = (lose: boolean) => {
    const group = new Start();
    const date = new InitServerDateCommand();
    group.registerCommand(date);
    group.addBarrier();
    group.on(CommandEvent.SUCCEED, () => told.push('ready'));
    group.on(CommandEvent.FAILED, () => told.push(group.getFailMsg()));
    group.execute();
    // With a login the command is still waiting for its answer, so both flags are false. Without
    // one it has ended at once, and both are true.
    expect([date.hasSuccess(), date.isFailed()]).toEqual([!net.hasLogin, !net.hasLogin]);
    // Either the connection goes while the question is open, or the newest message gets its
    // answer.
    if (lose) net.fire(NetEvent.DISCONNECTED);
    else net.sent.at(-1)?.reply({ readDouble: () => 5000 });
    // No frames run here, so the group's last command gets one by hand before the outcome is
    // compared. The cast reaches the group's own list.
    (group as any).commands.at(-1).onEnterFrame();
  };
  start(false);
  start(true);
  net.hasLogin = false;
  start(true);
  expect(told).toEqual(['ready', 'get system time failed, connection closed!', 'net not connected!']);
});

it('shows one notice until the line is back', () => {
  LayerManager.instance.initLayerManager();
  // Two panels are laid out, one for each notice expected. Every call of `getCommonPanel` takes
  // the next, so the number of calls tells how many notices were made.
  const panels = [0, 1].map(() => ({ hasDisposed: () => false, setCloseFilter() {}, show: vi.fn(), close: vi.fn() }));
  const make = vi.spyOn(SystemPanels, 'getCommonPanel');
  for (const panel of panels) make.mockReturnValueOnce(panel as any);
  new WebConnectionLostHandlerCommand('lost').execute();
  // The second loss comes while the notice is still up and must not make another.
  for (const event of [NetEvent.DISCONNECTED, NetEvent.DISCONNECTED, NetEvent.RECONNECTED_MESSAGE]) net.fire(event);
  expect([make.mock.calls.length, panels[0].show.mock.calls, panels[0].close.mock.calls.length]).toEqual([
    1,
    [['lost']],
    1,
  ]);
  net.fire(NetEvent.DISCONNECTED);
  // Switched off while the second notice is showing. The loss after the next reconnect then brings
  // up no third one, so the counts stay at 1 and 2.
  net.enableReconnect = false;
  net.fire(NetEvent.RECONNECTED_MESSAGE);
  net.fire(NetEvent.DISCONNECTED);
  expect([panels[1].show.mock.calls.length, make.mock.calls.length]).toEqual([1, 2]);
});

it('reads packages out of one file, and the game data below its patches', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const bytes = new ByteArray();
  // The layout that `loadFGuiPkg` expects: a short with the number of packages, then for each its
  // name, an int with its length, and that many bytes.
  bytes.writeShort(2);
  for (const name of ['shop', 'park']) {
    bytes.writeUTF(name);
    bytes.writeInt(3);
    bytes.put(strToU8(name.slice(0, 3)));
  }
  // Back to the start, so that the whole of it is taken for packing below.
  bytes.position = 0;
  const packed = (value: object) => gzipSync(strToU8(JSON.stringify(value)));
  const files: Record<string, unknown> = {
    'all.bin': gzipSync(bytes.take(bytes.length).slice()),
    'a.data': packed({ Item: { data: [{ id: 1 }] }, Shop: { data: [{ id: 2 }] } }),
    'b.json': { Item: [{ id: 3 }] },
    'sheets.data': packed([['x/atlas.json', { file: 'x.png', frames: {} }]]),
  };
  AssetManager.instance.registerResLoader({ loadRes: async (url) => files[url], disposeRes() {} });
  // Replaced, since three letters are no real package; what counts is how the file was cut up.
  const read = vi.spyOn(FGuiUIPackageLoadHelper, 'parseUIPkg').mockReturnValue();
  await BootTaskUtils.loadFGuiPkg('all.bin');
  expect(read.mock.calls.map(([name, content]) => [name, new TextDecoder().decode(content)])).toEqual([
    ['shop', 'sho'],
    ['park', 'par'],
  ]);
  // The patch replaces `Item` while `Shop` stays as the base file has it. `c.txt` isn't in the
  // table, and the load still succeeds.
  UserInfo.clientCfg = { cfgPatch: ['b.json', 'c.txt'] };
  const config = await BootTaskUtils.loadConfigData('a.data');
  UserInfo.clientCfg = null;
  expect([config.getData('Item'), config.getData('Shop')]).toEqual([[{ id: 3 }], [{ id: 2 }]]);
  // A host that unpacks gives a folder and file names instead of bytes. Each file's content
  // repeats the path it was asked for, which shows that the two were joined to `1/Shop.json`.
  const host = {
    loadCompressedData: async () => ({ fullOutPath: '1/', subFiles: ['Item.json', 'Shop.json'] }),
    readUnpacked: async (path: string) => strToU8(JSON.stringify({ data: [{ path }] })),
  };
  const unpacked = await BootTaskUtils.loadConfigData('a.data', host as unknown as MiniHostFiles);
  expect(unpacked.getData('Shop')).toEqual([{ path: '1/Shop.json' }]);
  // With `true` the entries go straight into the asset cache under their inner names, so the atlas
  // counts as loaded though nobody asked for it.
  await BootTaskUtils.loadCachedData('sheets.data', true);
  expect(AssetManager.instance.isAssetLoaded('x/atlas.json')).toBe(true);
});

it('tells of a completed state after the next step has begun', () => {
  const log: string[] = [];
  class Step extends BaseState {
    constructor(
      owner: TellingStateMachine,
      readonly step: number,
    ) {
      super(owner);
    }
    override get priority(): number {
      // The step number doubles as the priority, and the machine begins with step 1.
      return this.step;
    }
    override get stateType(): string {
      return `done ${this.step}`;
    }
    override start(): boolean {
      log.push(`start ${this.step}`);
      return super.start();
    }
  }
  const machine = new TellingStateMachine();
  const steps = [1, 2].map((step) => new Step(machine, step));
  for (const step of steps) machine.addState(step);
  const tell = (type: string) => log.push(type);
  NotifyMgr.registerNotify(STATE_COMPLETE, tell);
  machine.start();
  // Completing the first step starts the second within this call, and only then is the completion
  // told. A listener thus finds the machine already in its next state.
  steps[0].onComplete();
  // Removed by hand so that the listener doesn't outlive the test.
  NotifyMgr.unRegisterNotify(STATE_COMPLETE, tell);
  expect(log).toEqual(['start 1', 'start 2', 'done 1']);
});

it.each([
  ['1.2', '1.2.0', -1],
  ['1.3', '1.2.9', 1],
  ['1.10.0', '1.9.0', 1],
  ['2.0.0', '2.0.0', 0],
])('orders the versions %s and %s', (a, b, side) => {
  // Only the sign is promised: the result is a difference of parts, as 10 - 9 in the third pair,
  // or of lengths, as 2 - 3 in the first.
  expect(Math.sign(compareVersions(a, b))).toBe(side);
});
