/*
 * Runs whole battles on small hand-made teams and checks the turn order, the order of a round's
 * events, set-up, report nesting and the final summary. The helpers from ./testing build the
 * cards, roles and effects and return a fight. Most cases then play it with autoRun and read
 * getReports or getCurInfo, or compare the text lines that play returns. The set-up cases look at
 * the fight before any round has run, because the constructor already applies camp and
 * initialization effects.
 */
import { describe, expect, it } from 'vitest';
import type { EffectConfig, TeamRecord } from './terms/battleInput';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from './terms/effectTerms';
import { battle, buff, card, effect, play, role, strike } from './testing';

/**
 * Slots stay in the order given, so a team can be passed in unsorted. The turn-order test needs
 * all cards to survive round one, hence the attack of 1.
 */
const at = (...slots: [id: number, position: number][]) =>
  slots.map(([id, position]) => card(id, { position, attr: { attack: 1 } }));
/**
 * In the round-order test its none_target record is the sign that the effect ran.
 */
const watcher = (id: number, triggerType: G, cells: Partial<EffectConfig> = {}) =>
  effect(id, { triggerType, effectType: E.CLEAR_BUFF, value: 1, ...cells });

describe('the order of turns', () => {
  const actors = (self: TeamRecord, target: TeamRecord) => {
    const fight = battle(self, target);
    fight.autoRun();
    return fight
      .getReports()[0]!
      .filter(({ type }) => type === 'attack')
      .map(({ selfId }) => selfId);
  };
  // Listed back to front: the fight sorts by position, so card 2 acts before card 6.
  const few = at([6, 6], [2, 2]);
  const many = at([11, 1], [12, 2], [13, 3], [14, 4], [15, 5]);

  it('alternates between the sides, starting with the stronger role, or the player’s side on a tie', () => {
    // A missing role counts as strength 0, so 0 against 5 lets the target side begin. Once the
    // shorter side has no card left at a rank, the longer side acts alone: 13, 14, 15.
    expect(actors({ cards: few }, { cards: many, role: role([], 5) })).toEqual([11, 2, 12, 6, 13, 14, 15]);
    expect(actors({ cards: few }, { cards: many, role: role([], 0) })).toEqual([2, 11, 6, 12, 13, 14, 15]);
  });
});

describe('a battle', () => {
  it('that runs out of rounds is lost', () => {
    const fight = battle([card(1)], [card(11)], { round: 3 });
    fight.autoRun();
    expect(fight.getCurInfo()).toMatchObject({ win: false, rounds: 3 });
    expect(fight.getReports()).toHaveLength(3);
    // A round limit of 0 is falsy and falls back to the default of 20.
    expect(battle([card(1)], [card(11)], { round: 0 }).maxRound).toBe(20);
  });

  it('in which both sides fall at once is won', () => {
    const ruin = effect(7, {
      triggerType: G.START,
      extTarget: [
        { key: 'hp', value: -5000, targetType: T.ENEMY },
        { key: 'hp', value: -5000, targetType: T.CAMP },
      ],
    });
    // The first entry takes 1000 - 5000 = -4000. Hit points that are not above zero are reported
    // as they are, without scaling.
    const fight = battle([card(1, { skills: [ruin] })], [card(11)]);
    fight.autoRun();
    // Once the enemies are gone nobody can be found any more, so the second entry finds no one.
    expect(fight.getCurInfo()).toMatchObject({ win: true, rounds: 1, self: [{ hp: 1000 }], target: [{ hp: -4000 }] });
  });

  it('decided at its start still finishes the start of the round', () => {
    const end = effect(7, { triggerType: G.START, effectType: E.KILL_MARK, targetType: T.ENEMY, chance: 10000 });
    // Effect 7 wins the battle at START, but the remaining start steps still follow. Each trigger
    // runs its first effect before the status is checked, so 8 and 9 run too; only the cards'
    // turns are skipped.
    const late = [watcher(8, G.ROUND_START, { targetType: T.ENEMY_DIED }), watcher(9, G.SINGULAR_START)];
    const fight = battle([card(1, { skills: [end, ...late] })], [card(11)]);
    expect(play(fight)).toEqual(['1 attack#7 11:3']);
    expect(fight.isFinished).toBe(true);
  });

  it('runs a round’s events in order, and treats a numeric parameter as a round number', () => {
    // Deliberately out of order, so the expected ids can only come from the order of steps in a
    // round. Effect 6 is picked by its parameter 2 in round 2, whatever its trigger type.
    const skills = [
      watcher(1, G.ROUND_END), watcher(2, G.DUAL_START), watcher(3, G.SINGULAR_START), watcher(4, G.ROUND_START),
      watcher(5, G.START), watcher(6, G.PASSIVE, { triggerParam: 2 }), watcher(7, G.DUAL_END), watcher(8, G.SINGULAR_END),
    ]; // prettier-ignore
    const fight = battle([card(1, { skills, attr: { attack: 1 } })], [card(11)], { round: 2 });
    fight.autoRun();
    const ids = fight
      .getReports()
      .map((round) => round.filter(({ type }) => type === 'none_target').map(({ id }) => id));
    expect(ids).toEqual([
      [5, 4, 3, 1, 8],
      [4, 6, 2, 1, 7],
    ]);
  });

  it('applies the duel bonus each round and reports it once', () => {
    const duel = { round: 2, ext: [{ key: 'attack' as const, value: 50 }] };
    // The enemy's large hit points keep the fight going for all three rounds. Rounds 2 and 3 each
    // add 50, which gives 100 + 2 × 50 = 200.
    const fight = battle([card(1)], [card(11, { attr: { hp: 99999 } })], { round: 3, duel });
    fight.autoRun();
    expect(fight.self.cards[0]!.attack).toBe(200);
    expect(fight.getReports().map((round) => round.filter(({ type }) => type === 'duel').length)).toEqual([0, 1, 0]);
  });
});

describe('set-up', () => {
  const vigour = (triggerType: G) =>
    effect(7, { triggerType, extTarget: [{ key: 'hpPer', value: 1000, isPercent: true, targetType: T.CAMP }] });

  it('keeps each card’s hit-point percentage, and is not reported', () => {
    const team = {
      cards: [card(1, { skills: [vigour(G.INITIALIZATION)], curHp: 500 }), card(2, { position: 2 })],
      campEffects: [vigour(G.PASSIVE)],
    };
    // Both effects reach both cards, each adding 10% of 1000, hence 1200. Card 1 started at 500 of
    // 1000, so it ends at half of 1200. The shares must be taken before the effects run.
    const fight = battle(team, [card(11)]);
    expect(fight.self.cards.map(({ curHp, hp }) => [curHp, hp])).toEqual([
      [600, 1200],
      [1200, 1200],
    ]);
    expect(fight.getReports()).toEqual([]);
  });

  // The counter starts at 1 and is raised before it is returned. Building order is own cards,
  // other cards, own role, other role, so reordering it shifts these ids.
  it('numbers effects as they are built, from 2', () => {
    const fight = battle({ cards: at([1, 1]), role: role([strike]) }, { cards: at([11, 1]), role: role([strike]) });
    const ids = [fight.self.cards[0]!, fight.target.cards[0]!, fight.self.role!, fight.target.role!].map((unit) =>
      unit.skills.map(({ uniqueId }) => uniqueId),
    );
    expect(ids).toEqual([[2, 3], [4, 5], [6], [7]]);
  });
});

describe('the report', () => {
  const giver = (cells: Partial<EffectConfig>) =>
    effect(7, { triggerType: G.START, buffs: [buff(20, { effectType: E.CHAIN, targetType: T.SELF })], ...cells });
  // The word boundary stops #7 from also matching ids such as #70.
  const lines = (skill: EffectConfig) =>
    play(battle([card(1, { skills: [skill] })], [card(11)])).filter((line) => /#(7|20)\b/.test(line));

  it('nests a follow-up under its parent record, and drops it if the parent is never written', () => {
    // Effect 7 writes no record of its own here, so the buff's record has no parent. With a count,
    // count_decr becomes that parent.
    expect(lines(giver({}))).toEqual([]);
    expect(lines(giver({ effectCount: 3 }))).toEqual(['1 count_decr#7 1:0', '  1 buff_init#20 1:0']);
  });
});

describe('the result', () => {
  it('scales hit points back to the unit’s own maximum', () => {
    const fight = battle([card(1, { curHp: 300, attr: { hp: 1000 } })], [card(11)]);
    // 300 of 1200 is a quarter, and a quarter of the original 1000 is 250.
    fight.self.cards[0]!.hp = 1200;
    const { self, target, selfRole } = fight.getCurInfo();
    expect(self[0]).toEqual({
      id: 1,
      cardId: 1,
      position: 1,
      star: 1,
      maxHp: 1000,
      hp: 250,
      mp: 0,
      shield: 0,
      def: 0,
      harm: 0,
      treat: 0,
    });
    expect([target.length, selfRole]).toEqual([1, undefined]);

    const { targetRole } = battle([card(1)], { cards: [card(11)], role: role() }).getCurInfo();
    // Compared as text because toEqual ignores keys that are undefined, while JSON drops them; the
    // text also fixes the key order.
    expect(JSON.stringify(targetRole)).toBe('{"id":-1,"position":-1,"shield":0,"def":0,"harm":0,"treat":0}');
  });
});
