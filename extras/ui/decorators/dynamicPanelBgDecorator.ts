import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { ImageContainer } from '../pictures/imageContainer';
import { PanelDecoratorBase } from './panelDecoratorBase';

/** Lays a picture behind the panel, in the middle of the screen wherever the panel is. */
export class DynamicPanelBgDecorator extends PanelDecoratorBase {
  private picture: ImageContainer | null = null;

  constructor(private readonly path: string) {
    super();
  }

  override onShow(): void {
    if (this.picture) return;
    this.picture = new ImageContainer().setSource(this.path);
    this.picture.on(ImageContainer.COMPLETE, this.centre, this);
  }

  override onInited(): void {
    if (this.picture) this.panel?.getContent()?.addChildAt(this.picture, 0);
  }

  override dispose(): void {
    this.picture?.destroy();
    this.picture = null;
    super.dispose();
  }

  private centre(picture: ImageContainer): void {
    const { root2d, logicWidth, logicHeight } = LayerManager.instance;
    const corner = { x: (logicWidth - picture.width) / 2, y: (logicHeight - picture.height) / 2 };
    const { x, y } = this.panel!.getContent()!.toLocal(corner, root2d);
    picture.pos(Math.round(x), Math.round(y));
  }
}
