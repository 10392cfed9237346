import type { weekendRecordView } from '../../../../interface/activity/vote';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { pk } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { LocalStorageName } from '../../../core/session/settings/names';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { recordList } from '../../../widgets/records';
import { renderCheckBox } from '../../../widgets/render/fit';

const NAMELESS = '******';
const { NONAME_GIFT } = LocalStorageName;

/** Who has bought gifts that make the pool grow. Opened with the activity. */
export class WeekendPkRecordMediator extends BaseRender<Bound<typeof weekendRecordView>, number> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const isNameless = () => Boolean(Mgr.local.getKey(NONAME_GIFT));
    renderCheckBox(ui.cb, isNameless());
    this.addClickEvent(ui.cb, () => {
      Mgr.local.setKey(NONAME_GIFT, isNameless() ? '0' : '1');
      renderCheckBox(ui.cb, isNameless());
    });
    const lines = recordList(this, ui.list, tell);
    this.listen(ActivityCmd.PK_LOG_UPDATE, () => lines.render(Mgr.data.Activity.PK.logs));
    controllers.events.getPKLog(this.openData);
  }
}

function tell({ type, name, goodId, isAdd, time }: pk.LOG): string {
  const buyer = type === 0 ? HtmlUtil.escape(name) : NAMELESS;
  const gift = clientText(Mgr.cfg.row('PropGift', Number.parseInt(goodId, 10))?.giftNameDes ?? '');
  return `${TimeUtil.chatFormat(time)},${clientText(isAdd === 1 ? Words.boughtAndPoolGrew : Words.playerBought, buyer, gift)}`;
}
