import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { gxls } from '@/config/gxls';
import { addHours } from '@/core/time/days';
import type { Span } from '@/core/time/timeSpans';
import './guildBattleAccessor';

/** The phases of a week. `Matched` is `Fight` while the player holds a match. */
export enum EGuildFightState {
  NoStart = 0,
  Readying = 1,
  Fight = 2,
  Matched = 3,
  Reward = 4,
}

/** The window opens at `startTs`; fights are possible from `readyTs` until `rewardTs`. */
export interface DuelTimes extends Span {
  readyTs: number;
  rewardTs: number;
}

export function duelTimes({ startTs = 0, endTs = 0 }: Partial<Span>): DuelTimes {
  const { battleReady, battleReward1 } = gxls.getter.getGuildBattleParam();
  return { startTs, readyTs: addHours(startTs, battleReady), rewardTs: addHours(endTs, -battleReward1), endTs };
}

/** A moment as "3/5 08:00:00". */
export function dateOf(ts: number): string {
  const date = new Date(ts);
  return `${date.getMonth() + 1}/${date.getDate()} ${date.toTimeString().slice(0, 8)}`;
}

export function phaseAt({ startTs, readyTs, rewardTs, endTs }: DuelTimes, now: number, isMatched: boolean) {
  if (now < startTs || now >= endTs) return EGuildFightState.NoStart;
  if (now < readyTs) return EGuildFightState.Readying;
  if (now >= rewardTs) return EGuildFightState.Reward;
  return isMatched ? EGuildFightState.Matched : EGuildFightState.Fight;
}

/** How a run changes the player's cards: by its buffs, and by the energy that it has cost. */
export function duelCards({ idx = [], energy }: { idx?: readonly number[]; energy?: number }): CardOptions {
  const { battleAttr, battleEnergyLimit } = gxls.getter.getGuildBattleParam();
  const bonus = gxls.getter.calcBattleAttr(battleEnergyLimit - (energy ?? battleEnergyLimit), idx);
  if (!bonus) return {};
  return { attr: Object.fromEntries(battleAttr.map((id) => [gxls.getter.getAttrNameById(id), bonus])) };
}

/** What is left of a side's hit points, from 0 to 1. */
export function healthOf(cards: readonly { hp: number; maxHp: number }[]): number {
  const left = cards.reduce((sum, { hp, maxHp }) => sum + Math.min(Math.max(hp, 0), maxHp), 0);
  const full = cards.reduce((sum, { maxHp }) => sum + maxHp, 0);
  return Math.min(1, left / Math.max(1, full));
}
