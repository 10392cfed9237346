import { Matrix, Point, Rectangle } from './geometry';
import { type Container, ExtensionType, extensions, type WebGLRenderer } from './pixi';

/** Cuts a node's content off outside a rectangle of its own space. */
export class ClipEffect extends Rectangle {
  readonly pipe = 'clip';
  readonly priority = 0;

  destroy(): void {}
}

/** From a node's space to the pixels of what is drawn to: the canvas, or the texture of a filter around the node. */
function matrixToTarget(renderer: WebGLRenderer, node: Container): Matrix {
  const { worldTransformMatrix: w, offset } = renderer.globalUniforms.globalUniformData;
  const g = node.groupTransform;
  return new Matrix(
    w.a * g.a + w.c * g.b,
    w.b * g.a + w.d * g.b,
    w.a * g.c + w.c * g.d,
    w.b * g.c + w.d * g.d,
    w.a * g.tx + w.c * g.ty + w.tx - offset.x,
    w.b * g.tx + w.d * g.ty + w.ty - offset.y,
  );
}

interface Clip {
  target: unknown;
  area: Rectangle;
}

interface ClipInstruction {
  renderPipeId: 'clip';
  canBundle: false;
  container: Container;
  /** None at the end of the clipped content. */
  effect: ClipEffect | null;
}

/** Clips by the graphics card's scissors: nothing is drawn for it, and a scrolling list rebuilds nothing. */
class ClipPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' };
  private readonly clips: Clip[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    // A filter inside of a clipped node draws to a texture of its own, which must be cleared and drawn whole.
    const adaptor = renderer.renderTarget.adaptor as any;
    const clear = adaptor.clear;
    adaptor.clear = (target: unknown, ...rest: unknown[]) => {
      if (this.clips.length > 0) renderer.gl.disable(renderer.gl.SCISSOR_TEST);
      clear.call(adaptor, target, ...rest);
      if (this.clips.length > 0) this.apply();
    };
  }

  push(effect: ClipEffect, container: Container, instructions: any): void {
    this.add(effect, container, instructions);
  }

  pop(_effect: ClipEffect, container: Container, instructions: any): void {
    this.add(null, container, instructions);
  }

  private add(effect: ClipEffect | null, container: Container, instructions: any): void {
    this.renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: 'clip', canBundle: false, container, effect } satisfies ClipInstruction);
  }

  execute({ container, effect }: ClipInstruction): void {
    if (effect) {
      const target = this.renderer.renderTarget.renderTarget;
      const area = this.areaOf(effect, container);
      const outer = this.clips[this.clips.length - 1];
      this.clips.push({ target, area: outer?.target === target ? common(area, outer.area) : area });
    } else {
      this.clips.pop();
    }
    this.apply();
  }

  private areaOf(effect: ClipEffect, container: Container): Rectangle {
    const matrix = matrixToTarget(this.renderer, container);
    const corners = [
      [effect.x, effect.y],
      [effect.right, effect.y],
      [effect.x, effect.bottom],
      [effect.right, effect.bottom],
    ].map(([x, y]) => matrix.transformPoint(new Point(x, y)));
    const xs = corners.map((corner) => corner.x);
    const ys = corners.map((corner) => corner.y);
    const left = Math.round(Math.min(...xs));
    const top = Math.round(Math.min(...ys));
    return new Rectangle(left, top, Math.round(Math.max(...xs)) - left, Math.round(Math.max(...ys)) - top);
  }

  private apply(): void {
    const { gl } = this.renderer;
    const { renderTarget, viewport } = this.renderer.renderTarget;
    const clip = this.clips[this.clips.length - 1];
    if (clip?.target !== renderTarget) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    const { x, y, width, height } = clip.area;
    // The canvas is counted from its bottom, textures from their top.
    const bottom = renderTarget.isRoot ? renderTarget.pixelHeight - y - height : y;
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(x + viewport.x, bottom + (renderTarget.isRoot ? 0 : viewport.y), width, height);
  }

  destroy(): void {
    this.clips.length = 0;
  }
}

function common(a: Rectangle, b: Rectangle): Rectangle {
  const left = Math.max(a.x, b.x);
  const top = Math.max(a.y, b.y);
  return new Rectangle(
    left,
    top,
    Math.max(0, Math.min(a.right, b.right) - left),
    Math.max(0, Math.min(a.bottom, b.bottom) - top),
  );
}

extensions.add(ClipPipe as any);
