import type { YyzcParams } from '@/activities/tables/parameterAccessor';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { table, type TableSource } from '../../table';

export const id = idsOf('abyss');

/** What counts in the abyss, and buys the way to its lower floors. */
export const HEART = id(1);
export const SILVER_KEY = id(2);
export const GOLD_KEY = id(3);
/** Gives stamina. */
export const LAMP_OIL = id(4);

export const hearts = (num: number): Goods => [HEART, Math.round(num)];

/** The SYMY_EVENT id of a floor's `number`-th event, from 1. */
export const eventId = (floor: number, number: number): number => 100 * floor + number;
/** The enemy that guards a floor's way down. */
export const guardianOf = (floor: number): number => eventId(floor, 9);

/** Rows of the table that all modes between servers share. */
export const abyssParameters = (values: Partial<YyzcParams>): TableSource =>
  table(
    EXlsName.YYZC_BASE,
    Object.entries(values).map(([key, content]) => ({ id: key, content })),
  );
