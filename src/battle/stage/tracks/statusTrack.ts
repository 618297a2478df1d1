/*
 * Hands the buff and status changes of its data to `fightActor` when it plays, then ends, at once
 * or after a pause.
 */
import { fightActor } from '../actors/fightActor';
import { TrackAction } from '../views/activation';
import { Track } from './track';
import { TrackTriggerType } from './trackData';

const PAUSE_SECONDS = 0.5;

/** Applies a change of buffs, hit points or rage. */
export class StatusTrack extends Track {
  override enable(): void {
    // A delay trigger plays here at once instead of waiting in `update`.
    if (this.data.trigger.type === TrackTriggerType.DELAY) this.play();
    else super.enable();
  }

  protected override start(): void {
    const { buffInfo, statusInfo, track } = this.data;
    if (buffInfo) fightActor.buff(buffInfo);
    if (statusInfo) fightActor.status(statusInfo);
    this.overAfter(track === TrackAction.DELAY ? PAUSE_SECONDS : 0);
  }
}
