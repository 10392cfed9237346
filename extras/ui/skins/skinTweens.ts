import { Loggers } from '../../../src/core/framework/log/loggers';
import { TweenGroup } from '../../framework/tween/tweenGroup';
import { TweenItem, type TweenPath } from '../../framework/tween/tweenItem';

interface TweenNode {
  type: 'Wait' | 'Set' | 'To';
  /** Numbers are written as text. */
  selfProps?: { duration?: string | number; ease?: string };
  targetProps?: Record<string, any>;
}

/** An animation as a skin describes it: who moves, and how. */
export interface SkinTween {
  id: string;
  props?: { loop?: boolean };
  items: { target: string; nodes: TweenNode[] }[];
}

function pathOf({ type, selfProps, targetProps: props = {} }: TweenNode): TweenPath {
  const duration = Number(selfProps?.duration ?? 0);
  if (type === 'Wait') return { type, duration };
  return type === 'Set' ? { type, props } : { type, props, duration, ease: selfProps?.ease };
}

/** Builds an animation of the component's named children. */
export function buildTweenGroup({ props, items }: SkinTween, component: any, skinName: string): TweenGroup {
  const group = new TweenGroup();
  group.setLoop(props?.loop ?? false);
  group.setItems(
    items.flatMap(({ target, nodes }) => {
      const item = new TweenItem(component[target]);
      item.setTweenPath(nodes.map(pathOf));
      if (component[target]) return [item];
      Loggers.error(`tween target cannot be null!${target},${skinName}`);
      return [];
    }),
  );
  return group;
}
