/** Measures a first visit over a slow mobile connection, on the production build. It takes four minutes. */
import type { Figure } from '../bench';
import { builtGameUrl, enterGame, playerContext } from '../lib/benchPage';
import { openBrowser } from '../lib/browser';
import { openSlowLine } from '../lib/slowLine';

export default async function slowLine(): Promise<Figure[]> {
  const line = await openSlowLine(await builtGameUrl(), { kilobits: 192, latency: 300 });
  const browser = await openBrowser();
  try {
    const page = await (await playerContext(browser, 'rich-slow')).newPage();
    const entered = await enterGame(page, line.url);
    const [checked, logged] = await page.evaluate(() =>
      ['/api/user/update', '/api/user/login'].map((path) => {
        const attempts = performance.getEntriesByType('resource').filter(({ name }) => name.includes(path));
        return (attempts.at(-1) as PerformanceResourceTiming).responseEnd - attempts[0]!.startTime;
      }),
    );
    const figures = [
      { name: 'the version check, with all its attempts', value: checked! / 1000, limit: 3 },
      { name: 'the login of the account, with all its attempts', value: logged! / 1000, limit: 5 },
      { name: 'until the main screen, with an empty cache', value: entered / 1000, limit: 300 },
    ];
    return figures.map((figure) => ({ ...figure, unit: 's', isLineBound: true }));
  } finally {
    await browser.close();
    line.close();
  }
}
