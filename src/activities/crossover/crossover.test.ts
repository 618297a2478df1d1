import { expect, it, onTestFinished, vi } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { addCard } from '#realm/cards/ownCards';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId, EStatusCode, gui } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { uiLink } from '@/shell/links/uiLink';
import { IpLinkActivityProto, IpLinkSignProto } from './ipLinkTypes';

const HUB = 'lyIPLinkMain';
const [VOUCHER, PEARL, TICKET, JADE] = [2226, 2850001, 2704003, EResourceId.XIAN_YU];
const BAIZE = 3401;

/** A player on the first day of the guests. */
const begin = (options: { home?: boolean } = {}) =>
  enter('new', {
    during: 'ldhd',
    arrange(player) {
      startAtLevel(player, 60);
      skipGuides(player);
      give(player, [[VOUCHER, 400]]);
    },
    ...options,
  });

it('pours a cup each day, also for a day that was missed, and never twice', async () => {
  await begin({ home: true });
  uiLink.open('lyDFMain');
  // The notices of the login come one after another.
  for (let notice = 0; notice < 3; notice++) {
    await wait(2);
    closeAll();
  }
  await screen.tap(HUB);
  await wait(2);
  await layer(HUB).tap('lyIPLinkSign');
  const table = layer('lyIPLinkSign');
  refuseNext(IpLinkSignProto.SHENNVSIGN, EStatusCode.NOT_OPEN);
  await table.tap('btnSign');
  expect(takeTips()).toHaveLength(1);
  loseNextReply(IpLinkSignProto.SHENNVSIGN);
  await table.tap('btnSign');
  await wait(12);
  takeTips();
  await relogin();
  const again = await open('lyIPLinkSign');
  expect([again.has('btnSign'), hasDot(`${HUB}_lyIPLinkSign`), amountOf(me(), TICKET)]).toEqual([false, false, 2]);

  await skip({ days: 2 });
  await wait(2);
  expect(again.textOf('guest')).toBe('Tea with Luo Goddess');
  for (const _ of [2, 3]) {
    await again.tap('btnSign');
    await takeReward();
  }
  expect([hasDot(`${HUB}_lyIPLinkSign`), amountOf(me(), PEARL)]).toEqual([false, 12]);
});

it('gives for each star of the chosen guest, and sells the rest', async () => {
  await begin();
  const gifts = await open('lyIPLinkGift');
  await gifts.tap('btnBuy', 0);
  expect(takeTips()).toEqual(['Choose a guest first']);
  await gifts.tap('btnSelect');
  await layer('lyXFCBChooseShenmo').tap('pfItem', 0);
  await layer('lyXFCBChooseShenmo').tap('btnSure');
  expect(gifts.textOf('cardName')).toBe('Baize');
  await gifts.tap('freeReward', 0);
  expect(takeTips()).toEqual(['Your card needs 6 stars']);

  await arrange((player) => addCard(player, BAIZE, { star: 10 }));
  expect(hasDot(`${HUB}_lyIPLinkGift`)).toBe(true);
  for (const index of [0, 1, 2, 3]) {
    await gifts.tap('freeReward', index);
    await takeReward();
  }
  expect(hasDot(`${HUB}_lyIPLinkGift`)).toBe(false);
  const copies = () => me().view.cards.filter(({ id }) => id === BAIZE).length;
  await gifts.tap('btnBuy', 3);
  await payWithVouchers();
  expect([copies(), amountOf(me(), VOUCHER)]).toEqual([3, 332]);
});

it('opens a tier of its pass each day, and gives its buyer all that is due at once', async () => {
  await begin();
  const pass = await open('lyIPLinkXKJS');
  await pass.tap('btnClaim');
  await takeReward();
  expect(hasDot(`${HUB}_lyIPLinkXKJS`)).toBe(false);
  await skip({ days: 2 });
  await wait(2);
  await pass.tap('btnUnlock');
  await layer('lyIPLinkXKJSBuyZL').tap('btn_buy');
  await payWithVouchers();
  expect(isOpen('lyIPLinkXKJSBuyZL')).toBe(false);
  const jade = amountOf(me(), JADE);
  await pass.tap('btnClaim', 0);
  await takeReward();
  expect([amountOf(me(), JADE) - jade, pass.has('btnClaim'), hasDot(`${HUB}_lyIPLinkXKJS`)]).toEqual([
    600,
    false,
    false,
  ]);
});

it('counts the damage of three fights a day, against a boss that follows the average told at login', async () => {
  await begin();
  const boss = await open('lyIpLinkMainTaiSuiInvade');
  const bo = await join('Bo');
  startAtLevel(bo.player, 2);
  for (let fight = 1; fight <= 3; fight++) {
    await boss.tap('btnChallenge');
    await (await finishBattle()).tap('btnClose');
    expect(boss.text).toContain(`Fights today: ${fight}/3`);
  }
  expect([hasDot(`${HUB}_lyIpLinkMainTaiSuiInvade_fight`), amountOf(me(), PEARL)]).toEqual([false, 12]);
  await boss.tap('btnChallenge');
  expect(takeTips()).toEqual(['You have no fights left']);
  await boss.tap('btnRank');
  await wait(1);
  const ranking = layer('lyIPLinkRank');
  expect(ranking.textOf('ownRow lbScore')).not.toBe('0');
  await ranking.tapText('Rewards');
  expect(ranking.parts('rankRow').length).toBeGreaterThan(3);
  gui.closeLayer('lyIPLinkRank');
  await skip({ days: 1 });
  await wait(2);
  expect(boss.text).toContain('Fights today: 0/3');
  expect(boss.text).toContain('New fights in');
  await skip({ days: 5 });
  await wait(2);
  expect(boss.text).toContain('The gate shuts in');

  // Whatever is open when the guests leave closes, and the places are paid.
  await open(HUB);
  await open('lyIPLinkShop');
  await skip({ days: 1 });
  await wait(4);
  expect([isOpen('lyIPLinkShop'), isOpen(HUB), hasDot(HUB)]).toEqual([false, true, false]);
  expect(takeTips()).toEqual(['The event is over']);
  await layer(HUB).tap('lyIPLinkShangHui');
  expect(takeTips()).toEqual([expect.stringContaining('day 99')]);
  expect(me().data.mails.filter(({ mailId }) => mailId === 141001)).toHaveLength(1);
});

it('invites a guest by letter, and ranks the player for it', async () => {
  await enter('rich', { during: 'ldhd' });
  const gate = await open('lyIPLinkRecruit');
  expect(gate.textOf('rankItem')).toBe('No rank');
  await gate.tapText('Skip animation');
  // A rare guest would be shown first.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  onTestFinished(() => luck.mockRestore());
  await gate.tapText('Invite ten times');
  await wait(2);
  expect(isOpen('lyIPLinkRecruitAction')).toBe(true);
  await layer('lyIPLinkRecruitAction').tapText('OK');
  expect(gate.textOf('rankItem')).toContain('10');
});

it('lets a player climb the tower, and sweep the highest stone with bought tries too', async () => {
  await enter('rich', { during: 'ldhd' });
  const tower = await open('lyIPLinkYaoTa');
  expect(tower.has('btnSweep')).toBe(false);
  for (let floor = 1; floor <= 2; floor++) {
    await tower.tap('btnFight');
    await (await finishBattle()).tap('btnClose');
  }
  expect(tower.textOf('tries')).toBe('Tries: 4');
  await tower.tap('btnSweep');
  const sweep = layer('lyIPLinkYaotaSaoDangTips');
  await sweep.tap('min');
  await sweep.tap('add');
  const [jade, pearls] = [amountOf(me(), JADE), amountOf(me(), PEARL)];
  await sweep.tap('btnYes');
  await takeReward();
  expect([jade - amountOf(me(), JADE), amountOf(me(), PEARL) - pearls]).toEqual([20, 5]);
  expect(hasDot(`${HUB}_lyIPLinkYaoTa_fight`)).toBe(false);
  await tower.tap('btnFight');
  await alert.confirm();
  expect([jade - amountOf(me(), JADE), tower.textOf('tries')]).toEqual([60, 'Tries: 1']);
  expect(requestsTo(IpLinkActivityProto.BUYFIGHTTOWERNUM)).toHaveLength(1);
});

it('takes a try for a fight that is lost, and leaves the guard where it stands', async () => {
  await begin();
  const tower = await open('lyIPLinkYaoTa');
  await tower.tap('btnFight');
  const result = await finishBattle();
  expect(result.node.name).toBe('lyFightFailure');
  await result.tap('btnClose');
  expect([tower.textOf('tries'), tower.has('btnSweep')]).toEqual(['Tries: 5', false]);
});

it('trades pearls for letters, and marks the market until it has been visited', async () => {
  await begin();
  await arrange((player) => give(player, [[PEARL, 50]]));
  const DOT = `${HUB}_lyIPLinkShangHui`;
  expect(hasDot(DOT)).toBe(true);
  const market = await open('lyIPLinkShangHui');
  expect(hasDot(DOT)).toBe(false);
  await market.tap('grid btn', 2);
  await layer('lyShangHuiSelect').tap('btnGo');
  await takeReward();
  expect([amountOf(me(), PEARL), amountOf(me(), TICKET)]).toEqual([38, 1]);

  const packs = await open('lyIPLinkShop');
  await packs.part('gift', 'Letters for pearls').tap('btnBuy');
  await takeReward();
  expect([amountOf(me(), PEARL), amountOf(me(), TICKET)]).toEqual([8, 3]);
  await packs.part('gift', 'A sheet of cloud').tap('btnBuy');
  await takeReward();
  await until(() => !hasDot(`${HUB}_lyIPLinkRecruit_gift`));
  await skip({ days: 1 });
  await wait(2);
  expect([hasDot(DOT), hasDot(`${HUB}_lyIPLinkRecruit_gift`)]).toEqual([true, true]);
});
