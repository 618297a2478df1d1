/*
 * Exercises the picker controls by mounting small prefabs in a fresh scene and driving them
 * through simulated touches, wheel turns, emitted `slide` events or direct calls. Results are read
 * back from the nodes, so the expected numbers follow from the sizes given in each prefab. A
 * control is stepped once before it is used, because some of them do their set-up in `start`.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { ref, type PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { Slider } from '@/engine/widgets/slider';
import { PfMapCreator } from './pfMapCreator';
import { PfPageBreak } from './pfPageBreak';
import { PfScaleNode } from './pfScaleNode';
import { PfSlider } from './pfSlider';

// A new scene for each test keeps nodes and listeners of one test out of the next.
beforeEach(() => game.showScene(new Node('scene')));
const show = (prefab: PrefabElement) => {
  const node = instantiate(prefab);
  game.scene!.addChild(node);
  game.step();
  return node;
};

describe('PfScaleNode', () => {
  let content: Node;
  beforeEach(() => {
    const node = show(
      <node width={700} height={600}>
        <PfScaleNode content={ref('content')} />
        <node name="content" width={1000} height={800} />
      </node>,
    );
    // With a frame of 700 by 600 and content of 1000 by 800, the content may move 150 sideways and
    // 100 up or down at scale 1.
    content = node.childByName('content')!;
  });
  // Gestures start where the content's own centre lies at first, so zooming here leaves its x at
  // 0.
  const centre = { x: 360, y: 720 };
  const drag = (x: number, y: number) => {
    input.press(centre);
    input.move({ x: centre.x + x, y: centre.y + y });
    game.step();
    input.release();
  };
  /** Pinches around the centre, from one finger distance to another. */
  const pinch = (before: number, after: number) => {
    for (const [id, side] of [
      [1, -0.5],
      [2, 0.5],
    ] as const)
      input.press({ x: centre.x + side * before, y: centre.y }, id);
    for (const [id, side] of [
      [1, -0.5],
      [2, 0.5],
    ] as const)
      input.move({ x: centre.x + side * after, y: centre.y }, id);
    game.step();
    input.cancelAll();
  };

  it('pans only as far as the content covers the frame', () => {
    // 200 exceeds the 150 allowed on x, so that axis doesn't move at all rather than stopping at
    // the limit, while 50 on y is accepted.
    drag(200, 50);
    expect(content.position).toEqual({ x: 0, y: 50 });
    drag(100, 0);
    expect(content.position).toEqual({ x: 100, y: 50 });
  });

  it('zooms within its limits, and fills the frame again when it shrinks at an edge', () => {
    pinch(100, 200);
    expect(content.scaleX).toBeCloseTo(2);
    pinch(100, 200);
    expect(content.scaleX).toBeLessThanOrEqual(3);
    drag(600, 0);
    const { scaleX } = content;
    // Aims at a scale of 1.01, just above the minimum of 1, since a scale below the minimum would
    // be ignored. There the largest offset is (1010 - 700) / 2 = 155, so the earlier drag has to
    // be pulled back.
    pinch(100 * scaleX, 101);
    expect(content.scaleX).toBeLessThan(scaleX);
    expect(content.x).toBeLessThanOrEqual((1000 * content.scaleX - 700) / 2 + 0.01);
  });

  it('survives two fingers on one spot', () => {
    pinch(0, 0);
    // The fingers move one after the other. The first move compares 25 with 0, which is infinite
    // and ignored; the second compares 50 with 25 and doubles the scale to 2.
    pinch(0, 50);
    expect([content.scaleX, content.x]).toEqual([2, 0]);
  });

  it('keeps what lies under the mouse in its place', () => {
    const at = { x: centre.x + 100, y: centre.y };
    const before = content.toLocal(at);
    // 1200 units at 1/10000 each add 0.12 to the scale. The content shifts by -100 * 0.12 = -12,
    // well inside its limit of 210, so no clamping disturbs the point under the mouse.
    input.wheel(at, 0, 1200);
    expect(content.scaleX).toBeCloseTo(1.12);
    expect(content.toLocal(at).x).toBeCloseTo(before.x);
  });
});

it('PfPageBreak has a dot for each page', () => {
  const node = show(
    <node>
      <PfPageBreak />
      <node name="dot" />
    </node>,
  );
  const dots = node.getComponent(PfPageBreak)!;
  const shown = () => node.children.map((dot) => (dot.active ? dot.scaleX : '-')).join(' ');
  dots.setData(2, 5);
  expect(shown()).toBe('0.6 0.6 1 0.6 0.6');
  // Surplus dots are kept but made inactive, which `shown` prints as "-".
  dots.setData(0, 3);
  expect(shown()).toBe('1 0.6 0.6 - -');
});

it('PfSlider goes to whole numbers within its range', () => {
  const node = show(
    <node>
      <PfSlider numSlider={ref('way', Slider)} />
      <node name="way">
        <Slider />
      </node>
    </node>,
  );
  const picker = node.getComponent(PfSlider)!;
  const slider = node.childByName('way')!.getComponent(Slider)!;
  let changes = 0;
  const slide = (progress: number) => {
    slider.progress = progress;
    slider.node.emit('slide', slider);
    return [picker.curNum, slider.progress, changes];
  };
  picker.init({ maxNum: 10, minNum: 2, cb: () => changes++ });
  // 0.1 * 10 rounds to 1, which is raised to the minimum of 2. That is already the current number,
  // so the handle moves to 0.2 without a callback.
  expect(slide(0.1)).toEqual([2, 0.2, 0]);
  expect(slide(0.45)).toEqual([5, 0.5, 1]);
  // 5.2 rounds to the current 5: the handle snaps back, but nothing is reported.
  expect(slide(0.52)).toEqual([5, 0.5, 1]);
  picker.curNum = 11;
  expect(picker.curNum).toBe(5);
  picker.init({ maxNum: 0 });
  // With a maximum of 0 the progress is set to 0 instead of dividing by zero. This `init` had no
  // `cb`, which also drops the earlier callback.
  expect(slide(0.7)).toEqual([0, 0, 1]);
});

it('PfMapCreator lays out its tiles from the upper left', async () => {
  const node = show(
    <node>
      <PfMapCreator
        panel={ref('panel')}
        maps={[{ texture: 'sprite/tiles', offSet: { x: 0, y: 0 }, cell: 32 }]}
        mapSize={{ width: 3, height: 2 }}
        cell={100}
      />
      <node name="panel" />
    </node>,
  );
  // The tiles are created in the callback of `load`, so the test has to yield before it looks at
  // them.
  await new Promise((resolve) => setTimeout(resolve));
  const panel = node.childByName('panel')!;
  // Tiles are listed column by column. The first is at 0.5 * 100 - 150 = -100 and 100 - 0.5 * 100
  // = 50; the sheet's tile size of 32 plays no part in the layout.
  expect([panel.width, panel.height, panel.children.map(({ x, y }) => `${x},${y}`).join(' ')]).toEqual([
    300,
    200,
    '-100,50 -100,-50 0,50 0,-50 100,50 100,-50',
  ]);
});
