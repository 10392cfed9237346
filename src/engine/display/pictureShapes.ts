import type { Texture } from './texture';

/** Triangles of a picture; places in the texture run from 0 to 1 over its untrimmed box. */
export interface PictureShape {
  positions: number[];
  uvs: number[];
  indices: number[];
}

/** x, y in the node; u, v in the texture. */
type Corner = [x: number, y: number, u: number, v: number];

function rectangle(x0: number, y0: number, x1: number, y1: number, u0: number, v0: number, u1: number, v1: number) {
  return [
    [x0, y0, u0, v0],
    [x1, y0, u1, v0],
    [x1, y1, u1, v1],
    [x0, y1, u0, v1],
  ] as Corner[];
}

/** Cuts off what lies below (or above) a limit of u or v. */
function cut(corners: Corner[], axis: 2 | 3, limit: number, keepAbove: boolean): Corner[] {
  const inside = (corner: Corner) => (keepAbove ? corner[axis] >= limit : corner[axis] <= limit);
  const out: Corner[] = [];
  corners.forEach((corner, i) => {
    const next = corners[(i + 1) % corners.length];
    if (inside(corner)) out.push(corner);
    if (inside(corner) === inside(next)) return;
    const share = (limit - corner[axis]) / (next[axis] - corner[axis]);
    out.push(corner.map((value, k) => value + (next[k] - value) * share) as Corner);
  });
  return out;
}

/** Joins convex pieces to one shape. What was trimmed off the texture isn't drawn: its neighbours in the atlas are there. */
function shapeOf(texture: Texture, pieces: Corner[][]): PictureShape {
  const { trim, orig } = texture;
  const shape: PictureShape = { positions: [], uvs: [], indices: [] };
  for (let piece of pieces) {
    if (trim) {
      piece = cut(piece, 2, trim.x / orig.width, true);
      piece = cut(piece, 2, (trim.x + trim.width) / orig.width, false);
      piece = cut(piece, 3, trim.y / orig.height, true);
      piece = cut(piece, 3, (trim.y + trim.height) / orig.height, false);
    }
    if (piece.length < 3) continue;
    const first = shape.positions.length / 2;
    for (const [x, y, u, v] of piece) {
      shape.positions.push(x, y);
      shape.uvs.push(u, v);
    }
    for (let i = 2; i < piece.length; i++) shape.indices.push(first, first + i - 1, first + i);
  }
  return shape;
}

/** Corners keep their size, edges stretch along, the middle both ways. Margins are left, top, right, bottom. */
export function gridShape(texture: Texture, width: number, height: number, margins: number[]): PictureShape {
  const [left, top, right, bottom] = margins;
  const fitX = Math.min(1, width / (left + right || 1));
  const fitY = Math.min(1, height / (top + bottom || 1));
  const xs = [0, left * fitX, width - right * fitX, width];
  const ys = [0, top * fitY, height - bottom * fitY, height];
  const us = [0, left / texture.width, 1 - right / texture.width, 1];
  const vs = [0, top / texture.height, 1 - bottom / texture.height, 1];
  const pieces: Corner[][] = [];
  for (let row = 0; row < 3; row++) {
    for (let column = 0; column < 3; column++) {
      if (xs[column + 1] <= xs[column] || ys[row + 1] <= ys[row]) continue;
      pieces.push(
        rectangle(xs[column], ys[row], xs[column + 1], ys[row + 1], us[column], vs[row], us[column + 1], vs[row + 1]),
      );
    }
  }
  return shapeOf(texture, pieces);
}

export function tileShape(texture: Texture, width: number, height: number): PictureShape {
  const pieces: Corner[][] = [];
  for (let y = 0; y < height; y += texture.height) {
    for (let x = 0; x < width; x += texture.width) {
      const w = Math.min(texture.width, width - x);
      const h = Math.min(texture.height, height - y);
      pieces.push(rectangle(x, y, x + w, y + h, 0, 0, w / texture.width, h / texture.height));
    }
  }
  return shapeOf(texture, pieces);
}

/** This share of the picture, from 0 to 1, clockwise from its top. */
export function fanShape(texture: Texture, width: number, height: number, share: number): PictureShape {
  const corner = (u: number, v: number): Corner => [u * width, v * height, u, v];
  /** Where the ray at this angle meets the edge of the picture. */
  const edge = (angle: number): Corner => {
    const dx = Math.sin((angle * Math.PI) / 180);
    const dy = -Math.cos((angle * Math.PI) / 180);
    const reach = 0.5 / Math.max(Math.abs(dx), Math.abs(dy));
    return corner(0.5 + dx * reach, 0.5 + dy * reach);
  };
  const end = 360 * share;
  const pieces: Corner[][] = [];
  for (let angle = 0; angle < end - 1e-6; ) {
    // The next corner of the picture, or the end of the fan.
    const next = Math.min(end, Math.floor((angle + 45 + 1e-6) / 90) * 90 + 45);
    pieces.push([corner(0.5, 0.5), edge(angle), edge(next)]);
    angle = next;
  }
  return shapeOf(texture, pieces);
}
