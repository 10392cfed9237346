import type { ButtonFace } from './button';
import type { GComponent } from './component';
import type { Controller } from './controller';
import type { GGraph } from './graph';
import type { GGroup } from './group';
import type { GImage } from './image';
import type { GList } from './list';
import type { GLoader } from './loader';
import type { GMovieClip } from './movieClip';
import type { ComponentKind } from './packageData';
import type { GProgressBar } from './progressBar';
import type { GSlider } from './slider';
import type { GRichTextField, GTextField } from './textField';
import type { GTextInput } from './textInput';

interface ChildClasses {
  image: GImage;
  graph: GGraph;
  text: GTextField;
  rich: GRichTextField;
  input: GTextInput;
  loader: GLoader;
  clip: GMovieClip;
  group: GGroup;
  list: GList;
}

interface ComponentClasses {
  progress: GProgressBar;
  slider: GSlider;
}

/** What a declaration in interface/ tells in its type. */
export interface Declared {
  readonly kind: ComponentKind;
  readonly controllers: object;
  readonly children: object;
}

/** The class of the component, without what its own children and controllers hide. */
type Base<K, Names extends PropertyKey> = K extends keyof ComponentClasses
  ? ComponentClasses[K]
  : K extends 'button'
    ? GComponent & Omit<ButtonFace, Names>
    : GComponent;

type Field<Part> = Part extends { readonly is: 'component'; readonly of: infer Of extends Declared }
  ? Bound<Of>
  : Part extends { readonly is: 'list'; readonly of: infer Of extends Declared }
    ? GList<Bound<Of>>
    : Part extends { readonly is: infer K extends keyof ChildClasses }
      ? ChildClasses[K]
      : GComponent;

/** A blank in a name becomes "_". */
type FieldName<Name> = Name extends `${infer Start} ${infer End}` ? `${Start}_${End}` : Name;

/** The instance of a declared component, with its controllers and children as typed fields. */
export type Bound<D extends Declared> = Base<D['kind'], keyof D['children'] | keyof D['controllers']> & {
  [Name in keyof D['controllers']]: Controller;
} & { [Name in keyof D['children'] as FieldName<Name>]: Field<D['children'][Name]> };
