import { Loggers } from '../../../src/core/framework/log/loggers';
import type { Sprite } from '../../../src/engine/display/sprite';
import { timers } from '../../../src/engine/display/timers';
import { netLink, setLoadingSign } from '../../framework/services/netLink';
import {
  DefaultSystemPanels,
  LOADING_PANEL,
  type PromptFacts,
  SYSTEM_UI_NAME,
  type SystemPanelMaker,
} from './defaultSystemPanels';
import type { SystemCommonPanel } from './systemCommonPanel';
import type { SystemLoadingPanel } from './systemLoadingPanel';

type Answer = (() => void) | null;

/** The framework's own prompts, and one sign that something loads, shown while anybody waits. */
export class SystemPanels {
  static readonly SYSTEM_UI_NAME = SYSTEM_UI_NAME;
  static readonly LOADING_PANEL = LOADING_PANEL;
  static readonly SUCCESS_PANEL = 'successpanel';
  static readonly FAIL_PANEL = 'failpanel';
  static readonly CONFIRM_PANEL = 'confirmpanel';

  private static maker: SystemPanelMaker | null = null;
  /** Who waits, each with what ends the waiting. */
  private static readonly keys = new Map<string, () => void>();
  private static panel: SystemLoadingPanel | null = null;

  /** The first one stays. */
  static registerSystemPanel(maker: SystemPanelMaker): void {
    SystemPanels.maker ??= maker;
  }

  static getSystemPanels(): SystemPanelMaker {
    return (SystemPanels.maker ??= new DefaultSystemPanels());
  }

  static showSuccessPanel(text: string, onOk?: Answer, owner?: unknown, container?: Sprite): SystemCommonPanel | null {
    return showPrompt(SystemPanels.SUCCESS_PANEL, text, onOk, null, owner, container);
  }

  static showFailPanel(text: string, onOk?: Answer, owner?: unknown, container?: Sprite): SystemCommonPanel | null {
    return showPrompt(SystemPanels.FAIL_PANEL, text, onOk, null, owner, container);
  }

  static showConfirmPanel(
    text: string,
    onOk?: Answer,
    onCancel?: Answer,
    owner?: unknown,
    container?: Sprite,
  ): SystemCommonPanel | null {
    return showPrompt(SystemPanels.CONFIRM_PANEL, text, onOk, onCancel, owner, container);
  }

  static getCommonPanel(item: string, ...facts: PromptFacts): SystemCommonPanel | null {
    return SystemPanels.getSystemPanels().getCommonPanel(item, ...facts);
  }

  /** Until the key is closed. After `seconds` the connection counts as lost; 0 waits for ever. */
  static showLoading(key: string, seconds = 30): void {
    const { keys } = SystemPanels;
    if (keys.has(key)) {
      Loggers.error(`loading has added!${key}`);
      return;
    }
    if (keys.size === 0) {
      if (SystemPanels.panel?.hasDisposed() ?? true)
        SystemPanels.panel = SystemPanels.getSystemPanels().getLoadingPanel();
      SystemPanels.panel?.show();
    }
    const expire = () => {
      netLink().close();
      Loggers.error(`${key} loading timeout ${seconds}s!`);
    };
    keys.set(key, expire);
    if (seconds > 0) timers.once(seconds * 1000, expire);
  }

  static closeLoading(key: string): void {
    const { keys, panel } = SystemPanels;
    const expire = keys.get(key);
    if (!expire) return;
    timers.clear(expire);
    keys.delete(key);
    if (keys.size === 0 && !panel?.hasDisposed()) panel?.close();
  }

  static _clearLoadings(): void {
    for (const key of SystemPanels.keys.keys()) SystemPanels.closeLoading(key);
  }

  static isLoading(): boolean {
    return SystemPanels.keys.size > 0;
  }

  /** Nobody waits any more, and the next sign is a new one. */
  static clear(): void {
    SystemPanels._clearLoadings();
    SystemPanels.panel = null;
  }
}

setLoadingSign(SystemPanels);

function showPrompt(
  item: string,
  text: string,
  onOk: Answer = null,
  onCancel: Answer = null,
  owner?: unknown,
  container?: Sprite,
): SystemCommonPanel | null {
  const panel = SystemPanels.getCommonPanel(item, onOk, onCancel, owner, container);
  panel?.show(text);
  return panel;
}
