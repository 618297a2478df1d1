import { expect, test } from 'vitest';
import { assets } from '../assets/assets';
import { game } from '../game';
import { Node } from '../node';
import { wait } from '../testing';
import { VideoPlayer, type VideoState } from './videoPlayer';

const play = async (seconds: number) => {
  // Loads complete between frames.
  await new Promise((resolve) => setTimeout(resolve, 20));
  wait(seconds);
};

const playerWith = (fields: Partial<VideoPlayer>) => {
  const node = new Node();
  game.root.addChild(node);
  const seen: VideoState[] = [];
  const player = node.addComponent(VideoPlayer, { onState: (state) => seen.push(state), ...fields });
  return { player, seen };
};

test('a video completes without a browser, even if it is played before it has loaded', async () => {
  const { player, seen } = playerWith({ path: 'video/any' });
  player.play();
  await play(0.1);
  expect(seen).toEqual(['loading', 'loaded', 'playing', 'completed']);
});

test('a skeleton film can be paused, stopped and played to its end', async () => {
  await new Promise<void>((resolve) => assets.load('spine/film/opening', 'skeleton', () => resolve()));
  const { player, seen } = playerWith({ film: 'spine/film/opening' });
  player.play();
  await play(2);
  player.pause();
  await play(60);
  expect(player.state).toBe('paused');
  player.play();
  await play(60);
  expect(seen).toEqual(['loaded', 'playing', 'paused', 'playing', 'completed']);
  player.play();
  await play(1);
  player.stop();
  await play(60);
  expect(player.state).toBe('stopped');
});
