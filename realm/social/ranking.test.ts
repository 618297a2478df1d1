import { afterEach, beforeEach, expect, test } from 'vitest';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { weekly } from '@/core/time/rounds';
import { calendarEvent } from '../server/calendar';
import { amountOf } from '../server/goods';
import type { Player } from '../server/player';
import { ask, newPlayer, openTestRealm, type TestRealm } from '../server/testing';
import { clearRanking, payByRank, placeOf, type Ranking, setScore } from './rankings';

const { LV, SYXS: TRIAL, XSHD_LXYS: ACROSS, XSHD_DISPATCH: SECTS } = ERankingType;
const MAIL = 7;
const MONDAY = new Date(2030, 0, 7).getTime();

let open: TestRealm;
let bo: Player;
let li: Player;
let sect: Player[] = [];

const rewardIds = () => Object.keys(gxls.getter.getConfigByName(EXlsName.GLOBAL_REWARD)!).map(Number);
const trial = calendarEvent({
  spanAt: weekly({ run: [1] }),
  begin: { run: (on) => clearRanking(on, TRIAL) },
  end: { run: (on) => payByRank(on, TRIAL, MAIL, [[rewardIds()[0]!, 1], [rewardIds()[1]!, 2]]) }, // prettier-ignore
});

beforeEach(async () => {
  const rankings: Partial<Record<ERankingType, Ranking>> = {
    [TRIAL]: {},
    [ACROSS]: { crossServer: true, lowestFirst: true },
    [SECTS]: {
      teams: {
        idOf: (player) => (sect.includes(player) ? '5' : undefined),
        membersOf: () => sect,
        describe: (_, id) => ({ jm: { id: Number(id), name: 'Pine', icon: 1, sid: 201, mengZhuName: 'Bo' } }),
      },
    },
  };
  open = await openTestRealm([{ events: { rankingTest: trial }, rankings }], () => MONDAY);
  [bo, li] = [newPlayer(open.realm), newPlayer(open.realm, 'Li')];
});
afterEach(() => open.stop());

const page = (type: ERankingType, start = 0, stop = 19) =>
  ask(bo, 'main.rankingHandler.getRanking', { types: [type], start, stop }).data!.data![0]!;
const names = (type: ERankingType) => page(type).ranking?.map(({ userInfo }) => userInfo?.name);
const score = (...args: Parameters<typeof setScore>) => open.realm.transact(() => setScore(...args));

test('a list of read scores pages through stand-ins and players, with the own row', () => {
  const [first, second] = [page(LV), page(LV, 20, 39)];
  const rows = [...first.ranking!, ...second.ranking!];
  expect([first.ranking!.length, rows.map(({ rank }) => rank)]).toEqual([
    20,
    Array.from({ length: 32 }, (_, at) => at + 1),
  ]);
  expect(rows[0]).toMatchObject({ score: 60, userInfo: { lv: 60, sid: 201 }, data: { like: 0 } });
  expect(first.myRankData).toEqual(rows[30]);
  expect(first.myRankData).toMatchObject({ score: 1, userInfo: { uid: bo.uid, isOnline: false } });
});

test('whoever reached a score first is ahead, and lists are apart by server and part', () => {
  expect(page(TRIAL).myRankData).toMatchObject({ rank: -1, userInfo: { name: 'Bo' } });
  score(bo, TRIAL, 4);
  score(li, TRIAL, 9);
  score(bo, TRIAL, (before) => before + 5);
  score(li, TRIAL, 9);
  score(bo, { type: TRIAL, part: 2 }, 50);
  const neighbour = open.realm.standInsOf(202)[0]!;
  score(neighbour, TRIAL, 99);
  expect([names(TRIAL), placeOf(bo, { type: TRIAL, part: 2 })]).toEqual([['Li', 'Bo'], { rank: 1, score: 50 }]);

  score(bo, ACROSS, 2);
  score(neighbour, ACROSS, 1);
  expect(names(ACROSS)).toEqual([neighbour.view.name, 'Bo']);
});

test('scores outlast a restart; the end of a season pays each band once, and the next starts empty', async () => {
  score(open.realm.standInsOf(201)[0]!, TRIAL, 9);
  score(bo, TRIAL, 5);
  score(li, TRIAL, 1);
  await open.stop();
  await open.restart();
  open.realm.moveClock(MONDAY + 22 * DAY_MS);
  [bo, li] = open.realm.playersOf(201) as [Player, Player];
  const items = gxls.getter.getRewardGoodsItemById(rewardIds()[1]!);
  const paid = ({ view }: Player) => view.mails.filter(({ mailId }) => mailId === MAIL);
  expect(paid(bo)).toMatchObject([{ param: ['2'], items }]);
  expect([paid(li), names(TRIAL)]).toEqual([[], undefined]);
});

test('a sect scores as one, is paid member by member, and leaves the list when it is gone', () => {
  sect = [bo, li];
  for (const member of sect) score(member, SECTS, (before) => before + 3);
  expect(page(SECTS).myJmRankData).toEqual({ rank: 1, score: 6, jm: expect.objectContaining({ name: 'Pine' }) });
  open.realm.transact(() => payByRank(bo, SECTS, MAIL, [[rewardIds()[0]!, 1]]));
  expect(sect.map(({ view }) => view.mails.length)).toEqual([1, 1]);
  sect = [];
  expect(page(SECTS)).toEqual({ type: SECTS, myJmRankData: { rank: -1, score: 0 } });
});

test('likes pay, count on the row, and are limited by day', () => {
  const like = (uid: string) => ask(bo, 'main.rankingHandler.giveLikeToRanking', { type: LV, uid }).rc;
  const [top, second, third] = page(LV).ranking!.map(({ userInfo }) => userInfo!.uid!) as [string, string, string];
  const stranger = open.realm.standInsOf(101)[0]!.uid;
  const { SUCCESS, ALREADY_LIKED, INVALID_PARAM, NO_TIMES_LEFT } = EStatusCode;
  expect([top, top, stranger].map(like)).toEqual([SUCCESS, ALREADY_LIKED, INVALID_PARAM]);
  expect([second, third, li.uid].map(like)).toEqual([SUCCESS, SUCCESS, NO_TIMES_LEFT]);
  open.realm.moveClock(MONDAY + DAY_MS);
  expect([like(top), page(LV).ranking![0]!.data, bo.view.ranking.lv]).toEqual([
    SUCCESS,
    { like: 2 },
    { likeList: [top] },
  ]);
  const [id, num] = gxls.getter.getGlobalParamById('rankingLikeReward')![0]!;
  expect(amountOf(bo, id)).toBe(4 * num);
});
