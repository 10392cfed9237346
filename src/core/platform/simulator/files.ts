import { loader } from '../../../engine/display/loader';
import type { MiniFileApi } from '../../framework/assets/miniFileCache';

const PACKAGE = 'package/';

/** A host's files, kept for this run. What ships with the mini-game comes from the page's own server. */
export function simulatedFiles(): MiniFileApi {
  const files = new Map<string, Uint8Array | string>();
  const sizeOf = (path: string) => ({ isFile: true, size: files.get(path)!.length });
  // The program may wait for this very file at its loader.
  const fetchBytes = (url: string, done: (bytes: Uint8Array | null) => void) => void loader.fetch(url).then(done);
  return {
    getPkgPrefix: () => PACKAGE,
    accessSync: (path) => files.has(path),
    accessPkgSync: () => true,
    statSync: (path) => (files.has(path) ? sizeOf(path) : null),
    statPathSync: () => Object.fromEntries([...files.keys()].map((path) => [path, sizeOf(path)])),
    mkdirSync() {},
    copyFileSync: (from, to) => void files.set(to, files.get(from)!),
    removeFileSync: (path) => void files.delete(path),
    readFileSync: (path) => files.get(path) as string,
    writeFile: (path, _asText, content) => void files.set(path, content),
    readFile: (path, _asText, done) => done(files.has(path) ? 0 : -1, files.get(path) as Uint8Array),
    readPkgFile(path, _asText, done) {
      // The package holds one version of each file.
      const url = path.slice(PACKAGE.length).replace(/^ver\/[^/]+\//, '');
      fetchBytes(url, (bytes) => done(bytes ? 0 : -1, bytes ?? new Uint8Array()));
    },
    download(url, path, done) {
      fetchBytes(url, (bytes) => {
        if (bytes) files.set(path, bytes);
        done(bytes ? 0 : -1);
      });
    },
  };
}
