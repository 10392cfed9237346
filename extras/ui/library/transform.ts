import type { Matrix } from '../../../src/engine/display/geometry';
import type { Sprite } from '../../../src/engine/display/sprite';

/** Place, scale and rotation (degrees) that a matrix stands for. */
export function extractScaleRotationPt({ a, b, c, d, tx: x, ty: y }: Matrix) {
  return { x, y, scaleX: Math.hypot(a, b), scaleY: Math.hypot(c, d), rotation: (Math.atan2(b, a) * 180) / Math.PI };
}

/** The centre of a picture whose name says that it stretches; '' for all others. */
export function scale9Of(name: string, width: number, height: number): string {
  if (!name.includes('_scale9')) return '';
  return `${Math.floor(width / 2 - 1)},${Math.floor(height / 2 - 1)},2,2`;
}

export function placeBy(node: Sprite, transform: Matrix): void {
  Object.assign(node, extractScaleRotationPt(transform));
}
