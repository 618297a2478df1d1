import { expect, it } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { parserRankData, rewardsOfRank } from '../rankBands';
import { RankPages } from './rankPages';

const { CE, LV } = ERankingType;

function listOf(total: number) {
  const asked: number[] = [];
  const pages = new RankPages(CE, (start) => void asked.push(start));
  const reply = (start: number, stop = start + 19, type = CE) => {
    const length = Math.max(0, Math.min(stop + 1, total) - start);
    const ranking = Array.from({ length }, (_, index) => ({ rank: start + index + 1, score: 1 }));
    return pages.take({ body: { types: [type], start, stop }, data: { data: [{ type, ranking }] } });
  };
  const pageThrough = () => {
    reply(0);
    for (pages.requestMore(); asked.length; pages.requestMore()) reply(asked.pop()!);
    return pages.rows.length;
  };
  return { pages, asked, reply, pageThrough };
}

it.each([
  [2, 2],
  [40, 40],
  [53, 53],
  [250, 100],
])('a ranking of %i pages up to %i rows, also after a reload', (total, shown) => {
  const { pageThrough } = listOf(total);
  expect([pageThrough(), pageThrough()]).toEqual([shown, shown]);
});

it("takes no other screen's replies and no page twice, and asks once at a time", () => {
  const { pages, asked, reply } = listOf(90);
  reply(0);
  expect([reply(0, 0), reply(0, 19, LV), reply(40), reply(20), reply(20)]).toEqual([false, false, false, true, false]);
  pages.requestMore();
  pages.requestMore();
  expect(asked).toEqual([40]);
});

it('reads bands from a mail, and rewards no unranked player', () => {
  const { txtLog, globalReward } = gxls.getter.xlsConfig;
  globalReward![1] = { id: 1, reward: [[201, 5]] };
  txtLog![1] = {
    id: 1,
    _desc: '',
    rankingReward: [
      [1, 2],
      [2, 3],
      [3, 10],
    ],
  };
  const bands = parserRankData(1);
  expect(bands.map(({ preRank, rank }) => [preRank, rank])).toEqual([
    [0, 2],
    [3, 3],
    [4, 10],
  ]);
  expect([-1, 0, 2, 11].map((rank) => rewardsOfRank(CE, rank, { bands }))).toEqual([[], [], [[201, 5]], []]);
});
