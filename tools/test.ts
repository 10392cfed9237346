import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureBrowser } from './browser';
import { ROOT } from './files';

interface Check {
  name: string;
  isPassed: boolean;
  seconds: number;
  output: string;
  /** How many tests it ran that passed, and how many things are wrong. */
  passed: number;
  failed: number;
}

/** They are started without a shell: on Windows it would cut the names of folders at their spaces. */
const PROGRAMS = {
  tsc: 'typescript/bin/tsc',
  biome: '@biomejs/biome/bin/biome',
  tsx: 'tsx/dist/cli.mjs',
  vitest: 'vitest/vitest.mjs',
};
const program = (name: keyof typeof PROGRAMS) => join(ROOT, 'node_modules', PROGRAMS[name]);

/** Runs a program. What it prints is kept, to be shown if it fails, or `isShown` at once. */
function check(name: string, command: keyof typeof PROGRAMS, args: string[], isShown = false): Promise<Check> {
  const started = Date.now();
  return new Promise((resolve) => {
    const env = isShown ? process.env : { ...process.env, FORCE_COLOR: '1' };
    const child = spawn(process.execPath, [program(command), ...args], {
      cwd: ROOT,
      env,
      stdio: isShown ? 'inherit' : 'pipe',
    });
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

const names = process.argv.slice(2);
if (names.length > 0) {
  // Only the tests that have one of these in their path.
  const args = [program('vitest'), 'run', QUIET, ...names];
  process.exit(spawnSync(process.execPath, args, { cwd: ROOT, stdio: 'inherit' }).status ?? 1);
}
const { isPassed: isBuilt } = await check('build', 'tsx', ['tools/buildTests.ts', 'client'], true);
if (!isBuilt) process.exit(1);
ensureBrowser();

const checks = [
  ...(await Promise.all([
    check('types', 'tsc', ['-p', '.']),
    check('lint', 'biome', ['check', '--error-on-warnings']),
    check('content', 'tsx', ['tools/checkContent.ts']),
  ])),
  await tests('tests'),
  await tests('journeys', '--config', 'test/journeys/vitest.config.ts'),
];

for (const { name, isPassed, output } of checks) if (!isPassed && output) console.log(`\n── ${name}\n${output}`);
for (const { name, isPassed, seconds } of checks)
  console.log(`${isPassed ? '✓' : '✗'} ${name} (${seconds.toFixed(1)} s)`);

const sum = (count: 'passed' | 'failed') => checks.reduce((total, one) => total + one[count], 0);
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
process.exit(checks.every(({ isPassed }) => isPassed) ? 0 : 1);
