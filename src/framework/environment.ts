import { wallClock } from '../engine/clock';

/** What the start of the program decides for all of it. */
export const AppEnvironment = {
  STAGE_DESIGN_WIDTH: 750,
  STAGE_DESIGN_HEIGHT: 1334,
  FRAME_RATE: 30,
  /** The asset manager tries a failed load again. */
  reloadWhenFail: false,
  /** The asset cache lets resources go by itself. */
  enableResAutoRelease: true,
  /** The asset cache lets them go without waiting. */
  fastRelease: false,
};

/** Named values and functions that the host page may provide. */
export const JSEnvironment = {
  js_var_name: 'game_js_vars',

  getVar(name: string): any {
    return pageValues()?.[name] ?? null;
  },

  callFunc(name: string, ...args: unknown[]): any {
    const fn = this.getVar(name);
    if (!fn) return null;
    try {
      return fn(...args);
    } catch (error) {
      console.debug(error);
      return null;
    }
  },

  updateVar(name: string, value: unknown): void {
    const values = pageValues();
    if (values) values[name] = value;
  },
};

/** The device's clock in whole milliseconds. */
export function getTimer(): number {
  return Math.floor(wallClock());
}

function pageValues(): Record<string, any> | undefined {
  return (globalThis as Record<string, any>)[JSEnvironment.js_var_name];
}
