import { Mgr } from '../src/core/session/locator/mgr';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { ViewMgr } from '../src/core/ui/screen/viewMgr';
import type { GObject } from '../src/engine/toolkit/object';
import { mapState } from '../src/game/scene/garden';
import { CartonMgr } from '../src/game/scene/story/cartonMgr';

/** All parts of the open screens, of stories and of the pop-ups on the map, by their place: "119.list.0.btn_join". */
export function shownParts(): Map<string, GObject> {
  const found = new Map<string, GObject>();
  const add = (part: any, path: string): void => {
    if (!part || part.alpha === 0) return;
    found.set(path, part);
    const children: any[] = Array.from({ length: part.numChildren ?? 0 }, (_, i) => part.getChildAt(i));
    const shown = children.filter(({ displayObject }) => displayObject.visible);
    for (const [i, child] of shown.entries()) add(child, `${path}.${child.name || i}`);
  };
  for (const id of [ModuleId.MainModule, ...Mgr.module.getOpenModules()]) add(ViewMgr.me.getView(id)?.view, String(id));
  if (mapState.isStoryShowing) add((CartonMgr.me as any).view?.view, 'story');
  for (const name of ['plantView', 'reapView', 'handlerView', 'soldView'] as const) {
    if (Mgr.sceneView.popups[name].isShown) add((Mgr.sceneView.popups[name] as any).view, name);
  }
  return found;
}

const CLOCK = /\d+(:\d+)+|(\d+(天|小时|分钟?|秒))+/g;

/** All that the open screens say, but for the time. What takes no taps, or looks like it, says so, too. */
export function saidWords(): Map<string, string> {
  const wordsOf = (part: any) =>
    (part.touchable || !/btn/.test(part.name) ? '' : 'dead ') + (part.grayed ? 'grey ' : '') + (part.text ?? '');
  return new Map([...shownParts()].map(([path, part]) => [path, String(wordsOf(part)).replace(CLOCK, '#')]));
}

/** What is seen of those who have a place in the garden behind the main screen: looks, marks and words. */
export function seenUnits(): Map<string, string> {
  const { npcs, buildingLocks, tabelRenders, farmArray } = Mgr.sceneView;
  const units: any[] = [...npcs.getValues(), ...buildingLocks.getValues(), ...tabelRenders, ...farmArray];
  const look = ({ visible, alpha, text = '.', children }: any): string =>
    visible && alpha ? text.replace(CLOCK, '#') + children.map(look).join('') : '';
  return new Map(units.map((unit) => [`${ModuleId.MainModule}.${unit.toft.name} ${unit.getUnitId()}`, look(unit)]));
}
