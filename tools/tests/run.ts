/**
 * Runs all tests, those of the parts and the journeys, and says at the end how many there were. Words after `--`
 * choose tests by parts of their paths, as `npm test -- rope`, or by a folder: `npm test -- tools/`.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { dirname, normalize } from 'node:path';
import { filesBelow, sourceFolders } from '../art/build/paths.ts';
import { type Results, TALLY } from './Tally.ts';

const JOURNEYS = '.cache/journeys.json';
const words = process.argv.slice(2).map((word) => normalize(word.toLowerCase()));
const folders = sourceFolders().map((folder) => `${folder}/`);
const files = sourceFolders().flatMap(filesBelow).filter(isChosen);

/** There is more than one folder called `tools/`; whoever says no more means that of the checkout. */
function isChosen(file: string): boolean {
  const path = file.toLowerCase();
  return words.some((word) => (folders.includes(word) ? path.startsWith(word) : path.includes(word)));
}

interface Journeys {
  stats: { expected: number; flaky: number; unexpected: number; skipped: number };
}

/** Runs a test runner that writes its results into a file. */
function run<Written>(command: string, given: string[], file: string) {
  rmSync(file, { force: true });
  mkdirSync(dirname(file), { recursive: true });
  const { status } = spawnSync('npx', [...command.split(' '), ...given], { stdio: 'inherit' });
  try {
    return { isGood: status === 0, results: JSON.parse(readFileSync(file, 'utf8')) as Written };
  } catch {
    return { isGood: false };
  }
}

/** A run that ends badly has at least one failure. */
function runParts(given: string[], isLast = false): Results {
  const command = 'vitest run --reporter=default --reporter=./tools/tests/Tally.ts';
  const { isGood, results } = run<Results>(command, given, TALLY);
  if (!results) return { passed: 0, failed: 1, skipped: 0, unfinished: [] };
  const { unfinished } = results;
  if (isGood) return results;
  if (unfinished.length === 0 || isLast) return { ...results, failed: Math.max(results.failed, 1) };
  // On a machine short of memory the browser may go away under a test. What it left unfinished is run once more.
  console.log(`\nThe browser went away. Once more: ${unfinished.join(', ')}\n`);
  const again = runParts(unfinished, true);
  return {
    passed: results.passed + again.passed,
    failed: results.failed + again.failed,
    skipped: results.skipped + again.skipped,
    unfinished: again.unfinished,
  };
}

function runJourneys(given: string[]): Omit<Results, 'unfinished'> {
  const { isGood, results } = run<Journeys>('playwright test', given, JOURNEYS);
  if (!results) return { passed: 0, failed: isGood ? 0 : 1, skipped: 0 };
  const { expected, flaky, unexpected, skipped } = results.stats;
  return { passed: expected + flaky, failed: isGood ? unexpected : Math.max(unexpected, 1), skipped };
}

/** Tests of one kind, unless words choose only others. */
function runChosen<Counts>(run: (given: string[]) => Counts, ending: string): Counts[] {
  const given = files.filter((file) => file.endsWith(ending));
  return words.length === 0 || given.length > 0 ? [run(given)] : [];
}

const runs = [...runChosen(runParts, '.test.ts'), ...runChosen(runJourneys, '.spec.ts')];
const total = (kind: 'passed' | 'failed' | 'skipped') => runs.reduce((sum, counts) => sum + counts[kind], 0);
console.log(`\n${total('passed')} passed, ${total('failed')} failed, ${total('skipped')} skipped`);
process.exitCode = total('failed') > 0 ? 1 : 0;
