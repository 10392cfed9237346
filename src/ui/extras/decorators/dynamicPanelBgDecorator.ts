import { Point } from '../../../engine/geometry';
import { LayerManager } from '../../layers/layerManager';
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
    const corner = new Point((logicWidth - picture.width) / 2, (logicHeight - picture.height) / 2);
    const { x, y } = this.panel!.getContent()!.globalToLocal(root2d.localToGlobal(corner));
    picture.pos(Math.round(x), Math.round(y));
  }
}
