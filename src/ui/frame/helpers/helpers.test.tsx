/*
 * Tests the frame helpers for rewards, stars, layout, red dots, grey states and payments on nodes
 * built in memory. The reward and payment cases replace `gui` methods with spies, so they check
 * what reaches the facade without opening a layer or showing a tip.
 */
import '#content/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { Sprite } from '@/engine/draw/sprite';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { Button } from '@/engine/widgets/button';
import { ESpecialRewardType } from '@/core/constants/goods';
import { TileNode } from '../../controls/tile/tileNode';
import { gui } from '../gui';
import { adaptLayout, nodeAlign, tranListViewParm } from './arrange';
import { grayNodeState, grayTileNodeState } from './grey';
import { hasEnoughSpends, holdings, isItemsEnough } from './holdings';
import redPoint from './pfNumRedPoint.prefab';
import { setNodeRedPoint } from './redPoint';
import { showRewardsByLY, type Rewards } from './rewards';
import { productStars } from './stars';

const box = (width: number, height = 100) => {
  const node = new Node();
  node.setSize(width, height);
  return node;
};
const row = (count: number) => {
  const node = box(600);
  for (let index = 0; index < count; index++) node.addChild(box(40));
  return node;
};
const shownX = (node: Node) => node.children.filter(({ active }) => active).map(({ x }) => x);

beforeEach(() => vi.restoreAllMocks());

// A third number in a tuple becomes `$type`, and card ids get a `num` of -1. Empty input must open
// nothing.
it.each([
  [
    '3001_2&201_500',
    undefined,
    [
      { id: 3001, num: 2 },
      { id: 201, num: 500 },
    ],
  ],
  [
    [
      [3001, 2],
      [7, 1, 1],
    ],
    undefined,
    [
      { id: 3001, num: 2 },
      { id: 7, num: 1, $type: 1 },
    ],
  ],
  [[{ id: 5, num: 1 }], undefined, [{ id: 5, num: 1 }]],
  [
    ['u1', 'u2'],
    ESpecialRewardType.CARD,
    [
      { id: 'u1', num: -1, $type: 1 },
      { id: 'u2', num: -1, $type: 1 },
    ],
  ],
  ['', undefined, undefined],
  [[], undefined, undefined],
] as [Rewards, ESpecialRewardType | undefined, object[] | undefined][])(
  'the rewards %j of type %s are shown as %j',
  (rewards, type, items) => {
    const open = vi.spyOn(gui, 'openLayer').mockImplementation(() => {});
    showRewardsByLY(rewards, type);
    // Without a call, `calls[0]` is undefined, and so is the right side when `items` is undefined,
    // so one assertion covers both outcomes.
    expect(open.mock.calls[0]).toEqual(items && ['lyShowReward', { items, desc: undefined }]);
  },
);

// Neighbouring stars are 30 apart and centred on 0, though each is 40 wide. A count of 6 shows a
// single star again, and 20 shows five.
it.each([
  [0, []],
  [1, [0]],
  [3, [-30, 0, 30]],
  [6, [0]],
  [20, [-60, -30, 0, 30, 60]],
])('%d stars stand at %j', (count, places) => {
  const stars = box(0);
  const star = instantiate(
    <node width={40} height={40}>
      <Sprite />
    </node>,
  );
  stars.addChild(star);
  productStars(stars, count);
  // For a count of 0 it is enough that the container is hidden, whatever children it still holds.
  expect(stars.active ? shownX(stars) : []).toEqual(places);
});

it('children spread over a row, and a node keeps to an edge', () => {
  const node = row(3);
  // One number is the spacing: the first of three children gets (0.5 - 1.5) * 100 = -100.
  adaptLayout(node, 100);
  expect(shownX(node)).toEqual([-100, 0, 100]);
  // Two numbers are margins: (600 - 60) / 3 gives a spacing of 180.
  adaptLayout(node, 30, 30);
  expect(shownX(node)).toEqual([-180, 0, 180]);
  const child = node.children[0]!;
  // The left edge is at -300, so a child 40 wide stands at -300 + 10 + 20 = -270, and mirrored at
  // 270. Without a side, the result is 0 and the child isn't moved.
  expect([nodeAlign(child, { left: 10 }), nodeAlign(child, { right: 10 }), nodeAlign(child, {})]).toEqual([
    -270, 270, 0,
  ]);
  // The expected values rest on a screen width of 720, which leaves 700. Six items take 672, and
  // the other 28 are shared among 7 gaps; with a fixed gap of 10, 700 / 122 leaves room for five.
  expect([tranListViewParm(20, box(112)), tranListViewParm(20, box(112), 10)]).toEqual([
    { col: 6, gapX: 4 },
    { col: 5, gapX: 10 },
  ]);
});

it('a red dot counts to 99 and hides at 0, and a grey button does nothing', () => {
  gui.builderInfo({ pfNumRedPoint: redPoint });
  const node = box(100);
  node.addComponent(Button);
  // All three counts go to one node, so the later ones must update the dot that the first one
  // made. At 0 the dot stays in the tree but is inactive.
  const numbers = [150, 3, 0].map((count) => {
    setNodeRedPoint(node, count);
    const dot = node.childByName('pfNumRedPoint')!;
    return [dot.active, (dot.find('num')!.components[0] as unknown as { text: string }).text, dot.x];
  });
  expect(numbers).toEqual([
    [true, '99', 40],
    [true, '3', 40],
    [false, '0', 40],
  ]);
  grayNodeState(node, true);
  expect(node.getComponent(Button)!.interactable).toBe(false);
});

it('the excepted parts of a grey tile keep their colour', () => {
  const part = (name: string, inside?: string) => (
    <node name={name}>
      <Sprite />
      {inside && (
        <node name={inside}>
          <Sprite />
        </node>
      )}
    </node>
  );
  const tile = TileNode.creat(
    <node>
      <Sprite />
      {part('icon', 'frame')}
      {part('tag')}
    </node>,
  );
  // The frame inside the icon turns grey by recursion. The tag is a child of the base, so it keeps
  // its colour only because the base itself isn't recursed into.
  grayTileNodeState(tile, true, true, ['tag']);
  expect([TileNode.BASE, 'icon/frame', 'tag'].map((path) => tile.link(path, Sprite)!.grey)).toEqual([
    true,
    true,
    false,
  ]);
});

it.each([
  ['the exact amount', () => hasEnoughSpends([[3001, 5]]), true, 0],
  ['one too few', () => hasEnoughSpends([[3001, 6]]), false, 1],
  ['a silent check', () => isItemsEnough([[3001, 6]]), false, 0],
  ['a check that tells', () => isItemsEnough([[3001, 6]], true), false, 1],
])('paying: %s', (_name, check, isEnough, tips) => {
  // Id 3001 is above the currency range, so `getNumById` asks `holdings.item`. The player thus has
  // 5, which covers a cost of 5 but not of 6.
  vi.spyOn(holdings, 'item').mockReturnValue(5);
  const shown = vi.spyOn(gui, 'showTips').mockReturnValue();
  expect([check(), shown.mock.calls.length]).toEqual([isEnough, tips]);
});
