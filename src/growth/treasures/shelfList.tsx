import { getTxt, EXlsName, gutil_char } from '@/game';
import { type ETileListView, fill, grayNodeState, type Node, part, type TileNode } from '@/ui';
import { Bar, Glow, ItemCell, List, type Place, size, Sprite, Text, Title } from '@/ui/kit';
import { arrayChange } from '@/core/data/lists';
import type { PrefabElement } from '@/engine/prefab/element';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { shareOf } from '../cultivation/cultivationRules';
import { colorOf, type TreasureKind } from './treasureLooks';
import type { Shelves, Treasure } from './treasureRules';

export const COLUMNS = 4;
const CELL_WIDTH = 160;
const SHELF = 264;
/** The part of a shelf's height that its banner takes. */
const BANNER = 56;

/** The data of one cell on a shelf. */
export interface ShelfItem {
  row: TreasureKind;
  /** The whole with its level and stars. Without it the cell shows the fragment. */
  record?: Treasure;
  fragments?: [held: number, need: number];
  grey?: boolean;
  dot?: boolean;
  onTap: () => void;
}

export interface Shelf {
  title?: string;
  items: (ShelfItem | undefined)[];
}

export const qualityName = (quality: number): string => gutil_char<string[]>('TREASURE_QUALITIES')[quality] ?? '';

function drawItem(place: Node, item: ShelfItem | undefined): void {
  place.active = !!item;
  if (!item) return;
  const { row, record, fragments, grey = false, dot = false, onTap } = item;
  const cell = part(place, 'pfItem');
  setItemInfo({
    item: cell,
    id: row.fragmentId,
    ext: record,
    star: record?.star,
    lv: record?.lv || undefined,
    cb: onTap,
  });
  grayNodeState(cell, grey, true, false);
  const [held, need] = fragments ?? [0, 0];
  fill(place, {
    name: { text: getTxt(EXlsName.TXT_ITEM, row.name), color: grey ? '#8fa39a' : colorOf(row) },
    glow: { show: !grey, color: colorOf(row) },
    slider: { show: !!fragments, progress: shareOf(held, need), text: `${held}/${need}` },
    redNode: { dot },
  });
}

function drawShelf(cell: TileNode, { title, items }: Shelf): void {
  fill(cell, { banner: { show: !!title, text: title } });
  // A shelf that continues a group has no banner, and takes up its room.
  part(cell, 'ground').height = title ? SHELF - BANNER : SHELF - 8;
  const count = items.filter(Boolean).length;
  for (let column = 0; column < COLUMNS; column++) {
    const place = part(cell, `place${column}`);
    place.setPosition((column - (count - 1) / 2) * CELL_WIDTH, title ? 0 : BANNER / 2);
    drawItem(place, items[column]);
  }
}

/** Fills a `ShelfList` with groups, each of which begins with a banner. */
export function showShelves<Entry>(
  list: ETileListView<Shelf>,
  { realArr, titleItems }: Shelves<Entry>,
  titleOf: (first: Entry) => string,
  itemOf: (entry: Entry) => ShelfItem,
): void {
  const shelves = arrayChange(COLUMNS, realArr).map((entries, index): Shelf => {
    const title = titleItems.find(({ idx }) => idx === index);
    return {
      title: title && titleOf(title.first),
      items: entries.map((entry) => (entry === undefined ? undefined : itemOf(entry))),
    };
  });
  list.setRows(shelves, drawShelf, { keepPos: true });
}

/** Artifacts or treasures on shelves, each in the light of its quality. */
export const ShelfList = (props: Place & { empty?: string | PrefabElement }) => (
  <List gap={4} left={24} right={24} {...props}>
    <node name="shelf" width={672} height={SHELF}>
      <node name="ground" y={-SHELF / 2} anchorY={0} width={672}>
        <Sprite frame="ui:panel" alpha={215} />
      </node>
      <node name="banner" y={102} width={420} height={46}>
        <Sprite frame="ui:title-plate" />
        <Title name="txt" size={size.large} width={340} height={42} />
      </node>
      {Array.from({ length: COLUMNS }, (_, column) => (
        <node name={`place${column}`}>
          <Glow width={230} />
          <ItemCell />
          <Bar name="slider" text="" width={112} y={-44} />
          <Text
            name="name"
            y={-90}
            width={CELL_WIDTH - 16}
            height={50}
            size={size.note}
            lineHeight={23}
            verticalAlign="top"
          />
          <node name="redNode" x={50} y={50} />
        </node>
      ))}
    </node>
  </List>
);
