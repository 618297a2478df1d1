import { expect, it } from 'vitest';
import { enter, open, wait, whileDelayed } from '#play';
import { eventDispatcher } from '@/game';
import { part, UIBase } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { createRank } from '@/ui/frame/dialogs/rankPanel';
import { SJRankingEvent, SJRankingProto } from '../rankTypes';
import { BandRow, RewardRow, SectPodium, SectRow } from '.';

it("shows a mode's sects from its own route, and its reward bands as a second view", async () => {
  await enter('rich');
  const screen = await open('lyXianGongMain');
  const type = ERankingType.XKRQ_JM;
  const ranking = [1, 2, 3, 4].map((rank) => ({
    rank,
    score: 900 - rank,
    jm: { id: rank, name: `Sect ${rank}`, icon: 0, sid: 1, mengZhuName: '' },
  }));
  const sendCB = (start: number, stop: number) =>
    eventDispatcher.dispatchEvent(SJRankingEvent.GET_RANKING, {
      body: { types: [type], start, stop },
      data: { data: [{ type, ranking }] },
    });
  const panel = createRank({
    host: part(screen.node, '.', UIBase),
    type,
    sendCB,
    tips: ['Rank', 'Sect', 'Damage'],
    prefaprefab: { top: <SectPodium />, item: <SectRow />, selfItem: <SectRow own /> },
  })!;
  await wait(1);
  expect(screen.texts).toEqual(expect.arrayContaining(['Rank', 'Sect', 'Damage']));
  expect(['1 userName', 'rankRow jmName', 'ownRow jmName'].map((name) => screen.textOf(name))).toEqual([
    'Sect 1',
    'Sect 4',
    'No sect',
  ]);

  const bands = [
    { preRank: 1, rank: 1, reward: 1301 },
    { preRank: 2, rank: 10, reward: 1302 },
  ];
  panel.setValue({
    type,
    subType: 1,
    items: bands,
    ext: { bands },
    prefaprefab: { item: <BandRow />, selfItem: <RewardRow own /> },
  });
  await wait(1);
  expect([screen.textOf('rankRow lbRank'), screen.has('jmName'), screen.has('ownRow empty')]).toEqual([
    '2-10',
    false,
    true,
  ]);
});

it.each([
  ['lyShenYuanRank', 'Vacant'],
  ['lyXinMoChallenge', 'Not ranked yet'],
  ['lyXLDCMain', 'Unranked'],
] as const)('%s claims nothing before the ranking has arrived', async (name, claim) => {
  await enter('rich');
  await whileDelayed(SJRankingProto.GET_RANKING, async () => expect((await open(name)).text).not.toContain(claim));
});
