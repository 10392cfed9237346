import { PoolUtil } from '../core/framework/pools/poolUtil';

/** One tip for a long press. */
export class TipVO {
  /** The display object that is pressed. */
  target: object | null = null;
  type = 0;
  direction = 0;
  text = '';
  passX = 0;
  passY = 0;

  static create(target: object, type: number, direction: number, text: string, passX: number, passY: number): TipVO {
    return Object.assign(PoolUtil.pop(TipVO), { target, type, direction, text, passX, passY });
  }

  reset(): this {
    this.target = null;
    this.type = 0;
    this.text = '';
    return this;
  }

  recover(): void {
    PoolUtil.push(this.reset());
  }
}
