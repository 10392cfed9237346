import { clientText } from '../core/framework/text/clientTexts';
import { Words } from '../core/framework/text/words';
import { TimeMgr } from '../core/framework/time/timeMgr';
import { Mgr } from '../core/session/locator/mgr';
import type { BaseRender } from '../core/ui/screen/baseRender';
import { ModuleId } from '../core/ui/screen/moduleId';
import { Touch } from '../engine/display/touch';
import type { GObject } from '../engine/toolkit/object';
import type { NumberData } from '../game/hud/dialogs/inputNum';
import { partOf, partsOf } from './rewards';

const MIN = 1;
/** A press that lasts counts on, faster after a while. */
const HOLD = { every: 80, from: 5, fast: 25, step: 10 };
const ENDS = [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT];
const NUMBERS = ['buyLab', 'countLab', 'useLab'] as const;

export type Picker = { btn_sub: GObject; btn_add: GObject; btn_max?: GObject; btn_min?: GObject } & {
  [N in (typeof NUMBERS)[number]]: Record<N, GObject>;
}[(typeof NUMBERS)[number]];

/** Lets the player choose how many, from 1 up to what is possible. */
export class CountPicker {
  count = MIN;
  private timer = 0;
  private ticks = 0;

  /** `max` is asked each time: what can be paid may change. `changed` shows what depends on the count. */
  constructor(
    private readonly screen: BaseRender,
    private readonly parts: Picker,
    private readonly max: () => number,
    private readonly changed: (count: number) => void = () => {},
  ) {
    this.steps(parts.btn_sub, -1);
    this.steps(parts.btn_add, 1);
    const [least, most] = [partOf<GObject>(parts, 'btn_min'), partOf<GObject>(parts, 'btn_max')];
    if (least) screen.addClickEvent(least, () => this.set(MIN));
    if (most) screen.addClickEvent(most, () => this.set(this.most));
    screen.onRelease(() => this.rest());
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

  private steps(button: GObject, by: number): void {
    // The tap that ends a long press has been counted.
    this.screen.addClickEvent(button, () => this.ticks <= HOLD.from && this.set(this.count + by));
    button.on(Touch.DOWN, () => this.hold(by), this);
    for (const end of ENDS) button.on(end, this.rest, this);
  }

  private hold(by: number): void {
    this.rest();
    this.ticks = 0;
    this.timer = TimeMgr.me.addSecond(() => this.tick(by), this, 0, HOLD.every);
  }

  private tick(by: number): void {
    if (++this.ticks > HOLD.from) this.set(this.count + by * (this.ticks > HOLD.fast ? HOLD.step : 1));
  }

  private rest(): void {
    TimeMgr.me.removeFromSecond(this.timer);
  }
}
