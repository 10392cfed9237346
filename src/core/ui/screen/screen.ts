import type { Packages } from '../../../../build/packages';
import type { Bound, Declared as Component } from '../../../engine/toolkit/bound';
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

type Shown<P extends keyof Packages, C extends keyof Packages[P]> = Packages[P][C] extends Component
  ? Bound<Packages[P][C]>
  : unknown;
/** The mediator of a component that has all that it uses. */
type MediatorOf<P extends keyof Packages, C extends keyof Packages[P], Data> = new () => {
  uses: (ui: Shown<P, C>) => void;
  openData: Data;
};

/** A screen with its id and what it is opened with in its type. */
interface Declared<Id extends number, Data> extends Screen {
  readonly id: Id;
  /** Types only. */
  readonly data: Data;
}

/**
 * What each screen is opened with, by its id. Whoever declares screens adds them:
 *
 *     declare module '../../core/ui/screen/screen' {
 *       interface OpenData extends DataOf<typeof screens> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations elsewhere
export interface OpenData {}
export type DataOf<Screens extends readonly Declared<number, any>[]> = {
  [One in Screens[number] as One['id']]: One['data'];
};

/** What opens a screen besides its id. For one that is only known at run time there is `openNamed`. */
export type OpenWith<Id extends number> = number extends Id
  ? []
  : Id extends keyof OpenData
    ? unknown extends OpenData[Id]
      ? []
      : undefined extends OpenData[Id]
        ? [data?: OpenData[Id]]
        : [data: OpenData[Id]]
    : [there_is_no_such_screen: never];

/** Declares a screen. A feature exports the list of its screens; the start of the program registers them all. */
export const defineScreen = <Id extends number, P extends keyof Packages, C extends string & keyof Packages[P], Data>(
  screen: Omit<Screen<any, Data>, 'mediator'> & { id: Id; package: P; component: C; mediator: MediatorOf<P, C, Data> },
): Declared<Id, Data> => screen as unknown as Declared<Id, Data>;

/** The same for rooms with many screens that look alike: each is a row. */
export const screensIn =
  <P extends keyof Packages>(common: Partial<Screen> & { package: P }) =>
  <Id extends number, C extends string & keyof Packages[P], Data>(
    id: Id,
    component: C,
    mediator: MediatorOf<P, C, Data>,
    more: Partial<Screen<any, Data>> = {},
  ): Declared<Id, Data> =>
    ({ ...common, ...more, id, component, mediator }) as unknown as Declared<Id, Data>;
