import type { GComponent } from '../../../engine/toolkit/component';
import type { GObject } from '../../../engine/toolkit/object';
import { HtmlUtil } from '../../framework/text/htmlUtil';
import { services } from '../services';
import { ModuleId } from './moduleId';
import { UIRenderMediator } from './uiRenderMediator';

/** The kind of a tip, and its direction. */
const [TEXT, ABOVE] = [1, 1];
/** Tips that shared buttons put up on whatever screen they stand. */
const SHARED_TIPS = 2001;

/** Base of the game's screens: they take part in the guide and have press-and-hold tips. */
export class BaseRender<UI extends GComponent = any, Data = unknown> extends UIRenderMediator<UI, Data> {
  override awake(): void {
    super.awake();
    if (this.moduleId !== ModuleId.MainModule) services.guide?.onScreen(this.moduleId);
  }

  override sleep(): void {
    services.tips?.removeAllTips(this.moduleId);
    services.tips?.removeAllTips(SHARED_TIPS);
    super.sleep();
  }

  addTip(target: GObject, type: number, direction: number, text: string, offsetX = 0, offsetY = 0): void {
    services.tips?.addTip(this.moduleId, target, type, direction, text, offsetX, offsetY);
  }

  /** Words that show above a part while a finger rests on it. */
  addHint(target: GObject, words: string): void {
    this.addTip(target, TEXT, ABOVE, HtmlUtil.escape(words));
  }

  removeTip(target: GObject): void {
    services.tips?.removeTips(this.moduleId, target);
  }
}
