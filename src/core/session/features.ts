import { ControllerMgr, type Controllers } from '../ui/mvc/controllerMgr';
import { GameController } from '../ui/mvc/gameController';
import type { EventPart, Feature, FunctionRule } from './feature';
import { register } from './replies/replies';
import { addRequests } from './requests/request';

type Makers = Readonly<Record<string, (() => unknown) | undefined>>;

/** The features that have joined, in their order. Code that comes later puts its part at the end. */
export const features: Feature[] = [];

/** What the features make of one kind, by name. */
export const makersOf = (kind: 'services' | 'hubs' | 'models' | 'offers'): Makers =>
  Object.assign({}, ...features.map((feature) => feature[kind]));

export const allEvents = (): EventPart[] => features.flatMap(({ events = [] }) => events);

export const ruleOf = (functionId: number): FunctionRule | undefined =>
  features.find(({ functions }) => functions?.[functionId])?.functions?.[functionId];

export function makeAll(makers: Makers): Record<string, unknown> {
  return Object.fromEntries(Object.entries(makers).map(([name, make]) => [name, make?.()]));
}

/** Brings what a feature asks of the server, and what it does with the answers, to the network controllers. */
export function joinControllers({ controllers = {}, requests = {}, replies = {} }: Feature): void {
  const { me } = ControllerMgr;
  for (const [name, type] of Object.entries(controllers)) me.register(type, name);
  for (const name of new Set([...Object.keys(requests), ...Object.keys(replies)]) as Set<keyof Controllers>) {
    if (!me.getController(name)) me.register(GameController, name);
    const controller = me.getController(name)!;
    addRequests(controller, requests[name] ?? {});
    register(controller, replies[name] ?? {});
  }
}
