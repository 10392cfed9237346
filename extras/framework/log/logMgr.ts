import { SingletonUtil } from '../../../src/core/framework/pools/singleton';

const PANEL =
  'position:fixed;inset:0;z-index:9998;overflow-y:auto;margin:0;white-space:pre-wrap;font:12px sans-serif;color:#fff;background:#80808080';
const BUTTON = 'position:fixed;left:10px;top:10px;z-index:9999';
/** Whoever has scrolled up further than this (px) reads: the text stays where it is. */
const NEAR = 50;

/** Keeps the latest log lines, and can show them above the whole page. */
export class LogMgr {
  static readonly MAX = 300;

  static get me(): LogMgr {
    return SingletonUtil.getSingleton(LogMgr);
  }

  logs: string[] = [];
  /** Follows new lines while the end is in sight. */
  autoScrollToBottom = true;
  private panel: HTMLElement | null = null;
  private button: HTMLButtonElement | null = null;

  startup(): void {
    this.logs = [];
  }

  addLog(line: string): void {
    if (this.logs.length > LogMgr.MAX) this.logs.shift();
    this.logs.push(line);
  }

  clear(): void {
    this.logs = [];
  }

  /** All lines as one plain text. */
  get logStr(): string {
    return this.logs.map((line) => `${line}\n`).join('');
  }

  enable(): void {
    if (this.panel) return;
    this.panel = document.createElement('div');
    this.panel.style.cssText = PANEL;
    this.button = document.createElement('button');
    this.button.style.cssText = BUTTON;
    this.button.textContent = 'Hide';
    this.button.onclick = () => this.toggle();
    document.body.append(this.panel, this.button);
  }

  print(): void {
    const { panel } = this;
    if (!panel) return;
    const isNearEnd = panel.scrollHeight - panel.scrollTop - panel.clientHeight < NEAR;
    panel.textContent = this.logStr;
    if (this.autoScrollToBottom && isNearEnd) panel.scrollTop = panel.scrollHeight;
  }

  toggle(): void {
    if (!this.panel) return;
    this.panel.hidden = !this.panel.hidden;
    this.button!.textContent = this.panel.hidden ? 'Show' : 'Hide';
  }

  show(): void {}
}
