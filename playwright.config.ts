import { defineConfig } from '@playwright/test';
import { chromium } from './tools/browser/chromium.ts';

/** Journeys that bring browsers of their own. */
const OTHERS = ['safari.spec.ts', 'oldest.spec.ts'];
/** Journeys that need fingers, or are the same at a desk. */
const ON_PHONES = ['enlarged.spec.ts', 'lost.spec.ts', 'newGame.spec.ts', 'otherPhone.spec.ts'];

/** The journeys of players, on a phone and at a desk, in Safari's engine, and in the oldest browser. */
export default defineConfig({
  testDir: 'tests',
  globalSetup: './tests/servers.ts',
  fullyParallel: true,
  // Nobody waits for these in vain: they are for machines that are busy with other things.
  timeout: 240_000,
  expect: { timeout: 60_000 },
  forbidOnly: !!process.env.CI,
  reporter: [['list'], ['json', { outputFile: '.cache/journeys.json' }]],
  // The workers of a run read this file again, once the servers are up.
  use: { baseURL: process.env.APP_DEV, launchOptions: chromium },
  projects: [
    // Now and then this browser goes away under a test, whatever page it shows.
    { name: 'safari', testMatch: 'safari.spec.ts', retries: 1 },
    { name: 'oldest', testMatch: 'oldest.spec.ts' },
    {
      name: 'phone',
      testIgnore: OTHERS,
      use: { viewport: { width: 375, height: 667 }, hasTouch: true, isMobile: true },
    },
    { name: 'desk', testIgnore: [...OTHERS, ...ON_PHONES], use: { viewport: { width: 1280, height: 720 } } },
  ],
});
