/*
 * Exercises the money bar and its cells on real nodes, with the player's holdings replaced by the
 * `held` record. The tests share `held`, and the second one changes it, so the starting amounts of
 * 500 and 7 hold only until then. Cells read it when they get an id or hear a matching event, not
 * when the record itself changes.
 */
import '#content/testing';
import { expect, it, vi } from 'vitest';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { holdings } from '@/ui/frame/helpers/holdings';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { PfMoneyItem } from './pfMoneyItem';
import { PfMoneyList } from './pfMoneyList';
import prefab from './pfMoneyList.prefab';

const held: Record<string, number> = { xianShi: 500, 3001: 7 };
vi.spyOn(console, 'warn').mockImplementation(() => {});
// A key that isn't in `held` counts as 0, as for currency 202.
holdings.currency = (key) => held[key] ?? 0;
holdings.item = (id) => held[id] ?? 0;

function bar(ids: number[]) {
  const node = instantiate(prefab);
  game.root.addChild(node);
  const list = node.getComponent(PfMoneyList)!;
  // Set before `init`, which reads it for the width and the positions; the prefab has 1.
  list.singleMax = 2;
  list.init(ids);
  return {
    node,
    list,
    cells: () => node.children.filter(({ active }) => active).map((cell) => cell.getComponent(PfMoneyItem)!),
  };
}

it('cells are laid out in rows and reused for other items', () => {
  const { node, list, cells } = bar([201, 202, 3001]);
  // With two columns the width is 170 * 2 = 340. The third cell has index 2, so it starts row 1 at
  // y = -42.
  expect([node.width, node.children.map(({ x, y }) => [x, y])]).toEqual([
    340,
    [
      [0, 0],
      [170, 0],
      [0, -42],
    ],
  ]);
  // The first cell switches from 201 to 3001, while the other two stay as inactive children.
  list.resetIds([3001]);
  expect([node.children.length, cells().map(({ itemId, num }) => [itemId, num])]).toEqual([3, [[3001, 7]]]);
});

it('a currency follows the player’s record and an item the bag; an event can override both', () => {
  const [stones, cores] = bar([201, 3001]).cells();
  const shown = () => [stones!.num, cores!.num];
  Object.assign(held, { xianShi: 600, 3001: 8 });
  eventDispatcher.dispatchEvent('userInfo-change', ['lv']);
  expect(shown()).toEqual([500, 7]);
  eventDispatcher.dispatchEvent('userInfo-change', ['xianShi']);
  expect(shown()).toEqual([600, 7]);
  // The currency ignores bag changes, although its id is listed, because 201 is below 1000.
  eventDispatcher.dispatchEvent('bag-change', { ids: [201, 3001] } as never);
  expect(shown()).toEqual([600, 8]);
  // An amount of 0 falls back to the held amount, so the item still shows 8.
  eventDispatcher.dispatchEvent('money-item-num', {
    ids: [
      { id: 201, num: 3 },
      { id: 3001, num: 0 },
    ],
  });
  expect(shown()).toEqual([3, 8]);
});

it('the longest amount shrinks to fit between the icon and the plus', () => {
  const { numL } = bar([201]).cells()[0]!;
  game.step(0);
  numL.text = '9999.97万';
  const { width, lines } = numL.layout();
  // All characters must be on the first line, so a text that was cut or wrapped would fail here.
  expect(lines[0]!.chars.map(({ char }) => char).join('')).toBe(numL.text);
  expect(width).toBeLessThanOrEqual(numL.node.width + 0.5);
});
