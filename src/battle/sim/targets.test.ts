/*
 * Checks which units each targeting rule selects, and in what order, on one fixed field seen from
 * card 3. A table of cases covers the plain rules, and separate tests cover what depends on state:
 * remembered units, confusion and a side without survivors. The field is rebuilt for each case, so
 * neither random draws nor changes to a unit carry over to the next.
 */
import { describe, expect, it } from 'vitest';
import type { Actor } from './actors/actor';
import { GetTarget } from './targets';
import { ECampType } from './terms/buffTerms';
import { EEffectType, ETargetType as T, ETriggerType } from './terms/effectTerms';
import type { TargetRule } from './terms/battleInput';
import { battle, buff, card, effect } from './testing';

/**
 * A chance of 10000 is certainty, so the unit is confused from set-up on, without a round being
 * played.
 */
const confusion = effect(5, {
  triggerType: ETriggerType.INITIALIZATION,
  buffs: [buff(6, { effectType: EEffectType.CONFUSION, targetType: T.SELF, chance: 10000 })],
});

/** Own cards 1 to 5 (4 and 5 dead), enemies 11 to 16 (16 dead); the numbers' last digits are not their positions. */
function field(confused = false) {
  // Both teams are listed out of position order, so that a result in list order can be told from
  // one sorted by position. Equal values are deliberate too: enemies 14 and 13 share 400 hit
  // points, and 12 and 15 share an attack of 30. The dead have 0 or -5 hit points, as both must
  // count as dead.
  const fight = battle(
    [
      card(3, { position: 6, attr: { attack: 300 }, career: 2, skills: confused ? [confusion] : [] }),
      card(1, { position: 2, attr: { attack: 500 }, curHp: 900, camp: ECampType.FIRE }),
      card(2, { position: 5, attr: { attack: 100 }, curHp: 500 }),
      card(4, { position: 1, curHp: 0 }),
      card(5, { position: 3, curHp: -5 }),
    ],
    [
      card(14, { position: 5, curHp: 400, attr: { attack: 20 } }),
      card(11, { position: 1, curHp: 800, attr: { attack: 40 } }),
      card(13, { position: 4, curHp: 400, camp: ECampType.WIND, attr: { attack: 10 } }),
      card(12, { position: 2, curHp: 700, attr: { attack: 30 } }),
      card(15, { position: 6, curHp: 1000, career: 2, attr: { attack: 30 } }),
      card(16, { position: 3, curHp: 0 }),
    ],
  );
  const actor = fight.self.cards.find(({ id }) => id === 3)!;
  // No id occurs on both sides, so one search across the two teams is unambiguous. The id must
  // exist, because the assertion hides an undefined result.
  return { actor, find: (id: number) => [...fight.self.cards, ...fight.target.cards].find((unit) => unit.id === id)! };
}

/**
 * Keeps the order of the units, which the expectations compare as well.
 */
const ids = (actors: Actor[]) => actors.map(({ id }) => id);

describe('GetTarget', () => {
  // The actor stands at position 6, behind position 3. For POSITION_FRONT the enemy at 3 is card
  // 16, which is dead, so card 11 at position 1 is expected, although 15 is alive at position 6.
  // FRONT covers positions 1 to 3 and BACK 4 to 6: of the own side, card 1 at 2 is in front, and
  // cards 3 and 2 at 6 and 5 are behind.
  it.each<[string, TargetRule, number[]]>([
    ['SELF', { targetType: T.SELF }, [3]],
    ['POSITION_FRONT, the lane empty', { targetType: T.POSITION_FRONT }, [11]],
    ['POSITION_BACK', { targetType: T.POSITION_BACK }, [15]],
    ['CAMP in the order of the team', { targetType: T.CAMP }, [3, 1, 2]],
    ['ENEMY', { targetType: T.ENEMY }, [14, 11, 13, 12, 15]],
    ['FRONT', { targetType: T.FRONT }, [1]],
    ['BACK', { targetType: T.BACK }, [3, 2]],
    ['ENEMY_FRONT', { targetType: T.ENEMY_FRONT }, [11, 12]],
    ['ENEMY_BACK', { targetType: T.ENEMY_BACK }, [14, 13, 15]],
    ['HORIZONTAL', { targetType: T.HORIZONTAL }, [3]],
    ['ENEMY_HORIZONTAL', { targetType: T.ENEMY_HORIZONTAL }, [15]],
    ['RANDOM of all costs no draw', { targetType: T.RANDOM, targetCount: 3 }, [3, 1, 2]],
    ['RANDOM of none is the first', { targetType: T.RANDOM, targetCount: 0 }, [3]],
    // The first draws of seed 1 are 0.232 and 0.633.
    ['ENEMY_RANDOM in the order drawn', { targetType: T.ENEMY_RANDOM, targetCount: 2 }, [11, 12]],
    ['HP_LOWEST', { targetType: T.HP_LOWEST, targetCount: 2 }, [2, 1]],
    ['ENEMY_HP_LOWEST, ties in list order', { targetType: T.ENEMY_HP_LOWEST, targetCount: 2 }, [14, 13]],
    ['ENEMY_HP_LOWEST of all is not sorted', { targetType: T.ENEMY_HP_LOWEST, targetCount: 5 }, [14, 11, 13, 12, 15]],
    ['ENEMY_HP_LOWEST of none', { targetType: T.ENEMY_HP_LOWEST, targetCount: 0 }, []],
    ['HP_HIGHEST', { targetType: T.HP_HIGHEST }, [3]],
    ['ENEMY_HP_HIGHEST', { targetType: T.ENEMY_HP_HIGHEST }, [15]],
    ['ATTACK_LOWEST', { targetType: T.ATTACK_LOWEST }, [2]],
    ['ENEMY_ATTACK_LOWEST', { targetType: T.ENEMY_ATTACK_LOWEST, targetCount: 2 }, [13, 14]],
    ['ATTACK_HIGHEST', { targetType: T.ATTACK_HIGHEST }, [1]],
    ['ENEMY_ATTACK_HIGHEST', { targetType: T.ENEMY_ATTACK_HIGHEST, targetCount: 2 }, [11, 12]],
    ['BUFF without holders', { targetType: T.BUFF, targetExt: EEffectType.SHIELD }, []],
    ['PARENT without one', { targetType: T.PARENT }, []],
    ['DIED', { targetType: T.DIED, targetCount: 2 }, [4, 5]],
    ['ENEMY_DIED', { targetType: T.ENEMY_DIED }, [16]],
    ['SELF_CAMP', { targetType: T.SELF_CAMP, targetExt: ECampType.FIRE }, [1]],
    ['ENEMY_CAMP', { targetType: T.ENEMY_CAMP, targetExt: ECampType.WIND }, [13]],
    ['SELF_CAREER', { targetType: T.SELF_CAREER, targetExt: 2 }, [3]],
    ['ENEMY_CAREER', { targetType: T.ENEMY_CAREER, targetExt: 2 }, [15]],
    ['ENEMY_CRITICAL without a parent', { targetType: T.ENEMY_CRITICAL }, []],
  ])('%s', (_name, rule, expected) => {
    expect(ids(GetTarget(field().actor, rule))).toEqual(expected);
  });

  it('targets the remembered unit while it is alive', () => {
    const { actor, find } = field();
    // Card 13 is not the one that POSITION_FRONT yields here, so a rule that ignored the memory
    // and took the front unit would fail.
    actor.setEnmity(find(13));
    actor.setFriendly(find(1));
    actor.setLastAttack(find(16));
    expect(ids(GetTarget(actor, { targetType: T.ENMITY }))).toEqual([13]);
    expect(ids(GetTarget(actor, { targetType: T.FRIENDLY }))).toEqual([1]);
    // The remembered card 16 is dead, and the expected card is the same 11 that POSITION_FRONT
    // finds for this actor.
    expect(ids(GetTarget(actor, { targetType: T.LAST_ATTACK }))).toEqual([11]);
  });

  it('sends a confused unit against its own side, but not to its dead', () => {
    const { actor } = field(true);
    // The actor itself is among the possible victims, while its dead comrades 4 and 5 are not.
    expect(ids(GetTarget(actor, { targetType: T.ENEMY }))).toEqual([3, 1, 2]);
    // Rules for the dead keep their side: the result is the enemy's 16, not the own 4 and 5.
    expect(ids(GetTarget(actor, { targetType: T.ENEMY_DIED }))).toEqual([16]);
    // Only card 3 holds the buff, so finding it shows that this rule still searches the actor's
    // own side under confusion.
    expect(ids(GetTarget(actor, { targetType: T.BUFF, targetExt: EEffectType.CONFUSION }))).toEqual([3]);
  });

  it('finds nobody, not even the actor, once all enemies are dead', () => {
    // The actor is alive and SELF would otherwise return it, as in the table above; the only
    // difference that matters is that its sole enemy has no hit points left.
    const actor = battle([card(1)], [card(11, { curHp: 0 })]).self.cards[0]!;
    expect(GetTarget(actor, { targetType: T.SELF })).toEqual([]);
  });
});
