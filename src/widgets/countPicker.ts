import { Paths } from '../core/framework/assets/paths';
import { clientText } from '../core/framework/text/clientTexts';
import { Words } from '../core/framework/text/words';
import { Mgr } from '../core/session/locator/mgr';
import type { BaseRender } from '../core/ui/screen/baseRender';
import { ModuleId } from '../core/ui/screen/moduleId';
import type { GLoader } from '../engine/toolkit/loader';
import type { GObject } from '../engine/toolkit/object';
import type { NumberData } from '../game/hud/dialogs/inputNum';
import { partOf, partsOf } from './rewards';

const MIN = 1;
const NUMBERS = ['buyLab', 'countLab', 'useLab'] as const;

export type Picker = { btn_sub: GObject; btn_add: GObject; btn_max?: GObject & { iconLoader: GLoader } } & {
  [N in (typeof NUMBERS)[number]]: Record<N, GObject>;
}[(typeof NUMBERS)[number]];

/** Lets the player choose how many, from 1 up to what is possible. */
export class CountPicker {
  count = MIN;

  /** `max` is asked each time: what can be paid may change. `changed` shows what depends on the count. */
  constructor(
    screen: BaseRender,
    private readonly parts: Picker,
    private readonly max: () => number,
    private readonly changed: (count: number) => void = () => {},
  ) {
    screen.addClickEvent(parts.btn_sub, () => this.set(this.count - 1));
    screen.addClickEvent(parts.btn_add, () => this.set(this.count + 1));
    const { btn_max } = parts;
    if (!btn_max) return;
    screen.textureMgr.addGLoader(btn_max.iconLoader, Paths.getWordImg('btn_max'));
    screen.addClickEvent(btn_max, () => this.set(this.most));
  }

  /** Never less than one, also when not even that can be paid: whoever buys is told what is missing. */
  private get most(): number {
    return Math.max(MIN, Math.floor(this.max()));
  }

  set(count: number): void {
    const { most, parts } = this;
    this.count = Math.max(MIN, Math.min(most, Math.floor(count) || MIN));
    partOf<GObject>(parts, ...NUMBERS)!.text = String(this.count);
    parts.btn_sub.grayed = this.count === MIN;
    for (const button of partsOf<GObject>(parts, ['btn_add', 'btn_max'])) button.grayed = this.count === most;
    this.changed(this.count);
  }

  /** Lets the player type the count. */
  ask(): void {
    const number: NumberData = [clientText(Words.enterAmount), this.count, (count) => this.set(count)];
    Mgr.module.openModule(ModuleId.InputNumModule, number);
  }
}
