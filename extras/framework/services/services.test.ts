/*
 * Checks the start and reload of services, the states of plugins and the register of modules.
 * Small classes defined inside the tests write to a log or a spy, and the order of the entries is
 * what is compared. The service test calls the barrier's frame handler by hand, so it decides
 * itself when a frame happens.
 */
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { AppPluginBase, AppPluginManager } from './appPluginManager';
import { ModuleMgr, type ModulePanel } from './moduleMgr';
import { NetEvent, setNetLink } from './netLink';
import { ServiceBase } from './serviceBase';
import { type DataLoader, ServiceBaseWithReconnect } from './serviceBaseWithReconnect';
import { ServiceManager } from './serviceManager';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

it('starts services in turn and waits at the end for their data, which a reconnect loads anew', () => {
  // The link must be a dispatcher as well as hold the login state, because the reconnect is fired
  // on this same object further down.
  const net = Object.assign(new AppEventDispatcher(), {
    hasLogin: true,
    hasChatLogin: false,
    enableReconnect: true,
    send() {},
    close() {},
  });
  // What setNetLink returns is run when the test ends, even if an expectation fails before that.
  onTestFinished(
    setNetLink(
      () => net,
      () => new ByteArray(),
    ),
  );
  const log: string[] = [];
  const finish: (() => void)[] = [];
  class Bag extends ServiceBaseWithReconnect {
    protected override startInit(register: (loader: DataLoader) => void): void {
      // One part is there at once and the other only when the test says so: the count goes from 2
      // to 1 and stays there.
      register((done) => done());
      register((done) => finish.push(done));
    }
    /**
     * Being fields, these two are set on the instance after the base constructor has run and hide
     * the base's methods. That is early enough, as they are called only when data is complete.
     */
    protected override initOKEnd = () => void log.push('first');
    protected override onGetAllData = () => void log.push('data');
  }
  class Shop extends ServiceBase {
    override getModuleId = () => 12;
    protected override childInit(): void {
      log.push('shop');
      super.childInit();
    }
  }
  const manager = new ServiceManager();
  const bag = new Bag();
  manager.registerService(bag);
  manager.registerService(new Shop());
  manager.initService(() => log.push('ready'));
  // The barrier's class isn't exported, so it is taken from the end of the list, where initService
  // put it.
  const barrier = (manager as any).services.at(-1);
  // The bag reported success early, which let the shop begin, but its second part is open. This
  // frame must therefore not end the start.
  barrier.onEnterFrame();
  expect([log, manager.getBlockingService()]).toEqual([['shop'], bag]);
  // Completes the bag's data; 'ready' still needs the next frame, in which the barrier tests
  // again.
  finish[0]();
  barrier.onEnterFrame();
  expect(log.splice(0)).toEqual(['shop', 'first', 'data', 'ready']);
  // Begins a second load, whose open part lands in finish[1].
  net.fire(NetEvent.RECONNECT_MESSAGE, {});
  expect(bag.hasInitSuccess()).toBe(false);
  // Belongs to the load before the reconnect and must not count for the new one.
  finish[0]();
  expect(log).toEqual([]);
  // Only 'data' is logged this time, since initOKEnd is kept for the first load.
  finish[1]();
  expect([log, manager.getModuleService(12)]).toEqual([['data'], expect.any(Shop)]);
  // Refused because the start has begun: the 3 are the bag, the first shop and the barrier.
  manager.registerService(new Shop());
  expect((manager as any).services.length).toBe(3);
});

it('takes plugins through their states together', () => {
  const log: string[] = [];
  class Plugin extends AppPluginBase {
    constructor(private readonly name: string) {
      super();
    }
    override onInit(): void {
      log.push(`${this.name} init`);
      // Lets the list of plugins grow while the manager is still calling onInit.
      manager.addPlugin(new AppPluginBase());
      // Plugin a fails in its init and is still expected to become active afterwards.
      if (this.name === 'a') throw new Error('broken');
    }
    override onActive = () => void log.push(`${this.name} active`);
    override onDeactive = () => void log.push(`${this.name} off`);
  }
  const manager = new AppPluginManager();
  manager.addPlugin(new Plugin('a'));
  // Comes before init and must leave no entry: the log below holds 'a active' once, after 'a
  // init'.
  manager.active();
  manager.init();
  manager.active();
  manager.addPlugin(new AppPluginBase());
  expect(log.splice(0)).toEqual(['a init', 'a active']);
  // Added when the manager is already active, so it has to go through init and active at once.
  const late = new Plugin('b');
  manager.addPlugin(late);
  manager.removePlugin(late);
  manager.clearAllPlugin();
  expect([log, late.hasDisposed()]).toEqual([['b init', 'b active', 'b off', 'a off'], true]);
});

it('opens each module once and knows which belongs to which', () => {
  const manager = new ModuleMgr();
  const opened = vi.fn();
  class Panel implements ModulePanel {
    moduleId = 10;
    setChildModuleId(): void {}
    addChildPanel(): void {}
    removeChildPanel(): void {}
    open(data: unknown): void {
      opened(data);
      manager.$addOpenModule(this);
    }
    close = () => manager.$removeOpenModule(this.moduleId);
  }
  // 10 is given no parent, so parent is undefined there; 12 and 13 become its children.
  for (const [id, parent] of [[10], [12, 10], [13, 10]]) manager.register(id, Panel, parent);
  expect([manager.getChildModuleId(10), manager.getParentModuleId(12), manager.getParentModuleId(99)]).toEqual([
    [12, 13],
    10,
    -1,
  ]);
  // Only the first call opens something: the second finds 10 open already, and 99 was not
  // registered.
  expect([manager.openModule(10, 'data'), manager.openModule(10), manager.openModule(99)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(opened).toHaveBeenCalledExactlyOnceWith('data');
  manager.closeModule(10);
  expect(manager.isOpen(10)).toBe(false);
});
