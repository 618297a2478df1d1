import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { EStatusCode, gui } from '@/game';
import { part } from '@/ui';
import { FigureView } from '@/cards/kit';
import { ELogId } from '@/core/constants/logIds';
import { takeReward } from '@/recharge/testing';
import { uiLink } from '@/shell/links/uiLink';
import { NormalActivityProto } from '../activityProto';
import { exchangeThemes, rewardBandsOf } from './exchangeThemes';

const TOKEN = 2600001;
const ROUTE = NormalActivityProto.GET_EXCHANGE_REWARD;

/** The first market of a server, which follows the jade tree. */
const begin = () => enter('new', { during: 'xshd', arrange: (player) => startAtLevel(player, 35) });

it('pays its tasks in tokens, and sells for them until the limit is reached', async () => {
  await begin();
  expect(hasDot('lyActivityXSDH_pfActivityExchang')).toBe(false);
  await arrange((player) => give(player, [[TOKEN, 30]]));
  expect(hasDot('lyActivityXSDH_pfActivityExchang')).toBe(true);
  const market = await open('lyActivityXSDH', { idx: 2 });
  expect(part(market.node, 'art', FigureView).skeleton.data).toBeTruthy();
  await arrange((player) => count(player, 'lxysNum', 9));
  expect(hasDot('lyActivityXSDH_pfActivityExchangTask')).toBe(true);
  refuseNext(ROUTE, EStatusCode.NOT_OPEN);
  await market.tapText('Claim all');
  expect(takeTips()).toHaveLength(1);
  await market.tapText('Claim all');
  await takeReward();
  expect([amountOf(me(), TOKEN), hasDot('lyActivityXSDH_pfActivityExchangTask')]).toEqual([60, false]);
  await market.tapText('Claim all');
  expect([takeTips(), requestsTo(ROUTE).length]).toEqual([['Nothing to claim'], 2]);

  await open('lyActivityXSDH', { idx: 0 });
  expect(market.textOf('spendBg num')).toBe('60');
  await market.tap('btnGo');
  const shop = layer('lyActivityXSDHShop');
  await shop.tap('btn', 1);
  await layer('lyShangHuiSelect').tap('btnGo');
  expect(amountOf(me(), TOKEN)).toBe(10);

  takeTips();
  await skip({ days: 7 });
  expect([isOpen('lyActivityXSDHShop'), takeTips()]).toEqual([false, ['It is over']]);
});

it('keeps finished tasks for two days after the market has moved on, then mails them, as it mails the ranking', async () => {
  await begin();
  await arrange((player) => count(player, 'lxysNum', 8));
  await skip({ days: 7 });
  const market = await open('lyActivityXSDH', { idx: 1 });
  await arrange((player) => count(player, 'dispatchTaskNum', 1));
  expect(market.has('finish')).toBe(true);
  await market.tapText('Claim');
  await takeReward();
  expect(amountOf(me(), TOKEN)).toBe(10);
  expect(me().data.mails.filter(({ mailId }) => mailId === ELogId.MAIL_XSHD_LXYS)).toHaveLength(1);

  await skip({ days: 2 });
  const letter = me().data.mails.find(({ mailId }) => mailId === ELogId.MAIL_PRIZES);
  expect([letter?.param, letter?.items]).toEqual([[String(exchangeThemes[2]!.page)], [{ id: TOKEN, num: 20 }]]);
  gui.closeLayer('lyActivityXSDH');
  expect((await open('lyActivityXSDH')).texts).not.toContain('Earlier');
});

it("ranks players among stand-ins that gain points meanwhile, and opens only the running theme's shop", async () => {
  await begin();
  await arrange((player) => count(player, 'lxysNum', 3));
  await skip({ days: 3 });
  const market = await open('lyActivityXSDH', { idx: 2 });
  await market.tap('lySJRanking');
  expect(isOpen('lyDFDaDaoShu')).toBe(true);
  const ranks = layer('lyDFDaDaoShu');
  expect(Number(ranks.textOf('ownRow lbRank'))).toBeGreaterThan(5);
  gui.closeLayer('lyDFDaDaoShu');
  await market.tap('btnRewardDetail');
  expect(layer('lyActivityXSDHRewardsYuLan').textOf('myItem desc')).toMatch(/^\d+$/);

  takeTips();
  expect([uiLink.open(3089), uiLink.open(3090)]).toEqual([undefined, false]);
  expect(takeTips()).toEqual(['Opens on server day 15']);
});

it.each([
  [[[7, 1], [8, 2], [9, 3], [10, 10], [11, 50]], ['0-1', '0-2', '0-3', '4-10', '11-50']],
  [[[7, 1], [8, 5], [0, 9], [9, 20]], ['0-1', '2-5', '10-20']],
] as const)('lists the reward bands of %j', (pairs, bands) => {
  expect(rewardBandsOf(pairs).map(({ preRank, rank }) => `${preRank}-${rank}`)).toEqual(bands);
}); // prettier-ignore
