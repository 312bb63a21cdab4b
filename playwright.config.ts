import { defineConfig } from '@playwright/test';

import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  outputDir: '.cache/journeys',
  fullyParallel: true,
  // Each keeps about one core busy. The spare ones let the app answer as quickly as on a phone.
  workers: '75%',
  // A busy machine may let the browser stand still. `npm test` names what needed its second try.
  retries: 1,
  timeout: 180_000,
  expect: { timeout: 20_000 },
  reporter: [['list'], ['json', { outputFile: '.cache/reports/journeys.json' }]],
  use: {
    actionTimeout: 60_000,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    permissions: ['clipboard-write'],
    // Copies of the page at each step would take a fifth of the processor's time, and a film more. A failure is
    // reported with the page as it was in the end; to see the steps before it, take `snapshots: false` away.
    trace: { mode: 'retain-on-failure', screenshots: false, snapshots: false },
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        // Where there is no graphics card, an emulated one costs more than drawing without.
        '--disable-gpu',
        '--disable-quic',
        '--disable-sync',
      ],
    },
  },
});
