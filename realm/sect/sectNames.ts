import { EStatusCode } from '@/core/constants/statusCode';
import { EditMaxLen } from '@/core/constants/texts';
import { flawOfName } from '../server/names';
import type { Realm } from '../server/realm';
import { savedSect, sectsOn } from './sectRecords';

/** Why a sect of this server can't take the name, which is trimmed. */
export const flawOfSectName = (realm: Realm, sid: number, name: string): EStatusCode | undefined =>
  flawOfName(name, {
    longest: EditMaxLen.SECT_NAME,
    others: sectsOn(realm, sid).ids.map((id) => savedSect(realm, id)!.name),
    taken: EStatusCode.SECT_NAME_TAKEN,
  });
