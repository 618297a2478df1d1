/*
 * Checks how prefabs, refs, `fill` and the kit's widgets work together when mounted and tapped.
 * Before each test the mocks are restored and a new 720 by 1440 scene is put on display. `show`
 * mounts a prefab in that scene, and `tap` sends real input to it, so nodes must be mounted before
 * they are tapped. Both advance the game by one step, so that the assertions see its effects.
 */
import '#content/testing';
import { beforeEach, expect, it, vi } from 'vitest';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { box, steps } from '@/engine/testing';
import { gui } from '@/game';
import { fill, instantiate, type Node, part, UIBase } from '@/ui';
import {
  ETapButtonGroup,
  ETileListView,
  Label,
  List,
  type PrefabElement,
  ref,
  Sprite,
  TabRow,
  Text,
  TextButton,
  TitleBar,
} from '@/ui/kit';

let scene: Node;
beforeEach(() => {
  vi.restoreAllMocks();
  scene = box('scene', 720, 1440);
  game.showScene(scene);
});

function show(prefab: PrefabElement): Node {
  const node = instantiate(prefab);
  scene.addChild(node);
  steps(1);
  return node;
}

/**
 * The press goes to a position and not to the node itself, so the node must be on the scene and in
 * its place.
 */
function tap(node: Node): void {
  input.press(node.worldPosition);
  input.release(node.worldPosition);
  steps(1);
}

it('reports a ref or part that leads nowhere, and a forgotten ref at compile time', () => {
  class Screen extends UIBase {
    note!: Label;
  }
  const withNote = (note: Label) => (
    <node name="lyX">
      <Screen note={note} />
      <node name="plain" />
    </node>
  );
  // The misspelt name finds no node, while `plain` is a node without a Label. Each case has its
  // own message.
  expect(() => instantiate(withNote(ref('ntoe', Label)))).toThrow('"lyX" has no Label at "ntoe"');
  expect(() => instantiate(withNote(ref('plain', Label)))).toThrow('no Label at "plain"');
  expect(() => fill(box('row', 1, 1), { nmae: 'x' })).toThrow('"row" has no "nmae"');
  // @ts-expect-error The field `note` needs a ref.
  void (<Screen />);
});

it('leaves nothing of the previous row on a part that is filled again', () => {
  const row = show(
    <node>
      <TextButton name="btn" />
      <node name="icon">
        <Sprite />
      </node>
    </node>,
  );
  const [first, second] = [vi.fn(), vi.fn()];
  const button = part(row, 'btn');
  // The button is disabled, so the tap that follows must not reach `first`.
  fill(row, { btn: { text: 'Buy', click: first, disabled: true }, icon: { frame: 'ui:badge', show: true } });
  tap(button);
  expect(part(row, 'btn/txt', Label)).toMatchObject({ text: 'Buy', grey: true });

  // A key given as undefined clears the part: the text becomes empty, the frame null, and the icon
  // is hidden.
  fill(row, { btn: { text: undefined, click: second, disabled: false }, icon: { frame: undefined, show: undefined } });
  tap(button);
  expect(part(row, 'btn/txt', Label)).toMatchObject({ text: '', grey: false });
  expect([part(row, 'icon').active, part(row, 'icon', Sprite).frame]).toEqual([false, null]);

  // Only `grey` is named here, so the earlier click handler stays. A grey button still takes taps,
  // which makes this the second call of `second`.
  fill(row, { btn: { grey: true } });
  tap(button);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(2);
});

it('draws rows on an inline template and shows the empty note only without rows', () => {
  const node = show(
    <List width={400} height={400} empty>
      <node width={400} height={80}>
        <Text name="name" />
      </node>
    </List>,
  );
  const list = part(node, '.', ETileListView<string>);
  const setRows = (rows: string[]) => list.setRows(rows, (cell, name) => fill(cell, { name }), { empty: 'Nobody' });
  const texts = () => {
    steps(30);
    const labels = node.getComponentsInChildren(Label).filter((label) => label.node.activeInHierarchy);
    return labels.map(({ text }) => text);
  };
  setRows([]);
  expect(texts()).toEqual(['Nobody']);
  setRows(['Lin', 'Mei']);
  // Sorted, because the order of the labels in the node tree is not what is tested.
  expect(texts().toSorted()).toEqual(['Lin', 'Mei']);
  list.remove_data(0, 2);
  expect(texts()).toEqual(['Nobody']);
  setRows(['Lin']);
  list.clear_data();
  expect(texts()).toEqual(['Nobody']);
});

it('keeps the selected tab when another is refused, and falls back to the first for an unknown index', () => {
  const tabs = part(show(<TabRow y={0} />), '.', ETapButtonGroup);
  const asked: number[] = [];
  const onSelect = (index: number) => {
    asked.push(index);
    return index !== 2;
  };
  // Index 7 does not exist among three tabs, so tab 0 is asked first. The taps then ask 1 and 2; 2
  // is refused, and 1 stays selected.
  tabs.setTabs(['One', 'Two', 'Locked'], onSelect, 7);
  steps(1);
  tap(tabs.getBtnByIdx(1));
  tap(tabs.getBtnByIdx(2));
  expect([asked, tabs.selectIdx]).toEqual([[0, 1, 2], 1]);
});

it.each([
  ['closes its layer', false],
  ['runs the handler of a screen that wires the button instead', true],
])('a frame %s', (_name, isWired) => {
  const handler = vi.fn();
  class Screen extends UIBase {
    override onInit(): void {
      if (isWired) fill(this, { btnClose: handler });
    }
  }
  const layer = show(
    <node name="lyX">
      <Screen />
      <TitleBar text="X" />
    </node>,
  );
  vi.spyOn(gui, 'getLayer').mockImplementation((name) => (name === layer.name ? layer : null));
  const close = vi.spyOn(gui, 'closeLayer').mockReturnValue();
  tap(part(layer, 'btnClose'));
  // Exactly one of the two runs: wiring the button replaces the default closing.
  expect([close.mock.calls.length, handler.mock.calls.length]).toEqual(isWired ? [0, 1] : [1, 0]);
});
