/*
 * Shows a skill's effect views and deals its hits. `start` takes over or creates the views, works
 * out how many calls of `deal` to expect, attaches the sockets and only then activates the views,
 * so that no report is missed. Hits come from `event` or, when timed, from `step`. `_waiting`
 * counts open sockets and `_hitIdx` counts dealt hits; `endIfDone` ends the track when the first
 * is 0 and the second has reached `_hitMax`.
 */
import { direction, distance } from '@/engine/math';
import type { Point } from '@/engine/math';
import type { HitEntry } from '../actors/changes';
import { fightActor } from '../actors/fightActor';
import { HIT_HEIGHT, LINK_LENGTH, ORIGIN } from '../layout';
import { playFightSound } from '../services/fightSound';
import { facingOf } from '../stageTypes';
import { type ActivationData, AnimType, TrackAction } from '../views/activation';
import { SocketType } from '../views/animSocket';
import { crossReach } from '../views/effectAnim';
import { fightAnim } from '../views/fightAnim';
import { TrackTargetType } from './performRow';
import { Track } from './track';
import { HitTriggerType } from './trackData';

const MISSILE_SPEED = 2000;

/** An effect with its movement, its hits and its sound. It ends when its views have finished and its hits are dealt. */
export class SkillTrack extends Track {
  /** The sockets that have not completed yet. */
  private _waiting = 0;
  private _hitIdx = 0;
  private _hitMax = 0;
  private _isEmitedLast = false;

  override get owesHits(): boolean {
    return !!this.data.hitInfo?.list.length && !this._isEmitedLast;
  }

  override event(type: SocketType, name: string, viewId: number): boolean {
    if (this.finish) return true;
    const { hitEvents = [] } = this.data.hitInfo ?? {};
    const index = type === SocketType.EVENT ? hitEvents.indexOf(name) : 0;
    if (type === SocketType.EVENT || type === SocketType.ACTION_HIT) this.deal(index, this.anims.indexOf(viewId));
    // The socket stays open, and `_waiting` unchanged, until the last event in the list arrives:
    // of "fire1|fire2", only fire2 completes it.
    if (type === SocketType.EVENT && index < hitEvents.length - 1) return false;
    this._waiting--;
    this.endIfDone();
    return true;
  }

  protected override start(previous?: Track): void {
    const { anim, audio, audioChannel, hitInfo } = this.data;
    this.anims = this.takeViews(previous) ?? this.makeViews(previous);
    const perView = hitInfo?.type === HitTriggerType.EFFECT || hitInfo?.type === HitTriggerType.ACTION;
    // Effect events and arrivals are reported by each view, so 2 hits on 3 views need 6 calls of
    // `deal`. Caster events and timed hits count once for all views.
    this._hitMax = (hitInfo?.hitTimes ?? 0) * (perView ? this.anims.length : 1);
    this.placeSockets();
    this.anims.forEach((id, index) =>
      fightAnim.active(id, { type: AnimType.DEFAULT, data: { anim, ...this.movementOf(id, index) } }),
    );
    playFightSound(audio, audioChannel);
    this.endIfDone();
  }

  /** Deals at most one timed hit a frame. */
  protected override step(): void {
    const { type, hitDelay = 0, hitSpan = 0 } = this.data.hitInfo ?? {};
    if (type !== HitTriggerType.SPAN || this._hitIdx >= this._hitMax) return;
    // A delay of 0.2 and a span of 0.1 give hits at 0.2, 0.3 and 0.4 seconds. The small tolerance
    // keeps rounding in the summed time from pushing a hit to the next frame.
    if (hitDelay + this._hitIdx * hitSpan > this.time + 1e-6) return;
    this.deal(this._hitIdx);
    this.endIfDone();
  }

  private get isMissile(): boolean {
    return this.data.track.includes(TrackAction.MOVE) || this.data.track.includes(TrackAction.BEZIER);
  }

  private get isOnTargets(): boolean {
    return this.data.target === TrackTargetType.TARGET;
  }

  /** An effect on the targets needs a target; any other has at least one view. */
  private get places(): Point[] {
    const { pos, target } = this.data;
    return pos.length || this.isOnTargets || target === TrackTargetType.LINK ? pos : [ORIGIN];
  }

  private takeViews(previous: Track | undefined): number[] | undefined {
    if (!previous?.anims.length || previous.data.spine !== this.data.spine) return undefined;
    // `splice` moves the views out of `previous`, which would otherwise remove them when it is
    // destroyed. If there are more places than views, the first view is copied for the rest.
    const views = previous.anims.splice(0, this.places.length);
    return this.places.flatMap((_, index) => views[index] ?? fightAnim.copy(views[0]!) ?? []);
  }

  private makeViews(previous: Track | undefined): number[] {
    const { spine, anim, base, overturn, priority, parent, scale } = this.data;
    if (!spine || !anim) return [];
    return this.places.map((place) => {
      const id = fightAnim.effect({ spine, camp: base.camp, overturn, priority, scale }, this.startOf(place, previous));
      if (parent) fightAnim.child(parent, id);
      if (this.data.target === TrackTargetType.LINK) this.stretch(id, place);
      return id;
    });
  }

  private stretch(viewId: number, place: Point): void {
    const { node } = fightAnim.anim(viewId)!;
    // The position has to be set first, because angle and length are measured from the node. At a
    // distance of twice `LINK_LENGTH` the x scale becomes 2.
    node.position = fightActor.origin(this.data.base);
    const end = { x: place.x, y: place.y + HIT_HEIGHT };
    node.angle = direction(node, end);
    node.scaleX = distance(node, end) / LINK_LENGTH;
  }

  private startOf(place: Point, previous: Track | undefined): Point {
    const { base, track, offset = [0, 0] } = this.data;
    const facing = facingOf(base.camp);
    if (track.includes(TrackAction.CROSS)) return { x: -crossReach() * facing, y: this.places[0]!.y };
    if (!this.isMissile) return place;
    const { x, y } = fightActor.origin(base);
    // Only the x offset follows the facing: for a caster on the RIGHT side, an offset of [30, 80]
    // becomes -30 in x and stays +80 in y.
    const fromCaster = this.isOnTargets ? { x: x + offset[0] * facing, y: y + offset[1] } : { x, y };
    return fightAnim.pos(previous?.anims[0] ?? 0) ?? fromCaster;
  }

  private movementOf(viewId: number, index: number): ActivationData {
    const { track: action } = this.data;
    const place = this.places[index]!;
    if (!this.isMissile) return { action, pos: place };
    if (!this.isOnTargets) return { action, pos: place, speed: MISSILE_SPEED };
    const { node } = fightAnim.anim(viewId)!;
    const pos = { x: place.x, y: place.y + HIT_HEIGHT };
    // A mirrored view points the other way, so its angle is turned by half a circle.
    const angle = direction(node, pos) - (node.scaleX < 0 ? 180 : 0);
    return { action, pos, speed: MISSILE_SPEED, angle };
  }

  private placeSockets(): void {
    const { track, base, hitInfo } = this.data;
    const { type, hitEvents = [] } = hitInfo ?? {};
    for (const id of this.anims) {
      if (track) this.waitFor(id, SocketType.ACTION, track);
      else this.waitFor(id, SocketType.ANIM, this.lastanim);
      if (type === HitTriggerType.ACTION) this.waitFor(id, SocketType.ACTION_HIT, track);
      if (type === HitTriggerType.EFFECT) this.waitFor(id, SocketType.EVENT, ...hitEvents);
    }
    // The caster's animation gives these hits for all views together, so one socket is enough.
    if (type === HitTriggerType.SPINE) this.waitFor(base.animId, SocketType.EVENT, ...hitEvents);
  }

  private waitFor(viewId: number, type: SocketType, ...names: string[]): void {
    this._waiting++;
    this.listen(viewId, type, ...names);
  }

  /** Deals the hit of that index: to the target of one view if the effect is on the targets, and otherwise to all. */
  private deal(index: number, viewIndex = -1): void {
    // For a target with values [10, 20, 30], index 0 passes on [10] without a final value and
    // index 2 passes on [30] with it. A target with fewer values is left out of the later hits.
    const { list, shake, total, effectType } = this.data.hitInfo!;
    // The view's index doubles as the index into `list`, so both must keep the same order. Caster
    // events and timed hits come with -1 and reach all targets.
    const isSingle = this.isOnTargets && viewIndex >= 0;
    const isFirst = !isSingle || viewIndex === 0;
    const hitData = (isSingle ? list.slice(viewIndex, viewIndex + 1) : list)
      .filter(({ value }) => value[index] !== undefined)
      .map(({ value, finalValue, ...entry }): HitEntry => ({
        ...entry,
        value: [value[index]],
        // Only the last hit settles the hit points, so that a bar falls blow by blow.
        finalValue: index === value.length - 1 ? finalValue : undefined,
      }));
    const hit = { hitData, total, effectType, skillId: this.data.base.skillId, hitMax: this._hitMax };
    if (hitData.length)
      this.action.hit({ ...hit, shake: shake && isFirst, isAudio: isFirst, idx: isSingle ? viewIndex : index });
    // Counts even when no target had a value; otherwise `_hitMax` would not be reached and the
    // track would not end.
    this._hitIdx++;
    this.reportLastHit();
  }

  private reportLastHit(): void {
    if (!this.data.hitInfo || this._isEmitedLast || this._hitIdx < this._hitMax) return;
    this._isEmitedLast = true;
    this.action.lastHit();
  }

  private endIfDone(): void {
    if (this._waiting > 0 || this._hitIdx < this._hitMax) return;
    // Covers an expected count of 0, such as hits tied to views when there are none, because
    // `deal` never runs then.
    this.reportLastHit();
    this.over();
  }
}
