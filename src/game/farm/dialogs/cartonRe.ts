import type { cartonReItem, cartonReView } from '../../../../interface/main';
import { ascending } from '../../../core/config/tableStore';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitToList } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';

type Story = Cfg<'CartonHistory'>;

/** The stories that the player has seen, to see them again. */
export class CartonReMediator extends BaseRender<Bound<typeof cartonReView>> {
  override awake(): void {
    super.awake();
    const stories = Mgr.cfg.rows('CartonHistory').toSorted(ascending('group'));
    const { ui } = this;
    this.list(ui.list, this.drawStory).render(stories);
    fitToList(ui, ui.list);
  }

  private drawStory(cell: Bound<typeof cartonReItem>, { name, group, fakeGroup, unlockTask }: Story): void {
    const isOpen = Mgr.data.User.playedAnis.includes(unlockTask);
    cell.desLab.text = `${fakeGroup}、${clientText(name)}`;
    cell.isLock.selectedIndex = isOpen ? 0 : 1;
    const replay = () => {
      if (!isOpen) return;
      this.closeMe();
      Mgr.scene.runStory(group);
    };
    this.addClickEvent(cell.btn_video, replay);
  }
}
