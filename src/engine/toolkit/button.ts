import { Touch } from '../display/touch';
import { GComponent } from './component';
import type { Controller } from './controller';
import type { ComponentChild, ComponentData } from './packageData';
import type { PackageInfo } from './packageItem';
import { PressScale } from './pressScale';

export type ButtonMode = 'common' | 'check' | 'radio';

/** What a button offers besides a component; children and controllers of the same names hide it. */
export interface ButtonFace {
  /** Text of the child "title". */
  title: string;
  selected: boolean;
  mode: ButtonMode;
}

/** Another page that will do where the button's controller lacks one. */
const insteadOf: Record<string, string> = {
  selectedDisabled: 'disabled',
  disabled: 'up',
  selectedOver: 'down',
  over: 'up',
};

/** Follows the finger with the pages of its controller "button". Check and radio buttons stay selected. */
export class GButton extends GComponent implements ButtonFace {
  mode: ButtonMode = 'common';
  private _states: Controller | null = null;
  private _downScale = 1;
  private _pressScale = new PressScale(this);
  private _pressed = false;
  private _selected = false;
  private _grayed = false;
  private _turned: { controller: Controller; page: number } | null = null;

  override construct(data: ComponentData): void {
    this.mode = data.button?.mode ?? 'common';
    this._downScale = data.button?.downScale ?? 1;
    this._states = this.getController('button');
    // Shrinks round its middle.
    if (!data.pivot) this.setPivot(0.5, 0.5, false);
    const display = this.displayObject;
    display.keep(Touch.DOWN, this._press, this);
    for (const name of [Touch.UP, Touch.UP_OUTSIDE, Touch.OUT]) display.keep(name, this._release, this);
    display.keep(Touch.CLICK, this._click, this);
    // Its screen may close under the finger, whose release it doesn't hear then.
    const { left } = display;
    display.left = () => {
      left?.();
      this._release();
    };
    this._showState();
  }

  override setup(data: ComponentChild, owner: PackageInfo): void {
    super.setup(data, owner);
    this._pressScale = new PressScale(this);
    if (data.selected) this._select(true);
  }

  /** Under the finger, by itself. */
  get shrinks(): boolean {
    return this._downScale !== 1;
  }

  get title(): string {
    return this.text;
  }
  set title(value: string) {
    this.text = value;
  }

  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    this._select(value);
  }

  override get grayed(): boolean {
    return this._grayed;
  }
  override set grayed(value: boolean) {
    this._grayed = value;
    if (this._states?.pages.includes('disabled')) this._showState();
    else super.grayed = value;
  }

  /** Selecting the button turns a controller to the page; the controller's other pages let it go. */
  turn(controller: Controller, page: number): void {
    this._turned = { controller, page };
    controller.followers.push((now) => this._select(now === page));
    this._select(controller.selectedIndex === page);
  }

  /** The same as `selected`, for lists: a part of the button may have taken that name. */
  _select(value: boolean): void {
    if (value === this._selected || this.mode === 'common') return;
    this._selected = value;
    this._showState();
    if (!this._turned) return;
    const { controller, page } = this._turned;
    if (value) controller.selectedIndex = page;
    else if (this.mode === 'check' && controller.selectedIndex === page) controller.selectedIndex = page ? 0 : 1;
  }

  private _press(): void {
    this._pressed = true;
    this._showState();
    if (this.shrinks) this._pressScale.to(this._downScale);
  }

  private _release(): void {
    if (!this._pressed) return;
    this._pressed = false;
    this._showState();
    if (this.shrinks) this._pressScale.to(1);
  }

  private _click(): void {
    if (this.mode === 'common') {
      if (this._turned) this._turned.controller.selectedIndex = this._turned.page;
      return;
    }
    const next = this.mode === 'radio' || !this._selected;
    if (next === this._selected) return;
    this._select(next);
    this.displayObject.event('change', this);
  }

  private _showState(): void {
    if (!this._states) return;
    const { pages } = this._states;
    let page = this._selected !== this._pressed ? 'down' : this._selected ? 'selectedOver' : 'up';
    if (this._grayed) page = this._selected ? 'selectedDisabled' : 'disabled';
    while (!pages.includes(page) && insteadOf[page]) page = insteadOf[page];
    this._states.selectedPage = page;
  }
}
