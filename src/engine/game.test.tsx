import { expect, test } from 'vitest';
import { Component, isAlive } from './component';
import { game } from './game';
import { Node } from './node';
import { copyNode } from './prefab/copy';
import { ref } from './prefab/element';
import { instantiate } from './prefab/instantiate';
import { steps } from './testing';
import { hasTweens, stopTweens, tween } from './tween';

class Recorder extends Component {
  calls: string[] = [];
  label = '';
  target: Node | null = null;
  partner: Recorder | null = null;
  override onLoad() {
    this.calls.push('load');
  }
  override onEnable() {
    this.calls.push('enable');
  }
  override start() {
    this.calls.push('start');
  }
  override update() {
    this.calls.push('update');
  }
  override onDisable() {
    this.calls.push('disable');
  }
  override onDestroy() {
    this.calls.push('destroy');
  }
}

const inScene = (node: Node) => {
  game.root.addChild(node);
  return node;
};

test('hooks run in their order, and end with the frame in which the node is destroyed', () => {
  const node = new Node('thing');
  const part = node.addComponent(Recorder);
  expect(part.calls).toEqual([]);
  inScene(node);
  game.step();
  node.active = false;
  game.step();
  node.active = true;
  node.destroy();
  expect([node.isValid, isAlive(node), isAlive(part)]).toEqual([true, false, false]);
  game.step();
  expect(part.calls.join(' ')).toBe('load enable start update disable enable update disable destroy');
  expect([node.isValid, part.isValid, node.parent]).toEqual([false, false, null]);
  // Calls on a destroyed node are harmless.
  node.setPosition(1, 2);
  expect(node.x).toBe(1);
});

test('a component that leaves and comes back within a frame runs once; one that disables itself while loading never does', () => {
  const part = inScene(new Node()).addComponent(Recorder);
  game.step();
  part.node.active = false;
  part.node.active = true;
  part.calls = [];
  game.step();
  expect(part.calls).toEqual(['update']);

  class Shy extends Recorder {
    override onLoad() {
      this.enabled = false;
    }
  }
  const shy = inScene(new Node()).addComponent(Shy);
  game.step();
  expect(shy.calls).toEqual([]);
});

test('a listener removed by an earlier one is not called', () => {
  const node = new Node();
  const seen: string[] = [];
  const second = () => seen.push('second');
  node.once('active-changed', () => {
    seen.push('first');
    node.off('active-changed', second);
  });
  node.on('active-changed', second);
  inScene(node);
  expect(seen).toEqual(['first']);
});

test('a prefab fills fields and references; a copy’s references point into the copy', () => {
  const prefab = (
    <node name="row" width={100} height={40}>
      <Recorder label="a" target={ref('box/icon')} partner={ref('icon', Recorder)} calls={[]} />
      <node name="box">
        <node name="icon" right={10} width={20} height={20}>
          <Recorder label="b" />
        </node>
      </node>
    </node>
  );
  const row = instantiate(prefab);
  const copy = copyNode(row);
  for (const root of [row, copy]) {
    const part = root.getComponent(Recorder)!;
    expect(part.target).toBe(root.find('box/icon'));
    expect(part.partner?.label).toBe('b');
    expect(part.partner?.node).toBe(part.target);
  }
  expect(copy.getComponent(Recorder)!.calls).not.toBe(row.getComponent(Recorder)!.calls);
  row.find('box')!.setSize(100, 40);
  inScene(row);
  const icon = row.find('box/icon')!;
  expect(icon.x).toBe(30);
  const wide = inScene(new Node());
  wide.addChild(icon);
  wide.width = 200;
  expect(icon.x).toBe(80);
});

test('coordinates convert through rotated, mirrored and anchored parents', () => {
  const outer = inScene(new Node());
  outer.setPosition(100, 50);
  outer.angle = 90;
  const inner = new Node();
  outer.addChild(inner);
  inner.setPosition(10, 0);
  inner.scaleX = -2;
  const world = inner.toWorld({ x: 5, y: 3 });
  expect(world.x).toBeCloseTo(97);
  expect(world.y).toBeCloseTo(50);
  expect(inner.toLocal(world).x).toBeCloseTo(5);
});

test('schedules keep their interval, pause while inactive and accept a new interval', () => {
  const node = inScene(new Node());
  const part = node.addComponent(Recorder);
  let ticks = 0;
  const tick = () => ticks++;
  part.schedule(tick, 0.1);
  steps(60);
  expect(ticks).toBe(10);
  node.active = false;
  steps(60);
  expect(ticks).toBe(10);
  node.active = true;
  part.schedule(tick, 0.5);
  steps(66);
  expect(ticks).toBe(13);
  part.unschedule(tick);
  steps(60);
  expect(ticks).toBe(13);
});

test('tweens run steps in order, side by side and repeatedly, and stop by property', () => {
  const node = inScene(new Node());
  const seen: string[] = [];
  tween(node)
    .to(0.5, { x: 100, scale: 2 }, { easing: 'quadOut' })
    .call(() => seen.push('there'))
    .parallel(tween(node).by(0.5, { y: 10 }), tween(node).to(0.25, { opacity: 0 }))
    .call(() => seen.push('end'))
    .start();
  steps(30);
  expect([node.x, node.scaleX, seen.length]).toEqual([100, 2, 1]);
  steps(30);
  expect([node.y, node.opacity, seen]).toEqual([10, 0, ['there', 'end']]);

  tween(node).by(0.1, { x: 1 }).repeatForever().start();
  tween(node).to(1, { width: 50 }).start();
  stopTweens(node, { key: 'x' });
  expect([hasTweens(node, { key: 'x' }), hasTweens(node, { key: 'width' })]).toEqual([false, true]);
  node.destroy();
  game.step();
  game.step();
  expect(hasTweens(node)).toBe(false);
});

test('a tween can stop itself, or begin anew, in one of its own steps', () => {
  const target = { x: 0 };
  const seen: string[] = [];
  const note = (text: string) => () => seen.push(text);
  tween(target)
    .call(note('once'))
    .call(() => stopTweens(target))
    .call(note('never'))
    .start();
  const again = tween({ x: 0 })
    .call(note('again'))
    .delay(0.1)
    .call(() => seen.length < 4 && again.start());
  again.start();
  steps(60);
  expect([seen, again.isRunning]).toEqual([['once', 'again', 'again', 'again'], false]);
});
