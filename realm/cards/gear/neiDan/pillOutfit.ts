import { seed } from '@/battle/sim/random';
import type { NeiDanRow } from '@/cards/gear/gearRows';
import {
  AWAKEN_STAR,
  BAPTIZE_STAR,
  getNeiDanBasicData,
  MAX_MATERIALS,
  mayWearNeiDan,
  expOfStone,
  neiDanParam,
  pillOfRow,
} from '@/cards/gear/neiDan/neiDanRules';
import type { Player } from '../../../server/player';
import { stockBag, teamOf } from '../outfit';
import { completed } from './pillRolls';

const WORN_LEVEL = 9;

/** The rich account's team wears whole sets, half of each awakened. Its bag holds pills of every star and suit. */
export function outfitWithPills(player: Player): void {
  if (!player.view.rich) return;
  const draw = seed(1);
  const rows = getNeiDanBasicData();
  const pill = (row: NeiDanRow, name: string, lv = 0) =>
    completed({ ...pillOfRow(row), _id: `${row.itemId}-${name}`, lv }, draw);
  for (const [index, card] of teamOf(player).filter(mayWearNeiDan).entries()) {
    const set = rows.filter(
      (row) => row.type === 1 + (index % 4) && row.quality === (row.neiDanType % 2 ? BAPTIZE_STAR : AWAKEN_STAR),
    );
    card.neiDan = set.map((row) => pill(row, String(card.uniqueId), WORN_LEVEL));
  }

  const spares = rows.filter((row) => (row.quality + row.type) % 4 === row.neiDanType % 4);
  const copies = (row: NeiDanRow) =>
    row.quality <= neiDanParam('neiDanLimit') && row.type === 1 ? ['a', 'b', 'c'] : ['a'];
  stockBag(
    player,
    spares.flatMap((row) => copies(row).map((name) => pill(row, name))),
  );
  // Stones are listed one by one, so hundreds of them would bury the pills.
  for (const item of player.data.bag.material ?? []) if (item && expOfStone(item.id)) item.num = MAX_MATERIALS;
}
