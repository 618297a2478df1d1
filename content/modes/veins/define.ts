import type { Goods } from '@/config/tables';
import { idsOf } from '../../ids';

/** The mines take the numbers from 5000 on. */
export const id = idsOf('spiritVeins');

/** What squirrels work for. They pull it down with some of the trees. */
export const PINE_NUT = 3040;
export const nuts = (num: number): Goods => [PINE_NUT, Math.round(num)];
