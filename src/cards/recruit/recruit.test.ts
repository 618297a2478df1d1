import { describe, expect, it } from 'vitest';
import {
  alert,
  arrange,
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
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { count } from '#realm/server/points';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { input } from '@/engine/input/input';
import { gui } from '@/game';
import { BUILDER } from '@/core/constants/assetNames';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { CAMPTYPE } from '../cardTypes';
import { cardNameOf, cardRowOf } from '../cardValues';

const DRAW = SMCARD_PROTO.DFRECRUIT_EXTRACT;
const [JADE, LANTERN, LAMP, MIRROR] = [202, 1101, 1102, 1400003];

async function terrace(goods: Goods[], more?: (player: Player) => void) {
  await enter('new', {
    arrange(player) {
      player.data.bag = {};
      player.data.userInfo.xianYu = 0;
      give(player, goods);
      more?.(player);
    },
  });
  return open('lyDFRecruit', { idx: 0, data: { type: 2 } });
}

/** Skips whatever comes before the result grid, and waits until its buttons work. */
async function results() {
  for (const name of ['lyDFRecruitContinu', 'lyDFRecruitLiHui'] as const)
    if (isOpen(name)) await layer(name).tap('btnSkip');
  await wait(1);
  return layer('lyDFRecruitAction');
}

describe('the summoning terrace', () => {
  it('plays the circle, the guaranteed card and the grid, and draws again from there', async () => {
    const page = await terrace([[LAMP, 20]], ({ data }) => (data.recruit.misses[3] = 19));
    expect(page.textOf('times')).toBe('1');
    await page.tap('ten button');
    await wait(0.5);
    await layer('lyDFRecruitContinu').part('operationPanel').drag({ x: 120 });
    await until(() => isOpen('lyDFRecruitLiHui'));
    while (isOpen('lyDFRecruitLiHui')) {
      await wait(1.8);
      await layer('lyDFRecruitLiHui').tap('bgNode');
    }
    const grid = await results();
    const drawn = me().data.cards.slice(3);
    expect(drawn[0]!.star).toBe(5);
    expect(
      grid
        .parts('tName')
        .map(({ text }) => text)
        .sort(),
    ).toEqual(drawn.map(({ id }) => cardNameOf(id)).sort());

    await grid.tap('btnNormalTen');
    await (await results()).tap('btnNormalOne');
    expect([cardMgr.getCardCount(), amountOf(me(), LAMP)]).toEqual([23, 0]);
    expect([page.textOf('recruitNum'), page.textOf('enegerNum')]).toEqual(['Today: 20/300', '200/600']);
  });

  it('gives a free draw each day, and asks before it takes jade', async () => {
    const page = await terrace([[JADE, 300]]);
    refuseNext(DRAW, EStatusCode.NO_TIMES_LEFT);
    await page.tap('one button');
    await page.tap('one button');
    await (await results()).tap('btnNormalOne');
    expect(amountOf(me(), JADE)).toBe(300);
    expect(page.has('freeTime')).toBe(true);

    await page.tap('one button');
    await alert.confirm();
    await results();
    input.emit('back');
    await wait();
    expect(isOpen('lyDFRecruitAction')).toBe(false);
    expect(amountOf(me(), JADE)).toBe(80);
    await skip({ days: 1 });
    expect(page.textOf('free txt')).toBe('Free: 1');
  });

  it('offers the second free draw on the result of the first', async () => {
    const page = await terrace([]);
    await page.tap('pools icon');
    await page.tap('one button');
    const grid = await results();
    expect([grid.textOf('free'), grid.has('spend icon')]).toEqual(['Free: 1', false]);
    await grid.tap('btnNormalTen');
    await results();
    expect([me().data.cards.length, grid.textOf('free'), grid.has('spend icon')]).toEqual([5, '', true]);
  });

  it.each(['arrives', 'is lost'])(
    'marks the pools with a free draw and a full flask, also when the reply to the draw %s',
    async (outcome) => {
      const page = await terrace([], ({ data }) => (data.recruit.power = 600));
      const dots = () =>
        ['pool0', 'pool1', 'pool2', 'tipEneger'].map((name) => page.has(`${name} ${BUILDER.PFREDPOINT}`));
      // After a login the dots are counted a few at a time.
      await wait(10);
      expect(dots()).toEqual([true, false, true, true]);
      if (outcome === 'is lost') loseNextReply(DRAW);
      await page.tap('one button');
      await (await results()).tap('btnNormalOne');
      await wait(10);
      expect(dots()).toEqual([true, false, false, true]);
    },
  );

  it('shows a draw whose reply was lost after the reconnection, and draws on', async () => {
    const page = await terrace([[LAMP, 20]]);
    loseNextReply(DRAW);
    await page.tap('ten button');
    await until(() => cardMgr.getCardCount() === 13);
    await wait(0.5);
    const grid = await results();
    expect(grid.parts('tName')).toHaveLength(10);
    await grid.tap('btnNormalOne');
    expect([amountOf(me(), LAMP), page.textOf('recruitNum')]).toEqual([10, 'Today: 10/300']);
    await page.tap('ten button');
    expect((await results()).parts('tName')).toHaveLength(10);
  });

  it('also shows the cards that are released as they are drawn', async () => {
    const page = await terrace([[LANTERN, 10]], ({ data }) => (data.isResolve = true));
    await page.tap('pool0');
    await page.tap('ten button');
    const grid = await results();
    const released = 13 - cardMgr.getCardCount();
    expect(released).toBeGreaterThan(0);
    expect([grid.parts('tName').length, grid.parts('extract').length]).toEqual([10, released]);
  });

  it('tops up missing lamps with jade', async () => {
    const page = await terrace([
      [LAMP, 3],
      [JADE, 1500],
    ]);
    await page.tap('ten button');
    expect(alert.text).toContain('the missing Lamp of the Nine Depths ×7');
    await alert.confirm();
    expect([amountOf(me(), LAMP), amountOf(me(), JADE), me().data.cards.length]).toEqual([0, 100, 13]);
  });

  it('sends nothing with a full card bag or beyond the daily limit', async () => {
    const page = await terrace([[LAMP, 10]], ({ data }) => (data.cardNumMax = 12));
    await page.tap('ten button');
    expect(isOpen('lyBagSource')).toBe(true);
    gui.closeLayer('lyBagSource');
    await arrange((player) => count(player, 'seniorCard', 291));
    await page.tap('ten button');
    expect(takeTips()).toContain('You have reached the summoning limit');
    expect(requestsTo(DRAW)).toEqual([]);
    // One draw is free, and nine are left today.
    expect(hasDot('lyDFMain_lyDFRecruit_hightRecruit')).toBe(true);
    await arrange((player) => count(player, 'seniorCard', 9));
    expect(hasDot('lyDFMain_lyDFRecruit_hightRecruit')).toBe(false);
  });

  it.each([
    ['btnFlask', 'lyDFRecruitEneger'],
    ['tipEneger', 'lyDFRecruitEneger2'],
  ] as const)('spends energy through %s on one five-star card', async (button, dialog) => {
    const page = await terrace([], ({ data }) => (data.recruit.power = 650));
    await page.tap(button);
    await layer(dialog).tap('btnGo');
    if (isOpen('lyDFRecruitContinu')) {
      await wait(0.5);
      await layer('lyDFRecruitContinu').tap('operationPanel');
      await until(() => isOpen('lyDFRecruitLiHui'));
    }
    const grid = await results();
    expect(grid.has('btnNormalTen')).toBe(false);
    await grid.tap('btnNormalOne');
    expect(isOpen('lyDFRecruitAction') || isOpen('lyDFRecruitContinu')).toBe(false);
    expect([me().data.cards.at(-1)!.star, page.textOf('enegerNum')]).toEqual([5, '50/600']);
  });
});

describe('the altars', () => {
  it('draws five from the camp that is shown, also after a refusal', async () => {
    await enter('rich');
    const page = await open('lyDFGuanShenTai');
    const before = me().data.cards.length;
    await page.part('centerNode').drag({ x: -100 });
    refuseNext(DRAW, EStatusCode.NO_TIMES_LEFT);
    await page.tap('ten button');
    await page.tap('ten button');
    if (isOpen('lyDFRecruitLiHui')) await layer('lyDFRecruitLiHui').tap('btnSkip');
    expect(isOpen('lyShowReward')).toBe(true);
    expect(page.textOf('note')).toBe('Today: 5/100');
    for (const { id } of me().data.cards.slice(before)) expect(cardRowOf(id)!.cardCamp).toBe(CAMPTYPE.SHUI);
  });

  it('swaps a placed and locked card for another of its camp, with its star and level', async () => {
    await enter('new', {
      arrange(player) {
        startAtLevel(player, 30);
        Object.assign(
          player.data.cards.find(({ id }) => id === 3201)!,
          { star: 5, lv: 12, isLock: true },
        );
        give(player, [[MIRROR, 10]]);
      },
    });
    const page = await open('lyDFGuanShenTai', { idx: 1 });
    await page.tap('pfItem');
    await alert.confirm();
    await alert.confirm();
    await page.tap('btnGo button');
    if (alert.text) await alert.confirm();
    const received = me().data.cards.at(-1)!;
    expect(received).toMatchObject({ star: 5, lv: 12 });
    expect([received.id === 3201, cardRowOf(received.id)!.cardCamp]).toEqual([false, CAMPTYPE.FENG]);
    expect(page.textOf('rTipNode tName')).toBe(cardNameOf(received.id));
    expect([cardMgr.getCardById(3201), amountOf(me(), MIRROR)]).toEqual([undefined, 0]);
  });
});
