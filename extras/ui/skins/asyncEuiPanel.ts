import { Loggers } from '../../../src/core/framework/log/loggers';
import type { Sprite } from '../../../src/engine/display/sprite';
import { CustomAsyncLoadPanel } from '../panels/customAsyncLoadPanel';
import type { InternalEuiComponent } from './baseEuiComponent';
import { ExmlUtils } from './exmlUtils';

/** A panel of the stack that shows what a skin describes. */
export class AsyncEuiPanel extends CustomAsyncLoadPanel {
  constructor(protected readonly skinPath: string) {
    super();
  }

  protected buildPanelContent(deliver: (content: Sprite | null) => void): void {
    this.build().then(deliver, (error) => {
      Loggers.error(`build eui panel failed!${this.skinPath}`, error);
      deliver(null);
    });
  }

  protected build(): Promise<InternalEuiComponent> {
    return ExmlUtils.asyncBuildUI(this.skinPath);
  }

  protected override onInitPanelView(): void {
    this.syncContentViewToPanel();
  }
}
