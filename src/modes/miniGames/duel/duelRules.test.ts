import { afterEach, expect, it, vi } from 'vitest';
import '#content/testing';
import { skillId, type SkillName } from '#content/modes/miniGames/duel/skills';
import { seed } from '@/battle/sim/random';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { Duel } from './duel';
import { initTDPArmor, instanceCardD, STARTING_DECK } from './duelCards';
import { roundStartOrEnd, TDPFight } from './duelRules';
import { type DuelAction, type DuelCards, type DuelState, EDuelEffect } from './duelTypes';
import { play, playDuel } from './testing';

afterEach(() => void vi.restoreAllMocks());

type Lying = [cell: number, figure: number | number[], ...skills: SkillName[]];

/** A table with the player's card on the first cell, which has just been placed, and others around it. */
function tableOf(placed: Lying, enemies: Lying[], own: Lying[] = []): DuelState {
  const cardDatas: DuelCards = {};
  const lay = ([cell, figure, ...skills]: Lying, isSelf: boolean) => {
    const nums = Array.isArray(figure) ? figure : Array.from({ length: 4 }, () => figure);
    const card = instanceCardD({ figure: nums, skill: skills.map(skillId) }, isSelf, cell, nums, false);
    initTDPArmor(card);
    return (cardDatas[cell] = card);
  };
  for (const card of enemies) lay(card, false);
  for (const card of own) lay(card, true);
  const { _id: s_id } = lay(placed, true);
  return { cardDatas, selfCardDs: {}, enemyCardDs: {}, selfCardPool: [], enemyCardPool: [], s_id, COL: 3 };
}

/** The owner of every cell, row by row: own, enemy or none. */
const owners = ({ cardDatas }: Pick<DuelState, 'cardDatas'>): string =>
  Array.from({ length: 9 }, (_, cell) => (cardDatas[cell] ? (cardDatas[cell].isSelf ? 'o' : 'e') : '.')).join('');

/** The own card enters, then its turn ends. */
it.each<[what: string, placed: Lying, enemies: Lying[], own: Lying[], after: string]>([
  ['a higher number turns, an equal one does not', [4, 5], [[1, 4], [3, 5]], [], '.o.eo....'],
  ['rows do not touch at their ends', [3, 9], [[2, 1]], [], '..eo.....'],
  ['armour saves once', [4, 5], [[1, 4, 'armor']], [], '.e..o....'],
  ['a sting strikes first and ends the placement', [4, 5], [[1, 6, 'sting'], [3, 1]], [], '.e.ee....'],
  ['a frightened card loses a close fight', [4, 5], [[1, 4, 'menace']], [], '.e..o....'],
  ['what was devoured leaves its cell', [4, 5, 'devour'], [[1, 4]], [], '....o....'],
  ['smoke belongs to nobody', [4, 5], [[1, 4, 'smoke']], [], '....o....'],
  ['a volley passes over an own card', [6, 5, 'volley'], [[0, 4]], [[3, 1]], 'o..o..o..'],
  ['but not over an enemy', [6, 3, 'volley'], [[0, 2], [3, 4]], [], 'e..e..o..'],
  ['a soft side is found behind a hard one', [4, 5, 'pierce'], [[1, [9, 9, 9, 2]]], [], '.o..o....'],
  ['turned cards trample on', [4, 5, 'trample'], [[1, 4], [0, 3]], [], 'oo..o....'],
  ['a swap fights from the other side', [4, [1, 1, 5, 1], 'swap'], [[1, 9], [7, 4]], [], '.o..e..e.'],
  ['a charge moves down from a corner with only that way', [0, 5, 'charge'], [[1, 9], [6, 4]], [], '.e.o..o..'],
])('%s', (_, placed, enemies, own, after) => {
  const state = tableOf(placed, enemies, own);
  TDPFight(state);
  expect(owners(state)).toBe(after);
}); // prettier-ignore

it('tells a double win in one piece: both fights, both turns, then what the cards have lost', () => {
  const list = TDPFight(tableOf([4, 5], [[1, 4], [7, 4]])); // prettier-ignore
  const kinds = ({ idx, eList, removeSkills }: DuelAction) =>
    removeSkills ? 'lost' : `${idx} ${eList.map((entry) => Object.keys(entry)[0]).join()}`;
  expect(list.map(kinds)).toEqual(['4 isFight,isFight', '1 isFlip', '7 isFlip', 'lost']);
});

it('ends a fight that would go on for ever', () => {
  const state = tableOf([4, 5, 'frenzy'], [[1, 4, 'dodge']]);
  const [frenzy, dodge] = [4, 1].map((cell) => state.cardDatas[cell]!.skillData.skillDs[0]!);
  delete frenzy!.type;
  dodge!.num = 1;
  TDPFight(state);
  expect(owners(state)).toBe('.e..o....');
});

it('changes hands only by idle cards, and refills played places from the pool', () => {
  const duel = new Duel(STARTING_DECK, STARTING_DECK, [103006]);
  duel.place(true, { place: 2, cell: 0 });
  const owner = duel.cardDatas[0]!;
  const act = (effect: EDuelEffect, num: number | [[number, number]]) => {
    owner.skillData.skillDs = [{ trigger: 'roundStart', effect, num, hide: false }];
    play(duel, duel.round(true));
  };
  const sums = (isSelf: boolean) =>
    Object.values(duel.hand(isSelf)).map(({ nums }) => nums.reduce((sum, num) => sum + num));
  const [own, other] = [sums(true), sums(false)];
  act(EDuelEffect.RAISE_ALL, 1);
  act(EDuelEffect.LOWER_SOME, [[2, 1]]);
  expect(sums(true).map((sum, place) => sum - own[place]!)).toEqual([4, 4, 0, 4, 4]);
  expect(
    sums(false)
      .map((sum, place) => other[place]! - sum)
      .toSorted(),
  ).toEqual([0, 0, 0, 4, 4]);
  act(EDuelEffect.CHANGE_HOLD, 2);
  expect([duel.selfCardDs[2]!.cardInfo.id, duel.selfCardDs[2]!.isIdle, duel.selfCardPool]).toEqual([103006, true, []]);
});

it('leaves the table as the rules left their copy, whatever the cards do to each other', () => {
  vi.spyOn(Math, 'random').mockImplementation(seed(3));
  const ids = Object.keys(gxls.getter.getConfigByName(EXlsName.TIDEMARK_CARD)!).map(Number);
  const anyFive = () => Array.from({ length: 5 }, () => ids[Math.floor(Math.random() * ids.length)]!);
  const seen = ({ cardDatas, selfCardDs, enemyCardDs }: Duel | DuelState) =>
    [cardDatas, selfCardDs, enemyCardDs].map((cards) =>
      Object.entries(cards).map(([place, { _id, nums, isSelf, isIdle, skillData }]) => [
        place,
        _id,
        isSelf,
        isIdle,
        ...nums,
        ...skillData.skillDs.map(({ hide }) => hide),
        ...(skillData.armors ?? []).map(({ num }) => num),
      ]),
    );
  for (let game = 0; game < 150; game++) {
    const duel = new Duel(anyFive(), anyFive(), anyFive(), anyFive());
    for (let isSelf = true; !duel.isGameOver(isSelf); isSelf = !isSelf) {
      const state = duel.stateFor(duel.place(isSelf, duel.robot(isSelf)!));
      play(duel, TDPFight(state));
      expect(seen(duel)).toEqual(seen(state));
      play(duel, roundStartOrEnd(duel.stateFor(), false));
    }
  }
});

/** Of a hundred games with the given cards, for somebody who looks one move ahead. */
it.each([
  [1, 'plain', 70, 85],
  [2, 'dodging', 62, 77],
  [3, 'stinging', 54, 69],
  [4, 'growing', 47, 62],
  [5, 'armoured', 39, 54],
  [6, 'all of it', 32, 47],
])('duellist %i (%s) loses between %i and %i of 100', (id, _, least, most) => {
  vi.spyOn(Math, 'random').mockImplementation(seed(id));
  const games = 200;
  let won = 0;
  for (let game = 0; game < games; game++) won += Number(playDuel(STARTING_DECK, [], id, 'thinks'));
  expect((100 * won) / games).toBeGreaterThan(least);
  expect((100 * won) / games).toBeLessThan(most);
});
