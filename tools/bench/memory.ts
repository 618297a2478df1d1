/** How much memory the game takes on a phone. Phones close a page that takes too much. */
import type { CDPSession, Page } from 'playwright-core';
import type { gui } from '@/ui/frame/gui';
import type { Figure } from '../bench';
import { builtGameUrl, builtObject, enterGame, playerContext } from '../lib/benchPage';
import { openBrowser } from '../lib/browser';

const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 3, isMobile: true, hasTouch: true };
const MEGABYTE = 1_048_576;
/** Milliseconds after which the main screen has loaded what it fetches ahead. */
const SETTLING_TIME = 10_000;
/** How long a player looks at each screen. */
const LOOK = 500;

/** Fifty screens of all systems. None needs parameters. */
const SCREENS = `
  lyBag lySMMain lyShangHuiMain lyRWMain lyDFRecruit lyMakeMain lyLPMain lyLPTianFu lyBiography lyDZXLMain
  lyFLMain lyDailyDeal lyBattlePassMain lyActivityFundMain lyBattlePassBuZhouShan lyBattlePassCampTower
  lyActivityBeginners lyActivityUpStar lyActivityWishCard lyDFGuanShenTai lyLLMain lyLLClimbingTower lyLLArenaMain
  lyLLArenaNormalMain lyLLZiYuanFuBen lyBZSMain lyDYZSMain lyQXMain lyShenYuanMain lyShenYuanRank lyYFYKMain
  lyDTMainFD lyXinMoChallenge lySLMJMain lyShenKaChallenge lyShenKaRanking lyYuShuMain lySTRongLian lyQZGMain
  lyGuildFight lyZMMain lyZMMagic lyZMBuild lyZMAssist lyZMDC lyZMSearch lyZMWarMain lyWMZBMain lyWMZBShop lyJMHongBao
`
  .trim()
  .split(/\s+/);

export default async function memory(): Promise<Figure[]> {
  const url = await builtGameUrl();
  const browser = await openBrowser();
  try {
    const context = await playerContext(browser, 'rich-memory', PHONE);
    await context.addInitScript({ path: `${import.meta.dirname}/pages/memoryMeter.js` });
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    await enterGame(page, url);
    await page.waitForTimeout(SETTLING_TIME);
    const atStart = await measure(page, session);

    const screens = await builtObject<typeof gui>(page, 'base', 'GUI');
    for (const name of SCREENS) {
      await screens.evaluate((ui, layer) => {
        ui.closeLayer('all');
        ui.openLayer<string>(layer);
      }, name);
      await page.waitForFunction(([ui, layer]) => ui.getLayer<string>(layer), [screens, name] as const);
      await page.waitForTimeout(LOOK);
    }
    await screens.evaluate((ui) => ui.closeLayer('all'));
    await page.waitForTimeout(LOOK);
    return [
      figure('after the start', atStart, 210),
      figure(`after ${SCREENS.length} screens`, await measure(page, session), 250),
    ];
  } finally {
    await browser.close();
  }
}

interface Shares {
  heap: number;
  textures: number;
  pictures: number;
  sound: number;
}

/**
 * The heap is that of the script after a collection, with the browser's own objects and the array buffers. The page
 * counts the rest (`pages/memoryMeter.js`): textures and frame buffers by their size on the graphics card, pictures that
 * are decoded or drawn on a canvas, and decoded sounds.
 */
async function measure(page: Page, session: CDPSession): Promise<Shares> {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize, embedderHeapUsedSize, backingStorageSize } = await session.send('Runtime.getHeapUsage');
  const shares = await page.evaluate<Omit<Shares, 'heap'>>('memoryMeter()');
  return { heap: usedSize + embedderHeapUsedSize + backingStorageSize, ...shares };
}

function figure(when: string, shares: Shares, limit: number): Figure {
  const megabytes = Object.entries(shares).map(([share, bytes]): [string, number] => [share, bytes / MEGABYTE]);
  const listed = megabytes.map(([share, size]) => `${share} ${size.toFixed(0)}`).join(', ');
  return { name: `${when} (${listed})`, value: megabytes.reduce((sum, [, size]) => sum + size, 0), limit, unit: 'MB' };
}
