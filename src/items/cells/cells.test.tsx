import { expect, test } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';
import { EBagType } from '@/core/constants/bagTypes';
import pfItem from './pfItem.prefab';
import { setItemInfo, type ItemInfoParm } from './setItemInfo';
import { sorCardSuiPian } from './sortFragments';

const row = { icon: 'pill', txtItem: 1, quality: 3 };
const [PLAIN, STARRED, FRAGMENT, PILL, JADE] = [91, 92, 93, 94, 95];
gxls.set(EXlsName.GLOBAL_ITEM, {
  [PLAIN]: { ...row, id: PLAIN, type: EBagType.PROP },
  [STARRED]: { ...row, id: STARRED, type: EBagType.PROP, star: 3 },
  [FRAGMENT]: { ...row, id: FRAGMENT, type: EBagType.FRAGMENT, star: 7, effectSpend: 30 },
  [PILL]: { ...row, id: PILL, type: EBagType.NEI_DAN, star: 5, effectSpend: 50 },
  [JADE]: { ...row, id: JADE, type: EBagType.GOU_YU, isLight: 1 },
});
gxls.init();

const cell = instantiate(pfItem);
game.root.addChild(cell);
const text = (name: string) => cell.childByName(name)!.getComponent(Label)!.text;
const shown = () =>
  cell.children
    .filter(({ active, name }) => active && !['bg', 'icon', 'num', 'lv', 'ndLv'].includes(name))
    .map(({ name }) => name);
const fill = (info: Omit<ItemInfoParm, 'item'>) => {
  setItemInfo({ item: cell, ...info });
  return [text('num'), text('lv') + text('ndLv'), ...shown()];
};
const stars = () =>
  cell
    .childByName('stars')!
    .children.filter(({ active }) => active)
    .map(({ x, y }) => [x, y]);

test('a cell shows the item alone, whatever it showed before', () => {
  expect(fill({ id: JADE, num: 12, bagInfo: { id: JADE, num: 1, type: 2 } })).toEqual(['12', '', 'itemLight', 'yy']);
  expect(fill({ id: PLAIN, num: 0, lv: 0 })).toEqual(['', 'lv.0']);
  expect(fill({ id: PILL, lv: 3 })).toEqual(['', '+3', 'ndCircle', 'stars']);
  expect(fill({ id: FRAGMENT, num: 5 })).toEqual(['5', '', 'chip', 'stars']);
  expect(fill({})).toEqual(['', '']);
  expect(cell.getComponent(Button)!.transition).toBe('none');
});

test('stars stand in a column, those of fragments in a row', () => {
  fill({ id: STARRED, star: 7 });
  expect(stars()).toEqual([
    [0, 32],
    [0, 16],
    [0, 0],
  ]);
  fill({ id: FRAGMENT });
  expect(stars()).toEqual([
    [37, -10],
    [53, -10],
  ]);
  fill({ id: PLAIN, star: 16 });
  expect(stars()).toEqual([[0, 0]]);
});

test("a fragment's count stands above its stars, and not in their row", () => {
  const heightOf = (info: Omit<ItemInfoParm, 'item'>) => {
    fill(info);
    return cell.childByName('num')!.y - cell.childByName('stars')!.y;
  };
  const [, rowY] = (fill({ id: FRAGMENT }), stars()[0]!);
  expect(heightOf({ id: FRAGMENT, num: 5 }) - rowY!).toBeGreaterThan(20);
  expect(heightOf({ id: STARRED, num: 5 })).toBeLessThan(0);
});

test('fragments that make a card come first', () => {
  const sorted = sorCardSuiPian([
    { id: PILL, num: 10 },
    { id: FRAGMENT, num: 29 },
    { id: FRAGMENT, num: 30 },
    { id: PLAIN, num: 1 },
  ]);
  expect(sorted.map(({ num }) => num)).toEqual([30, 1, 29, 10]);
});
