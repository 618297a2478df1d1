/*
 * Plays the ceremony as a player does: tap, wait for the reply, then compare goods, texts, dots
 * and the number of requests. Where amounts matter, a case sets the stock exactly, so that results
 * can be checked to the piece. refuseNext, loseNextReply and whileDelayed act on coming requests
 * and have to be set up before the tap that sends them. takeTips also empties the collected tips,
 * so it is called now and then just to drop old ones.
 */
import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  takeTips,
  until,
  wait,
  whileDelayed,
} from '#play';
import { CRANE_PATTERN, SILK, THIMBLE } from '#content/activities/template/ceremony/define';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { count } from '#realm/server/points';
import { EResourceId, EStatusCode } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { TemplateActivityProto as Proto } from '../templateProto';

const JADE = EResourceId.XIAN_YU;
/**
 * Pays away the whole stock before giving, because the player may already hold some. With num 0
 * nothing is given and the stock stays empty.
 */
const holdExactly = (player: Player, item: number, num: number) => {
  pay(player, [[item, amountOf(player, item)]]);
  if (num) give(player, [[item, num]]);
};

it('weaves for free, for silk, and for jade where silk is missing', async () => {
  await enter('rich', { during: 'qingDian', home: true, arrange: (player) => holdExactly(player, SILK, 4) });
  closeAll();
  await screen.tap('lyActivityCeremony');
  await until(() => isOpen('lyActivityCeremony'));
  const loom = layer('lyActivityCeremony');
  await loom.tap('btnSkip');
  expect(hasDot('lyActivityCeremony_pfActivityCeremonyMain')).toBe(true);
  // The refused weave must not use up the free one: the next tap still costs no silk, so 4 remain,
  // and only then does the dot go out.
  refuseNext(Proto.LOTTERY, EStatusCode.NOT_OPEN);
  await loom.tapText('Weave once');
  expect(takeTips()).toHaveLength(1);
  await wait(0.5);
  await loom.tapText('Weave once');
  await takeReward();
  expect([amountOf(me(), SILK), hasDot('lyActivityCeremony_pfActivityCeremonyMain')]).toEqual([4, false]);

  const jade = amountOf(me(), JADE);
  // Four silk do not cover ten weaves, so jade pays for all ten at 800 and the four silk stay
  // untouched.
  await loom.tapText('Weave ten');
  expect(alert.text).toContain('800');
  await alert.confirm();
  await takeReward();
  expect([amountOf(me(), SILK), jade - amountOf(me(), JADE)]).toEqual([4, 800]);
  for (const _ of [1, 2]) {
    await arrange((player) => holdExactly(player, SILK, 3));
    await loom.tapText('Weave ten');
    await alert.confirm();
    await takeReward();
  }
  // Twenty of thirty are left for jade, then ten, and then none.
  await arrange((player) => holdExactly(player, SILK, 3));
  // With 3 silk and no weaves left for jade, the tap leads to the sources of silk instead of
  // asking for a confirmation.
  await loom.tapText('Weave ten');
  expect([isOpen('lyItemSource'), loom.text]).toEqual([true, expect.stringContaining('jade can pay for: 0')]);
});

it('lets the shuttle fly before it takes the silk, and shows what the loom gave', async () => {
  await enter('rich', { during: 'qingDian', arrange: (player) => holdExactly(player, SILK, 20) });
  const loom = await open('lyActivityCeremony');
  // btnSkip is not tapped here, so the shuttle flies first. Both taps fall into that time: no
  // request has gone out yet, and in the end there is just one, which takes 20 silk down to 10.
  await loom.tapText('Weave ten');
  await loom.tapText('Weave ten');
  expect(requestsTo(Proto.LOTTERY)).toHaveLength(0);
  await until(() => isOpen('lyShowReward'));
  await takeReward();
  expect([requestsTo(Proto.LOTTERY).length, amountOf(me(), SILK)]).toEqual([1, 10]);
  await loom.tap('btnLog');
  const log = layer('lyCeremonyDrawRecord');
  // Ten weaves fill exactly one page of ten, so the next tap to the right meets the end of the
  // log.
  expect([log.parts('entry').length > 5, log.textOf('page')]).toEqual([true, '1/1']);
  await log.tap('btnRight');
  expect(takeTips()).toEqual(['This is the last page']);
  closeAll();

  // The page stays open while the activity ends. It has to notice this by itself and stop the tap
  // before a request is sent, so the count stays at 1.
  const late = await open('lyActivityCeremony');
  await skip({ days: 8 });
  await wait(1);
  takeTips();
  await late.tapText('Weave ten');
  expect([late.text, takeTips(), requestsTo(Proto.LOTTERY).length]).toEqual([
    expect.stringContaining('It is over'),
    ['It is over'],
    1,
  ]);
});

it('asks for a page of the log again after a refusal, and turns one page for two hasty taps', async () => {
  await enter('rich', { during: 'qingDian', arrange: (player) => holdExactly(player, SILK, 30) });
  const loom = await open('lyActivityCeremony');
  await loom.tap('btnSkip');
  for (const _ of [1, 2, 3]) {
    await loom.tapText('Weave ten');
    await takeReward();
  }
  // This refuses the request that opening the log sends. No page is shown yet, so the first tap to
  // the right asks for page 1 again; thirty weaves make three pages.
  refuseNext(Proto.GETLOTTERYLOGS, EStatusCode.NOT_OPEN);
  await loom.tap('btnLog');
  const log = layer('lyCeremonyDrawRecord');
  await log.tap('btnRight');
  expect(log.textOf('page')).toBe('1/3');
  refuseNext(Proto.GETLOTTERYLOGS, EStatusCode.NOT_OPEN);
  await log.tap('btnRight');
  expect(log.textOf('page')).toBe('1/3');
  // The first tap is not awaited, so the second comes while page 2 is still on its way. Both count
  // from page 1, which is shown, and so lead to page 2 and not to 3.
  void log.tap('btnRight');
  await log.tap('btnRight');
  expect([log.textOf('page'), log.parts('entry').length > 5]).toEqual(['2/3', true]);

  // Page 3 is held back while the player turns left to page 1, which is already loaded. When the
  // late reply comes, it must not pull the player away from page 1.
  await whileDelayed(Proto.GETLOTTERYLOGS, async () => {
    void log.tap('btnRight');
    await wait(0.3);
    void log.tap('btnLeft');
    await wait(0.3);
  });
  await wait();
  expect(log.textOf('page')).toBe('1/3');
});

it('pays for the lengths of the scroll once, also when the reply is lost', async () => {
  await enter('rich', { during: 'qingDian', arrange: (player) => holdExactly(player, SILK, 40) });
  const ceremony = await open('lyActivityCeremony');
  await ceremony.tap('btnSkip');
  for (const _ of [1, 2, 3, 4]) {
    await ceremony.tapText('Weave ten');
    await takeReward();
  }
  // Forty weaves are more than the 35 that the claimed row asks for.
  expect(hasDot('lyActivityCeremony_pfActivityCeremonyTask')).toBe(true);
  await ceremony.tapText('Scroll');
  const patterns = amountOf(me(), CRANE_PATTERN);
  const row = ceremony.part('stage', 'Weave 35 times');
  // The server grants the claim and only its answer is lost. The wait afterwards leaves time for
  // the page to recover, and the gain must still be 1, not 2, with the row marked as received.
  loseNextReply(Proto.RECEIVEDPOINTTASK);
  await row.tapText('Claim');
  await until(() => amountOf(me(), CRANE_PATTERN) > patterns);
  await wait(12);
  expect([amountOf(me(), CRANE_PATTERN) - patterns, ceremony.part('stage', 'Weave 35 times').has('received')]).toEqual([
    1,
    true,
  ]);
});

it('climbs by daily deeds, and the invitation doubles every step', async () => {
  await enter('rich', { during: 'qingDian' });
  const ceremony = await open('lyActivityCeremony', { idx: 3 });
  // Raises the counters on the server's side, as if the player had done the deeds. It is used
  // again after midnight, when the same deeds count anew: 60 on the first day, 120 after the
  // second.
  const doDeeds = () =>
    arrange((player) => {
      for (const [point, num] of [['dispatchTaskNum', 2], ['lxysNum', 3], ['resource', 2], ['resource', 9]] as const)
        count(player, point, num);
    }); // prettier-ignore
  await doDeeds();
  expect(ceremony.textOf('heat')).toBe('60');
  await ceremony.tap('btnDeeds');
  expect(layer('lyKFQDTaskDetail').texts.filter((text) => text === 'Done')).toHaveLength(3);
  closeAll();

  // closeAll has closed the ceremony as well, so it is opened again on the same tab.
  const terrace = await open('lyActivityCeremony', { idx: 3 });
  const silk = amountOf(me(), SILK);
  await terrace.tapText('Claim');
  await takeReward();
  expect(amountOf(me(), SILK) - silk).toBe(1);
  await terrace.tap('btnPass');
  // The jade that comes at once, together with that of the last step.
  expect(layer('lyCeremonyBattlePass').texts).toContain('880');
  await layer('lyCeremonyBattlePass').tap('btnOK');
  await payWithVouchers();
  // The free claim gave 1 silk, and the pass adds 1 for that step, which makes 2. On the next day
  // a single claim brings 2 more, hence 4 below.
  expect([amountOf(me(), SILK) - silk, terrace.has('btnPass')]).toEqual([2, false]);

  await skip({ days: 1 });
  await doDeeds();
  expect(terrace.textOf('heat')).toBe('120');
  await terrace.tapText('Claim');
  await takeReward();
  expect(amountOf(me(), SILK) - silk).toBe(4);
});

it('sells for needles and money, and closes its tills when the turn ends', async () => {
  await enter('rich', { during: 'qingDian', arrange: (player) => holdExactly(player, THIMBLE, 130) });
  const ceremony = await open('lyActivityCeremony', { idx: 4 });
  await wait(1);
  await ceremony.tap('grid btn', 2);
  await layer('lyShangHuiSelect').tap('btnGo');
  await takeReward();
  // The good costs 96 of the 130 thimbles. The dot goes out because something has been bought; its
  // rule then no longer looks at prices.
  expect([amountOf(me(), THIMBLE), hasDot('lyActivityCeremony_pfActivityCeremonyShop')]).toEqual([34, false]);
  // The arrows point to goods outside the view: only down at the top of the grid, only up after
  // the drag.
  const arrows = () => [ceremony.has('down'), ceremony.has('up')];
  const before = arrows();
  await ceremony.part('grid').drag({ y: 300 });
  expect([before, arrows()]).toEqual([
    [true, false],
    [false, true],
  ]);

  await ceremony.tapText('Boxes');
  await ceremony.tapText('Free');
  await takeReward();
  expect(hasDot('lyActivityCeremony_pfActivityCeremonyGiftShop')).toBe(true);
  await skip({ days: 1 });
  expect(ceremony.texts).toContain('Free');
  await skip({ days: 7 });
  await wait(1);
  expect(ceremony.text).toContain('It is over');
  // Drops the tips gathered so far, so that the comparison below sees just the one from the tap.
  takeTips();
  await ceremony.tapText('Free');
  expect(takeTips()).toEqual(['This is no longer on sale']);
});
