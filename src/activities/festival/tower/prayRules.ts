import { gxls } from '@/config/gxls';
import type { TemplateSubActivityRow } from '../../tables/activityRows';
import type { PrayFloorRow } from './towerRows';

export interface PrayFloor extends PrayFloorRow {
  weight: number;
}

/** The tower's floors from the top down, with the weights of their odds. */
export const floorsOf = (part: Pick<TemplateSubActivityRow, 'items'> | undefined): PrayFloor[] =>
  ((part?.items ?? []) as [id: number, weight: number][]).flatMap(([id, weight]) => {
    const row = gxls.getter.getByIdAndName('greatFestiPray', id);
    return row ? { ...row, weight } : [];
  });

export const FLOORS = 5;

/**
 * The floors over which the light runs: up from the foot of the tower, then to and fro, until it stops on `target`.
 * It never stays where it is.
 */
export function pathOfLight(target: number, draw: () => number = Math.random): number[] {
  const wander = [target];
  while (wander.length < 5) {
    const others = Array.from({ length: FLOORS }, (_, index) => index + 1).filter((floor) => floor !== wander[0]);
    wander.unshift(others[Math.floor(draw() * others.length)]!);
  }
  const climb = Array.from({ length: FLOORS - wander[0]! }, (_, index) => FLOORS - index);
  return [...climb, ...wander];
}

/** A gift's share of its floor, cut to two decimals. */
export const shareText = (weight: number, total: number): string =>
  `${Number(((weight / total) * 100).toFixed(3).slice(0, -1))}%`;
