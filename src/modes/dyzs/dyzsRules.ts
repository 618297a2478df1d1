// The rules of the flood that the client and the realm share.
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { DyzsRecord } from '../trials/trialTypes';
import { DYZS_USE_TIMES, type DyzsEventRow, EDyzsUse } from './dyzsTypes';

export const FLOOR_BOSS = 4;
export const MONSTERS = [0, 1, 2, 3, FLOOR_BOSS];

export const floorRowOf = (floor: number | undefined) => gxls.getter.getByIdAndName(EXlsName.DYZS_BASE, floor);
export const eventRowOf = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.DYZS_EVENT, id);
export const monsterTeamOf = (floor: number | undefined, monster: number): number | undefined =>
  floorRowOf(floor)?.monsterTeam[0][monster];

/** Rows 0, 2, 4, 6 and 8 hold monsters 4 to 0. An odd row belongs to the monster below it. */
export const guardOf = (row: number): number => Math.max(0, FLOOR_BOSS - Math.ceil(row / 2));

/** A monster without recorded hit points is not dead. */
export const isSlain = (hps: readonly number[], monster: number): boolean => (hps[monster] ?? 1) <= 0;

/** The floor boss can be reached only when the other four are dead. */
export const canBeFought = (hps: readonly number[], monster: number): boolean =>
  (hps[monster] ?? 0) > 0 && (monster !== FLOOR_BOSS || [0, 1, 2, 3].every((other) => isSlain(hps, other)));

export function hpOf({ opts, baseAttr }: CardRecord): number {
  const curHp = opts?.curHp ?? -1;
  return curHp >= 0 ? curHp : (baseAttr.hp ?? 0);
}

export const hpRatioOf = (card: CardRecord): number => (card.baseAttr.hp ? hpOf(card) / card.baseAttr.hp : 1);

export const cureFor = (card: CardRecord): EDyzsUse => (hpOf(card) > 0 ? EDyzsUse.TREAT : EDyzsUse.REVIVE);

export const usesLeft = ({ useTimes }: DyzsRecord, use: EDyzsUse): number =>
  (gxls.getter.getGlobalParamById(DYZS_USE_TIMES[use]) ?? 0) - (useTimes?.[use] ?? 0);

export const poisonOnSale = ({ poisonBought = 0 }: DyzsRecord): number =>
  (gxls.getter.getGlobalParamById('dyzsPoisonMax') ?? 0) - poisonBought;

export const canSweep = ({ cards, curFloor = 1, sweepFloor = 0 }: DyzsRecord): boolean =>
  !!cards && curFloor < sweepFloor;

/** Cards of type 1 are materials, which can't join a run. */
export const canJoinRun = (cardId: number): boolean =>
  gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cardId)?.cardType !== 1;

/** How many times its stake a won dice game returns. */
export const diceRateOf = (row: DyzsEventRow | undefined): number => (row?.para ? row.para / 10_000 : 1.3);
