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

/** Pays for a prayer in the tower. */
export const SLIP = id(1000);
/** Firecrackers, from the cheapest on, and the charm coins that the driven-off spirit drops. */
export const CRACKERS = [id(1200), id(1201), id(1202)] as const;
export const COIN = id(1205);
/** The ever tree takes them for a jade. */
export const LEAF = id(1500);

/** BATTLE_PASS and RECHARGE row of the pass. */
export const PASS = id(100);
