import type { rewardAlertView, rewardItemUI } from '../../../../interface/main';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { playBurst } from '../../../widgets/burst';
import { showReward } from '../../../widgets/rewards';
import { AniMgr } from '../rewards/aniMgr';

type UI_rewardItemUI = Bound<typeof rewardItemUI>;
export type RewardData = [items: ItemInfo[], closed?: () => void, title?: string];

const STEP = 170;
const OVERLAP = 30;
const PANEL = 600;

/** Where the first of the cells stands: up to three lie in the middle, more begin at the edge and scroll. */
const firstX = (count: number) => (count > 3 ? 0 : (PANEL - STEP * count - OVERLAP) / 2);

/** Lists what the player has just received. */
export class RewardAlertMediator extends BaseRender<Bound<typeof rewardAlertView>, RewardData> {
  override awake(): void {
    super.awake();
    const [items, , title] = this.openData;
    const { ui } = this;
    this.addClickEvent(ui.btn_ok, this.okClick);
    this.playSoundEffect('Sound_Congratulation_01');
    ui.name_title.text = title || clientText(Words.CN_734);
    playBurst(this, ui.effectContainer, 'tx_gonxihuode_01');
    this.clear();
    for (const [i, item] of items.entries()) this.addCell(item, firstX(items.length) + STEP * i);
  }

  override sleep(): void {
    this.clear();
    super.sleep();
  }

  okClick(): void {
    const [items, closed] = this.openData;
    AniMgr.me.showItemsGet(items);
    this.closeMe();
    this.dispatch(MainCmd.REWARD_ALERT_CLOSE);
    closed?.();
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
