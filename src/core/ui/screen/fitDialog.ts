import type { GComponent } from '../../../engine/toolkit/component';
import { GGroup } from '../../../engine/toolkit/group';
import type { GList } from '../../../engine/toolkit/list';
import type { GObject } from '../../../engine/toolkit/object';

type Box = readonly [y: number, height: number];

/** Room for what an empty list says of itself. */
const NOTE = 300;

/** Where the parts of a dialog stand before it is fitted; it can be opened again. */
const designed = new WeakMap<GComponent, readonly Box[]>();

/** Without groups, which follow their members. */
const partsOf = (ui: GComponent): GObject[] =>
  Array.from({ length: ui.numChildren }, (_, i) => ui.getChildAt(i)!).filter((part) => !(part instanceof GGroup));

/**
 * Makes a dialog as high as what its list or text holds: what stands below it comes up, the panel ends there, and the
 * whole stays in the middle of the screen.
 */
export function fitDialog(ui: GComponent, content: GObject, height: number, least = 90): void {
  const parts = partsOf(ui);
  const boxes = designed.get(ui) ?? parts.map(({ y, height }): Box => [y, height]);
  designed.set(ui, boxes);
  const [top, room] = boxes[parts.indexOf(content)];
  const spare = Math.max(0, room - Math.max(least, height));
  for (const [i, part] of parts.entries()) {
    const [y, height] = boxes[i];
    if (height >= ui.height) continue;
    const isAround = y <= top && y + height >= top + room;
    part.height = isAround ? height - spare : height;
    const isBelow = !isAround && y + height / 2 >= top + room;
    part.y = (isBelow ? y - spare : y) + spare / 2;
  }
}

/** The same for a list that has just been filled. */
export const fitToList = (ui: GComponent, list: GList): void => fitDialog(ui, list, list.scrollPane!.contentHeight);

/**
 * Shows what a list, or a text that scrolls, says of itself while it is empty. A dialog, whose panel is called `bg` and can
 * be seen, is as high as that or its rows.
 */
export function showEmptyNote(list: GComponent, isEmpty: boolean): void {
  const ui = list.parent;
  const note = ui?.getChild(`${list.name}_empty`);
  if (!ui || !note) return;
  note.visible = isEmpty;
  if (!partsOf(ui).some(({ name, visible }) => name === 'bg' && visible)) return;
  fitDialog(ui, list, isEmpty ? NOTE : list.scrollPane!.contentHeight);
  note.y = list.y + (list.height - note.height) / 2;
}

/** Until somebody has told, nobody knows whether a list is empty. */
export function hideEmptyNotes(ui: GComponent): void {
  for (const part of partsOf(ui)) if (part.name.endsWith('_empty')) part.visible = false;
}
