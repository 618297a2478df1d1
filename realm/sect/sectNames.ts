import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EditMaxLen } from '@/core/constants/texts';
import type { Realm } from '../server/realm';
import { isStandInName } from '../server/standInNames';
import { savedSect, sectsOn } from './sectRecords';

export const hasForbiddenWord = (text: string): boolean =>
  rowsOf(EXlsName.SENSITIVEWORDS).some(({ words }) => words && text.includes(words));

/** Why a sect of this server can't take the name, which is trimmed. */
export function flawOfName(realm: Realm, sid: number, name: string): EStatusCode | undefined {
  if (!name || [...name].length > EditMaxLen.SECT_NAME || hasForbiddenWord(name)) return EStatusCode.NAME_NOT_ALLOWED;
  const isTaken = isStandInName(name) || sectsOn(realm, sid).ids.some((id) => savedSect(realm, id)!.name === name);
  return isTaken ? EStatusCode.SECT_NAME_TAKEN : undefined;
}
