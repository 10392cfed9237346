import type { Picture } from '../content/art/picture';
import type { Component } from '../interface/dsl';
import { FIRST_PACKAGES } from '../src/core/ui/packages/firstPackages';

/** The packages that the loading screen, the garden and the main screen begin with. */
export const EARLY_PACKAGES: readonly string[] = ['loading', ...FIRST_PACKAGES];

export const isComponent = (value: unknown): value is Component =>
  typeof value === 'object' && value !== null && 'children' in value && 'controllers' in value;

type Components = Readonly<Record<string, readonly string[]>>;

/**
 * The names of all pictures that the first packages show in these components, or anywhere when none of theirs are named.
 * Parts that come later are left out.
 */
export function firstPictures(modules: Record<string, object>, components: Components, later: Components = {}) {
  const found = new Set<string>();
  const partsOf = (name: string) => Object.entries(modules[name] ?? {}).filter(([, value]) => isComponent(value));
  const visited = new Set<Component>(
    Object.entries(later).flatMap(([name, parts]) =>
      partsOf(name).flatMap(([part, value]) => (parts.includes(part) ? value : [])),
    ),
  );
  const add = (source: Component | Picture | undefined) => {
    if (source && 'draw' in source) found.add(source.name);
    else if (source && !visited.has(source)) visit(source);
  };
  const visit = (component: Component) => {
    visited.add(component);
    for (const { source, look } of Object.values(component.children)) {
      add(source);
      if (look.icon && typeof look.icon === 'object') add(look.icon);
    }
  };
  for (const name of FIRST_PACKAGES) {
    for (const [part, value] of partsOf(name)) if (components[name]?.includes(part) ?? true) visit(value);
  }
  return found;
}
