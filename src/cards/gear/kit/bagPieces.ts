import type { EBagType } from '@/core/constants/bagTypes';
import type { BagItem } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';

/** A piece in the bag, with its count and its slot. */
export type Stored<Piece> = Piece & BagItem;

/** The bag keeps a piece's state untyped. The caller names the type that pieces of its kind have. */
export const storedAs = <Piece>(item: BagItem): Stored<Piece> => item as Stored<Piece>;

/** The pieces of a kind, in the order of their bag slots. */
export const bagPieces = <Piece>(kind: EBagType): Stored<Piece>[] =>
  bagMgr.getBagList(kind, false).map(storedAs<Piece>);
