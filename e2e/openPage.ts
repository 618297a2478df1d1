import { chromium, type Page } from 'playwright-core';
import { inject, onTestFinished } from 'vitest';

/** Small, since frames are drawn without a graphics card here, which keeps several cores busy. */
export const PAGE_SIZE = { width: 117, height: 253 };
/** Milliseconds added to those between two frames. The game takes the steps between them without drawing. */
const PAUSE = 50;

/** A page of its own in the shared browser; it closes with the test. Paths lead to the client's server. */
export async function openPage(): Promise<Page> {
  const browser = await chromium.connect(inject('browser'));
  onTestFinished(() => browser.close());
  const page = await browser.newPage({ viewport: PAGE_SIZE, locale: 'zh-CN', baseURL: inject('url') });
  page.setDefaultNavigationTimeout(150_000);
  await page.addInitScript((pause) => {
    const { requestAnimationFrame } = window;
    window.requestAnimationFrame = (draw) => window.setTimeout(() => requestAnimationFrame(draw), pause);
    window.cancelAnimationFrame = (id) => clearTimeout(id);
  }, PAUSE);
  return page;
}
