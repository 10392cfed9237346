/*
 * Keeps the decorators of a panel and passes the steps of its life on to them, in the order they
 * were added. `startup` fills the list from a set of classes and works once; later calls do
 * nothing. The five hooks share one path, `tell`, and `dispose` also empties the list.
 */
import { attempt } from '../../framework/log/attempt';
import type { PanelDecoratorBase } from '../decorators/panelDecoratorBase';
import type { IPanel } from './panel';

export type DecoratorClass = new () => PanelDecoratorBase;
type Hook = 'onShow' | 'onInited' | 'addPanelFinished' | 'onDispose' | 'dispose';

/** The decorators of one panel. */
export class DecoratorMgr {
  /** Every module panel gets one of each. */
  static readonly defaultDecoratorList: DecoratorClass[] = [];

  static register(type: DecoratorClass): void {
    DecoratorMgr.defaultDecoratorList.push(type);
  }

  private decorators: PanelDecoratorBase[] = [];
  private started = false;

  constructor(
    private owner: IPanel,
    private name = '未设置',
  ) {}

  get isStartup(): boolean {
    return this.started;
  }

  setName(name: string): void {
    this.name = name;
  }

  /**
   * Doesn't bind decorators again that are already in the list; only later additions get the new
   * owner.
   */
  setOwner(owner: IPanel): void {
    this.owner = owner;
  }

  startup(types = DecoratorMgr.defaultDecoratorList): void {
    if (this.started) return;
    this.started = true;
    for (const type of types) this.addDecorator(new type());
  }

  addDecorator(decorator: PanelDecoratorBase): void {
    decorator.bindPanel(this.owner);
    this.decorators.push(decorator);
  }

  /**
   * Matches subclasses too and goes from the last added to the first. The removed ones get
   * `onDispose`, but not `dispose`.
   */
  removeDecorator(type: new (...args: any[]) => PanelDecoratorBase): void {
    const removed = this.decorators.filter((one) => one instanceof type);
    for (const one of removed.reverse()) one.onDispose();
    this.decorators = this.decorators.filter((one) => !removed.includes(one));
  }

  onShow(): void {
    this.tell('onShow');
  }

  onInited(): void {
    this.tell('onInited');
  }

  addPanelFinished(): void {
    this.tell('addPanelFinished');
  }

  onDispose(): void {
    this.tell('onDispose');
  }

  dispose(): void {
    this.tell('dispose');
    this.decorators = [];
  }

  private tell(hook: Hook): void {
    // Walks a copy, so a hook may change the list: a decorator added meanwhile misses this round,
    // a removed one still gets it.
    for (const [index, one] of [...this.decorators].entries()) {
      attempt(`panel decorator ${hook} call fail!  ${this.name}| + ${index}`, () => one[hook]());
    }
  }
}
