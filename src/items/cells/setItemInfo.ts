import { convertNum, EXlsName, gui, gxls } from '@/game';
import { copyNode, Label, type Node, Sprite, TileNode } from '@/ui';
import type { ItemRow } from '@/config/rows/items';
import { CAMPTYPE, ECardQuality } from '@/cards/cardTypes';
import { ENeiDanType } from '@/cards/gear/gearTypes';
import { gatlas } from '@/core/assets/gatlas';
import { Atlas, BUILDER } from '@/core/constants/assetNames';
import { findXlsItemByParams } from '@/config/lookups/tableRows';
import { getShowSelfRole } from '@/config/lookups/figure';
import { nodelink } from '@/ui/frame/helpers/nodes';
import { COUNT_Y } from '@/ui/kit/cells/itemCell';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { FrameAnimation } from '@/engine/draw/frameAnimation';
import type { BagItem } from '../bag/bagData';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '../itemTypes';
import { itemPicture } from './itemLooks';
import { showItemDetail } from './showItemDetail';

export type ItemCellNode = Node | TileNode;

export interface ItemInfoParm {
  /** The cell, as a rule an `ItemCell` of the kit. What it lacks is left out. */
  item: ItemCellNode | null | undefined;
  /** Without one, the cell is empty. */
  id?: number;
  num?: number;
  lv?: number;
  /** The star to show if the item's row has none. */
  star?: number;
  /** The tap callback. By default a tap opens the item's details; with false, no listener is added. */
  cb?: (() => void) | false;
  /** The record of an artifact or treasure that is shown by its fragment's id. */
  ext?: unknown;
  sqInfo?: unknown;
  /** The very thing, when it is one of the player's. */
  bagInfo?: BagItem;
}

const FRAGMENTS: readonly number[] = [EBagType.FRAGMENT, EBagType.SQ_FRAGMENT, EBagType.LB_FRAGMENT];
/** A pill's ring points to its place in the wheel. */
const pillAngles: Record<number, number> = {
  [ENeiDanType.LEFT_TOP]: 45,
  [ENeiDanType.RIGHT_TOP]: -45,
  [ENeiDanType.LEFT_BOTTOM]: 135,
  [ENeiDanType.RIGHT_BOTTOM]: -135,
};

/** Fills a cell with an item. Cells are used again and again, so each part is set, whatever it showed before. */
export function setItemInfo({
  item: cell,
  id = 0,
  num,
  lv,
  star,
  cb,
  sqInfo,
  ext = sqInfo,
  bagInfo,
}: ItemInfoParm): void {
  if (!cell) return;
  const part = (name: string) => nodelink(name, cell);
  const show = (name: string, shown: boolean) => {
    const node = part(name);
    if (node) node.active = shown;
  };
  const write = (name: string, text: string | number) => {
    const label = nodelink(name, cell, Label);
    if (label) label.text = text;
  };
  const paint = (name: string, frame: FrameAddress, shown = true) => {
    const sprite = nodelink(name, cell, Sprite);
    if (sprite) sprite.frame = frame;
    show(name, shown);
  };

  const row: Partial<ItemRow> = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
  const { type, quality = id ? 0 : 1, campType = 0 } = row;
  const isPill = type === EBagType.NEI_DAN;
  const mark = type === EBagType.GOU_YU ? bagInfo?.type : undefined;

  paint('bg', isPill ? gatlas.get(Atlas.NEIDAN, `frame_${quality - 1}`) : gatlas.get(Atlas.ITEM, `q_${quality}`));
  paint('icon', itemPicture(type, iconOf(row, !ext)));
  paint('ndCircle', isPill ? gatlas.get(Atlas.NEIDAN, `circle_${quality - 1}`) : null, isPill);
  if (isPill) turnRing(part('ndCircle'), id);
  write('ndLv', isPill && lv ? `+${lv}` : '');
  write('lv', !isPill && id && typeof lv === 'number' ? `lv.${lv}` : '');
  write('num', id && num ? convertNum(num) : '');
  const starCount = id ? (row.star ?? star ?? 0) : 0;
  const hasStarRow = starCount > 0 && type === EBagType.FRAGMENT;
  showStars(part('stars'), starCount, hasStarRow);
  const count = part('stars') && part('num');
  if (count) count.y = hasStarRow ? COUNT_Y.aboveStars : COUNT_Y.plain;
  paint('zy', `ui:camp-${(CAMPTYPE[campType || CAMPTYPE.YIN] ?? '').toLowerCase()}`, !!campType);
  paint('chip', gatlas.get(Atlas.ITEM, 'suiPian'), !ext && FRAGMENTS.includes(type ?? 0));
  paint('yy', gatlas.get(Atlas.ITEM, mark === 2 ? 'yang' : 'yin'), !!mark);
  show('itemLight', !!row.isLight);
  showShine(part('sTag'), shineOf(row));

  if (!id) gui.onclick(cell, null, false);
  else if (cb !== false) gui.onclick(cell, cb ?? (() => showItemDetail(bagInfo ?? id)), true);
  if (cell instanceof TileNode) cell.apply();
}

/** Clothes look different on men and women: their parameters are pairs of gender and picture. */
function iconOf({ effect, effectPara, icon }: Partial<ItemRow>, byGender: boolean): string | undefined {
  if (effect !== EBagUseType.CLOTHES || !byGender || !Array.isArray(effectPara)) return icon;
  const { gender } = getShowSelfRole();
  const own = (effectPara as unknown as [number, string][]).find(([of]) => of === gender);
  return own?.[1] ?? icon;
}

function turnRing(ring: Node | null, id: number): void {
  const place = findXlsItemByParams(EXlsName.NEI_DAN_BASIC, { itemId: id })?.neiDanType ?? ENeiDanType.LEFT_TOP;
  if (ring) ring.angle = pillAngles[place] ?? 0;
}

/** Five stars of a colour, then from one on in the next; there is no fourth colour. */
const STAR_TIERS = ['star_1', 'star_2', 'star_3', 'star_5'];
const STAR_STEP = 16;
const ROW_MIDDLE = 45;
const ROW_Y = -10;

/** Fragments have them in a row below, all else in a column at the side. */
function showStars(stars: Node | null, count: number, inRow: boolean): void {
  const template = stars?.children[0];
  if (!stars || !template) return;
  stars.active = count > 0;
  if (!count) return;
  const shown = ((count - 1) % 5) + 1;
  const frame = gatlas.get(Atlas.ITEM, STAR_TIERS[Math.min(3, Math.floor((count - 1) / 5))]!);
  while (stars.children.length < shown) stars.addChild(copyNode(template));
  stars.children.forEach((star, index) => {
    star.active = index < shown;
    star.getComponent(Sprite)!.frame = frame;
    if (inRow) star.setPosition(ROW_MIDDLE + (index - (shown - 1) / 2) * STAR_STEP, ROW_Y);
    else star.setPosition(0, (shown - 1 - index) * STAR_STEP);
  });
}

/** A fragment of one of the highest cards shines. */
function shineOf({ type, effectPara }: Partial<ItemRow>): string {
  const [entry, ...others] = type === EBagType.FRAGMENT && Array.isArray(effectPara) ? effectPara : [];
  const quality = (entry && !others.length && gxls.getter.getByIdAndName(EXlsName.CARD_BASE, entry[0])?.quality) || 0;
  return quality < ECardQuality.SHEN ? '' : quality === ECardQuality.SHEN ? 'cardLightShen' : 'cardLightSheng';
}

function showShine(tag: Node | null, clip: string): void {
  if (!tag) return;
  tag.active = !!clip;
  const animation = tag.getComponent(FrameAnimation);
  if (clip) animation?.play(clip);
  else animation?.stop();
}

/** A filled cell: a new one, a new one for a panel of tiles with `true`, or the one that is given. */
export function nodeItem(
  goods: { id: number; num?: number; star?: number },
  cell?: ItemCellNode | true,
  cb?: () => void,
): ItemCellNode | null {
  const node = typeof cell === 'object' ? cell : gui.build(BUILDER.ITEM);
  const item = node && cell === true ? TileNode.tile(node as Node) : node;
  if (item) setItemInfo({ ...goods, item, cb });
  return item;
}
