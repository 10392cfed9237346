import { ItemPicture } from '../../../src/engine/toolkit/itemPicture';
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

  setSource(source: string | null): this {
    const found = source ? EngineUIResHelper.instance.parseImageSourceInfo(source) : null;
    this.source = found && (found.subKey ? `${found.imageUrl}_${found.subKey}` : found.imageUrl);
    return this;
  }

  /** Called once, the next time that a picture is shown. */
  waitImageLoaded(callback: (picture: ImageContainer) => void): void {
    this.onLoaded = callback;
  }
}
