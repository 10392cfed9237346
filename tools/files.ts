import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));
/** What the game loads. */
export const RESOURCES = `${ROOT}build/resource/`;
export const CACHE = `${ROOT}build/cache/`;

export const hashOf = (...parts: (string | Uint8Array)[]) => {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part);
  return hash.digest('hex');
};

/** All files below folders of the project, tests left out. */
export function filesIn(...folders: string[]): string[] {
  const found: string[] = [];
  const visit = (path: string) => {
    const info = statSync(path, { throwIfNoEntry: false });
    if (info?.isDirectory()) for (const name of readdirSync(path).sort()) visit(join(path, name));
    else if (info && !path.endsWith('.test.ts')) found.push(path);
  };
  for (const folder of folders) visit(join(ROOT, folder));
  return found;
}

/** Changes with what stands in any of the files, wherever the project lies. */
export const fingerprint = (...folders: string[]) =>
  hashOf(...filesIn(...folders).flatMap((path) => [`\n${relative(ROOT, path)}\n`, readFileSync(path)]));

const IMPORTS = /^(?:import|export)\s(?!type\s)[^;]*?from '(\.[^']+)'/gm;
const TABLES = join(ROOT, 'content/tables/');
/** Texts that only the game shows, and all words. */
const TEXTS = /\btexts\(\{.*?\n {2}\}\)/gs;
const WORDS = /[\u3000-\u9fff\uff00-\uffef]+/g;

/**
 * What pictures are drawn from: these files and folders with all that they import. Of the tables only those that are asked
 * directly have words in pictures.
 */
export function drawnFrom(...sources: string[]): string {
  const found = new Map<string, string>();
  const visit = (file: string, isAsked: boolean) => {
    const known = found.get(file);
    const isTable = file.startsWith(TABLES);
    if (known !== undefined && !(isTable && isAsked)) return;
    const code = readFileSync(file, 'utf8');
    const read = isTable ? code.replace(TEXTS, '') : code;
    found.set(file, isTable && !isAsked ? read.replace(WORDS, '') : read);
    if (known !== undefined) return;
    for (const [, path] of code.matchAll(IMPORTS)) {
      const next = `${join(dirname(file), path)}.ts`;
      if (existsSync(next)) visit(next, !isTable);
    }
  };
  for (const file of filesIn(...sources)) visit(file, true);
  return hashOf(...[...found].sort().flatMap(([file, code]) => [`\n${relative(ROOT, file)}\n`, code]));
}

const HELD = ['EPERM', 'EACCES', 'EBUSY'];
/** So often a file that is held is tried again, and so much later (ms). */
const [PATIENCE, PAUSE] = [100, 20];

/** Whole or not at all: a build that is broken off leaves no half file. One that stays as it is wakes nobody who watches it. */
export function write(path: string, data: string | Uint8Array) {
  if (existsSync(path) && readFileSync(path).equals(Buffer.from(data))) return;
  mkdirSync(dirname(path), { recursive: true });
  const draft = `${path}.${process.pid}.part`;
  writeFileSync(draft, data);
  for (let tries = 0; ; tries++) {
    try {
      return renameSync(draft, path);
    } catch (error) {
      // On Windows nothing takes the place of a file while another program reads it, as virus scanners do with new ones.
      if (!HELD.includes((error as NodeJS.ErrnoException).code!) || tries === PATIENCE) throw error;
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, PAUSE);
    }
  }
}
