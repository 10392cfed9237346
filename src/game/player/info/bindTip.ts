import type { tipView2 } from '../../../../interface/main';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** What the binding tip says and does; all of it comes from its caller. */
export class BindTipParam {
  constructor(
    /** 0: only the right button, 1: both. */
    readonly Index: number,
    readonly TipString: string,
    readonly ContentString: string,
    readonly BtnLeft: string | null,
    readonly LeftCB: (() => void) | null,
    readonly BtnRight: string,
    readonly RightCB: (() => void) | null,
  ) {}
}

/** Asks the player about the account; each answer may do something before the dialog closes. */
export class BindTipMediator extends BaseRender<Bound<typeof tipView2>, BindTipParam> {
  override awake(): void {
    super.awake();
    const { ui, openData: tip } = this;
    const hasBoth = tip.Index === 1;
    ui.status.selectedIndex = tip.Index;
    ui.titleLab.text = tip.TipString;
    ui.tipLab.text = tip.ContentString;
    ui.btn_sure.text = tip.BtnRight;
    if (hasBoth) ui.btn_cancel.text = tip.BtnLeft ?? '';
    this.addClickEvent(ui.btn_sure, () => this.answer(tip.RightCB));
    this.addClickEvent(ui.btn_cancel, () => this.answer(hasBoth ? tip.LeftCB : null));
  }

  private answer(action: (() => void) | null): void {
    action?.();
    this.closeMe();
  }
}
