import type { Teams } from '../social/rankings';
import { savedSect, sectIdOf } from './sectRecords';
import { charactersIn, sizeOf } from './sectViews';

/** Makes a ranking list sects: `rankings: { [type]: { teams: sectTeams } }`. Every member is paid for the sect's rank. */
export const sectTeams: Teams = {
  idOf: (player) => String(sectIdOf(player) || '') || undefined,
  membersOf(realm, id) {
    const sect = savedSect(realm, Number(id));
    return sect ? charactersIn(realm, sect) : [];
  },
  describe(realm, id) {
    const sect = savedSect(realm, Number(id))!;
    const { name, icon, sid } = sect;
    return { jm: { id: Number(id), name, icon, sid, mengZhuName: sizeOf(realm, sect).mengZhuName ?? '' } };
  },
};
