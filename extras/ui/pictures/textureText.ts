import { Sprite } from '../../../src/engine/display/sprite';
import { timers } from '../../../src/engine/display/timers';
import { ImageContainer } from './imageContainer';

/** The picture of each character; `prefix` stands before the characters that aren't listed. */
export type CharacterMap = Record<string, string> & { prefix?: string };

/** Pictures that wait to be used again, by name. Several texts may share them. */
export type ImagePool = Map<string, ImageContainer[]>;

/** A text of pictures, one for each character. */
export class TextureText extends Sprite {
  totalWidth = 0;
  totalHeight = 0;
  private images: { name: string; image: ImageContainer }[] = [];
  private text = '';
  private map: CharacterMap | null = null;
  private spacing = 0;
  private alignment = 0;
  private vAlignment = 0;

  constructor(
    private readonly prefix = 'common_json.',
    private readonly pool: ImagePool = new Map(),
  ) {
    super();
  }

  /** Alignment 0 begins at the node's place, 1 has its middle there, 2 its end. */
  updateText(text: string, map: CharacterMap | null = null, spacing = 0, alignment = 0, vAlignment = 0): void {
    Object.assign(this, { text, map, spacing, alignment, vAlignment });
    if (this.stage) this.build();
  }

  getTxt(): string {
    return this.text;
  }

  override onAddToStage(): void {
    super.onAddToStage();
    this.build();
  }

  override destroy(withChildren = true): void {
    timers.clearAll(this);
    this.free();
    super.destroy(withChildren);
  }

  private build(): void {
    this.free();
    for (const char of this.text) this.addImage(this.map?.[char] ?? (this.map?.prefix ?? '') + char);
    this.place();
  }

  private free(): void {
    for (const { name, image } of this.images.splice(0)) {
      image.removeSelf().offAll();
      this.pool.set(name, [...(this.pool.get(name) ?? []), image]);
    }
  }

  private addImage(name: string): void {
    const image = this.pool.get(name)?.pop() ?? new ImageContainer().setSource(`${this.prefix}${name}.png`);
    this.images.push({ name, image });
    // Its size is known only then.
    image.on(ImageContainer.COMPLETE, () => timers.later(this.place, this));
    this.addChild(image);
  }

  private place(): void {
    const { alignment, vAlignment } = this;
    const images = this.images.map(({ image }) => image);
    const gaps = Math.max(0, images.length - 1) * this.spacing;
    this.totalWidth = images.reduce((sum, image) => sum + image.width, gaps);
    this.totalHeight = vAlignment ? Math.max(0, ...images.map((image) => image.height)) : 0;
    let x = alignment === 0 ? 0 : alignment === 1 ? -Math.floor(this.totalWidth / 2) : -this.totalWidth;
    for (const image of images) {
      const { width, height } = image;
      image.pos(x, vAlignment === 1 ? -Math.floor(height / 2) : vAlignment === 2 ? this.totalHeight - height : 0);
      x += width + this.spacing;
    }
  }
}
