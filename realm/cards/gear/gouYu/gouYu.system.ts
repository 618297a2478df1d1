/** Magatama: a card's level, wearing pieces, and making better ones. */
import { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import { SMCARD_PROTO } from '@/cards/cardProto';
import { GOU_YU_ITEMS, GOU_YU_SLOTS, type GouYuItem, type GouYuRecord } from '@/cards/gear/gearTypes';
import { gouYuLevelCost, gouYuSlotUnlock, mayWearGouYu, quenchCost, starOf } from '@/cards/gear/gouYu/gouYuRules';
import type { GouYuItemKey, GouYuSlotKey } from '@/cards/gear/gouYuAccessor';
import { type CardItem, withDefaults } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { checkChance, getRandomItems } from '@/core/math/random';
import { firstStates, pay } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { refuse, system } from '../../../server/system';
import { changeCard, ownCard } from '../../ownCards';
import { type Held, heldInBag, newPieceId, stowPiece, takePieces } from '../pieces';
import { awoken, PLAIN, randomOfStar, rollQuench } from './magatamaRolls';

const { GOU_YU } = EBagType;
const { INVALID_PARAM, CONDITION_NOT_MET } = EStatusCode;

/**
 * A place for one magatama on a card. Records are keyed by the names, while the unlock rule takes
 * the numbers.
 */
interface Position {
  slot: GouYuSlotKey;
  item: GouYuItemKey;
  /** The slot and item, counted from 1. */
  numbers: [slot: number, item: number];
}

/**
 * The second item of the first slot, for example, gets the numbers 1 and 2.
 */
const POSITIONS = GOU_YU_SLOTS.flatMap((slot, slotIndex) =>
  GOU_YU_ITEMS.map((item, itemIndex): Position => ({ slot, item, numbers: [slotIndex + 1, itemIndex + 1] })),
);

/**
 * Names from a request that match no place give undefined, which the routes refuse.
 */
const positionOf = (slotIdx?: string, itemIdx?: string) =>
  POSITIONS.find(({ slot, item }) => slot === slotIdx && item === itemIdx);
/**
 * Fills in the defaults for a card that has no record yet, so callers can spread and read the
 * result without checks.
 */
const recordOf = (card: CardItem): GouYuRecord => withDefaults(card).gouYu;
const wornAt = (card: CardItem, { slot, item }: Position) => card.gouYu?.[slot][item];

/**
 * Copies the record and the slot around the changed item, so the other items and the level carry
 * over unchanged.
 */
function setWorn(player: Player, card: CardItem, { slot, item }: Position, piece: GouYuItem | null): void {
  const gouYu = recordOf(card);
  changeCard(player, card, { gouYu: { ...gouYu, [slot]: { ...gouYu[slot], [item]: piece } } });
}

/**
 * Finds a piece in the bag, or on a card if `uniqueId` is given, and pairs it with a `save` that
 * writes to the same place. That lets `quench` and the save route ignore where the piece is.
 */
function findPiece(player: Player, uniqueId: string | undefined, _id: string | undefined): Held<GouYuItem> | undefined {
  if (!uniqueId) return heldInBag(player, GOU_YU, _id);
  const card = ownCard(player, uniqueId);
  // The test of `_id` matters: without it, a request lacking one would match the first empty
  // place, where both sides are undefined.
  const position = card && _id && POSITIONS.find((each) => wornAt(card, each)?._id === _id);
  const piece = position && wornAt(card, position);
  return piece ? { piece, save: (changed) => setWorn(player, card, position, changed) } : undefined;
}

/** Moves all pieces of a card's record into the bag. The level stays. */
function strip(player: Player, card: CardItem): GouYuItem[] {
  if (!card.gouYu) return [];
  // The pieces have to be read before the next statement replaces the record with empty slots.
  const pieces = gxls.getter.getEquipGouYus(card.gouYu);
  card.gouYu = { lv: card.gouYu.lv, slot1: {}, slot2: {}, slot3: {} };
  return pieces.map((piece) => stowPiece(player, piece));
}

/** Takes exactly `count` pieces of one star out of the bag. */
function takeMaterials(player: Player, _ids: readonly string[], count: number): GouYuItem[] | undefined {
  // The count is checked first, so a request with the wrong number of ids takes nothing out of the
  // bag.
  const pieces = _ids.length === count ? takePieces<GouYuItem>(player, GOU_YU, _ids) : undefined;
  return pieces?.every((piece) => starOf(piece) === starOf(pieces[0])) ? pieces : undefined;
}

/**
 * The new piece gets its own unique id before it is stowed, and the reply names it by what the bag
 * returned.
 */
function payOut(player: Player, piece: GouYuItem) {
  const { id, num, _id } = stowPiece(player, { ...piece, _id: newPieceId(player, piece.id) });
  return { reward: { items: [{ id, num, _id }] } };
}

/**
 * Awakening changes a plain piece at once. Refining rolls a new type and attribute for an awoken
 * one, which wait until the player saves them.
 */
function quench(
  player: Player,
  { _id, uniqueId, type }: { _id?: string; uniqueId?: string; type?: number },
  isAwakening: boolean,
) {
  const held = findPiece(player, uniqueId, _id);
  // The last test refuses an awoken piece for awakening and a plain one for refining.
  if (!held || (type !== EGouYuType.YIN && type !== EGouYuType.YANG) || isAwakening === !!held.piece.type)
    return refuse(INVALID_PARAM);
  const { piece, save } = held;
  if (starOf(piece) < gxls.getter.getGouYuParam().starMax) return refuse(CONDITION_NOT_MET);
  return (
    pay(player, quenchCost(piece, type)) ??
    save(isAwakening ? awoken(piece, type) : { ...piece, nextType: type, nextAttr: rollQuench(type) })
  );
}

firstStates[GOU_YU] = () => PLAIN;

export default system({
  onCardReset: (player, card) => ({ gouYus: strip(player, card) }),
  onCardGivenUp: (player, card) => void strip(player, card),

  routes: {
    [SMCARD_PROTO.GOUYU_LVUPSLOT](player, { uniqueId }) {
      const card = ownCard(player, uniqueId);
      if (!card) return refuse(INVALID_PARAM);
      const gouYu = recordOf(card);
      // No cost means that there is no further level, which is refused in the same way as a card
      // that may not wear magatama.
      const cost = gouYuLevelCost(gouYu.lv);
      if (!cost || !mayWearGouYu(card)) return refuse(CONDITION_NOT_MET);
      return pay(player, cost) ?? changeCard(player, card, { gouYu: { ...gouYu, lv: gouYu.lv + 1 } });
    },

    [SMCARD_PROTO.GOUYU_WEAR](player, { uniqueId, _id = '', slotIdx, itemIdx }) {
      const [card, position] = [ownCard(player, uniqueId), positionOf(slotIdx, itemIdx)];
      // An id that can't be taken leaves `piece` undefined, which the next line refuses.
      const [piece] = takePieces<GouYuItem>(player, GOU_YU, [_id]) ?? [];
      if (!card || !position || !piece) return refuse(INVALID_PARAM);
      const gouYu = recordOf(card);
      const isOpen = mayWearGouYu(card) && gouYuSlotUnlock(gouYu, ...position.numbers);
      if (!isOpen || !gxls.getter.canWearNewGouYu(gouYu, piece, position.slot, position.item))
        return refuse(CONDITION_NOT_MET);
      const replaced = wornAt(card, position);
      // The piece worn so far goes back to the bag before its place is overwritten, or it would be
      // lost.
      if (replaced) stowPiece(player, replaced);
      setWorn(player, card, position, piece);
    },

    [SMCARD_PROTO.GOUYU_UNWEAR](player, { uniqueId, _id, slotIdx, itemIdx }) {
      const [card, position] = [ownCard(player, uniqueId), positionOf(slotIdx, itemIdx)];
      const piece = card && position && wornAt(card, position);
      // The request must name the piece that is in this place now, so an outdated one can't remove
      // its successor.
      if (!piece || piece._id !== _id) return refuse(INVALID_PARAM);
      stowPiece(player, piece);
      setWorn(player, card, position, null);
    },

    // Merges pieces of one star into a random piece of the next: materials of star 3 give one of
    // star 4. If there is no such piece, the request is refused.
    [SMCARD_PROTO.GOUYU_STARUP](player, { _ids = [] }) {
      const materials = takeMaterials(player, _ids, gxls.getter.getGouYuParam().compound);
      const piece = materials && randomOfStar(starOf(materials[0]) + 1);
      return piece ? payOut(player, piece) : refuse(INVALID_PARAM);
    },

    [SMCARD_PROTO.GOUYU_TRANSFORM](player, { _ids = [] }) {
      const { transform, changeRate } = gxls.getter.getGouYuParam();
      const materials = takeMaterials(player, _ids, transform);
      const piece = materials && randomOfStar(starOf(materials[0]));
      if (!piece) return refuse(INVALID_PARAM);
      // Plain materials add nothing to this list, so its length is the number of awoken ones.
      const types = materials.flatMap(({ type }) => type || []);
      // The table pairs a number of awoken materials with a chance in ten-thousandths: a pair of 2
      // and 2500 gives two of them a chance of 0.25. A number that isn't listed gives 0.
      const chance = changeRate.find(([pieces]) => pieces === types.length)?.[1] ?? 0;
      // The type is drawn from the materials' own types, so a type that more of them have is
      // likelier. With no awoken material the list is empty, and the result depends on the chance
      // listed for 0.
      return payOut(player, checkChance(chance / 10000) ? awoken(piece, getRandomItems(types)[0]) : piece);
    },

    [SMCARD_PROTO.GOUYU_AWAKE]: (player, request) => quench(player, request, true),
    [SMCARD_PROTO.GOUYU_REFINE]: (player, request) => quench(player, request, false),

    [SMCARD_PROTO.GOUYU_REFINESAVE](player, { _id, uniqueId }) {
      const held = findPiece(player, uniqueId, _id);
      if (!held?.piece.nextAttr) return refuse(INVALID_PARAM);
      // `type` and `attr` must come after `PLAIN`, so that the pending values win over whatever it
      // sets for them.
      held.save({ ...held.piece, ...PLAIN, type: held.piece.nextType, attr: held.piece.nextAttr });
    },
  },
});
