/*
 * Plays through the artifact activity as a player would, against a server that can refuse a
 * request or lose a reply. The tests tap texts and nodes of the open layer, then compare the
 * player's goods, tips and red points with what should have changed. They cover blows and their
 * price, choosing a wish, signing in, gifts, cases and packs, and the end of the event.
 */
import { expect, it, vi } from 'vitest';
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
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { count, pointValue } from '#realm/server/points';
import { EResourceId, EStatusCode, gui, gxls } from '@/game';
import { part } from '@/ui';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { EPointKey } from '@/shell/points/pointKeys';
import { TemplateActivityProto } from '../templateProto';
import { WishMomentView } from '../wishes/wishMoment';

const [COAL, JADE] = [2704002, EResourceId.XIAN_YU];
const [GRANTED = 0] = gxls.getter.getPointIdsByKey('sixXinYuanCount');
const [VASE, DRAGONS] = [7004, 7003];
/**
 * Takes away the whole stock before giving, so the result doesn't depend on what the player starts
 * with. With num 0 nothing is given back.
 */
const holdExactly = (player: Player, item: number, num: number) => {
  pay(player, [[item, amountOf(player, item)]]);
  if (num) give(player, [[item, num]]);
};

it('makes an artifact: first free, then for coals, with jade for those that are missing', async () => {
  // Three coals are too few for ten blows, which forces the jade price further down.
  await enter('rich', { during: 'shenQi', arrange: (player) => holdExactly(player, COAL, 3) });
  const forge = await open('lyActivityArtifact');
  const [jade, dragons] = [JADE, DRAGONS].map((item) => amountOf(me(), item));
  expect(forge.text).toContain('Within 12: Nine dragons of fire');

  // The refused blow must not use up the free one: the next tap still costs no coal.
  refuseNext(TemplateActivityProto.XINYUAN_DRAW, EStatusCode.NOT_OPEN);
  await forge.tapText('One blow');
  takeTips();
  await wait(0.5);
  await forge.tapText('One blow');
  await until(() => isOpen('lyShowReward'), 5);
  await takeReward();
  // All 3 coals are left, so the blow was free, and the free label is gone.
  expect([amountOf(me(), COAL), forge.text.includes('Free: 1')]).toEqual([3, false]);

  await forge.tap('btnSkip');
  await forge.tapText('Ten blows');
  await alert.cancel();
  // The two requests are the refused blow and the free one. Cancelling the alert sent none.
  expect(requestsTo(TemplateActivityProto.XINYUAN_DRAW)).toHaveLength(2);
  await forge.tapText('Ten blows');
  expect(alert.text).toContain('Coal of heavenly fire ×7');
  await alert.confirm();
  await takeReward();
  // Ten blows need 10 coals; 3 are there and 7 are missing. Jade fell by 560, which is 80 for each
  // missing coal.
  expect([amountOf(me(), COAL), jade! - amountOf(me(), JADE), forge.textOf('labelLastTime')]).toEqual([
    0,
    560,
    'Jade pays for 13',
  ]);

  // This is blow 12, after 1 free and 10 together, and so the last one within the promised 12.
  // With no coal left it asks for jade again.
  await forge.tapText('One blow');
  await alert.confirm();
  await takeReward();
  expect(amountOf(me(), DRAGONS) - dragons!).toBeGreaterThanOrEqual(60);
});

it('shows the prizes even if the reply was lost, or the event ends under the hammer', async () => {
  await enter('rich', { during: 'shenQi' });
  const forge = await open('lyActivityArtifact');
  const coals = amountOf(me(), COAL);
  // The server still makes the draw, so exactly 10 coals must go and the prizes must appear
  // without the first reply.
  loseNextReply(TemplateActivityProto.XINYUAN_DRAW);
  await forge.tapText('Ten blows');
  await takeReward();
  expect(coals - amountOf(me(), COAL)).toBe(10);

  // Waits until the moment is on screen before closing the layer, so that the prizes have to show
  // without it.
  await forge.tapText('One blow');
  await until(() => forge.has('moment'));
  gui.closeLayer('lyActivityArtifact');
  await takeReward();
});

it('celebrates only the whole artifact, not a few of its fragments', async () => {
  await enter('rich', { during: 'shenQi' });
  const forge = await open('lyActivityArtifact');
  // The spy goes on before the tap, because the test reads the second argument of the last play
  // call.
  const hammer = vi.spyOn(part(forge.node, 'moment', WishMomentView), 'play');
  // A constant 0 fixes the outcome of the draw; here it brings 5 fragments.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const dragons = amountOf(me(), DRAGONS);
  await forge.tapText('One blow');
  await takeReward();
  vi.restoreAllMocks();
  expect([amountOf(me(), DRAGONS) - dragons, hammer.mock.lastCall?.[1], pointValue(me(), GRANTED)]).toEqual([5, false, 0]);
}); // prettier-ignore

it('changes the wish once the server agrees, and lights its dots for what is free', async () => {
  // Starts without any wish, so the first tap on the blows can only ask for one.
  await enter('rich', { during: 'shenQi', arrange: ({ data }) => (data.eventWishes = {}) });
  const forge = await open('lyActivityArtifact');
  await forge.tapText('Ten blows');
  expect(takeTips()).toEqual(['Choose what you wish for first']);
  refuseNext(TemplateActivityProto.SET_XINYUAN, EStatusCode.NOT_OPEN);
  // The first round meets the refusal and leaves one tip; the second is accepted, and only then
  // does the wish change.
  for (const _ of [1, 2]) {
    await forge.tapText('Choose an artifact');
    await layer('lyArtifactSelect').tapText('Vase of pure jade');
    await layer('lyArtifactSelect').tapText('OK');
  }
  expect([takeTips().length, me().data.eventWishes[401]?.id, forge.textOf('tName')]).toEqual([
    1,
    VASE,
    'Vase of pure jade',
  ]);

  // Gives the points in the order lottery, sign, gift, which the expected arrays below follow.
  const dots = () =>
    [
      'lyActivityArtifact_pfActivityArtifactLottery_lottery' as const,
      'lyActivityArtifact_pfActivityArtifactSign' as const,
      'lyActivityArtifact_pfActivityArtifactGift' as const,
    ].map(hasDot);
  expect(dots()).toEqual([true, true, false]);
  await forge.tapText('Sign in');
  await forge.tapText('Feed the fire');
  await takeReward();
  expect([dots(), forge.has('btnSign')]).toEqual([[true, false, false], false]);
  // Counting 6 on this point stands for recharging, which makes a gift claimable.
  await arrange((player) => count(player, EPointKey.PAY_MULTI, 6));
  expect(dots()[2]).toBe(true);
  await forge.tapText('Gifts');
  await forge.tapText('Claim');
  await takeReward();
  expect(dots()[2]).toBe(false);
  await skip({ days: 1 });
  expect(dots()[1]).toBe(true);
  // Together with the day before, 7 days have passed. The event is over, so the layer closes and
  // all three points go out.
  await skip({ days: 6 });
  expect([isOpen('lyActivityArtifact'), dots()]).toEqual([false, [false, false, false]]);
  expect(takeTips()).toContain('The event is over');
});

it('sells a case once something is chosen from each row', async () => {
  await enter('rich', { during: 'shenQi' });
  // Index 3 is the fourth tab, the one with the cases.
  const forge = await open('lyActivityArtifact', { idx: 3 });
  await forge.tap('btnBuy');
  // The second tap falls in the same row as the first and is turned down, so option 0 stays
  // chosen.
  await forge.tap('option', 0);
  await forge.tap('option', 1);
  expect(takeTips()).toEqual(['Choose one of each row first', 'You have chosen from this row. Take that back first.']);
  // Together with option 0 these fill the three rows, so the purchase can go through.
  await forge.tap('option', 4);
  await forge.tap('option', 8);
  const [casket, ring] = [1302, 7008].map((item) => amountOf(me(), item));
  await forge.tap('btnBuy');
  await payWithVouchers();
  expect([amountOf(me(), 1302) - casket!, amountOf(me(), 7008) - ring!]).toEqual([1, 5]);
  expect(forge.textOf('times')).toContain('1');

  await forge.tapText('Packs');
  await forge.tapText('Free');
  await takeReward();
  expect(forge.text).not.toContain('Free');
});
