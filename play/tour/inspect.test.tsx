import '../headless';
import { expect, it } from 'vitest';
import { Mask } from '@/engine/draw/mask';
import { game } from '@/engine/game';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';
import { ScrollView } from '@/engine/widgets/scrollView';
import { inspect } from './inspect';

const Words = ({ text, ...place }: { text: string; x?: number; y?: number; width?: number; height?: number }) => (
  <node name="txt" {...place}>
    <Label text={text} />
  </node>
);

const List = ({ x = 0, y = 0 }) => (
  <node width={300} height={300}>
    <Mask />
    <ScrollView />
    <Words text="A row" x={x} y={y} />
  </node>
);

it.each<[string, PrefabElement[], RegExp?]>([
  ['a text key', [<Words text="LYBAG_9" />], /^raw/],
  ['values that are none', [<Words text="NaN of undefined" />], /^raw/],
  ['a mark without its argument', [<Words text="Level %d" />], /^raw/],
  ['wide letters that are cut', [<Words text="MMM WWW" width={80} height={24} />], /^cut/],
  ['as many narrow letters, which fit', [<Words text="iii lll" width={80} height={24} />]],
  ['texts on each other', [<Words text="First" />, <Words text="Second" x={40} y={10} />], /overlaps/],
  ['texts in two rows', [<Words text="First" />, <Words text="Second" y={28} />]],
  ['a text over the edge', [<Words text="Far right" x={340} />], /^off-screen/],
  ['a text under the screen', [<Words text="Far down" y={-730} />], /^off-screen/],
  ['a row that can be scrolled to', [<List y={-900} />]],
  ['a row that is wider than its list', [<List x={140} />], /^off-screen/],
  [
    'a button without a handler',
    [
      <node name="btnClose">
        <Button />
      </node>,
    ],
    /^dead button/,
  ],
])('%s', (_what, parts, fault) => {
  const scene = instantiate(<node name="scene">{parts}</node>);
  game.showScene(scene);
  expect(inspect(scene)).toEqual(fault ? [expect.stringMatching(fault)] : []);
});
