import { idsOf } from '../../ids';

export const id = idsOf('festivals');

/** The parts of the festival, which its pages find by name. */
export enum Part {
  LETTER = 6001,
  BLESSING = 6002,
  PASS = 6003,
  PRAY_TOWER = 6004,
  PRAY_TASKS = 6005,
  PRAY_GIFTS = 6006,
  GIFTS = 6007,
  ACHIEVEMENTS = 6008,
  DAILY_TASKS = 6009,
  BOARDS = 6010,
  EXCHANGE_SHOP = 6011,
  EXCHANGE_GIFTS = 6012,
}

/** Pays for a prayer in the tower. */
export const SLIP = id(1000);
/** Firecrackers, from the cheapest on, and the charm coins that the driven-off spirit drops. */
export const CRACKERS = [id(1200), id(1201), id(1202)] as const;
export const COIN = id(1205);
/** The ever tree takes them for a jade. */
export const LEAF = id(1500);

/** BATTLE_PASS and RECHARGE row of the pass. */
export const PASS = id(100);
