import { Loggers } from '../../../src/core/framework/log/loggers';
import type { Sprite } from '../../../src/engine/display/sprite';
import { UILibManager } from '../library/uiLibManager';
import { SystemCommonPanel } from './systemCommonPanel';
import { SystemLoadingPanel } from './systemLoadingPanel';

/** The library with the system panels, and its items. */
export const SYSTEM_UI_NAME = 'res/atlas/default/systempanels';
export const LOADING_PANEL = 'loadingpanel';

/** What a prompt is made with, its content aside. */
export type PromptFacts =
  ConstructorParameters<typeof SystemCommonPanel> extends [Sprite, ...infer Facts] ? Facts : never;

/** Makes the system panels; another look needs another maker. */
export interface SystemPanelMaker {
  getCommonPanel(item: string, ...facts: PromptFacts): SystemCommonPanel | null;
  getLoadingPanel(): SystemLoadingPanel | null;
}

/** Takes them out of the system's own library, which stays from then on. */
export class DefaultSystemPanels implements SystemPanelMaker {
  getCommonPanel(item: string, ...facts: PromptFacts): SystemCommonPanel | null {
    const content = itemOf(item);
    return content && new SystemCommonPanel(content, ...facts);
  }

  getLoadingPanel(): SystemLoadingPanel | null {
    const content = itemOf(LOADING_PANEL);
    return content && new SystemLoadingPanel(content);
  }
}

function itemOf(name: string): Sprite | null {
  const library = UILibManager.instance.getUiLib(SYSTEM_UI_NAME);
  if (library) return library.getItem(name);
  Loggers.error('system ui not loaded!');
  return null;
}
