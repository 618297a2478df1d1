import { afterEach, expect, test } from 'vitest';
import { Drawing } from '../draw/drawing';
import { game } from '../game';
import { input } from '../input/input';
import type { Point } from '../math';
import { Node } from '../node';
import { copyNode } from '../prefab/copy';
import { steps } from '../testing';
import { Button } from './button';
import { EditBox } from './editBox';
import { Layout } from './layout';
import { PageView } from './pageView';
import { ProgressBar } from './progressBar';
import { Slider } from './slider';
import { Toggle } from './toggle';

function box(width: number, height: number, parent: Node = game.root): Node {
  const node = new Node();
  node.setSize(width, height);
  parent.addChild(node);
  return node;
}

const tap = (at: Point) => {
  input.press(at);
  input.release();
};

afterEach(() => {
  input.cancelAll();
  game.root.destroyAllChildren();
  game.step();
  // The toggle of one test must not keep the next one's first press from counting.
  input.coveredAt = -Infinity;
});

test('a toggle is switched by taps and raises its event only for taps', () => {
  const checkMark = new Node();
  const toggle = box(40, 40).addComponent(Toggle, { checkMark });
  const seen: boolean[] = [];
  toggle.node.on('toggle', (one) => seen.push(one.isChecked));
  toggle.isChecked = true;
  tap({ x: 5, y: 5 });
  expect([seen, checkMark.active]).toEqual([[false], false]);
});

test('a copy of a button that a finger holds is at rest', () => {
  const node = box(40, 40);
  const look = box(40, 40, node).addComponent(Drawing, { color: '#ff0000' });
  const colours = { transition: 'color', target: look.node, normalColor: '#ff0000' } as const;
  for (const props of [{ transition: 'scale' } as const, colours]) {
    const button = node.addComponent(Button, props);
    input.press({ x: 5, y: 5 });
    steps(12);
    const copy = copyNode(node);
    const twin = copy.getComponent(Button)!;
    expect([twin.pressed, copy.scaleX, copy.children[0]!.getComponent(Drawing)!.color]).toEqual([false, 1, '#ff0000']);
    input.release();
    button.destroy();
    game.step();
  }
});

test('a slider follows the finger without a jump of its handle', () => {
  const node = box(100, 10);
  const handle = box(30, 30, node);
  const slider = node.addComponent(Slider, { handle, progress: 0.5 });
  expect(handle.x).toBe(0);
  input.press({ x: 10, y: 12 });
  expect(slider.progress).toBe(0.5);
  input.release({ x: 35, y: 80 });
  expect([slider.progress, handle.x]).toEqual([0.75, 25]);
  tap({ x: -50, y: 0 });
  expect(slider.progress).toBe(0);
});

test('a progress bar keeps its share when it is resized', () => {
  const bar = new Node();
  const progress = box(200, 10).addComponent(ProgressBar, { bar, progress: 0.25 });
  progress.node.width = 400;
  expect([bar.width, progress.totalLength]).toEqual([100, 400]);
});

test('rows, columns and grids lay out at once on request, else once a frame and from the inside outwards', () => {
  const outer = box(0, 0).addComponent(Layout, { type: 'column', spacingY: 10, paddingTop: 5 });
  outer.node.setAnchor(0.5, 1);
  const rows = [box(50, 20, outer.node), box(50, 30, outer.node)];
  const inner = rows[0]!.addComponent(Layout, { spacingX: 4 });
  const cells = [10, 20, 30].map((width) => box(width, 20, inner.node));
  inner.apply();
  expect([inner.node.width, ...cells.map((cell) => cell.x)]).toEqual([68, -29, -10, 19]);
  game.step();
  expect([outer.node.height, ...rows.map((row) => row.y)]).toEqual([65, -15, -50]);

  cells[1]!.active = false;
  rows[0]!.height = 40;
  expect(outer.node.height).toBe(65);
  game.step();
  expect([outer.node.height, inner.node.width]).toEqual([85, 44]);
  game.root.addChild(rows[1]!);
  game.step();
  expect(outer.node.height).toBe(45);

  const grid = box(100, 0).addComponent(Layout, { type: 'grid', spacingX: 10, spacingY: 10, align: 'center' });
  const items = Array.from({ length: 5 }, () => box(40, 20, grid.node));
  grid.apply();
  expect([grid.node.height, items[1]!.x, items[4]!.x, items[4]!.y]).toEqual([80, 25, 0, -30]);
});

test('a page view snaps to whole pages', () => {
  const node = box(100, 100);
  const content = box(0, 100, node);
  const view = node.addComponent(PageView, { content });
  for (let i = 0; i < 3; i++) view.addPage(new Node(`page ${i}`));
  const seen: number[] = [];
  node.on('page-changed', () => seen.push(view.currentPage));
  const drag = (from: number, to: number, frames: number) => {
    input.press({ x: from, y: 0 });
    for (let i = 1; i <= frames; i++) {
      input.move({ x: from + ((to - from) * i) / frames, y: 0 });
      game.step();
    }
    input.release();
    steps(30);
  };
  drag(40, -30, 60);
  drag(0, 30, 60);
  drag(10, -20, 3);
  expect([seen, view.offset.x, view.isScrolling]).toEqual([[1, 2], 200, false]);
  view.removePage(0);
  expect([view.currentPage, view.offset.x]).toEqual([1, 100]);
});

test('an edit box shows its text or its placeholder, and enforces the maximum length', () => {
  const edit = box(200, 40).addComponent(EditBox, { maxLength: 3, placeholder: '名字' });
  const shown = (node: Node) =>
    node.children.map((child) => (child.getComponent('Label') as unknown as { text: string }).text);
  expect(shown(edit.node)).toEqual(['名字']);
  edit.text = '云中仙府';
  const copy = copyNode(edit.node);
  game.root.addChild(copy);
  expect([edit.text, shown(edit.node), shown(copy)]).toEqual(['云中仙', ['云中仙'], ['云中仙']]);
  edit.text = '云👨‍👩‍👧';
  expect(edit.text).toBe('云');
  edit.text = 'Lo\u0323\u0302c';
  expect(edit.text).toBe('Lộc');
});
