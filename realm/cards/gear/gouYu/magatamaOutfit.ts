import { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import { seed } from '@/battle/sim/random';
import { mayWearGouYu, unlockLevel } from '@/cards/gear/gouYu/gouYuRules';
import { gxls } from '@/config/gxls';
import type { Player } from '../../../server/player';
import { stockBag, teamOf } from '../outfit';
import { awoken, idsOfStar, PLAIN } from './magatamaRolls';

const STAND_INS_FROM_LEVEL = 60;
const STAND_IN_STAR = 2;

/** The team of the rich account, or of a late stand-in, wears a pair and a single piece. The rich bag has two of each. */
export function outfitWithMagatama(player: Player): void {
  const { standIn, view } = player;
  if (!view.rich && (standIn?.lv ?? 0) < STAND_INS_FROM_LEVEL) return;
  const draw = seed(1);
  const { starMax } = gxls.getter.getGouYuParam();
  const piece = (id: number, name: string) => ({ id, _id: `${id}-${name}`, ...PLAIN });
  for (const card of teamOf(player).filter(mayWearGouYu)) {
    const [first, second, third] = idsOfStar(standIn ? STAND_IN_STAR : starMax).map((id) =>
      piece(id, String(card.uniqueId)),
    );
    const [item1, item2] = [first, second].map((each) => (standIn ? each : awoken(each, EGouYuType.YANG, draw)));
    card.gouYu = { lv: unlockLevel(2, 2), slot1: { item1, item2 }, slot2: { item1: third }, slot3: {} };
  }
  if (standIn) return;
  const ids = Array.from({ length: starMax }, (_, index) => idsOfStar(index + 1)).flat();
  stockBag(
    player,
    ids.flatMap((id) => [piece(id, 'a'), piece(id, 'b')]),
  );
}
