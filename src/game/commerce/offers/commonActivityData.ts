import { makeAll, makersOf } from '../../../core/session/features';
import { BaseData } from '../../../core/ui/mvc/baseData';

/** The models of the recurring offers. Features add them here. */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations of the features
export interface OfferModels {}

const Base = BaseData as unknown as new (name: string) => BaseData & OfferModels;

/** The recurring offers. */
export class CommonActivityData extends Base {
  static readonly NAME = 'CommonActivityData';

  constructor() {
    super(CommonActivityData.NAME);
    Object.assign(this, makeAll(makersOf('offers')));
  }
}
