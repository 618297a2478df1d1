/*
 * Plays through another player's profile against a test realm: its cards and a bout, the player's
 * own profile, friendship and blocking, and a report. Each test enters as a player, opens the
 * profile through `userMgr` as the game does, taps controls by name or text, and then checks the
 * requests sent, the tips shown or what the realm stored.
 */
import { expect, it } from 'vitest';
import {
  alert,
  enter,
  finishBattle,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  realm,
  requestsTo,
  takeTips,
  until,
  wait,
} from '#play';
import { FriendProto } from '@/social/friends/friendEvents';
import { UserProto } from '../userEvents';
import { userMgr } from '../userMgr';

/**
 * The layer opens only after the reply has come, so the wait must stand before the lookup.
 */
async function profileOf(uid: string) {
  userMgr.requestOtherUser(uid);
  await wait();
  return layer('lyOtherUserInfoNew');
}

async function meetBo() {
  await enter('rich');
  // A beginner, so that the bout is won whatever its seed.
  const bo = await join('Bo', 'new');
  return { bo, profile: await profileOf(bo.uid) };
}

it('shows the other player with their cards, and spars with them', async () => {
  const { bo, profile } = await meetBo();
  // Sorted, so that the last place belongs to the last card slot, which is tapped below.
  const places = bo.player.view.formations[1]!.map(({ position }) => position).toSorted();
  expect(profile.textOf('lbName')).toBe('Bo');
  expect(profile.parts('pfCard')).toHaveLength(places.length);
  await profile.tap('slot', places.length - 1);
  expect(requestsTo(UserProto.GET_ONE_CARD_INFO)).toMatchObject([{ uid: bo.uid, position: places.at(-1) }]);
  await layer('lyShenMoInfo').tap('btnClose');

  await profile.tap('btnSpar');
  expect((await finishBattle()).texts.join()).toContain('A friendly bout');
});

it('offers nothing to do with oneself', async () => {
  await enter('rich');
  const profile = await profileOf(me().uid);
  expect([profile.has('showBtns'), profile.has('btnReport')]).toEqual([false, false]);
});

it('asks for friendship once, and not while the player is blocked', async () => {
  const { bo, profile } = await meetBo();
  // The reply to the block request gets lost once, so this also checks that the block holds in
  // spite of that.
  loseNextReply(FriendProto.ADD_TO_BLACK);
  await profile.tapText('Block');
  await alert.confirm();
  await wait(5);
  // Drops the tips shown so far, so that the next check sees only the one from btnFriend.
  takeTips();
  await profile.tap('btnFriend');
  expect(takeTips()).toEqual(['You have blocked this player']);

  await profile.tapText('Unblock');
  await profile.tap('btnFriend');
  // The second tap must not send a second application, hence the single request expected below.
  await profile.tap('btnFriend');
  expect(requestsTo(FriendProto.APPLY_FOR_FRIEND)).toHaveLength(1);

  // Bo accepts from the other side, after which the open profile offers "Unfriend" without being
  // opened again.
  await bo.send(FriendProto.HANDLE_APPLICATION, { uid: me().uid, isAccept: true });
  await wait();
  await profile.tapText('Unfriend');
  await alert.confirm();
  expect(requestsTo(FriendProto.DELETE_FRIEND)).toEqual([{ uids: [bo.uid] }]);
});

it('sends a report that has a reason, and an explanation for "Other"', async () => {
  const { bo, profile } = await meetBo();
  await profile.tap('btnReport');
  const report = layer('lyUserReport');
  // The first tap has no reason checked, and the second has "Other" without a text. Each gives its
  // own tip, and the dialog stays open.
  await report.tap('btnOK');
  await report.tapText('Other');
  await report.tap('btnOK');
  expect(takeTips()).toEqual(['Choose a reason', 'Describe the other reason']);

  await report.type('rude');
  await report.tap('btnOK');
  await until(() => !isOpen('lyUserReport'));
  expect(realm().view('feedback').messages).toMatchObject([
    { uid: me().uid, content: `[report ${bo.uid}, reasons 5] rude` },
  ]);
});
