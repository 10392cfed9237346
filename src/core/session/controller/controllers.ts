import { ControllerMgr, type Controllers } from '../../ui/mvc/controllerMgr';
import type { GameController } from '../../ui/mvc/gameController';
import type { MainController } from './mainController';

/**
 * What can be asked of the server, by network controller: the core, the recurring offers and the farm fight, the guild
 * and its league, and the events. Each feature adds its own table of requests to one of them.
 */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface MainRequests {}
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface OfferRequests {}
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface GuildRequests {}
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface EventRequests {}

declare module '../../ui/mvc/controllerMgr' {
  interface Controllers {
    MainController: MainController;
    CommonActivityController: GameController & OfferRequests;
    GuildController: GameController & GuildRequests;
    ActivityController: GameController & EventRequests;
  }
}

const get = <N extends keyof Controllers>(name: N) => ControllerMgr.me.getController(name)!;

/** Who asks the server, for screens and everybody else. The features bring them with what each can ask. */
export const controllers = {
  get main() {
    return get('MainController');
  },
  get garden() {
    return get('SceneController');
  },
  get offers() {
    return get('CommonActivityController');
  },
  get guild() {
    return get('GuildController');
  },
  get events() {
    return get('ActivityController');
  },
};
