import type { Texture } from '../../src/engine/display/texture';
import type { Attachment } from '../../src/engine/skeletal/attachment';

/** What a slot shows instead of its own picture, or whether it shows anything. */
export class FastSpineSlotRenderer {
  private texture: Texture | null = null;
  private active = true;

  constructor(
    readonly name: string,
    private readonly changed: () => void,
  ) {}

  get replacement(): Texture | null {
    return this.texture;
  }

  /** Without a texture the slot's own picture comes back. */
  replaceSlotTexture(texture: Texture | null): void {
    this.texture = texture;
    this.changed();
  }

  setActive(active: boolean): void {
    this.active = active;
    this.changed();
  }

  isActive(): boolean {
    return this.active;
  }

  /** Back to its own picture. */
  reset(): void {
    this.texture = null;
    this.setActive(true);
  }

  /** A plain picture fills the box of the slot's own; one without its empty edges only the part that it had there. */
  trim({ uvs, triangles }: Attachment, corners: Float32Array): void {
    const { trim, orig } = this.texture ?? {};
    if (!trim || !orig || uvs.length !== 8 || triangles.length !== 6) return;
    const [x, y, rightX, rightY, , , downX, downY] = corners;
    for (let i = 0; i < 8; i += 2) {
      const across = (trim.x + uvs[i] * trim.width) / orig.width;
      const down = (trim.y + uvs[i + 1] * trim.height) / orig.height;
      corners[i] = x + (rightX - x) * across + (downX - x) * down;
      corners[i + 1] = y + (rightY - y) * across + (downY - y) * down;
    }
  }
}
