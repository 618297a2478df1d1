/** Raising, smelting and recycling weapons. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { type Worn, wornIn } from '@/cards/gear/equipment/slotRules';
import {
  isSpareCopy,
  maxWeaponLv,
  recycleFee,
  recycleReturn,
  weaponCost,
  weaponFragmentId,
} from '@/cards/gear/hunQi/hunQiRules';
import type { Goods } from '@/config/tables';
import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { firstStates, give, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { type Refusal, refuse, system } from '../../server/system';
import { ownCard } from '../ownCards';
import { bagIndexOf, findInBag, takePiece } from './pieces';
import { findWorn } from './worn';

const { WEAPON } = EBagType;
const { SHENQI } = CARDEQUIPTYPE;

firstStates[WEAPON] = () => ({ lv: 0 });

/** Takes the spare copies that the player has, and returns the fragments that stand in for the rest. */
function takeCopies(player: Player, id: number, num: number): Goods {
  // Each turn takes one spare copy. When none is left the index is -1, `takePiece` returns
  // undefined and the loop ends. With 3 copies asked and 1 in the bag, that one is taken and 2
  // fragments are returned as the cost.
  let missing = num;
  while (
    missing &&
    takePiece(
      player,
      WEAPON,
      findInBag(player, WEAPON, (item) => isSpareCopy(item, id)),
    )
  )
    missing--;
  return [weaponFragmentId(), missing];
}

function raise(player: Player, request: { uniqueId?: string; _id?: string }, field: 'lv' | 'strongLv'): Refusal | void {
  const worn = findWorn(player, request, [SHENQI]);
  if (!worn) return refuse(EStatusCode.INVALID_PARAM);
  // A weapon without the field counts as level 0, so its first raise saves 1.
  const { id, [field]: level = 0 } = worn.piece;
  if (level >= maxWeaponLv()) return refuse(EStatusCode.GEAR_AT_TOP);
  // A cost entry with the weapon's own id asks for copies. The worn weapon is in the card's
  // equipment and not in the bag, so it cannot be used up here.
  const cost = weaponCost(id, level).map((goods) => (goods[0] === id ? takeCopies(player, id, goods[1]) : goods));
  if (field === 'lv') count(player, EPointKey.HUN_QI, level + 1);
  // The new level is saved only when `pay` returns no refusal.
  return pay(player, cost) ?? worn.save({ ...worn.piece, [field]: level + 1 });
}

/**
 * Without a weapon in the slot `_id` is undefined, `findWorn` finds nothing and `raise` refuses.
 */
export const smelt = (player: Player, uniqueId: string | undefined): Refusal | void =>
  raise(player, { uniqueId, _id: wornIn(ownCard(player, uniqueId)?.equipment, SHENQI)?._id }, 'strongLv');

export default system({
  routes: {
    [SMCARD_PROTO.EQUIPMENT_LVUPWEAPON]: (player, request) => raise(player, request, 'lv'),

    [SMCARD_PROTO.EQUIPMENT_RECYCLEWEAPON](player, request) {
      const worn = findWorn(player, request, [SHENQI]);
      const weapon = request.uniqueId
        ? worn?.piece
        : takePiece<Worn>(player, WEAPON, bagIndexOf(player, WEAPON, request._id));
      if (!weapon) return refuse(EStatusCode.INVALID_PARAM);
      // A weapon from the bag has already left it through `takePiece`; a worn one leaves the card
      // here, and its slot becomes null.
      worn?.save(null);
      return pay(player, recycleFee(weapon)) ?? { reward: give(player, recycleReturn(weapon)) };
    },
  },
});
