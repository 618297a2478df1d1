import { expect, it } from 'vitest';
import {
  enter,
  join,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  tapOutside,
  until,
  wait,
} from '#play';
import { amountOf } from '#realm/server/goods';
import { EResourceId, EStatusCode } from '@/game';
import { ERankingType } from '@/core/constants/rankings';
import { xinMoFloors } from '@/modes/trials/runs/runFloors';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { campRankingTypes, SJRankingProto } from '../rankTypes';
import { sjRankingMgr } from '../sjRankingMgr';

const { LV } = ERankingType;
const openBoard = () => open('lyDFDaDaoShu', { idx: 0, data: { type: LV } });

it('leads from the hall to a board with podium, own row and further pages', async () => {
  await enter('rich', { home: true });
  const hall = await open('lySJRankingMain');
  expect(hall.has('panelTaps pfRedPoint')).toBe(true);
  await hall.tapText('Realm ranking');
  const board = layer('lyDFDaDaoShu');
  expect(board.textOf('1 userName')).toBe(me().view.name);
  expect(board.textOf('rankRow lbRank')).toBe('4');
  for (let times = 0; times < 6; times++) await board.part('list').drag({ y: 450 });
  expect(requestsTo(SJRankingProto.GET_RANKING).at(-1)).toMatchObject({ types: [LV], start: 20, stop: 39 });

  const cards = await open('lyDFDaDaoShuYangCheng', { data: { type: campRankingTypes[1] } });
  expect([cards.textOf('title'), cards.textOf('1 lbDesc')]).toEqual(['Fire ranking', expect.stringMatching(/^\d.*K$/)]);
});

it('shows the last stage for a player who has cleared them all', async () => {
  await enter('rich', {
    arrange({ data }) {
      data.xinMo.maxFloor = xinMoFloors.all.length + 1;
    },
  });
  const { round, bout } = xinMoFloors.nearest(Infinity);
  expect((await open('lySJRankingMain')).text).toContain(`Tier ${round}, stage ${bout}`);
});

it('counts three likes a day', async () => {
  await enter('rich', { home: true });
  const board = await openBoard();
  for (const place of [board.part('podium 1'), board.part('rankRow', 1), board.part('rankRow', 2)]) {
    await place.tap('btnDianZan');
    await wait(1);
    await tapOutside();
    expect(place.textOf('dianZanNum')).toBe('1');
  }
  takeTips();
  await board.part('rankRow', 3).tap('btnDianZan');
  expect(takeTips()).toEqual(['You can give 3 likes a day in each ranking']);
  expect(requestsTo(SJRankingProto.GIVE_LIKE_RANKING)).toHaveLength(3);

  await skip({ days: 1 });
  await board.part('rankRow', 0).tap('btnDianZan');
  expect(requestsTo(SJRankingProto.GIVE_LIKE_RANKING)).toHaveLength(4);
});

it("opens the arena's board on the tab of its type, and switches to the other", async () => {
  await enter('rich');
  const board = await open('lyDFDaDaoShu', { idx: 0, data: { type: ERankingType.LL_KUA_FU } });
  await board.tapText('This server');
  const types = requestsTo(SJRankingProto.GET_RANKING).map((body) => body.types);
  expect(types.slice(-2)).toEqual([[ERankingType.LL_KUA_FU], [ERankingType.LL]]);
  expect(board.has('btnReward')).toBe(false);
});

it('offers to try again when the first page is refused', async () => {
  await enter('rich');
  refuseNext(SJRankingProto.GET_RANKING, EStatusCode.INVALID_PARAM);
  const board = await openBoard();
  await board.tap('btnRetry');
  expect([board.has('btnRetry'), board.has('rankRow')]).toEqual([false, true]);
});

it('answers several lists that ask at the same moment', async () => {
  await enter('rich');
  const requests = [LV, ERankingType.CE, LV].map((type, index) => sjRankingMgr.getRankingData([type], 0, index));
  const answers: (number | undefined)[] = [];
  requests.forEach((request, index) =>
    request.onEnd(
      ({ data }) => (answers[index] = data.data?.[0]?.ranking?.length),
      (rc) => (answers[index] = rc),
    ),
  );
  await wait(1);
  expect(answers).toEqual([1, 2, 3]);
});

it("pays each of the server's firsts once", async () => {
  await enter('rich', { home: true });
  const dot = () => redPointMgr.getIsShow('lyDFMain_lySJRankingMain_progress_lv');
  await until(dot);
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  await (await openBoard()).tap('btnReward');
  const firsts = layer('lySJRankingReward');
  expect(firsts.textOf('holder')).toBe(me().view.name);
  await firsts.tap('btnClaim');
  expect(amountOf(me(), EResourceId.XIAN_YU)).toBe(jade + 10);
  await wait(1);
  await tapOutside();
  loseNextReply(SJRankingProto.RECEIVE_ACHIEVEMENT);
  await firsts.tap('btnAll');
  await until(() => !firsts.has('btnClaim'));
  await until(() => !dot());

  const bo = await join('Bo');
  const claim = async (which: object) => (await bo.send(SJRankingProto.RECEIVE_ACHIEVEMENT, which)).rc;
  expect([await claim({ type: LV }), await claim({ type: LV }), await claim({ id: 7 })]).toEqual([
    0,
    EStatusCode.ALREADY_RECEIVED,
    EStatusCode.INVALID_PARAM,
  ]);
});
