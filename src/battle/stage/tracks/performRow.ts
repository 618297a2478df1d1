declare module '@/config/tables' {
  interface Tables {
    skillPerform: PerformRow;
  }
}

/** Where the effects of a performance appear. */
export enum TrackTargetType {
  /** One on each target. */
  TARGET,
  /** Attached to the caster. */
  SELF,
  TARGET_CAMP_CENTER,
  SELF_CAMP_CENTER,
  CENTER,
  /** On the targets' side, halfway between the highest and the lowest target. */
  TARGET_FOCUS,
  /** One from the caster to each target. It is drawn along its x axis, `LINK_LENGTH` long, and stretched to fit. */
  LINK,
}

/** One effect of a skill. A skill row lists several, which play together. */
export interface PerformRow {
  id: number;
  spine?: string;
  /** Animation names joined by "|". */
  _anim?: string;
  target?: TrackTargetType;
  /** Words of `TrackAction` joined by "-". */
  _track?: string;
  /**
   * When it deals its hits: at events of the caster ("hit1|hit2") or of the effect ("fire1|fire2"), on arrival if it
   * moves, or else by the clock, as count, delay and span in seconds ("3_0.2_0.1").
   */
  _damage?: string;
  /**
   * When it starts: at once if absent, after a number of milliseconds, at "hit", "last-hit" or "attack-over", when
   * another performance ends ("id12", "id12-new"), or at any other event of the caster, such as "effect".
   */
  _event?: string;
  audio?: string;
  /** Below 0 it is drawn under the combatants. */
  layer?: number;
  /** With 1 it is mirrored for the enemy side. */
  overturn?: number;
  offset?: [start: [x: number, y: number]];
  /** Left out when the caster is drawn as a portrait figure. */
  simple?: boolean;
  /** The row applies only to a caster of this camp, such as fire. */
  camp?: number;
}
