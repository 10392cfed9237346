import { GComponent } from './component';

/** Lies over all layers, lets touches through and stays empty: screens put their components into the layers. */
export class GRoot extends GComponent {
  static readonly inst = new GRoot();
}
