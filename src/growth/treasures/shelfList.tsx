/*
 * Draws artifacts or treasures on boards in a list. `showShelves` cuts the entries into rows,
 * turns each entry into a `ShelfItem` and hands the rows to the list, which draws them with
 * `drawShelf` and, place by place, `drawItem`. These find their nodes by the names that the
 * `ShelfList` layout gives them, so drawing code and layout have to change together.
 */
import { getTxt, EXlsName, gutil_char } from '@/game';
import { type ETileListView, fill, type Node, part, type TileNode } from '@/ui';
import { Bar, Glow, List, outlined, type Place, size, Sprite, Text, Title } from '@/ui/kit';
import { arrayChange } from '@/core/data/lists';
import type { PrefabElement } from '@/engine/prefab/element';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { shareOf } from '../cultivation/cultivationRules';
import { colorOf, SHADOW, type TreasureKind } from './treasureLooks';
import type { Shelves, Treasure } from './treasureRules';

/**
 * Used for cutting the rows, for drawing and for creating the places in the layout, which must all
 * agree.
 */
export const COLUMNS = 4;
const CELL_WIDTH = 160;
const SHELF = 264;

/** The data of one cell on a shelf. */
export interface ShelfItem {
  row: TreasureKind;
  /** The whole with its level and stars. Without it the cell shows the fragment. */
  record?: Treasure;
  /**
   * The bar appears only if this is given: `[3, 10]` reads 3/10.
   */
  fragments?: [held: number, need: number];
  grey?: boolean;
  dot?: boolean;
  onTap: () => void;
}

export interface Shelf {
  title?: string;
  /**
   * An undefined item leaves its place empty.
   */
  items: (ShelfItem | undefined)[];
}

/**
 * A quality without a name gives an empty text.
 */
export const qualityName = (quality: number): string => gutil_char<string[]>('TREASURE_QUALITIES')[quality] ?? '';

function drawItem(place: Node, item: ShelfItem | undefined): void {
  // Set in both directions, because a place that was empty in one drawing can hold an item in the
  // next.
  place.active = !!item;
  if (!item) return;
  const { row, record, fragments, grey = false, dot = false, onTap } = item;
  const cell = part(place, 'pfItem');
  // The id is that of the fragment even for a whole piece; the record alone adds stars and level.
  // A level of 0 is passed as undefined.
  setItemInfo({
    item: cell,
    id: row.fragmentId,
    ext: record,
    star: record?.star,
    lv: record?.lv || undefined,
    cb: onTap,
  });
  // Without fragments the bar is hidden, and 0 of 0 merely keeps the lines below free of a special
  // case.
  const [held, need] = fragments ?? [0, 0];
  fill(place, {
    name: { text: getTxt(EXlsName.TXT_ITEM, row.name), color: grey ? '#8fa39a' : colorOf(row) },
    // A missing one is only a shadow against a pale light.
    icon: { color: grey ? SHADOW : '#ffffff' },
    glow: { color: grey ? '#6f8f88' : colorOf(row) },
    slider: { show: !!fragments, progress: shareOf(held, need), text: `${held}/${need}` },
    redNode: { dot },
  });
}

function drawShelf(cell: TileNode, { title, items }: Shelf): void {
  fill(cell, { banner: { show: !!title, text: title } });
  const count = items.filter(Boolean).length;
  // Visits all places, not just the items, so that places beyond the end of a short row are
  // switched off.
  for (let column = 0; column < COLUMNS; column++) {
    const place = part(cell, `place${column}`);
    // Centres the items of a row. Four stand at -240, -80, 80 and 240, a single one at 0. This
    // relies on gaps coming after the items, since only their number is counted.
    place.x = (column - (count - 1) / 2) * CELL_WIDTH;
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
  // Entries may be undefined, which fills up the last row of a group so that the next group begins
  // on a new shelf.
  const shelves = arrayChange(COLUMNS, realArr).map((entries, index): Shelf => {
    // `idx` counts shelves, not entries. Only the first shelf of a group finds a title; the others
    // hide their banner.
    const title = titleItems.find(({ idx }) => idx === index);
    return {
      title: title && titleOf(title.first),
      items: entries.map((entry) => (entry === undefined ? undefined : itemOf(entry))),
    };
  });
  list.setRows(shelves, drawShelf, { keepPos: true });
}

/** An item without a cell around it. */
const Piece = () => (
  <node name="pfItem" y={12} width={140} height={140}>
    <node name="icon" width={136} height={136}>
      <Sprite />
    </node>
    <node name="chip" x={-52} y={52} width={38} height={38}>
      <Sprite />
    </node>
    <node name="stars" x={-66} y={-46}>
      <node name="star" width={22} height={22}>
        <Sprite />
      </node>
    </node>
    <Text name="lv" x={62} y={-50} align="right" size={size.note} bold {...outlined} />
  </node>
);

/** Artifacts or treasures on shelves, each in the light of its quality. */
export const ShelfList = (props: Place & { empty?: string | PrefabElement }) => (
  <List gap={4} left={24} right={24} {...props}>
    <node name="shelf" width={672} height={SHELF}>
      <node y={-78} width={680} height={64}>
        <Sprite frame="treasures:board" />
      </node>
      <node name="banner" y={108} width={420} height={46}>
        <Sprite frame="ui:title-plate" />
        <Title name="txt" size={size.large} width={340} height={42} />
      </node>
      {Array.from({ length: COLUMNS }, (_, column) => (
        <node name={`place${column}`}>
          <Glow y={12} width={280} />
          <Piece />
          <Bar name="slider" text="" width={124} y={-62} />
          <node y={-106} width={220} height={110}>
            <Sprite frame="ui:glow" color="#050c0a" />
          </node>
          <Text
            name="name"
            y={-107}
            width={CELL_WIDTH - 16}
            height={50}
            size={size.note}
            lineHeight={23}
            verticalAlign="top"
            {...outlined}
          />
          <node name="redNode" x={56} y={64} />
        </node>
      ))}
    </node>
  </List>
);
