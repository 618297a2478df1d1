/** Shorthands for the track data that the parser writes. */
import type { Actor } from '../actors/actor';
import { fightActor } from '../actors/fightActor';
import type { ReportRecord } from '../../sim/terms/reportTerms';
import { campType } from '../stageTypes';
import { type TrackData, TrackTriggerType, TrackType, type Trigger, type UiCue } from '../tracks/trackData';

export const BEGIN: Trigger = { type: TrackTriggerType.BEGIN };
export const LAST_HIT: Trigger = { type: TrackTriggerType.LAST_HIT };
export const after = (ts: number): Trigger => ({ type: TrackTriggerType.DELAY, ts });

/** Whom a track belongs to. */
export type TrackBase = TrackData['base'];

export const baseOf = ({ id, camp, anim }: Actor, skillId = 0): TrackBase => ({ id, camp, animId: anim, skillId });

export function casterOf({ selfId, isSelf }: ReportRecord): Actor {
  const caster = fightActor.get(selfId, campType(isSelf));
  if (!caster) throw new Error('[FIGHT] >PARSE-SKILL:actor can not fund');
  return caster;
}

/** A track that plays when its step starts, unless `fields` gives another trigger. */
export function trackData(type: TrackType, base: TrackBase, fields: Partial<TrackData> = {}): TrackData {
  return { id: 0, type, base, trigger: BEGIN, spine: '', anim: '', track: '', pos: [], ...fields };
}

export const cueTrack = (base: TrackBase, cue: UiCue, fields?: Partial<TrackData>): TrackData =>
  trackData(TrackType.UI, base, { cue, ...fields });
