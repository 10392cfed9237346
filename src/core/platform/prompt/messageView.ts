import type * as loading from '../../../../interface/loading';
import { Sprite } from '../../../engine/display/sprite';
import { Tween } from '../../../engine/display/tween';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { StageUtil } from '../../ui/layers/stageUtil';
import type { PromptRecord, PromptView } from '../../ui/prompt/messageMgr';

type UI_popTip = Bound<typeof loading.popTip>;

/** Room beside the longest text, and beside any text on its plate. */
const MARGIN = 150;
const PLATE = 100;
const SHORT = 300;
const SHORTEST = 340;

/** One floating prompt, as wide and high as its words need. */
export class MessageView implements PromptView {
  readonly dis = new Sprite();
  vo: PromptRecord | null = null;
  private tip: UI_popTip | null = null;

  get width(): number {
    return this.tip?.width ?? SHORTEST;
  }

  render(record: PromptRecord): void {
    this.vo = record;
    // The first prompts may come before the package.
    this.tip ??= UIPackage.createObject('loading', 'popTip') as UI_popTip | null;
    if (!this.tip) return;
    const { tip, dis } = this;
    const text = tip.txt_tiip;
    text.autoSize = 'both';
    text.text = record.msg;
    const longest = StageUtil.stageWidth - MARGIN;
    if (text.width > longest) {
      text.width = longest;
      // Now it counts its lines.
      text.autoSize = 'height';
    }
    tip.setSize(text.width < SHORT ? SHORTEST : text.width + PLATE, text.height + 30);
    text.setXY((tip.width - text.width) / 2, (tip.height - text.height) / 2);
    tip.setPivot(0, 0, false);
    tip.setXY(0, 0);
    dis.addChild(tip.displayObject);
  }

  recycle(): void {
    this.vo = null;
    Tween.clearAll(this.dis);
    this.dis.removeSelf();
  }
}
