/*
 * Checks the labels that change over time, and the one that looks up its text by key. Each test
 * starts from a fixed server time and a fresh node with a label in a new scene. `pass` then moves
 * time on frame by frame, and the tests read the text at chosen moments.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import '#content/testing';
import { gd } from '@/core/data/gd';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { Label } from '@/engine/text/label';
import { TidLabel, textOfTid } from '@/ui/kit/text/tidLabel';
import { CompCountDown } from './compCountDown';
import { PfCe } from './pfCe';
import { PfFightCapacity } from './pfFightCapacity';

let node: Node;
const text = (of = node) => of.getComponent(Label)!.text;
/**
 * The countdown reads `gd.sysTs`, while its schedule and the tweens run on engine steps, so both
 * clocks must advance together, a sixtieth of a second per frame.
 */
const pass = (seconds: number) => {
  for (let frame = 0; frame < Math.round(seconds * 60); frame++) {
    gd.sysTs += 1000 / 60;
    game.step();
  }
};

afterEach(() => void vi.unstubAllGlobals());

beforeEach(() => {
  gd.sysTs = 1_000_000;
  game.showScene(new Node('scene'));
  node = new Node();
  node.addComponent(Label);
  game.scene!.addChild(node);
});

describe('CompCountDown', () => {
  // Hours grow past two digits instead of turning into days. Part of a second counts as a whole
  // one, so 1.2 shows as 2.
  it.each([
    [3725, undefined, '01:02:05'],
    [400_000, undefined, '111:06:40'],
    [1.2, 'in %s', 'in 00:00:02'],
  ])('%d seconds, template %s', (seconds, template, shown) => {
    node.addComponent(CompCountDown).init(gd.sysTs + seconds * 1000, null, template);
    expect(text()).toBe(shown);
  });

  it('calls back once at the end, at once when it has passed', () => {
    const onEnd = vi.fn();
    const countdown = node.addComponent(CompCountDown);
    // The checks at 0, 1 and 2 seconds see 2.5, 1.5 and 0.5 seconds left and show 3, 2 and 1. The
    // check at 3 seconds calls back and ends the schedule.
    countdown.init(gd.sysTs + 2500, onEnd);
    pass(2);
    expect([text(), onEnd.mock.calls.length]).toEqual(['00:00:01', 0]);
    pass(3);
    expect(onEnd).toHaveBeenCalledTimes(1);
    // A time in the past calls back inside `init` and schedules nothing, so the count rises by
    // just one.
    countdown.init(gd.sysTs - 1, onEnd);
    pass(3);
    expect(onEnd).toHaveBeenCalledTimes(2);
  });
});

it('PfCe counts up, and what was set while it was hidden shows later', () => {
  const power = node.addComponent(PfCe);
  // Growth is spread over 90 frames: 900 / 90 = 10 per frame, so two frames show 20 and 88 more
  // reach 900.
  power.setValue({ ce: 900 });
  pass(2 / 60);
  expect(text()).toBe('20');
  pass(88 / 60);
  expect(text()).toBe('900');
  // A loss isn't counted down but shown at once.
  power.setValue({ ce: 500 });
  expect(text()).toBe('500');
  node.active = false;
  power.setValue({ ce: 700, needTween: false });
  expect(text()).toBe('500');
  node.active = true;
  expect(text()).toBe('700');
});

it('PfFightCapacity shows the change under way, then only the latest', () => {
  const root = instantiate(
    <node>
      <PfFightCapacity curFC={ref('cur', Label)} addFC={ref('add', Label)} subFC={ref('sub', Label)} />
      {['cur', 'add', 'sub'].map((name) => (
        <node name={name}>
          <Label />
        </node>
      ))}
    </node>,
  );
  game.scene!.addChild(root);
  const power = root.getComponent(PfFightCapacity)!;
  const shown = () =>
    root.children
      .filter((child) => child.active)
      .map((child) => text(child))
      .join(' ');
  // The first change starts immediately and the second waits. The third takes the place of the
  // waiting one, so 160 to 170 is never shown.
  power.init(100, 160);
  power.init(160, 170);
  power.init(170, 120);
  expect(shown()).toBe('100 +60');
  // A change takes 1.8 seconds: 0.8 with the gain or loss visible, 0.5 of counting and 0.5 of
  // rest. The second therefore starts at 1.8 and ends at 3.6, and the node hides 0.3 later.
  pass(1.35);
  expect(shown()).toBe('160');
  pass(0.5);
  expect(shown()).toBe('170 -50');
  pass(1.85);
  expect([shown(), root.active]).toEqual(['120', true]);
  pass(0.3);
  expect(root.active).toBe(false);
});

it('TidLabel resolves keys, list indexes and arguments, and code may override its text', () => {
  vi.stubGlobal('char_zh', { LIST: ['a', 'b%s', 'c'], NAME: '%d层' });
  // For a list, the part after the key is an index and the next one fills the placeholder. For a
  // plain string, the argument follows the key directly. An unknown key is shown as it is.
  const cases = { LIST: 'a', 'LIST,2': 'c', 'LIST,x': '', 'LIST,1,5': 'b5', 'NAME,7': '7层', OTHER: 'OTHER' };
  for (const [tid, shown] of Object.entries(cases)) expect(textOfTid(tid)).toBe(shown);
  const label = new Node().addComponent(TidLabel, { tid: 'LIST' });
  // Set before the node joins the scene, this text must survive loading. Only a later change of
  // `tid` replaces it.
  label.text = 'by code';
  game.scene!.addChild(label.node);
  expect(label.text).toBe('by code');
  label.tid = 'LIST,2';
  expect(label.text).toBe('c');
});
