import type { Goods } from '@/config/tables';
import { idsOf } from '../../ids';

const abyssId = idsOf('abyss');

/** The road's part of the ids that it shares with the abyss. */
export const id = (offset: number): number => abyssId(50_000 + offset);

export const LINK = 1005;
/** Revives the fallen cards of a run. */
export const WICK = id(1);

export const TOKEN = 209;
export const tokens = (num: number): Goods => [TOKEN, num];
