import { matrixToTarget } from './clip';
import type { Matrix } from './geometry';
import type { WebGLRenderer } from './pixi';
import { Sprite } from './sprite';

export interface GlContext {
  gl: WebGLRenderingContext;
  /** From the node's space to pixels. */
  matrix: Matrix;
  /** From pixels to the graphics card's space: 3 x 3, column by column. */
  projection: Float32Array;
  /** Of the node with all its parents. Colours are written premultiplied. */
  alpha: number;
  /** Size of what is drawn to. */
  width: number;
  height: number;
  /** Done by itself after `renderGl`; needed only to draw by the engine in between. */
  resetState(): void;
}

/** A node that issues its own WebGL calls at its place in the draw order. Clipping by parents holds for them too. */
export abstract class GlNode extends Sprite {
  constructor() {
    super();
    this.drawWith('customRender');
  }

  /** Leaves the framebuffer, the viewport, the scissors and the stencil as they are. */
  abstract renderGl(context: GlContext): void;

  protected override updateBounds(): void {
    this._bounds.set(0, 0, this.layoutWidth, this.layoutHeight);
  }

  protected override sizeChanged(): void {
    this._boundsDirty = true;
  }

  /** Called by the renderer. */
  render(renderer: WebGLRenderer): void {
    const { renderTarget, projectionMatrix, viewport } = renderer.renderTarget;
    const groupAlpha = (renderer.globalUniforms.globalUniformData.worldColor >>> 24) / 255;
    const resetState = () => {
      for (const system of [renderer.geometry, renderer.buffer, renderer.shader, renderer.texture, renderer.state]) {
        (system as { resetState(): void }).resetState();
      }
    };
    // Without this, buffers that the node binds would end up in the engine's own vertex layout.
    renderer.geometry.resetState();
    this.renderGl({
      gl: renderer.gl,
      matrix: matrixToTarget(renderer, this),
      projection: projectionMatrix.toArray(true).slice() as Float32Array,
      alpha: this.groupAlpha * groupAlpha,
      width: viewport.width || renderTarget.pixelWidth,
      height: viewport.height || renderTarget.pixelHeight,
      resetState,
    });
    resetState();
  }
}
