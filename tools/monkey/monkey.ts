/**
 * Runs in the page. The monkey plays in outings: it taps the controls that it has tried least, then returns to the main
 * screen.
 */
import { eventDispatcher } from '@/core/events/eventDispatcher';
import type { AnyReply } from '@/core/events/reply';
import { game } from '@/engine/game';
import { exampleOf } from '@/examples';
import { userMgr } from '@/player/userMgr';
import type { LayerName } from '@/ui/frame/base/layers';
import { gui } from '@/ui/frame/gui';
import { act, tap, type } from './actions';
import { between, random, seedDice } from './dice';
import { type Setup, type Stretch, tell } from './messages';
import { frames, isOffline, render, settle } from './pace';
import { choose, isHome, isMasked, onTop, survey } from './survey';

/**
 * The time limits, in game seconds, for the loading mask, a screen without controls and the return to the main screen. A
 * request that is lost twice on a bad line takes more than half a minute.
 */
const MASK_LIMIT = 60;
const LOCK_LIMIT = 180;
const WAY_HOME_TIME = 300;
const WAY_HOME_TRIES = 300;
/** The time limit for reconnecting, in real milliseconds. A line that dies during the login is noticed after 20 s. */
const RECONNECT_LIMIT = 40_000;
const DRAW_INTERVAL = 2000;
/** Actions in an outing. It is short while many layers wait, and ends early when nothing new turns up. */
const OUTING = 120;
const SHORT_OUTING = 40;
const BORED = 25;
const WAY_OUT = /(close|back|cancel|cancle|exit|quit|leave|skip|return|mask|btn-1|btnStart)[^/]*$/i;

export class Monkey {
  readonly render = render;

  private readonly jumps: string[];
  /** How often each control has been tapped, by key. */
  private readonly tries = new Map<string, number>();
  private readonly seen = { layer: new Set<string>(), jump: new Set<string>() };
  /** When each lasting state began. */
  private readonly since = new Map<string, number>();
  /** The layer that this outing began with, when no tap led there. */
  private jumped: LayerName | undefined;
  private actions = 0;
  private sinceNews = 0;
  private wayHome: { tries: number; time: number } | undefined;
  private drawn = 0;

  constructor({ seed, jumps }: Setup) {
    seedDice(seed);
    this.jumps = jumps;
    eventDispatcher.addProtoListener('any', {
      events: [],
      // A refusal is not an error, but it often reveals a button that should have been hidden.
      onAnyEvents(route: string, reply: unknown) {
        const { rc } = reply as AnyReply;
        if (rc) tell('note', `${route} was refused with ${rc}`);
      },
    });
  }

  /** Tries for a second to get into the game: by the start button, or else by whatever there is. */
  async enter(): Promise<boolean> {
    for (const end = performance.now() + 1000; performance.now() < end && game.scene?.name !== 'scmain'; frames(5)) {
      const target = choose(this.look().filter(({ key }) => !/^scupdate .*\/(?!btnStart$)/.test(key)));
      if (target) tap(target);
      type();
      await settle();
    }
    tell('alive');
    return game.scene?.name === 'scmain';
  }

  async play(milliseconds: number): Promise<Stretch> {
    const [end, began] = [performance.now() + milliseconds, game.time];
    let stuck: string | undefined;
    while (!stuck && performance.now() < end) stuck = await this.turn();
    return { stuck, jumped: this.jumped ?? '', jumps: this.jumps, time: game.time - began };
  }

  /** Surveys the screen. Each new layer is drawn once, since drawing can fail as well. */
  private look() {
    const { layers, controls } = survey();
    const kind = this.jumped ? 'jump' : 'layer';
    const news = layers.filter((layer) => !this.seen[kind].has(layer));
    for (const layer of news) {
      this.seen[kind].add(layer);
      tell(kind, layer);
    }
    if (news.length || performance.now() - this.drawn > DRAW_INTERVAL) {
      render();
      this.drawn = performance.now();
    }
    // While layers wait to be opened with their examples, the rich character stays on its server.
    if (!this.jumps.length) return controls;
    return controls.filter(({ key }) => !key.startsWith('lySelectServer ') || WAY_OUT.test(key));
  }

  /** One action. Returns what the monkey is stuck in, if it is. */
  private async turn(): Promise<string | undefined> {
    const target = choose(this.look(), (key) => this.weightOf(key));
    const stuck = this.stuckIn(!!target);
    if (stuck) return stuck;
    if (!target) frames(10);
    else if (this.wayHome && isHome()) this.beginOuting();
    else {
      this.count(target.key);
      if (this.wayHome && random() < 0.9) tap(target);
      else await act(target);
      type();
      if (random() < 0.85) await settle();
      frames(random() < 0.02 ? 180 : this.wayHome && this.wayHome.tries > 20 ? 60 : between(1, 20));
      return undefined;
    }
    await settle();
    return undefined;
  }

  private weightOf(key: string): number {
    if (this.wayHome) return WAY_OUT.test(key) ? 20 : 1;
    return 1 / (1 + (this.tries.get(key) ?? 0)) ** 1.5;
  }

  private stuckIn(hasTarget: boolean): string | undefined {
    const { wayHome } = this;
    if (this.lasting('offline', isOffline() && !gui.getAlertCount(), performance.now()) > RECONNECT_LIMIT)
      return 'the connection does not come back, and nothing says so';
    if (this.lasting('mask', isMasked(), game.time) > MASK_LIMIT) return 'the loading mask stays';
    if (this.lasting('lock', !hasTarget, game.time) > LOCK_LIMIT) return `nothing can be touched; on top is ${onTop()}`;
    if (wayHome && wayHome.tries > WAY_HOME_TRIES && game.time - wayHome.time > WAY_HOME_TIME)
      return `no way back to the main screen from ${onTop()}`;
    return undefined;
  }

  /** For how long a state has held without a break. */
  private lasting(state: string, holds: boolean, now: number): number {
    if (!holds || !this.since.has(state)) this.since.set(state, now);
    return now - this.since.get(state)!;
  }

  private count(key: string): void {
    const tries = this.tries.get(key) ?? 0;
    this.tries.set(key, tries + 1);
    this.sinceNews = tries ? this.sinceNews + 1 : 0;
    // A new control counts as progress, so a long guide or battle isn't reported as a dead end.
    if (this.wayHome ? !tries : this.hasHadEnough()) this.wayHome = { tries: 0, time: game.time };
    else if (this.wayHome) this.wayHome.tries++;
  }

  private hasHadEnough(): boolean {
    const isLong = ++this.actions > (this.jumps.length > 30 ? SHORT_OUTING : OUTING);
    return isLong || this.sinceNews > BORED || (!!this.jumped && isHome() && !gui.checkLayer(this.jumped));
  }

  private beginOuting(): void {
    if (this.jumped) gui.closeLayer(this.jumped);
    this.wayHome = this.jumped = undefined;
    this.actions = this.sinceNews = 0;
    // Examples need the rich character. Another server or account, which the monkey may have chosen, has a beginner.
    const isFirstCharacter = (sessionStorage.firstUid ??= userMgr.uid) === userMgr.uid;
    if (isFirstCharacter && random() < 0.6) this.jump();
  }

  /** Opens one of the layers that no tap has led to. */
  private jump(): void {
    const [layer] = this.jumps.splice(Math.floor(random() * this.jumps.length), 1);
    if (!layer) return;
    if (this.seen.layer.has(layer)) return this.jump();
    let example: unknown;
    try {
      example = exampleOf(layer);
    } catch {
      // Random play may have used up what the example shows. The tour checks every example on an untouched account.
      return tell('note', `the example of ${layer} no longer fits the account`);
    }
    this.jumped = layer as LayerName;
    tell('act', `open ${layer} with its example`);
    (gui.openLayer as (name: string, parameters: unknown) => void)(layer, example);
  }
}
