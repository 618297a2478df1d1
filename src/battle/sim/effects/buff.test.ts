/*
 * Checks buffs through whole battles, by the report lines they write and the state they leave.
 * Card 1 usually places the buffs on card 11 with a skill that fires at the start, and the battle
 * then runs. A report line gives the acting card, the event with the effect's id, and the targets
 * with their values; indented lines belong to the record above them. The cases cover how long
 * buffs last, what the kinds do, and which ones a clearing level reaches.
 */
import { describe, expect, it } from 'vitest';
import type { EffectConfig } from '../terms/battleInput';
import { EEffectType as E, ESourceKey, ETargetType as T, ETriggerType as G } from '../terms/effectTerms';
import { battle, buff, bigStrike, card, type CardCells, effect, play } from '../testing';

/** Places buffs at the start of the battle, on the enemy unless a buff says otherwise. */
const placing = (...buffs: EffectConfig[]) => effect(5, { triggerType: G.START, targetType: T.ENEMY, buffs });
const onEnemy = (id: number, cells: Partial<EffectConfig>) => buff(id, { targetType: T.ENEMY, ...cells });
/**
 * With an attack of 0, a strike by this card does only the least damage, which keeps the numbers
 * easy to follow.
 */
const harmless: CardCells = { attr: { attack: 0 } };

/** The lines of each round that a buff wrote. */
function life(id: number, rounds: number, cells: Partial<EffectConfig>): string[][] {
  const fight = battle([card(1, { skills: [placing(onEnemy(id, cells))] })], [card(11, harmless)], { round: rounds });
  // One list per round, empty when the buff wrote nothing in that round.
  return Array.from({ length: rounds }, (_, i) =>
    (i === 0 ? play(fight) : play(fight, i + 1)).filter((line) => line.includes(`#${id}`)),
  );
}

describe('how long a buff lasts', () => {
  // Takes a tenth of the caster's attack, not the holder's: 100 × −1000 / 10000 = −10 for each
  // run.
  const burn = {
    effectType: E.BURN,
    chance: 10000,
    ext: [{ key: 'attack', value: -1000 }],
  } satisfies Partial<EffectConfig>;

  // A count of 2 lasts two rounds for a mark. Burn at the end of a round loses one count to the
  // round and one to its own run, so it is gone after the first.
  it.each<[string, Partial<EffectConfig>, string[][]]>([
    [
      'a mark counts ends of rounds',
      { effectType: E.CHAIN, effectCount: 2 },
      [['1 count_decr#20 11:0'], ['1 buff_off#20 11:0'], []],
    ],
    [
      'burn at the start of rounds counts its runs',
      { ...burn, triggerType: G.ROUND_START, effectCount: 2 },
      [['1 hp#20 11:-10', '1 count_decr#20 11:0'], ['1 hp#20 11:-10', '1 buff_off#20 11:0'], []],
    ],
    [
      'burn at the end of rounds counts both',
      { ...burn, triggerType: G.ROUND_END, effectCount: 2 },
      [['1 count_decr#20 11:0', '1 hp#20 11:-10', '1 buff_off#20 11:0'], [], []],
    ],
    ['without a count it stays', { effectType: E.CHAIN }, [[], [], []]],
  ])('%s', (_name, cells, expected) => {
    // The skill that places the buff writes no record, so the buff's start isn't reported.
    expect(life(20, 3, cells)).toEqual(expected);
  });

  it('an immediate poison ends before it is added to its holder', () => {
    const poison = onEnemy(20, {
      effectType: E.POISON,
      chance: 10000,
      ext: [{ key: 'attack', value: -1000 }],
      effectCount: 1,
    });
    // The count makes the skill write a `count_decr` record of its own, under which the start of
    // the buff then shows up.
    const skill = { ...placing(poison), effectCount: 5 };
    const fight = battle([card(1, { skills: [skill] })], [card(11, harmless)]);
    // `init` runs the poison before it reports the start. Its only count is used up by that run,
    // so `buff_off` comes before `buff_init`.
    expect(play(fight).slice(0, 4)).toEqual([
      '1 hp#20 11:-10',
      '1 buff_off#20 11:0',
      '1 count_decr#5 11:0',
      '  1 buff_init#20 11:0',
    ]);
    // A buff that has already ended must not enter the list afterwards, or it would stay there.
    expect(fight.target.cards[0]!.buffs).toEqual([]);
  });
});

describe('what a buff does', () => {
  // Runs the battle to its end, so `holder` and `caster` show the final state and not the one
  // right after placing.
  const state = (buffs: EffectConfig[], cells: CardCells = harmless, enemy: CardCells = {}) => {
    const fight = battle([card(1, { skills: [placing(...buffs)], ...enemy })], [card(11, cells)]);
    fight.autoRun();
    return { fight, holder: fight.target.cards[0]!, caster: fight.self.cards[0]! };
  };

  it('attribute changes are applied with the buff and reverted when it ends', () => {
    const weakness = onEnemy(20, { effectType: E.ATTR, ext: [{ key: 'attackPer', value: -5000, isPercent: true }] });
    // Without a count the change is still there at the end: 100 less 50 % is 50. With a count of 1
    // it has been reverted by then.
    expect(state([weakness], {}).holder.attack).toBe(50);
    expect(state([{ ...weakness, effectCount: 1 }], {}).holder.attack).toBe(100);
    // An attribute buff that waits for a trigger never applies its changes, but still reverts them when it ends.
    expect(state([{ ...weakness, triggerType: G.ROUND_X, effectCount: 1 }], {}).holder.attack).toBe(150);
  });

  it('shields absorb in order, and a depleted one ends under the attack’s record', () => {
    // Each shield holds 1000 × 700 / 10000 = 70.
    const shield = (id: number) =>
      buff(id, { effectType: E.SHIELD, targetType: T.SELF, ext: [{ key: 'hp', value: 700 }], duplicateCount: 1 });
    const guarded = card(11, { attr: { attack: 0, shieldIncr: 10 }, skills: [placing(shield(20), shield(21))] });
    const fight = battle([card(1)], [guarded]);
    // The blow is reported in full although the shields absorb it. It uses up the 70 of buff 20
    // and takes the remaining 30 from buff 21, which keeps 40.
    expect(play(fight).slice(0, 3)).toEqual(['1 attack#1 11:-100', '  11 buff_off#20 11:0', '  1 mp#1 1:20']);
    expect(fight.target.cards[0]!.buffs.map(({ curValue }) => curValue)).toEqual([40]);
  });

  it('immunity turns damage over time into a gain of 2', () => {
    const { fight } = state(
      [
        onEnemy(20, { effectType: E.NON_HARM }),
        onEnemy(21, {
          effectType: E.BURN,
          triggerType: G.ROUND_START,
          chance: 10000,
          ext: [{ key: 'attack', value: -1000 }],
        }),
      ],
      { attr: { attack: 0 }, curHp: 500 },
    );
    // The outcome code for immunity is 2 and is added like an amount, so 500 becomes 502. The
    // strike by card 1 takes nothing either, hence `def` 0.
    expect(fight.getCurInfo().target[0]).toMatchObject({ hp: 502, def: 0 });
  });

  it('reflected damage is reported under the attack', () => {
    const mirror = placing(buff(20, { effectType: E.REFLECT, targetType: T.SELF, value: 2000 }));
    const fight = battle([card(1)], [card(11, { attr: { attack: 0 }, skills: [mirror] })]);
    // The share is 2000 in 10000 of the 100 damage. It goes back to card 1 as −20, in an entry
    // with the buff's id.
    expect(play(fight).slice(0, 3)).toEqual(['1 attack#1 11:-100', '  11 attack#20 1:-20', '  1 mp#1 1:20']);
  });

  it('a guard splits a blow, though only its target loses hit points', () => {
    const guard = placing(buff(20, { effectType: E.GUARD, targetType: T.CAMP }));
    const side = [
      card(11, { attr: { attack: 0 }, skills: [guard] }),
      card(12, { position: 4, ...harmless }),
      card(13, { position: 5, ...harmless }),
    ];
    const fight = battle([card(1)], side);
    // Three cards hold the guard, so the share is −100 / 3, rounded up to −33. Cards 12 and 13 are
    // shown with it but keep their 1000 hit points.
    expect(play(fight).slice(0, 2)).toEqual(['1 attack#1 11:-33', '  11 hp#20 12:-33 13:-33']);
    expect(fight.target.cards.map(({ curHp }) => curHp)).toEqual([967, 1000, 1000]);
  });

  it('a per-ally bonus shrinks with each ally that is killed', () => {
    const company = effect(5, {
      triggerType: G.START,
      buffs: [
        buff(20, {
          effectType: E.ACTIVE_ATTR,
          targetType: T.SELF,
          ext: [{ key: 'attackPer', value: 2000, isPercent: true }],
        }),
      ],
    });
    // Card 12 is the one that card 1 strikes, so its hit points decide whether an ally dies. With
    // 100 it falls to a single blow.
    const side = (curHp: number) => [
      card(11, { position: 4, skills: [company] }),
      card(12, { curHp }),
      card(13, { position: 5, cardId: 11 }),
      card(14, { position: 6 }),
    ];
    const attackAfter = (curHp: number) => {
      const fight = battle([card(1)], side(curHp));
      fight.autoRun();
      return fight.target.cards.find(({ id }) => id === 11)!.attack;
    };
    // 12 and 14 count, 13 is the same card.
    expect([attackAfter(1000), attackAfter(100)]).toEqual([140, 120]);
  });

  it('healing over time can follow the damage of its skill', () => {
    // The buff adds up the results in its skill's `attackInfos` and heals half of that damage.
    const drain = {
      ...bigStrike,
      buffs: [
        buff(20, {
          effectType: E.TREAT,
          targetType: T.SELF,
          key: ESourceKey.HARM,
          value: 5000,
          triggerType: G.ROUND_START,
          effectCount: 1,
        }),
      ],
    };
    const drainer = { ...card(1, { curHp: 500, curMp: 100 }), skillConfigs: [drain] };
    // The strike places the buff in round 1, and its first `ROUND_START` is that of round 2, so
    // the battle needs two rounds.
    const fight = battle([drainer], [card(11, harmless)], { round: 2 });
    expect(play(fight, 2)[0]).toBe('1 treat#20 1:100');
  });
});

describe('clearing', () => {
  // Places one mark for each level from −2 to 3 and returns the levels that `canClear` accepts.
  // Nothing is removed.
  const levels = (level: number) => {
    const buffs = [-2, -1, 0, 1, 2, 3].map((clearLevel, i) => onEnemy(20 + i, { effectType: E.CHAIN, clearLevel }));
    const fight = battle([card(1, { skills: [placing(...buffs)] })], [card(11, harmless)]);
    fight.autoRun();
    return fight.target.cards[0]!.buffs.filter((held) => held.canClear(level)).map(({ clearLevel }) => clearLevel);
  };

  it('removes beneficial or harmful buffs up to its level, or any buff', () => {
    // Level 2 leaves out 3 as too high and 0 as not beneficial. Level −1 doesn't reach −2.
    expect(levels(2)).toEqual([1, 2]);
    expect(levels(-1)).toEqual([-1]);
    expect(levels(0)).toEqual([-2, -1, 0, 1, 2, 3]);
  });
});
