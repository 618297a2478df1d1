import { expect, it } from 'vitest';
import { enter, layer, me, open } from '#play';
import { count } from '#realm/server/points';
import { EPointKey } from '@/shell/points/pointKeys';

it('claims all finished beginner tasks with one tap, which brings the first letter', async () => {
  await enter('new', { arrange: (player) => count(player, EPointKey.ANY_CARD, 5) });
  const beginners = await open('lyActivityBeginners');
  expect(beginners.parts('btnClaim')).toHaveLength(2);
  await beginners.tap('btnClaim');
  await layer('lyShowReward').tap('ribbon');
  expect([beginners.has('btnClaim'), me().view.mails.length]).toEqual([false, 1]);
});

it('claims the road of stars one task at a time', async () => {
  await enter('new', { arrange: (player) => count(player, EPointKey.MAX_STAR, 7) });
  const road = await open('lyActivityUpStar');
  await road.tap('btnClaim');
  await layer('lyShowReward').tap('ribbon');
  expect(road.parts('btnClaim')).toHaveLength(1);
});
