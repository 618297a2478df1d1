import '#content/testing';
import { expect, it, vi } from 'vitest';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';
import { uiLink } from '../links/uiLink';
import { PfGLMain } from './pfGLMain';
import prefab from './pfGLMain.prefab';

it('one resource at a time expands to show its sources, which open their screens', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const go = vi.spyOn(uiLink, 'goto').mockReturnValue(true);
  const page = instantiate(prefab);
  page.setSize(720, 1100);
  game.root.addChild(page);
  const run = () => {
    for (let frame = 0; frame < 40; frame++) game.step();
  };
  const tap = (node: Node) => {
    node.emit('click', node.getComponent(Button)!, undefined as never);
    run();
  };
  page.getComponent(PfGLMain)!.init({}, 1);
  run();
  const rows: Node[] = [];
  const collect = (node: Node) =>
    node.name === 'resourceRow' && node.active ? rows.push(node) : node.children.forEach(collect);
  collect(page);
  rows.sort((a, b) => b.y - a.y);
  const heights = () => rows.slice(0, 3).map(({ height }) => height);
  expect(heights()).toEqual([124, 124, 124]);

  tap(rows[0]!.childByName('btnShow')!);
  const ways = rows[0]!.find('detail/ways')!.children.filter(({ active }) => active);
  expect([heights(), ways.map((way) => way.childByName('name')!.getComponent(Label)!.text)]).toEqual([
    [292, 124, 124],
    ['资源幻境', '万界资源'],
  ]);
  tap(ways[1]!.childByName('btnGo')!);
  expect(go).toHaveBeenCalledWith(7700);
  tap(rows[2]!.childByName('btnShow')!);
  expect(heights()).toEqual([124, 124, 216]);
  tap(rows[2]!.childByName('btnShow')!);
  expect(heights()).toEqual([124, 124, 124]);
});
