import type { subscribeView } from '../../../../interface/personalinfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Msg } from '../../../core/platform/prompt/msg';
import { SDKMgr } from '../../../core/platform/sdkMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { settingItems } from '../../../core/session/records/setting';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { rewardList } from '../../../widgets/rewards';
import { Answer } from './rules';

/** What each reminder tells, in the order of the host's list. */
const names: Readonly<Record<string, readonly string[] | undefined>> = {
  [PlatformEnum.PF_WX]: [Words.remindOfBlooming, Words.remindOfOrders, Words.remindOfGifts, Words.remindOfGuild],
  [PlatformEnum.PF_TT]: [Words.remindOfBlooming, Words.remindOfWater, Words.remindOfGuild],
};
/** As many as a host asks about at once. */
const AT_ONCE = [0, 1, 2];
const NONE = Words.nothingToSubscribe;

/** The reminders that the host may send, and a reward for whoever wants them all. */
export class SubsribeMediator extends BaseRender<Bound<typeof subscribeView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { tmplIds } = SDKMgr.me.sdk;
    const words = names[PlatformConfig.platform] ?? [];
    for (const [i, { label, button, row }] of this.rows.entries()) {
      row.visible = label.visible = i < tmplIds.length;
      if (words[i]) label.text = clientText(words[i]);
      button.text = clientText(Words.subscribe);
      this.addClickEvent(button, () => this.ask(this.answer(i) === 'reject' ? [] : [i]));
    }
    rewardList(this, ui.rewardList).render(settingItems('SubscribeReward'));
    this.addClickEvent(ui.btn_all, () => {
      const isOpen = (index: number) => this.answer(index) === undefined;
      this.ask(this.settings ? [...tmplIds.keys()].filter(isOpen) : AT_ONCE);
    });
    this.addClickEvent(ui.btn_reward, () => {
      if (Mgr.data.User.subscribeRewardSign === 1) return;
      // Some answers may have been given to the host alone, or got lost with the line.
      controllers.main.onSubscribeMessage(Object.fromEntries(tmplIds.map((_, i) => [i + 1, Answer.yes])));
      controllers.main.onSubscribeRewardRequest();
    });
    this.listen(MainCmd.SUBSCRIBE_UPDATE, this.draw);
    this.listen(MainCmd.SUBSCRIBE_REWARD, this.draw);
    this.draw();
  }

  private get rows() {
    const { ui } = this;
    return [
      { row: ui.row0, label: ui.desLab0, button: ui.btn0, tick: ui.img_get0 },
      { row: ui.row1, label: ui.desLab1, button: ui.btn1, tick: ui.img_get1 },
      { row: ui.row2, label: ui.desLab2, button: ui.btn2, tick: ui.img_get2 },
      { row: ui.row3, label: ui.desLab3, button: ui.btn3, tick: ui.img_get3 },
    ];
  }

  private get settings() {
    return SDKMgr.me.sdk.subscriptionsSetting;
  }

  /** "accept", "reject", or nothing before the player has decided. */
  private answer(index: number): string | undefined {
    return this.settings?.itemSettings?.[SDKMgr.me.sdk.tmplIds[index]];
  }

  private draw(): void {
    const { btn_all, btn_reward, rewardList } = this.ui;
    const { length } = SDKMgr.me.sdk.tmplIds;
    let accepted = 0;
    for (const [i, { button, tick }] of this.rows.entries()) {
      const isAccepted = this.answer(i) === 'accept';
      button.visible = i < length && !isAccepted;
      tick.visible = i < length && isAccepted;
      if (tick.visible) accepted++;
    }
    const isTaken = Mgr.data.User.subscribeRewardSign === 1;
    const isDone = isTaken || (length > 0 && accepted === length);
    btn_all.visible = !isDone;
    btn_reward.visible = isDone;
    btn_reward.text = isTaken ? '已领取' : '领取';
    btn_reward.enabled = !isTaken;
    rewardList.visible = !isTaken;
  }

  private ask(indexes: readonly number[]): void {
    if (indexes.length === 0) Msg.promptText(NONE);
    else SDKMgr.me.onSubscribeMessage(JSON.stringify(indexes.slice(0, AT_ONCE.length)));
  }
}
