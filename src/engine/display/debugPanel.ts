import { stage } from './stage';
import { timers } from './timers';
import { Tween } from './tween';

type Node = { children: readonly Node[] };

const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

/** Shows in a corner of the page, once a second, how much the engine has to do. */
export function showDebugPanel(): void {
  const panel = document.createElement('pre');
  panel.style.cssText =
    'position:fixed;left:0;top:0;margin:0;padding:6px;background:#000a;color:#fff;pointer-events:none';
  document.body.append(panel);
  let frames = 0;
  timers.frame(() => frames++);
  timers.loop(1000, () => {
    panel.textContent = `${frames} frames\n${countNodes(stage)} nodes\n${Tween.count} tweens\n${timers.count} timers`;
    frames = 0;
  });
}
