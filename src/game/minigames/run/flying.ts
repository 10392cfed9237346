import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GComponent } from '../../../engine/toolkit/component';
import { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';

/** The middle of something, as its screen counts. */
export function middleOn(ui: GComponent, part: GObject): { x: number; y: number } {
  const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
  return ui.globalToLocal(x, y);
}

/** A copy of a picture flies over the screen from one thing to another. It ends with the screen, without `done`. */
export function fly(
  screen: BaseRender,
  url: string,
  from: GObject,
  to: GObject,
  { size = 76, ms = 450, done = () => {} } = {},
): void {
  const ui: GComponent = screen.ui;
  const picture = newPicture(ui, url, size);
  const [start, end] = [middleOn(ui, from), middleOn(ui, to)];
  picture.setXY(start.x, start.y);
  const leave = () => {
    TweenUtil.clearTarget(picture);
    picture.dispose();
  };
  screen.onRelease(leave);
  TweenUtil.get(picture)
    .to({ scaleX: 1.35, scaleY: 1.35 }, ms / 4)
    .to({ x: end.x, y: end.y, scaleX: 0.7, scaleY: 0.7 }, (ms * 3) / 4)
    .call(() => {
      leave();
      done();
    });
}

const OVER = 50;
/** A copy of a picture rises over a cup, goes across and drops into its place, a millisecond for each point. */
export function pour(
  screen: BaseRender,
  url: string,
  from: GObject,
  to: GObject,
  cup: GObject,
  landed: () => void,
): void {
  const ui: GComponent = screen.ui;
  const picture = newPicture(ui, url, from.width);
  const [start, end] = [middleOn(ui, from), middleOn(ui, to)];
  const top = middleOn(ui, cup).y - cup.height / 2 - OVER;
  const leave = () => {
    TweenUtil.clearTarget(picture);
    picture.dispose();
  };
  screen.onRelease(leave);
  picture.setXY(start.x, start.y);
  TweenUtil.get(picture)
    .to({ y: top }, Math.abs(start.y - top))
    .to({ x: end.x }, Math.abs(start.x - end.x))
    .to({ y: end.y }, Math.abs(end.y - top))
    .call(() => {
      leave();
      landed();
    });
}

/** It would like to, but can't. */
export function hop(part: GObject): void {
  if (part.data === HOPS) return;
  const { y } = part;
  part.data = HOPS;
  TweenUtil.get(part)
    .to({ y: y - OVER }, OVER)
    .to({ y }, OVER)
    .then(() => {
      part.data = null;
    });
}
const HOPS = 'hops';

export function newPicture(ui: GComponent, url: string, size: number): GLoader {
  const picture = new GLoader();
  picture.setSize(size, size);
  picture.fill = 'scale';
  picture.setPivot(0.5, 0.5, true);
  picture.touchable = false;
  picture.url = url;
  return ui.addChild(picture);
}

/** Something gets larger for a moment. Its pivot is its middle. */
export function pop(part: GObject, size = 1.25): void {
  TweenUtil.clearTarget(part);
  part.setScale(1);
  TweenUtil.get(part).to({ scaleX: size, scaleY: size }, 90).to({ scaleX: 1, scaleY: 1 }, 140);
}

/** Plays an effect once over a point of a panel; `holder` says before which parts it lies. */
export function effectAt(
  screen: BaseRender,
  holder: GComponent,
  panel: GObject,
  { x, y }: { x: number; y: number },
  name: string,
  action = 'animation',
  done = () => {},
): void {
  const stage = panel.localToGlobal(x, y);
  const place = holder.globalToLocal(stage.x, stage.y);
  const effect = holder.addSprite(BaseAnimation.create('skel'), place.x, place.y);
  // Once it was given back, somebody else may play it.
  let isOurs = true;
  const leave = () => {
    if (isOurs) effect.recover();
    isOurs = false;
  };
  screen.onRelease(leave);
  effect.play(action, 1, () => {
    leave();
    done();
  });
  effect.load(name, 'effect');
}
