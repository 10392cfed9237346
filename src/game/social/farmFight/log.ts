import type { farmFightRecordView, ff_record_item } from '../../../../interface/farmfight';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import type { FarmFightLogInfo } from './records';
import { Line } from './rules';
import { goToField } from './visits';

/** Who went for whose carts. Robbers can be called on. */
export class FarmFightLogMediator extends BaseRender<Bound<typeof farmFightRecordView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.noBox.visible = false;
    const rows = this.list(ui.list, (row: Bound<typeof ff_record_item>, line: FarmFightLogInfo) =>
      this.drawRow(row, line),
    );
    this.listen(CommonActivityCmd.FARM_FIGHT_LOG, () => {
      const { logs } = Mgr.data.CommonActivity.FarmFighting;
      ui.list.visible = logs.length > 0;
      ui.noBox.visible = logs.length === 0;
      rows.render(logs);
    });
    controllers.offers.getFarmFightLog();
  }

  private drawRow(row: Bound<typeof ff_record_item>, { type, time, id, boxId, user }: FarmFightLogInfo): void {
    const isRobbed = type === Line.robbed;
    const kind = Mgr.cfg.row('FlowerWarBox', boxId);
    const cart = `[${kind ? clientText(kind.nameDes) : ''}]`;
    row.timeLab.text = TimeUtil.formatTime(time);
    row.desLab.text = clientText(
      isRobbed ? Words.playerComesForCart : Words.playerWentForCart,
      HtmlUtil.escape(user?.name ?? ''),
      cart,
    );
    showHead(this, row.head, isRobbed ? user : Mgr.data.User.myUserInfo);
    row.status.selectedIndex = isRobbed ? 1 : 0;
    this.addClickEvent(row.btn_go, () => isRobbed && goToField(this, id, this.moduleId));
  }
}
