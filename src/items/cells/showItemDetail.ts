import { EXlsName, gui, gxls } from '@/game';
import type { BagItem } from '../bag/bagData';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';

/** What both layers of details are opened with. */
export interface ItemDetail {
  id: number;
  /** Where it is asked for; `COMMON` when left out. */
  detailType?: ITEM_DETAIL_TYPE;
  /** How many there are to show and to act on. */
  num?: number;
  /** The very thing, when it is one of the player's. */
  bagInfo?: BagItem;
  /** False where no way may lead to another screen. */
  source?: boolean;
  /** What single openers add. */
  ext?: Record<string, unknown>;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyItemDetail2: ItemDetail;
    lyItemDetailBox: ItemDetail;
    lyItemSource: { id: number; num?: number };
  }
}

const FIGHT_LAYERS = ['lyFight', 'lyFightSuccess', 'lyFightFailure'] as const;
const BOXES: readonly (number | undefined)[] = [EBagUseType.RANDOM_GIFT, EBagUseType.SPECIAL_GIFT];

/** Tells what an item is, and what can be done with it there: by its id, or one of the player's own. */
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

/** The places where an item can be had. */
export const gotoItemSource = ({ id, num }: { id: number; num?: number }): void =>
  gui.openLayer('lyItemSource', { id, num });
