import { chromium, type Page } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';

/** A page of its own in the shared browser; it closes with the test. Paths lead to the client's server. */
export async function openPage(size = { width: 390, height: 844 }): Promise<Page> {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  return browser.newPage({ viewport: size, locale: 'zh-CN', baseURL: inject('url') });
}
