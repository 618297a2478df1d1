/*
 * Turns a targeting rule into the list of actors it selects. GetTarget picks the ally or enemy
 * list and hands it to a selector that keeps a row, a lane, the extremes of a value or a random
 * share. Row and lane selectors fall back to other candidates, so a non-empty list gives a
 * non-empty result, whereas rules on buffs, camps and careers may find nobody. Some selectors
 * return the very array they received.
 */
import { getRandomItems } from '@/core/math/random';
import { bubbling } from '@/core/data/bubbling';
import type { Actor } from './actors/actor';
import type { BaseEffect } from './effects/effect';
import type { TargetRule } from './terms/battleInput';
import { EPositionType } from './terms/buffTerms';
import { EEffectType, ETargetType } from './terms/effectTerms';
import { EAttackValue } from './terms/reportTerms';

const LANES = 3;
const isFront = ({ position }: Actor) => position >= EPositionType.ONE && position <= EPositionType.THREE;
const isBack = ({ position }: Actor) => position >= EPositionType.FOUR && position <= EPositionType.SIX;

/** The unit facing a slot, in the front row or the back row; without one the first of that row. */
export function GetPositionTarget(slot: number, list: Actor[], front: boolean): Actor[] {
  // Maps a slot to its lane, 1 to 3, and adds 3 for the back row: slot 5 gives (4 % 3) + 1 = 2 in
  // front and 5 at the back.
  const facing = ((slot - 1) % LANES) + 1 + (front ? 0 : LANES);
  // The role's slot -1 has no lane. Without the check it would compute -2 + 1 + 3 = 2 for the back
  // row and pick the unit in slot 2.
  const target = slot > 0 ? list.find(({ position }) => position === facing) : undefined;
  // When the whole row is empty, GetFront and GetBack return the full list, so the first candidate
  // of either row is taken.
  return target ? [target] : (front ? GetFront(list) : GetBack(list)).slice(0, 1);
}

export function GetCamp(list: Actor[]): Actor[] {
  return list;
}

/** The front row, or everybody when nobody stands there. */
export function GetFront(list: Actor[]): Actor[] {
  const row = list.filter(isFront);
  return row.length > 0 ? row : list;
}

/**
 * Falls back to the whole list like GetFront, so units in slots 1 to 3 are selected once slots 4
 * to 6 are empty.
 */
export function GetBack(list: Actor[]): Actor[] {
  const row = list.filter(isBack);
  return row.length > 0 ? row : list;
}

/** The lane of a slot, or the lane of the first unit when that one is empty. */
export function GetHorizontal(slot: number, list: Actor[]): Actor[] {
  // Slots of a lane share a remainder: 2 and 5 give 2, 3 and 6 give 0. The role's -1 stays -1,
  // matches no formation slot and so leads to the fallback lane.
  const inLane = (lane: number) => list.filter(({ position }) => position % LANES === lane % LANES);
  const lane = inLane(slot);
  return lane.length > 0 || list.length === 0 ? lane : inLane(list[0]!.position);
}

/** Picks the first `count` in the given order. If that is all of them, they keep their list order. */
function pickOrdered(list: Actor[], count: number, order: { hpPercent?: number; attack?: number }): Actor[] {
  // Clamping matters for a negative count: slice(0, -1) would return all but the last instead of
  // none.
  return count >= list.length ? list : bubbling(list, order).slice(0, Math.max(count, 0));
}

/**
 * The default count also applies when GetTarget passes an undefined targetCount, so such a rule
 * selects one unit.
 */
export const GetHpHighestPer = (list: Actor[], count = 1) => pickOrdered(list, count, { hpPercent: -1 });
export const GetHpLowestPer = (list: Actor[], count = 1) => pickOrdered(list, count, { hpPercent: 1 });
export const GetAttackHighest = (list: Actor[], count = 1) => pickOrdered(list, count, { attack: -1 });
export const GetAttackLowest = (list: Actor[], count = 1) => pickOrdered(list, count, { attack: 1 });

export function GetRandom(list: Actor[], count = 1): Actor[] {
  return getRandomItems(list, count, list[0]?.attackOpts.rng);
}

/** Random holders of a kind of buff. */
export function GetBuffRole(list: Actor[], effectType: EEffectType | undefined, count = 1): Actor[] {
  // Filtering comes before the draw, so the count applies to holders alone: with two holders among
  // five units and a count of 1, one of those two is chosen. A missing kind selects nobody.
  return effectType
    ? GetRandom(
        list.filter((actor) => actor.hasEffect(effectType)),
        count,
      )
    : [];
}

/** A unit remembered from an earlier action, or a random one when it is dead or there was none. */
function getRemembered(unit: Actor | undefined, others: Actor[]): Actor[] {
  return unit?.isAlive ? [unit] : GetRandom(others);
}

/** Returns the targets of a rule. The candidates are copied, so sorting them doesn't reorder the teams. */
export function GetTarget(actor: Actor, rule: TargetRule, parent?: BaseEffect): Actor[] {
  // Confusion swaps only the enemy list; ally rules keep reading aliveSelf.
  const enemies: Actor[] = actor.hasEffect(EEffectType.CONFUSION) ? actor.aliveSelf : actor.aliveTarget;
  // This precedes the switch, so even SELF and the ally rules return nothing once no enemy is
  // left.
  if (enemies.length === 0) return [];
  const { targetType, targetCount: count, targetExt } = rule;
  const slot = actor.position;
  switch (targetType) {
    case ETargetType.SELF:
      return [actor];
    case ETargetType.POSITION_FRONT:
      return GetPositionTarget(slot, enemies, true);
    case ETargetType.POSITION_BACK:
      return GetPositionTarget(slot, enemies, false);
    case ETargetType.CAMP:
      return GetCamp(actor.aliveSelf);
    case ETargetType.ENEMY:
      return GetCamp(enemies);
    case ETargetType.FRONT:
      return GetFront(actor.aliveSelf);
    case ETargetType.ENEMY_FRONT:
      return GetFront(enemies);
    case ETargetType.BACK:
      return GetBack(actor.aliveSelf);
    case ETargetType.ENEMY_BACK:
      return GetBack(enemies);
    case ETargetType.HORIZONTAL:
      return GetHorizontal(slot, actor.aliveSelf);
    case ETargetType.ENEMY_HORIZONTAL:
      return GetHorizontal(slot, enemies);
    case ETargetType.RANDOM:
      return GetRandom(actor.aliveSelf, count);
    case ETargetType.ENEMY_RANDOM:
      return GetRandom(enemies, count);
    case ETargetType.HP_LOWEST:
      return GetHpLowestPer(actor.aliveSelf, count);
    case ETargetType.ENEMY_HP_LOWEST:
      return GetHpLowestPer(enemies, count);
    case ETargetType.HP_HIGHEST:
      return GetHpHighestPer(actor.aliveSelf, count);
    case ETargetType.ENEMY_HP_HIGHEST:
      return GetHpHighestPer(enemies, count);
    case ETargetType.ATTACK_LOWEST:
      return GetAttackLowest(actor.aliveSelf, count);
    case ETargetType.ENEMY_ATTACK_LOWEST:
      return GetAttackLowest(enemies, count);
    case ETargetType.ATTACK_HIGHEST:
      return GetAttackHighest(actor.aliveSelf, count);
    case ETargetType.ENEMY_ATTACK_HIGHEST:
      return GetAttackHighest(enemies, count);
    case ETargetType.BUFF:
      return GetBuffRole(actor.aliveSelf, targetExt, count);
    case ETargetType.ENEMY_BUFF:
      return GetBuffRole(enemies, targetExt, count);
    case ETargetType.ENMITY:
      return getRemembered(actor.enmity, enemies);
    case ETargetType.FRIENDLY:
      return getRemembered(actor.friendly, actor.aliveSelf);
    case ETargetType.LAST_ATTACK:
      return getRemembered(actor.lastAttack, enemies);
    case ETargetType.PARENT:
      // Units can die after the parent chose them, hence the second look at isAlive.
      return parent ? parent.curTargets.filter((unit) => unit.isAlive) : [];
    case ETargetType.DIED:
      return GetRandom(actor.diedSelf, count);
    case ETargetType.ENEMY_DIED:
      return GetRandom(actor.diedTarget, count);
    case ETargetType.SELF_CAMP:
      return actor.aliveSelf.filter(({ camp }) => camp === targetExt);
    case ETargetType.ENEMY_CAMP:
      return enemies.filter(({ camp }) => camp === targetExt);
    case ETargetType.SELF_CAREER:
      return actor.aliveSelf.filter(({ career }) => career === targetExt);
    case ETargetType.ENEMY_CAREER:
      return enemies.filter(({ career }) => career === targetExt);
    // Each attack info marked CRITICAL contributes its target, so a unit appears once per such
    // info; without a parent the result is empty.
    case ETargetType.ENEMY_CRITICAL:
      return (parent?.attackInfos ?? [])
        .filter(({ extType }) => extType.includes(EAttackValue.CRITICAL))
        .map(({ target }) => target);
    default:
      return [];
  }
}
