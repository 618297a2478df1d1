/*
 * Runs an action as a queue of steps. The tracks of a step are enabled together, check() moves on
 * once all of them have finished, and running out of steps ends the action with an ACTION_OVER
 * event. Within a step, tracks set each other off through the trigger methods, which search the
 * current step only. The _finish flag lets the end be announced at most once.
 */
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { game } from '@/engine/game';
import { fightActor } from '../actors/fightActor';
import { fightSpeed } from '../services/fightSpeed';
import { fightUI } from '../services/fightUI';
import { CampType, FightActionEvent } from '../stageTypes';
import type { Track, TrackOwner } from '../tracks/track';
import { trackBuilder } from '../tracks/trackBuilder';
import { type Hit, type Step, TrackTriggerType } from '../tracks/trackData';

/** The playback of one record or cue: steps in order, each a set of tracks that play together. */
export class SkillAction implements TrackOwner {
  /** The battle's last blow is shown in slow motion. */
  islast = false;
  /** An action that plays beside the records leaves the camera and the deaths to them. */
  isStatic = false;
  private _steps: Track[][];
  private _stepIdx = 0;
  private _finish = false;

  constructor(
    readonly uid: number,
    readonly type: string,
    steps: readonly Step[],
  ) {
    this._steps = steps.map((step) => step.map((data) => trackBuilder.build(data, this)));
  }

  /** The tracks of the current step. */
  get tracks(): readonly Track[] {
    return this._steps[this._stepIdx] ?? [];
  }

  play(): void {
    // Past the last step there are no tracks, so this is also how an action normally ends. An
    // empty step ends it too.
    if (!this.tracks.length) return this.over();
    for (const track of this.tracks) track.enable();
  }

  update(dt: number): void {
    for (const track of this.tracks) track.update(dt);
  }

  check(): void {
    if (this._finish || !this.tracks.every((track) => track.finish)) return;
    this._stepIdx++;
    this.play();
  }

  /** Ends the action, whatever steps are left. */
  over(): void {
    if (this._finish) return;
    // This sets _finish first, so a call that comes back here while the deaths are handled returns
    // at once.
    this.destroy();
    if (!this.isStatic) {
      fightUI.focus = CampType.CENTER;
      fightActor.autoCheck();
    }
    eventDispatcher.dispatchEvent(FightActionEvent.ACTION_OVER, { uid: this.uid });
  }

  /**
   * Sends no ACTION_OVER, so whoever drops an action this way must not wait for one.
   */
  destroy(): void {
    this._finish = true;
    for (const track of this._steps.flat()) track.destroy();
    this._steps = [];
  }

  onNext(ended: Track): void {
    if (!ended.data.id) return;
    const name = `id${ended.data.id}`;
    const next = this.triggeredBy(TrackTriggerType.TRACK).find(({ data }) =>
      [name, `${name}-new`].includes(data.trigger.id!),
    );
    // After the track with id 3, a track triggered by "id3" is handed the ended one, while
    // "id3-new" starts without it.
    next?.play(next.data.trigger.id === name ? ended : undefined);
  }

  hit(hit: Hit): void {
    const { hitData, effectType, shake, total, idx, hitMax } = hit;
    for (const track of this.triggeredBy(TrackTriggerType.HIT)) track.onHit(hit);
    // With hitMax 3 the strong hit is idx 2. With hitMax 2 there is none, because idx 1 fails the
    // first condition.
    fightActor.hit(hitData, effectType, this.uid, { shake, total, isStrong: idx > 1 && idx === hitMax - 1 });
  }

  attackOver(): void {
    for (const track of this.triggeredBy(TrackTriggerType.ATTACK_OVER)) track.play();
  }

  lastHit(): void {
    // Comes before the check below, so slow motion starts even while another track still owes
    // hits.
    if (this.islast) game.timeScale = 0.5 * fightSpeed.value;
    if (this.tracks.some((track) => track.owesHits)) return;
    for (const track of this.triggeredBy(TrackTriggerType.LAST_HIT)) track.play();
  }

  private triggeredBy(type: TrackTriggerType): Track[] {
    return this.tracks.filter(({ data }) => data.trigger.type === type);
  }
}
