import type { chirsSpeedView, chrisComposeView } from '../../../../interface/christmas';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { coverWindow } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { EventPage } from '../pages/eventPage';

/** Five gifts of the tree become a star. */
export class ChrisComposeMediator extends EventPage<Bound<typeof chrisComposeView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui, textureMgr } = this;
    const { pointId2 } = Config.ChrisCfg;
    coverWindow(ui.rect, ui);
    textureMgr.addPanelBg(ui.bgLoader, 'chris_bg_compose.png');
    for (const icon of [ui.iconLoader, ui.starLoader]) renderLoader(textureMgr, icon, pointId2, false);
    for (const [i, slot] of this.slots.entries()) {
      renderLoader(textureMgr, slot.iconLoader, Mgr.data.Activity.Chris.materials[i], false);
    }
    this.addClickEvent(ui.btn_compose, this.compose);
    this.listen(ActivityCmd.CHRIS_UPDATE, this.draw);
    this.draw();
  }

  private get slots() {
    const { item1, item2, item3, item4, item5 } = this.ui;
    return [item1, item2, item3, item4, item5];
  }

  private draw(): void {
    const { pointId2, combineCost } = Config.ChrisCfg;
    for (const [i, slot] of this.slots.entries()) {
      const id = Mgr.data.Activity.Chris.materials[i];
      const cost = combineCost.find(({ entityID }) => Number(entityID) === id);
      slot.countLab.text = HtmlUtil.getNumText(Mgr.data.getItemCount(id), Number(cost?.value ?? 0), true);
    }
    this.ui.countLab.text = String(Mgr.data.getItemCount(pointId2));
  }

  /** The gifts fly together, and the server hears of it when they have met. */
  private compose(): void {
    const { ui, activityId } = this;
    if (!canPay(Config.ChrisCfg.combineCost)) return;
    ui.touchable = false;
    Mgr.guide.hide();
    /** Closing the screen ends it as well. */
    const play = (holder: typeof ui.topSk, name: string, over?: (isSeen: boolean) => void) => {
      const effect = holder.addSprite(BaseAnimation.create('skel'));
      let isOver = false;
      const end = (isSeen: boolean) => {
        if (isOver) return;
        isOver = true;
        effect.recover();
        over?.(isSeen);
      };
      effect.play('animation', 1, () => end(true));
      effect.load(name, 'effect');
      this.onRelease(() => end(false));
    };
    play(ui.downSk, 'tx_Xmas_04');
    play(ui.topSk, 'tx_Xmas_03', (isSeen) => {
      ui.touchable = true;
      Mgr.guide.show();
      if (isSeen) controllers.events.chrisCompose(activityId);
    });
  }
}

/** Lets the next gift grow at once. */
export class ChrisSpeedMediator extends EventPage<Bound<typeof chirsSpeedView>> {
  protected readonly functionId = ActAndFunType.Chris;

  protected begin(): void {
    const { ui, activityId } = this;
    const { speedId, limitGift } = Config.ChrisCfg;
    renderLoader(this.textureMgr, ui.costIcon, speedId, false);
    showAmount(this, ui.costLab, speedId, (count) => HtmlUtil.getNumText(count, 1, true));
    this.addClickEvent(ui.btn_cancel, () => this.closeMe());
    this.addClickEvent(ui.btn_speed, () => {
      const isFull = Mgr.data.Activity.Chris.times === limitGift;
      if (isFull || !Mgr.data.isEnough({ entityID: speedId, value: 1 }, true)) return;
      controllers.events.chrisSpeedUp(activityId);
      this.closeMe();
    });
  }
}
