import type { plant } from '../../../../interface/loginres';
import { PopupId } from '../../../core/ui/screen/moduleId';
import { services } from '../../../core/ui/services';
import type { Bound } from '../../../engine/toolkit/bound';
import { ScenePopupMediator } from '../../scene/popups/scenePopupMediator';
import { SowView } from './sowView';

const RADIUS = 240;

/** The ring of seeds over a plot; the guild opens it over its pots. */
export class FarmPlantView extends ScenePopupMediator<Bound<typeof plant>> {
  declare private sow: SowView;

  constructor() {
    super('loginres', 'plant');
  }

  override onCreated(): void {
    super.onCreated();
    const { view } = this;
    // Its place on the map is that of the ring's middle.
    view.setXY(-view.width / 2, -view.width / 2);
    this.sow = new SowView(view, RADIUS);
  }

  override showView(isGuild = false): void {
    services.guide?.registerView(PopupId.Seeds, this.view);
    this.layerType = isGuild ? 'popup' : 'map';
    super.showView();
    this.sow.reload();
    this.sow.show(isGuild);
  }

  override hideView(): void {
    services.guide?.unRegisterView(PopupId.Seeds);
    if (!this.isShown) return;
    this.isShown = false;
    this.sow.hide(() => {
      this.sow.clear();
      super.hideView();
    });
  }

  updateFont(): void {
    this.sow.updateFont();
  }
}
