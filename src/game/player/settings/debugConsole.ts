import type { gmItem, gmView } from '../../../../interface/main';
import { FixedItemId } from '../../../core/config/ids';
import { HttpRequest } from '../../../core/framework/httpRequest';
import { itemName } from '../../../core/framework/text/clientTexts';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { ClientMgr } from '../../../core/platform/service/clientMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

const GRANT = 72;
const DIGITS = '0-9';
const { Diamond, Gold, Exp, Water, FreeVideo, VipDays } = FixedItemId;
const OFTEN_WANTED = [Diamond, Gold, Exp, Water, FreeVideo, VipDays];

/** The desk of the game's makers: items, tasks and guides at will. Players never see it. */
export class GmMediator extends BaseRender<Bound<typeof gmView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.gmLab.text = `版本号:${PlatformConfig.resVer}`;
    for (const field of [ui.txt_id, ui.txt_count, ui.txt_guideid, ui.txt_guideStep, ui.txt_taskId]) {
      field.restrict = DIGITS;
    }
    this.list(ui.list, this.drawItem).render(OFTEN_WANTED);
    this.addClickEvent(ui.btn_add, this.onAddClick);
    this.addClickEvent(ui.btn_tran, this.onFindClick);
    this.addClickEvent(ui.btn_guide, this.onGuideClick);
    this.addClickEvent(ui.btn_task, this.onTaskClick);
    this.addClickEvent(ui.btn_log, this.closeMe);
  }

  private drawItem(row: Bound<typeof gmItem>, itemId: number): void {
    row.txt_name.text = `${itemName(itemId)} [${itemId}]`;
    row.txt_count.restrict = DIGITS;
    this.addClickEvent(row.btn_add, () => grant(itemId, Number(row.txt_count.text)));
  }

  private onAddClick(): void {
    const { txt_id, txt_count } = this.ui;
    const itemId = Number(txt_id.text);
    if (itemId && txt_count.text) grant(itemId, Number(txt_count.text));
    else Msg.prompt('指令输入错误');
  }

  private onFindClick(): void {
    const { input, txt_tranId } = this.ui;
    if (!input.text) return;
    const found = Mgr.cfg.rows('Item').find(({ itemId }) => itemName(itemId) === input.text);
    txt_tranId.text = found ? String(found.itemId) : '无道具';
  }

  private onGuideClick(): void {
    const { txt_guideid, txt_guideStep } = this.ui;
    if (!txt_guideid.text || !txt_guideStep.text) return;
    Mgr.data.guide.startTest(Number(txt_guideid.text), Number(txt_guideStep.text));
    this.closeMe();
  }

  private onTaskClick(): void {
    const { text } = this.ui.txt_taskId;
    if (text) ask('changeProgress', `num=${Number(text)}`, '执行成功');
  }
}

const grant = (itemId: number, count: number) =>
  ask('sendEntity', `itemId=${itemId}&num=${count}&type=${GRANT}`, '添加成功');

function ask(request: string, query: string, done: string): void {
  const address = `${ClientMgr.ins.server}api/game/${request}?userId=${Mgr.data.User.uid}&${query}`;
  HttpRequest.sendGet(address, () => Msg.prompt(done));
}
