import '#content/testing';
import { afterEach, expect, it, vi } from 'vitest';
import { compassId, VIRTUE } from '#content/world/compass/cells';
import { compassRow, previewOfCell } from '@/world/compass/compassRules';
import { drawTurn, type Turn, type TurnSetting } from './turns';

const [STONES, LAKE] = [201, 2];
/** A talent of the Lake's branch in the first world. */
const lake = (step: number, lv: number) => ({ talents: [{ id: 1080 + step, lv }] });
const paying = (stones: number, virtue: number): Partial<Turn> => ({ goods: [[STONES, stones], [VIRTUE, virtue]] }); // prettier-ignore

afterEach(() => vi.restoreAllMocks());

// Every draw is 0.1, so a chance above ten percent comes true.
it.each<[string, Partial<TurnSetting>, Partial<Turn>]>([
  ['no bonus', {}, { ...paying(400, 10), isFree: false }],
  ['more goods', lake(0, 5), paying(500, 10)],
  ['more virtue', lake(1, 3), paying(400, 16)],
  ['more events', lake(2, 5), { goods: [], eventId: compassId(1011) }],
  ['a free turn', lake(3, 4), { isFree: true }],
  ['double goods', lake(4, 4), paying(800, 20)],
  ['a talent of another cell', { talents: [{ id: 1010, lv: 5 }] }, paying(400, 10)],
  ['a talent of another world', { talents: [{ id: 2080, lv: 5 }] }, paying(400, 10)],
  ['a buff on top of a talent', { ...lake(5, 1), buffs: [{ id: compassId(11), num: 1 }] }, paying(580, 10)],
  ['a spent buff', { buffs: [{ id: compassId(11), num: 0 }] }, paying(400, 10)],
  ['an area that is full of events', { ...lake(2, 5), event: 'never' }, paying(400, 10)],
])('a turn with %s', (_name, setting, expected) => {
  vi.spyOn(Math, 'random').mockReturnValue(0.1);
  const turn = drawTurn({ compass: compassRow(1)!, area: 1, talents: [], buffs: [], wishedCell: LAKE, ...setting });
  expect(turn).toMatchObject(expected);
});

it('previews the goods of events first, then ordinary goods by falling quality', () => {
  expect(previewOfCell(1, 1, LAKE)).toEqual([
    { id: STONES, type: 1 },
    { id: VIRTUE, type: 0 },
    { id: STONES, type: 0 },
  ]);
  expect(previewOfCell(99, 1, LAKE)).toEqual([]);
});
