import { expect, it } from 'vitest';
import {
  alert,
  counted,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { count } from '#realm/server/points';
import { EStatusCode } from '@/core/constants/statusCode';
import { gui } from '@/game';
import { EPointKey } from '@/shell/points/pointKeys';
import { cardNameOf } from '../../cardValues';
import { wcDataMgr } from './wcDataMgr';
import { WCCARD_PROTO } from './wishProto';

const [JADE, COIN, STAR, PIECE, SAINT_ITEM] = [202, 217, 1400001, 1400002, 57201];

async function well(idx: number, more?: (player: Player) => void) {
  await enter('new', {
    arrange(player) {
      player.data.userInfo.lv = 30;
      player.data.userInfo.xianYu = 0;
      more?.(player);
    },
  });
  return open('lyActivityWishCard', { idx });
}

async function results() {
  await until(() => isOpen('lyDFRecruitLiHui') || isOpen('lyDFWcRecruitAction'));
  if (isOpen('lyDFRecruitLiHui')) await layer('lyDFRecruitLiHui').tap('btnSkip');
  await wait(1);
  return layer('lyDFWcRecruitAction');
}

it('needs a wish, and takes it only from its own picker', async () => {
  const page = await well(0);
  await page.tap('one button');
  expect(takeTips()).toContain('Make a wish first');
  const pick = async () => {
    await layer('lyCardSelectSpend3').tap('pfItem');
    await layer('lyCardSelectSpend3').tapText('OK');
  };
  await open('lyCardSelectSpend3', { opener: {}, list: [7201], conditionNum: 1 });
  await pick();
  expect(requestsTo(WCCARD_PROTO.WCCARD_CHOOSE_SHENMO)).toEqual([]);
  await page.tap('btn_choose');
  await pick();
  expect(page.textOf('labelLastTips')).toContain('Within 60 wishes');
});

it('pays with the free draw, then stars, then jade, and grants the wish at its guarantee', async () => {
  const page = await well(0, (player) => {
    player.data.wish = { id: SAINT_ITEM, curNum: 59 };
    give(player, [
      [STAR, 1],
      [JADE, 200],
    ]);
  });
  expect(hasDot('lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanFree')).toBe(true);
  refuseNext(WCCARD_PROTO.WCCARD_DRAW, EStatusCode.NOT_OPEN);
  await page.tap('one button');
  await page.tap('one button');
  const grid = await results();
  expect(me().data.cards.at(-1)).toMatchObject({ id: 7201, star: 5 });
  for (const left of [
    [0, 200],
    [0, 0],
  ]) {
    await grid.tap('btnNormalTen');
    await results();
    expect([amountOf(me(), STAR), amountOf(me(), JADE)]).toEqual(left);
  }
  await grid.tap('btnNormalOne');
  expect([page.textOf('labelLastTime'), amountOf(me(), COIN)]).toEqual(['Wishes for jade left today: 29', 30]);
  expect([page.textOf('labelLastTips'), counted(EPointKey.ANY_CARD)]).toEqual([
    expect.stringContaining('Within 58 wishes'),
    3,
  ]);
  expect(hasDot('lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanFree')).toBe(false);
});

it('shows the rewards of a draw whose reply was lost after the reconnection', async () => {
  const page = await well(0, (player) => {
    player.data.wish = { id: SAINT_ITEM, curNum: 59 };
    give(player, [[STAR, 10]]);
  });
  loseNextReply(WCCARD_PROTO.WCCARD_DRAW);
  await page.tap('ten button');
  const grid = await results();
  expect([amountOf(me(), STAR), grid.parts('body').length]).toEqual([0, 10]);
  expect(grid.text).toContain(cardNameOf(7201));
});

it('pays a daily task in coins, which the exchange takes, and gives the free pack once', async () => {
  const page = await well(2, (player) => give(player, [[COIN, 90]]));
  await page.tapText('Claim');
  gui.closeLayer('lyShowReward');
  await open('lyActivityWishCard', { idx: 1 });
  expect(page.textOf('pfDFWishCardExchange header text')).toBe('Wishing coins: 100');
  await page.part('shop').tap('btn', 3);
  await layer('lyShangHuiSelect').tap('btnGo');
  expect([amountOf(me(), STAR), amountOf(me(), COIN)]).toEqual([1, 0]);
  gui.closeLayer('lyShowReward');

  const packs = await open('lyWCshop', 1);
  expect(packs.texts.filter((text) => text === 'Free')).toHaveLength(1);
  await packs.tapText('Free');
  expect([amountOf(me(), JADE), hasDot('lyDFMain_lyActivityWishCard_xinyuanZh_xinyuanLiBao')]).toEqual([20, false]);
});

it('marks the exchange while a card is affordable', async () => {
  const page = await well(1, (player) => give(player, [[COIN, 1000]]));
  expect(hasDot('lyDFMain_lyActivityWishCard_xinyuanExchange')).toBe(true);
  await page.part('shop').tap('btn', 0);
  await layer('lyShangHuiSelect').tap('btnGo');
  expect([amountOf(me(), COIN), hasDot('lyDFMain_lyActivityWishCard_xinyuanExchange')]).toEqual([100, false]);
});

it('leads from a task to the pool that it asks for', async () => {
  const page = await well(2);
  await page.tapText('Go', 2);
  expect(layer('lyDFRecruit').textOf('recruitNum')).toBe('Today: 0/50');
});

it('uncovers the jigsaw with earned pieces, pays a stage, and starts over with the next round', async () => {
  const page = await well(3, (player) => {
    give(player, [[PIECE, 2]]);
    count(player, 'anyCard', 5);
  });
  await page.tapText('Claim');
  gui.closeLayer('lyShowReward');
  await wait(0.5);
  for (let piece = 0; piece < 3; piece++) {
    await page.tap('cover');
    await alert.confirm();
  }
  expect([page.textOf('proLab'), page.parts('cover').length]).toEqual(['3/9', 6]);
  await page.tap('prize');
  expect(amountOf(me(), 1400003)).toBe(10);
  expect(hasDot('lyDFMain_lyActivityWishCard_xinyuanGong')).toBe(false);
  gui.closeLayer('lyShowReward');

  await skip({ days: 28 });
  expect(page.textOf('proLab')).toBe('0/9');
  expect(wcDataMgr.pinTuItems.filter(({ status, cur }) => status || cur)).toEqual([]);
});
