import type { Player } from '#realm/server/player';
import { admit, appoint } from '#realm/sect/sects';
import { sectsOn } from '#realm/sect/sectRecords';
import type { EJmZhiWeiId } from './sectTypes';

/** Makes the character a member of its server's first sect, in this position if one is given. */
export function joinSect(player: Player, position?: EJmZhiWeiId): number {
  const id = sectsOn(player.realm, player.sid).ids[0]!;
  const obstacle = admit(player, id);
  if (obstacle) throw new Error(`The sect refuses ${player.uid}: ${obstacle}`);
  if (position) appoint(player, position);
  return id;
}
