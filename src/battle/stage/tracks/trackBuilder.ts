/*
 * Turns one track's data into the running track object for it. The data's type selects the class
 * from a table, with a single exception for skill effects that start on a hit.
 */
import { ActorTrack } from './actorTrack';
import { BoardInTrack, IdleTrack } from './boardTracks';
import { HitTrack } from './hitTrack';
import { SkillTrack } from './skillTrack';
import { StatusTrack } from './statusTrack';
import type { Track, TrackOwner } from './track';
import { type TrackData, TrackTriggerType, TrackType } from './trackData';
import { UiTrack } from './uiTrack';

const classes = {
  [TrackType.SKILL]: SkillTrack,
  [TrackType.ACTOR]: ActorTrack,
  [TrackType.STATUS]: StatusTrack,
  [TrackType.UI]: UiTrack,
  [TrackType.BOARD_IN]: BoardInTrack,
  [TrackType.IDLE]: IdleTrack,
};

export const trackBuilder = {
  build(data: TrackData, action: TrackOwner): Track {
    // Both conditions are needed: a STATUS track with the HIT trigger still becomes a StatusTrack.
    const isHitEffect = data.type === TrackType.SKILL && data.trigger.type === TrackTriggerType.HIT;
    return new (isHitEffect ? HitTrack : classes[data.type])(data, action);
  },
};
