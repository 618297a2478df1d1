// The cards of a duel and where they lie. Sides are counted up, left, down, right.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { type DuelCard, type DuelCardRow, type DuelCards, EDuelEffect } from './duelTypes';

/** For each side of a card, the side of the neighbour that faces it. */
export const ATTACKNUMIDXS = [2, 3, 0, 1] as const;
export const SIDES = [0, 1, 2, 3] as const;
export type Side = (typeof SIDES)[number];

export const COLUMNS = 3;
export const CELLS = 9;

/** The cards that every player is given, and what a duellist without a row plays. */
export const STARTING_DECK = [103001, 103002, 103003, 103004, 103005];

let lastId = 0;

export const duelCardRow = (id: number | undefined): DuelCardRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD, id);

export const figureOf = (row: Partial<DuelCardRow>): number[] => [...gxls.getter.xlxItem2Array(row.figure)];

/** A card for a duel, by its row or id. */
export function instanceCardD(
  card: Partial<DuelCardRow> | number,
  isSelf: boolean,
  nodeKey = 0,
  nums?: readonly number[],
  isIdle = true,
): DuelCard {
  const cardInfo = typeof card === 'number' ? (duelCardRow(card) ?? {}) : card;
  const skillDs = gxls.getter
    .xlxItem2Array(cardInfo.skill)
    .map((id) => ({ ...gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD_SKILL, id), hide: false }));
  return {
    _id: ++lastId,
    nodeKey,
    nums: nums ? [...nums] : figureOf(cardInfo),
    cardInfo,
    isIdle,
    isSelf,
    skillData: { skillDs },
  };
}

/** Gives a card that is placed the charges of its armour. */
export function initTDPArmor({ skillData }: DuelCard): void {
  skillData.skillDs.forEach(({ trigger, effect, num }, skillIdx) => {
    if (trigger !== 'defense' || effect !== EDuelEffect.ARMOR) return;
    (skillData.armors ??= []).push({ skillIdx, num: Number(num) });
  });
}

/** A copy that shares nothing but the rows of the tables. */
export function copyCardD(card: DuelCard): DuelCard {
  const { skillDs, armors, ...marks } = card.skillData;
  return {
    ...card,
    nums: [...card.nums],
    skillData: {
      ...marks,
      skillDs: skillDs.map((skill) => ({ ...skill })),
      ...(armors && { armors: armors.map((armor) => ({ ...armor })) }),
    },
  };
}

export const copyCards = (cards: DuelCards): DuelCards =>
  Object.fromEntries(Object.entries(cards).map(([place, card]) => [place, copyCardD(card)]));

/** The cell that lies so many steps from another in a straight line. */
export function cellBeside(cell: number, side: Side, steps = 1, columns = COLUMNS): number | undefined {
  const step = side < 2 ? -steps : steps;
  const isColumn = side % 2 === 0;
  const target = isColumn ? cell + step * columns : cell + step;
  const isOnBoard = target >= 0 && target < CELLS;
  const isInRow = Math.floor(target / columns) === Math.floor(cell / columns);
  return isOnBoard && (isColumn || isInRow) ? target : undefined;
}

export interface Neighbour {
  card: DuelCard;
  cell: number;
  /** The side of the middle card that faces the neighbour. */
  side: Side;
}

/** The cards of the other side around a cell. Each is looked up when its turn comes. */
export function* enemiesAround(
  board: DuelCards,
  cell: number,
  isSelf: boolean,
  columns?: number,
): Generator<Neighbour> {
  for (const side of SIDES) {
    const beside = cellBeside(cell, side, 1, columns);
    const card = beside === undefined ? undefined : board[beside];
    if (card && card.isSelf !== isSelf) yield { card, cell: beside!, side };
  }
}

/** Whether a card's number beats the one that faces it. A card without numbers neither wins nor loses. */
export const beats = (card: Pick<DuelCard, 'nums'>, side: Side, other: DuelCard): boolean =>
  card.nums[side]! > other.nums[ATTACKNUMIDXS[side]]!;
