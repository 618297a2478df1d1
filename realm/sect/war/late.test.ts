import { expect, it } from 'vitest';
import { ELogId } from '@/core/constants/logIds';
import { HOUR_MS } from '@/core/time/days';
import { newPlayer, openTestRealm } from '../../server/testing';
import * as wars from './war';

/** Sunday noon, two hours into a war. */
const SUNDAY = new Date(2027, 0, 3, 12).getTime();

it('pays a sect for each week, also after one that nobody saw end', async () => {
  const { realm, stop } = await openTestRealm([], () => SUNDAY);
  const player = newPlayer(realm, 'Bo', true);
  const prizes = () =>
    player.view.mails.filter(({ mailId }) => [ELogId.MAIL_JMZZ_TOP_REWARD, ELogId.MAIL_JMZZ_REWARD].includes(mailId))
      .length;
  wars.warOf(player);
  realm.moveClock(SUNDAY + 7 * 24 * HOUR_MS);
  wars.warOf(player);
  expect(prizes()).toBe(1);
  realm.moveClock(SUNDAY + (7 + 6) * 24 * HOUR_MS + 11 * HOUR_MS);
  wars.warOf(player);
  expect(prizes()).toBe(2);
  await stop();
});
