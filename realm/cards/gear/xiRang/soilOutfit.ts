import { seed } from '@/battle/sim/random';
import { openSlots, passivePlaces } from '@/cards/gear/xiRang/xiRangRules';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { getRandomItems } from '@/core/math/random';
import type { Player } from '../../../server/player';
import { teamOf } from '../outfit';
import { grown } from './soilGrowth';

const STAND_INS_FROM_LEVEL = 60;
const DEVOURED = 6;

/** The team of the rich account wears the best soils, and that of a late stand-in the plainest. One slot stays free. */
export function outfitWithSoils(player: Player): void {
  const { standIn, view } = player;
  if (!view.rich && (standIn?.lv ?? 0) < STAND_INS_FROM_LEVEL) return;
  const draw = seed(standIn?.seed ?? 1);
  const rows = rowsOf(EXlsName.XI_RANG_BASE);
  const soils = rows.filter(({ quality }) => quality === rows.at(standIn ? 0 : -1)?.quality);
  for (const card of teamOf(player)) {
    const slots = openSlots(card).length;
    if (!slots) continue;
    // A card with 4 open slots draws 3 soils, and the entry with id 0 follows them. A soil without
    // passive places has nothing to grow.
    const worn = getRandomItems(soils, slots - 1, draw).map(({ id }) =>
      passivePlaces({ id }) ? grown({ id, _id: `${id}-${card.uniqueId}` }, DEVOURED, draw) : { id },
    );
    card.xiRang = [...worn, { id: 0 }];
  }
}
