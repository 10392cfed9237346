import type { renameView } from '../../../../interface/personalinfo';
import { cellsOf } from '../../../core/config/itemInfo';
import { language } from '../../../core/framework/text/clientTexts';
import { StringUtil } from '../../../core/framework/text/stringUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { faultOf } from '../../../core/session/records/names';
import { setting, settingItems } from '../../../core/session/records/setting';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';

const NAME = 1;
const CHINESE = 'zh';

/** Gives the player another name. Only the first one is free. */
export class RenameMediator extends BaseRender<Bound<typeof renameView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.input.text = '';
    ui.input.maxLength = setting('NameLength');
    this.addClickEvent(ui.btn_sure, this.onSureClick);
    this.addClickEvent(ui.btn_cancel, this.closeMe);
    // The free name may still be on its way to the server.
    this.listen(MainCmd.UPDATE_USER_INFO, this.showPrice);
    this.showPrice();
  }

  private showPrice(): void {
    const { desLab1, desLab2, countBox } = this.ui;
    const isFree = Mgr.data.User.firstRename;
    const [first] = settingItems('RenamePrice');
    desLab1.visible = isFree;
    desLab2.visible = countBox.visible = !isFree && !!first;
    if (isFree || !first) return;
    renderLoader(this.textureMgr, countBox.iconImg, first.id);
    countBox.countLab.text = String(first.count);
  }

  private onSureClick(): void {
    const name = this.ui.input.text.trim();
    const width = setting('NameLength') * (language.code === CHINESE ? 2 : 1);
    const fault = name ? faultOf(name, width, StringUtil.validate) : Words.newNameMissing;
    if (fault) Msg.promptText(fault);
    else if (Mgr.data.User.firstRename || isPayable()) {
      controllers.main.changeUser(NAME, name);
      this.closeMe();
    }
  }
}

const isPayable = () => canPay(cellsOf(settingItems('RenamePrice')), 1, true);
