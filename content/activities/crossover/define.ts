import { idsOf } from '../../ids';

const block = idsOf('festivals');
export const id = (number: number): number => block(50_000 + number);

/** The money of the market beyond the gate, and its money bar. */
export const PEARL = id(1);
export const PEARL_BAR = id(1);
/** BATTLE_PASS and RECHARGE row of the pass. */
export const PASS = id(100);

/** The parts of the crossover. */
export enum Part {
  RECRUIT = 5001,
  GIFT = 5002,
  PASS = 5003,
  TOWER = 5004,
  SIGN = 5005,
  MERCHANT = 5006,
  BOSS = 5007,
  PACKS = 5008,
}

/** The gods who come as guests, one for each day. */
export const guests = [3401, 5401, 3202, 5201, 4201, 6202, 2201];
