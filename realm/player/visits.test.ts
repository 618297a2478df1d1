import { expect, test } from 'vitest';
import { arrange, enter, join, me, realm, relogin, skip } from '#play';
import { ELogId } from '@/core/constants/logIds';
import { userMgr } from '@/player/userMgr';
import { announce, postSystemLine, serverRoom } from '../social/announcements.system';
import { sendMail } from '../social/mail.system';
import { profileOf } from './profile';

const MINUTE = 60_000;

test('others see who is online and when a player left, and only time online is counted', async () => {
  await enter('new');
  const bo = await join('Bo');
  expect(profileOf(bo.player).isOnline).toBe(true);
  await skip({ minutes: 5 });
  // The realm may be stopped while he plays.
  expect(bo.player.view.visits.onlineMs / MINUTE).toBeCloseTo(5, 0);
  await bo.leave();
  const leftTs = realm().now();
  await skip({ minutes: 10 });
  expect(profileOf(bo.player)).toMatchObject({ isOnline: false, logoutTs: leftTs });
  const returnTs = realm().now();
  await arrange(() => realm().visits.loginData(bo.player));
  expect(bo.player.view.visits.onlineMs / MINUTE).toBeCloseTo(5, 0);
  expect(bo.player.view.visits.lastTs).toBe(returnTs);

  await relogin();
  expect(userMgr.onlineMs / MINUTE).toBeCloseTo(15, 0);
});

test('a client takes mail, marquee and chat pushes without an error', async () => {
  await enter('rich');
  const before = me().view.mails.length;
  await arrange((player) => {
    sendMail(player, ELogId.MAIL_WELCOME, ['Bo']);
    announce(realm(), [player.sid], ELogId.MAIL_WELCOME, ['Bo']);
    postSystemLine(realm(), serverRoom(realm(), player.sid), ELogId.MAIL_WELCOME, ['Bo']);
    player.notify({ ranking: { ce: { likeList: [] } } });
  });
  expect(me().view.mails).toHaveLength(before + 1);
});
