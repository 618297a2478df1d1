import type { EventsOf } from '@/core/events/gameEvents';
import { EFightSubType, EFightType } from './fightTypes';

/** Requests around battles. In one-step battles the rewards come with the seed, before the client has fought. */
export const FightProto = {
  /** Requests the enemy team and seed of a two-step battle. */
  DATA: 'main.fightHandler.prepare',
  /** Sends a two-step battle's result to claim the rewards. */
  RESULT: 'main.fightHandler.reward',
  MONSTER_TEAM: 'main.fightHandler.getFightMonsterTeam',
  GET_FIGHT_RECORD: 'main.fightHandler.getFightRecord',
  /** Requests the input for replaying a stored battle. */
  GET_FRECORD_PARAM: 'main.fightHandler.getFRecordParam',
  /** A one-step battle. */
  DATA_RESULT: 'main.fightHandler.prepareAndReward',
  YFYK_FIGHT: 'main.fightHandler.yfykFight',
  CHAIN_FIGHT: 'main.fightHandler.chainFight',
  GETFIGHTRECORDBYID: 'main.fightHandler.getFightRecordById',
} as const;
export type FightProto = (typeof FightProto)[keyof typeof FightProto];

/** The events of the battle flow. `BEGIN` and `FIGHT_BEGIN` are the same event. */
export const FightEvent = {
  BEGIN: 'fight-event-begin',
  TEST_RE_FIGHT: 'fight-test-refight',
  /** The playback has shown the last record, or was skipped to its end. */
  FIGHT_FINISH: 'fight-event-finish',
  /** The rewards have arrived. */
  FIGHT_RESULT: 'fight-event-result',
  FIGHT_BEGIN: 'fight-event-begin',
  /** The battle screen starts a battle that it already shows. */
  FIGHT_START: 'fight-event-start',
  /** The battle that is shown has its assets, and its entry begins. */
  FIGHT_READY: 'fight-event-ready',
  FIGHT_REPLAY: 'fight-event-replay',
  FIGHT_CLOSE: 'fight-event-close',
  ROLE_SKILL: 'fight-event-role-skill',
  PREPARE_ERROR: 'fight-prepare-err',
  MONSTER_TEAM: 'fight-get-fight-monster-team',
  GET_FIGHT_RECORD: 'main-fightHandler-getFightRecord',
  /** A battle has moved to the background or returned from it. */
  HANG_UP: 'fight-event-hangup',
  GET_FRECORD_PARAM: 'main-fightHandler-getFRecordParam',
  GETFIGHTRECORDBYID: 'main-fightHandler-getFightRecordById',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof FightEvent> {}
}
export type FightEvent = (typeof FightEvent)[keyof typeof FightEvent];

/** A battle's kind and sub-kind as one text, such as "3&7". */
export function getFightTypeKey(fightType: number, subFightType: number): string {
  return `${fightType}&${subFightType}`;
}

export function getFightTypeByHangUpKey(key: string): { fightType: number; subFightType: number } {
  const [fightType, subFightType] = key.split('&').map(Number);
  return { fightType: fightType!, subFightType: subFightType! };
}

const keysOf = (type: EFightType, subTypes: EFightSubType[]) =>
  subTypes.map((subType) => getFightTypeKey(type, subType));

/** Screens that can't be opened while one of these battles runs in the background. */
export const fightHangUpTags: Readonly<Record<string, readonly string[]>> = {
  lyLLZiYuanFuBen: keysOf(EFightType.ZY, [
    EFightSubType.ZY_XS,
    EFightSubType.ZY_LS,
    EFightSubType.ZY_HF,
    EFightSubType.ZY_TEMP1,
    EFightSubType.ZY_TEMP2,
  ]),
  lyLLClimbingTower: keysOf(EFightType.CAMP_TOWER, [EFightSubType.CAMP_TOWER]),
  lySLMJMain: keysOf(EFightType.SI_LING_TOWER, [
    EFightSubType.SI_LING_FENG,
    EFightSubType.SI_LING_HUO,
    EFightSubType.SI_LING_SHUI,
    EFightSubType.SI_LING_TU,
  ]),
  lyXinMoChallenge: keysOf(EFightType.XIN_MO, [EFightSubType.XIN_MO]),
  lyBZSMain: keysOf(EFightType.BU_ZHOU_SHAN, [EFightSubType.BU_ZHOU_SHAN]),
};
