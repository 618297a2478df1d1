import { beforeEach, describe, expect, it } from 'vitest';
import { BUILDER } from '@/core/constants/assetNames';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { wait } from '@/engine/testing';
import { EButton, HitType } from './eButton';
import { ETapButton } from './eTapButton';
import { ETapButtonGroup, type TapGroupSetup } from './eTapButtonGroup';
import { PfExpButton } from './pfExpButton';
import { PfLongTouch } from './pfLongTouch';

let scene: Node;
beforeEach(() => {
  scene = new Node('scene');
  game.showScene(scene);
});

/** Taps at an offset from the centre of the screen. */
const tap = (x: number, y: number) => {
  const { width, height } = game.visibleSize;
  input.press({ x: width / 2 + x, y: height / 2 + y });
  input.release();
};

describe('EButton', () => {
  /** Returns which nodes receive a tap: the button or the node behind it. */
  function hit(fields: Partial<EButton>, x: number, y: number): string {
    const heard: string[] = [];
    for (const name of ['beneath', 'shape']) {
      const node = new Node(name);
      node.setSize(200, 200);
      node.addComponent(EButton, name === 'shape' ? fields : {});
      node.on('click', () => heard.push(name));
      scene.addChild(node);
    }
    tap(x, y);
    scene.destroyAllChildren();
    game.step();
    return heard.join();
  }
  const triangle = [
    { x: -50, y: -50 },
    { x: 50, y: -50 },
    { x: 0, y: 50 },
  ];

  it.each([
    [{ hitType: HitType.CIRCLE, radius: 10 }, 6, 8, 'shape'],
    [{ hitType: HitType.CIRCLE, radius: 10 }, 6, 8.01, 'beneath'],
    [{ hitType: HitType.POLY, vecs: triangle }, 0, 0, 'shape'],
    [{ hitType: HitType.POLY, vecs: triangle }, 40, 40, 'beneath'],
    [{ hitType: HitType.POLY, vecs: triangle.slice(0, 2) }, 40, 40, 'shape'],
    [{ hitType: HitType.POLY, vecs: triangle, interactable: false }, 0, 0, ''],
  ])('%o at %d, %d', (fields, x, y, heard) => expect(hit(fields, x, y)).toBe(heard));
});

it('a child enlarges a button’s hit area', () => {
  const node = instantiate(
    <node width={40} height={40}>
      <EButton />
      <node width={200} height={200}>
        <PfExpButton />
      </node>
    </node>,
  );
  let clicks = 0;
  node.on('click', () => clicks++);
  scene.addChild(node);
  tap(90, 90);
  expect(clicks).toBe(1);
});

describe('ETapButtonGroup', () => {
  let group: ETapButtonGroup;
  const looks = () => {
    const list: boolean[] = [];
    group.foreach((node) => list.push(node.getComponent(ETapButton)!.selected));
    return list.map(Number).join('');
  };
  const init = (setup: TapGroupSetup) => group.init(setup);
  const click = (index: number) => group.getBtnByIdx(index).emit('click', undefined!, undefined!);

  beforeEach(() => {
    const node = instantiate(
      <node>
        <ETapButtonGroup btnPre={ref('tab')} />
        <node name="tab" />
      </node>,
    );
    scene.addChild(node);
    group = node.getComponent(ETapButtonGroup)!;
  });

  it('lets its owner accept or refuse a selection', () => {
    const asked: number[] = [];
    init({ count: 3, _onStateChange: (index) => (asked.push(index), index !== 2) });
    click(0);
    click(2);
    expect([group.selectIdx, looks()]).toEqual([0, '100']);
    click(1);
    click(1);
    expect([group.selectIdx, looks()]).toEqual([1, '010']);
    expect(asked).toEqual([0, 2, 1, 1]);
    group.onSelect(-1);
    expect([group.selectIdx, looks()]).toEqual([-1, '010']);
  });

  it('shows no red dot of the first tab on the others', () => {
    init({ count: 1 });
    group.getBtnByIdx(0).addChild(new Node(BUILDER.PFREDPOINT));
    init({ count: 2 });
    const hasDot = (index: number) => group.getBtnByIdx(index).childByName(BUILDER.PFREDPOINT)?.active;
    expect([hasDot(0), hasDot(1)]).toEqual([true, false]);
  });

  it('reuses its buttons', () => {
    init({ count: 5, _onStateChange: () => true });
    click(1);
    init({ count: 3, _onStateChange: () => true });
    expect([group.node.children.length, group.node.children.filter((child) => child.active).length, looks()]).toEqual([
      5,
      3,
      '000',
    ]);
    group.onSelect(1);
    expect(looks()).toBe('000');
    group.onSelect(1, true);
    expect(looks()).toBe('010');
  });
});

describe('PfLongTouch', () => {
  let calls: number;
  beforeEach(() => {
    calls = 0;
    const node = new Node();
    node.setSize(100, 100);
    scene.addChild(node);
    node.addComponent(PfLongTouch).init(node, () => calls++);
  });
  const centre = { x: 360, y: 720 };

  it('calls once for a tap, on release', () => {
    input.press(centre);
    wait(0.4);
    expect(calls).toBe(0);
    input.release();
    expect(calls).toBe(1);
  });

  it('repeats at an increasing rate, which resets with each press', () => {
    for (const total of [6, 12]) {
      input.press(centre);
      wait(0.5);
      expect(calls).toBe(total - 5);
      // The waits, in frames; then one call a frame.
      for (const frames of [11, 8, 6, 2]) wait(frames / 60);
      expect(calls).toBe(total - 1);
      wait(1 / 60);
      input.release();
      wait(1);
      expect(calls).toBe(total);
    }
  });

  it('forgets a press that is cancelled', () => {
    input.press(centre);
    wait(0.3);
    input.cancel();
    wait(1);
    expect(calls).toBe(0);
  });
});
