/** These types describe the tracks that the parser produces. */
import type { Point } from '@/engine/math';
import type { BuffChange, HitEntry, StatusEntry, TrackHitEffectType } from '../actors/changes';
import type { FightAudioChannel } from '../services/fightSound';
import type { CampType } from '../stageTypes';
import type { TrackTargetType } from './performRow';

export enum TrackType {
  /** An effect with its movement, hits and sound. */
  SKILL,
  /** The caster's own animation or move. */
  ACTOR,
  /** A change of hit points, rage or buffs. */
  STATUS,
  /** The camera, the mask or a panel. */
  UI,
  BOARD_IN,
  IDLE,
}

export enum TrackTriggerType {
  NONE,
  /** When its step starts. */
  BEGIN,
  DELAY,
  /** The track starts at an event of the caster's view. */
  SPINE,
  /** When the caster's view completes an animation. */
  ANIM,
  /** The track starts at every hit of its skill. */
  HIT,
  /** When all hits of the step have been dealt. */
  LAST_HIT,
  /** When the caster's attack animation completes. */
  ATTACK_OVER,
  /** When another track of the step ends. */
  TRACK,
}

export interface Trigger {
  type: TrackTriggerType;
  /** DELAY: milliseconds of battle time. */
  ts?: number;
  /** SPINE and ANIM: the awaited name. */
  event?: string;
  /** TRACK: "id12" takes over the views of performance 12, and "id12-new" makes its own. */
  id?: string;
}

export enum HitTriggerType {
  /** Hits are triggered by elapsed time. */
  SPAN,
  /** Hits are triggered by events of the caster's skeleton. */
  SPINE,
  /** Hits are triggered by events of the effect's skeleton. */
  EFFECT,
  /** When a moving effect arrives. */
  ACTION,
}

export interface HitTiming {
  type: HitTriggerType;
  hitTimes: number;
  /** SPAN: seconds of battle time until the first hit, and between hits. */
  hitDelay?: number;
  hitSpan?: number;
  hitEvents?: string[];
}

export interface HitInfo extends HitTiming {
  list: HitEntry[];
  shake: boolean;
  total: boolean;
  effectType: TrackHitEffectType;
}

/** One hit, as a track reports it to its action. */
export interface Hit extends Pick<HitInfo, 'shake' | 'total' | 'effectType'> {
  hitData: HitEntry[];
  skillId: number;
  isAudio: boolean;
  idx: number;
  hitMax: number;
}

/** Views and the drawing priorities that they take. */
export type MaskInfo = { animId: number; priority: number }[];

export type UiCue =
  | { anim: 'focus'; camp: CampType }
  | { anim: 'mask' | 'nomask'; maskInfo: MaskInfo }
  /** The close-up of a big skill. `camp` is the card's own camp, such as fire. */
  | { anim: 'skill'; name: string; caster: string; liHui: string; camp: number }
  /** The label of a talent or an artifact's skill. */
  | { anim: 'skillType'; name: string; icon: string; pos: Point }
  | { anim: 'boss'; spine: string; name: string; desc1: string; quality: number }
  | { anim: 'quan' | 'duel' };

export interface TrackData {
  type: TrackType;
  base: { id: number; camp: CampType; animId: number; skillId: number };
  trigger: Trigger;
  /** The performance row, or 0. */
  id: number;
  spine: string;
  /** One animation, or several joined by "|". */
  anim: string;
  /** The movement of its effects. On a status track, "delay" adds a pause. */
  track: string;
  /** One effect view is made for each position. */
  pos: Point[];
  target?: TrackTargetType;
  audio?: string;
  audioChannel?: FightAudioChannel;
  /** Where a missile starts, from its caster. */
  offset?: readonly [x: number, y: number];
  overturn?: number;
  scale?: number;
  priority?: number;
  /** The view that the effects are attached to. */
  parent?: number;
  hitInfo?: HitInfo;
  buffInfo?: BuffChange;
  statusInfo?: StatusEntry[];
  cue?: UiCue;
  /** BOARD_IN: the view of the board. */
  boardId?: number;
}

/** Tracks that play together. */
export type Step = TrackData[];
