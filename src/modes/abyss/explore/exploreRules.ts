import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { gxls } from '@/config/gxls';
import '@/modes/trials/trialAccessor';
import { floorOf, WOUNDS_FROM_FLOOR } from '../shenYuanRules';
import { ESymyEventType, type SymyEnemy, type SymyRecord } from '../shenYuanTypes';

export const isMonster = (type: ESymyEventType | undefined): boolean => !!type && type <= ESymyEventType.SENIOR_MONSTER;
export const isFight = (type: ESymyEventType | undefined): boolean => !!type && type <= ESymyEventType.PLAYER;

/** What the player's spirits add to every card that fights in the abyss. */
export const spiritBonus = (counts: Record<number, number> = {}): CardOptions => ({
  attr: gxls.getter.calcMoLingAttr(counts),
});

/** The share of its hit points with which each card enters the next fight. */
export function healthShare(record: Pick<SymyRecord, 'curFloor' | 'hp' | 'maxHp'>): number {
  const { hp = 0, maxHp = 0 } = record;
  return floorOf(record) >= WOUNDS_FROM_FLOOR && hp > 0 && maxHp > 0 ? Math.min(1, hp / maxHp) : 1;
}

/** An enemy's remaining hit points. None stand for all. */
export const enemyHealth = ({ hp, maxHp = 0 }: Pick<SymyEnemy, 'hp' | 'maxHp'> = {}): number =>
  Math.max(0, hp || maxHp);
