import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { whole } from '../../../core/session/records/numbers';
import type { FarmInfo } from '../../farm/farmInfo';
import type { SceneActor } from '../../scene/actors/sceneActor';
import type { PlotUnit, Rabbit } from '../../scene/units/unitKinds';
import type { GuideRow } from './resume';

/** The pop-ups of the map go by these numbers while a guide runs. */
export const MapPopup = { sow: 900, plot: 901, reap: 906 } as const;
export const isMapPopup = (id: number): boolean => Object.values<number>(MapPopup).includes(id);

const { patrol, customer, order, collect, train, super_order } = ActorType;
const WALKERS: readonly number[] = [patrol, customer, order, collect, train, super_order];

/** Whom a step means; of the shop's customers the one at a place. */
export function walkerOf({ actorType, actorParams }: GuideRow): SceneActor | undefined {
  return WALKERS.includes(actorType) ? Mgr.actor.getActorByType(actorType, whole(actorParams)) : undefined;
}

export const rabbitOf = ({ actorType }: GuideRow): Rabbit | undefined =>
  actorType === ActorType.rabbit ? Mgr.sceneView.sceneRabbit.getActor() : undefined;

/** What a plot must be good for, by the pop-up that its tap is to open; without one it gets water. */
const uses: Record<number, (plot: FarmInfo) => boolean> = {
  0: (plot) => plot.canWater,
  [MapPopup.sow]: (plot) => plot.canSow,
  [MapPopup.plot]: (plot) => plot.canClear,
  [MapPopup.reap]: (plot) => plot.canReap,
};

/**
 * The player may have worked in his field since: where the plot of a step has no use for its deed, another one does.
 * Null says that nothing is left to be done, and no answer that the step means no plot.
 */
export function plotFor({ mapX, mapY }: GuideRow, next: GuideRow | undefined): PlotUnit | null | undefined {
  const plots = Mgr.sceneView.farms.getValues();
  const own = plots.find((plot) => plot.getMapX() === mapX && plot.getMapY() === mapY);
  const isFit = uses[next?.moduleId ?? 0];
  if (!own || !isFit) return undefined;
  return [own, ...plots].find((plot) => isFit(plot.getData() as FarmInfo)) ?? null;
}
