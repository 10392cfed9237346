import { GUIBuilder } from '../../../src/core/ui/packages/guiBuilder';

const builders = new Map<string, GUIBuilder>();

/** One builder a package, for whoever wants no word of it. */
export const BuilderPool = {
  create(pkgName: string): GUIBuilder {
    const builder = builders.get(pkgName) ?? new GUIBuilder();
    builders.set(pkgName, builder);
    return builder;
  },

  /** Lets go of the package; its builder stays. */
  del: (pkgName: string): void => builders.get(pkgName)?.exit(),
};
