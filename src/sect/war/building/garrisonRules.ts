// What client and realm agree on about the groups that hold a place.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EFormationType } from '@/cards/formation/formationTypes';

declare module '@/config/tables' {
  interface Tables {
    jieMengWarLimit: { id: number; fightLimit: number };
  }
}

/** The formation of a group, counted from 1. */
export const formationOfGroup = (group: number | undefined): EFormationType | undefined =>
  EFormationType[`WAR${group}` as 'WAR1'];

/** The power that a group needs to hold a tower on this day of the server. */
export function towerFloorOn(serverDay: number): number {
  const day = Math.min(serverDay, rowsOf(EXlsName.JIE_MENG_WAR_LIMIT).at(-1)?.id ?? 0);
  return gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR_LIMIT, day)?.fightLimit ?? 0;
}

/** The skill that strengthens each of so many groups at one place. Nobody is stronger for a place that is empty. */
export function guardSkillOf(buff: readonly (readonly number[])[] = [], groups: number): number | undefined {
  return groups > 0 ? (buff[groups - 1] ?? buff.at(-1))?.[1] : undefined;
}
