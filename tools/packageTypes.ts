import { readdirSync } from 'node:fs';
import { ROOT, write } from './files';

/** Files of interface/ that hold what packages are written with. */
const HELPERS = ['dsl.ts'];

/** The packages of the interface: each is a file of interface/. */
export const packageNames = (): string[] =>
  readdirSync(`${ROOT}interface`)
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && !HELPERS.includes(file))
    .map((file) => file.slice(0, -3))
    .sort();

/** What each package declares, so that a screen can only show a component that is there. */
export function writePackageTypes(): void {
  const lines = packageNames().map((name) => `  readonly ${name}: typeof import('../interface/${name}');`);
  write(
    `${ROOT}build/packages.ts`,
    `/** The packages of the interface. */\nexport interface Packages {\n${lines.join('\n')}\n}\n`,
  );
}
