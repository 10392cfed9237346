import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { SingletonUtil } from '../../framework/pools/singleton';
import { setServices } from '../services';
import { AppFacade } from './appFacade';
import { BaseData } from './baseData';
import { BaseState, StateStep } from './baseState';
import { ControllerMgr } from './controllerMgr';
import { GameController } from './gameController';
import { Mediator } from './mediator';
import { StateMachine } from './stateMachine';

beforeEach(() => SingletonUtil.clear());
afterEach(() => {
  SingletonUtil.clear();
  setServices();
});

it('the facade replaces a proxy of the same name and keeps the first mediator', () => {
  const log: string[] = [];
  class Hub extends BaseData {
    constructor(readonly title: string) {
      super('hub');
    }
    override onRegister() {
      log.push(`+${this.title}`);
    }
    override onRemove() {
      log.push(`-${this.title}`);
    }
  }
  const facade = AppFacade.me;
  for (const title of ['first', 'second']) facade.registerProxy(new Hub(title));
  const mediators = [new Mediator('9'), new Mediator('9')];
  for (const mediator of mediators) facade.registerMediator(mediator);
  expect(facade.retrieveMediator('9')).toBe(mediators[0]);
  facade.removeProxy('hub');
  expect([facade.removeProxy('hub'), facade.retrieveProxy('hub')]).toEqual([null, null]);
  expect(log).toEqual(['+first', '+second', '-second']);
});

it('a controller registers its handlers while it is made', () => {
  const handlers = new Map<number, () => void>();
  setServices({
    connection: {
      isConnected: true,
      isWaiting: false,
      tryShowLoading() {},
      sendCmd() {},
      removeCmdRegister() {},
      addCmdRegister: (id, handler, owner) => handlers.set(id, handler.bind(owner)),
    },
  });
  class Farm extends GameController {
    harvests = 0;
    override initListeners() {
      this.addCmdRegister(7, this.onHarvest, this);
    }
    onHarvest() {
      this.harvests++;
    }
  }
  ControllerMgr.me.register(Farm, 'Farm');
  handlers.get(7)?.();
  expect(ControllerMgr.me.getController('Farm' as never)).toMatchObject({ harvests: 1 });
});

describe('StateMachine', () => {
  it('starts a step when all states of the one before are complete', () => {
    const log: string[] = [];
    const machine = new StateMachine();
    const state = (name: string, step: number, atOnce = false) => {
      class Named extends BaseState {
        override get priority() {
          return step;
        }
        override start() {
          log.push(name);
          super.start();
          if (atOnce) this.onComplete();
          return true;
        }
      }
      const made = new Named(machine);
      machine.addState(made);
      return made;
    };
    const [a, b] = [state('a', StateStep.LV_0), state('b', StateStep.LV_0)];
    state('c', StateStep.LV_1, true);
    const d = state('d', StateStep.LV_2);
    state('never', StateStep.MAX);
    machine.start();
    b.onComplete();
    expect(log).toEqual(['a', 'b']);
    a.onComplete();
    expect(log).toEqual(['a', 'b', 'c', 'd']);
    d.onComplete();
    d.onComplete();
    expect(log).toHaveLength(4);
  });
});
