/** Moving pieces of gear between the bag and cards. A piece is a bag item without its count. */
import type { BagItem } from '@/items/bag/bagData';
import { bagKeyOf, type EBagType } from '@/core/constants/bagTypes';
import { freeSlot, kindOf, putIntoBag, setSlot } from '../../server/goods';
import type { Player } from '../../server/player';

/** A piece with a state of its own has an `_id`; the others stack. */
export type Piece = {
  id: number;
  _id?: string;
};

const slotsOf = ({ data }: Player, kind: EBagType) => data.bag[bagKeyOf(kind)] ?? [];

export const newPieceId = (player: Player, id: number): string => `${id}-${player.realm.nextId('item')}`;

/** The bag slot of the first piece that passes the test, or -1. */
export const findInBag = (player: Player, kind: EBagType, test: (item: BagItem) => boolean): number =>
  slotsOf(player, kind).findIndex((item) => !!item?.num && test(item));

/** The bag slot of an individual piece, or -1. */
export const bagIndexOf = (player: Player, kind: EBagType, _id: string | undefined): number =>
  _id ? findInBag(player, kind, (item) => item._id === _id) : -1;

/** A copy of the piece in a bag slot. The caller names the type that pieces of this kind have. */
export function pieceAt<P extends Piece = Piece>(player: Player, kind: EBagType, idx: number): P | undefined {
  const item = slotsOf(player, kind)[idx];
  if (!item?.num) return undefined;
  const { num: _num, idx: _idx, ...piece } = item;
  return piece as Piece as P;
}

/** Takes one piece out of a bag slot and returns it; undefined if the slot is empty. */
export function takePiece<P extends Piece = Piece>(player: Player, kind: EBagType, idx: number): P | undefined {
  const item = slotsOf(player, kind)[idx];
  const piece = pieceAt<P>(player, kind, idx);
  if (item && piece) setSlot(player, kind, idx, item.num > 1 ? { ...item, num: item.num - 1 } : undefined);
  return piece;
}

/** Puts a piece into the bag with all its state. Returns it as the bag holds it, for a reply's `reward`. */
export function stowPiece<P extends Piece>(player: Player, piece: P): BagItem {
  const kind = kindOf(piece.id);
  const item = { ...piece, num: 1 };
  if (piece._id) setSlot(player, kind, freeSlot(player, kind), item);
  else putIntoBag(player, kind, piece.id, 1);
  return item;
}

/** Replaces the individual piece in a bag slot by its changed self. */
export const changeInBag = (player: Player, idx: number, piece: Piece): void =>
  setSlot(player, kindOf(piece.id), idx, { ...piece, num: 1 });

/** A copy of a card's slots with one changed. Gaps become null, because records travel as JSON. */
export const withSlot = <T>(
  slots: readonly (T | null | undefined)[] = [],
  idx: number,
  entry: T | null,
): (T | null)[] =>
  Array.from({ length: Math.max(slots.length, idx + 1) }, (_, each) => (each === idx ? entry : (slots[each] ?? null)));

/** A copy of a piece that a request names, and the way to store its changed self where it is. */
export interface Held<P> {
  piece: P;
  save(changed: P): void;
}

export function heldInBag<P extends Piece>(
  player: Player,
  kind: EBagType,
  _id: string | undefined,
): Held<P> | undefined {
  const idx = bagIndexOf(player, kind, _id);
  const piece = pieceAt<P>(player, kind, idx);
  return piece && { piece, save: (changed) => changeInBag(player, idx, changed) };
}

/** Takes individual pieces out of the bag. Undefined if one is missing or named twice; the caller then refuses. */
export function takePieces<P extends Piece>(player: Player, kind: EBagType, _ids: readonly string[]): P[] | undefined {
  const pieces = _ids.flatMap((_id) => takePiece<P>(player, kind, bagIndexOf(player, kind, _id)) ?? []);
  return pieces.length === _ids.length ? pieces : undefined;
}
