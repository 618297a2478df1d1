/**
 * Goes through a layer as the tour does. Whenever a tap changes the player's record, it plays the tap again, once with
 * the reply lost and once with the request lost, and compares what the player then has and sees.
 */
import type { Route } from '@/core/events/reply';
import { input } from '@/engine/input/input';
import { exampleOf } from '@/examples';
import { gnet } from '@/net/gnet';
import { changeCount, changesSince, isUndisturbed, loseNextReply, loseNextRequest } from '../line';
import { takeProblems } from '../log';
import { fixLuck, reseed } from '../luck';
import { alert, takeTips } from '../screens';
import { realm, relogin } from '../session';
import { step, until, wait } from '../time';
import { AdditionalProto } from '@/growth/additional/additionalTypes';
import { SJRankingProto } from '@/ranks/rankTypes';
import { noteOn } from '../tour/notes';
import { isButton, keyed, reach, Visit } from '../tour/visit';
import { litDots, missingIn, type Outcome, outcome } from './outcome';

const LOSSES = { 'reply lost': loseNextReply, 'request lost': loseNextRequest };
/** Seconds after which rewards have been shown and banners are gone. */
const SETTLE_TIME = 4;
const MOST_NAMED = 4;
/** Requests that the client makes by itself, so that any tap may seem to send them. */
const UNASKED: readonly string[] = [AdditionalProto.CALC_XIULIAN, SJRankingProto.GET_RANKING];

export interface Report {
  /** The routes that were interrupted on this layer. */
  routes: string[];
  findings: string[];
}

export async function interruptOn(name: string): Promise<Report> {
  fixLuck();
  const visit = new InterruptedVisit(name, noteOn(name), '', () => exampleOf(name), 'en', new Map());
  await visit.run();
  return { routes: [...visit.tried], findings: visit.found };
}

class InterruptedVisit extends Visit {
  readonly tried = new Set<string>();
  readonly found: string[] = [];

  /** The tour looks at texts and layout. */
  protected override look(): void {}

  protected override async tapButtons(): Promise<void> {
    for (const key of this.chooseButtons()) {
      const before = changeCount();
      if (!(await this.tap(key))) continue;
      const routes = changesSince(before).filter((route) => !this.tried.has(route) && !UNASKED.includes(route));
      for (const route of new Set(routes)) this.tried.add(route);
      if (routes.length) await this.interrupt(key, [...new Set(routes)]);
      if (changeCount() > before || !gnet.ready()) await this.begin();
      else await this.show();
    }
  }

  private async interrupt(key: string, routes: string[]): Promise<void> {
    await this.begin();
    await this.tap(key);
    const expected = await this.settle();
    for (const route of routes)
      for (const [loss, lose] of Object.entries(LOSSES)) {
        await this.begin();
        lose(route as Route);
        await this.tap(key);
        const found = await this.settle();
        if (!isUndisturbed(route as Route)) this.compare(`${key}: ${route}, ${loss}`, expected, found);
      }
    const { dots } = outcome();
    await relogin();
    await wait(1);
    // Some dots are lit once in each session, so only those that a new login puts out are wrong.
    const lit = litDots();
    const stale = dots.filter((name) => !lit.includes(name));
    this.compare(`${key}: ${routes.join()}, dots that a new login puts out`, { dots: stale }, { dots: [] });
  }

  private async begin(): Promise<void> {
    reseed(this.name);
    await this.enter();
    // The realm draws the same numbers for a request, however late it comes.
    const own = realm();
    const { transact } = own;
    own.transact = (change) => {
      reseed(this.name);
      return transact.call(own, change) as ReturnType<typeof change>;
    };
    await this.show();
    takeTips();
    takeProblems();
  }

  /** Taps a button, and confirms if it asks. Returns false if the button can't be reached. */
  private async tap(key: string): Promise<boolean> {
    const button = this.root && keyed(this.root, isButton).get(key);
    const point = button && reach(button);
    if (!point) return false;
    const before = changeCount();
    input.press(point);
    step();
    input.release();
    await wait();
    if (changeCount() === before && alert.text !== undefined && gnet.ready()) await alert.confirm();
    return true;
  }

  private async settle(): Promise<Outcome> {
    await until(() => gnet.ready(), 15).catch(() => {});
    await wait(SETTLE_TIME);
    return outcome();
  }

  private compare(doing: string, expected: Partial<Outcome>, found: Partial<Outcome>): void {
    const differences = Object.keys(expected).flatMap((name) => {
      const [first, second] = [expected[name as keyof Outcome]!, found[name as keyof Outcome]!];
      const list = (sign: string, entries: string[]) =>
        entries.length
          ? [`${sign}${entries.slice(0, MOST_NAMED).join(' | ')}${entries.length > MOST_NAMED ? ' …' : ''}`]
          : [];
      const both = [...list('-', missingIn(first, second)), ...list('+', missingIn(second, first))];
      return both.length ? [`${name}: ${both.join(' ')}`] : [];
    });
    if (differences.length) this.found.push([`  ${[...this.page, doing].join(', ')}`, ...differences].join('\n    '));
  }
}
