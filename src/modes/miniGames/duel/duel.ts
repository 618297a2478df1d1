import { getRandomItems } from '@/core/math/random';
import { beats, CELLS, COLUMNS, copyCards, enemiesAround, initTDPArmor, instanceCardD } from './duelCards';
import { roundStartOrEnd, TDPFight } from './duelRules';
import type { DuelAction, DuelCard, DuelCards, DuelEntry, DuelState, DuelTable } from './duelTypes';

export interface DuelMove {
  place: number;
  cell: number;
}

/** A card that has to be drawn again, on a cell or in a hand. */
export interface DuelRedraw {
  entry: DuelEntry;
  idx: number;
  card: DuelCard;
  /** What lay there before. */
  was: DuelCard | undefined;
}

/** What happens next on the table: an action, or a removed card that leaves once its last skill has been played. */
export type DuelStep = { action: DuelAction } | { leaves: number };

/** The steps of an action list. Whatever an action has set off comes right after it, as it did in the rules. */
export function* stepsOf(list: readonly DuelAction[]): Generator<DuelStep> {
  for (const action of list) {
    yield { action };
    for (const entry of action.eList) {
      if ('afterFightList' in entry) yield* stepsOf(entry.afterFightList);
      if (!('extraFightList' in entry)) continue;
      yield* stepsOf(entry.extraFightList);
      for (const { idx } of entry.changeList) yield { leaves: idx! };
    }
  }
}

/** The table of a running duel. It changes only when a card is placed and by the steps that are played. */
export class Duel implements DuelTable {
  cardDatas: DuelCards = {};
  selfCardDs: DuelCards;
  enemyCardDs: DuelCards;

  constructor(
    selfIds: readonly number[],
    enemyIds: readonly number[],
    readonly selfCardPool: number[] = [],
    readonly enemyCardPool: number[] = [],
  ) {
    const handOf = (ids: readonly number[], isSelf: boolean): DuelCards =>
      Object.fromEntries(ids.map((id, place) => [place, instanceCardD(id, isSelf, place)]));
    this.selfCardDs = handOf(selfIds, true);
    this.enemyCardDs = handOf(enemyIds, false);
  }

  hand(isSelf: boolean): DuelCards {
    return isSelf ? this.selfCardDs : this.enemyCardDs;
  }

  /** Puts a hand card on the board. It begins there with all skills of its row. */
  place(isSelf: boolean, { place, cell }: DuelMove, nodeKey = 0): DuelCard {
    const held = this.hand(isSelf)[place]!;
    held.isIdle = false;
    const card = instanceCardD(held.cardInfo, isSelf, nodeKey, held.nums, false);
    initTDPArmor(card);
    return (this.cardDatas[cell] = card);
  }

  /** A copy for the rules. Only the pools are the table's own. */
  stateFor(placed?: DuelCard): DuelState {
    return {
      cardDatas: copyCards(this.cardDatas),
      selfCardDs: copyCards(this.selfCardDs),
      enemyCardDs: copyCards(this.enemyCardDs),
      selfCardPool: this.selfCardPool,
      enemyCardPool: this.enemyCardPool,
      s_id: placed?._id,
      COL: COLUMNS,
    };
  }

  attack(placed: DuelCard): DuelAction[] {
    return TDPFight(this.stateFor(placed));
  }

  round(isStart: boolean): DuelAction[] {
    return roundStartOrEnd(this.stateFor(), isStart);
  }

  /** Takes over what an action has changed. Returns the cards to draw again, in order. */
  apply({ idx, skillIdx, eList, isRemoveSkill, removeSkills = [] }: DuelAction): DuelRedraw[] {
    const acting = this.cardDatas[idx]?._id;
    const redraws = eList.flatMap((entry) => this.change(entry));
    const lost = isRemoveSkill && acting ? [...removeSkills, [acting, skillIdx] as const] : removeSkills;
    for (const [id, index] of lost) {
      const card = Object.values(this.cardDatas).find(({ _id }) => _id === id);
      if (card) card.skillData.skillDs[index]!.hide = true;
    }
    return redraws;
  }

  private change(entry: DuelEntry): DuelRedraw[] {
    if (!('changeList' in entry) || 'isRemove' in entry) return [];
    const isInHand = 'isChangeHold' in entry || 'isAddHoldNum' in entry;
    const cards = isInHand ? this.hand(entry.isSelf) : this.cardDatas;
    const before = { ...cards };
    return entry.changeList.flatMap(({ idx = this.cellOf(entry.changeList[0]!.cardD!._id), cardD: card }) => {
      if (idx === undefined) return [];
      const was = before[idx];
      if (!card) {
        delete cards[idx];
        return [];
      }
      cards[idx] = card;
      return [{ entry, idx, card, was }];
    });
  }

  private cellOf(cardId: number): number | undefined {
    const found = Object.entries(this.cardDatas).find(([, { _id }]) => _id === cardId);
    return found && Number(found[0]);
  }

  leave(cell: number): DuelCard | undefined {
    const card = this.cardDatas[cell];
    delete this.cardDatas[cell];
    return card;
  }

  freeCells(): number[] {
    return Array.from({ length: CELLS }, (_, cell) => cell).filter((cell) => !this.cardDatas[cell]);
  }

  /** The cells that each side holds. */
  getSelfEnemyIdxs(): { self: number[]; enemy: number[] } {
    const cells = Object.keys(this.cardDatas).map(Number);
    return {
      self: cells.filter((cell) => this.cardDatas[cell]!.isSelf),
      enemy: cells.filter((cell) => !this.cardDatas[cell]!.isSelf),
    };
  }

  /** A move needs a free cell and an unplayed card. */
  isGameOver(isSelfNext: boolean): boolean {
    return !this.freeCells().length || !Object.values(this.hand(isSelfNext)).some(({ isIdle }) => isIdle);
  }

  /** Plays the first unplayed card where its numbers beat a neighbour, and else anywhere. */
  robot(isSelf: boolean): DuelMove | undefined {
    const [place, card] = Object.entries(this.hand(isSelf)).find(([, { isIdle }]) => isIdle) ?? [];
    const cells = this.freeCells();
    if (!card || !cells.length) return undefined;
    const wins = (cell: number) =>
      [...enemiesAround(this.cardDatas, cell, isSelf)].some((enemy) => beats(card, enemy.side, enemy.card));
    return { place: Number(place), cell: cells.find(wins) ?? getRandomItems(cells)[0]! };
  }
}
