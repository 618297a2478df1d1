import { FightAudioChannel, playFightSound } from '../services/fightSound';
import { AnimType } from '../views/activation';
import { AnimSocket, SocketType } from '../views/animSocket';
import { fightAnim } from '../views/fightAnim';
import { Track } from './track';
import type { Hit } from './trackData';

const MOST_VIEWS = 6;
const PAUSE_SECONDS = 0.5;

/** The effect on each target that a hit reaches. It plays at every hit of its skill and reuses its views. */
export class HitTrack extends Track {
  /** A step doesn't wait for hits that never come. */
  override finish = true;
  /** The views that are playing, oldest first. The others in `anims` are parked. */
  private _playing: number[] = [];

  override onHit({ skillId, hitData, isAudio }: Hit): void {
    const { base, spine, audio } = this.data;
    if (skillId !== base.skillId) return;
    this.finish = false;
    this.hasPlayed = true;
    if (spine) for (const entry of hitData) this.show(entry);
    if (isAudio) playFightSound(audio, FightAudioChannel.HIT);
    if (!this._playing.length) this.overAfter(PAUSE_SECONDS);
  }

  override event(_type: SocketType, _name: string, viewId: number): boolean {
    this._playing = this._playing.filter((id) => id !== viewId);
    fightAnim.reduce(viewId);
    if (!this._playing.length) this.over();
    return true;
  }

  protected override start(): void {}

  private show({ camp, priority, pos }: Hit['hitData'][number]): void {
    const { spine, anim, scale } = this.data;
    const info = { spine, camp, priority, scale, socket: [new AnimSocket(this, SocketType.ANIM, [this.lastanim])] };
    const parked = this.anims.find((id) => !this._playing.includes(id));
    const reused = parked ?? (this._playing.length >= MOST_VIEWS ? this._playing.shift() : undefined);
    const id = reused ? fightAnim.setEffect(info, reused, pos) : fightAnim.effect(info, pos);
    if (!reused) this.anims.push(id);
    this._playing.push(id);
    fightAnim.active(id, { type: AnimType.DEFAULT, data: { anim } });
  }
}
