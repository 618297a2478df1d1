/*
 * Plays through the festival's screens as a player would and checks balances, red dots, tips and
 * open layers. Each test calls begin() for a level 40 player with 200 vouchers, then taps, waits
 * or skips days. Some requests are refused or lose their reply on purpose, to prove that a second
 * try works and that nothing is granted twice. Tips caused that way are taken off before the next
 * check, so that they don't show up in it.
 */
import { expect, it } from 'vitest';
import {
  arrange,
  enter,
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
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { linkOfLayer } from '#realm/social/prizes';
import { EResourceId, EStatusCode, gui } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { uiLink } from '@/shell/links/uiLink';
import { FestivalActivityAlertProto, FestivalActivityBarrageProto, FestivalActivityBPProto } from './festivalProto';

const HUB = 'lyFestivalActivityMain';
const LETTER = 'lyFestivalActivityPopWindow';
const [VOUCHER, LAMP] = [2226, 1102];
const { GET_ALERT_STATUS } = FestivalActivityAlertProto;

/** A player on the festival's first day. */
const begin = (options: { home?: boolean } = {}) =>
  enter('new', {
    during: 'dxjrhd',
    arrange(player) {
      startAtLevel(player, 40);
      skipGuides(player);
      // Pays for the paid track and for the lantern stand in the tests below.
      give(player, [[VOUCHER, 200]]);
    },
    ...options,
  });

it('offers its letter once a login, keeps it in the street, and gives its presents once', async () => {
  await begin({ home: true });
  uiLink.open('lyDFMain');
  await wait(2);
  expect(isOpen(LETTER)).toBe(true);
  await layer(LETTER).tap('btnClose');
  // A change after the letter was closed must not bring it up again in the same login.
  await arrange((player) => count(player, 'anyCard', 1));
  await wait(3);
  expect(isOpen(LETTER)).toBe(false);

  await screen.tap(HUB);
  const hub = layer(HUB);
  await wait(1);
  await hub.tap('letter');
  await wait(1);
  // The first opening of the letter fails and the second succeeds, which is why two requests are
  // expected at the end.
  refuseNext(GET_ALERT_STATUS, EStatusCode.NOT_OPEN);
  await layer(LETTER).tap('closed');
  takeTips();
  await layer(LETTER).tap('closed');
  // Counted after the letter was opened but before btnTake, so the equal count below proves that
  // the button itself adds no lamps.
  const lamps = amountOf(me(), LAMP);
  await layer(LETTER).tap('btnTake');
  await takeReward();
  expect([amountOf(me(), LAMP), hub.has('letter'), requestsTo(GET_ALERT_STATUS).length]).toEqual([lamps, false, 2]);
});

it('opens a tier of its pass each day, and the paid track to its buyer', async () => {
  await begin();
  const PASS_DOT = `${HUB}_lyFestivalActivityBattlePass`;
  const pass = await open('lyFestivalActivityBattlePass');
  // On the first day a single tier can be claimed, and the dot shows it.
  expect([pass.parts('btnClaim').length, hasDot(PASS_DOT)]).toEqual([1, true]);
  refuseNext(FestivalActivityBPProto.GET_BATTLE_PASS_REWARD, EStatusCode.NOT_OPEN);
  await pass.tap('btnClaim');
  takeTips();
  await pass.tap('btnClaim');
  expect(layer('lyBattlePassReward').textOf('SV2 num', 0)).toBe('200');
  await layer('lyBattlePassReward').tap('btn_buy');
  await layer('lyBattlePassBuyNew').tap('btn_buy');
  await payWithVouchers();
  // The purchase alone brings 680; the paid reward of the tier still has to be claimed.
  expect([amountOf(me(), EResourceId.XIAN_YU), isOpen('lyBattlePassBuyNew')]).toEqual([680, false]);

  await pass.tap('btnClaim');
  await takeReward();
  // The claim adds the 200 that the dialog announced: 680 + 200 = 880, and the dot goes out.
  expect([amountOf(me(), EResourceId.XIAN_YU), hasDot(PASS_DOT)]).toEqual([880, false]);
  await skip({ days: 1 });
  await wait(1);
  expect([pass.parts('btnClaim').length, hasDot(PASS_DOT)]).toEqual([1, true]);
  await pass.tap('btnClaim');
  await takeReward();
  // The second day's tier is worth another 200, now without a dialog to buy: 880 + 200 = 1080.
  expect(amountOf(me(), EResourceId.XIAN_YU)).toBe(1080);
  // Whatever the other days open comes by letter.
  await skip({ days: 7 });
  const link = String(linkOfLayer('lyFestivalActivityBattlePass'));
  const letter = me().view.mails.find(({ param }) => param[0] === link);
  expect(letter?.items).toContainEqual({ id: EResourceId.XIAN_YU, num: 1500 });
});

it("hangs a player's blessing on the wall once, where others read it", async () => {
  await begin();
  const wall = await open('lyFestivalActivityBlessing');
  await wait(4);
  expect(wall.parts('pfBarrage').length).toBeGreaterThan(2);
  await wall.tap('btnSend');
  expect(takeTips()).toEqual(['Write your blessing first']);
  await wall.tap('input');
  await wall.type('Good luck, <b>everybody</b>!');
  // The request gets through but its answer is lost. After the new login the send button must be
  // gone, because the blessing was stored all the same.
  loseNextReply(GET_ALERT_STATUS);
  await wall.tap('btnSend');
  await wait(12);
  takeTips();
  await relogin();
  const again = await open('lyFestivalActivityBlessing');
  expect([again.has('btnSend'), hasDot(`${HUB}_lyFestivalActivityBlessing`)]).toEqual([false, false]);

  const bo = await join('Bo');
  startAtLevel(bo.player, 40);
  const { data } = await bo.send(FestivalActivityBarrageProto.BARRAGE, {});
  // A second player gets the text with its markup characters unchanged.
  expect(data?.list?.[0]).toBe('Good luck, <b>everybody</b>!');
  // Sent without the input screen, so the refusal of 61 characters comes from the server's own
  // check.
  const tooLong = await bo.send(GET_ALERT_STATUS, { alertId: 2, content: 'x'.repeat(61) });
  expect(tooLong.rc).toBe(EStatusCode.BLESSING_NOT_ALLOWED);
});

it('pays for deeds since its first day, sells from the lantern stand, and closes at its end', async () => {
  await begin();
  const DEEDS_DOT = `${HUB}_lyActivityFestivalTask_pfActivityFestivalAchieveTask`;
  const tasks = await open('lyActivityFestivalTask', { idx: 1 });
  // Twenty counted cards complete a deed, which lights the dot until it is claimed.
  await arrange((player) => count(player, 'anyCard', 20));
  expect(hasDot(DEEDS_DOT)).toBe(true);
  await tasks.tapText('Claim');
  await takeReward();
  expect(hasDot(DEEDS_DOT)).toBe(false);

  gui.closeLayer('all');
  const hub = await open(HUB);
  // These pages are opened so that the end of the festival has several layers to close.
  await open('lyActivityFestivalTask');
  await open('lyActivityFestivalRank');
  const stand = await open('lyFestivalActivityHYSH');
  expect(stand.texts).toContain('Limit 0/1');
  await stand.tap('btnBuy', 0);
  await payWithVouchers();
  expect(stand.texts).toContain('Limit 1/1');
  await skip({ days: 7 });
  await wait(4);
  const pages = ['lyFestivalActivityHYSH', 'lyActivityFestivalTask', 'lyActivityFestivalRank'] as const;
  // Three pages were open, yet just one tip may appear, and the hub's dot must be out.
  expect([pages.filter(isOpen), hasDot(HUB), takeTips()]).toEqual([[], false, ['The event is over']]);
  await hub.tap('lyFestivalActivityHYSH');
  const next = expect.stringContaining('day 50');
  // The lock label on the lantern and the tip after tapping it carry the same text.
  expect([hub.textOf('lyFestivalActivityHYSH lbLock'), takeTips()]).toEqual([next, [next]]);
});
