import { ItemPicture, type PictureContent } from '../../../src/engine/toolkit/itemPicture';
import { EngineUIResHelper } from '../../framework/ui/engineUIResHelper';

/** Shows a picture by its path or its short name, and holds it only while it is on the stage. */
export class ImageContainer extends ItemPicture {
  static readonly COMPLETE = 'complete';
  private onLoaded: ((picture: ImageContainer) => void) | null = null;

  constructor() {
    super();
    this.arrived = () => {
      const { onLoaded } = this;
      this.onLoaded = null;
      onLoaded?.(this);
      this.event(ImageContainer.COMPLETE, this);
    };
  }

  override get source(): PictureContent {
    return super.source;
  }
  override set source(value: PictureContent) {
    const found = typeof value === 'string' ? EngineUIResHelper.instance.parseImageSourceInfo(value) : null;
    const address = found && (found.subKey ? `${found.imageUrl}_${found.subKey}` : found.imageUrl);
    super.source = typeof value === 'string' ? address : value;
  }

  setSource(source: string | null): this {
    this.source = source;
    return this;
  }

  /** Called once, the next time that a picture is shown. */
  waitImageLoaded(callback: (picture: ImageContainer) => void): void {
    this.onLoaded = callback;
  }
}
