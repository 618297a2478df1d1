/** The rows of gear in "lyShenMoInfo". */
import { EXlsName, getTxt, gui, gutil_char, sprintf_g } from '@/game';
import { ETileListView, fill, part, type TileNode } from '@/ui';
import type { BagItem } from '@/items/bag/bagData';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { CARDEQUIPTYPE, smCardXiRangPageNum } from '../cardTypes';
import { faQiGetSkillXls } from '../cardValues';
import { GOU_YU_ITEMS, GOU_YU_SLOTS, type Slots } from '../gear/gearTypes';
import { getShenBinForgeTimeByLv } from '../gear/hunQi/hunQiRules';
import { asBagItem } from '../gear/kit';
import { ESkillDetailType } from '../skills/skillTypes';
import type { CardShow } from './cardShow';

/**
 * One place for gear. An empty place has its kind but no id, and is still drawn.
 */
interface Worn {
  kind: 'item' | 'weapon' | 'faQi';
  id?: number;
  lv?: number;
  /** The piece with all its state, for its details. */
  bagInfo?: BagItem;
}

/**
 * One line of the list: a title, which may be empty, and its places from left to right.
 */
export interface WornRow {
  littleTitle: string;
  cells: Worn[];
}

/** The highest weapon level that is shown as a level; the rest is shown as forgings. */
const MIN_FORGE_NUM = 50;
/**
 * Magic tools get at least this many places, so a card with one tool shows two empty ones.
 */
const LEAST_FA_QI = 3;

/**
 * Makes exactly `length` places: two pieces with a length of 4 give two filled and two empty
 * places, and pieces beyond the length are left out. Gaps in `worn` stay at their index, so each
 * piece keeps its own place.
 */
const cellsOf = (kind: Worn['kind'], worn: Slots<Omit<Worn, 'kind'>>, length: number): Worn[] =>
  Array.from({ length }, (_, index) => {
    const piece = worn[index];
    return { kind, id: piece?.id, lv: piece?.lv, bagInfo: piece ? asBagItem(piece) : undefined };
  });

/**
 * Splits the flat equipment array by the `CARDEQUIPTYPE` positions: those before `EQUIP4` make the
 * first row, those from there up to `FUBAO2` begin the second, and the one at `FUBAO2` ends it as
 * the weapon. The second row has no title, and missing gear gives rows of empty places.
 */
export function wornRows({ equipment = [], gouYu = [], faQi = [], xiRang = [] }: CardShow): WornRow[] {
  const titles = gutil_char<string[]>('LYBAG_5');
  const { EQUIP4, FUBAO2 } = CARDEQUIPTYPE;
  // Sliced because `cellsOf` counts from 0; the length is the distance between the two positions.
  const jades = cellsOf('item', equipment.slice(EQUIP4), FUBAO2 - EQUIP4);
  return [
    { littleTitle: titles[2], cells: cellsOf('item', equipment, EQUIP4) },
    { littleTitle: '', cells: [...jades, ...cellsOf('weapon', equipment.slice(FUBAO2), 1)] },
    { littleTitle: titles[15], cells: cellsOf('item', gouYu, GOU_YU_SLOTS.length * GOU_YU_ITEMS.length) },
    { littleTitle: titles[13], cells: cellsOf('faQi', faQi, Math.max(faQi.length, LEAST_FA_QI)) },
    { littleTitle: titles[14], cells: cellsOf('item', xiRang, 2 * smCardXiRangPageNum) },
  ];
}

export function drawWornRow(row: TileNode, { littleTitle, cells }: WornRow): void {
  fill(row, { lb: littleTitle });
  // Each row holds a list of its own, whose cells are drawn by `drawWorn`.
  part(row, 'strip', ETileListView<Worn>).setRows(cells, drawWorn);
}

/**
 * Chooses between the item cell and the skill cell, then fills the chosen one with its content.
 */
function drawWorn(cell: TileNode, { kind, id, lv = 0, bagInfo }: Worn, idx: number): void {
  const item = part(cell, 'pfItem');
  // A weapon at level 50 shows just its level; from 51 on the forging text is added.
  const isForged = kind === 'weapon' && lv > MIN_FORGE_NUM;
  // An empty tool place has no id, so it falls through to the plain item cell at the end.
  const isTool = kind === 'faQi' && !!id;
  fill(cell, {
    pfItem: !isTool,
    pfFQItem: isTool,
    forge: isForged ? sprintf_g('PFSMCARDDETAILATTR_13', getShenBinForgeTimeByLv(lv)) : '',
  });
  if (isTool) {
    const ext = { cardUid: '', idx, id, lv, showType: 1 };
    fill(part(cell, 'pfFQItem'), {
      '.': () => gui.openLayer('lySkillDetail', { type: ESkillDetailType.FA_QI, ext }),
      icon: { frame: `skill:${getTxt(EXlsName.TXT_SKILL, faQiGetSkillXls({ id, lv })?.txtSkill, 'icon')}` },
      txt2: lv,
    });
  } else if (kind === 'weapon' && id) {
    const detail = { id, bagInfo, detailType: ITEM_DETAIL_TYPE.HUNQI, ext: { eType: CARDEQUIPTYPE.SHENQI, cUid: '' } };
    // The level on the cell stops at 50: a weapon at 53 shows 50 here and the forgings for 53 in
    // the text below.
    setItemInfo({ item, id, lv: Math.min(lv, MIN_FORGE_NUM), cb: () => gui.openLayer('lyItemDetail2', detail) });
  } else setItemInfo({ item, id, bagInfo });
}
