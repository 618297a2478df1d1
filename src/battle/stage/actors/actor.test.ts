/*
 * Checks how a card's hit points and shields share a change, and how a skill's number is split
 * into hits.
 */
import { describe, expect, it } from 'vitest';
import { ECardSimpleType } from '../../flow/flowTypes';
import { EEffectType } from '../../sim/terms/effectTerms';
import { splitHurtNum } from '../parser/hurts';
import { CampType } from '../stageTypes';
import { CardActor } from './actor';

/**
 * The index of a buff becomes its unique id, so the array order is the order in which the shields
 * are used up.
 */
function shielded(base: number, buffs: readonly number[]): CardActor {
  const place = { id: 1, rawId: 1, animId: 0, camp: CampType.LEFT, pos: 1, slot: 1, simple: ECardSimpleType.CARD };
  const card = new CardActor({ ...place, hp: 1000, mp: 100, shield: base });
  buffs.forEach((effectValue, uniqueId) =>
    card.setBuff({ id: 31, uniqueId, num: 1, animId: 0, icon: '', effectType: EEffectType.SHIELD, effectValue }),
  );
  return card;
}

describe('a card on screen', () => {
  // In the first row the buff takes 30 of the 100 and the base shield 50, so 20 reach the hit
  // points. In the second, 300 and then 200 come out of the buffs and the base shield stays whole.
  // The last row heals a full card, which stays at 1000.
  it.each([
    { base: 50, buffs: [30], change: -100, bypass: false, hp: 980, left: [0], shield: 0 },
    { base: 50, buffs: [300, 400], change: -500, bypass: false, hp: 1000, left: [0, 200], shield: 250 },
    { base: 50, buffs: [30], change: -100, bypass: true, hp: 900, left: [30], shield: 80 },
    { base: 0, buffs: [30], change: -5000, bypass: false, hp: 0, left: [0], shield: 0 },
    { base: 0, buffs: [30], change: 70, bypass: false, hp: 1000, left: [30], shield: 30 },
  ])(
    'takes $change through shield buffs $buffs and a base shield of $base',
    ({ base, buffs, change, bypass, ...after }) => {
      const card = shielded(base, buffs);
      card.addhp(change, bypass);
      const left = card.buffsByType(EEffectType.SHIELD).map(({ effectValue }) => effectValue);
      expect({ hp: card.hp, left, shield: card.shield }).toEqual(after);
    },
  );
});

// The parts add up to the value in each row, with the remainder in the last hit: -33, -33, -34. A
// hit without a share is undefined, not 0.
it.each([
  [-100, 3, [-33, -33, -34]],
  [7, 1, [7]],
  [1, 3, [undefined, undefined, 1]],
  [3, 2, [undefined, 3]],
])('splits %i over %i hits', (value, count, parts) => {
  expect(splitHurtNum(value, count)).toEqual(parts);
});
