import type { dBChatItem, dBChatView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { coverWindow } from '../../../widgets/render/fit';
import { Story } from './story';

const [FIRST, SECOND] = [1, 2];

/** People on the river tell something. At its end there is a present. */
export class DragonBoatChatMediator extends BaseRender<Bound<typeof dBChatView>, [activityId: number, story: number]> {
  private story!: Story<Cfg<'DBCarton'>>;
  private answers!: ItemListRender<string, Bound<typeof dBChatItem>>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.story = new Story(Mgr.cfg.rowsBy('DBCarton', 'group', this.openData[1]));
    coverWindow(ui.rect, ui);
    this.answers = this.list(
      ui.list,
      (cell, answer) => {
        cell.nameLab.text = clientText(answer);
      },
      (_cell, answer) => {
        this.story.choose(this.story.line?.choose.indexOf(answer) ?? -1);
        this.draw();
      },
    );
    this.addClickEvent(ui.btn_chat, this.goOn, false);
    this.draw();
  }

  private goOn(): void {
    if (this.story.isChoice) return;
    this.story.goOn();
    this.draw();
  }

  private draw(): void {
    const { ui, story } = this;
    const { line, isChoice } = story;
    ui.rect.visible = ui.list.visible = isChoice;
    if (!line) {
      controllers.events.dbMapReward(this.openData[0], story.answer);
      this.closeMe();
    } else if (isChoice) this.answers.render(line.choose, true, false);
    else this.speak(line);
  }

  private speak({ type, dialog, role, name, isRoleC }: Cfg<'DBCarton'>): void {
    const { ui } = this;
    ui.type.selectedIndex = type;
    ui.desLab.text = clientText(dialog);
    if (type !== FIRST && type !== SECOND) return;
    const [portrait, label] = type === FIRST ? [ui.role_1, ui.nameLab1] : [ui.role_2, ui.nameLab2];
    this.textureMgr.addGLoader(portrait, Paths.getRoleImg(role));
    portrait.scaleX = isRoleC === 1 ? -1 : 1;
    label.text = clientText(name);
  }
}
