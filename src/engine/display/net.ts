import { MeshGeometry, PixiTexture } from './pixi';
import { Sprite } from './sprite';
import type { Texture } from './texture';

/** A picture on triangles whose corners move every frame. */
export class Net extends Sprite {
  /** Read by the renderer. */
  _texture: PixiTexture = PixiTexture.EMPTY;
  _geometry: MeshGeometry | null = null;

  /** Places in the texture run from 0 to 1. */
  setShape(texture: Texture, uvs: Float32Array, triangles: Uint32Array): void {
    this._texture = texture;
    const arrays = { positions: new Float32Array(uvs.length), uvs, indices: triangles };
    // The renderer only sees that a shape has changed when the geometry stays the same object.
    if (this._geometry) Object.assign(this._geometry, arrays);
    else this._geometry = new MeshGeometry(arrays);
    this.drawWith('mesh');
    this.onViewUpdate();
  }

  /** To be written: x, y, x, y ...; then `cornersMoved` is called. */
  get corners(): Float32Array {
    return this._geometry!.positions;
  }

  /** The renderer then reads the corners anew; it packs them with others, so they need no place of their own. */
  cornersMoved(): void {
    this.onViewUpdate();
  }

  override destroy(withChildren = true): void {
    super.destroy(withChildren);
    this._geometry?.destroy();
    this._geometry = null;
    this._texture = PixiTexture.EMPTY;
  }
}
