/*
 * Plays one animation or movement on the caster's view and ends when the view reports its
 * completion. The table turns special names into a movement type with its action; other names are
 * played as animations, classified by `animTypeOf`.
 */
import { ActorAttackActionType } from '../stageTypes';
import { type ActivationData, AnimType, TrackAction } from '../views/activation';
import { SocketType } from '../views/animSocket';
import { fightAnim } from '../views/fightAnim';
import { Track } from './track';

const walk = { action: TrackAction.MOVE, speed: 300 };
const dash = { action: TrackAction.MOVE, speed: 5000 };

/** The names that stand for a movement instead of an animation. */
const movements: Record<string, [AnimType, ActivationData & { action: string }] | undefined> = {
  run: [AnimType.RUN, walk],
  back: [AnimType.BACK, walk],
  'quick-run': [AnimType.QUICKRUN, dash],
  'quick-back': [AnimType.QUICKBACK, dash],
  'card-in': [AnimType.ACTION_IN, { action: 'ruchang' }],
  'role-in': [AnimType.ACTION_IN, { action: 'ruchang' }],
  'none-active': [AnimType.NONE_ACTIVE, { action: 'none-active' }],
};

function animTypeOf(anim: string): AnimType {
  // A numeric enum also has its numbers as keys, so "1" to "3" count as attacks.
  if (anim in ActorAttackActionType) return AnimType.ATTACK;
  return anim.endsWith('pre') ? AnimType.PREATTACK : AnimType.DEFAULT;
}

/** The caster's own animation or movement. */
export class ActorTrack extends Track {
  protected override start(): void {
    const { anim, base, pos, priority } = this.data;
    // Without a view nothing could report an end. Ending here still reports an attack as over.
    if (!fightAnim.anim(base.animId)) return this.over();
    const [type, movement] = movements[anim] ?? [animTypeOf(anim)];
    if (movement) this.listen(base.animId, SocketType.ACTION, movement.action);
    else this.listen(base.animId, SocketType.ANIM, anim);
    fightAnim.active(base.animId, {
      type,
      data: { priority, ...(movement ? { ...movement, pos: pos[0] } : { anim }) },
    });
  }

  override over(): void {
    // Has to run before `super.over()` sets `finish`, the flag that keeps the report to a single
    // one.
    if (!this.finish && animTypeOf(this.data.anim) === AnimType.ATTACK) this.action.attackOver();
    super.over();
  }
}
