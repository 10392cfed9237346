import { Point } from './geometry';
import { EventBoundary, FederatedPointerEvent } from './pixi';
import type { Sprite } from './sprite';

/** Pointer events, as they are told to sprites. They bubble from the touched one to the stage. */
export const Touch = {
  DOWN: 'pointerdown',
  MOVE: 'pointermove',
  UP: 'pointerup',
  /** To the pressed sprite when the pointer is let go elsewhere. */
  UP_OUTSIDE: 'pointerupoutside',
  CLICK: 'pointertap',
  OVER: 'pointerover',
  OUT: 'pointerout',
} as const;

const NAMES = new Set<unknown>(Object.values(Touch));

export function isTouchEvent(name: unknown): boolean {
  return NAMES.has(name);
}

/** `stopPropagation` stops this event only: a stopped press is still followed by its tap. */
export class TouchEvent extends FederatedPointerEvent {
  declare target: any;
  declare currentTarget: any;

  get stageX(): number {
    return this.global.x;
  }

  get stageY(): number {
    return this.global.y;
  }
}

function hasTouchListener(node: Sprite): boolean {
  for (const name of NAMES) if (node.hasListener(name as string)) return true;
  return false;
}

/**
 * The topmost sprite that a touch at (x, y), in the space of the node's parent, belongs to. Pictures that take no
 * touches themselves count as the content of the closest sprite above them that listens to touches (`listener`);
 * below mere containers they are transparent.
 */
export function findTouched(node: Sprite, x: number, y: number, listener: Sprite | null = null): Sprite | null {
  if (!node.visible) return null;
  node.updateLocalTransform();
  const { a, b, c, d, tx, ty } = node.localTransform;
  const det = a * d - b * c;
  if (det === 0) return null;
  const localX = (d * (x - tx) - c * (y - ty)) / det;
  const localY = (a * (y - ty) - b * (x - tx)) / det;

  const clip = node.scrollRect;
  if (clip && (localX < clip.x || localY < clip.y || localX >= clip.x + clip.width || localY >= clip.y + clip.height))
    return null;

  // What nobody takes is the stage's in any case: it must not keep pictures from being transparent.
  if (node.touchEnabled && node.parent && hasTouchListener(node)) listener = node;
  if (node.touchChildren && node.children.length > 0) {
    if (node.sortableChildren) node.sortChildren();
    for (let i = node.children.length - 1; i >= 0; i--) {
      const child = node.children[i];
      if (!child.measurable) continue;
      const found = findTouched(child, localX, localY, listener);
      if (found) return found;
    }
  }
  if (!node.touchEnabled && !listener) return null;
  if (!node.holdsPoint(localX, localY)) return null;
  return node.touchEnabled ? node : listener;
}

/** How far a finger may tremble and still rest where it was put down (share of the window's shorter side). */
const TREMBLE = 0.025;

/** The renderer's rules for press, move, release and tap over our own hit test. */
export class TouchBoundary extends EventBoundary {
  /** Where a finger was put down, on the stage and on what it has met there. */
  private pressed: { at: Point; node: Sprite; spot: Point } | null = null;

  constructor(private readonly stage: Sprite) {
    super(stage);
    this.enableGlobalMoveEvents = false;
  }

  /** What no sprite takes belongs to the stage. */
  override hitTest(x: number, y: number): Sprite {
    return this.heldAt(x, y) ?? findTouched(this.stage, x, y) ?? this.stage;
  }

  press(x: number, y: number): void {
    this.letGo();
    const node = this.hitTest(x, y);
    this.pressed = { at: new Point(x, y), node, spot: node.globalToLocal(new Point(x, y)) };
  }

  letGo(): void {
    this.pressed = null;
  }

  /**
   * Buttons shrink under a finger, and screens grow while they open: a finger that rests stays on the spot that it has
   * pressed, wherever that has slipped, unless something covers it by now.
   */
  private heldAt(x: number, y: number): Sprite | null {
    if (!this.pressed?.node.stage) return null;
    const { at, node, spot } = this.pressed;
    const { width, height } = this.stage;
    if (Math.hypot(x - at.x, y - at.y) > TREMBLE * Math.min(width, height)) return null;
    const now = node.localToGlobal(spot, true);
    return findTouched(this.stage, now.x, now.y) === node ? node : null;
  }

  override notifyTarget(event: FederatedPointerEvent, type: string = event.type): void {
    const node = event.currentTarget as unknown as Sprite;
    if (event.eventPhase !== event.CAPTURING_PHASE && node.touchEnabled && !node.destroyed) node.event(type, event);
  }

  /** The sprites below `top` hear that the finger was lifted elsewhere, and no tap follows. */
  cancelPress(from: TouchEvent, top: Sprite): void {
    this.letGo();
    const pressed = this.trackingData(from.pointerId).pressTargetsByButton;
    const path = (pressed[from.button] ?? []) as unknown as Sprite[];
    delete pressed[from.button];
    const below = path.slice(path.indexOf(top) + 1).reverse();
    const event = this.createPointerEvent(from, Touch.UP_OUTSIDE, below[0] as any);
    for (const node of below) if (node.touchEnabled && !node.destroyed) node.event(Touch.UP_OUTSIDE, event);
    this.freeEvent(event);
  }

  override allocateEvent<T>(kind: any): T {
    return super.allocateEvent(kind === FederatedPointerEvent ? TouchEvent : kind) as T;
  }
}

const TYPES = { down: Touch.DOWN, move: Touch.MOVE, up: Touch.UP } as const;
export type TouchKind = keyof typeof TYPES;

/** Feeds one touch point into a boundary. */
export class TouchPoint {
  private readonly event = new TouchEvent(null as any);

  constructor(private readonly boundary: TouchBoundary) {}

  move(kind: TouchKind, x: number, y: number): void {
    const { event } = this;
    event.type = TYPES[kind];
    event.pointerId = 1;
    event.isPrimary = true;
    event.pointerType = 'touch';
    event.button = 0;
    event.global.set(x, y);
    event.screen.set(x, y);
    if (kind === 'down') this.boundary.press(x, y);
    this.boundary.mapEvent(event);
    if (kind === 'up') this.boundary.letGo();
  }

  cancelPress(top: Sprite): void {
    this.boundary.cancelPress(this.event, top);
  }
}
