import type { Picture } from '../content/art/picture';
import type { Component, Part } from '../interface/dsl';
import { FIRST_COMPONENTS, FIRST_PACKAGES, NEXT_COMPONENTS } from '../src/core/ui/packages/firstPackages';
import type { ChildData, ComponentItem, GearData } from '../src/engine/toolkit/packageData';
import { hashOf } from './files';
import { firstPictures, isComponent } from './firstPictures';

/** A module of interface/: its components, by the names under which it exports them, and what it says about itself. */
export interface PackageModule {
  /** The id that the game knows; made from the name when absent. */
  packageId?: string;
  /** The ids of its components that the game knows; those of others are made from their names. */
  itemIds?: Readonly<Record<string, string>>;
  /** Loaded before the shared package, so it brings all of its pictures along. */
  standalone?: boolean;
  /** Pictures that the game asks for by these names. */
  pictures?: Readonly<Record<string, Picture>>;
  [name: string]: unknown;
}

export interface CompiledPackage {
  name: string;
  id: string;
  components: ComponentItem[];
  pictures: Map<string, Picture>;
  /** Those of the first packages that nothing shows at first: the next ones, and all the others. */
  next: Set<string>;
  late: Set<string>;
  /** It shows such ones. */
  borrows: boolean;
}

export const SHARED = 'common';

/** Short ids made of names or contents: the same ones in every build. */
const idOf = (text: string, length: number) =>
  BigInt(`0x${hashOf(text).slice(0, 16)}`)
    .toString(36)
    .padStart(length, '0')
    .slice(-length);

const isPicture = (value: unknown): value is Picture => typeof value === 'object' && value !== null && 'draw' in value;

/** Who shows a picture is known when all packages have been compiled once. */
function usersOf(modules: Record<string, PackageModule>): Map<string, Set<string>> {
  const users = new Map<string, Set<string>>();
  new PackageCompiler(modules, users);
  return users;
}

/** Turns declarations into package items and finds out which package holds each picture and component. */
export class PackageCompiler {
  readonly packages = new Map<string, CompiledPackage>();
  private readonly modules = new Map<string, PackageModule>();
  private readonly homes = new Map<Component, { home: CompiledPackage; id: string }>();
  private readonly first: Set<string>;
  private readonly next: Set<string>;

  /** `users` names the packages that show each shared picture. */
  constructor(
    modules: Record<string, PackageModule>,
    private readonly users = usersOf(modules),
  ) {
    this.first = firstPictures(modules, FIRST_COMPONENTS, NEXT_COMPONENTS);
    this.next = firstPictures(modules, NEXT_COMPONENTS);
    for (const [name, module] of Object.entries(modules)) {
      const home: CompiledPackage = {
        name,
        id: module.packageId ?? idOf(name, 8),
        components: [],
        pictures: new Map(),
        late: new Set(),
        next: new Set(),
        borrows: false,
      };
      this.packages.set(name, home);
      this.modules.set(name, module);
      for (const [component, value] of Object.entries(module)) {
        if (isComponent(value)) this.homes.set(value, { home, id: module.itemIds?.[component] ?? idOf(component, 6) });
        if (!isPicture(value)) continue;
        // The game asks for it by this name: most of them stand on the map.
        home.pictures.set(idOf(component, 6), { ...value, name: component });
        if (name in FIRST_COMPONENTS) home.next.add(idOf(component, 6));
      }
      for (const [picture, value] of Object.entries(module.pictures ?? {})) {
        home.pictures.set(idOf(picture, 6), { ...value, name: picture });
        if (name in FIRST_COMPONENTS) home.next.add(idOf(picture, 6));
      }
    }
    for (const [name, module] of this.modules) {
      for (const [component, value] of Object.entries(module)) {
        if (isComponent(value)) this.add(this.packages.get(name)!, component, this.homes.get(value)!.id, value);
      }
    }
  }

  private add(home: CompiledPackage, name: string, id: string, component: Component) {
    home.components.push({ ...this.compile(home, component, name), id, name });
  }

  private compile(home: CompiledPackage, component: Component, name: string): Omit<ComponentItem, 'id' | 'name'> {
    const { kind, controllers, children, options, width, height } = component;
    const { transitions, width: _w, height: _h, ...more } = options;
    const data: Omit<ComponentItem, 'id' | 'name'> = { type: 'component', width, height, ...more, children: [] };
    if (kind !== 'component') data.kind = kind;
    const named = Object.entries(controllers).map(([controller, pages]) => ({
      name: controller,
      pages: typeof pages === 'number' ? Array.from({ length: pages }, (_, i) => `${i}`) : [...pages],
    }));
    if (named.length) data.controllers = named;
    const groups = new Map<string, string>();
    for (const [group, part] of Object.entries(children)) {
      if (!part?.look) throw new Error(`${home.name}/${name}: ${group} isn't a part.`);
      for (const member of part.look.members ?? []) {
        if (!(member in children)) throw new Error(`${home.name}/${name}: group ${group} has no ${member}.`);
        groups.set(member, group);
      }
    }
    for (const [child, part] of Object.entries(children)) {
      for (const { controller } of part.gears) {
        if (!(controller in controllers)) throw new Error(`${home.name}/${name}: ${child} follows no ${controller}.`);
      }
      data.children.push(this.child(home, child, part, children, groups.get(child)));
    }
    if (transitions) data.transitions = Object.entries(transitions).map(([title, one]) => ({ name: title, ...one }));
    return data;
  }

  private child(home: CompiledPackage, name: string, part: Part, children: Record<string, Part>, group?: string) {
    const { members, ...look } = part.look;
    const data: Record<string, unknown> = { kind: part.kind, name: /^_\d/.test(name) ? '' : name };
    let place = { x: part.x, y: part.y, width: part.width, height: part.height };
    if (members) place = around(members.map((member: string) => children[member]));
    const { source } = part;
    if (source && 'draw' in source) {
      data[part.kind === 'loader' ? 'url' : 'src'] = this.picture(home, source, part.kind === 'loader');
      if (part.kind === 'image' && source.grid && source.room) place = withRoom(place, source);
    } else if (source) data[part.kind === 'list' ? 'item' : 'src'] = this.component(home, source);
    for (const [key, value] of Object.entries(place)) data[key] = Math.round(value);
    Object.assign(data, look);
    if (look.icon && typeof look.icon === 'object') data.icon = this.picture(home, look.icon, true);
    if (part.gears.length) data.gears = part.gears.map((gear) => shifted(gear, part, place));
    if (part.relations.length) data.relations = part.relations;
    if (group) data.group = group;
    return data as unknown as ChildData;
  }

  private picture(home: CompiledPackage, picture: Picture, whole: boolean): string {
    const id = idOf(`picture ${picture.name}`, 6);
    let owner = home;
    if (picture.shared && !this.modules.get(home.name)!.standalone) {
      const users = this.users.get(id) ?? new Set();
      this.users.set(id, users.add(home.name));
      // What one package alone shows is loaded with it.
      if (users.size > 1) owner = this.packages.get(SHARED) ?? home;
    }
    if (FIRST_PACKAGES.includes(owner.name) && !this.first.has(picture.name)) {
      (this.next.has(picture.name) ? owner.next : owner.late).add(id);
      home.borrows ||= !FIRST_PACKAGES.includes(home.name);
    }
    owner.pictures.set(id, picture);
    return owner === home && !whole ? id : `ui://${owner.id}${id}`;
  }

  private component(home: CompiledPackage, component: Component): string {
    const known = this.homes.get(component);
    const foreign = known && known.home !== home;
    if (known && !(foreign && this.modules.get(home.name)!.standalone)) {
      return foreign ? `ui://${known.home.id}${known.id}` : known.id;
    }
    // Nobody gave it a name: it lies where it is used, once for all equal ones.
    const data = this.compile(home, component, 'a part');
    const id = idOf(JSON.stringify(data), 6);
    if (!home.components.some((one) => one.id === id)) home.components.push({ ...data, id, name: `part_${id}` });
    return id;
  }
}

type Place = { x: number; y: number; width: number; height: number };
function around(parts: Place[]): Place {
  const x = Math.min(...parts.map((part) => part.x));
  const y = Math.min(...parts.map((part) => part.y));
  const right = Math.max(...parts.map((part) => part.x + part.width));
  const bottom = Math.max(...parts.map((part) => part.y + part.height));
  return { x, y, width: right - x, height: bottom - y };
}
function withRoom({ x, y, width, height }: Place, { room }: Picture): Place {
  const [left, top, right, bottom] = room!;
  return { x: x - left, y: y - top, width: width + left + right, height: height + top + bottom };
}
/** Places on pages are written for the drawing itself, like the place of the part. */
function shifted(gear: GearData, part: Part, place: Place): GearData {
  const [dx, dy] = [place.x - part.x, place.y - part.y];
  if (part.look.members || (!dx && !dy)) return gear;
  const [dw, dh] = [place.width - part.width, place.height - part.height];
  return {
    ...gear,
    ...(gear.xy && { xy: gear.xy.map((one) => one && [one[0] + dx, one[1] + dy]) }),
    ...(gear.size && { size: gear.size.map((one) => one && [one[0] + dw, one[1] + dh]) }),
  } as GearData;
}
