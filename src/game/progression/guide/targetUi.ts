import { LogUtil } from '../../../core/framework/log/logUtil';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { GComponent } from '../../../engine/toolkit/component';
import { GList } from '../../../engine/toolkit/list';
import { GObject } from '../../../engine/toolkit/object';

/** A child under its name, or under that of its field: there a blank is written "_". */
function childOf(parent: GObject, name: string): GObject | null {
  if (!(parent instanceof GComponent)) return null;
  const field: unknown = Object.hasOwn(parent, name) ? (parent as unknown as Record<string, unknown>)[name] : null;
  return parent.getChild(name) ?? (field instanceof GObject ? field : null);
}

/** The cell of an item, or what the guide wants of it. A cell that is scrolled away isn't there. */
function cellOf(list: GList, index: number, childName?: string): GObject | null {
  const cell = list.getChildAt(list.itemIndexToChildIndex(index));
  if (!cell) {
    LogUtil.me.warn(StringUtil.substitute('引导从列表里取不到{0}位置的列表项.', index));
    return null;
  }
  return childName ? childOf(cell, childName) : cell;
}

/** Follows names down from a component, as far as they lead. A number names an item of a list. */
export function findTarget(root: GObject | null, names: readonly string[], cellChild?: string): GObject | null {
  let current = root;
  for (const name of names.filter((one) => !one.includes('#'))) {
    if (!current) return null;
    const child: GObject | null = childOf(current, name);
    if (child) current = child;
    else if (current instanceof GList && name !== '' && !Number.isNaN(Number(name))) {
      current = current.numItems > 0 ? cellOf(current, Number(name), cellChild) : null;
    } else return current;
  }
  return current;
}
