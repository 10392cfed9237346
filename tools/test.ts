import { spawn, spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { ensureBrowser } from './browser';
import { buildClient } from './client';
import { buildContent } from './content';
import { ROOT } from './files';
import { progress } from './progress';

interface Check {
  name: string;
  passed: boolean;
  seconds: number;
  output: string;
}

const program = (name: string) => join(ROOT, 'node_modules/.bin', name);
const place = { cwd: ROOT, shell: process.platform === 'win32' };

/** Runs a command and keeps what it prints, to be shown in one piece. */
function check(name: string, command: string, args: string[]): Promise<Check> {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(program(command), args, { ...place, env: { ...process.env, FORCE_COLOR: '1' } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (output += data));
    child.on('close', (code) => resolve({ name, passed: code === 0, seconds: (Date.now() - started) / 1000, output }));
  });
}

/** Counts of a test run, read from the report that it wrote. */
function counts(file: string): [passed: number, failed: number] {
  try {
    const report = JSON.parse(readFileSync(join(ROOT, file), 'utf8'));
    return [report.numPassedTests, report.numFailedTests + report.numRuntimeErrorTestSuites || report.numFailedTests];
  } catch {
    return [0, 1];
  }
}

const bar = progress();
await buildContent(bar.report);
const names = process.argv.slice(2);
if (names.length > 0) {
  // Only the tests that have one of these in their path.
  bar.end();
  process.exit(spawnSync(program('vitest'), ['run', ...names], { ...place, stdio: 'inherit' }).status ?? 1);
}
bar.report('client', 0, 1);
await buildClient();
bar.end();
ensureBrowser();

const reports = ['build/tests.json', 'build/journeys.json'];
for (const report of reports) rmSync(join(ROOT, report), { force: true });
const json = (file: string) => ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];

const checks = [
  ...(await Promise.all([
    check('types', 'tsc', ['-p', '.']),
    check('lint', 'biome', ['check', '--error-on-warnings']),
    check('content', 'tsx', ['tools/checkContent.ts']),
    check('tests', 'vitest', ['run', ...json(reports[0])]),
  ])),
  await check('journeys', 'vitest', ['run', '--config', 'test/journeys/vitest.config.ts', ...json(reports[1])]),
];

for (const { name, passed, output } of checks)
  if (!passed || name === 'tests' || name === 'journeys') console.log(`\n── ${name}\n${output}`);
for (const { name, passed, seconds } of checks) console.log(`${passed ? '✓' : '✗'} ${name} (${seconds.toFixed(1)} s)`);

const totals = reports.map(counts);
const failedChecks = checks.filter((one) => !one.passed && one.name !== 'tests' && one.name !== 'journeys').length;
const passed = totals.reduce((sum, [good]) => sum + good, 0);
const failed = totals.reduce((sum, [, bad]) => sum + bad, failedChecks);
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(checks.every((one) => one.passed) && passed > 0 ? 0 : 1);
