import { reportError } from '../../src/engine/display/guard';

/** Values and functions that the page around the game may offer. */
export class JSEnvironment {
  static js_var_name = 'game_js_vars';

  private static get vars(): Record<string, any> | null {
    return (globalThis as any)[JSEnvironment.js_var_name] ?? null;
  }

  static getVar(name: string): any {
    return JSEnvironment.vars?.[name] ?? null;
  }

  /** A function that is missing or fails gives null. */
  static callFunc(name: string, ...args: unknown[]): any {
    const call = JSEnvironment.getVar(name);
    if (!call) return null;
    try {
      return call(...args);
    } catch (error) {
      reportError(`${JSEnvironment.js_var_name}.${name}`, error);
      return null;
    }
  }

  static updateVar(name: string, value: unknown): void {
    const { vars } = JSEnvironment;
    if (vars) vars[name] = value;
  }

  static getGameVersion(): string {
    return JSEnvironment.getVar('gameVersion') ?? '0.0.0';
  }
}
