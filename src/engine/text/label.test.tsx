import { expect, test } from 'vitest';
import { game } from '../game';
import { Node } from '../node';
import { copyNode } from '../prefab/copy';
import { instantiate } from '../prefab/instantiate';
import { Label } from './label';

/** Without a browser a Latin letter is half as wide as its size, a Chinese character as wide. */
function label(text: string, fields: Partial<Label> = {}, size = { width: 0, height: 0 }): Label {
  const node = new Node();
  node.size = size;
  return node.addComponent(Label, { size: 20, ...fields, text });
}

const linesOf = (one: Label) =>
  one.layout().lines.map(({ chars }) =>
    chars
      .map(({ char }) => char)
      .join('')
      .trimEnd(),
  );

test('a node takes the size of its text at once, until it is given one', () => {
  const one = label('仙府 12');
  expect(one.node.size).toEqual({ width: 70, height: 26 });
  one.text = '仙';
  expect(one.node.width).toBe(20);
  const copy = copyNode(one.node).getComponent(Label)!;
  copy.text = '仙府仙府';
  expect([copy.node.width, one.node.width]).toEqual([80, 20]);

  copy.node.width = 50;
  expect([copy.lineCount, copy.node.width, copy.node.height]).toEqual([2, 50, 52]);
  copy.node.height = 26;
  expect([copy.lineCount, copy.layout().width <= 50]).toEqual([1, true]);
});

test.each([
  ['ten small words in a row', 100, ['ten small', 'words in a', 'row']],
  ['春风拂槛露华浓。若非', 140, ['春风拂槛露华', '浓。若非']],
  ['（一）二（三）', 100, ['（一）', '二（三）']],
  ['北地多一场雪。\n灼烧十回合', 100, ['北地多一', '场雪。', '灼烧十回合']],
  ['使其灼烧回合', 100, ['使其灼烧', '回合']],
  ['仙府山', 40, ['仙府', '山']],
  ['extraordinary', 60, ['extrao', 'rdinar', 'y']],
  ['a\n\nb', 60, ['a', '', 'b']],
])('wraps %j at %i', (text, width, lines) => {
  expect(linesOf(label(text, { fit: 'height' }, { width, height: 0 }))).toEqual(lines);
});

test('text shrinks to fit its box, or is truncated with an ellipsis', () => {
  const box = { width: 100, height: 30 };
  const small = label('仙府仙府仙', {}, box);
  expect([small.lineCount, small.layout().lines[0]!.chars[0]!.run.size]).toEqual([1, 20]);
  expect(linesOf(label('仙府仙府仙府', {}, box))).toEqual(['仙府仙府仙…']);
  expect(linesOf(label('仙府仙府仙府', { fit: 'clamp' }, box))).toEqual(['仙府仙府…']);
  expect(linesOf(label('仙府', { fit: 'clamp' }, box))).toEqual(['仙府']);
});

test('labels that shrink together share the smallest size, down to a legible one, and follow changes', () => {
  const row = ['仙', '仙府仙府'].map((text) => label(text, { size: 28 }, { width: 100, height: 30 }));
  const sizes = () => row.map((one) => one.layout().lines[0]!.chars[0]!.run.size);
  Label.shrinkTogether(row);
  expect(sizes()).toEqual([25, 25]);
  row[1]!.text = '仙府仙府仙';
  expect(sizes()).toEqual([22, 20]);
  row[1]!.text = '府';
  expect(sizes()).toEqual(row.map(({ size }) => size));
});

test('columns run from right to left', () => {
  const one = label('青鸾\n（人', { upright: true });
  expect(linesOf(one)).toEqual(['青︵', '鸾人']);
  const [first, second] = one.layout().lines[0]!.chars;
  expect(first!.x).toBeGreaterThan(second!.x);
  expect(one.node.size).toEqual({ width: 52, height: 44 });
});

test('a label stretched between the edges of its parent wraps there', () => {
  const panel = instantiate(
    <node width={200} height={300}>
      <node name="text" left={20} right={20} top={10}>
        <Label size={20} text="仙府仙府仙府仙府仙府" />
      </node>
    </node>,
  );
  game.root.addChild(panel);
  const text = panel.childByName('text')!;
  expect([text.width, text.height, text.y]).toEqual([160, 52, 114]);
  panel.destroy();
});
