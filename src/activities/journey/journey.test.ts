import { expect, it } from 'vitest';
import { arrange, enter, hasDot, me, open, refuseNext, skip, startAtLevel, takeTips } from '#play';
import { amountOf, give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { linkOfLayer } from '#realm/social/prizes';
import { ELogId } from '@/core/constants/logIds';
import { DAY_MS, EResourceId, EStatusCode, gui } from '@/game';
import { privilegeId } from '@/recharge/rechargeTypes';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { NormalActivityProto } from '../activityProto';

const VOUCHER = 2226;
const DOT = 'lyWJMain_lyActivityQMSY';

const newcomer = (player: Player) => {
  startAtLevel(player, 60);
  give(player, [[VOUCHER, 30]]);
};

it('opens tiers as the server buys tokens, pays the free rewards, and the paid ones to owners of a token', async () => {
  await enter('new', { during: 'qmsy', arrange: newcomer });
  const journey = await open('lyActivityQMSY');
  expect([journey.parts('pfItem dot').length, hasDot(DOT)]).toEqual([0, false]);
  await skip({ days: 1 });
  expect([journey.textOf('count'), hasDot(DOT)]).toEqual(['69 tokens of god travel under way', true]);

  refuseNext(NormalActivityProto.QMSY_RECEIVE, EStatusCode.NOT_OPEN);
  await journey.tap('pfItem', 0);
  takeTips();
  const stones = amountOf(me(), EResourceId.XIAN_SHI);
  await journey.tap('pfItem', 0);
  await takeReward();
  expect(amountOf(me(), EResourceId.XIAN_SHI)).toBe(stones + 100_000);
  await (await open('lyCZMain', { idx: 3 })).tapText('¥30');
  await payWithVouchers();
  gui.closeLayer('lyCZMain');
  expect(journey.textOf('count')).toBe('70 tokens of god travel under way');
  await arrange(({ data, realm }) => void (data.privileges[privilegeId.qmsy] = realm.now() + DAY_MS));
  await skip({ days: 7 });
  await journey.tap('btnBuy', 0);
  expect(takeTips()).toEqual(['It is over']);
  // The rest comes by mail, also what the token earned that has expired meanwhile.
  const letters = me().view.mails.filter(
    ({ mailId, param }) => mailId === ELogId.MAIL_PRIZES && param[0] === String(linkOfLayer('lyActivityQMSY')),
  );
  const jade = letters.map(({ items }) => items.find(({ id }) => id === EResourceId.XIAN_YU)?.num);
  expect(jade).toEqual([630 + 60]);
});
