import { fightSpeed } from '../services/fightSpeed';
import { AnimSocket, type IAnimListener, SocketType } from '../views/animSocket';
import { fightAnim } from '../views/fightAnim';
import { type Hit, type TrackData, TrackTriggerType } from './trackData';

/** A track's interface to the action that owns it. */
export interface TrackOwner {
  readonly uid: number;
  /** A track with this performance id is ending. */
  onNext(track: Track): void;
  /** Ends the step if all of its tracks have finished. */
  check(): void;
  hit(hit: Hit): void;
  lastHit(): void;
  attackOver(): void;
}

/** The smallest unit of the playback: one effect, movement, change or cue. It plays once, when its trigger fires. */
export abstract class Track implements IAnimListener {
  finish = false;
  /** The effect views that it owns. */
  anims: number[] = [];
  protected hasPlayed = false;
  /** Seconds of battle time since its step started, and then since it played. */
  protected time = 0;
  private _duration = Infinity;
  private _triggerSocket: AnimSocket | undefined;

  constructor(
    readonly data: TrackData,
    protected readonly action: TrackOwner,
  ) {}

  /** True while the track still has hits to deal. */
  get owesHits(): boolean {
    return false;
  }

  /** Called when its step starts. The triggers that are not handled here are fired by the action. */
  enable(): void {
    const { trigger, base } = this.data;
    if (trigger.type === TrackTriggerType.BEGIN) return this.play();
    if (trigger.type !== TrackTriggerType.SPINE && trigger.type !== TrackTriggerType.ANIM) return;
    if (!fightAnim.anim(base.animId)) return this.play();
    const type = trigger.type === TrackTriggerType.SPINE ? SocketType.EVENT : SocketType.ANIM;
    this._triggerSocket = new AnimSocket({ event: () => (this.play(), true) }, type, [trigger.event ?? '']);
    fightAnim.soc(base.animId, [this._triggerSocket]);
  }

  /** `previous` is the ended track whose views this one may take over. */
  play(previous?: Track): void {
    if (this.hasPlayed || this.finish) return;
    this.hasPlayed = true;
    this.time = 0;
    this.start(previous);
  }

  onHit(_hit: Hit): void {}

  update(dt: number): void {
    if (this.finish) return;
    const { type, ts = 0 } = this.data.trigger;
    this.time += dt / fightSpeed.value;
    if (!this.hasPlayed) {
      if (type === TrackTriggerType.DELAY && this.time >= ts / 1000) this.play();
    } else if (this.time >= this._duration) this.over();
    else this.step(dt);
  }

  event(_type: SocketType, _name: string, _viewId: number): boolean {
    this.over();
    return true;
  }

  over(): void {
    if (this.finish) return;
    this.action.onNext(this);
    this.destroy();
    this.action.check();
  }

  /** Ends the track without telling its action. */
  destroy(): void {
    this.finish = true;
    this._triggerSocket?.destroy();
    for (const id of this.anims.splice(0)) fightAnim.remove(id);
  }

  protected abstract start(previous?: Track): void;

  /** Runs each frame between playing and ending; `dt` is frame time. */
  protected step(_dt: number): void {}

  protected overAfter(seconds: number): void {
    if (seconds > 0) this._duration = this.time + seconds;
    else this.over();
  }

  protected listen(viewId: number, type: SocketType, ...names: string[]): void {
    fightAnim.soc(viewId, [new AnimSocket(this, type, names)]);
  }

  protected get lastanim(): string {
    return this.data.anim.split('|').at(-1)!;
  }
}
