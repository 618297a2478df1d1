import type { Goods } from '@/config/tables';
import { idsOf } from '../../ids';

const block = idsOf('spiritVeins');
/** The mines take the numbers from 5000 to 9999 of the block that they share with the spirit veins. */
export const id = (offset: number): number => block(5000 + offset);

/** Gathered in the mines, and spent in their shop. */
export const YUN_FU_LU = 241;
export const tallies = (num: number): Goods => [YUN_FU_LU, Math.round(num)];

export const LEVEL = 58;
export const DAY = 8;
