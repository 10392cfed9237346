import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import type { Sprite } from '../../../src/engine/display/sprite';
import { AppMovieClip } from '../library/appMovieClip';
import type { IPanel } from '../panels/panel';
import { PanelManager } from '../panels/panelManager';

const TURN = 3000;

/** Shows that something is on its way: its clips play and its spinner turns. */
export class SystemLoadingPanel implements IPanel {
  private content: Sprite | null;
  private readonly x: number;
  private readonly y: number;

  constructor(
    content: Sprite,
    private readonly container: Sprite | null = null,
  ) {
    this.content = content;
    this.x = content.x;
    this.y = content.y;
  }

  show(): void {
    this.content?.pos(this.x, this.y);
    for (const clip of this.clips) clip.play();
    if (this.spinner) EnterFrameDispatcher.instance.on(this);
    PanelManager.instance.addPanel(this, this.container);
  }

  /** The same panel is shown the next time. */
  close(): void {
    for (const clip of this.clips) clip.stop();
    EnterFrameDispatcher.instance.off(this);
    PanelManager.instance.removePanel(this, false);
  }

  onEnterFrame(elapsed: number): void {
    const { spinner } = this;
    if (spinner) spinner.rotation += (elapsed * 360) / TURN;
  }

  getContent(): Sprite | null {
    return this.content;
  }

  active(): void {}
  deactive(): void {}

  dispose(): void {
    EnterFrameDispatcher.instance.off(this);
    this.content?.destroy();
    this.content = null;
  }

  hasDisposed(): boolean {
    return !this.content;
  }

  private get spinner(): Sprite | null {
    return this.content?.getChildByName('sp_rotate') ?? null;
  }

  private get clips(): AppMovieClip[] {
    return (this.content?.children ?? []).filter((child) => child instanceof AppMovieClip);
  }
}
