import type { farmFightTipView } from '../../../../interface/farmfight';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';

export const FFTipType = { single: 0, double: 1 } as const;

/** A notice, after which something always follows, or a question that has to be agreed to. */
export class FFTipParam {
  constructor(
    readonly type: (typeof FFTipType)[keyof typeof FFTipType],
    readonly title: string,
    /** Marked-up text. */
    readonly text: string,
    readonly done?: () => void,
  ) {}
}

const open = (type: FFTipParam['type'], words: string, done: () => void): unknown =>
  Mgr.module.openModule(ModuleId.FarmFightTipModule, new FFTipParam(type, clientText(Words.hint), words, done));
export const askPlayer = (words: string, agreed: () => void): unknown => open(FFTipType.double, words, agreed);
export const tellPlayer = (words: string, closed: () => void): unknown => open(FFTipType.single, words, closed);

export class FarmFightTipMediator extends BaseRender<Bound<typeof farmFightTipView>, FFTipParam> {
  override awake(): void {
    super.awake();
    const { ui, openData } = this;
    ui.status.selectedIndex = openData.type;
    ui.titleLab.text = openData.title;
    ui.desLab.text = openData.text;
    this.addClickEvent(ui.btn_sure, this.agree);
    this.addClickEvent(ui.btn_cancel, this.closeMe);
  }

  override sleep(): void {
    super.sleep();
    const { type, done } = this.openData;
    if (type === FFTipType.single) done?.();
  }

  private agree(): void {
    const { type, done } = this.openData;
    if (type === FFTipType.double) done?.();
    this.closeMe();
  }
}
