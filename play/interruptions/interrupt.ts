/**
 * Goes through a layer as the tour does. Whenever a tap changes the player's record, it plays the tap again, once with
 * the reply lost and once with the request lost, and compares what the player then has and sees.
 */
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EBagType } from '@/core/constants/bagTypes';
import type { Route } from '@/core/events/reply';
import { Node } from '@/engine/node';
import { exampleOf } from '@/examples';
import { gnet } from '@/net/gnet';
import { finishBattle } from '../battles';
import { changeCount, changesSince, isUndisturbed, loseNextReply, loseNextRequest, silenceLineAt } from '../line';
import { takeProblems } from '../log';
import { fixLuck, reseed } from '../luck';
import { alert, takeTips } from '../screens';
import { cutConnection, realm, relogin, skip } from '../session';
import { clock, until, wait } from '../time';
import { tapAt } from '../view';
import { AdditionalProto } from '@/growth/additional/additionalTypes';
import { SJRankingProto } from '@/ranks/rankTypes';
import { noteOn } from '../tour/notes';
import { isAllowed, isButton, keyed, reach } from '../tour/visit';
import { differencesOf, litDots, type Outcome, outcome } from './outcome';
import { SeededVisit } from './seededVisit';

const LOSSES = process.env.INTERRUPT_BY_SILENCE
  ? { 'line silent': silenceLineAt }
  : { 'reply lost': loseNextReply, 'request lost': loseNextRequest };
/** Seconds after which rewards have been shown and banners are gone, and those after which long animations are over, too. */
const SETTLE_TIMES = [4, 20];
/** A new piece of gear has a dot until the player logs out. */
const LIT_UNTIL_LOGOUT: readonly string[] = [EBagType.EQUIPMENT, EBagType.JADE, EBagType.WEAPON].map(
  (type) => `lyBag_${type}`,
);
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

class InterruptedVisit extends SeededVisit {
  readonly tried = new Set<string>();
  readonly found: string[] = [];
  private readonly undisturbed = new Map<string, Outcome>();

  protected override async tapButtons(): Promise<void> {
    await this.passMidnight();
    for (const key of this.chooseButtons()) {
      const before = changeCount();
      if (!(await this.tap(key))) continue;
      const routes = changesSince(before).filter((route) => !this.tried.has(route) && !UNASKED.includes(route));
      for (const route of new Set(routes)) this.tried.add(route);
      if (routes.length) await this.interrupt(key, [...new Set(routes)]);
      if (routes.includes(FightProto.DATA)) await this.outlast(key);
      if (changeCount() > before || !gnet.ready()) await this.begin();
      else await this.show();
    }
  }

  /** Leaves the page open over midnight with the line down, and compares it with the same page after a new login. */
  private async passMidnight(): Promise<void> {
    // Notices of what the new day brings open over either.
    const seen = async () => {
      await wait(SETTLE_TIMES[0]);
      return { ...outcome(this.root ?? new Node('closed')), record: [] };
    };
    // Other pages have put out dots.
    if (this.page.length) await this.enter();
    // The other players neither grow overnight nor do more on the way to the evening.
    realm().characters.ageStandIns = () => {};
    const midnight = new Date(clock.now()).setHours(24, 0, 0, 0);
    const skipTo = (ts: number) => skip({ seconds: (ts - clock.now()) / 1000 });
    await skipTo(midnight - 10_000);
    await this.show();
    takeTips();
    await cutConnection(() => skipTo(midnight + 5000));
    const left = await seen();
    await relogin();
    const { dots } = await seen();
    await this.show();
    takeTips();
    const fresh = await seen();
    // Opening the page puts out some dots, and others are lit once in each session.
    const lit = left.dots.filter((name) => dots.includes(name) && !fresh.dots.includes(name));
    this.noteFinding('over midnight', differencesOf({ ...fresh, dots: [...fresh.dots, ...lit] }, left));
    await this.begin();
  }

  private async interrupt(key: string, routes: string[]): Promise<void> {
    for (const route of routes)
      for (const [loss, lose] of Object.entries(LOSSES)) {
        let differences: string[] = [];
        // What differs only for a while is an animation that began later.
        for (const seconds of SETTLE_TIMES) {
          const expected = await this.play(key, seconds);
          const found = await this.play(key, seconds, () => lose(route as Route));
          differences = isUndisturbed(route as Route) ? [] : differencesOf(expected, found);
          if (!differences.length) break;
        }
        this.noteFinding(`${key}: ${route}, ${loss}`, differences);
      }
    const { dots } = outcome();
    await relogin();
    await wait(1);
    // Some dots are lit once in each session, so only those that a new login puts out are wrong.
    const lit = [...litDots(), ...LIT_UNTIL_LOGOUT];
    const stale = dots.filter((name) => !lit.includes(name));
    this.noteFinding(`${key}: ${routes.join()}`, stale.length ? [`a new login puts out ${stale.join()}`] : []);
  }

  /** Lets a battle run over midnight, and over the end of every run and event. Its result must stay the same. */
  private async outlast(key: string): Promise<void> {
    const resultAfter = async (days: number) => {
      await this.begin();
      await this.tap(key);
      if (days) await skip({ days });
      const { texts } = await finishBattle();
      return { ...outcome(new Node('nothing')), record: [], dots: [], texts };
    };
    const expected = await resultAfter(0);
    for (const days of [1, 15])
      this.noteFinding(`${key}: a battle over ${days} days`, differencesOf(expected, await resultAfter(days)));
  }

  /** Taps a button in a fresh game, and returns what the player has and sees some seconds later. */
  private async play(key: string, seconds: number, disturb?: () => void): Promise<Outcome> {
    const id = `${this.page}${key}${seconds}`;
    const known = disturb ? undefined : this.undisturbed.get(id);
    if (known) return known;
    await this.begin();
    disturb?.();
    await this.tap(key);
    const isAnswered = () => gnet.ready() && !gnet.unanswered.length;
    // The heartbeat would end a silent connection, but it runs in real time.
    await until(isAnswered, 30).catch(() => gnet.socket?.io.engine.close());
    await until(isAnswered, 30).catch(() => {});
    // A replay ends without a result.
    if (fightMgr.fighting) await finishBattle().catch(() => {});
    await wait(seconds);
    const found = outcome();
    if (!disturb) this.undisturbed.set(id, found);
    return found;
  }

  override async enter(): Promise<void> {
    await super.enter();
    // The realm draws the same numbers for a request, however late it comes.
    const own = realm();
    const { transact } = own;
    own.transact = (change) => {
      reseed(this.name);
      return transact.call(own, change) as ReturnType<typeof change>;
    };
  }

  private async begin(): Promise<void> {
    await this.enter();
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
    await tapAt(point);
    if (changeCount() === before && alert.text !== undefined && gnet.ready()) await alert.confirm();
    return true;
  }

  private noteFinding(doing: string, differences: string[]): void {
    const finding = [`  ${[...this.page, doing].join(', ')}`, ...differences].join('\n    ');
    if (differences.length && !isAllowed(this.note, finding)) this.found.push(finding);
  }
}
