/*
 * Drives `Skeleton` components through the game loop and checks what their listeners hear and
 * where bones end up. `wait` and `game.step` move time on, since `play` itself reports nothing.
 * Poses are observed through sockets: a node is tied to a bone, and its position and angle are
 * compared with values worked out from the small skeleton below.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { assets, type Loaded } from '../assets/assets';
import { Unreachable } from '../assets/files';
import { game } from '../game';
import { Node } from '../node';
import { copyNode } from '../prefab/copy';
import { wait } from '../testing';
import type { SkeletonFile } from './format';
import { Skeleton } from './skeleton';
import { SkeletonData } from './skeletonData';

/**
 * At rest the arm sits at (10, 0) turned by 90 degrees, which puts the hand at (10, 20). `Atk`
 * turns the arm back to 0 within half a second. The alias makes any name ending in "pre", such as
 * `Atkpre`, play `Atk`.
 */
const file: SkeletonFile = {
  atlases: [],
  start: 'Relax',
  bones: [{ name: 'root' }, { name: 'arm', parent: 'root', x: 10, angle: 90 }, { name: 'hand', parent: 'arm', x: 20 }],
  slots: [],
  animations: {
    Relax: { seconds: 1, bones: { arm: { angle: { every: 4, swing: 90 } } } },
    Atk: {
      seconds: 0.5,
      bones: {
        arm: {
          angle: [
            [0, 0],
            [0.5, -90],
          ],
        },
      },
      events: [
        [0.2, 'effect0'],
        [0.3, 'effect'],
      ],
    },
  },
  aliases: [['pre$', 'Atk']],
};
const data = new SkeletonData(file);

/**
 * `heard` logs completions as the bare name and events as "animation:event", in one list so that
 * their order shows.
 */
function skeletonWith(fields: Partial<Skeleton> = { data }): { skeleton: Skeleton; heard: string[] } {
  const node = new Node();
  game.root.addChild(node);
  const skeleton = node.addComponent(Skeleton, fields);
  const heard: string[] = [];
  skeleton.onComplete = (name) => heard.push(name);
  skeleton.onEvent = (name, animation) => heard.push(`${animation}:${name}`);
  return { skeleton, heard };
}

afterEach(() => {
  vi.restoreAllMocks();
  game.root.destroyAllChildren();
  game.step();
});

test('plays once with its events, then loops on, at any speed', () => {
  const { skeleton, heard } = skeletonWith();
  const ended = vi.fn();
  skeleton.speed = 2;
  skeleton.play('Atk|Relax', true, ended);
  // At speed 2 this is 0.6 s of animation, enough to finish `Atk` and enter `Relax`. The callback
  // belongs to the last name, so it hasn't run yet.
  wait(0.3);
  expect(heard).toEqual(['Atk:effect0', 'Atk:effect', 'Atk']);
  expect([skeleton.playing, ended.mock.calls.length]).toEqual(['Relax', 0]);
  // Two more seconds of animation complete two rounds of `Relax`, but the callback runs only after
  // the first.
  wait(1);
  expect(heard.slice(3)).toEqual(['Relax', 'Relax']);
  expect(ended).toHaveBeenCalledOnce();
});

test.each([
  ['a name that the data lack', { data }, 1],
  ['missing data, of which the load has told,', {}, 0],
])('%s still completes', (_, fields, warnings) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { skeleton, heard } = skeletonWith(fields);
  const ended = vi.fn();
  // Gives "nothing-1" or "nothing-0", so the two cases don't share a name.
  const name = `nothing-${Object.keys(fields).length}`;
  for (let i = 0; i < 2; i++) {
    skeleton.play(name, true, ended);
    // `play` must not complete within the call itself; the next step does it. Although `loop` is
    // true, an animation without length completes just once per `play`.
    expect(ended).toHaveBeenCalledTimes(i);
    wait(0.1);
  }
  expect(ended).toHaveBeenCalledTimes(2);
  expect(heard).toEqual([name, name]);
  expect(warn).toHaveBeenCalledTimes(warnings);
  warn.mockRestore();
});

test('a figure that the connection lost appears later, with its default animation', () => {
  // Set before the skeleton exists, because the failed load schedules its retry as soon as the
  // path is assigned.
  vi.useFakeTimers();
  const load = vi.spyOn(assets, 'load');
  load.mockImplementationOnce((_path, _kind, done) => done!(new Unreachable('connection lost'), null));
  const { skeleton, heard } = skeletonWith({ path: 'spine/figure' });
  skeleton.play('Atk');
  wait(0.1);
  // No events are heard, as there is no animation to read them from.
  expect(heard).toEqual(['Atk']);
  load.mockImplementation((_path, _kind, done) => (done as Loaded<'skeleton'>)(null, data));
  // Fires the retry. `Atk` has already ended by then, so the arriving data starts its default
  // animation.
  vi.runAllTimers();
  expect([skeleton.playing, skeleton.isPlaying]).toEqual(['Relax', true]);
  vi.useRealTimers();
});

test('a listener may start the next animation, and the replaced one reports nothing more', () => {
  const { skeleton, heard } = skeletonWith();
  const dropped = vi.fn();
  skeleton.play('Relax', true, dropped);
  // Replaces `Relax` before any step, so `dropped` is never called. The alias plays `Atk`, yet
  // completion is reported under the requested name.
  skeleton.play('Atkpre', false, () => skeleton.play('Atk'));
  // Two runs of 0.5 s, with room for the rest of the step that is dropped when the listener starts
  // `Atk`.
  wait(1.1);
  expect(heard.filter((name) => !name.includes(':'))).toEqual(['Atkpre', 'Atk']);
  expect([dropped.mock.calls.length, skeleton.isPlaying]).toEqual([0, false]);
});

test('holds its first frame until resumed, and stops while paused or inactive', () => {
  const { skeleton, heard } = skeletonWith();
  skeleton.hold('Atk');
  wait(1);
  expect(heard).toEqual([]);
  skeleton.resume();
  // Past the event at 0.2 but short of the one at 0.3.
  wait(0.25);
  skeleton.node.active = false;
  wait(1);
  expect(heard).toEqual(['Atk:effect0']);
  skeleton.node.active = true;
  // Brings the total to 0.55 s, just past the end; the second spent inactive doesn't count.
  wait(0.3);
  expect(heard.at(-1)).toBe('Atk');
});

test('nodes follow bones, and a copy of the node has its own state', () => {
  const { skeleton, heard } = skeletonWith();
  const gift = new Node('gift');
  skeleton.node.addChild(gift);
  skeleton.sockets = [{ bone: 'hand', node: gift }];
  skeleton.play('Atk');
  // A step of no length still draws, so the gift takes the hand's place at time 0.
  game.step(0);
  expect([gift.x, gift.y, gift.angle]).toEqual([expect.closeTo(10), expect.closeTo(20), expect.closeTo(90)]);
  const copy = copyNode(skeleton.node);
  game.root.addChild(copy);
  wait(0.6);
  // The arm has turned to 0, so the hand lies straight out at 10 + 20.
  expect([gift.x, gift.y]).toEqual([expect.closeTo(30), expect.closeTo(0, 4)]);
  const twin = copy.getComponent(Skeleton)!;
  // The copy shares the data, but starts the default animation and has its socket point to its own
  // child.
  expect([twin.playing, twin.data, twin.sockets[0]!.node]).toEqual(['Relax', data, copy.childByName('gift')]);
  twin.play('Atk');
  wait(0.6);
  // Only the original's run is heard, since listeners aren't copied.
  expect(heard.filter((name) => name === 'Atk')).toHaveLength(1);
});

test('an animation that follows another blends from where that one ended', () => {
  const { skeleton } = skeletonWith({ data: new SkeletonData({ ...file, mix: 0.2 }) });
  const gift = new Node('gift');
  skeleton.node.addChild(gift);
  skeleton.sockets = [{ bone: 'arm', node: gift }];
  skeleton.play('Atk|Atkpre', false);
  wait(0.5);
  // `Atkpre` starts with the arm at 90, but the blend still holds it near the 0 where `Atk` ended.
  expect(gift.angle).toBeLessThan(30);
  wait(0.25);
  // After 0.25 s the blend of 0.2 s is over, leaving the plain value halfway from 90 to 0.
  expect(gift.angle).toBeCloseTo(45);
});
