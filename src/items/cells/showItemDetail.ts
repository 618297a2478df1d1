import { EXlsName, gui, gxls } from '@/game';
import type { BagItem } from '../bag/bagData';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';

/** The parameters of both detail layers. */
export interface ItemDetail {
  id: number;
  /** The context of the opener; `COMMON` by default. */
  detailType?: ITEM_DETAIL_TYPE;
  /** How many there are to show and to act on. */
  num?: number;
  /** The record of an individual item that the player owns. */
  bagInfo?: BagItem;
  /** False hides the button that opens the item's sources. */
  source?: boolean;
  /** Further parameters of the context. */
  ext?: Record<string, unknown>;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyItemDetail2: ItemDetail;
    lyItemDetailBox: ItemDetail;
    /** `num` replaces the held count, for an item that is kept outside the bag. */
    lyItemSource: { id: number; num?: number };
  }
}

const FIGHT_LAYERS = ['lyFight', 'lyFightSuccess', 'lyFightFailure'] as const;
const BOXES: readonly (number | undefined)[] = [EBagUseType.RANDOM_GIFT, EBagUseType.SPECIAL_GIFT];

/** Opens the details of an item, given by its id or by its record in the bag. */
export function showItemDetail(
  item: number | BagItem,
  detailType = ITEM_DETAIL_TYPE.COMMON,
  num?: number,
  source = true,
): void {
  const id = typeof item === 'object' ? item.id : item;
  const detail: ItemDetail = {
    id,
    detailType,
    num,
    bagInfo: typeof item === 'object' ? item : undefined,
    source: source && !FIGHT_LAYERS.some((layer) => gui.checkLayer(layer)),
  };
  const isBox = BOXES.includes(gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.effect);
  gui.openLayer(isBox && !gui.checkLayer('lyItemDetailBox') ? 'lyItemDetailBox' : 'lyItemDetail2', detail);
}

/** Opens the places where an item can be had. It takes a cost as it is, but only its id: the screen shows what is held. */
export const gotoItemSource = ({ id }: { id: number }): void => gui.openLayer('lyItemSource', { id });
