/** Runs all tests, those of the parts and the journeys, and says at the end how many there were. */
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';

interface Counts {
  passed: number;
  failed: number;
  skipped: number;
}

const UNIT = '.cache/unit-tests.json';
const JOURNEYS = '.cache/journeys.json';

/** Runs a test runner that writes its results into a file. One that ends badly has at least one failure. */
function run<Results>(command: string, file: string, count: (results: Results) => Counts): Counts {
  rmSync(file, { force: true });
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit' });
  try {
    const counts = count(JSON.parse(readFileSync(file, 'utf8')));
    return status === 0 ? counts : { ...counts, failed: Math.max(counts.failed, 1) };
  } catch {
    return { passed: 0, failed: 1, skipped: 0 };
  }
}

const parts = [
  run<{ numPassedTests: number; numFailedTests: number; numPendingTests: number }>(
    `npx vitest run --reporter=default --reporter=json --outputFile.json=${UNIT}`,
    UNIT,
    (results) => ({
      passed: results.numPassedTests,
      failed: results.numFailedTests,
      skipped: results.numPendingTests,
    }),
  ),
  run<{ stats: { expected: number; flaky: number; unexpected: number; skipped: number } }>(
    `npx playwright test`,
    JOURNEYS,
    ({ stats }) => ({
      passed: stats.expected + stats.flaky,
      failed: stats.unexpected,
      skipped: stats.skipped,
    }),
  ),
];

const total = (kind: keyof Counts) => parts.reduce((sum, counts) => sum + counts[kind], 0);
console.log(`\n${total('passed')} passed, ${total('failed')} failed, ${total('skipped')} skipped`);
process.exitCode = total('failed') > 0 ? 1 : 0;
