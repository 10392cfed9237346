import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GObject } from '../../../engine/toolkit/object';
import { isGrowing } from './plan';

type Game = Cfg<'ActivityGame'>;

const hubOf = ({ gameId }: Game): number => (isGrowing(gameId) ? ModuleId.ActGameModule2 : ModuleId.ActGameModule);

/** What its hub and its results show. */
export const pictureOf = ({ gameId, gameIcon }: Game): string => (isGrowing(gameId) ? gameIcon : 'bg_2');

/** The game that goes with the event. Should several be there, it is the one that starts from this hub. */
export function currentGame(hub: number): Game | undefined {
  const games = Mgr.way
    .getActivityData(ActAndFunType.ACT_GAME)
    .flatMap(({ activityId }) => Mgr.cfg.lastRow('ActivityGame', { activityId }) ?? []);
  return games.find((game) => hubOf(game) === hub) ?? games[0];
}

/** When the event of a game is over (ms). */
export const endOf = (activityId: number): number => (Mgr.cfg.row('Activity', activityId)?.endTime ?? 0) * 1000;

/** An event's way to its small game. Without one the button isn't there. */
export function leadToGame(screen: BaseRender, button: GObject, hub: number): void {
  button.visible = Mgr.way.checkOpen(ActAndFunType.ACT_GAME) && currentGame(hub) !== undefined;
  screen.addClickEvent(button, () => {
    const game = currentGame(hub);
    if (game) Mgr.module.openModule(hubOf(game));
  });
}
