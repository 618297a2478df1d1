/*
 * These tests play short battles and compare what the battle reports with exact text lines. For
 * trigger order, units carry watcher passives whose records are turned back into trigger names, so
 * a reordered or dropped trigger shows up as a changed list. The other groups give a unit a single
 * skill or buff and check its report lines, the hit points left or the number of buffs placed.
 * Chance results rest on a fixed sequence of random draws, so an additional or missing draw in the
 * simulation can change them.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import type { EffectConfig } from '../terms/battleInput';
import { EHurtType } from '../terms/buffTerms';
import { EEffectType as E, ESourceKey, ETargetType as T, ETriggerType as G } from '../terms/effectTerms';
import { battle, bigStrike, buff, card, type CardCells, effect, play, strike } from '../testing';

/** Passives that do nothing but leave a record whenever their trigger fires. */
const watchers = Object.values(G)
  .filter((trigger): trigger is G => typeof trigger === 'number')
  .filter(
    (trigger) =>
      ![
        G.NORMAL,
        G.SKILL,
        G.INITIALIZATION,
        G.START,
        G.ROUND_START,
        G.ROUND_END,
        G.SINGULAR_START,
        G.SINGULAR_END,
      ].includes(trigger),
  )
  .map((triggerType) => effect(1000 + triggerType, { triggerType, effectType: E.CLEAR_BUFF, value: 1 }));

/** Lists the fired triggers in order, as unit and trigger: "1 CRITICAL". */
const heard = (lines: string[]) =>
  lines.flatMap((line) => {
    // The 1 before the group strips the thousand that the watchers add to their ids: 1012 is
    // captured as 012 and becomes trigger 12. The anchored start skips indented child records, and
    // a record such as none_target#7 doesn't match either.
    const [, unit, id] = line.match(/^(-?\d+) none_target#1(\d+)/) ?? [];
    return unit ? [`${unit} ${G[Number(id)]}`] : [];
  });

/**
 * The card's own skills are kept and stand before the watchers.
 */
const watching = (id: number, cells: CardCells = {}) =>
  card(id, { ...cells, skills: [...(cells.skills ?? []), ...watchers] });
/**
 * Copies the attack, so that the shared configuration keeps its own target type.
 */
const all = (attack: EffectConfig) => ({ ...attack, targetType: T.ENEMY });
/**
 * The second list replaces any skillConfigs from the spread card, so the watchers have to be named
 * again beside the attack.
 */
const attacker = (attack: EffectConfig, cells: CardCells = {}) => ({
  ...watching(1, cells),
  skillConfigs: [all(attack), ...watchers],
});

// Units 1 and 2 fight 11 and 12. Unit 1 is certain to hit critically and 11 is certain to dodge,
// so one attack covers both a miss and a critical hit.
describe('who reacts to an attack, and when', () => {
  // The cells are spread last, so a test can override the 900 hit points, as the killing case does
  // with 100.
  const idle = (id: number, position: number, cells: CardCells = {}) =>
    watching(id, { position, curHp: 900, ...cells });
  // Rage is set to 100 just for an attack with the skill trigger; a normal attack starts from 0.
  // The hit points given go to unit 12, the one that doesn't dodge.
  const reactions = (attack: EffectConfig, curHp: number) => {
    const fight = battle(
      [attacker(attack, { attr: { criticalPer: 10000 }, curMp: attack.triggerType === G.SKILL ? 100 : 0 }), idle(2, 4)],
      [idle(11, 1, { attr: { missPer: 10000 } }), idle(12, 2, { curHp })],
    );
    return heard(play(fight));
  };

  it('a normal attack: one dodges, one is hit critically', () => {
    // The order is attacker, attacker's side, targets, other side. MISSED comes first because 11
    // is attacked before 12. The cut at 19 entries falls just before the ENEMY_CRITICAL reactions
    // of the other side.
    expect(reactions(strike, 900).slice(0, 19)).toEqual([
      '1 MISSED', '1 ATTACK_TRIGGER', '1 ATTACK', '1 CRITICAL', '1 NORMAL_CRITICAL',
      '1 ENEMY_CAMP_MISSING', '2 ENEMY_CAMP_MISSING', '1 CAMP_NORMAL', '2 CAMP_NORMAL', '1 CAMP_CRITICAL', '2 CAMP_CRITICAL',
      '11 MISSING', '12 ATTACKED', '12 ATTACKED_TRIGGER', '12 BE_CRITICAL',
      '11 CAMP_MISSING', '12 CAMP_MISSING', '11 ENEMY_CAMP_NORMAL', '12 ENEMY_CAMP_NORMAL',
    ]); // prettier-ignore
  });

  it('a skill that kills', () => {
    // Unit 12 is dead before the reactions start, so its watchers for being hit stay silent and
    // the camp triggers reach 11 alone. KILLED is still heard from it. The death triggers follow
    // all the hit triggers, with KILL_INFINITE last.
    expect(reactions(bigStrike, 100).slice(0, 21)).toEqual([
      '1 MISSED', '1 SKILL_TRIGGER', '1 ATTACK', '1 CRITICAL', '1 SKILL_CRITICAL',
      '1 ENEMY_CAMP_MISSING', '2 ENEMY_CAMP_MISSING', '1 CAMP_SKILL', '2 CAMP_SKILL', '1 CAMP_CRITICAL', '2 CAMP_CRITICAL',
      '11 MISSING',
      '11 CAMP_MISSING', '11 ENEMY_CAMP_SKILL', '11 ENEMY_CRITICAL',
      '1 KILL', '1 ENEMY_DEATH', '2 ENEMY_DEATH', '12 KILLED', '11 DEATH', '1 KILL_INFINITE',
    ]); // prettier-ignore
  });

  it('a killing reaction triggers the dead unit twice, and its hit triggers nothing', () => {
    // Real damage at a value of 10000 takes 100 hit points, enough to kill unit 1, which has 50
    // and sets this off by attacking 11.
    const revenge = effect(7, {
      triggerType: G.ATTACKED,
      effectType: E.ATTACK,
      targetType: T.ENMITY,
      value: 10000,
      hurtType: EHurtType.REAL,
    });
    const fight = battle(
      [watching(1, { curHp: 50 }), card(2, { position: 4, attr: { attack: 0 } })],
      [watching(11, { skills: [revenge] })],
    );
    const lines = heard(play(fight));
    const from = lines.indexOf('11 KILL');
    // The first KILLED comes from triggerDeath and the second from the passive attack itself,
    // after KILL_INFINITE. DEATH is missing here because the surviving ally, unit 2, carries no
    // watchers.
    expect(lines.slice(from, from + 5)).toEqual([
      '11 KILL',
      '11 ENEMY_DEATH',
      '1 KILLED',
      '11 KILL_INFINITE',
      '1 KILLED',
    ]);
    // A passive attack skips the hit triggers. If it fired them, two units with such a revenge
    // could keep answering each other.
    expect(lines).not.toContain('1 ATTACKED');
  });
});

describe('what a skill does', () => {
  // Ally 2 starts at 500 hit points, which makes it the target for healing the lowest. The default
  // enemy has no attack, so it can't disturb the figures.
  const first = (skill: EffectConfig, cells: CardCells = {}, enemy: CardCells = { attr: { attack: 0 } }) =>
    play(battle([card(1, { skills: [skill], ...cells }), card(2, { position: 4, curHp: 500 })], [card(11, enemy)]));
  // The start trigger fires before the turns, which puts the skill's lines at the top of the
  // report.
  const atStart = (cells: Partial<EffectConfig>) => effect(7, { triggerType: G.START, ...cells });

  it.each<[string, Partial<EffectConfig>, string[]]>([
    ['heals', { effectType: E.TREAT, targetType: T.HP_LOWEST, value: 20000 }, ['1 treat#7 2:200']],
    ['kills outright', { effectType: E.KILL_MARK, targetType: T.ENEMY, chance: 10000 }, ['1 attack#7 11:3']],
    // 30 % of 1000, and then of the 300 that are left to the reviver itself.
    [
      'revives the living as well',
      { effectType: E.REVIVAL, targetType: T.CAMP, value: 3000, key: ESourceKey.HP },
      ['1 revival#7 1:300 2:90'],
    ],
    ['an attack without value shows no amount', { effectType: E.ATTACK, targetType: T.ENEMY }, ['1 attack#7 11:0']],
    [
      'steals life and changes hit points and rage',
      {
        effectType: E.ATTACK,
        targetType: T.ENEMY,
        value: 10000,
        hurtType: EHurtType.REAL,
        bloodRate: 5000,
        ext: [
          { key: 'hp', value: -0.1 },
          { key: 'mp', value: 30 },
        ],
        extTarget: [{ key: 'mp', value: -10, targetType: T.PARENT }],
      },
      ['1 attack#7 11:-100', '  1 treat#7 1:50', '  1 hp#7 1:-0.1', '  1 mp#7 1:30', '  1 mp#7 11:-10'],
    ],
  ])('%s', (_name, cells, expected) => {
    // Just the leading lines are compared, since the battle goes on afterwards. In the life-steal
    // case the hit takes 100 and a bloodRate of 5000 returns half, 50. The owner's entries follow,
    // then those for the targets that were hit.
    expect(first(atStart(cells)).slice(0, expected.length)).toEqual(expected);
  });

  // The echo reacts to the strike and takes its targets from it, including 12, which dodged.
  it('an extra attack hits the same targets and treats outcome codes as amounts', () => {
    const echo = effect(7, {
      triggerType: G.ATTACK,
      effectType: E.EXT_ATTACK,
      targetType: T.PARENT,
      key: ESourceKey.HARM,
      value: 5000,
      limit: { key: ESourceKey.ATTACK, value: -3000 },
    });
    const fight = battle(
      [{ ...card(1), skillConfigs: [all(strike), echo] }],
      [card(11, { attr: { attack: 0 } }), card(12, { position: 2, attr: { attack: 0, missPer: 10000 } })],
    );
    // Unit 12 is certain to dodge, so its entry holds the outcome code 1 where 11 has its damage.
    expect(play(fight)).toContain('1 attack#7 11:-100 12:1');
    // Half of 100, but no more than 30; half of the code 1 counts as a gain, which the negative limit turns round.
    expect(fight.getCurInfo().target.map(({ hp }) => hp)).toEqual([870, 970]);
  });

  it('clears the oldest buffs and reports their end under its own record', () => {
    const boons = effect(5, {
      triggerType: G.START,
      buffs: [21, 22, 23].map((id) => buff(id, { effectType: E.CHAIN, targetType: T.SELF, clearLevel: 1 })),
    });
    // The pair means level 1 and a count of 2, so buffs 21 and 22 go and 23 stays. Dispelling at
    // the start of the round comes after the boons were placed at the start of the battle.
    const dispel = effect(7, {
      triggerType: G.ROUND_START,
      effectType: E.CLEAR_BUFF,
      targetType: T.ENEMY,
      value: [[1, 2]],
    });
    const lines = first(dispel, {}, { attr: { attack: 0 }, skills: [boons] });
    expect(lines.slice(0, 3)).toEqual(['1 none_target#7', '  11 buff_off#21 11:0', '  11 buff_off#22 11:0']);
  });

  it('a use count ends it', () => {
    // Two uses over three rounds: the first lowers the count, the second ends the skill with
    // buff_off, and the third round has no record of it.
    const heal = atStart({ triggerType: G.ROUND_START, effectType: E.TREAT, value: 1000, effectCount: 2 });
    const fight = battle([card(1, { skills: [heal] })], [card(11)], { round: 3 });
    fight.autoRun();
    expect(fight.getReports().map((round) => round.filter(({ id }) => id === 7).map(({ type }) => type))).toEqual([
      ['treat', 'count_decr'],
      ['treat', 'buff_off'],
      [],
    ]);
  });
});

describe('placing buffs', () => {
  // Returns how many buffs units 11 and 12 hold once the battle is over, in that order, which is
  // also the order of their draws.
  const placed = (cells: Partial<EffectConfig>, enemy: CardCells = {}, options = {}) => {
    const skill = effect(5, { triggerType: G.START, buffs: [buff(20, { targetType: T.ENEMY, ...cells })] });
    const fight = battle([card(1, { skills: [skill] })], [card(11, enemy), card(12, { position: 2 })], options);
    fight.autoRun();
    return fight.target.cards.map((unit) => unit.buffs.length);
  };
  // Initialization comes before the start trigger, so courage is already in place when the control
  // buff is tried.
  const courage = effect(6, {
    triggerType: G.INITIALIZATION,
    buffs: [buff(30, { effectType: E.COURAGE, targetType: T.SELF })],
  });

  // Seed 1 draws 0.232 and 0.633.
  it.each<[string, Partial<EffectConfig>, CardCells, object, number[]]>([
    ['by chance, one draw each', { effectType: E.CHAIN, chance: 5000 }, {}, {}, [1, 0]],
    ['control needs a chance', { effectType: E.SILENT }, {}, {}, [0, 0]],
    ['damage over time needs a chance', { effectType: E.BURN }, {}, {}, [0, 0]],
    ['resistance', { effectType: E.SILENT, chance: 5000, effectCount: 9 }, { attr: { silentDecr: 6000 } }, {}, [0, 0]],
    [
      'resistance has its bounds',
      { effectType: E.SILENT, chance: 5000, effectCount: 9 },
      { attr: { silentDecr: 6000 } },
      { controlMin: 5000 },
      [1, 0],
    ],
    [
      'courage refuses without a draw',
      { effectType: E.SILENT, chance: 3000, effectCount: 9 },
      { skills: [courage] },
      {},
      [1, 1],
    ],
  ])('%s', (_name, cells, enemy, options, expected) => {
    // Resistance 6000 leaves 4000 of 10000, which cuts the chance of 5000 to 2000, and 0.232
    // fails. A controlMin of 5000 raises the factor and gives 2500, so 0.232 passes. With courage,
    // 11 takes no draw and its one buff is courage itself; 12 then gets 0.232 against 3000 and
    // accepts.
    expect(placed(cells, enemy, options)).toEqual(expected);
  });

  it('respects the stack limit of a buff', () => {
    // The skill tries again in each of four rounds, but once two buffs with the same id are
    // present, further ones are rejected.
    const skill = effect(5, {
      triggerType: G.ROUND_START,
      buffs: [buff(20, { targetType: T.ENEMY, effectType: E.CHAIN, duplicateCount: 2 })],
    });
    const fight = battle([card(1, { skills: [skill] })], [card(11)], { round: 4 });
    fight.autoRun();
    expect(fight.target.cards[0]!.buffs).toHaveLength(2);
  });
});

describe('endless reactions', () => {
  // Puts the real console.error back, so that later tests don't lose their error output.
  afterEach(() => vi.restoreAllMocks());

  it('are cut off and logged, and the battle continues', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    // Each treatment of the camp fires the trigger that starts the next one. Three units with two
    // echoes apiece make the reactions multiply until the simulation cuts them off.
    const echo = (id: number) =>
      effect(id, { triggerType: G.CAMP_TREAT, effectType: E.TREAT, targetType: T.CAMP, value: 1 });
    const side = [1, 2, 3].map((id) => card(id, { position: id, skills: [echo(70), echo(71)] }));
    const fight = battle(
      [...side, card(4, { position: 4, skills: [effect(7, { triggerType: G.START, effectType: E.TREAT, value: 1 })] })],
      [card(11)],
    );
    fight.autoRun();
    expect(fight.curRound).toBe(1);
    // Either echo may be the one running at the cut, so the pattern accepts both ids.
    expect(error.mock.calls[0]!.join(' ')).toMatch(/7[01]:CAMP_TREAT:TREAT\S* endless reactions cut at TREAT/);
    expect(fight.getCurInfo().target[0]!.def).toBeGreaterThan(0);
  });
});
