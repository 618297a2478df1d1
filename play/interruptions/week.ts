/**
 * Leaves each page of a layer open for a week. Whenever a day, a phase or a season has ended, it opens the page anew and
 * compares what both showed.
 */
import { standInName, standInSectName } from '#realm/server/standInNames';
import { DAY_MS } from '@/core/time/days';
import type { Node } from '@/engine/node';
import { exampleOf } from '@/examples';
import { EXlsName, gui, gutil_char, rowsOf } from '@/game';
import { levelBadgeOf } from '@/player/levelName';
import { uiLink } from '@/shell/links/uiLink';
import { ETapButton } from '@/ui/controls/buttons/eTapButton';
import { takeProblems } from '../log';
import { fixLuck } from '../luck';
import { alert } from '../screens';
import { cutConnection, realm, skip } from '../session';
import { clock, wait } from '../time';
import { noteOn } from '../tour/notes';
import { ancestry, isLayer, ownText, shownIn } from '../nodes';
import { isAllowed, isTab, keyed } from '../tour/visit';
import type { Report } from './interrupt';
import { differencesOf, type Outcome, withoutTimes } from './outcome';
import { SeededVisit } from './seededVisit';

/** A whole week with both of its ends, and a long sleep after it. */
const [DAYS, SLEEP] = [8, 5.3 * DAY_MS];
const SETTLE_TIME = 2.5;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);
const anyOf = (texts: readonly string[]) => new RegExp(texts.filter(Boolean).join('|'));
/** These need the tables, which are there once the game is. */
const othersNames = () => anyOf([...range(300).map(standInName), ...range(60).map(standInSectName)]);
const saidOfOthers = () =>
  anyOf([
    '^[\\d.,+%KMB/ -]*$',
    ...range(150).map((lv) => levelBadgeOf(lv + 1)),
    ...rowsOf(EXlsName.SERVER_NAME).map(({ serverName }) => serverName),
    `^${gutil_char('PRESENCE_ONLINE')}$`,
    ...gutil_char<string[]>('PRESENCE_AGO').map((text) => `^${text.replace('%s', '\\d+')}$`),
  ]);

/** Some names are written downwards. */
const textOf = (node: Node): string => withoutTimes(ownText(node).replaceAll('\n', ''));

/** The row of a list around a node, or else the node. Cells have the same name. */
const rowAround = (node: Node): Node =>
  ancestry(node.parent).findLast((cell) =>
    cell.parent?.children.some((other) => other !== cell && other.name === cell.name),
  ) ?? node;

export async function passWeekOn(name: string): Promise<Report> {
  fixLuck();
  const visit = new WeekVisit(name, noteOn(name), '', () => exampleOf(name), 'en', new Map());
  await visit.run();
  return { routes: [], findings: visit.found };
}

class WeekVisit extends SeededVisit {
  readonly found: string[] = [];
  private names!: RegExp;
  private said!: RegExp;
  /** Whether the player may open the page on the first day. */
  private isOffered = false;
  /** The differences of the present page. */
  private readonly known = new Set<string>();
  /** A page that has closed itself can't be reached any more. */
  private isOver = false;

  protected override async tapButtons(): Promise<void> {
    // The page before has taken the clock along.
    if (this.page.length) await this.enter();
    this.names ??= othersNames();
    this.said ??= saidOfOthers();
    this.known.clear();
    this.isOffered = uiLink.check(this.name);
    this.isOver = false;
    await this.show();
    await wait(SETTLE_TIME);
    const endTs = clock.now() + DAYS * DAY_MS;
    /** What has ended once. The same phase ends on many days. */
    const passed = new Set<string>();
    for (let ts = this.nextEnd(clock.now()); ts < endTs && !this.isOver; ts = this.nextEnd(ts)) {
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
    if (!this.isOver)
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
    const saysItIsOver = alert.text !== undefined;
    // News that lie over it don't count. What has waited for their end comes within a second.
    gui.closeLayer('all', [this.name]);
    await wait(SETTLE_TIME);
    this.isOver = !this.root;
    if (this.isOver) return;
    const left = this.seen();
    const leftTexts = this.texts();
    const { isOnPage } = this;
    await this.show();
    await wait(SETTLE_TIME);
    // A single row can't be told from the rest of the page, unless the list has had others.
    const isSame = this.texts() === leftTexts;
    const differences = isOnPage && !saysItIsOver && !isSame ? differencesOf(this.seen(), left) : [];
    const when = `after ${how}${new Date(clock.now()).toString().slice(0, 21)}`;
    const finding = [`  ${[...this.page, when].join(', ')}`, ...differences].join('\n    ');
    if (!differences.length || this.known.has(differences.join()) || isAllowed(this.note, finding)) return;
    this.known.add(differences.join());
    this.found.push(finding);
  }

  /** Some tabs don't open before their time. */
  private get isOnPage(): boolean {
    const tab = keyed(this.root!, isTab).get(this.page.at(-1) ?? '');
    return !this.page.length || !!tab?.getComponent(ETapButton)!.selected;
  }

  private texts = (): string => shownIn(this.root).map(textOf).filter(Boolean).join();

  /** Other players go on living, and so does any row that names one. */
  private seen(): Outcome {
    takeProblems();
    const shown = shownIn(this.root);
    const rows = shown.filter((node) => this.names.test(textOf(node))).map(rowAround);
    const isOwn = (node: Node) => !rows.some((row) => row === node || row.isAncestorOf(node));
    const texts = shown.filter(isOwn).map(textOf);
    const layers = shown.filter(isLayer).map(({ name }) => name);
    return {
      record: [],
      layers,
      texts: texts.filter((text) => !this.said.test(text)),
      tips: [],
      dots: [],
      stuck: [],
      problems: [],
    };
  }
}

/** A second later, so that the clients' own timers have run, too. */
const skipTo = (ts: number) => skip({ seconds: (ts - clock.now()) / 1000 + 1 });
