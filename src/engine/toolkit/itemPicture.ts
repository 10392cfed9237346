import { Picture } from '../display/picture';
import type { Texture } from '../display/texture';
import { HeldTexture } from './heldTexture';
import type { ImageItem } from './packageData';
import { itemByURL, type PackageItem } from './packageItem';

export type PictureContent = PackageItem | string | null;

/** Shows a package item or a picture file, and holds its texture only while it is on the stage. */
export class ItemPicture extends Picture {
  /** Told when the picture has arrived. */
  arrived: (() => void) | null = null;
  protected item: PackageItem | null = null;
  private content: PictureContent = null;
  private readonly held = new HeldTexture((texture) => this.receive(texture));

  get source(): PictureContent {
    return this.content;
  }
  set source(value: PictureContent) {
    const content = typeof value === 'string' ? (itemByURL(value) ?? value) : value;
    this.content = content;
    this.item = typeof content === 'string' ? null : content;
    this.texture = null;
    this.held.ask(typeof content === 'string' ? content : (content?.atlasUrl ?? ''));
  }

  /** Whoever touches its shadow means what lies there. */
  override holdsPoint(x: number, y: number): boolean {
    const room = this.item?.type === 'image' && (this.item.data as ImageItem).room;
    if (!room) return super.holdsPoint(x, y);
    const [left, top, right, bottom] = room;
    return x >= left && y >= top && x < this.width - right && y < this.height - bottom;
  }

  override onAddToStage(): void {
    super.onAddToStage();
    this.held.join();
  }

  override onRemoveFromStage(): void {
    super.onRemoveFromStage();
    this.held.leave();
  }

  protected receive(texture: Texture | null): void {
    if (this.destroyed) return;
    this.show(texture);
    if (texture) this.arrived?.();
  }

  protected show(texture: Texture | null): void {
    const image = this.item?.type === 'image' ? (this.item.data as ImageItem) : null;
    this.grid = image?.grid ?? null;
    this.tiled = image?.tiled ?? false;
    this.texture = texture && image ? this.item!.cut(texture, image.sprite) : texture;
  }
}
