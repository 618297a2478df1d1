/*
 * Checks how actors keep attributes, hit points and rage, and how they take turns. The first
 * groups call methods on one fresh unit and read its fields. The later ones play whole battles and
 * compare the reports, because there the order of events matters.
 */
import { describe, expect, it } from 'vitest';
import type { BaseSkill } from '../effects/skill';
import { EAttrName } from '../terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '../terms/effectTerms';
import { battle, buff, card, type CardCells, effect, play, role, strike } from '../testing';

const unit = (cells: CardCells = {}) => battle([card(1, cells)], [card(11)]).self.cards[0]!;
/**
 * The effect comes from a battle of its own, so its actor is never the unit under test. That
 * matters for healing, since a unit that heals itself does not become its own `friendly`.
 */
const source = (id = 11) => battle([card(id)], [card(99)]).self.cards[0]!.normal as BaseSkill;

describe('attributes', () => {
  it('change by the rules of their kind and are read rounded up', () => {
    const actor = unit({ attr: { attack: 1000, hp: 1001, criticalPer: 100 } });
    actor.setTemp(EAttrName.ATTACK_PER, 2000, true);
    expect(actor.attack).toBe(1200);
    actor.setTemp(EAttrName.ATTACK, 100);
    // The percentage also raises the flat change: (1000 + 100) × 1.2 = 1320.
    expect(actor.attack).toBe(1320);
    actor.setTemp(EAttrName.ATTACK, 5000, true);
    // A percentage stored under `attack` is never read, because the formula looks only at
    // `attackPer`.
    expect(actor.attack).toBe(1320);

    actor.setTemp(EAttrName.CRITICAL_PER, 500);
    // For a secondary attribute it is the other way round: the flat change is ignored, and only
    // the one with `isPercent` is added, 100 + 500.
    expect(actor.getRealAttr(EAttrName.CRITICAL_PER)).toBe(100);
    actor.setTemp(EAttrName.CRITICAL_PER, 500, true);
    expect(actor.getRealAttr(EAttrName.CRITICAL_PER)).toBe(600);

    actor.setTemp(EAttrName.HP_PER, 1000, true);
    // 1001 × 1.1 = 1101.1 is rounded up to 1102. Raising the maximum does not heal, so `curHp`
    // stays at 1001.
    expect([actor.hp, actor.curHp]).toEqual([1102, 1001]);
    expect([actor.getRealAttr(EAttrName.MISS_PER), actor.getRealAttr('unknown' as never)]).toEqual([0, 0]);
  });

  // 100 raised by 11 % is slightly above 111 in double precision, and rounds up.
  it('keep the rounding errors of double precision', () => {
    const actor = unit();
    actor.setTemp(EAttrName.ATTACK_PER, 1100, true);
    expect(actor.attack).toBe(112);
  });
});

describe('hit points', () => {
  // Shares are taken of the maximum and floored: 999 × 0.5 gives 499, and -10.5 becomes -11. In
  // the last case the shield of 100 lets 50 of the first blow through and then nothing stops the
  // second, so 1000 - 50 - 150 = 800.
  it.each<[string, CardCells, number[], number]>([
    ['a share of the maximum', {}, [-0.25], 750],
    ['a share, rounded down', { attr: { hp: 999 }, curHp: 1 }, [0.5], 500],
    ['fractions go down', {}, [-10.5], 989],
    ['never above the maximum', { curHp: 900 }, [500], 1000],
    ['the shield breaks once', { attr: { shieldIncr: 100 } }, [-150, -150], 800],
  ])('%s', (_name, cells, changes, left) => {
    const actor = unit(cells);
    for (const change of changes) actor.addHp(source(), change);
    expect(actor.curHp).toBe(left);
  });

  it('record their source and are counted before shields', () => {
    const actor = unit({ attr: { shieldIncr: 500 } });
    const attack = source();
    actor.addHp(attack, -300);
    // The shield absorbs the whole blow, yet both counters show the full 300.
    expect([actor.fightInfo.def, attack.actor.fightInfo.harm, actor.shield]).toEqual([300, 300, 200]);
    expect(actor.friendly).toBeUndefined();
    actor.addHp(attack, 10);
    expect(actor.friendly).toBe(attack.actor);
  });

  it('an unbending card survives a blow below 0, not one to exactly 0', () => {
    const unbending = effect(5, {
      triggerType: ETriggerType.INITIALIZATION,
      buffs: [buff(6, { effectType: EEffectType.UNBENDING })],
    });
    // The buff acts only when hit points drop below 0. A blow of 10 leaves exactly 0 and the card
    // dies, while 11 leaves -1, which is set to 1.
    for (const [blow, left] of [
      [-10, 0],
      [-11, 1],
    ] as const) {
      const actor = unit({ skills: [unbending], attr: { hp: 10 } });
      actor.addHp(source(), blow);
      expect(actor.curHp).toBe(left);
    }
  });
});

describe('rage', () => {
  it('starts at the base unless carried over, and never falls below 0', () => {
    // A negative `curMp` means that nothing was carried over.
    expect(unit({ attr: { mp: 50 }, curMp: -1 }).curMp).toBe(50);
    const actor = unit({ attr: { mp: 50 }, curMp: 10 });
    actor.addMp(source(), 0.5);
    // Half of the base rage of 50 is 25, added to the 10 carried over.
    expect(actor.curMp).toBe(35);
    actor.addMp(source(), -60);
    expect(actor.curMp).toBe(0);
  });
});

describe('a turn', () => {
  /** Disables unit 1 for two of its turns, from the start of the round. */
  const hindered = (...kinds: EEffectType[]) =>
    effect(5, {
      triggerType: ETriggerType.START,
      buffs: kinds.map((effectType, i) =>
        buff(20 + i, { effectType, targetType: ETargetType.SELF, chance: 10000, effectCount: 2 }),
      ),
    });

  // Rage of 100 just reaches the cost of the skill, and 99 does not. The last two cases differ in
  // order: a unit that cannot act counts down before it passes, whereas one that merely has no
  // usable attack passes first. An indented line is reported under the effect that caused it.
  it.each<[string, EEffectType[], number, string[]]>([
    ['with rage: the skill', [], 100, ['1 attack#2 11:-200', '  1 mp#2 1:-100']],
    ['without: the normal attack', [], 99, ['1 attack#1 11:-100', '  1 mp#1 1:20']],
    [
      'silenced: the normal attack',
      [EEffectType.SILENT],
      100,
      ['1 attack#1 11:-100', '  1 mp#1 1:20', '1 count_decr#20 1:0'],
    ],
    ['stunned: counts down, then passes', [EEffectType.DIZZINESS], 100, ['1 count_decr#20 1:0', '1 none_act#-1']],
    [
      'silenced and trammelled: passes, then counts down',
      [EEffectType.SILENT, EEffectType.TRAMMEL],
      100,
      ['1 none_act#-1', '1 count_decr#20 1:0', '1 count_decr#21 1:0'],
    ],
  ])('%s', (_name, kinds, curMp, expected) => {
    const fight = battle([card(1, { skills: [hindered(...kinds)], curMp })], [card(11, { attr: { attack: 0 } })]);
    // Only the opening reports are compared, so the rest of the battle may change freely.
    expect(play(fight).slice(0, expected.length)).toEqual(expected);
  });
});

describe('a role', () => {
  it('uses its skills in turn, one each round', () => {
    const skills = [61, 62, 63].map((id) => ({ ...strike, id, triggerType: ETriggerType.PASSIVE }));
    const fight = battle({ cards: [card(1)], role: { ...role(skills), baseAttr: { attack: 1 } } }, [card(11)], {
      round: 4,
    });
    fight.autoRun();
    // The role's skill is the first report of each round. In round 4 the index (4 - 1) % 3 is 0,
    // so the rotation returns to 61.
    expect(fight.getReports().map((round) => round[0]!.id)).toEqual([61, 62, 63, 61]);
  });
});
