// Helpers shared by the heart demon and Mount Buzhou runs.
import type { CarriedCard } from '@/battle/flow/battleModes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { shuffled } from '@/core/math/random';
import type { RunFloors } from '@/modes/trials/runs/runFloors';
import type { RunRecord } from '@/modes/trials/trialTypes';
import type { Battle, Encounter, FightRequest } from '../../battle/fight.system';
import { parseRecord } from '../../server/json';
import type { Player } from '../../server/player';
import { type Refusal, refuse } from '../../server/system';

const OFFERED = 3;

/** Draws an offer from the buffs that the player doesn't hold. */
export function drawBuffs(held: readonly number[] = []): number[] {
  const pool = (gxls.getter.getGlobalParamById('trialRunBuffs') ?? []).filter((id) => !held.includes(id));
  return shuffled(pool).slice(0, OFFERED);
}

/** The buff of the request, if it is one of those on offer. */
export const chosenBuff = ({ optionalBuffs }: RunRecord, { ext }: FightRequest): number | undefined =>
  optionalBuffs.find((id) => id === parseRecord(ext).buff);

/** Whether a battle is the next one of the run. */
export const isNextOf = (run: RunRecord, request: FightRequest): boolean =>
  request.id === run.curFloor && (!run.optionalBuffs.length || !!chosenBuff(run, request));

export function meetFloor(
  floors: RunFloors,
  run: RunRecord,
  request: FightRequest,
  buffs: number[],
): Encounter | Refusal {
  const floor = floors.at(run.curFloor);
  if (!floor || !isNextOf(run, request)) return refuse(EStatusCode.DATA_CHANGE);
  const carried = Object.fromEntries(run.cardHpMpList.map(({ uniqueId, ...state }) => [uniqueId, state]));
  return { enemy: floor.monsterTeam, own: { carried }, extEffects: buffs };
}

/** The cards' state after a battle. By default a defeat kills them all, even if it was by the round limit. */
export function cardsAfter(
  { team, result }: Battle,
  before: readonly CarriedCard[],
  isLossFatal = true,
): CarriedCard[] {
  const fought = result.self.flatMap(({ position, hp, mp }) => {
    const uniqueId = team.find((entry) => entry.position === position)?.uniqueId;
    return uniqueId ? { uniqueId, curHp: result.win || !isLossFatal ? Math.max(0, hp) : 0, curMp: mp } : [];
  });
  return [...before.filter((card) => !fought.some(({ uniqueId }) => uniqueId === card.uniqueId)), ...fought];
}

/** A character that starts in the middle of a run has its main team there. */
export function seatMainTeam({ data: { formations } }: Player, type: EFormationType): void {
  formations[type] = structuredClone(formations[EFormationType.DEFAULT] ?? []);
}
