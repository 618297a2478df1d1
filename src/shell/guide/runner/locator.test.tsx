import { beforeEach, expect, test, vi } from 'vitest';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { tween } from '@/engine/tween';
import { guiLocate } from './locator';

const cell = (active = true) => (
  <node name="item" active={active}>
    <node name="btnUse" />
    <node name="item">
      <node name="btnUse" />
    </node>
    <node name="item">
      <node name="btnUse" />
    </node>
  </node>
);
const root = instantiate(
  <node name="CommonUI">
    <node name="panel_ui">
      <node name="lyBag">
        <node name="list">
          {cell()}
          {cell(false)}
          {cell()}
          {cell()}
        </node>
      </node>
    </node>
  </node>,
);
const layer = root.find('panel_ui/lyBag')!;
const cells = layer.childByName('list')!.children;

beforeEach(() => {
  game.showScene(new Node('scmain'));
  game.keep(root);
});

test.each([
  ['CommonUI/panel_ui/lyBag/list/&2/item/btnUse', () => cells[2]!.childByName('btnUse')],
  ['lyBag/list/&-1/item/btnUse', () => cells[3]!.childByName('btnUse')],
  ['lyBag/list/&2/item/&2/item/btnUse', () => cells[2]!.children[2]!.childByName('btnUse')],
  ['lyBag/list/&12/item/btnUse', () => null],
  ['lyMail/btnClose', () => null],
])('finds %s', (path, node) => {
  expect(guiLocate.seekNodeByName(path)).toBe(node());
});

test('names the path of a node as it would be found', () => {
  expect(guiLocate.getNodeFullPath(layer)).toBe('CommonUI/panel_ui/lyBag');
});

test('waits for a layer that is still coming in, and gives up once when nothing comes', () => {
  const path = vi.spyOn(guiLocate, 'getPathByButtonName').mockReturnValue('lyBag/list');
  const steps = (seconds: number) => {
    for (let frame = 0; frame < seconds * 60; frame++) game.step();
  };
  const found = vi.fn();
  tween(layer).to(1, { opacity: 200 }).start();
  guiLocate.locateNode(1, found);
  steps(0.9);
  expect(found).not.toHaveBeenCalled();
  steps(0.6);
  expect(found.mock.calls).toEqual([[null, layer.childByName('list')]]);

  path.mockReturnValue('lyMail');
  found.mockClear();
  guiLocate.locateNode(7, found);
  steps(5);
  expect(found.mock.calls).toEqual([[{ error: 'find btn timeout', buttonID: 7 }]]);
});
