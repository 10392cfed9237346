import type { rewardAlertView, rewardItemUI } from '../../../../interface/main';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { playBurst } from '../../../widgets/burst';
import { showReward } from '../../../widgets/rewards';

type UI_rewardItemUI = Bound<typeof rewardItemUI>;
export type RewardData = [items: ItemInfo[], closed?: () => void, title?: string, sign?: string];

const STEP = 170;
const OVERLAP = 30;
/** The panel for up to three cells; more have the whole window. */
const PANEL = { x: 75, width: 600 };

/** Lists what the player has just received. */
export class RewardAlertMediator extends BaseRender<Bound<typeof rewardAlertView>, RewardData> {
  override awake(): void {
    super.awake();
    const [items, , title, sign] = this.openData;
    const { ui } = this;
    this.showSign(sign);
    this.addClickEvent(ui.btn_ok, this.okClick);
    this.playSoundEffect('Sound_Congratulation_01');
    ui.name_title.text = title || clientText(Words.congratulations);
    playBurst(this, ui.effectContainer, 'tx_gonxihuode_01');
    this.clear();
    const whole = STEP * items.length + OVERLAP;
    const first = Math.max(0, (PANEL.width - whole) / 2);
    // Many reach the edges of the window and scroll.
    Object.assign(ui.panel, first ? PANEL : { x: Math.max(0, (ui.width - whole) / 2), width: ui.width });
    for (const [i, item] of items.entries()) this.addCell(item, first + STEP * i);
  }

  override sleep(): void {
    this.clear();
    super.sleep();
  }

  okClick(): void {
    const [items, closed] = this.openData;
    Mgr.ani.showItemsGet(items);
    this.closeMe();
    this.dispatch(MainCmd.REWARD_ALERT_CLOSE);
    closed?.();
  }

  /** An event has a light and a sign of its own. */
  private showSign(sign: string | undefined): void {
    const { ui, textureMgr } = this;
    const { lightLoader, signLoader } = ui;
    ui.sign.selectedIndex = sign ? 1 : 0;
    lightLoader.visible = signLoader.visible = sign !== undefined;
    if (!sign) return;
    textureMgr.addPanelBg(lightLoader, `win_${sign}.jpg`);
    textureMgr.addPanelBg(signLoader, `win_${sign}.png`);
  }

  private addCell(item: ItemInfo, x: number): void {
    const cell = UIPackage.createObject('main', 'rewardItemUI') as UI_rewardItemUI;
    showReward(this, cell, item);
    cell.setXY(x, 0);
    this.ui.panel.addChild(cell);
  }

  private clear(): void {
    this.ui.panel.removeChildren(0, -1, true);
  }
}
