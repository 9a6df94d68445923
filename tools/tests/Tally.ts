import { writeFileSync } from 'node:fs';
import type { Reporter, TestModule } from 'vitest/node';

/** How tests went, and the files that never came to their end. */
export interface Results {
  passed: number;
  failed: number;
  skipped: number;
  unfinished: string[];
}

/** Where it is kept. */
export const TALLY = '.cache/unit-tests.json';

/** Counts tests for the summary. */
export default class Tally implements Reporter {
  onTestRunEnd(files: readonly TestModule[]): void {
    const results: Results = { passed: 0, failed: 0, skipped: 0, unfinished: [] };
    for (const file of files) {
      if (['pending', 'queued'].includes(file.state())) {
        results.unfinished.push(file.relativeModuleId);
        continue;
      }
      const tests = [...file.children.allTests()];
      for (const test of tests) {
        const { state } = test.result();
        results[state === 'pending' ? 'skipped' : state]++;
      }
      // A file can fail before its first test.
      if (file.state() === 'failed' && tests.every((test) => test.result().state !== 'failed'))
        results.failed++;
    }
    writeFileSync(TALLY, JSON.stringify(results));
  }
}
