/*
 * Builds the content, unpacks its tables and looks through their cells for items that something
 * costs. An item passes if its own row has a link or a shop link, and the others are collected
 * with the place that asks for them. The test expects that collection to be empty.
 */
import { readFileSync } from 'node:fs';
import { strFromU8, unzipSync } from 'fflate';
import { expect, it } from 'vitest';
import type { ItemRow } from '@/config/rows/items';
import { buildContent } from '../../tools/content';

/** Columns, and rows of the parameter tables, that hold what something costs. */
const COST = /spend|price|cost/i;
/** Columns that match the pattern but aren't costs: the sale price, and the number of items per use. */
const NOT_A_COST = ['sellPrice', 'effectSpend'];

/**
 * Only lists of pairs count, so `[[201, 5]]` passes and a bare `[201, 5]` doesn't. An empty list
 * passes too, and adds nothing.
 */
const isGoodsList = (cell: unknown): cell is [number, number][] =>
  Array.isArray(cell) && cell.every((entry) => Array.isArray(entry) && entry.length === 2);

it('names a source for every item that something costs; add one with `foundAt` or `goods`', async () => {
  const files = unzipSync(readFileSync((await buildContent()).archive));
  const read = <Row>(file: string) => JSON.parse(strFromU8(files[file]!)) as Record<string, Row>;
  const items = read<ItemRow>('globalItem.json');

  const sourceless = new Map<number, string>();
  for (const file of Object.keys(files).filter((name) => !name.includes('@'))) {
    for (const [id, row] of Object.entries(read<object>(file))) {
      for (const [column, cell] of Object.entries(row)) {
        // In a parameter row the id names the value and `content` holds it, so the id is matched.
        const name = column === 'content' ? id : column;
        if (!COST.test(name) || NOT_A_COST.includes(name) || !isGoodsList(cell)) continue;
        for (const [itemId] of cell) {
          const item = items[itemId];
          if (item && !item.link?.length && !item.shopItemsLink?.length) sourceless.set(itemId, `${file} ${name}`);
        }
      }
    }
  }
  // Comparing whole messages makes a failure print each item and a place that costs it.
  expect([...sourceless].map(([id, place]) => `item ${id} in ${place}`)).toEqual([]);
});
