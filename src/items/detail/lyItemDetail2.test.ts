/*
 * Opens the item dialog in a running game and reads its texts, to check which sections win, which
 * count the header shows and where the slider stops.
 */
import { expect, it, onTestFinished } from 'vitest';
import { arrange, closeAll, enter, open } from '#play';
import { attributePill } from '#content/growth/cultivation/pills';
import { give } from '#realm/server/goods';
import { EBagType } from '@/core/constants/bagTypes';
import { ITEM_DETAIL_TYPE } from '../itemTypes';
import { detailContexts, detailKinds, type DetailPiece } from './detailTables';

const [PILL, ORE] = [1001, 3101];
const LIFE_PILL = attributePill(2);

it("stacks the sections of kind and context, with the context's header and description winning", async () => {
  const says =
    (text: string): DetailPiece =>
    (detail) =>
      detail.addText(text);
  // The two 'x' texts must not appear, because the context below brings its own header and
  // description. Body and footer have no rival there and stay.
  detailKinds[EBagType.MATERIAL] = {
    header: says('x'),
    body: says('body'),
    description: says('x'),
    footer: says('footer'),
  };
  detailContexts[ITEM_DETAIL_TYPE.Mix] = {
    header: says('header'),
    description: says('text'),
    actions: says('actions'),
  };
  // The registries are shared by the whole module, so entries left behind would change the dialogs
  // that later tests open.
  onTestFinished(() => {
    delete detailKinds[EBagType.MATERIAL];
    delete detailContexts[ITEM_DETAIL_TYPE.Mix];
  });
  await enter('new');
  const detail = await open('lyItemDetail2', { id: ORE, detailType: ITEM_DETAIL_TYPE.Mix });
  expect(detail.texts).toEqual(['header', 'body', 'text', 'footer', 'actions']);
});

it("keeps the opener's own count when the bag changes", async () => {
  await enter('new');
  const detail = await open('lyItemDetail2', { id: ORE, num: 77, detailType: ITEM_DETAIL_TYPE.SELFNUM });
  // Giving ore fires the header's refresh. The 77 has to survive it, although the player's real
  // count has just changed.
  await arrange((player) => give(player, [[ORE, 1]]));
  expect(detail.textOf('txt num')).toBe('77');
});

it('offers no more pills than can be taken', async () => {
  await enter('new');
  const pills = await open('lyItemDetail2', { id: LIFE_PILL, num: 25, detailType: ITEM_DETAIL_TYPE.BAG });
  // The slider starts at its maximum, here the 20 that may be taken, while the label still names
  // all 25 that were passed in.
  expect([pills.textOf('des'), pills.textOf('rich_num')]).toEqual([
    expect.stringContaining('/20'),
    'Quantity: 20 of 25',
  ]);
  closeAll();
  const detail = await open('lyItemDetail2', { id: PILL, num: 40, detailType: ITEM_DETAIL_TYPE.BAG });
  // Reads the limit from the number after the slash, so the test compares description and slider
  // without fixing the value. This works as long as the limit is at most 40, the count passed in.
  const limit = /\/(\d+)/.exec(detail.textOf('des'))![1];
  expect(detail.textOf('rich_num')).toBe(`Quantity: ${limit} of 40`);
});
