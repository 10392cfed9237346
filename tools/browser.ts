import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';
import { ROOT } from './files';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const places = [
  ...['Google Chrome', 'Chromium', 'Microsoft Edge'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
  // Every Windows has Edge. Chrome may be there for one user alone.
  ...['Google\\Chrome\\Application\\chrome.exe', 'Microsoft\\Edge\\Application\\msedge.exe'].flatMap((program) =>
    ['ProgramFiles', 'ProgramFiles(x86)', 'LOCALAPPDATA'].map((folder) => `${process.env[folder]}\\${program}`),
  ),
];

function onPath(name: string): string | undefined {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const file = join(folder, name);
    try {
      accessSync(file, constants.X_OK);
      return file;
    } catch {}
  }
  return undefined;
}

/** On Ubuntu, what the package manager installs may only say that the real one comes from elsewhere. */
const starts = (file = ''): boolean =>
  existsSync(file) && (process.platform !== 'linux' || spawnSync(file, ['--version']).status === 0);

export function findBrowser(): string | undefined {
  return process.env.BROWSER_PATH ?? [...names.map(onPath), ...places, chromium.executablePath()].find(starts);
}

/** The browser of the journeys. Where there is none, the system's package manager installs one, or else Playwright its own. */
export function ensureBrowser(): string {
  const found = findBrowser();
  if (found) return found;
  console.log('Installing Chromium …');
  const hasPackages = process.platform === 'linux' && !!onPath('apt-get');
  if (hasPackages) {
    const sudo = process.getuid?.() === 0 ? [] : ['sudo'];
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
      const [command, ...rest] = [...sudo, 'apt-get', '-qq', ...args];
      spawnSync(command, rest, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    }
  }
  if (!findBrowser()) {
    const playwright = join(ROOT, 'node_modules/playwright-core/cli.js');
    const args = [playwright, 'install', ...(hasPackages ? ['--with-deps'] : []), 'chromium'];
    spawnSync(process.execPath, args, { stdio: 'inherit' });
  }
  const installed = findBrowser();
  if (!installed) throw new Error('No Chromium or Chrome found. Install one, or name it in BROWSER_PATH.');
  return installed;
}

/** Draws with WebGL also on machines without a graphics card. */
export const browserArguments = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--disable-background-networking',
];
