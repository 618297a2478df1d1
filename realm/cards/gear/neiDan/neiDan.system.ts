/** Inner pills: wearing, strengthening, compounding, awakening and baptizing. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import type { NeiDanEntry } from '@/cards/gear/gearTypes';
import { areLocks, rerolled } from '@/cards/gear/locks';
import {
  awakened,
  BAPTIZE_STAR,
  baptizeCost,
  compoundCost,
  compoundResult,
  expOfPill,
  expOfStone,
  getNeiDanBasicDataByItemId,
  hasPendingRoll,
  isAtCap,
  levelOfExp,
  MAX_MATERIALS,
  maxLocks,
  mayCompound,
  mayFeed,
  mayWearNeiDan,
  neiDanParam,
  pillOfRow,
  totalExp,
} from '@/cards/gear/neiDan/neiDanRules';
import type { CardItem } from '@/cards/store/cardItem';
import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { firstStates, pay } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { refuse, system } from '../../../server/system';
import { cardsOf } from '../../cards.system';
import { changeCard, ownCard } from '../../ownCards';
import { type Held, heldInBag, newPieceId, stowPiece, takePieces } from '../pieces';
import { completed, rollAttr, rollSkill } from './pillRolls';

const { NEI_DAN } = EBagType;
const { INVALID_PARAM, CONDITION_NOT_MET } = EStatusCode;

/** A pill in a request. Without `uniqueId` it is in the bag. */
interface Named {
  _id?: string;
  uniqueId?: string;
}

const wornAt = (card: CardItem | undefined, position: number | undefined) =>
  card?.neiDan?.find(({ type }) => type === position);

/**
 * Keeps one pill for a position: entries of that `type` are dropped before the new pill is added
 * at the end. Called without a pill, it only empties the position.
 */
const setWorn = (player: Player, card: CardItem, position: number, ...pill: NeiDanEntry[]) =>
  changeCard(player, card, { neiDan: [...(card.neiDan ?? []).filter(({ type }) => type !== position), ...pill] });

/** In a resonance slot a card has the shared level. */
const asItFights = (player: Player, card: CardItem) =>
  cardsOf(player).find(({ uniqueId }) => uniqueId === card.uniqueId) ?? card;

/**
 * The returned `save` writes back to where the pill was found: to the card under the pill's own
 * `type`, or to the same bag slot.
 */
function findPill(player: Player, { _id, uniqueId }: Named): Held<NeiDanEntry> | undefined {
  if (!uniqueId) return heldInBag(player, NEI_DAN, _id);
  const card = ownCard(player, uniqueId);
  const piece = card?.neiDan?.find((pill) => pill._id === _id);
  return card && piece && { piece, save: (changed) => setWorn(player, card, piece.type, changed) };
}

function setLock(player: Player, request: Named, isLock: boolean) {
  const held = findPill(player, request);
  held?.save({ ...held.piece, isLock });
  return held ? { _id: request._id } : refuse(INVALID_PARAM);
}

/** Moves all pills of a card's record into the bag. */
function strip(player: Player, card: CardItem): object[] {
  const pills = card.neiDan ?? [];
  // The pills are held in a local before the record is emptied, and `stowPiece` keeps the state of
  // each one that has an `_id`.
  card.neiDan = [];
  return pills.map((pill) => stowPiece(player, pill));
}

firstStates[NEI_DAN] = (id) => {
  // An id with a row gets that row's pill, with its attributes and skill rolled by `completed`; an
  // id without one gets an empty state.
  const row = getNeiDanBasicDataByItemId(id);
  return row ? completed(pillOfRow(row)) : {};
};

export default system({
  onCardReset: (player, card) => ({ equips: strip(player, card) }),
  onCardGivenUp: (player, card) => void strip(player, card),

  routes: {
    [SMCARD_PROTO.NEIDAN_LOCK]: (player, request) => setLock(player, request, true),
    [SMCARD_PROTO.NEIDAN_UNLOCK]: (player, request) => setLock(player, request, false),

    [SMCARD_PROTO.NEIDAN_WEAR](player, { uniqueId, _id = '', type }) {
      const card = ownCard(player, uniqueId);
      // An empty or unknown `_id` yields no pill, which the next check refuses.
      const [pill] = takePieces<NeiDanEntry>(player, NEI_DAN, [_id]) ?? [];
      if (!card || !pill || pill.type !== type) return refuse(INVALID_PARAM);
      if (!mayWearNeiDan(asItFights(player, card))) return refuse(CONDITION_NOT_MET);
      const replaced = wornAt(card, type);
      // The old pill goes to the bag first, because `setWorn` drops whatever the card holds at
      // this position.
      if (replaced) stowPiece(player, replaced);
      setWorn(player, card, type, pill);
    },

    [SMCARD_PROTO.NEIDAN_UNWEAR](player, { uniqueId, type }) {
      const card = ownCard(player, uniqueId);
      const pill = wornAt(card, type);
      if (!card || !pill) return refuse(INVALID_PARAM);
      stowPiece(player, pill);
      setWorn(player, card, pill.type);
    },

    /** `ids` are the item ids of stones, once for each, and the unique ids of pills. */
    [SMCARD_PROTO.NEIDAN_STRONG](player, { ids = [], ...named }) {
      // An id is a stone if `expOfStone` gives it experience. The unique ids made by `newPieceId`
      // contain a dash, so `Number` turns them into NaN and they are looked up as pills below.
      const stones = ids.map(Number).filter(expOfStone);
      const pills = takePieces<NeiDanEntry>(
        player,
        NEI_DAN,
        ids.filter((id) => !expOfStone(Number(id))),
      );
      // Looked up after the materials are taken, so a bag pill named as its own material is no
      // longer found and the request is refused.
      const held = findPill(player, named);
      if (!held || !pills?.every(mayFeed) || !ids.length || ids.length > MAX_MATERIALS) return refuse(INVALID_PARAM);
      const { piece, save } = held;
      if (isAtCap(piece) || hasPendingRoll(piece)) return refuse(CONDITION_NOT_MET);
      // The sum starts from the experience already in the pill: one worth 100, fed two stones of
      // 50 and a pill of 30, gets the level for 230.
      const total = [...stones.map(expOfStone), ...pills.map(expOfPill)].reduce(
        (sum, exp) => sum + exp,
        totalExp(piece),
      );
      // `completed` keeps the recorded choices and draws those for newly reached milestones: with
      // 1 recorded and 3 reached, it draws 2.
      return (
        pay(
          player,
          stones.map((id) => [id, 1]),
        ) ?? save(completed({ ...piece, ...levelOfExp(piece, total) }))
      );
    },

    [SMCARD_PROTO.NEIDAN_COMPOUND](player, { _ids = [] }) {
      const pills = takePieces<NeiDanEntry>(player, NEI_DAN, _ids) ?? [];
      const result = compoundResult(pills);
      // `every` is true for an empty list, so missing pills have to be caught by the result and
      // the count, not by this test.
      const areAlike = pills.every((pill) => pill.id === pills[0].id && mayCompound(pill));
      if (!result || !areAlike || pills.length !== neiDanParam('compound')) return refuse(INVALID_PARAM);
      const refusal = pay(player, compoundCost(pills[0]));
      if (refusal) return refusal;
      const { id, num, _id } = stowPiece(player, completed({ ...result, _id: newPieceId(player, result.id) }));
      return { reward: { id, num, _id } };
    },

    [SMCARD_PROTO.NEIDAN_AWAKE](player, request) {
      const held = findPill(player, request);
      const next = held && awakened(held.piece);
      if (!next) return refuse(INVALID_PARAM);
      return pay(player, neiDanParam('awakeSpend')) ?? held.save(completed(next));
    },

    [SMCARD_PROTO.NEIDAN_RECAST](player, { locks = [], skillLock = false, ...named }) {
      const held = findPill(player, named);
      if (held?.piece.star !== BAPTIZE_STAR) return refuse(INVALID_PARAM);
      const { piece, save } = held;
      const { attrs = [] } = piece;
      // Locked attributes and a locked skill share one limit: two locks and the skill make 3. The
      // price depends only on whether anything is kept.
      const kept = locks.length + Number(skillLock);
      if (!areLocks(locks, attrs.length) || kept > maxLocks(piece) || hasPendingRoll(piece))
        return refuse(INVALID_PARAM);
      // The roll is stored beside the current attributes and skill, which stay as they are until
      // the player accepts it.
      const tempAttrs = rerolled(attrs, locks, (_, taken) => rollAttr(piece, taken));
      return (
        pay(player, baptizeCost(kept > 0)) ??
        save({ ...piece, tempAttrs, tempSkill: skillLock ? piece.skill : rollSkill(piece) })
      );
    },

    [SMCARD_PROTO.NEIDAN_SAVE_ATTR_SKILLS](player, { isSave, ...named }) {
      const held = findPill(player, named);
      if (!held || !hasPendingRoll(held.piece)) return refuse(INVALID_PARAM);
      // Taking out both fields ends the pending roll either way: accepted, they replace `attrs`
      // and `skill`; declined, the pill keeps its old ones.
      const { tempAttrs, tempSkill, ...pill } = held.piece;
      held.save(isSave ? { ...pill, attrs: tempAttrs, skill: tempSkill } : pill);
    },
  },
});
