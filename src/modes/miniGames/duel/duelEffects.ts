/*
 * Carries out skill effects on the working state of a resolution and records them as entries for
 * the table to replay. Handlers that alter or move cards change that state at once, so later
 * skills see the result, and put copies into the entries. Fights that follow are either nested in
 * an entry as `afterFightList`, which is played right after it, or returned as further actions.
 * `Duel` applies the entries to its own table afterwards, so state and entry must agree.
 */
import { getRandomItems, shuffled } from '@/core/math/random';
import { ATTACKNUMIDXS, beats, cellBeside, copyCardD, duelCardRow, figureOf, SIDES, type Side } from './duelCards';
import type { Resolution } from './duelRules';
import { type DuelAction, type DuelCard, type DuelEntry, type DuelSkill, EDuelEffect } from './duelTypes';

interface Run {
  owner: DuelCard;
  cell: number;
  num: DuelSkill['num'];
  /** The owner's side on which a card enters. */
  side?: Side;
}

/** Adds what happens to the skill's own action, and returns the actions that follow it. */
type Effect = (resolution: Resolution, run: Run, eList: DuelEntry[]) => DuelAction[] | void;

const handOf = ({ state }: Resolution, isSelf: boolean) => (isSelf ? state.selfCardDs : state.enemyCardDs);

/** Adds an amount to all numbers of idle cards in the owner's hand or the other one, drawn at random if not all change. */
const changeHand =
  (ofOwner: boolean, sign: 1 | -1): Effect =>
  (resolution, { owner, num }, eList) => {
    // A plain number means all idle cards, a nested pair means count and amount: 2 changes every
    // idle card by 2, while [[1, 2]] changes one random card by 2. A count that reaches the number
    // of idle cards changes them all too.
    const [count, amount] = Array.isArray(num) ? num[0] : [0, num ?? 0];
    const isSelf = owner.isSelf === ofOwner;
    const idle = Object.entries(handOf(resolution, isSelf)).filter(([, card]) => card.isIdle);
    const chosen = count > 0 && count < idle.length ? getRandomItems(idle, count) : idle;
    const changeList = chosen.map(([place, card]) => {
      add(card, sign * amount);
      // The copy keeps the numbers of this moment, since later effects can change the card again.
      return { idx: Number(place), cardD: copyCardD(card) };
    });
    eList.push({ isAddHoldNum: true, isSelf, changeList, num: sign * amount });
  };

/**
 * Numbers may fall below zero here; `setTDCardInfo` only shows them as 0.
 */
function add(card: DuelCard, amount: number): void {
  card.nums = card.nums.map((each) => each + amount);
}

/**
 * The change carries no `idx`, so `Duel` finds the cell by the `_id` of the copied card.
 */
function lower(card: DuelCard, tIdx: number, amount: number): DuelEntry {
  add(card, -amount);
  return { isAddNum: true, tIdx, num: -amount, changeList: [{ cardD: copyCardD(card) }] };
}

/** Takes a card off the board after its last words. */
function remove(resolution: Resolution, cardId: number): DuelEntry[] {
  if (resolution.cellOf(cardId) === undefined) return [];
  const extraFightList = resolution.trigger(cardId, 'removed');
  // Looked up again because the skills just triggered can have moved the card or taken it off the
  // board.
  const cell = resolution.cellOf(cardId);
  if (cell === undefined) return [];
  delete resolution.board[cell];
  return [{ isRemove: true, changeList: [{ idx: cell }], extraFightList }];
}

/**
 * Gives nothing if the run has no side, or if the cell on that side is off the board or empty.
 */
function cardEntering({ board, state }: Resolution, { cell, side }: Run) {
  const tIdx = side === undefined ? undefined : cellBeside(cell, side, 1, state.COL);
  const card = tIdx === undefined ? undefined : board[tIdx];
  return card && { card, tIdx: tIdx!, side: side! };
}

export const duelEffects: Partial<Record<EDuelEffect, Effect>> = {
  [EDuelEffect.CHANGE_HOLD](resolution, { owner: { isSelf }, num }, eList) {
    const { selfCardPool, enemyCardPool } = resolution.state;
    const pool = isSelf ? selfCardPool : enemyCardPool;
    const played = Object.entries(handOf(resolution, isSelf)).filter(([, card]) => !card.isIdle);
    // Limited by the pool and by the played cards, whose places the new ones take: with num 3,
    // five cards in the pool and one played, one is drawn.
    const count = Math.min(Number(num), pool.length, played.length);
    // Shuffled in place, because the pool is the table's own array and the drawn cards have to be
    // gone from it for the rest of the duel.
    if (count > 0) pool.splice(0, pool.length, ...shuffled(pool));
    const changeList = pool.splice(0, Math.max(count, 0)).map((id, index) => {
      const [place, card] = played[index]!;
      card.cardInfo = duelCardRow(id) ?? {};
      card.nums = figureOf(card.cardInfo);
      card.isIdle = true;
      return { idx: Number(place), cardD: copyCardD(card) };
    });
    eList.push({ isChangeHold: true, isSelf, changeList });
  },

  [EDuelEffect.WEAKEST_SIDE](resolution, { owner, cell }, eList) {
    const beaten: number[] = [];
    for (const enemy of resolution.enemiesAround(cell)) {
      const lowest = Math.min(...enemy.card.nums);
      // The owner's facing number is held against the enemy's lowest number on any side: 5 beats
      // [7, 4, 9, 6] through the 4 at index 1. A tie doesn't win, and a lowest number of 99 or
      // more can't be beaten. The negated test also skips an owner without numbers.
      if (!(lowest < owner.nums[enemy.side]!) || lowest >= 99) continue;
      beaten.push(enemy.card._id);
      const tNumIdx = enemy.card.nums.indexOf(lowest);
      eList.push({ isFight: true, tIdx: enemy.cell, startNumIdx: enemy.side, tNumIdx });
    }
    if (beaten.length) owner.skillData.attackOnce = true;
    return resolution.resolve(owner._id, beaten);
  },

  [EDuelEffect.COUNTER](resolution, run, eList) {
    const target = cardEntering(resolution, run);
    // The owner strikes back only if it wins: a card on its right, side 3, is measured by its left
    // number, index 1.
    if (!target || !beats(run.owner, target.side, target.card)) return [];
    const { side, tIdx, card } = target;
    eList.push({ isFight: true, tIdx, startNumIdx: side, tNumIdx: ATTACKNUMIDXS[side] });
    return resolution.resolve(run.owner._id, [card._id]);
  },

  [EDuelEffect.LIAN_JI](resolution, { cell }, eList) {
    eList.push({ isLianJi: true, afterFightList: resolution.fightUnlessMarked(cell) });
  },

  [EDuelEffect.RAISE_SOME]: changeHand(true, 1),
  [EDuelEffect.RAISE_ALL]: changeHand(true, 1),
  [EDuelEffect.LOWER_SOME]: changeHand(false, -1),
  [EDuelEffect.LOWER_ALL]: changeHand(false, -1),

  [EDuelEffect.REMOVE_SELF](resolution, { owner }, eList) {
    eList.push(...remove(resolution, owner._id));
  },

  [EDuelEffect.REMOVE_BEATEN](resolution, { owner }, eList) {
    // Cards that have already left the board add no entry.
    for (const id of resolution.round.attack_id0[owner._id] ?? []) eList.push(...remove(resolution, id));
  },

  [EDuelEffect.LONG_RANGE](resolution, { owner, cell, num }, eList) {
    const { board, state } = resolution;
    // With num 1 the target lies exactly two cells away, so from cell 0 to the right it is cell 2.
    const distance = Number(num) + 1;
    const beaten: number[] = [];
    for (const side of SIDES) {
      const enemyAt = (steps: number) => {
        const tIdx = cellBeside(cell, side, steps, state.COL);
        const card = tIdx === undefined ? undefined : board[tIdx];
        return card && card.isSelf !== owner.isSelf ? { card, tIdx: tIdx! } : undefined;
      };
      const target = enemyAt(distance);
      // Only enemies in between block the way; the owner's own cards don't.
      const isBlocked = Array.from({ length: distance - 1 }, (_, index) => enemyAt(index + 1)).some(Boolean);
      if (!target || isBlocked || !beats(owner, side, target.card)) continue;
      beaten.push(target.card._id);
      eList.push({ isFight: true, tIdx: target.tIdx, startNumIdx: side, tNumIdx: ATTACKNUMIDXS[side] });
    }
    return resolution.resolve(owner._id, beaten);
  },

  [EDuelEffect.SWAP](resolution, { owner, cell }, eList) {
    const { board } = resolution;
    // Only the first enemy found changes places with the owner.
    const [neighbour] = resolution.enemiesAround(cell);
    if (!neighbour) return;
    const { card, cell: newIdx } = neighbour;
    board[newIdx] = owner;
    board[cell] = card;
    const changeList = [
      { idx: newIdx, cardD: copyCardD(owner) },
      { idx: cell, cardD: copyCardD(card) },
    ];
    // The board is already swapped and the copies are taken, so the fight starts from the new cell
    // and can't alter what the entry shows of the swap.
    eList.push({ isChangeIdx: true, newIdx, changeList, afterFightList: resolution.fight(newIdx) });
  },

  [EDuelEffect.JIAN_TA](resolution, { owner }, eList) {
    const turned = resolution.round.attack_id[owner._id] ?? [];
    // Each cell is looked up just before its card fights, as an earlier fight in the list may have
    // moved cards.
    const afterFightList = turned.flatMap((id) => resolution.fightUnlessMarked(resolution.cellOf(id)));
    eList.push({ isJianTa: true, afterFightList });
  },

  [EDuelEffect.MOVE](resolution, { owner, cell }, eList) {
    const { board, state } = resolution;
    // The first free cell counts, in the order up, left, down, right: from cell 0 that is 3, or 1
    // if 3 is taken.
    const newIdx = SIDES.map((side) => cellBeside(cell, side, 1, state.COL)).find(
      (beside) => beside !== undefined && !board[beside],
    );
    if (newIdx === undefined) return;
    board[newIdx] = owner;
    delete board[cell];
    // A change without `cardD` makes `Duel` empty that cell.
    const changeList = [{ idx: newIdx, cardD: copyCardD(owner) }, { idx: cell }];
    eList.push({ isMoveIdx: true, newIdx, changeList, afterFightList: resolution.fightUnlessMarked(newIdx) });
  },

  [EDuelEffect.LOWER_NEIGHBOURS](resolution, { cell, num }, eList) {
    for (const enemy of resolution.enemiesAround(cell)) eList.push(lower(enemy.card, enemy.cell, Number(num)));
  },

  // Needs no win, unlike the counter: whatever card is found on that side loses the amount on all
  // its numbers.
  [EDuelEffect.LOWER_ENTERING](resolution, run, eList) {
    const target = cardEntering(resolution, run);
    if (target) eList.push(lower(target.card, target.tIdx, Number(run.num)));
  },
};
