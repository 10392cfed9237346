// Installs the packages when they are missing or older than the lock file. Plain JavaScript: it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, realpathSync, statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));

const [major, minor] = process.versions.node.split('.').map(Number);
// The bundler can't be installed with the versions in between.
if (!(major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19))) {
  console.error(`Node.js 20.19, or 22.12 and newer, is needed; this is ${process.versions.node}.`);
  process.exit(1);
}

const installed = `${root}node_modules/.package-lock.json`;
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(`${root}package-lock.json`).mtimeMs) {
  console.log('Installing packages …');
  // On Windows npm is a script, which only a shell runs.
  const { status } = spawnSync('npm ci --no-audit --no-fund --loglevel=error', {
    cwd: root,
    stdio: 'inherit',
    shell: true,
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Ends with its tool, and the tool with it: whoever starts this knows no other process. */
async function runTool(tool, args) {
  const child = spawn(process.execPath, ['--import', 'tsx', `${root}tools/${tool}`, ...args], {
    cwd: root,
    stdio: 'inherit',
  });
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
    // On Windows the tool has got it from the terminal, and passing it on would end the tool before it has closed its files.
    process.on(signal, () => process.platform === 'win32' || child.kill(signal));
  }
  // Between npm and this process stands a shell, which ends by a signal without passing it on.
  const { ppid } = process;
  if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === ppid || child.kill(), 500).unref();
  return new Promise((resolve) => child.once('exit', (status) => resolve(status ?? 1)));
}

/** Runs a TypeScript tool in this process's place. Most of them import messages and texts, so those are made first. */
export async function run(tool, args = process.argv.slice(2)) {
  if (!existsSync(`${root}build/texts.ts`)) await runTool('first.ts', []);
  process.exit(await runTool(tool, args));
}

// `node tools/install.mjs TOOL` runs one of the tools.
if (realpathSync(process.argv[1]) === fileURLToPath(import.meta.url)) await run(process.argv[2], process.argv.slice(3));
