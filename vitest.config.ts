import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { chromium } from './tools/browser/chromium.ts';
import { lateWasm } from './tools/vite/lateWasm.ts';
import { libraries } from './tools/vite/libraries.ts';

const notTests = ['**/node_modules/**', 'dist/**', 'built/**', '.cache/**'];

export default defineConfig({
  publicDir: 'built',
  optimizeDeps: libraries,
  plugins: [lateWasm()],
  test: {
    // What a passing test logs is of no interest.
    silent: 'passed-only',
    // For machines that are busy with other things. Long plays have more: they import `engine/testing/longPlay.ts`.
    testTimeout: 120_000,
    // Checks of levels play them all before their first test.
    hookTimeout: 1_800_000,
    // A busy machine takes its time to open a page. It is heeded here alone, not in a project.
    browser: { connectTimeout: 300_000 },
    projects: [
      {
        extends: true,
        test: {
          name: 'browser',
          setupFiles: ['tools/browser/freshPage.ts', 'tools/browser/patience.ts'],
          include: ['**/*.test.ts'],
          exclude: [...notTests, 'tools/**', 'tests/**'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: chromium }),
            instances: [{ browser: 'chromium', viewport: { width: 375, height: 667 } }],
          },
        },
      },
      {
        extends: true,
        test: { name: 'tools', environment: 'node', include: ['tools/**/*.test.ts'], exclude: notTests },
      },
    ],
  },
});
