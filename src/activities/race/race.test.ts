import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  realm,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
} from '#play';
import { addCard, changeCard } from '#realm/cards/ownCards';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId, EStatusCode } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { NormalActivityProto } from '../activityProto';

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
