/** Measures the cost of playing a battle on screen. */
import type { FightManager } from '@/battle/flow/fightMgr';
import type { Playback } from '@/battle/flow/playback';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { Figure } from '../bench';
import { builtGameUrl, builtObject, enterGame, measureInPage, playerContext } from '../lib/benchPage';
import { openBrowser } from '../lib/browser';

/** Milliseconds that a quick player needs from the main screen to a battle. */
const WAY_TO_BATTLE = 3000;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** The duration in microseconds. */
  dur?: number;
}

export default async function playback(): Promise<Figure[]> {
  return [
    ...(await measureInPage('playback.ts', { prefab: 'scmain', readsHeap: true })),
    {
      name: "the longest block in a player's first battle: production build, empty cache, with drawing",
      value: await firstBattle(),
      limit: 100,
      unit: 'ms',
    },
  ];
}

/** Returns the longest task of the page's main thread from the request to the first round, in milliseconds. */
async function firstBattle(): Promise<number> {
  const url = await builtGameUrl();
  const browser = await openBrowser();
  try {
    const page = await (await playerContext(browser, 'rich-battle')).newPage();
    await enterGame(page, url);
    const fightMgr = await builtObject<FightManager>(page, 'game', 'FightManager');
    await page.waitForTimeout(WAY_TO_BATTLE);
    await browser.startTracing(page, { categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] });
    await fightMgr.evaluate(playToFirstRound, EFightType.BU_ZHOU_SHAN);
    const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
    const { pid, tid } = traceEvents.find(({ name }) => name === 'FireAnimationFrame')!;
    const tasks = traceEvents.filter((event) => event.name === 'RunTask' && event.pid === pid && event.tid === tid);
    return tasks.reduce((longest, { dur = 0 }) => Math.max(longest, dur), 0) / 1000;
  } finally {
    await browser.close();
  }
}

/** Runs in the page. */
async function playToFirstRound(fightMgr: FightManager, type: EFightType): Promise<void> {
  const deadline = performance.now() + 30_000;
  fightMgr.fight(type);
  while (!(fightMgr.controller[type] as unknown as { director: Playback } | undefined)?.director.roundSubIdx) {
    if (performance.now() > deadline) throw new Error('The battle did not begin');
    await new Promise((later) => setTimeout(later, 50));
  }
}
