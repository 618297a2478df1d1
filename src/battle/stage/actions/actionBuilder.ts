/*
 * Turns one battle record or stage cue into a SkillAction that holds its steps. The type decides
 * which parser produces them; cues that name an actor are first resolved through fightActor, and
 * without that actor no action results. The builder then wraps the steps with a running number.
 */
import type { PlayedRecord } from '../../flow/reportWalk';
import { EFightDetailType } from '../../sim/terms/reportTerms';
import type { ActorRef } from '../actors/changes';
import { fightActor } from '../actors/fightActor';
import * as cues from '../parser/cueSteps';
import { parseActorNoneActive, parseBuff, parseDuel, parseSkill } from '../parser/recordSteps';
import type { ActorStateCue } from '../stageTypes';
import type { Step } from '../tracks/trackData';
import { SkillAction } from './skillAction';

type EntryCue = ActorRef & {
  type: 'ruchang-role' | 'ruchang-role-static' | 'ruchang-card' | 'ruchang-card0' | 'ruchang-card-static';
  /** A card's place in the order of entry. */
  ext?: number;
};

/** A cue for the static controller. `ext` of the UI entry says whether it is a boss battle. */
export type Cue = EntryCue | ActorStateCue | { type: 'ruchang' | 'ruchang-static'; ext: boolean };

const HIGHEST_UID = 999999;

/**
 * A type without a case here would end in undefined, which build treats like a missing actor.
 */
function actorSteps(cue: EntryCue | ActorStateCue): Step[] | undefined {
  const actor = fightActor.get(cue.id, cue.camp);
  if (!actor) return undefined;
  switch (cue.type) {
    case 'ruchang-role':
      return cues.parseRoleIn(actor);
    case 'ruchang-role-static':
      return cues.parseRoleInStatic(actor);
    case 'ruchang-card':
      return cues.parseCardIn(actor, cue.ext ?? 0);
    case 'ruchang-card0':
      return cues.parseCardIn0(actor);
    case 'ruchang-card-static':
      return cues.parseCardInStatic(actor);
    case 'actor-dead':
    case 'actor-revive':
      return cues.parseActorState(actor, cue);
  }
}

function stepsOf(record: PlayedRecord | Cue): Step[] | undefined {
  // The presence of the camp key alone marks an actor cue, so a record that gained such a field
  // would go to actorSteps instead of the switch.
  if ('camp' in record) return actorSteps(record);
  switch (record.type) {
    case EFightDetailType.ATTACK:
    case EFightDetailType.HP:
    case EFightDetailType.TREAT:
    case EFightDetailType.REVIVAL:
      return parseSkill(record);
    case EFightDetailType.BUFF_INIT:
    case EFightDetailType.BUFF_OFF:
    case EFightDetailType.COUNT_DECR:
      return parseBuff(record);
    case EFightDetailType.NONE_ACT:
      return parseActorNoneActive(record);
    case EFightDetailType.DUEL:
      return parseDuel(record);
    case 'new-card':
      return cues.parseDelay();
    case 'ruchang':
      return cues.parseUiIn(record.ext);
    case 'ruchang-static':
      return cues.parseUiInStatic(record.ext);
    // The kinds MP and NONE_TARGET have no case above, so they too end here.
    default:
      throw new Error(`undefined  FightDetailType:${record.type}`);
  }
}

export class ActionBuilder {
  private _uid = 0;

  /** Returns nothing for a cue whose actor doesn't exist, and throws for a record that can't be played. */
  build(record: PlayedRecord | Cue): SkillAction | undefined {
    const steps = stepsOf(record);
    // Leaving before the counter moves means that a cue without an actor uses up no number.
    if (!steps) return undefined;
    // Numbers start at 1 and wrap from 999999 to 0, so a number recurs after a million actions.
    this._uid = (this._uid + 1) % (HIGHEST_UID + 1);
    return new SkillAction(this._uid, record.type, steps);
  }
}

/**
 * Sharing this instance keeps one sequence; a second builder would start again at 1.
 */
export const actionBuilder = new ActionBuilder();
