import { chromium, type Page } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';

/** Small, since frames are drawn without a graphics card here. */
export const PAGE_SIZE = { width: 234, height: 506 };

/** A page of its own in the shared browser; it closes with the test. Paths lead to the client's server. */
export async function openPage(): Promise<Page> {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  const page = await browser.newPage({ viewport: PAGE_SIZE, locale: 'zh-CN', baseURL: inject('url') });
  page.setDefaultNavigationTimeout(150_000);
  return page;
}
