import { ControllerMgr } from '../../ui/mvc/controllerMgr';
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

const get = ControllerMgr.prototype.getController;
const controller = ((name) => get.call(ControllerMgr.me, name)) as typeof get;

/** The controllers, for whoever isn't a screen. All but the first are missing until a feature has joined them. */
export const controllers = {
  get main() {
    return controller('MainController')!;
  },
  get offers() {
    return controller('CommonActivityController');
  },
  get guild() {
    return controller('GuildController');
  },
  get events() {
    return controller('ActivityController');
  },
};
