import { GButton } from './button';
import { GComponent } from './component';
import { Controller } from './controller';
import { Gear } from './gears';
import { GGraph } from './graph';
import { GGroup } from './group';
import { GImage } from './image';
import { GList } from './list';
import { GLoader } from './loader';
import { GMovieClip } from './movieClip';
import type { GObject } from './object';
import type { ChildData, ComponentData, ComponentKind, RelationData } from './packageData';
import { addressIn, itemByURL, type PackageInfo, type PackageItem } from './packageItem';
import { GProgressBar } from './progressBar';
import { Relations } from './relations';
import { ScrollPane } from './scrollPane';
import { GSlider } from './slider';
import { GRichTextField, GTextField } from './textField';
import { GTextInput } from './textInput';
import { Transition } from './transition';

const componentKinds: Record<ComponentKind, new () => GComponent> = {
  component: GComponent,
  button: GButton,
  progress: GProgressBar,
  slider: GSlider,
};

const childKinds: Record<Exclude<ChildData['kind'], 'component'>, new () => GObject> = {
  image: GImage,
  graph: GGraph,
  text: GTextField,
  rich: GRichTextField,
  input: GTextInput,
  loader: GLoader,
  clip: GMovieClip,
  group: GGroup,
  list: GList,
};

const extensions = new Map<string, new () => GComponent>();

/** The class of every later instance of that component, inside others too; the last one named counts. */
export function setExtension(url: string, type: new () => GComponent): void {
  extensions.set(itemByURL(url)?.url ?? url, type);
}

/** Makes an object from a package item. Fonts aren't objects. */
export function buildItem(item: PackageItem, userClass?: new () => GComponent): GObject | null {
  if (item.type === 'component') return buildComponent(item, userClass);
  if (item.type === 'font') return null;
  const made = item.type === 'image' ? new GImage() : new GMovieClip();
  made.source = item;
  return made;
}

function buildComponent(item: PackageItem, userClass?: new () => GComponent): GComponent {
  const data = item.data as ComponentData;
  const type = userClass ?? extensions.get(item.url) ?? extensions.get(`ui://${item.owner.name}/${item.name}`);
  const made = new (type ?? componentKinds[data.kind ?? 'component'])();
  made.packageItem = item;
  made.setSize(item.width, item.height);
  if (data.pivot) made.setPivot(...data.pivot);
  made.opaque = data.opaque ?? true;
  if (data.overflow === 'hidden') made.clipped = true;
  if (data.overflow === 'scroll') {
    made.scrollPane = new ScrollPane(made, data.scroll ?? { direction: 'vertical' });
    // What lies in the gaps between the children can be tapped.
    made.displayListContainer.touchThrough = !made.opaque;
  }
  for (const { name, pages, selected } of data.controllers ?? []) {
    made.controllers.push(new Controller(name, pages, selected));
  }
  for (const child of data.children) made.addChild(buildChild(child, item.owner));
  data.children.forEach((child, index) => {
    connect(made, made.getChildAt(index)!, child);
  });
  if (data.mask) made.setMask(made.getChild(data.mask));
  for (const one of data.transitions ?? []) made.transitions.push(new Transition(made, one));
  made.construct(data);
  bindFields(made);
  made.onConstruct();
  return made;
}

function buildChild(data: ChildData, owner: PackageInfo): GObject {
  let made: GObject | null = null;
  if (data.kind === 'component') {
    const item = itemByURL(addressIn(owner, data.src));
    made = item && buildItem(item);
  } else {
    made = new childKinds[data.kind]();
  }
  // A component whose package isn't there leaves an empty place, so that the screen still opens.
  made ??= new GComponent();
  made.setup(data, owner);
  return made;
}

/** Ties a child to its siblings and to the controllers, once all of them exist. */
function connect(parent: GComponent, child: GObject, data: ChildData): void {
  if (data.group) {
    const group = parent.getChild(data.group);
    if (group instanceof GGroup) group.join(child);
  }
  if (data.relations) relate(parent, child, data.relations);
  for (const gear of data.gears ?? []) {
    const controller = parent.getController(gear.controller);
    if (controller) child.gears.push(new Gear(child, controller, gear));
  }
  child.updateVisible();
  if (data.kind === 'component' && data.turns && child instanceof GButton) {
    const controller = parent.getController(data.turns.controller);
    if (controller) child.turn(controller, data.turns.page);
  }
}

function relate(parent: GComponent, child: GObject, list: RelationData[]): void {
  child.relations = new Relations(child);
  for (const { target, kind } of list) {
    const other = target ? parent.getChild(target) : parent;
    if (other) child.relations.add(other, kind);
  }
}

const ownMembers = new Set([...Object.keys(new GComponent()), ...membersOf(GComponent.prototype)]);

function membersOf(prototype: object): string[] {
  const names = Object.getOwnPropertyNames(prototype);
  const next = Object.getPrototypeOf(prototype);
  return next === Object.prototype ? names : [...names, ...membersOf(next)];
}

/**
 * `ui.btn_sure`: what has a name is a field. It hides a member of the button's or bar's class, never of the component's.
 * A blank in its name becomes "_". Names that begin with "_" are mere decoration.
 */
function bindFields(made: GComponent): void {
  const named = [...made.controllers, ...childrenOf(made), ...made.transitions];
  for (const value of named) {
    const name = value.name.replaceAll(' ', '_');
    if (!name || name.startsWith('_') || ownMembers.has(name)) continue;
    Object.defineProperty(made, name, { value, writable: true, enumerable: true, configurable: true });
  }
}

function childrenOf(made: GComponent): GObject[] {
  return Array.from({ length: made.numChildren }, (_, index) => made.getChildAt(index)!);
}
