/**
 * Leaves many pages open for a week, one over the other. Whenever a day, a phase or a season has ended, it opens each page
 * anew and compares what both showed.
 */
import { DAY_MS } from '@/core/time/days';
import { gui } from '@/game';
import type { LayerName } from '@/ui/frame/base/layers';
import { takeProblems } from '../log';
import { fixLuck } from '../luck';
import { alert } from '../screens';
import { closeAll, cutConnection, realm, skip } from '../session';
import { clock, wait } from '../time';
import { LeftPage } from './leftPage';

/** A whole week with both of its ends, and a long sleep after it. */
const [DAYS, SLEEP] = [8, 5.3 * DAY_MS];
/** The realm's week takes longer than a page, so that many pages share one. */
const MOST_PAGES = 50;

/** Returns the findings on each of the layers. */
export async function passWeekOn(names: string[]): Promise<string[][]> {
  fixLuck();
  const found: string[][] = names.map(() => []);
  // The alert's own sample counts as an alert that never closes.
  let pages = names.flatMap((name, index) =>
    name === 'lyAlert' ? [] : new LeftPage(name as LayerName, found[index]!),
  );
  while (pages.length) {
    // A layer can be open only once, so its tabs take turns.
    const fitting = pages.filter((page) => page.beginning === pages[0]!.beginning);
    const group = [...new Map(fitting.map((page) => [page.name, page])).values()].slice(0, MOST_PAGES);
    pages = pages.filter((page) => !group.includes(page));
    await group[0]!.enter();
    // A layer with many tabs takes the longest, so they come first.
    for (const page of group) pages.unshift(...(await page.begin()));
    await passWeek((when) => compare(group, when));
  }
  return found;
}

async function passWeek(onEnd: (when: string) => Promise<void>): Promise<void> {
  const now = () => new Date(clock.now()).toString().slice(0, 21);
  const endTs = clock.now() + DAYS * DAY_MS;
  /** What has ended once. The same phase ends on many days. */
  const passed = new Set<string>();
  for (let ts = nextEnd(); ts < endTs; ts = nextEnd()) {
    const ends = Object.entries(realm().view('calendar')).filter(([, { dueTs }]) => dueTs === ts);
    const kinds = ends.map(([event, { running }]) => `${event} ${running?.phase.replaceAll(/\d/g, '')}`);
    const isMidnight = new Date(ts).getHours() + new Date(ts).getMinutes() === 0;
    if (isMidnight || kinds.some((kind) => !passed.has(kind))) {
      await skipTo(ts);
      await onEnd(`after ${now()}`);
    } else {
      // The calendar has to go on, so that it names the next phase.
      clock.set(ts);
      realm().tick();
    }
    for (const kind of kinds) passed.add(kind);
  }
  await cutConnection(() => skipTo(clock.now() + SLEEP));
  await onEnd(`after a long sleep until ${now()}`);
}

function nextEnd(): number {
  const now = clock.now();
  const dueTimes = Object.values(realm().view('calendar')).map(({ dueTs }) => dueTs);
  return Math.min(new Date(now).setHours(24, 0, 0, 0), ...dueTimes.filter((dueTs) => dueTs > now));
}

/** A second later, so that the clients' own timers have run, too. */
const skipTo = (ts: number) => skip({ seconds: (ts - clock.now()) / 1000 + 1 });

/** Pages look at the clock once a second, so few frames are enough. */
const settle = () => wait(1.2, 0.05);

/** An alert that tells that a screen is over closes it. The next one waits for a while. */
async function readAlerts(pages: string[]): Promise<void> {
  while (alert.text !== undefined) {
    // News may have opened over it.
    gui.closeLayer('all', pages);
    await alert.cancel();
    await settle();
  }
}

async function compare(group: LeftPage[], when: string): Promise<void> {
  const names = group.map(({ name }) => name);
  const uncover = async (page: LeftPage) => {
    // News may have opened over it, or another page of the group.
    gui.closeLayer('all', names);
    gui.topLayer(page.name);
    await settle();
  };
  await readAlerts(names);
  for (const page of group.toReversed()) {
    await uncover(page);
    await readAlerts(names);
    page.leave();
  }
  closeAll();
  for (const page of group) {
    await page.open();
    await uncover(page);
    page.compare(when);
    // The next page would lie over it.
    await readAlerts(names);
  }
  // The example of a page may need what has ended meanwhile.
  takeProblems();
}
