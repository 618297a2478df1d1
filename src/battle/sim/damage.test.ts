/*
 * Checks the damage of single attacks as exact numbers, mostly without playing a battle. `hurt`
 * builds a fresh battle with one unit on each side, asks `AttackManager` directly and returns the
 * value, which is negative, or 1 for a dodge. The table changes a few inputs at a time against a
 * baseline of 1000 attack and no defence, so a result shows what one term contributes. Separate
 * tests fix which random draw serves which step, and what happens when a unit strikes itself.
 */
import { describe, expect, it } from 'vitest';
import { AttackManager } from './damage';
import type { AttrMap } from './terms/attrName';
import type { BattleOptions, EffectConfig } from './terms/battleInput';
import { ECampType, EHurtType } from './terms/buffTerms';
import { EEffectType, ESourceKey, ETargetType, ETriggerType } from './terms/effectTerms';
import { battle, bigStrike, buff, card, effect, strike } from './testing';

/**
 * A field left out keeps the baseline that `hurt` sets: attack 1000, 10000 hit points, scale 1 and
 * a damage type that ignores defence.
 */
interface Case {
  attacker?: AttrMap;
  defender?: AttrMap;
  /**
   * The defender's camp. It selects the pair of camp attributes that counts; the attacker's camp
   * plays no part.
   */
  camp?: ECampType;
  hurtType?: EHurtType;
  scale?: number;
  attack?: EffectConfig;
  /** Passives of the attacker, and buffs that the defender starts with. */
  passives?: EffectConfig[];
  buffs?: EffectConfig[];
  options?: Partial<BattleOptions>;
}

function hurt({
  attacker,
  defender,
  camp,
  hurtType = EHurtType.REAL,
  scale = 1,
  attack = strike,
  passives = [],
  buffs,
  options,
}: Case) {
  // The battle is never run here, so the defender's buffs have to be in place from initialisation.
  // Without `buffs` this effect places nothing.
  const placed = effect(5, { triggerType: ETriggerType.INITIALIZATION, buffs });
  const fight = battle(
    [card(1, { attr: { attack: 1000, ...attacker }, skills: passives })],
    [card(11, { attr: { hp: 10000, ...defender }, camp, skills: [placed] })],
    options,
  );
  const [actor, target] = [fight.self.cards[0]!, fight.target.cards[0]!];
  // `attack` only names the skill by its id, so the attacker's card must already carry it.
  const skill = actor.skills.find(({ id }) => id === attack.id)!;
  const before = [actor.attack, target.hpPercent];
  const result = new AttackManager(actor, target, skill).getHurt(hurtType, scale);
  // The calculation has to leave both units as they were. A conditional `attackPer` that wasn't
  // taken back would leave the attack at 1100 instead of 1000.
  expect([actor.attack, target.hpPercent]).toEqual(before);
  return result.value;
}

/**
 * A passive that adds 1000 parts of 10000 while its condition holds. With `harmIncr` that turns
 * 1000 damage into 1100.
 */
const condition = (triggerType: ETriggerType, key: 'harmIncr' | 'attackPer', cells: Partial<EffectConfig> = {}) =>
  effect(7, { triggerType, ext: [{ key, value: 1000, isPercent: true }], ...cells });

describe('the damage of one attack', () => {
  // Rates are in parts of 10000. The scale of a normal attack, for example, is 1 + (1000 + 500) /
  // 10000 = 1.15, and the 5000 for skills is ignored. In the last row, the part of 5000 damage
  // above 30 % of 10000 hit points is 2000; half of it is cut, which leaves 4000.
  it.each<[string, Case, number]>([
    ['the attack itself against no defence', {}, -1000],
    ['physical, against equal defence: half', { defender: { def: 1000, mDef: 1 }, hurtType: EHurtType.PHYSICS }, -500],
    ['magical', { defender: { def: 1, mDef: 1000 }, hurtType: EHurtType.MAGIC }, -500],
    ['scaled before rounding', { defender: { def: 1000 }, hurtType: EHurtType.PHYSICS, scale: 1.5 }, -750],
    ['scale of a normal attack', { attacker: { normalScaleIncr: 1000, skillScaleIncr: 5000, scaleIncr: 500 } }, -1150],
    ['scale of a skill', { attacker: { normalScaleIncr: 1000, skillScaleIncr: 5000 }, attack: bigStrike }, -1500],
    ['least damage', { attacker: { attack: 3 } }, -10],
    ['a dodge', { defender: { missPer: 10000 } }, 1],
    ['critical', { attacker: { criticalPer: 10000, criticalIncr: 2000 } }, -1700],
    [
      'critical, resisted to no less than one',
      { attacker: { criticalPer: 10000 }, defender: { criticalDecr: 9000 } },
      -1000,
    ],
    [
      'against fire',
      { camp: ECampType.FIRE, attacker: { harmFireIncr: 2000, harmWindIncr: 9 }, defender: { harmFireDecr: 500 } },
      -1150,
    ],
    ['against yin: as wind', { camp: ECampType.YIN, attacker: { harmWindIncr: 2000 } }, -1200],
    ['increase less reduction', { attacker: { harmIncr: 3000 }, defender: { harmDecr: 1000 } }, -1200],
    ['no less than the least factor', { defender: { harmDecr: 20000 } }, -100],
    [
      'increase by kind',
      { hurtType: EHurtType.PHYSICS, attacker: { defIncr: 1000, mDefIncr: 7 }, defender: { defDecr: 500 } },
      -1050,
    ],
    ['normal term', { attacker: { normalIncr: 1000, skillIncr: 5000 }, defender: { normalDecr: 500 } }, -1050],
    [
      'skill term',
      { attack: bigStrike, attacker: { normalIncr: 1000, skillIncr: 5000 }, defender: { skillDecr: 500 } },
      -1450,
    ],
    [
      'against players: what the defender has',
      { attacker: { pvpIncr: 9000 }, defender: { pvpIncr: 2000 }, options: { isPvp: true } },
      -1200,
    ],
    ['against players, only then', { defender: { pvpIncr: 2000 } }, -1000],
    // 100 raised by 11 % is slightly above 111 in double precision, and rounds up.
    ['rounded up as doubles have it', { attacker: { attack: 100, harmIncr: 1100 } }, -112],

    [
      'condition: healthy defender',
      { passives: [condition(ETriggerType.CONDITION_HP_HIGHER, 'harmIncr', { triggerParam: 10000 })] },
      -1100,
    ],
    [
      'condition: weak defender',
      { passives: [condition(ETriggerType.CONDITION_HP_LOWER, 'harmIncr', { triggerParam: 9999 })] },
      -1000,
    ],
    [
      'condition: a skill',
      { passives: [condition(ETriggerType.CONDITION_SKILL, 'harmIncr')], attack: bigStrike },
      -1100,
    ],
    ['condition: no skill', { passives: [condition(ETriggerType.CONDITION_SKILL, 'harmIncr')] }, -1000],
    [
      'a condition comes too late for the attack',
      { passives: [condition(ETriggerType.CONDITION_HP_HIGHER, 'attackPer')] },
      -1000,
    ],
    [
      'condition: each harm on the defender, up to a limit',
      {
        passives: [condition(ETriggerType.CONDITION_DEBUFF, 'harmIncr', { limit: { value: 2 } })],
        buffs: [21, 22, 23].map((id) => buff(id, { effectType: EEffectType.CHAIN, clearLevel: -1 })),
      },
      -1200,
    ],
    [
      'condition: each 40 rage, up to a limit',
      {
        passives: [
          effect(7, {
            triggerType: ETriggerType.CONDITION_MP,
            ext: [{ key: 'harmIncr', value: 1000, isPercent: true, chance: 40 }],
            limit: { value: 2 },
          }),
        ],
        attacker: { mp: 130 },
      },
      -1200,
    ],

    ['capped', { buffs: [buff(21, { effectType: EEffectType.HARM_DECR, key: ESourceKey.HP_MAX, value: 300 })] }, -300],
    ['capped to nothing', { buffs: [buff(21, { effectType: EEffectType.HARM_DECR })] }, -10],
    [
      'cut above a share of hit points',
      {
        attacker: { attack: 5000 },
        buffs: [
          buff(21, {
            effectType: EEffectType.HARM_DECR,
            triggerType: ETriggerType.ALTER_ATTACK_HP_PER,
            triggerParam: 3000,
            value: 0.5,
          }),
        ],
      },
      -4000,
    ],
  ])('%s', (_name, cells, expected) => {
    expect(hurt(cells)).toBe(expected);
  });

  // Seed 1 draws 0.232, 0.633, …: spread 9500 + floor(0.232 × 1001) = 9732, then the critical test.
  it('draws for the hit, the spread and the critical test, in this order and only where needed', () => {
    const spread = { hurtMin: 9500, hurtMax: 10500 };
    const half = { defender: { def: 1000 }, hurtType: EHurtType.PHYSICS };
    // The hit is certain and takes no draw, so 0.232 goes to the spread: 500 × 0.9732 = 486.6,
    // rounded up to 487.
    expect(hurt({ ...half, options: spread })).toBe(-487);
    // The second draw, 0.633, is below 0.64 and makes the hit critical: 486.6 × 1.5 = 729.9.
    // Rounding before the critical factor would give 731.
    expect(hurt({ ...half, options: { ...spread, criticalRate: 6400 } })).toBe(-730);
    expect(hurt({ ...half, options: { ...spread, criticalRate: 6300 } })).toBe(-487);
    // Without defence there is no spread, so the critical test gets the first draw, and 0.232 is
    // below 0.24.
    expect(hurt({ options: { ...spread, criticalRate: 2400 } })).toBe(-1500);
    // Here the hit test takes 0.232, which isn't below 0.23, so the attack is dodged.
    expect(hurt({ options: { hitRate: 2300 } })).toBe(1);
    expect(hurt({ options: { hitRate: 2400, criticalRate: 6400 } })).toBe(-1500);
  });

  it('lets a unit strike its own side', () => {
    const confusion = effect(5, {
      triggerType: ETriggerType.START,
      buffs: [
        buff(6, { effectType: EEffectType.CONFUSION, targetType: ETargetType.SELF, chance: 10000, effectCount: 1 }),
      ],
    });
    const fight = battle([card(1, { skills: [confusion] })], [card(11, { attr: { attack: 0 } })]);
    fight.autoRun();
    // The unit deals 100 to itself. It takes 110, because the enemy's attack of 0 still does the
    // least damage of 10.
    expect(fight.getCurInfo().self.map(({ harm, def }) => [harm, def])).toEqual([[100, 110]]);
  });
});
