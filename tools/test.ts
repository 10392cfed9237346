import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureBrowser } from './browser';
import { buildClient } from './client';
import { buildContent } from './content';
import { ROOT } from './files';
import { progress } from './progress';

interface Check {
  name: string;
  isPassed: boolean;
  seconds: number;
  output: string;
  /** How many tests it ran that passed, and how many things are wrong. */
  passed: number;
  failed: number;
}

const program = (name: string) => join(ROOT, 'node_modules/.bin', name);
const place = { cwd: ROOT, shell: process.platform === 'win32' };

/** Runs a command. What it prints is kept, to be shown if it fails, or `isShown` at once. */
function check(name: string, command: string, args: string[], isShown = false): Promise<Check> {
  const started = Date.now();
  return new Promise((resolve) => {
    const env = isShown ? process.env : { ...process.env, FORCE_COLOR: '1' };
    const child = spawn(program(command), args, { ...place, env, stdio: isShown ? 'inherit' : 'pipe' });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (data) => (output += data));
    child.on('close', (code) => {
      const isPassed = code === 0;
      const seconds = (Date.now() - started) / 1000;
      resolve({ name, isPassed, seconds, output, passed: 0, failed: Number(!isPassed) });
    });
  });
}

/** What tests write is shown only when they fail. */
const QUIET = '--silent=passed-only';

/** Runs tests, which show how far they are, and counts them by the report that they write. */
async function tests(name: string, ...args: string[]): Promise<Check> {
  const file = join(ROOT, `build/${name}.json`);
  rmSync(file, { force: true });
  const reports = ['--reporter=dot', '--reporter=json', `--outputFile.json=${file}`];
  const result = await check(name, 'vitest', ['run', QUIET, ...reports, ...args], true);
  const report = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  const passed = report.numPassedTests ?? 0;
  const isPassed = result.isPassed && passed > 0;
  // Without a failed test, something went wrong outside of them.
  return { ...result, isPassed, passed, failed: report.numFailedTests || Number(!isPassed) };
}

const bar = progress();
await buildContent(bar.report);
const names = process.argv.slice(2);
if (names.length > 0) {
  // Only the tests that have one of these in their path.
  bar.end();
  process.exit(spawnSync(program('vitest'), ['run', QUIET, ...names], { ...place, stdio: 'inherit' }).status ?? 1);
}
bar.report('client', 0, 1);
await buildClient();
bar.end();
ensureBrowser();

const checks = [
  ...(await Promise.all([
    check('types', 'tsc', ['-p', '.']),
    check('lint', 'biome', ['check', '--error-on-warnings']),
    check('content', 'tsx', ['tools/checkContent.ts']),
    tests('tests'),
  ])),
  await tests('journeys', '--config', 'test/journeys/vitest.config.ts'),
];

for (const { name, isPassed, output } of checks) if (!isPassed && output) console.log(`\n── ${name}\n${output}`);
for (const { name, isPassed, seconds } of checks)
  console.log(`${isPassed ? '✓' : '✗'} ${name} (${seconds.toFixed(1)} s)`);

const sum = (count: 'passed' | 'failed') => checks.reduce((total, one) => total + one[count], 0);
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
process.exit(checks.every(({ isPassed }) => isPassed) ? 0 : 1);
