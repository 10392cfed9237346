import type { GComponent } from '../../../engine/toolkit/component';
import type { LayerName } from '../layers/layerManager';
import type { FguiView } from './fguiView';
import type { UIRenderMediator } from './uiRenderMediator';

/** How a view looks and comes onto the stage. */
export interface ViewLook {
  /** The UI package and the component in it. */
  package: string;
  component: string;
  /** "popup" unless it says otherwise. */
  layer?: LayerName;
  /** Picture file for the child `img_bg`, with its ending. */
  background?: string;
  /** Picture for the child `img_title`, a png without its ending. */
  title?: string;
  /** Screens grow out of the middle; they can also fade in, or stand there at once and go at once. */
  animation?: 'grow' | 'fade' | 'none';
  openSound?: string;
}

/** All that makes a screen, but for its behaviour: that is the mediator's. */
export interface Screen<UI extends GComponent = any, Data = any> extends ViewLook {
  id: number;
  mediator: new () => UIRenderMediator<UI, Data>;
  /** Built anew at every opening, and gone after every close. */
  autoDispose?: boolean;
  /** There is no way on without this screen: it is loaded again until it comes. */
  isVital?: boolean;
  /** A dark mask behind the screen that takes all taps; there is one unless this is false. */
  mask?: boolean;
  /** For a view that does more than to show its component. */
  view?: new (
    look: ViewLook,
  ) => FguiView<UI>;
  onOpened?(data: Data): void;
  onClosed?(data: unknown): void;
}

/** Declares a screen. A feature exports the list of its screens; the start of the program registers them all. */
export function defineScreen<UI extends GComponent, Data>(screen: Screen<UI, Data>): Screen<UI, Data> {
  return screen;
}
