/**
 * Leaves each page of a layer open for a week. Whenever a day, a phase or a season has ended, it opens the page anew and
 * compares what both showed.
 */
import { standInName, standInSectName } from '#realm/server/standInNames';
import { DAY_MS } from '@/core/time/days';
import { Node } from '@/engine/node';
import { exampleOf } from '@/examples';
import { gui } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { uiLink } from '@/shell/links/uiLink';
import { takeProblems } from '../log';
import { fixLuck } from '../luck';
import { alert } from '../screens';
import { cutConnection, realm, skip } from '../session';
import { clock, wait } from '../time';
import { noteOn } from '../tour/notes';
import { isAllowed } from '../tour/visit';
import type { Report } from './interrupt';
import { differencesOf, type Outcome, outcome } from './outcome';
import { SeededVisit } from './seededVisit';

/** A whole week with both of its ends, and a long sleep after it. */
const [DAYS, SLEEP] = [8, 5.3 * DAY_MS];
const SETTLE_TIME = 2.5;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);
/** Everybody else and what is said of them. The tables are there once the game is. */
const othersPattern = () =>
  new RegExp(
    [...range(300).map(standInName), ...range(60).map(standInSectName), ...range(150).map((lv) => levelNameOf(lv + 1))]
      .filter(Boolean)
      .join('|'),
  );

export async function passWeekOn(name: string): Promise<Report> {
  fixLuck();
  const visit = new WeekVisit(name, noteOn(name), '', () => exampleOf(name), 'en', new Map());
  await visit.run();
  return { routes: [], findings: visit.found };
}

class WeekVisit extends SeededVisit {
  readonly found: string[] = [];
  private readonly others = othersPattern();
  /** Whether the player may open the page on the first day. */
  private isOffered = false;
  /** The differences of the present page. */
  private readonly known = new Set<string>();

  protected override async tapButtons(): Promise<void> {
    // The page before has taken the clock along.
    if (this.page.length) await this.enter();
    this.known.clear();
    this.isOffered = uiLink.check(this.name);
    await this.show();
    await wait(SETTLE_TIME);
    const endTs = clock.now() + DAYS * DAY_MS;
    /** What has ended once. The same phase ends on many days. */
    const passed = new Set<string>();
    for (let ts = this.nextEnd(clock.now()); ts < endTs; ts = this.nextEnd(ts)) {
      const ends = Object.entries(realm().view('calendar')).filter(([, { dueTs }]) => dueTs === ts);
      const kinds = ends.map(([event, { running }]) => `${event} ${running?.phase.replaceAll(/\d/g, '')}`);
      const isMidnight = new Date(ts).getHours() + new Date(ts).getMinutes() === 0;
      if (isMidnight || kinds.some((kind) => !passed.has(kind))) await this.compareAfter(() => skipTo(ts));
      else {
        // The calendar has to go on, so that it names the next phase.
        clock.set(ts);
        realm().tick();
      }
      for (const kind of kinds) passed.add(kind);
    }
    await this.compareAfter(() => cutConnection(() => skipTo(clock.now() + SLEEP)), 'a long sleep until ');
    await this.enter();
  }

  private nextEnd(ts: number): number {
    const dueTimes = Object.values(realm().view('calendar')).map(({ dueTs }) => dueTs);
    return Math.min(new Date(ts).setHours(24, 0, 0, 0), ...dueTimes.filter((dueTs) => dueTs > ts));
  }

  private async compareAfter(pass: () => Promise<void>, how = ''): Promise<void> {
    await pass();
    await wait(SETTLE_TIME);
    // While an event rests, nobody can open its page anew.
    if (this.isOffered && !uiLink.check(this.name)) return;
    // A page may close itself when it is over, or say so. News that lie over it don't count.
    const isLeft = !this.name.startsWith('ly') || (!!gui.getLayer(this.name) && alert.text === undefined);
    gui.closeLayer('all', [this.name]);
    await wait();
    const left = this.seen();
    await this.show();
    await wait(SETTLE_TIME);
    const differences = isLeft ? differencesOf(this.seen(), left) : [];
    const when = `after ${how}${new Date(clock.now()).toString().slice(0, 21)}`;
    const finding = [`  ${[...this.page, when].join(', ')}`, ...differences].join('\n    ');
    if (!differences.length || this.known.has(differences.join()) || isAllowed(this.note, finding)) return;
    this.known.add(differences.join());
    this.found.push(finding);
  }

  /** Other players go on living, so that their names and numbers differ in any list. */
  private seen(): Outcome {
    takeProblems();
    const { texts, layers } = outcome(this.root ?? new Node('closed'));
    const own = texts.filter((text) => !/^[\d.,+%KMB/ -]*$/.test(text) && !this.others.test(text));
    return { record: [], layers, texts: own, tips: [], dots: [], stuck: [], problems: [] };
  }
}

/** A second later, so that the clients' own timers have run, too. */
const skipTo = (ts: number) => skip({ seconds: (ts - clock.now()) / 1000 + 1 });
