import type * as iosLogin from '../../../../interface/iosLogin';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GList } from '../../../engine/toolkit/list';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import { StageUtil } from '../../ui/layers/stageUtil';
import { GUIBuilder } from '../../ui/packages/guiBuilder';
import { ButtonUtils } from '../buttonUtils';
import { coreController } from '../core';
import { checkIdentity } from '../identity';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { joinHint } from './fieldHint';
import { showForm } from './form';

type UI_logoutUI = Bound<typeof iosLogin.logoutUI>;
type UI_logoutListTxt = Bound<typeof iosLogin.logoutListTxt>;

const READ_ALL = '请完整阅读并确认本页面内容';
const CONSENT = '我已仔细阅读、充分理解并同意 《游戏帐号注销协议》 全部条款';

const conditions = `注销前，请确认账号满足以下条件：

1. 由您本人拥有并使用
2. 没有未处理的投诉或调查
3. 没有未付清的款项
4. 没有未完成的订单或交易
5. 没有任何纠纷`;
const consequences = `账号注销后：

1. 不能撤销，数据也无法找回
2. 再次登录，会视为新的账号
3. 钻石、金币等资产全部清空
4. 个人信息会被删除或匿名化
5. 您上架出售的物品会下架

${CONSENT}`;

/** Page of the form and, on its first two pages, whether the player may go on, for each step. */
const steps = [
  { page: 0, canGoOn: false },
  { page: 0, canGoOn: true },
  { page: 1, canGoOn: false },
  { page: 1, canGoOn: true },
  { page: 2 },
];

/** Leads through the deletion of an account: its conditions, what it means, and who asks for it. */
export class IosLogoutView {
  private ui: UI_logoutUI | null = null;
  private step = 0;
  private readonly builder = new GUIBuilder(this, this.onBuilt, undefined, () => {
    Msg.prompt('加载失败，请稍后重试');
    this.close();
  });

  constructor(private readonly close: () => void) {}

  show(): void {
    this.builder.enter('iosLogin');
  }

  destroy(): void {
    this.ui?.dispose();
    this.ui = null;
    this.builder.exit();
  }

  private onBuilt(): void {
    const ui = UIPackage.createObject('iosLogin', 'logoutUI') as UI_logoutUI;
    this.ui = ui;
    showForm(ui, () => {
      ui.uimask.setXY(-ui.x, -ui.y);
      ui.uimask.setSize(StageUtil.stageWidth, StageUtil.stageHeight);
    });
    ui.btn_select.txt_content.text = '我已满足上述所有条件';
    ui.btn_select2.txt_content.text = CONSENT;
    ui.btn_logout.title.text = '提交注销申请';
    ui.btn_complete.title.text = '完成';
    addNotice(ui.list, conditions);
    addNotice(ui.list2, consequences);
    joinHint(ui.nameTxt, ui.txt_input_prompt1);
    joinHint(ui.idTxt, ui.txt_input_prompt2);
    const tap = (target: GObject, act: () => void) => ButtonUtils.addClickEvent(target, this, act);
    tap(ui.btn_select, () => this.goTo(this.step === 0 ? 1 : 0));
    tap(ui.btn_next, () => this.goTo(2));
    tap(ui.btn_select2, () => this.goTo(this.step === 2 ? 3 : 2));
    tap(ui.btn_next2, () => this.goTo(4));
    tap(ui.btn_logout, this.onBtnLogoutClick);
    tap(ui.btn_complete, () => {
      this.close();
      PlatMgr.me.exitGame();
    });
    tap(ui.close_btn, this.close);
    this.updatePage();
  }

  private goTo(step: number): void {
    this.step = step;
    this.updatePage();
  }

  private updatePage(): void {
    const { page, canGoOn = false } = steps[this.step];
    const ui = this.ui!;
    ui.c1.selectedIndex = page;
    ui.btn_select.img_selected.visible = this.step > 0;
    ui.btn_select2.img_selected.visible = this.step > 2;
    for (const [button, goOn] of [
      [ui.btn_next, '同意并进入到下一步'],
      [ui.btn_next2, '同意注销'],
    ] as const) {
      button.enabled = canGoOn;
      button.title.text = canGoOn ? goOn : READ_ALL;
    }
  }

  private onBtnLogoutClick(): void {
    const { idTxt, nameTxt } = this.ui!;
    if (!checkIdentity(idTxt.text, nameTxt.text)) return;
    coreController()?.onCancelAccountRequest(idTxt.text.trim(), nameTxt.text.trim());
    this.close();
  }
}

function addNotice(list: GList, text: string): void {
  const item = list.addItemFromPool() as UI_logoutListTxt;
  item.txt.text = text;
  item.height = item.txt.height + 5;
}
