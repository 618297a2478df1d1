import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS } from '@/core/time/days';
import { EChatType } from '@/social/chat/chatTypes';
import { EMailStatus, type Mail } from '@/social/mail/mailRecord';
import { amountOf } from '../server/goods';
import type { Player } from '../server/player';
import { ask, newPlayer, openTestRealm, type TestRealm } from '../server/testing';
import { announce, groupRoom, postSystemLine, serverRoom, systemLinesOf } from './announcements.system';
import { sendMail } from './mail.system';

const JADE = 202;
const NOW = new Date(2030, 0, 9).getTime();

let open: TestRealm;
let player: Player;
beforeEach(async () => {
  open = await openTestRealm([], () => NOW);
  player = newPlayer(open.realm);
});
afterEach(() => open.stop());

const mails = () => ask(player, 'mail.mailHandler.getMails').data!.mails as Mail[];
const call = (route: 'readMails' | 'receiveMail' | 'removeMails', ...ids: string[]) =>
  ask(player, `mail.mailHandler.${route}`, { ids });

function send(jade = 0): string {
  open.realm.transact(() => sendMail(player, 7, [3, 'Li'], [[JADE, jade]]));
  return player.view.mails[0]!._id;
}

test('a mail is read, pays once, and can be deleted only when nothing is left in it', () => {
  const post = vi.spyOn(open.realm, 'post');
  const [gift, note] = [send(5), send()];
  expect(post).toHaveBeenCalledWith(player.uid, ERoute.NOTIFY_MAIL, { mail: expect.anything() });
  const common = { mailId: 7, status: EMailStatus.UNREAD, param: ['3', 'Li'], ts: NOW, expired: NOW + 30 * DAY_MS };
  expect(mails()).toEqual([
    { ...common, _id: note, items: [] },
    { ...common, _id: gift, items: [{ id: JADE, num: 5 }] },
  ]);

  call('readMails', gift, note);
  expect(call('removeMails', gift, note).data).toMatchObject({ ids: [note] });
  expect(call('receiveMail', gift, note).rc).toBe(EStatusCode.DATA_CHANGE);
  call('receiveMail', gift, gift);
  call('readMails', gift);
  expect([call('receiveMail', gift).rc, amountOf(player, JADE)]).toEqual([EStatusCode.ALREADY_RECEIVED, 5]);
  call('removeMails', gift);
  expect(mails()).toEqual([]);
});

test('a letter about a past event lies among those of its time', () => {
  const [old, late] = [send(), send()];
  const { clock } = open.realm;
  open.realm.transact(() => clock.at(NOW - DAY_MS, () => sendMail(player, 8)));
  expect(mails().map(({ _id, mailId }) => (mailId === 8 ? 'past' : _id))).toEqual([late, old, 'past']);
});

test('a full mail box keeps unclaimed attachments until they expire', () => {
  const gift = send(5);
  for (let count = 0; count < 120; count++) send();
  expect([mails().length, mails().at(-1)!._id]).toEqual([101, gift]);
  open.realm.moveClock(NOW + 30 * DAY_MS);
  expect(mails().map(({ _id }) => _id)).not.toContain(gift);
  expect(call('receiveMail', gift).rc).toBe(EStatusCode.DATA_CHANGE);
});

test('announcements reach only their servers, and system lines are kept by room', () => {
  const { realm } = open;
  newPlayer(realm, 'rich', true);
  const post = vi.spyOn(realm, 'post');
  realm.transact(() => {
    announce(realm, [201], 7, [3]);
    postSystemLine(realm, groupRoom(realm, 202), 8);
  });
  const line = { type: EChatType.KF_SERVER_SYS, id: 8, params: [], ts: NOW };
  expect(post.mock.calls).toEqual([
    [player.uid, ERoute.MARQUEE, { id: 7, params: ['3'], ts: NOW }],
    [player.uid, ERoute.CHAT, { [EChatType.KF_SERVER_SYS]: line, ts: NOW }],
  ]);
  const rooms = [groupRoom(realm, 201), groupRoom(realm, 101), serverRoom(realm, 201)];
  expect(rooms.map((room) => systemLinesOf(realm, room))).toEqual([[line], [], []]);
});
