import { expect, it } from 'vitest';
import { arrange, cutConnection, enter, hasDot, isOpen, layer, loseNextReply, me, open, realm, takeTips } from '#play';
import { amountOf } from '#realm/server/goods';
import { sendMail } from '#realm/social/mail.system';
import { ELogId } from '@/core/constants/logIds';
import { takeReward } from '@/recharge/testing';
import { MAIL_PROTO } from './mailEvents';
import { EMailStatus } from './mailRecord';

const SNOW_LOTUS = 3105;

/** A new player who has just received a mail and a letter with goods, and a notice without. */
async function mailBox() {
  await enter('new');
  expect(hasDot('lyMail')).toBe(false);
  await arrange((player) => {
    sendMail(player, ELogId.MAIL_WELCOME, ['<b>Bo'], [[SNOW_LOTUS, 2]]);
    sendMail(player, ELogId.MAIL_FOX_LETTER, ['Bo', SNOW_LOTUS], [[SNOW_LOTUS, 3]], { cardBase: 3101 });
    sendMail(player, ELogId.MAIL_NOTICE);
  });
  expect(hasDot('lyMail')).toBe(true);
  return open('lyMail');
}

it('claims and deletes across all tabs, and keeps what is unread', async () => {
  const box = await mailBox();
  await box.tap('btnDeleteAll');
  await box.tap('btnClaimAll');
  expect(layer('lyShowReward').textOf('num')).toBe('5');
  await layer('lyShowReward').tap('ribbon');
  await box.tap('btnDeleteAll');
  expect(takeTips()).toEqual(['No mail to claim or delete', 'Claimed', 'Deleted']);
  expect([box.has('mailRow'), box.textOf('unread')]).toEqual([false, '1']);

  await box.tapText('Notices');
  await arrange((player) => sendMail(player, ELogId.MAIL_NOTICE));
  expect(box.textOf('unread')).toBe('2');
  await box.tap('mailRow');
  await layer('lyMailDetail').tapText('OK');
  await box.tap('mailRow');
  await layer('lyMailDetail').tapText('OK');
  expect([isOpen('lyMailDetail'), box.textOf('unread'), hasDot('lyMail')]).toEqual([false, '0', false]);
});

it('shows a mail with its parameters as plain text, and a letter with its writer', async () => {
  const box = await mailBox();
  await box.tap('mailRow');
  const detail = layer('lyMailDetail');
  expect(detail.textOf('body')).toContain('The path is long, <b>Bo.');
  await detail.tapText('Claim');
  await layer('lyShowReward').tap('ribbon');
  expect([detail.has('claimed'), detail.has('btnAction'), amountOf(me(), SNOW_LOTUS)]).toEqual([true, false, 2]);
  await detail.tap('btnClose');

  await box.tapText('Letters');
  await box.tap('mailRow');
  expect(layer('lyLetterDetail').textOf('writer')).toBe('A letter from Azure Fox');
});

it('pays and deletes once when the replies are lost', async () => {
  const box = await mailBox();
  loseNextReply(MAIL_PROTO.MAIL_RECEIVE);
  await box.tap('btnClaimAll');
  await takeReward();
  expect([amountOf(me(), SNOW_LOTUS), box.has('gift')]).toEqual([5, false]);
  loseNextReply(MAIL_PROTO.MAIL_REMOVE);
  await box.tap('btnDeleteAll');
  expect(box.has('mailRow')).toBe(false);
});

it('fetches the list again when a claim finds it out of date', async () => {
  const box = await mailBox();
  await arrange(({ data }) => (data.mails[1]!.status = EMailStatus.RECEIVED));
  await box.tap('btnClaimAll');
  expect([takeTips().length, isOpen('lyShowReward')]).toEqual([1, false]);
  await box.tap('btnClaimAll');
  expect(amountOf(me(), SNOW_LOTUS)).toBe(2);
});

it('announces mail that came while the connection was down', async () => {
  await enter('new', { arrange: ({ data }) => (data.mails = []) });
  await cutConnection(() => realm().transact(() => sendMail(me(), ELogId.MAIL_NOTICE)));
  expect(hasDot('lyMail')).toBe(true);
});
