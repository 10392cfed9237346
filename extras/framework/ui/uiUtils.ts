import { Picture } from '../../../src/engine/display/picture';
import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { TextField } from '../../../src/engine/display/text';
import { destroyTexture, drawToTexture, type Texture } from '../../../src/engine/display/texture';
import { maskMatrix, matrixFilter } from '../../display/colourMatrix';
import { drawRoundRectFrame } from '../../display/frames';
import { type Place, PointUtils } from '../motion/pointUtils';
import { TweenGroup } from '../tween/tweenGroup';
import { EngineUIResHelper } from './engineUIResHelper';

const BOLD = '_bold';

/** Helpers for display nodes. */
export class UIUtils {
  static applyGray(node: Sprite): void {
    node.filters = [matrixFilter(UIUtils.getGrayFilterArray(0.1543, 0.3047, 0.041))];
  }

  static clearFilter(node: Sprite): void {
    node.filters = [];
  }

  /** A colour matrix that gives each colour the same share of red, green and blue. */
  static getGrayFilterArray(r: number, g: number, b: number, rOffset = 0, gOffset = 0, bOffset = 0): number[] {
    return [...[rOffset, gOffset, bOffset].flatMap((offset) => [r, g, b, 0, 255 * offset]), 0, 0, 0, 1, 0];
  }

  static getColorMaskFilterArray = maskMatrix;

  static getCoolingFilter(): null {
    return null;
  }

  /** Turns and scales the node about its middle from now on; it stays where it is seen, or moves to the corner. */
  static applyPivotToCenter(node: Sprite, keepPlace = true): void {
    const halfWidth = node.width / 2;
    const halfHeight = node.height / 2;
    node.anchorOffsetX = halfWidth;
    node.anchorOffsetY = halfHeight;
    node.pos((keepPlace ? node.x : 0) + halfWidth, (keepPlace ? node.y : 0) + halfHeight);
  }

  static applyPivotToCenterWithPos(node: Sprite, keepPlace = false): void {
    const { x, y } = node;
    UIUtils.applyPivotToCenter(node, keepPlace);
    node.pos(x, y);
  }

  /** The pictures on a sprite sheet. */
  static getEuiSpriteSheetImgNames(sheet: string): string[] | null {
    const name = sheet.includes('_json') ? sheet : `${sheet}_json`;
    return EngineUIResHelper.instance.getResInfo(name)?.subkeys?.split(',') ?? null;
  }

  /** Gives the node another parent; it keeps its place and size on the screen. */
  static moveLayer(node: Sprite, parent: Sprite, index = -1): void {
    const from = node.parent;
    if (from === parent) return;
    if (from) {
      const { x, y } = node;
      const [place, right, below] = [
        { x, y },
        { x: x + 1, y },
        { x, y: y + 1 },
      ].map((point) => parent.toLocal(point, from));
      node.pos(place.x, place.y);
      node.scaleTo(node.scaleX * (right.x - place.x), node.scaleY * (below.y - place.y));
    }
    if (index >= 0) parent.addChildAt(node, index);
    else parent.addChild(node);
  }

  static replaceWithImage(_node: Sprite): void {}

  /** The children that are named by a prefix and a number, up to the first missing one. */
  static getChildList(container: Sprite, prefix: string, start = 0): Sprite[] {
    const list: Sprite[] = [];
    for (let i = start; ; i++) {
      const child = container.getChildByName(prefix + i);
      if (!child) return list;
      list.push(child);
    }
  }

  /**
   * Makes a view's named children members of the target: those that the target knows already and, unless switched off,
   * those with a "_" in their name, such as "btn_ok". A text "lab_name_bold" is also "lab_name", and bold.
   */
  static fillUIView(view: Sprite, target: any, underscoreNames = true, deep = false): void {
    for (const [name, member] of Object.entries(view)) if (member instanceof TweenGroup) target[name] = member;
    for (const child of view.children) {
      if (deep) UIUtils.fillUIView(child, target, underscoreNames, deep);
      const names = [child.name];
      if (child instanceof TextField && child.name.length > BOLD.length && child.name.endsWith(BOLD)) {
        child.bold = true;
        names.unshift(child.name.slice(0, -BOLD.length));
      }
      for (const name of names) {
        if (name && ((underscoreNames && name.indexOf('_', 1) > 0) || name in target)) target[name] = child;
      }
    }
  }

  /** A picture of the node as it looks now; whoever takes it destroys it. */
  static drawToTexture(node: Sprite = stage): Texture {
    return drawToTexture(node, node.width, node.height);
  }

  static drawToSprite(node: Sprite = stage): Picture {
    const texture = UIUtils.drawToTexture(node);
    const picture = new Picture(texture);
    picture.bindDisposable({ dispose: () => destroyTexture(texture) });
    return picture;
  }

  static ptDot = PointUtils.dotProduct;

  /** Whether the point lies in the triangle or on its edge. */
  static testPointInTriangle(a: Place, b: Place, c: Place, p: Place): boolean {
    const [ac, ab, ap] = [c, b, p].map((point) => ({ x: point.x - a.x, y: point.y - a.y }));
    const dot = UIUtils.ptDot;
    const size = dot(ac, ac) * dot(ab, ab) - dot(ac, ab) ** 2;
    const u = (dot(ab, ab) * dot(ac, ap) - dot(ac, ab) * dot(ab, ap)) / size;
    const v = (dot(ac, ac) * dot(ab, ap) - dot(ac, ab) * dot(ac, ap)) / size;
    return u >= 0 && v >= 0 && u + v <= 1;
  }

  static drawRoundRectFrame = drawRoundRectFrame;
}
