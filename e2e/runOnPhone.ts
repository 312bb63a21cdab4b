import { chromium, type Page } from '@playwright/test';

import { sampleWorld } from '../backend/src/world/sample';
import { enlarge } from '../backend/src/world/sample/bigWorld';
import playwright from '../playwright.config';
import { Backend, startBackend } from './fixtures';

export type World = 'sample' | 'big';

/** For scripts outside Playwright's runner: a phone's screen in a real browser, with a backend of its own. */
export const runOnPhone = (world: World, script: (page: Page, backend: Backend) => Promise<void>) => {
  const run = async () => {
    const { launchOptions, ...phone } = playwright.use ?? {};
    const browser = await chromium.launch(launchOptions);
    const { url, stop } = await startBackend(world === 'big' ? enlarge(sampleWorld()) : sampleWorld());

    try {
      await script(await browser.newPage({ ...phone, baseURL: url }), new Backend(url));
    } finally {
      await browser.close();
      await stop();
    }
  };

  run().catch(error => {
    console.error(error);
    process.exit(1);
  });
};
