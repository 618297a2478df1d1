import { expect, it } from 'vitest';
import { arrange, enter, isOpen, layer, me, open, refuseNext, startAtLevel, takeTips, tapOutside, wait } from '#play';
import { convertNum, EStatusCode } from '@/game';
import { addCard, changeCard, ownCard } from '../../../realm/cards/ownCards';
import { amountOf, give } from '../../../realm/server/goods';
import { ask } from '../../../realm/server/testing';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { ECardQuality } from '../cardTypes';
import { levelCostIn } from '../levelUp/levelRules';
import { starsAhead } from './starsAhead';

const { DFRECRUIT_STARUP } = SMCARD_PROTO;
const CORE = 3001;
const COMMON = 5302;
const DIVINE = 4301;
const openStars = (uniqueId: string) => open('lySMCardDetail', { card: cardMgr.getCardByUuid(uniqueId), idx: 2 });

/** Leaves the rich account one card to raise and nothing to sacrifice. */
const enterWithOnly = (uniqueId: string, star: number) =>
  enter('rich', {
    arrange(player) {
      for (const card of player.data.cards) card.isLock = true;
      Object.assign(ownCard(player, uniqueId)!, { star, isLock: false });
    },
  });

it('sacrifices the weakest free card, returns its levels, and shows the new talent before the result', async () => {
  await enterWithOnly('spare-4201', 4);
  const detail = await openStars('spare-4201');
  let [weak, strong] = ['', ''];
  await arrange((player) => {
    strong = addCard(player, COMMON, { star: 3, lv: 15 });
    weak = addCard(player, COMMON, { star: 3, lv: 10 });
  });
  const cores = amountOf(me(), CORE);
  await detail.tap('btnUpStar');
  await layer('lyCardSpendConfirmation').tap('btnSure');
  await wait();
  expect([ownCard(me(), 'spare-4201')?.star, !!ownCard(me(), weak), !!ownCard(me(), strong)]).toEqual([5, false, true]);
  expect(amountOf(me(), CORE)).toBe(cores + levelCostIn(CORE, 1, 10));
  expect([isOpen('lySMCardUpStarResultNew'), isOpen('lySMCardUpStarResult')]).toEqual([true, false]);
  await tapOutside();
  await wait(1.5);
  expect(layer('lySMCardUpStarResult').text).toMatch(/A new star.*Returned to you/s);
});

it('takes a universal or divine card only by hand, and keeps that choice through other changes and a refusal', async () => {
  const PAPER = 52002;
  await enterWithOnly('spare-4201', 3);
  await arrange((player) => {
    give(player, [[PAPER, 1]]);
    addCard(player, DIVINE, { star: 2 });
  });
  const papers = amountOf(me(), PAPER);
  const detail = await openStars('spare-4201');
  await detail.tap('btnUpStar');
  expect(takeTips()).toEqual(['Something is still missing']);

  await detail.tap('typeCard');
  await layer('lyCardSelectSpend').tap('pfItem', 0);
  await layer('lyCardSelectSpend').tapText('OK');
  let spare = '';
  await arrange((player) => void (spare = addCard(player, COMMON, { star: 2 })));
  refuseNext(DFRECRUIT_STARUP, EStatusCode.NOT_ENOUGH_ITEM);
  for (let attempt = 0; attempt < 2; attempt++) {
    await detail.tap('btnUpStar');
    await layer('lyCardSpendConfirmation').tap('btnSure');
  }
  expect([ownCard(me(), 'spare-4201')?.star, amountOf(me(), PAPER), !!ownCard(me(), spare)]).toEqual([
    4,
    papers - 1,
    true,
  ]);
});

it('raises a high star with the last of its four classes, each done once', async () => {
  await enterWithOnly('spare-4201', 12);
  await arrange((player) => {
    changeCard(player, ownCard(player, 'spare-4201')!, { starClass: [0, 0, 0, 1, 1] });
    for (const id of [COMMON, 4402]) addCard(player, id, { star: 9 });
    give(player, [[52009, 1]]);
  });
  const detail = await openStars('spare-4201');
  const light = async (starClass: number) => {
    await detail.tap(`starClass${starClass}`);
    expect(layer('lySMCardUpStarClass').part('attrs').text).toMatch(/\w \d/);
    await layer('lySMCardUpStarClass').tap('btnUpStar');
    await layer('lyCardSpendConfirmation').tap('btnSure');
    await wait();
  };
  await light(2);
  expect(ownCard(me(), 'spare-4201')).toMatchObject({ star: 12, starClass: [0, 0, 1, 1, 1] });
  expect([isOpen('lySMCardUpStarClass'), isOpen('lySMCardUpStarResult')]).toEqual([false, false]);
  const again = { uniqueId: 'spare-4201', starClass: 2, cardSpends: ['52009'] };
  expect(ask(me(), DFRECRUIT_STARUP, again).rc).toBe(EStatusCode.INVALID_PARAM);

  const power = convertNum(cardMgr.getCardByUuid('spare-4201')!.ce);
  await light(1);
  expect(ownCard(me(), 'spare-4201')).toMatchObject({ star: 13, starClass: [] });
  await wait(1);
  expect(layer('lySMCardUpStarResult').text).toContain(`Power ${power}`);
});

it('previews only the stars that a card can reach', async () => {
  await enter('new');
  const { DI, TIAN } = ECardQuality;
  const cases: [quality: ECardQuality, maxStar: number, star: number, first: number, last: number][] = [
    [DI, 5, 2, 4, 4],
    [DI, 10, 2, 5, 9],
    [TIAN, 15, 9, 5, 10],
    [TIAN, 15, 10, 11, 14],
    [TIAN, 10, 10, 5, 9],
  ];
  for (const [quality, maxStar, star, first, last] of cases) {
    const rows = starsAhead({ quality, maxStar }, star);
    expect([rows[0].star, rows.at(-1)?.star]).toEqual([first, last]);
  }
});

it('leads a player who lacks materials to their sources, and to their composition', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      ownCard(player, 'first-3201')!.star = 8;
    },
  });
  const detail = await openStars('first-3201');
  await detail.tap('btnUpStar');
  expect(layer('lyItemSource').text).toContain('Summoning terrace');
  await layer('lyItemSource').tap('btnClose');
  await detail.tap('typeCard');
  expect(layer('lyZSD').part('nTip').text).toContain('/9.8K');
});
