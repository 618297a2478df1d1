import { expect, test } from 'vitest';
import { Sprite } from '@/engine/draw/sprite';
import { Node } from '@/engine/node';
import { box } from '@/engine/testing';
import { ETilePanel, TilePanelDir } from './eTilePanel';
import { TileNode } from './tileNode';

test('a cell’s parts can be looked up', () => {
  const cell = box('cell', 100, 80);
  const icon = box('icon', 20, 20, cell);
  const frame = box('frame', 10, 10, icon);
  const background = cell.addComponent(Sprite);
  const tile = TileNode.creat(cell);
  expect(tile.parent).toBe(null);
  expect(tile.link('icon/frame')!.name).toBe(frame.name);
  expect(tile.link(TileNode.BASE, Sprite)).toBeInstanceOf(Sprite);
  expect(tile.attach('icon', Sprite)).toBe(tile.link('icon', Sprite));

  tile.add(box('below', 1, 1), 1);
  tile.add(TileNode.tile(box('above', 1, 1)), 10);
  expect(tile.list.map(({ node }) => node.name)).toEqual(['cell', 'below', 'icon', 'above']);
  tile.setChildPosition('icon', { y: 7 });
  tile.setActive(false, 'icon');
  tile.setActive(false, TileNode.BASE);
  expect(tile.list[2]).toMatchObject({ x: 0, y: 7, active: false });
  expect([tile.active, tile.link(TileNode.BASE, Sprite)!.enabled, background.enabled]).toEqual([true, false, true]);
});

function panelOf(count: number, fields: Partial<ETilePanel>) {
  const panel = new Node('panel').addComponent(ETilePanel, { grid: 2, spacing: { x: 10, y: 10 }, ...fields });
  for (let index = 0; index < count; index++) box('cell', 100, 100, panel.node);
  panel.tile(true);
  return { panel, places: () => panel.node.children.map(({ x, y }) => `${x},${y}`) };
}

test.each([
  ['two rows', 5, {}, ['-110,55', '0,55', '110,55', '-110,-55', '0,-55']],
  ['two cells in the middle', 2, { align: TilePanelDir.Vertical, grid: 4, alignCenter: true }, ['-55,0', '55,0']],
  ['two cells at the left', 2, { align: TilePanelDir.Vertical, grid: 4 }, ['-165,0', '-55,0']],
  ['a row with a margin', 3, { grid: 1, pandingBegin: 30 }, ['-95,0', '15,0', '125,0']],
])('a panel of %s', (_name, count, fields, expected) => {
  expect(panelOf(count, fields).places()).toEqual(expected);
});

test('hidden cells take no space in a panel, and removed ones are destroyed', () => {
  const { panel, places } = panelOf(3, { grid: 1 });
  panel.get(0)!.active = false;
  panel.layout();
  expect(places().slice(1)).toEqual(['-55,0', '55,0']);
  const added = panel.add(box('cell', 100, 100));
  panel.sort([3, 1, 2, 0]);
  expect([panel.get(0) === added, panel.get(4), added.x]).toEqual([true, null, -110]);
  panel.remove(added);
  expect([panel.size(), added.destroyRequested]).toEqual([3, true]);
});
