import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ArenaParams } from '@/modes/arena/arenaRows';
import { idsOf } from '../../ids';
import { table, type TableSource } from '../../table';

/** The arena has the numbers up to 999, the seats 1000s, and the ladders and the tournament 2000s to 4000s. */
export const id = idsOf('arenas');

const amountOf =
  (item: number) =>
  (num: number): Goods => [item, Math.round(num)];

/** Pays for a duel once the free ones are used up. */
export const DUEL_LETTER = id(1);
/** Won in duels, and spent in the arena's shop. */
export const RENOWN = id(2);
export const renown = amountOf(RENOWN);

/** Rows of the table that all arena modes share. */
export const arenaParameters = (values: Partial<ArenaParams>): TableSource =>
  table(
    EXlsName.ARENA_PARA,
    Object.entries(values).map(([key, content]) => ({ id: key as keyof ArenaParams, content })),
  );
