import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { whole } from '../../../core/session/records/numbers';
import { PopupId } from '../../../core/ui/screen/moduleId';
import type { FarmInfo } from '../../farm/farmInfo';
import type { SceneActor } from '../../scene/actors/sceneActor';
import type { PlotRender, Rabbit } from '../../scene/units/unitKinds';
import { tileAim } from './aims';
import { lessonOf } from './lessons';
import type { GuideRow } from './resume';

const popups: readonly number[] = Object.values(PopupId);
export const isMapPopup = (id: number): boolean => popups.includes(id);

const { patrol, customer, order, collect, train, super_order } = ActorType;
const WALKERS: readonly number[] = [patrol, customer, order, collect, train, super_order];

interface Place {
  readonly mapX: number;
  readonly mapY: number;
}

/** Whom a step means; of the shop's customers the one at a place. */
export function walkerOf({ actorType, actorParams }: GuideRow): SceneActor | undefined {
  return WALKERS.includes(actorType) ? Mgr.actor.getActorByType(actorType, whole(actorParams)) : undefined;
}

export const rabbitOf = ({ actorType }: GuideRow): Rabbit | undefined =>
  actorType === ActorType.rabbit ? Mgr.sceneView.sceneRabbit.getActor() : undefined;

/** The player may have worked in his field since: where the plot of a step is no good for its lesson, another one is. */
function plotFor(row: GuideRow): Place | undefined {
  const suits = lessonOf(row)?.plot;
  if (!suits) return undefined;
  const isGood = (plot: PlotRender) => suits(plot.getData() as FarmInfo, row.teachesId);
  // The step may point at blossoms, which rise over another tile than that of their plot.
  const { x, y } = tileAim(row.mapX, row.mapY, 0, 0).find()!.target;
  const pointedAt = Mgr.sceneView.field.find((plot) => plot.isMouseIn(x, y));
  return pointedAt && isGood(pointedAt) ? row : Mgr.sceneView.farms.getValues().find(isGood);
}

/** Where the map must be tapped; nothing while nobody is there. */
export function placeOf(row: GuideRow): Place | undefined {
  const place = walkerOf(row) ?? rabbitOf(row) ?? plotFor(row) ?? row;
  return place.mapX > 0 && place.mapY > 0 ? place : undefined;
}
