import type { Player } from '../../server/player';
import { system } from '../../server/system';
import { refreshPower } from '../formation.system';
import { outfitWithArms } from './armsOutfit';
import { outfitWithMagatama } from './gouYu/magatamaOutfit';
import { outfitWithPills } from './neiDan/pillOutfit';
import { outfitWithSoils } from './xiRang/soilOutfit';

/** Gives the team the gear of its level, and then counts the character's power once. */
export function outfitTeam(player: Player): void {
  outfitWithArms(player);
  outfitWithMagatama(player);
  outfitWithPills(player);
  outfitWithSoils(player);
  refreshPower(player);
}

export default system({ created: outfitTeam });
