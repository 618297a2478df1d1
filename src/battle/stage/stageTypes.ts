/** The playback shares these types with the battle flow and the screens: sides, card summaries and events. */
import type { EventsOf } from '@/core/events/gameEvents';
import type { Point } from '@/engine/math';
import type { FightEvent } from '../sim/kinds/fightProto';
import type { EEffectType } from '../sim/terms/effectTerms';

/** The own side is LEFT and stands in the lower half of the screen. The numbers are used in arithmetic. */
export enum CampType {
  LEFT = 0,
  CENTER = 1,
  RIGHT = 2,
}

/** The two sides, in the order of a battle's side records. */
export const SIDES = [CampType.LEFT, CampType.RIGHT] as const;

export const campType = (isSelf: boolean): CampType => (isSelf ? CampType.LEFT : CampType.RIGHT);

/** The direction in which a side strikes, on both axes. */
export const facingOf = (camp: CampType): number => (camp === CampType.RIGHT ? -1 : 1);

/** The combatant id of a side's role. */
export const ROLE_ID = -1;

/** The attack animations. A skill row's `actionType` selects one by its number. */
export enum ActorAttackActionType {
  Melee = 1,
  Remote = 2,
  Skills = 3,
}

export enum FightAssetGroup {
  NONE,
  ROLE,
  CARD,
  EFFECT,
}

/** A buff that a card holds on screen. */
export interface BuffRecord {
  id: number;
  uniqueId: number;
  /** Remaining rounds or uses. */
  num: number;
  /** The view of its looping effect, or 0. */
  animId: number;
  icon: string;
  effectType: EEffectType;
  /** For a shield, this is the damage that it can still absorb. */
  effectValue: number;
}

export const FightActionEvent = {
  /** An action has played its last step. */
  ACTION_OVER: 'fight-action-over',
  /** A record has been played, and the director may fetch the next. */
  ACTION_NEXT: 'fight-action-next',
  /** The entry sequence has ended. */
  ACTION_BEGIN: 'fight-action-begin',
  ACTOR_STATE: 'fight-action-actor-state',
} as const;

export const FightActorEvent = {
  HP_CHANGE: 'fight-actor-hp-change',
  BUFF_CHANGE: 'fight-actor-buff-change',
} as const;

export interface ActorStateCue {
  type: 'actor-dead' | 'actor-revive';
  id: number;
  camp: CampType;
  ext: Point;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof FightActionEvent>, EventsOf<typeof FightActorEvent> {
    [FightEvent.ROLE_SKILL]: { skillId: number; camp: CampType };
    [FightActionEvent.ACTION_OVER]: { uid: number };
    [FightActionEvent.ACTOR_STATE]: ActorStateCue;
    /** `camp` is -1 when a hit has touched nobody. */
    [FightActorEvent.HP_CHANGE]: { camp: CampType | -1 };
    [FightActorEvent.BUFF_CHANGE]: { id: number; cardId: number; camp: CampType; buffs: BuffRecord[] };
  }
}
