/** Wearing equipment, jades and weapons, and raising equipment. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { CARDEQUIPUP, levelKinds, levelRefundOf, levelStateOf } from '@/cards/gear/equipment/levelRules';
import {
  isEquipmentSlot,
  isSlot,
  mayWear,
  slotKinds,
  slotStar,
  sourceSlots,
  type Worn,
  wornIn,
} from '@/cards/gear/equipment/slotRules';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { give, isCount, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { type Refusal, refuse, system } from '../../server/system';
import { ownCard } from '../ownCards';
import { smelt } from './hunQi.system';
import { findInBag, stowPiece, takePiece } from './pieces';
import { setWorn } from './worn';

const { INVALID_PARAM, NOT_ENOUGH_ITEM, CONDITION_NOT_MET } = EStatusCode;

/** Puts a piece that has left its slot into the bag. Equipment stacks there, so its levels are paid back. */
function stow(player: Player, piece: Worn | undefined) {
  // An empty slot gives an empty reward, so callers can pass on whatever the slot held.
  if (!piece) return { items: [] };
  stowPiece(player, piece._id ? piece : { id: piece.id });
  return give(player, gxls.getter.addXlsGoods(levelRefundOf(piece)));
}

/** A request names a piece by its unique id, or by its item id if it has none. */
const isNamed = (piece: { id: number; _id?: string }, name: string) => (piece._id ?? String(piece.id)) === name;

/**
 * Takes the named piece off another card, looking through the slots that can supply `slot`. The
 * result is undefined if that card is missing or wears no such piece.
 */
function takeOver(player: Player, wearer: CardItem | undefined, slot: CARDEQUIPTYPE, name: string): Worn | undefined {
  for (const source of sourceSlots(slot)) {
    const piece = wornIn(wearer?.equipment, source);
    if (!wearer || !piece || !isNamed(piece, name)) continue;
    // The source slot is emptied before the piece is handed over, so it is never worn by two cards
    // at once.
    setWorn(player, wearer, source, null);
    return piece;
  }
  return undefined;
}

/** Gains `num` levels, or without `num` as many as the player can pay. */
function raise(
  player: Player,
  operation: CARDEQUIPUP,
  { uniqueId, type = 0, num }: { uniqueId?: string; type?: number; num?: number },
): Refusal | void {
  const card = ownCard(player, uniqueId);
  const piece = wornIn(card?.equipment, type);
  if (!card || !piece || !isSlot(type) || !isEquipmentSlot(type) || (num !== undefined && !isCount(num)))
    return refuse(INVALID_PARAM);
  // Without `num` this condition never ends the loop; the top level or an unpaid cost does.
  for (let gained = 0; gained !== num; gained++) {
    // Read afresh on each turn, because the level written at the end of the last turn changes the
    // cost and may be the top one.
    const { level, isTop, cost } = levelStateOf(piece, operation);
    const refusal = isTop ? refuse(EStatusCode.GEAR_AT_TOP) : pay(player, cost);
    // Without `num`, a refusal after three gained levels ends the loop and keeps the three. On the
    // very first level it is returned, so that the player learns the reason.
    if (refusal && (num || !gained)) return refusal;
    if (refusal) break;
    piece[levelKinds[operation].field] = level + 1;
  }
  setWorn(player, card, type, piece);
}

export default system({
  onCardReset(player, card) {
    // Slots count from 1, hence `index + 1`. The pieces are collected before the list is emptied
    // on the next line.
    const pieces = (card.equipment ?? []).flatMap((_entry, index) => wornIn(card.equipment, index + 1) ?? []);
    card.equipment = [];
    // Each piece is listed first, followed by the goods paid back for its levels.
    return { equips: pieces.flatMap((piece) => [{ id: piece.id, _id: piece._id }, ...stow(player, piece).items]) };
  },

  onCardGivenUp(player, card) {
    card.equipment = card.equipment?.map((entry) => {
      // Only pieces with a unique id go to the bag. Entries without one stay on the card that is
      // given up.
      if (!entry?.id || !entry._id) return entry;
      stowPiece(player, { ...entry, id: entry.id });
      return null;
    });
  },

  routes: {
    [SMCARD_PROTO.DFRECRUIT_WEARCARDEQUIP](player, { uniqueId = '', type: slot, id: name = '', srcCardUniqueId }) {
      const card = ownCard(player, uniqueId);
      if (!card || !isSlot(slot) || srcCardUniqueId === uniqueId) return refuse(INVALID_PARAM);
      if (card.star < slotStar(slot)) return refuse(CONDITION_NOT_MET);
      // A hold on the card blocks changes to its equipment only; jades and weapons can still be
      // exchanged.
      if (isEquipmentSlot(slot) && player.realm.hooks('cardHolds').some((holds) => holds(player, uniqueId)))
        return refuse(EStatusCode.CARD_LEVEL_FIXED);
      const { bag } = slotKinds[slot];
      // With a source card the piece comes straight from that card; otherwise it is taken out of
      // the bag that belongs to this kind of slot.
      const piece = srcCardUniqueId
        ? takeOver(player, ownCard(player, srcCardUniqueId), slot, name)
        : takePiece(
            player,
            bag,
            findInBag(player, bag, (item) => isNamed(item, name)),
          );
      if (!piece) return refuse(NOT_ENOUGH_ITEM);
      if (!mayWear(card.id, slot, piece.id)) return refuse(INVALID_PARAM);
      // The old piece must be stowed before `setWorn` replaces it, since it is read from the slot
      // itself.
      const reward = stow(player, wornIn(card.equipment, slot));
      setWorn(player, card, slot, piece);
      return { reward };
    },

    [SMCARD_PROTO.DFRECRUIT_UNWEARCARDEQUIP](player, { uniqueId, type: slot = 0 }) {
      const card = ownCard(player, uniqueId);
      const piece = wornIn(card?.equipment, slot);
      if (!card || !piece) return refuse(INVALID_PARAM);
      setWorn(player, card, slot, null);
      // `piece` was read before the slot was emptied, so it can still be stowed and its levels
      // refunded.
      return { reward: stow(player, piece) };
    },

    // Both kinds of request share this message: the weapon slot is smelted, and any other type
    // goes to `raise`, which refuses slots that don't hold equipment.
    [SMCARD_PROTO.DFRECRUIT_STRONGEQUIPMENT]: (player, request) =>
      request.type === CARDEQUIPTYPE.SHENQI
        ? smelt(player, request.uniqueId)
        : raise(player, CARDEQUIPUP.QIANGHUA, request),
    [SMCARD_PROTO.DFRECRUIT_REFINEEQUIPMENT]: (player, request) => raise(player, CARDEQUIPUP.JINGLIAN, request),
  },
});
