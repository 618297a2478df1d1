import { expect, it } from 'vitest';
import {
  arrange,
  closeAll,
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
  wait,
} from '#play';
import { addCard } from '#realm/cards/ownCards';
import { growthOf } from '#realm/cards/formation.system';
import { amountOf, give } from '#realm/server/goods';
import { linkOfLayer } from '#realm/social/prizes';
import { EResourceId, EStatusCode, EXlsName, gxls, rowsOf } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { uiLink } from '@/shell/links/uiLink';
import type { LayerName } from '@/ui/frame/base/layers';
import { NormalActivityProto } from '../activityProto';
import { XFCBConfigInfo } from '@/activities/race/raceKinds';
import { raceScore } from './raceScore';

const [FOX, GODDESS] = [3101, 5401];
const [JADE, VOUCHER] = [EResourceId.XIAN_YU, 2226];
const CLAIM = NormalActivityProto.GET_XFCB_RECEIVEFL;

/** A player on the server's first day, at a level that has unlocked the race. */
const begin = () =>
  enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      give(player, [[VOUCHER, 300]]);
    },
  });

const rankOf = (text: string) => Number(text.replace(/\D/g, '')) || 1;

it('moves a player past rivals who gain points themselves, and mails the prize when the next kind begins', async () => {
  await begin();
  const race = await open('lyActivityXFCB');
  expect(race.text).toContain('Race of cards');
  const before = rankOf(race.textOf('ownRow lbRank'));
  await arrange((player) => {
    for (const id of [FOX, GODDESS, 7101, 7201, 4201]) addCard(player, id, { star: 8 });
  });
  await race.tapText('Limited');
  await race.tapText('Race');
  const leading = rankOf(race.textOf('ownRow lbRank'));
  expect(leading).toBeLessThan(before);

  await skip({ hours: 30 });
  await race.tapText('Limited');
  await race.tapText('Race');
  expect(rankOf(race.textOf('ownRow lbRank'))).toBeGreaterThanOrEqual(leading);
  await skip({ days: 1 });
  expect(race.text).toContain('Race of artifacts');
  expect(me().data.mails.filter(({ mailId }) => mailId === 2604001)).toHaveLength(1);
});

it('gives a limited gift once, from a stock that shrinks by itself but never runs out', async () => {
  await begin();
  const race = await open('lyActivityXFCB', { idx: 1 });
  const stock = () => parseInt(race.textOf('inventory', 0));
  await arrange((player) => addCard(player, 7101, { star: 15 }));
  await arrange((player) => addCard(player, 7201, { star: 15 }));
  const left = stock();
  refuseNext(CLAIM, EStatusCode.NOT_OPEN);
  await race.tapText('Claim');
  expect(takeTips()).toHaveLength(1);
  const jade = amountOf(me(), JADE);
  await race.tapText('Claim');
  await takeReward();
  expect([amountOf(me(), JADE) - jade, requestsTo(CLAIM).length]).toEqual([20, 2]);
  expect([race.textOf('inventory', 0), race.has('finish')]).toEqual(['', true]);

  await skip({ hours: 37 });
  await race.tapText('Packs');
  await race.tapText('Limited');
  expect(parseInt(race.textOf('inventory', 1))).toBeLessThan(left);
  expect(parseInt(race.textOf('inventory', 4))).toBeGreaterThan(0);
});

it("sells each kind's packs while it runs, and star gifts for one card that is chosen for good", async () => {
  await begin();
  const race = await open('lyActivityXFCB', { idx: 2 });
  await race.part('gift', 'On your marks').tap('btnBuy');
  await takeReward();
  expect(hasDot('lyActivityXFCB_pfXinFuTeHui')).toBe(false);
  expect(race.part('gift', 'On your marks').has('soldOut')).toBe(true);

  await race.tapText('Stars');
  await race.tap('btnBuy', 0);
  expect(takeTips()).toEqual(['Choose a card first']);
  await race.tap('btnChoose');
  const chooser = layer('lyXFCBChooseShenmo');
  await chooser.tap('btnSure');
  expect(takeTips()).toEqual(['Choose a card first']);
  await chooser.tap('pfItem', 0);
  await chooser.tap('btnSure');
  expect(isOpen('lyXFCBChooseShenmo')).toBe(false);
  await race.tap('btnBuy', 0);
  expect(takeTips()).toEqual(['Your chosen card needs 5 stars']);

  await arrange((player) => addCard(player, FOX, { star: 5 }));
  expect(hasDot('lyActivityXFCB_pfXianShiShengXing')).toBe(true);
  await race.tap('freeReward', 0);
  await takeReward();
  await race.tap('btnBuy', 0);
  await payWithVouchers();
  expect([hasDot('lyActivityXFCB_pfXianShiShengXing'), amountOf(me(), VOUCHER)]).toEqual([false, 294]);
  await race.tap('btnChoose');
  expect(takeTips()).toEqual(['Your choice is final']);

  // They can be earned until the last day, and what nobody has claimed then comes by letter.
  await skip({ days: 17 });
  await arrange((player) => addCard(player, FOX, { star: 6 }));
  expect(hasDot('lyActivityXFCB_pfXianShiShengXing')).toBe(true);
  await skip({ days: 1 });
  expect(race.text).toContain('The event is over');
  const link = String(linkOfLayer('lyActivityXFCB'));
  expect(me().view.mails.filter(({ param }) => param[0] === link)).toHaveLength(1);
});

it('gives points for growth of every kind', async () => {
  await enter('rich');
  const racer = { ...growthOf(me()), cards: me().view.cards };
  const kinds = Object.keys(XFCBConfigInfo).map(Number);
  expect(kinds.filter((kind) => !raceScore(kind, racer))).toEqual([]);
});

it('leads from every kind to the screen where its value grows', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 65) });
  for (const link of new Set(rowsOf(EXlsName.RANK_TASK).map((gift) => gift.link))) {
    const { key } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)!;
    uiLink.open(link);
    await wait(0.5);
    expect(isOpen(key as LayerName), key).toBe(true);
    closeAll();
  }
});
