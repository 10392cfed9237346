import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { timers } from '../../../src/engine/display/timers';
import { Touch, type TouchEvent } from '../../../src/engine/display/touch';
import type { RichTextField } from '../../../src/engine/toolkit/richText';
import { UIUtils } from '../../framework/ui/uiUtils';
import type { IPanel } from '../panels/panel';
import { PanelManager } from '../panels/panelManager';

type Answer = (() => void) | null;

/** Tells the player something, or asks for a yes or no. A tap beside it is a no. */
export class SystemCommonPanel implements IPanel {
  protected txt_pmt: RichTextField | null = null;
  protected btn_confirm: Sprite | null = null;
  protected btn_close: Sprite | null = null;
  protected btn_cancel: Sprite | null = null;
  private content: Sprite | null;
  private closeFilter: (() => boolean) | null = null;

  constructor(
    content: Sprite,
    private onOk: Answer = null,
    private onCancel: Answer = null,
    private readonly owner: unknown = null,
    private readonly container: Sprite | null = null,
    private readonly disposeOnClose = true,
  ) {
    this.content = content;
    UIUtils.fillUIView(content, this, true, true);
    if (this.txt_pmt) Object.assign(this.txt_pmt, { valign: 'middle', align: 'center', wordWrap: true });
    this.btn_confirm?.on(Touch.CLICK, this.ok, this);
    this.btn_close?.on(Touch.CLICK, this.cancel, this);
    this.btn_cancel?.on(Touch.CLICK, this.cancel, this);
    // Not for the tap that opens the panel.
    timers.next(this.listenToStage, this);
  }

  show(text: unknown): void {
    if (this.txt_pmt) this.txt_pmt.htmlText = String(text);
    PanelManager.instance.addPanel(this, this.container);
  }

  /** The panel stays open while the filter answers false. */
  setCloseFilter(filter: (() => boolean) | null): void {
    this.closeFilter = filter;
  }

  close(): void {
    if (this.closeFilter?.() ?? true) PanelManager.instance.removePanel(this, this.disposeOnClose);
  }

  getContent(): Sprite | null {
    return this.content;
  }

  active(): void {}
  deactive(): void {}

  dispose(): void {
    if (!this.content) return;
    timers.clearAll(this);
    stage.off(Touch.CLICK, this.onStageClick, this);
    this.content.destroy();
    this.content = this.txt_pmt = this.btn_confirm = this.btn_close = this.btn_cancel = null;
    this.onOk = this.onCancel = this.closeFilter = null;
  }

  hasDisposed(): boolean {
    return !this.content;
  }

  private listenToStage(): void {
    stage.on(Touch.CLICK, this.onStageClick, this);
  }

  private onStageClick({ target }: TouchEvent): void {
    const isBeside = !target.destroyed && !this.content?.contains(target);
    if (isBeside && PanelManager.instance.getTopPanel() === this) this.cancel();
  }

  private ok(): void {
    this.answer(this.onOk);
  }

  private cancel(): void {
    this.answer(this.onCancel);
  }

  /** The answer counts also when the panel stays open. */
  private answer(callback: Answer): void {
    const { owner } = this;
    this.close();
    callback?.call(owner);
  }
}
