// The rules of the card duel. They change the table that they are given, and report what happened in order.
import { beats, ATTACKNUMIDXS, CELLS, copyCardD, enemiesAround, type Side } from './duelCards';
import { duelEffects } from './duelEffects';
import {
  type DuelAction,
  type DuelCard,
  type DuelCards,
  type DuelEntry,
  type DuelState,
  type DuelTrigger,
  EDuelEffect,
  EDuelSkillType,
  type RoundData,
} from './duelTypes';

/** More skills than a resolution needs, so that cards which provoke each other for ever come to an end. */
const MAX_RUNS = 60;

const typeHolds = ({ type }: { type?: EDuelSkillType[] }, ...kinds: EDuelSkillType[]): boolean =>
  !!type?.some((kind) => kinds.includes(kind));

/** All that follows from one placement, or from the start or end of a turn. */
export class Resolution {
  readonly round: RoundData = { once: [], attack_id0: {}, attack_id: {}, runs: 0 };

  constructor(readonly state: DuelState) {
    state.roundData = this.round;
  }

  get board(): DuelCards {
    return this.state.cardDatas;
  }

  cellOf(cardId: number | undefined): number | undefined {
    for (let cell = 0; cell < CELLS; cell++) if (this.board[cell]?._id === cardId) return cell;
    return undefined;
  }

  enemiesAround(cell: number, isSelf = this.board[cell]!.isSelf) {
    return enemiesAround(this.board, cell, isSelf, this.state.COL);
  }

  /** Runs a card's skills for a trigger, wherever it stands by then. */
  trigger(cardId: number, trigger: DuelTrigger): DuelAction[] {
    const cell = this.cellOf(cardId);
    if (cell === undefined) return [];
    return this.board[cell]!.skillData.skillDs.flatMap((skill, index) =>
      skill.trigger === trigger ? this.apply(cardId, index) : [],
    );
  }

  /** Runs one skill. The triggers of an entering card name the owner's side on which it stands. */
  apply(ownerId: number, skillIdx: number, side?: Side): DuelAction[] {
    const cell = this.cellOf(ownerId);
    const owner = cell === undefined ? undefined : this.board[cell]!;
    const skill = owner?.skillData.skillDs[skillIdx];
    if (!owner || !skill || skill.hide || skill.effect === EDuelEffect.DODGE || skill.effect === EDuelEffect.ARMOR)
      return [];
    if (typeHolds(skill, EDuelSkillType.ONCE, EDuelSkillType.CONSUMED)) {
      if (this.round.once.some(([id, index]) => id === ownerId && index === skillIdx)) return [];
      this.round.once.push([ownerId, skillIdx]);
    }
    if (++this.round.runs > MAX_RUNS) return [];

    const action: DuelAction = { idx: cell!, skillIdx, eList: [] };
    // Before the effect, so that the copies that it takes of its owner know that the skill is used up.
    if (typeHolds(skill, EDuelSkillType.CONSUMED)) action.isRemoveSkill = skill.hide = true;
    const after = duelEffects[skill.effect!]?.(this, { owner, cell: cell!, num: skill.num, side }, action.eList) ?? [];
    return [action, ...after];
  }

  /** Compares the card's numbers with those of its neighbours. */
  fight(cell: number): DuelAction[] {
    const card = this.board[cell]!;
    const beaten = [...this.enemiesAround(cell)].filter((enemy) => beats(card, enemy.side, enemy.card));
    const eList = beaten.map(({ cell: tIdx, side }): DuelEntry => ({
      isFight: true,
      tIdx,
      startNumIdx: side,
      tNumIdx: ATTACKNUMIDXS[side],
    }));
    const ids = beaten.map((enemy) => enemy.card._id);
    return [{ idx: cell, skillIdx: -1, eList }, ...this.resolve(card._id, ids)];
  }

  fightUnlessMarked(cell: number | undefined): DuelAction[] {
    const card = cell === undefined ? undefined : this.board[cell];
    return card && !card.skillData.attackOnce ? this.fight(cell!) : [];
  }

  /** Lets beaten cards defend themselves or change sides, with everything that this sets off. */
  resolve(attackerId: number, beaten: number[]): DuelAction[] {
    if (!beaten.length) return [];
    const { attack_id0, attack_id } = this.round;
    const list: DuelAction[] = [];

    attack_id0[attackerId] = beaten;
    list.push(...this.trigger(attackerId, 'attackAfter0'));
    delete attack_id0[attackerId];
    for (const id of beaten) list.push(...this.trigger(id, 'attackAfter1'));

    const turned: number[] = [];
    const removeSkills: [number, number][] = [];
    for (const id of beaten) {
      const cell = this.cellOf(id);
      const escape = cell === undefined ? undefined : this.defend(cell);
      if (escape) {
        list.push(escape);
        continue;
      }
      turned.push(id);
      if (cell === undefined) continue;
      const card = this.board[cell]!;
      card.isSelf = !card.isSelf;
      const changeList = [{ idx: cell, cardD: copyCardD(card) }];
      list.push({ idx: cell, skillIdx: -1, eList: [{ isFlip: true, tIdx: cell, changeList }] });
      card.skillData.skillDs.forEach((skill, index) => {
        if (skill.hide || !typeHolds(skill, EDuelSkillType.LOST_BY_TURNING)) return;
        skill.hide = true;
        removeSkills.push([id, index]);
      });
    }
    list.push({ idx: -1, skillIdx: -1, eList: [], removeSkills });

    if (turned.length) {
      attack_id[attackerId] = turned;
      list.push(...this.trigger(attackerId, 'successful0'));
      delete attack_id[attackerId];
      for (const id of turned) list.push(...this.trigger(id, 'successful1'));
    }
    list.push(...this.trigger(attackerId, 'attackEnd'));
    return list;
  }

  /** Returns how a beaten card escapes, if it does. */
  private defend(cell: number): DuelAction | undefined {
    const card = this.board[cell]!;
    const { skillDs, armors } = card.skillData;
    const escapeBy = (skillIdx: number, changeList: { idx: number; cardD: DuelCard }[]): DuelAction => ({
      idx: cell,
      skillIdx,
      eList: [{ isMiss: true, tIdx: cell, changeList }],
    });

    const dodge = skillDs.findIndex(
      ({ hide, trigger, effect, num }) =>
        !hide && trigger === 'defense' && effect === EDuelEffect.DODGE && Math.random() < Number(num),
    );
    if (dodge >= 0) return escapeBy(dodge, []);

    const armor = armors?.find(({ num }) => num > 0);
    if (!armor) return undefined;
    armor.num--;
    const action = escapeBy(armor.skillIdx, [{ idx: cell, cardD: copyCardD(card) }]);
    const skill = skillDs[armor.skillIdx]!;
    if (!armor.num && typeHolds(skill, EDuelSkillType.CONSUMED)) action.isRemoveSkill = skill.hide = true;
    return action;
  }
}

/** The neighbours' skills against a card that enters. The first one that turns or removes it is the last. */
function enter(resolution: Resolution, placed: DuelCard, list: DuelAction[]): boolean {
  const { isSelf, _id } = placed;
  for (const trigger of ['enter11', 'enter1'] as const) {
    const cell = resolution.cellOf(_id)!;
    for (const { card, side } of resolution.enemiesAround(cell, isSelf))
      for (const [index, skill] of card.skillData.skillDs.entries()) {
        if (skill.trigger !== trigger) continue;
        list.push(...resolution.apply(card._id, index, ATTACKNUMIDXS[side]));
        if (resolution.cellOf(_id) === undefined || placed.isSelf !== isSelf) return false;
      }
  }
  return true;
}

/** What follows from placing the card `s_id`. */
export function TDPFight(state: DuelState): DuelAction[] {
  const resolution = new Resolution(state);
  const cell = resolution.cellOf(state.s_id);
  if (cell === undefined) return [];
  const placed = state.cardDatas[cell]!;
  const list: DuelAction[] = [];
  if (!enter(resolution, placed, list)) return list;
  list.push(...resolution.trigger(placed._id, 'attackBefore0'));
  list.push(...resolution.fightUnlessMarked(resolution.cellOf(placed._id)));
  return list;
}

/** What the cards on the board do at the start or the end of a turn. */
export function roundStartOrEnd(state: DuelState, isStart: boolean): DuelAction[] {
  const resolution = new Resolution(state);
  const list: DuelAction[] = [];
  for (let cell = 0; cell < CELLS; cell++) {
    const card = state.cardDatas[cell];
    if (card) list.push(...resolution.trigger(card._id, isStart ? 'roundStart' : 'roundEnd'));
  }
  return list;
}
