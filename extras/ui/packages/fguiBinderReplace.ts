import type { GComponent } from '../../../src/engine/toolkit/component';
import { UIPackage } from '../../../src/engine/toolkit/package';

/** Registers the classes of a package's components. */
interface Binder {
  bindAll(): void;
}
type Binding = (new () => GComponent) & { readonly URL: string };

const replacements = new WeakMap<Binder, Set<Binding>>();

/** Lets classes take the place of those that a binder registers, each for the component that it names. */
export const fguiBinderReplace =
  (binder: Binder) =>
  (type: Binding): void => {
    const types = replacements.get(binder) ?? new Set();
    if (!replacements.has(binder)) {
      replacements.set(binder, types);
      const bindAll = binder.bindAll.bind(binder);
      binder.bindAll = () => {
        bindAll();
        for (const one of types) UIPackage.setExtension(one.URL, one);
      };
    }
    types.add(type);
  };
