/** The enumerations of skill and buff rows: trigger, effect, target and the source of an amount. */

/** When an effect runs. A reaction runs at once, inside the action that fired it. */
export enum ETriggerType {
  // The owner's turn
  NORMAL = 1, // the normal attack
  SKILL = 2, // the skill, once rage reaches its cost
  FIT = 3, // never fired

  // Around a normal attack or a skill
  KILL_ONE = 4, // never fired
  ATTACKED_TRIGGER = 5, // hit by a normal attack, after ATTACKED
  SKILLED_TRIGGER = 6, // hit by a skill, before ATTACKED
  ATTACK_TRIGGER = 7, // own normal attack has hit; own normal action that is no attack
  SKILL_TRIGGER = 8, // own skill has hit; own skill that is no attack
  BE_CRITICAL = 9, // hit critically
  CRITICAL = 10, // own attack hit at least once critically
  MISSED = 11, // own attack was dodged at least once
  MISSING = 12, // dodged an attack
  DIED = 13, // never fired
  REVIVAL = 14, // never fired
  ADD_BUFF = 15, // never fired
  TREAT = 16, // own healing action is done
  TREATED = 17, // healed
  PASSIVE = 18, // never fired
  INITIALIZATION = 19, // set-up, before the first round; unreported
  KILL_INFINITE = 20, // own attack killed, after KILL
  ATTACKED = 21, // hit by a normal attack or a skill
  ATTACK = 22, // own normal attack or skill has hit
  CAMP_NORMAL = 23, // normal attack of the own side
  ENEMY_CAMP_NORMAL = 24, // normal attack of the other side
  ENEMY_CAMP_TREAT = 25, // healing action of the other side
  COMBINATION = 26, // never fired

  // Rounds and whole sides
  START = 101, // start of round 1
  SINGULAR_START = 102, // start of odd rounds
  DUAL_START = 103, // start of even rounds
  SINGULAR_END = 104, // end of odd rounds
  DUAL_END = 105, // end of even rounds
  DEATH = 106, // an ally was killed
  ENEMY_DEATH = 107, // the own side has killed
  CAMP_TREAT = 108, // healing action of the own side
  ROUND_START = 110,
  ROUND_END = 111,
  CAMP_BUFF = 112, // never fired
  ENEMY_CAMP_BUFF = 113, // never fired
  CAMP_SKILL = 114, // skill of the own side
  ENEMY_CAMP_SKILL = 115, // skill of the other side
  CAMP_CRITICAL = 116, // critical hit by the own side
  ENEMY_CRITICAL = 117, // critical hit by the other side
  CAMP_MISSING = 118, // the own side dodged
  ENEMY_CAMP_MISSING = 119, // the other side dodged
  KILL = 120, // own attack killed
  KILLED = 121, // killed; the one trigger that reaches the dead
  IMMEDIATELY = 122, // buffs: once, when created
  ROUND_X = 123, // start of round `triggerParam`

  // Finer hits
  SKILL_NON_CRITICAL = 130, // each own skill hit that was not critical
  NORMAL_NON_CRITICAL = 131, // each own normal hit that was not critical

  // Conditions under which `ext` counts in the damage of one attack; these never run
  CONDITION_HP_HIGHER = 132, // defender's hit-point share is at least `triggerParam`
  CONDITION_HP_LOWER = 133, // defender's hit-point share is at most `triggerParam`
  CONDITION_SKILL = 134, // the attack is a skill
  MULTI_TARGET = 135, // the attack has several targets
  ALTER_ATTACK_HP_PER = 136, // HARM_DECR buffs: cut only what exceeds a share of maximum hit points

  // Thresholds, tested anew at every hit-point check
  HP_LOWER = 137, // own hit-point share is at most `triggerParam`
  CAMP_HP_LOWER = 138, // hit-point share of the own side is at most `triggerParam`

  CONDITION_DEBUFF = 139, // once for each harmful buff on the defender
  SKILL_CRITICAL = 140, // own skill hit critically
  NORMAL_CRITICAL = 141, // own normal attack hit critically
  CONDITION_MP = 142, // once for each step of the attacker's rage
}

/** The kinds of effect. As a skill, most kinds act only through their entries; as a buff, most are markers. */
export enum EEffectType {
  ATTACK = 1,
  ATTR = 2,
  POISON = 4,
  BURN = 5,
  DIZZINESS = 6, // cannot act
  TRAMMEL = 7, // cannot use the normal attack
  SILENT = 8, // cannot use the skill
  CONFUSION = 9, // cannot use the skill and attacks its own side
  SHIELD = 10,
  TREAT = 11,
  EXILE = 12, // cannot act and accepts no buff
  HARM_MARK = 13,
  KILL_MARK = 14,
  REFLECT = 15,
  NON_HARM = 16, // takes no damage
  COURAGE = 17, // resists control
  REVIVAL = 18,
  MP = 19,
  INVINCIBLE = 20, // takes no damage and resists control
  CLEAR_BUFF = 21,
  NON_TREAT = 23, // cannot be healed
  CLEAR_CONTROL = 24,
  SOUL_EATER = 25,
  CONCENTRIC = 26,
  GUARD = 27, // splits damage with the others that got the same buff
  CHAIN = 28,
  UNBENDING = 29, // a hit that would take hit points below 0 leaves 1
  NON_MP = 30, // rage stays as it is
  HARM_DECR = 31, // caps or cuts damage
  EXT_ATTACK = 32, // further damage after the attack that triggered it
  ACTIVE_ATTR = 33, // attributes for each living ally
}

/** The targeting rules. A confused actor treats its own side as the enemy. */
export enum ETargetType {
  SELF = 1,
  POSITION_FRONT = 2, // the enemy in the actor's lane, front row first
  POSITION_BACK = 3, // the enemy in the actor's lane, back row first
  CAMP = 4, // all allies
  ENEMY = 5, // all enemies
  FRONT = 6,
  ENEMY_FRONT = 7,
  BACK = 8,
  ENEMY_BACK = 9,
  HORIZONTAL = 10, // the actor's lane
  ENEMY_HORIZONTAL = 11,
  RANDOM = 12,
  ENEMY_RANDOM = 13,
  HP_LOWEST = 14,
  ENEMY_HP_LOWEST = 15,
  HP_HIGHEST = 16,
  ENEMY_HP_HIGHEST = 17,
  ATTACK_LOWEST = 18,
  ENEMY_ATTACK_LOWEST = 19,
  ATTACK_HIGHEST = 20,
  ENEMY_ATTACK_HIGHEST = 21,
  BUFF = 22, // allies with a buff of kind `targetExt`
  ENEMY_BUFF = 23,
  ENMITY = 24, // who attacked the actor last
  FRIENDLY = 25, // who healed the actor last
  LAST_ATTACK = 26, // whom the actor attacked last
  PARENT = 27, // the targets of the effect that this one follows
  DIED = 28,
  ENEMY_DIED = 29,
  SELF_CAMP = 30, // allies of camp `targetExt`
  ENEMY_CAMP = 31,
  SELF_CAREER = 32, // allies of career `targetExt`
  ENEMY_CAREER = 33,
  ENEMY_CRITICAL = 34, // whom the effect that this one follows hit critically
}

/** The value of the effect's owner from which an amount is computed. */
export enum ESourceKey {
  ATTACK = 1,
  HP_MAX = 2,
  HP = 3,
  HP_LOSE = 4, // maximum less current hit points
  HARM = 5, // the damage that the effect follows
  CRITICAL_HARM = 6, // the same, critical hits only
}
