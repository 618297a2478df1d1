// These registries choose the content of the item details by the item's kind, its effect and the place that opens them.
// Systems add their entries in a module that their manager imports.
import type { EBagType } from '@/core/constants/bagTypes';
import { type EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';
import type { LyItemDetail2 } from './lyItemDetail2';
import type { DetailButton } from './pfItemDetailBtns';

/** Adds sections with the dialog's `addSection`, `addText`, `addSlider` and `addButtons`. */
export type DetailPiece = (detail: LyItemDetail2) => void;

export interface DetailKind {
  /** Replaces the common header. */
  header?: DetailPiece;
  /** Follows the header. */
  body?: DetailPiece;
  /** Replaces the plain description; false for none. */
  description?: DetailPiece | false;
  /** Follows the description. */
  footer?: DetailPiece;
  /** Replaces the kind's standard buttons in the bag, which stand beside the sell button. See `bagButtons.ts`. */
  buttons?: (detail: LyItemDetail2) => DetailButton[];
}

export interface DetailContext {
  /** These two win over those of the item's kind. */
  header?: DetailPiece;
  description?: DetailPiece;
  /** Comes last: the context's slider and buttons. */
  actions?: DetailPiece;
}

export const detailKinds: Partial<Record<EBagType, DetailKind>> = {};

/** The bag's context is built in. */
export const detailContexts: Partial<Record<ITEM_DETAIL_TYPE, DetailContext>> = {};

/** Descriptions by effect, which win over all others. The pills' are in `pillTexts.ts`. */
export const detailTexts: Partial<Record<EBagUseType, (detail: LyItemDetail2) => string>> = {};

/** The contexts of worn items, which show no count. */
export const WORN_CONTEXTS: readonly ITEM_DETAIL_TYPE[] = [ITEM_DETAIL_TYPE.SMEQUIP, ITEM_DETAIL_TYPE.SMFUBAO];
