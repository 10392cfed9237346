import type { tipView2 } from '../../../../interface/main';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** What the binding tip says and does; all of it comes from its caller. */
export class BindTipParam {
  constructor(
    /** 0: only the right button, 1: both. */
    readonly index: number,
    readonly title: string,
    readonly text: string,
    readonly left: string | null,
    readonly onLeft: (() => void) | null,
    readonly right: string,
    readonly onRight: (() => void) | null,
  ) {}
}

/** Asks the player about the account; each answer may do something before the dialog closes. */
export class BindTipMediator extends BaseRender<Bound<typeof tipView2>, BindTipParam> {
  override awake(): void {
    super.awake();
    const { ui, openData: tip } = this;
    const hasBoth = tip.index === 1;
    ui.status.selectedIndex = tip.index;
    ui.titleLab.text = tip.title;
    ui.tipLab.text = tip.text;
    ui.btn_sure.text = tip.right;
    if (hasBoth) ui.btn_cancel.text = tip.left ?? '';
    this.addClickEvent(ui.btn_sure, () => this.answer(tip.onRight));
    this.addClickEvent(ui.btn_cancel, () => this.answer(hasBoth ? tip.onLeft : null));
  }

  private answer(action: (() => void) | null): void {
    action?.();
    this.closeMe();
  }
}
