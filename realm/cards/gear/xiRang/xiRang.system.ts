/** Living soil: wearing it, buying slots, devouring and refining. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { xiRangUnLockXiLian } from '@/cards/formulas/xiRangRefine';
import { areLocks, rerolled } from '@/cards/gear/locks';
import {
  bestSoilFirst,
  checkXiRangUnlock,
  fitsCard,
  isFullyGrown,
  maxLocks,
  openSlots,
  refineCosts,
  slotPrice,
  slotStar,
  xiRangMaxSlots,
  xiRangTypes,
  xiRangRowOf,
} from '@/cards/gear/xiRang/xiRangRules';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { givers, pay, putIntoBag } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { count } from '../../../server/points';
import { refuse, system } from '../../../server/system';
import { changeCard, ownCard } from '../../ownCards';
import { bagIndexOf, type Held, heldInBag, newPieceId, stowPiece, takePiece } from '../pieces';
import { grown, rollPassive, type Soil, withScore } from './soilGrowth';

const { XI_RANG } = EBagType;
const { INVALID_PARAM, CONDITION_NOT_MET } = EStatusCode;
/**
 * Marks a slot that is open but holds nothing. The length of a card's record tells how many slots
 * are open, so a soil is removed by writing this object over it, not by shortening the array.
 */
const EMPTY = { id: 0 };
/** The quality that `SIX_XI_RANG_COUNT` counts. */
const COUNTED_QUALITY = 6;

/**
 * Returns a shallow copy, so a change to the soil lasts only if it goes through setSoil. A missing
 * card, a card without a record, an index of -1 and an empty slot all give undefined.
 */
function soilIn(card: CardItem | undefined, slot: number): Soil | undefined {
  const soil = card?.xiRang?.[slot];
  return soil?.id ? { ...soil, id: soil.id } : undefined;
}

/**
 * The slot must already be open, because `with` throws a RangeError for an index past the end.
 * Going through changeCard also pushes the card and counts the power again.
 */
const setSoil = (player: Player, card: CardItem, slot: number, soil: Soil) =>
  changeCard(player, card, { xiRang: openSlots(card).with(slot, soil) });

const mayWear = (card: CardItem, slot: number, { id }: Soil) =>
  fitsCard(id, card.id) && !xiRangTypes(card, slot).includes(gxls.getter.getXiRangIdSign(id));

/**
 * The soil is read before its slot is emptied, and the returned copy is then all that is left of
 * it. The caller has to put it on a card or into the bag.
 */
function takeFromCard(player: Player, card: CardItem | undefined, slot: number): Soil | undefined {
  const soil = soilIn(card, slot);
  if (card && soil) setSoil(player, card, slot, EMPTY);
  return soil;
}

/** A soil is named by its unique id, or by its bag slot while it still stacks. */
const takeFromBag = (player: Player, _id: string | undefined, idx = -1) =>
  takePiece<Soil>(player, XI_RANG, _id ? bagIndexOf(player, XI_RANG, _id) : idx);

/** Moves all soils of a card's record into the bag. Bought slots stay open. */
function strip(player: Player, card: CardItem): Soil[] {
  const soils = openSlots(card).flatMap((_, slot) => soilIn(card, slot) ?? []);
  // Writes to the record directly and pushes nothing. A reset is pushed by the changeCard that
  // follows the hooks, and taking everything off calls changeCard itself.
  card.xiRang = openSlots(card).map(() => EMPTY);
  return soils.map((soil) => stowPiece(player, soil));
}

function fillEmptySlots(player: Player, card: CardItem): boolean {
  // The bag index is noted before sorting, since takePiece needs the original position and the
  // sorted order no longer shows it.
  const stock = (player.view.bag[bagKeyOf(XI_RANG)] ?? [])
    .flatMap((item, idx) => (item?.num ? { ...item, idx } : []))
    .sort(bestSoilFirst);
  let hasWorn = false;
  // The list of slots is read once, but mayWear looks at the card itself, so a soil put into slot
  // 0 is taken into account when slot 1 is filled.
  openSlots(card).forEach(({ id }, slot) => {
    const best = id ? undefined : stock.find((soil) => mayWear(card, slot, soil));
    const soil = best && takePiece<Soil>(player, XI_RANG, best.idx);
    if (soil) setSoil(player, card, slot, soil);
    hasWorn ||= !!soil;
  });
  return hasWorn;
}

function findSoil(
  player: Player,
  cardUniqueId: string | undefined,
  _id: string | undefined,
  idx = -1,
): Held<Soil> | undefined {
  // Without a card only the unique id counts and `idx` is ignored. With a card the unique id wins
  // over `idx`, and an id that the card doesn't wear ends as slot -1, which finds nothing.
  if (!cardUniqueId) return heldInBag(player, XI_RANG, _id);
  const card = ownCard(player, cardUniqueId);
  const slot = _id ? (card?.xiRang?.findIndex((soil) => soil?._id === _id) ?? -1) : idx;
  const piece = soilIn(card, slot);
  return card && piece && { piece, save: (changed) => setSoil(player, card, slot, changed) };
}

/** One soil of a stack, which returns to the bag as a piece of its own. */
function splitOff(player: Player, idx: number | undefined): Held<Soil> | undefined {
  const piece = takeFromBag(player, undefined, idx);
  // The piece has left the bag by now. Saving is what puts it back, so the caller sees the same
  // interface as for a worn soil.
  return piece && { piece, save: (changed) => void stowPiece(player, changed) };
}

givers[XI_RANG] = (player, id, num) => {
  if (xiRangRowOf(id)?.quality === COUNTED_QUALITY) count(player, EPointKey.SIX_XI_RANG_COUNT, num);
  return { items: putIntoBag(player, XI_RANG, id, num) };
};

export default system({
  onCardReset: (player, card) => ({ equips: strip(player, card) }),
  onCardGivenUp: (player, card) => void strip(player, card),

  routes: {
    [SMCARD_PROTO.XIRANG_WEAR](player, { uniqueId, idx, id, srcCardUniqueId, srcIdx = -1, bagIdx, _id }) {
      const card = ownCard(player, uniqueId);
      if (!card) return refuse(INVALID_PARAM);
      // A request without a slot fills whatever is empty and is refused only if not a single soil
      // could be worn.
      if (idx === undefined) return fillEmptySlots(player, card) ? undefined : refuse(EStatusCode.NO_SOIL_TO_WEAR);
      if (!checkXiRangUnlock(card, idx)) return refuse(CONDITION_NOT_MET);
      // Taking comes before the fit check, so for a move within one card mayWear sees the source
      // slot already empty.
      const soil = srcCardUniqueId
        ? takeFromCard(player, ownCard(player, srcCardUniqueId), srcIdx)
        : takeFromBag(player, _id, bagIdx);
      // The client's `id` must match the soil found at the given place, which catches an index
      // that no longer points to what the player saw.
      if (!soil || soil.id !== id || !mayWear(card, idx, soil)) return refuse(INVALID_PARAM);
      const replaced = soilIn(card, idx);
      if (replaced) stowPiece(player, replaced);
      setSoil(player, card, idx, soil);
    },

    [SMCARD_PROTO.XIRANG_UNWEAR](player, { uniqueId, idx }) {
      const card = ownCard(player, uniqueId);
      if (!card) return refuse(INVALID_PARAM);
      // strip has changed the record without a push, so the empty change serves to notify the
      // client and count the power again.
      if (idx === undefined) return strip(player, card).length ? changeCard(player, card, {}) : refuse(INVALID_PARAM);
      const soil = takeFromCard(player, card, idx);
      if (!soil) return refuse(INVALID_PARAM);
      stowPiece(player, soil);
    },

    [SMCARD_PROTO.XIRANG_UNLOCKSLOT](player, { uniqueId, idx }) {
      const card = ownCard(player, uniqueId);
      // Slots open strictly in order: with two open slots only index 2 is accepted.
      if (!card || idx !== openSlots(card).length) return refuse(INVALID_PARAM);
      if (slotStar(idx) || idx >= xiRangMaxSlots(card.star)) return refuse(CONDITION_NOT_MET);
      // pay returns a refusal or undefined, so `??` adds the slot only once the price is paid.
      return pay(player, [slotPrice()]) ?? changeCard(player, card, { xiRang: [...openSlots(card), EMPTY] });
    },

    /** What the material has devoured counts too, so that no growth is lost. */
    [SMCARD_PROTO.XIRANGDEVOUR](player, { selfUniqueId, sourceUniqueId, cardUniqueId, idx, srcIdx }) {
      const material = takeFromBag(player, sourceUniqueId, srcIdx);
      // A card or a unique id names a soil that is worn or already a piece of its own. With
      // neither, `idx` points to a stack, and one soil is split from it to grow.
      const held =
        cardUniqueId || selfUniqueId ? findSoil(player, cardUniqueId, selfUniqueId, idx) : splitOff(player, idx);
      if (!material || held?.piece.id !== material.id) return refuse(INVALID_PARAM);
      if (isFullyGrown(held.piece)) return refuse(CONDITION_NOT_MET);
      // A soil fresh from a stack gets its unique id here, while one that has an id keeps it. The
      // reply tells the client which to use from now on.
      const _id = held.piece._id ?? newPieceId(player, material.id);
      // A material that has devoured nothing adds 1, and one with a devourLv of 2 adds 3.
      held.save(grown({ ...held.piece, _id }, 1 + (material.devourLv ?? 0)));
      return { _id };
    },

    [SMCARD_PROTO.XIRANGRECAST](player, { uniqueId, cardUniqueId, idx: locks = [] }) {
      const held = findSoil(player, cardUniqueId, uniqueId);
      const skills = held?.piece.passiveSkills ?? [];
      // At least one passive must stay unlocked: three passives allow two locks at most. A soil
      // without passives is refused too, as 0 >= 0.
      if (!held || !areLocks(locks, skills.length) || locks.length >= skills.length || locks.length > maxLocks())
        return refuse(INVALID_PARAM);
      if (!xiRangUnLockXiLian(held.piece)) return refuse(CONDITION_NOT_MET);
      // Only the passive's id is rolled. The level belongs to the place and carries over to
      // whatever lands there.
      const tempSkills = rerolled(skills, locks, (place, taken) => ({ id: rollPassive(taken), lv: skills[place].lv }));
      // The result waits in tempSkills beside the current passives until the player accepts or
      // rejects it.
      return pay(player, refineCosts(held.piece, locks.length)) ?? held.save({ ...held.piece, tempSkills });
    },

    [SMCARD_PROTO.XIRANGISREPLACESKILLS](player, { uniqueId, cardUniqueId, isReplace }) {
      const held = findSoil(player, cardUniqueId, uniqueId);
      if (!held?.piece.tempSkills?.length) return refuse(INVALID_PARAM);
      const { passiveSkills, tempSkills } = held.piece;
      // Either answer clears tempSkills, so one refining can be decided only once. The score is
      // worked out again from the passives that remain.
      held.save(withScore({ ...held.piece, passiveSkills: isReplace ? tempSkills : passiveSkills, tempSkills: [] }));
    },
  },
});
