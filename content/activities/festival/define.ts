import { idsOf } from '../../ids';

export const id = idsOf('festivals');

/** The parts of the festival, which its pages find by name. */
export enum Part {
  LETTER = 6001,
  BLESSING,
  PASS,
  PRAY_TOWER,
  PRAY_TASKS,
  PRAY_GIFTS,
  GIFTS,
  ACHIEVEMENTS,
  DAILY_TASKS,
  BOARDS,
  EXCHANGE_SHOP,
  EXCHANGE_GIFTS,
}

/** BATTLE_PASS and RECHARGE row of the pass. */
export const PASS = id(100);
