import { expect, test, vi } from 'vitest';
import { game } from '../game';
import { Node } from '../node';
import { wait } from '../testing';
import { AudioClip } from './audioClip';
import { AudioSource } from './audioSource';

/** A loaded clip of one second, as a browser would have it. */
const second = () => Object.assign(new AudioClip('one-second.wav'), { duration: 1, settled: true });

const sourceWith = (fields: Partial<AudioSource>) => {
  const node = new Node();
  game.root.addChild(node);
  return node.addComponent(AudioSource, { playOnAwake: false, ...fields });
};

test('a sound advances without audio output, at its own rate, and loops', () => {
  const once = sourceWith({ clip: second() });
  const fast = sourceWith({ clip: second(), rate: 2 });
  const loop = sourceWith({ clip: second(), loop: true });
  expect(once.state).toBe('initial');
  for (const source of [once, fast, loop]) source.play();
  wait(0.6);
  expect([once.state, fast.state, loop.state]).toEqual(['playing', 'initial', 'playing']);
  wait(0.6);
  expect([once.state, loop.state]).toEqual(['initial', 'playing']);
  expect(loop.position).toBeCloseTo(0.2);
});

test('pausing keeps the position; stopping, a new clip and destroying the node do not', () => {
  const source = sourceWith({ clip: second() });
  source.play();
  wait(0.5);
  source.pause();
  wait(1);
  expect([source.state, source.position]).toEqual(['paused', expect.closeTo(0.5)]);
  source.play();
  wait(0.25);
  expect(source.position).toBeCloseTo(0.75);
  source.clip = second();
  expect([source.state, source.position]).toEqual(['stopped', 0]);
  source.play();
  source.node.destroy();
  wait(0.1);
  expect(source.state).toBe('stopped');
});

test('a clip completes even without audio output', async () => {
  const clip = new AudioClip('missing.wav');
  const source = sourceWith({ clip, playOnAwake: true });
  expect(source.state).toBe('playing');
  await clip.load();
  wait(0.1);
  expect(source.state).toBe('initial');
});

test('a sound that the connection lost is downloaded by the next attempt', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.stubGlobal('OfflineAudioContext', function () {
    return { decodeAudioData: async () => ({ duration: 2 }) };
  });
  const fetched = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('connection lost'));
  const clip = new AudioClip('music.wav');
  const lost = expect(clip.load()).rejects.toThrow('connection lost');
  await vi.advanceTimersByTimeAsync(2000);
  await lost;
  fetched.mockResolvedValue(new Response('samples'));
  await clip.load();
  expect(clip.duration).toBe(2);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
